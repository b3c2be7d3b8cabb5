/*
 * Shows the persona cards that a pod's members have in common as a strip of thumbnails. The list
 * arrives with an unknown shape, and `resolvePodCommon` turns it into cards with texts, a count
 * and, for some, art. A card without art shows the initial of its title instead.
 */
import { StyleSheet, View } from "react-native"
import { DIM_CARD_ASPECT_RATIO } from "@/features/persona/personaCardArt"
import { ProfilePosterImage } from "@/features/posters/ProfilePosterImage"
import { MARITIME } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { Text } from "@/ui/Text"
import { type PodCommonCard, resolvePodCommon } from "./podCommon"
import { Strip } from "./Strip"

/**
 * The height follows from the art's ratio of width to height, rounded to a whole number: a ratio
 * of 0.75 would give 62 / 0.75 = 82.67, so 83.
 */
const THUMBNAIL = { width: 62, height: Math.round(62 / DIM_CARD_ASPECT_RATIO) }

/** The persona cards that several members have lit. */
export function SharedCards({ common }: { common: unknown }) {
  const cards = resolvePodCommon(common)
  // A list with entries can still yield no card, and the heading would then stand above an empty
  // strip.
  if (cards.length === 0) return null
  return (
    <View style={styles.cards}>
      <Text variant="kicker" tone="brass">
        共同点亮 · SHARED CARDS
      </Text>
      <Strip label="共同点亮">
        {cards.map((card, index) => (
          <SharedCard key={index} card={card} />
        ))}
      </Strip>
    </View>
  )
}

/**
 * Read aloud as one image with the whole label, not text by text.
 */
function SharedCard({ card: { art, label, title, count } }: { card: PodCommonCard }) {
  return (
    <View accessible role="img" aria-label={`${label} · ${title} · ${count} 人同款`} style={styles.card}>
      <View style={styles.thumbnail}>
        {art ? (
          <ProfilePosterImage source={art} resizeMode="contain" style={THUMBNAIL} />
        ) : (
          <Text variant="title" tone="brass">
            {initialOf(title)}
          </Text>
        )}
      </View>
      <Text variant="caption" bold>
        {title}
      </Text>
      <Text variant="meta" tone="dim">
        {count} 人同款
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  cards: { gap: 8 },
  card: { minWidth: 68, alignItems: "center" },
  thumbnail: {
    ...THUMBNAIL,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: 3,
    borderRadius: 5,
    backgroundColor: MARITIME.paperDeep,
    overflow: "hidden",
  },
})
