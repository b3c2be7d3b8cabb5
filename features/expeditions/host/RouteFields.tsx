/*
 * Lets the host of a scheduled game choose the route's points and the limits on players. A
 * realtime game gets two notices instead and nothing to edit. The form is the only state: the
 * picker and both steppers read from it and send back partial changes.
 */
import { StyleSheet, View } from "react-native"
import { Notice } from "@/ui/Notice"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { campusLabel } from "../rules/vocabulary"
import { HostFormSection } from "./HostFormSection"
import { type HostFormProps, PLAYERS } from "./hostForm"
import { PointPicker } from "./PointPicker"
import { Stepper } from "./Stepper"

/** The points and the seats. For a realtime game the service decides both. */
export function RouteFields({ form, onChange }: HostFormProps) {
  const { campus, pointIds, maxPlayers, minParticipants } = form
  if (form.timeMode === "realtime") {
    return (
      <>
        <Notice
          text={`实时局会从 ${campusLabel(campus)}预审公共点位自动组一条短路线，避免玩家在 60 秒窗口里等待主理人配点。`}
        />
        <Notice
          tone="success"
          text="实时发起者同时占第 1 个参赛位；再有 1 位现场同校玩家完成到校定位即可开局。预约局主理人不自动占报名位。"
        />
      </>
    )
  }
  // Each stepper is bounded by the other's value, so a step can't bring the capacity below the
  // number needed to start. With 24 seats and 8 to start, the capacity goes down to 8 and the
  // least number up to 24. With 3 to start, the capacity stops at 4, its own floor.
  return (
    <>
      <HostFormSection caption={`点位（从预审白名单选 · 至少 2 个 · 已选 ${pointIds.length}）`}>
        <PointPicker campus={campus} chosenIds={pointIds} onChange={(ids) => onChange({ pointIds: ids })} />
      </HostFormSection>
      <HostFormSection caption="名额">
        <PaperPanel screws={false} texture={false} contentStyle={styles.seats}>
          <Stepper
            label="满员上限"
            value={maxPlayers}
            min={Math.max(PLAYERS.leastCapacity, minParticipants)}
            max={PLAYERS.most}
            onChange={(value) => onChange({ maxPlayers: value })}
          />
          <View style={styles.rule} />
          <Stepper
            label="最少开局人数"
            value={minParticipants}
            min={PLAYERS.leastToStart}
            max={maxPlayers}
            onChange={(value) => onChange({ minParticipants: value })}
          />
        </PaperPanel>
      </HostFormSection>
    </>
  )
}

const styles = StyleSheet.create({
  seats: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  rule: { height: 1, backgroundColor: MARITIME.hairline },
})
