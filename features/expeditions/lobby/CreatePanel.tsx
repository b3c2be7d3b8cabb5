/*
 * Starts a realtime game on the chosen campus once the member has ticked two confirmations. The
 * ticks live in the unsent form, which is also handed to the write, so both work on the same
 * draft. A press goes through the write's check, then creates the game, refreshes this campus's
 * lobby and opens the new game.
 */
import { StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { createRealtimeGame } from "../location/realtimeEntry"
import { ConsentBox } from "../parts/ConsentBox"
import { ExpeditionAdultConfirmation } from "../parts/ExpeditionAdultConfirmation"
import { openGame } from "../parts/openGame"
import { lobbyQuery } from "../records/lobby"
import { expeditionErrorMessage } from "../rules/failures"
import { campusLabel, type ExpeditionCampus } from "../rules/vocabulary"

/**
 * Both consents start unticked, so the button stays disabled until the member has given each of
 * them.
 */
const UNCONFIRMED = { allowsLocation: false, isAdult: false }

export function CreatePanel({ campus }: { campus: ExpeditionCampus }) {
  const { isSignedIn } = useAuth()
  // Each opening asks for the confirmations anew: only the request outlasts it.
  const [{ allowsLocation, isAdult }, form] = useUnsent("live expedition", UNCONFIRMED, {
    keeps: () => undefined,
  })
  // `run` takes no input, so the campus and the ticks come from the render that made these
  // callbacks. The result is the new game's id, or undefined when there is none.
  const create = useWrite<void, string | undefined>({
    form,
    // The button is already disabled without this consent. The check holds the same rule in the
    // write itself, so it doesn't rest on the button alone.
    check: () => (allowsLocation ? undefined : "请先确认本局定位用途"),
    send: (_, call) =>
      createRealtimeGame(campus, { isAdult, refused: "未获得定位权限，无法确认你在所选校区" }, call),
    refreshes: [lobbyQuery(campus)],
    failed: (error) => expeditionErrorMessage(error, "这会儿开不了局 · 稍后再试"),
    onDone: () => track("expedition_now_created", { mode: "treasure", campus }),
    // An answer without an id opens nothing, and the member stays on this panel.
    opensPage: (id) => id && openGame(id),
  })

  // The line at the bottom names one obstacle at a time: signing in comes first, in a dim tone,
  // and the adult confirmation shows as a warning only to a signed-in member.
  return (
    <PaperPanel textureOpacity={0.1} contentStyle={styles.content}>
      <BrassPlate>校园寻宝内测 · NOW</BrassPlate>
      <Text role="heading" variant="title">{`在 ${campusLabel(campus)} 发起寻宝局`}</Text>
      <Text variant="small" tone="dim">
        追踪战暂未开放；当前只开放已完成点位与隐私验收的校园寻宝。
      </Text>
      <ConsentBox
        statement="我同意本次开局读取一个当前定位，仅用于确认我在所选校区并匹配附近玩家；开局后是否向队友共享，将在局内另行征得同意。"
        checked={allowsLocation}
        onChange={(isTicked) => form.change({ allowsLocation: isTicked })}
      />
      <View testID="expedition-lobby-create-adult-confirmation">
        <ExpeditionAdultConfirmation
          compact
          checked={isAdult}
          onChange={(isTicked) => form.change({ isAdult: isTicked })}
        />
      </View>
      <Button
        size="large"
        icon="flash"
        label={create.isRunning ? "开局中…" : "现在开一局 · 60 秒窗口"}
        busy={create.isRunning}
        disabled={!isSignedIn || !isAdult || !allowsLocation}
        onPress={() => create.run()}
      />
      <Text variant="caption" tone="dim" centered>
        窗口内凑齐人数即开 · 人数不足则本次结束，可重新发起，或另办一场预约局
      </Text>
      {!(isSignedIn && isAdult) && (
        <Text variant="caption" tone={isSignedIn ? "danger" : "dim"} centered>
          {isSignedIn ? "确认已满 18 周岁后才能发起线下实景局" : "登录后才能开局 · 用清北邮箱进入"}
        </Text>
      )}
    </PaperPanel>
  )
}

const styles = StyleSheet.create({ content: { gap: 10, padding: 18 } })
