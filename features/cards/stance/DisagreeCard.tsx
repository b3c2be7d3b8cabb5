/*
 * Shows a position with a counter-argument picked at random, and takes the member's one answer to
 * it. A press runs recordOrKeep, which posts the stance or, where that fails and the identity is
 * still current, adds it to the device's list. Both outcomes resolve and lead to setRecorded,
 * which settles the two buttons; accepting also brings up the button for arguing further.
 * MindChangeCard reads from the same two places, through mindQuery and DEVICE_STANCES.
 */
import { StyleSheet } from "react-native"
import { postAction } from "@/core/api/actions"
import { useUser } from "@/core/session/InviteAuthProvider"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { WriteCall } from "@/ui/useWrite"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { ANGLES } from "../kit/cardContents"
import { useCardState, useCardWrite } from "../kit/cardState"
import { DEVICE_STANCES, keepOnDevice } from "../kit/deviceList"
import { FollowUpButton } from "../kit/FollowUpButton"
import { MBtn, MCard, MKicker } from "../kit/maritime"
import { ALL_SNAPSHOTS } from "../snapshot/snapshotQuery"
import { mindQuery } from "./mindQuery"

const TEXTS = {
  kicker: ["⚡ COUNTER-OPINION · 反话", "⚡ COUNTER-OPINION"],
  ask: ["如果我说的是对的，你现在做的哪一步该改？", "If I am right, what should you be doing differently?"],
  reject: ["不信", "Not convinced"],
  rejected: ["✓ 不信", "✓ Not convinced"],
  accept: ["有道理 · 记下", "Fair point · note it"],
  accepted: ["✓ 记下", "✓ Noted"],
  debate: ["展开辩一辩 →", "Argue it out →"],
  notedAccept: ["已记 · 周报里会复盘这一条", "Noted · your weekly recap will return to it"],
  notedReject: ["已记 · 反对也算立场", "Noted · dissent is a stance too"],
  onDevice: ["这条只存在这台设备上", "Kept on this device only"],
} as const

/** "accept" when the counter-argument has convinced the member. */
type Stance = "accept" | "reject"

const NOTED = { accept: "notedAccept", reject: "notedReject" } as const

/**
 * With n angles the index runs from 0 to n - 1, because Math.random() stays below 1: for 4 angles,
 * 0.99 gives floor(3.96) = 3.
 */
const anyAngle = () => ANGLES[Math.floor(Math.random() * ANGLES.length)] ?? ANGLES[0]

/** Whatever keeps a stance from the service, it stays on the device. */
async function recordOrKeep(record: { topic: string; stance: Stance }, { identity }: WriteCall) {
  try {
    await postAction("/api/mind", record)
    return { hasArrived: true }
  } catch (error) {
    // Without a user id there is no list to keep the stance in, and a stale identity must not have
    // it filed under its name. Rethrowing makes the write fail instead.
    if (!identity.userId || !identity.isCurrent()) throw error
    // `t` is in epoch milliseconds, and MindChangeCard shows it as the record's createdAt.
    keepOnDevice(DEVICE_STANCES, identity.userId, { ...record, t: Date.now() })
    return { hasArrived: false }
  }
}

/** The assistant argues against a position, and the member says once whether that holds. */
export function DisagreeCardImpl() {
  const t = useOwnTexts(TEXTS)
  const memberId = useUser().user?.id
  const [{ my, anti }] = useCardState("angle", anyAngle)
  const [recorded, setRecorded] = useCardState<Stance | null>("recorded", null)
  const record = useCardWrite("record", {
    send: recordOrKeep,
    refreshes: [mindQuery(memberId), ALL_SNAPSHOTS],
    // A stance kept on the device counts as recorded too, since recordOrKeep resolves for it; only
    // the confirming text differs.
    onDone: (_answer, { stance }) => setRecorded(stance),
    done: ({ hasArrived }, { stance }) => (hasArrived ? t[NOTED[stance]] : t.onDevice),
    failed: () => undefined,
  })
  // Once "accept" is recorded, the reject button is disabled. The accept button stays enabled, but
  // `recorded` short-circuits its press, so the same stance isn't sent again.
  const buttonFor = (stance: Stance) => ({
    busy: record.underWay.some((sent) => sent.stance === stance),
    disabled: record.isRunning || (recorded !== null && recorded !== stance),
    onPress: () => void (recorded || record.run({ topic: my, stance })),
    style: IN_ROW,
  })
  const debate = {
    label: t.debate,
    seed: `关于这个立场：「${my}」——我倾向于接受反驳：${anti}。帮我拆解这个反驳最强的论据，然后反过来替原立场找最后的防线`,
  }
  const isConvinced = recorded === "accept"

  return (
    <MCard contentStyle={styles.content}>
      <MKicker>{t.kicker}</MKicker>
      <Text variant="reading">
        <Text bold>{my}</Text>，这个立场我不同意。{anti}
      </Text>
      <Text variant="small" tone="dim">
        {t.ask}
      </Text>
      <ButtonRow>
        <MBtn label={recorded === "reject" ? t.rejected : t.reject} {...buttonFor("reject")} />
        <MBtn primary={isConvinced} label={isConvinced ? t.accepted : t.accept} {...buttonFor("accept")} />
      </ButtonRow>
      {isConvinced && <FollowUpButton on="maritime" byKind={{ thinker: debate }} />}
    </MCard>
  )
}

const styles = StyleSheet.create({ content: { gap: 10 } })
