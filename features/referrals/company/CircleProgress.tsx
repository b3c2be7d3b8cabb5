/*
 * Draws a segmented bar, a line of counts and the possible actions for one company's circle. The
 * figures arrive ready in `circle`; the only thing worked out here is which segments are filled.
 * The invite button shows while the circle is not yet `ready`. Beside it stands either a button
 * that runs the `seek` write for this company or, once `iSeek` is true, a tag in its place.
 */
import { StyleSheet, View } from "react-native"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Write } from "@/ui/useWrite"
import type { CompanyCircle } from "../rules/companyCircle"

/**
 * The consent line spells out the number three, whereas the length of the bar follows `threshold`,
 * so a change of the threshold needs these words changed too.
 */
const TEXTS = {
  ready: [
    (n: number) => `${n} 位已到位 · 达到三人成群门槛`,
    (n: number) => `${n} are here · enough for a group`,
  ],
  short: [
    (n: number, missing: number) => `已有 ${n} 位 · 再来 ${missing} 位愿意加入即可成群`,
    (n: number, missing: number) => `${n} so far · ${missing} more willing to join make a group`,
  ],
  consent: [
    "3 人是最小同司小组 · 成群仍需成员明确同意，匿名求推不会被自动拉入",
    "Three make the smallest group · each has to agree, and nobody who asks anonymously is added",
  ],
  invite: ["邀请同事", "Invite a colleague"],
  seek: ["我也求这家的内推", "Ask for a referral here"],
  seeking: ["登记中…", "Registering…"],
  sought: ["你已登记求推", "You have asked here"],
} as const

/**
 * The caller owns `seek`, so its running state outlives this component and makes the button busy
 * wherever the same write was started.
 */
type CircleProgressProps = { company: string; circle: CompanyCircle; iSeek: boolean; seek: Write<string> }

/** How far a company's alumni are from a group, and what the member can do. */
export function CircleProgress({ company, circle, iSeek, seek }: CircleProgressProps) {
  const t = useOwnTexts(TEXTS)
  const { count, threshold, ready, missing } = circle
  // Seats are numbered from 1 so that `seat <= count` fills the first `count` segments. With a
  // threshold of 3 and a count of 2, seats 1 and 2 are filled and seat 3 is not. A count above the
  // threshold fills the whole bar and adds no segment.
  const seats = Array.from({ length: threshold }, (_seat, index) => index + 1)

  // The company is named in the telemetry event but not handed to the page that opens.
  function invite(): void {
    track("company_tide_invite", { company })
    openPage("/share-card")
  }

  return (
    <View style={styles.progress}>
      <View style={styles.line}>
        <View aria-hidden style={styles.bar}>
          {seats.map((seat) => (
            <View key={seat} style={[styles.segment, seat <= count && styles.filled]} />
          ))}
        </View>
        <Text variant="small" bold style={styles.count}>
          {ready ? t.ready(count) : t.short(count, missing)}
        </Text>
      </View>
      <Text variant="caption" tone="dim">
        {t.consent}
      </Text>
      <View style={[styles.line, styles.actions]}>
        {!ready && <Button look="outline" icon="people" label={t.invite} onPress={invite} />}
        {iSeek ? (
          <Tag tone="success" label={t.sought} />
        ) : (
          <Button
            label={seek.isRunning ? t.seeking : t.seek}
            busy={seek.isRunning}
            onPress={() => seek.run(company)}
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  progress: { gap: 6 },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  actions: { flexWrap: "wrap", marginTop: 6 },
  bar: { flexDirection: "row", gap: 3 },
  segment: { width: 20, height: 8, borderRadius: 4, backgroundColor: MARITIME.line },
  filled: { backgroundColor: MARITIME.success },
  count: { flex: 1 },
})
