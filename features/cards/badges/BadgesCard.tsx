/*
 * Shows the last few badges of the member's shared memories, oldest of them first. A single query
 * feeds the card: as long as it has no data, CardNotLoaded stands in, whether the answer is late
 * or has failed. An answer without badges gives a hint on how to earn one; otherwise latestOf
 * sorts and cuts the list before it is drawn.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { badgeKindLabel } from "@/core/badgeLabels"
import { badgesQuery, type SharedMemoryBadge } from "@/core/queries/badges"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { Label } from "../kit/Label"

const TEXTS = {
  label: ["✦ 共同回忆徽章", "✦ SHARED MEMORIES"],
  failed: ["徽章没加载出来", "The badges didn't load"],
  none: [
    "还没有徽章——约成一次并记一笔后，就会沉淀下一枚。",
    "No badges yet. Meet somebody and make a note of it, and one will settle here.",
  ],
} as const

/**
 * latestOf counts these from the end of the sorted list: of eight badges the two oldest drop out,
 * while of three all stay. Keep it above zero, since slice(-0) is slice(0) and would let the whole
 * list through.
 */
const SHOWN = 6

/** The newest last, from whichever end the service lists them. Badges without a time keep their order. */
const latestOf = (badges: SharedMemoryBadge[]) =>
  [...badges].sort((one, other) => Date.parse(one.createdAt) - Date.parse(other.createdAt) || 0).slice(-SHOWN)

/** The latest memories that the member shares with somebody. */
export function BadgesCardImpl() {
  const t = useOwnTexts(TEXTS)
  // Spread first, so that these five minutes win over a staleTime that badgesQuery may bring.
  const read = useQuery({ ...badgesQuery(), staleTime: 300_000 })
  // Undefined until a first answer. A later read that fails leaves the earlier data in place, so
  // badges once shown stay.
  const badges = read.data?.items
  return (
    <Card>
      <Label>{t.label}</Label>
      {!badges ? (
        <CardNotLoaded read={read} failed={t.failed} />
      ) : badges.length === 0 ? (
        <Text variant="body">{t.none}</Text>
      ) : (
        <View style={styles.badges}>
          {latestOf(badges).map(({ id, peerName, kind, place }) => (
            <View key={id} style={styles.badge}>
              <Text variant="heading">{peerName || "·"}</Text>
              <Text variant="caption" tone="brass">
                {place ? `${badgeKindLabel(kind)} · ${place}` : badgeKindLabel(kind)}
              </Text>
            </View>
          ))}
        </View>
      )}
    </Card>
  )
}

/**
 * At 45% two badges fit a row and a third wraps; flexGrow stretches an odd last one over the full
 * width.
 */
const styles = StyleSheet.create({
  badges: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  badge: {
    flexGrow: 1,
    flexBasis: "45%",
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
})
