/*
 * Lets a viewer into a game in one of two ways, chosen by its time mode: a realtime game goes
 * through joinRealtimeGame, any other posts a sign-up. One write serves both, so progress,
 * refreshes and errors are handled alike and only the wording and the request differ. The button
 * stays disabled until the viewer has confirmed being an adult, and that confirmation goes out
 * with the request.
 */
import { StyleSheet } from "react-native"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { track } from "@/core/telemetry/track"
import { accentLook, Button } from "@/ui/Button"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useWrite } from "@/ui/useWrite"
import { joinRealtimeGame } from "../location/realtimeEntry"
import { ExpeditionAdultConfirmation } from "../parts/ExpeditionAdultConfirmation"
import { EXPEDITION_LISTS, EXPEDITION_LOBBIES, expeditionQuery } from "../records/gameQueries"
import { expeditionErrorMessage } from "../rules/failures"
import { expeditionAdultSafetyFields } from "../rules/safety"
import { standingIn } from "./standing"
import type { GamePartProps } from "./useGameActions"

const SIGN_UP = {
  intro:
    "报名进这局 · 到约定时间且达到最低人数后自动分角色、组队。白天校内、全数字打卡，玩完出一张战报海报。",
  label: "报名这场",
  busy: "报名中…",
  unconfirmed: "确认已满 18 周岁后才能报名",
  done: "报名成功 · 到开局时间见",
  failed: "报名失败 · 稍后再试",
}

/**
 * Typed after SIGN_UP, so a text added there must be given here too before the code compiles.
 */
const JOIN: typeof SIGN_UP = {
  intro: "定位确认你在本校后补位；凑齐就自动分角色开局。补位不会自动开启局内位置共享。",
  label: "到校定位并补位",
  busy: "定位补位中…",
  unconfirmed: "确认已满 18 周岁后才能补位",
  done: "已补位 · 正在确认是否开局",
  failed: "补位失败 · 刷新后再试",
}

/** The way into a game: a sign-up ahead of a scheduled one, or a join on the spot. */
export function EntryPanel({ expeditionId, game, actions: { confirmation } }: GamePartProps) {
  // Any value but "realtime", an empty one included, is handled as a scheduled game.
  const isRealtime = game.timeMode === "realtime"
  const isConfirmed = confirmation.checked
  const t = isRealtime ? JOIN : SIGN_UP
  const enter = useWrite({
    // The confirmation comes in as an argument from the press, so the request carries the value
    // the button was pressed with.
    send: (isAdult: boolean, call) =>
      isRealtime
        ? joinRealtimeGame(expeditionId, { isAdult, refused: "未获得定位权限，无法确认你在本局校区" }, call)
        : postAction(apiPath`/api/expedition/${expeditionId}/signup`, expeditionAdultSafetyFields(isAdult)),
    refreshes: [expeditionQuery(expeditionId), EXPEDITION_LISTS, EXPEDITION_LOBBIES, ALL_CURRENT_ACTIONS],
    refreshesOnFailure: true,
    waitsForRefresh: true,
    done: t.done,
    // The text of the chosen way in is passed along as the fallback for the error message.
    failed: (error) => expeditionErrorMessage(error, t.failed),
    // Uses || rather than ??, so that an empty string is also reported under its fallback name.
    onDone: () =>
      void track("expedition_signup", {
        mode: game.mode || "unknown",
        campus: game.campus || "unknown",
        timeMode: game.timeMode || "scheduled",
      }),
  })
  return (
    <PaperPanel textureOpacity={0.07} contentStyle={styles.content}>
      <Text variant="body" tone="soft">
        {t.intro}
      </Text>
      <ExpeditionAdultConfirmation {...confirmation} />
      <Button
        size="large"
        look={accentLook(standingIn(game).tone)}
        label={enter.isRunning ? t.busy : t.label}
        busy={enter.isRunning}
        disabled={!isConfirmed}
        onPress={() => enter.run(isConfirmed)}
      />
      {!isConfirmed && (
        <Text variant="caption" tone="dim" centered>
          {t.unconfirmed}
        </Text>
      )}
    </PaperPanel>
  )
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 18 } })
