/*
 * Shows the identity and phone numbers that a campus visit is booked with: first the main
 * applicant, then the guests. A record without the applicant's numbers gives a hint that they are
 * withheld, or nothing once the visit is over. The block only reads the detail it is given and
 * writes nothing.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { PlanHint } from "../plan/PlanPanel"
import type { DmShoutDetail, Visitor } from "./shoutDetail"

/**
 * The label column's width at a text ratio of 1, shared by the rows so that their values line up.
 */
const LABEL_WIDTH = 68

const TEXTS = {
  caption: ["预约入校用 · 仅你和对方可见", "FOR CAMPUS BOOKING · VISIBLE ONLY TO BOTH OF YOU"],
  applicant: ["主申请人", "Primary applicant"],
  idCard: ["身份证号", "ID number"],
  phone: ["手机号", "Phone"],
  guests: ["随行人数", "Guests"],
  headcount: [(count: number) => `${count} 人`, (count: number) => `${count}`],
  guest: [(position: number) => `随行 ${position}`, (position: number) => `Guest ${position}`],
  incomplete: [
    "⚠ 这条是旧版广播 · 随行身份证未收齐 · 接住后与对方私聊补",
    "⚠ Older request · guest IDs are incomplete · ask the other person in this chat",
  ],
  withheld: [
    "身份证 / 手机号仅作者和接住者可见",
    "ID and phone are visible only to the author and the person who caught this request",
  ],
} as const

/**
 * A dispute settles the visit just as a confirmation does.
 */
const isSettled = ({ item, deed }: DmShoutDetail) =>
  item.status === "done" || deed?.state === "confirmed" || deed?.state === "disputed"

/** What the catcher of a campus visit copies into the gate's booking form. */
export function BookingBlock({ detail }: { detail: DmShoutDetail }) {
  const t = useOwnTexts(TEXTS)
  const now = useNow()
  const { item: shout } = detail
  const { idCard, phone, companions, companionPii, expiresAt } = shout
  // One of the two numbers is enough to show the block; the missing one just loses its row.
  if (!idCard && !phone) {
    // After the visit the service keeps no numbers, so there are none for these two to see either.
    const isOver = isSettled(detail) || Date.parse(expiresAt) <= now
    // An expiry that can't be parsed never counts as past, so the hint then stays until the visit
    // is settled.
    return isOver ? null : <PlanHint>{t.withheld}</PlanHint>
  }

  // Null companions means that no number was given, so the row is left out, while 0 is shown. With
  // 2 companions and no guest list the warning appears; with 0 it doesn't, as nobody's number is
  // lacking.
  return (
    <View style={styles.block}>
      <Text variant="meta" tone="brass">
        {t.caption}
      </Text>
      <VisitorRows heading={t.applicant} visitor={shout} />
      {companions !== null && <ShoutPiiRow label={t.guests} value={t.headcount(companions)} />}
      {companionPii?.map((guest, index) => (
        <VisitorRows key={index} heading={t.guest(index + 1)} visitor={guest} />
      ))}
      {!companionPii && (companions ?? 0) > 0 && (
        <Text variant="caption" tone="danger">
          {t.incomplete}
        </Text>
      )}
    </View>
  )
}

/**
 * Serves the shout itself as well as each guest, since both carry the two numbers. An empty one
 * gets no row, but the heading stays.
 */
function VisitorRows({ heading, visitor: { idCard, phone } }: { heading: string; visitor: Visitor }) {
  const t = useOwnTexts(TEXTS)
  return (
    <>
      <Text variant="caption" bold style={styles.heading}>
        {heading}
      </Text>
      {idCard !== "" && <ShoutPiiRow label={t.idCard} value={idCard} monospace />}
      {phone !== "" && <ShoutPiiRow label={t.phone} value={phone} monospace />}
    </>
  )
}

/**
 * The value is selectable because it is there to be copied into another form.
 */
function ShoutPiiRow({ label, value, monospace }: { label: string; value: string; monospace?: boolean }) {
  // The label column grows with the member's text size: at a ratio of 1.5 it is 102 wide instead
  // of 68.
  const ratio = useTextRatio()
  return (
    <View style={styles.row}>
      <Text variant="caption" tone="soft" style={{ width: LABEL_WIDTH * ratio }}>
        {label}
      </Text>
      <Text variant="small" selectable style={monospace && styles.digits}>
        {value}
      </Text>
    </View>
  )
}

/**
 * The row wraps, so a long number in large text can move below its label.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 10, paddingVertical: 8, borderRadius: 6, backgroundColor: MARITIME.picked },
  heading: { marginTop: 4 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 6 },
  digits: { fontFamily: FONT.mono },
})
