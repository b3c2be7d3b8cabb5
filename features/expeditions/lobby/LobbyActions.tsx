/*
 * Offers a lobby's main action, which is either entering a game already joined or joining it by
 * location, and a button that copies an invitation. Joining needs a signed-in member, the adult
 * confirmation and time left on the countdown; the press then goes through `useWrite` to
 * `joinRealtimeGame`, which reads one position and posts it. Success opens the game's page, and
 * success or failure alike refreshes the lobby, game and current-action queries. The confirmation
 * lives in this component's state, so it starts unticked whenever the component mounts.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { track } from "@/core/telemetry/track"
import { CAMPAIGN_CODE, inviteLink } from "@/shell/links/shareLinks"
import { accentLook, Button } from "@/ui/Button"
import { Text } from "@/ui/Text"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { useWrite } from "@/ui/useWrite"
import { joinRealtimeGame } from "../location/realtimeEntry"
import { ExpeditionAdultConfirmation } from "../parts/ExpeditionAdultConfirmation"
import { openGame } from "../parts/openGame"
import { EXPEDITION_LOBBIES, expeditionQuery } from "../records/gameQueries"
import type { ExpeditionLobbyEntry } from "../records/lobby"
import { expeditionErrorMessage } from "../rules/failures"
import { fmtRemain } from "../rules/times"
import { campusLabel, campusTone, modeLabel } from "../rules/vocabulary"

type LobbyActionsProps = { entry: ExpeditionLobbyEntry; secondsLeft: number }

function rallyText({ entry: { id, campus, mode, need }, secondsLeft }: LobbyActionsProps) {
  // Encoding keeps the id one path segment: an id `a/b` becomes `expedition/a%2Fb`, not a deeper
  // path.
  const link = inviteLink(CAMPAIGN_CODE, undefined, { path: `expedition/${encodeURIComponent(id)}` })
  return `${campusLabel(campus)}有一局${modeLabel(mode)}正在凑人，还剩 ${fmtRemain(secondsLeft)}，就差 ${need} 人，现场来补位 → ${link}`
}

/** Taking a seat in a lobby's game, and calling others to it. */
export function LobbyActions(props: LobbyActionsProps) {
  const { id, campus, mode, need, joined } = props.entry
  const { isSignedIn } = useAuth()
  const [isAdult, setIsAdult] = useState(false)
  const join = useWrite<void>({
    // `call` carries the identity and `isMounted`: if the member leaves during the location
    // prompt, `readFix` throws before anything is posted.
    send: (_, call) => joinRealtimeGame(id, { isAdult, refused: "未获得定位权限，不能确认你已到校" }, call),
    refreshes: [EXPEDITION_LOBBIES, expeditionQuery(id), ALL_CURRENT_ACTIONS],
    // The last seat may have gone.
    refreshesOnFailure: true,
    failed: (error) => expeditionErrorMessage(error, "补位失败 · 可能刚满员"),
    onDone: () => track("expedition_lobby_join", { mode, campus }),
    opensPage: () => openGame(id),
  })
  const copyToClipboard = useCopyToClipboard()
  async function rally(): Promise<void> {
    const toasts = { copied: "召集文案已复制 · 甩给同校好友", notCopied: "复制失败 · 稍后再试" }
    // The text is built at the press, so it quotes the time left then; the event is tracked only
    // when the copy succeeded.
    if (await copyToClipboard(rallyText(props), toasts)) track("expedition_lobby_rally", { mode, campus })
  }

  // The joined variant has no `disabled`, so a member with a seat can still enter once the
  // countdown is at 0.
  const main = joined
    ? { label: "进入我的局", onPress: () => openGame(id) }
    : {
        label: join.isRunning ? "到校定位中…" : "到校定位并补位",
        onPress: () => join.run(),
        busy: join.isRunning,
        disabled: props.secondsLeft === 0 || !isSignedIn || !isAdult,
      }
  return (
    <>
      {!joined && (
        <View testID={`expedition-lobby-join-adult-${id}`}>
          <ExpeditionAdultConfirmation compact checked={isAdult} onChange={setIsAdult} />
        </View>
      )}
      <View style={styles.buttons}>
        <Button
          {...main}
          testID={`expedition_lobby_join_${id}`}
          look={accentLook(campusTone(campus))}
          style={styles.main}
        />
        {need > 0 && <Button look="outline" icon="megaphone" label="叫人" onPress={rally} />}
      </View>
      {!joined && (
        <Text variant="caption" tone={isAdult ? "dim" : "danger"}>
          {isAdult
            ? "补位只读取一次当前位置用于确认到校，不会开启局内队友位置共享。"
            : "先完成 18+ 确认，才可读取到校定位并补位。"}
        </Text>
      )}
      {!isSignedIn && (
        <Text variant="caption" tone="dim">
          登录后才能补位 · 用清北邮箱进入
        </Text>
      )}
    </>
  )
}

const styles = StyleSheet.create({ buttons: { flexDirection: "row", gap: 8 }, main: { flex: 1 } })
