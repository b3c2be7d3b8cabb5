/*
 * Renders one profile card of the wall. faceOf first turns the cell into colours, a serial and the
 * poster's texts, so that finished and unfinished tests go through the same markup. Those texts
 * are spread into the poster, and the caption reads its title and subtitle from the same object,
 * so the two can't disagree. A test without a result also gets a Veil over its poster. Nothing
 * here holds state: the card follows from its props and the tables.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { profilePosterWallSource } from "@/features/posters/profilePosterTemplates"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { personaAccentInk } from "../parts/personaAccentInk"
import { TESTS, testSerialForDim } from "../personaTests"
import { PosterImage } from "../poster/PosterImage"
import { WallPosterContent } from "../poster/WallPosterContent"
import { AtlasWallCard } from "./AtlasWallCard"
import type { ResultCell } from "./atlasRows"
import { ATLAS_STATE_COPY } from "./atlasTables"
import { fittedPosterSize, rarityBadgeOf, wallPosterTags } from "./wallTexts"

/**
 * Up to six characters keep 14.6. Seven would give 14.6 * 6 / 7 = 12.51, which is below the
 * minimum, so any longer title gets 13.2.
 */
const CAPTION_SIZE = { size: 14.6, minSize: 13.2, maxChars: 6 }

/**
 * The keys are the states without a result. They also type Veil's prop, so a new unlit state needs
 * an entry here and its texts in ATLAS_STATE_COPY.
 */
const UNLIT_LOOKS = {
  recover: { frame: MARITIME.red, ink: MARITIME.red, veil: withAlpha(MARITIME.red, 0.24) },
  pending: { frame: MARITIME.line, ink: MARITIME.dim, veil: withAlpha(MARITIME.ink, 0.2) },
}

/**
 * `number` is the test's place in TESTS as text. It stands in for a persona's empty serial and
 * labels the badge of an unlit card.
 */
function faceOf({ card, tint }: ResultCell, number: string) {
  // Checking the state narrows the union: only a collected card has a `result`, and only the other
  // two states have a kicker, quote and eyebrow in the copy table.
  const { test } = card
  if (card.state === "collected") {
    const { persona } = card.result
    return {
      look: { frame: persona.accent, ink: personaAccentInk(persona.accent) },
      serial: `No.${persona.serial || number}`,
      poster: {
        title: persona.title,
        kicker: test.teaser,
        subtitle: persona.subtitle || test.teaser,
        quote: persona.quote || ATLAS_STATE_COPY.pending.quote,
        ...rarityBadgeOf(persona),
      },
    }
  }
  const { kicker, quote, eyebrow } = ATLAS_STATE_COPY[card.state]
  // The cluster's tint colours only the badge of an unlit poster; the frame and ink come from the
  // state.
  const badge = { badgeLabel: eyebrow, badgeValue: `No.${number}`, accent: tint }
  return {
    look: UNLIT_LOOKS[card.state],
    serial: testSerialForDim(test.id),
    poster: { title: test.label, kicker, subtitle: test.teaser, quote, ...badge },
  }
}

/** One test on the wall: its result's poster, or a veiled one that says what is missing. */
export function ResultWallCard({ width, ...cell }: ResultCell & { width: number }) {
  const { card, motif } = cell
  const { test, state } = card
  // indexOf compares by identity, so the card must carry the very object that stands in TESTS, as
  // atlasCards provides. The first test has index 0 and so number 1.
  const number = twoDigits(TESTS.indexOf(test) + 1)
  const { look, serial, poster } = faceOf(cell, number)
  const { label, action } = ATLAS_STATE_COPY[state]
  return (
    <AtlasWallCard
      card={card}
      width={width}
      frameColor={look.frame}
      number={`PROFILE ${number}`}
      status={label}
      statusColor={look.ink}
      testID={`result-wall-card-${number}`}
    >
      <PosterImage source={profilePosterWallSource(test.id)}>
        <WallPosterContent dim={test.id} tags={wallPosterTags(card)} {...poster} />
        {state !== "collected" && <Veil state={state} />}
      </PosterImage>
      <View style={styles.caption}>
        <Text
          variant="heading"
          numberOfLines={1}
          style={{ fontSize: fittedPosterSize(poster.title, CAPTION_SIZE) }}
        >
          {poster.title}
        </Text>
        <Text variant="caption" tone="dim" numberOfLines={2}>
          {poster.subtitle}
        </Text>
      </View>
      <Text variant="meta" bold style={{ color: look.ink }}>
        {action} · {motif} · {serial}
      </Text>
    </AtlasWallCard>
  )
}

/**
 * The type leaves out "collected", whose copy has no `meta` line to show.
 */
function Veil({ state }: { state: keyof typeof UNLIT_LOOKS }) {
  const { label, meta } = ATLAS_STATE_COPY[state]
  return (
    <View style={[styles.veil, { backgroundColor: UNLIT_LOOKS[state].veil }]}>
      <View style={styles.plaque}>
        <Text variant="heading" tone="gold" centered>
          {label}
        </Text>
        <Text variant="caption" tone="onDark" centered>
          {meta}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  caption: { flexGrow: 1 },
  // The plaque stands below the middle, between the poster's badge and its quote.
  veil: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center", paddingTop: "32%" },
  plaque: {
    maxWidth: "90%",
    paddingHorizontal: 18,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.brass,
    backgroundColor: withAlpha(MARITIME.ink, 0.88),
  },
})
