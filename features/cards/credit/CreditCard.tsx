import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"
import { type CreditPortrait, creditQuery, MOST_STARS } from "./creditQuery"

const TEXTS = {
  label: ["✦ 校友信用画像", "✦ ALUMNI CREDIT"],
  building: ["积累中", "Building up"],
  stars: [(stars: number) => `${stars} 星，满分 5 星`, (stars: number) => `${stars} of 5 stars`],
  figures: {
    punctual: ["赴约准时率", "Turned up"],
    reply: ["平均回复", "Reply time"],
    started: ["主动发起", "Invitations"],
    praised: ["收到好评", "Good reviews"],
  },
  tip: [
    '🔒 其他人看不到具体数字，只看到"靠谱"这类标签。失约 / 长期不回会扣分。',
    '🔒 Others see a label such as "reliable", never the figures. No-shows and long silences count against it.',
  ],
  tipWithoutAnswer: [
    "信用画像还在积累 · 赴约、及时回复会让它长出来。别人只看到标签，看不到具体数字。",
    "Your credit is still building · it grows as you turn up and reply. Others see the label, never the figures.",
  ],
} as const

/** How reliable the member has been; others see its label alone. */
export function CreditCardImpl() {
  const t = useOwnTexts(TEXTS)
  // No longer pending after a failure either, so Portrait then gets undefined and no error is
  // shown.
  const { data, isPending } = useQuery(creditQuery())
  return (
    <Card>
      <Label>{t.label}</Label>
      {isPending ? <Spinner /> : <Portrait credit={data} />}
    </Card>
  )
}

/**
 * Without credit it shows the "building" label, no filled star, dashes for figures and a tip that
 * explains how credit grows.
 */
function Portrait({ credit }: { credit: CreditPortrait | undefined }) {
  const t = useOwnTexts(TEXTS)
  // Must be zero or more, since repeat throws on a negative number. Three give "★★★", which padEnd
  // fills up with ☆ to MOST_STARS; the aria-label says the same in words.
  const stars = credit?.stars ?? 0
  // An empty list counts like a missing one: the four named figures then appear with a dash each.
  // The key is both the caption and the React key, so no two items may share one.
  const items = credit?.items.length
    ? credit.items
    : Object.values(t.figures).map((key) => ({ key, value: "—" }))
  // The tip at the end has three steps: the service's own, the card's where that is empty, and
  // another where there is no answer at all.
  return (
    <>
      <View style={styles.head}>
        <Text role="heading" variant="display">
          {credit?.label || t.building}
        </Text>
        <Text role="img" aria-label={t.stars(stars)} variant="heading" tone="brass">
          {"★".repeat(stars).padEnd(MOST_STARS, "☆")}
        </Text>
      </View>
      <View style={styles.figures}>
        {items.map(({ key, value }) => (
          <View key={key} style={styles.figure}>
            <Text variant="meta" tone="dim">
              {key}
            </Text>
            <Text variant="heading">{value}</Text>
          </View>
        ))}
      </View>
      <Text variant="caption" tone="dim" style={styles.tip}>
        {credit ? credit.tip || t.tip : t.tipWithoutAnswer}
      </Text>
    </>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", gap: 12 },
  figures: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  figure: {
    flexBasis: "40%",
    flexGrow: 1,
    padding: 10,
    borderRadius: 8,
    backgroundColor: MARITIME.paperSoft,
  },
  tip: { paddingTop: 10, borderTopWidth: 1, borderStyle: "dashed", borderColor: MARITIME.line },
})
