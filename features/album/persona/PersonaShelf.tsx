/*
 * Shows the member's lit persona cards in a grid, followed by numbered empty slots, with a count
 * above and a progress bar below. The finished test ids come from `useOwnPersonas`; the count and
 * the bar use all of them, while the grid draws a limited selection. The whole panel is one press
 * target that opens the assessment wall, so the cards get no handler of their own.
 */
import { StyleSheet, View } from "react-native"
import { PORTRAIT_ASSESSMENT_TOTAL } from "@/core/progression/merit"
import { events, track } from "@/core/telemetry/track"
import { PersonaCardPoster } from "@/features/persona/PersonaCardPoster"
import { DIM_CARD_ASPECT_RATIO, litCardDims } from "@/features/persona/personaCardArt"
import { useOwnPersonas } from "@/features/persona/useOwnPersonas"
import { openPage } from "@/ui/navigation"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { AlbumCardGrid } from "../parts/AlbumCardGrid"
import { AlbumPanel } from "../parts/AlbumPanel"
import { ShelfHead } from "../parts/ShelfHead"

/**
 * Chinese first, English second. Entries with a number are functions, so each language can place
 * it where its grammar wants it.
 */
const TEXTS = {
  title: ["人格卡", "Persona cards"],
  lit: [(n: number, of: number) => `${n} / ${of} 已点亮`, (n: number, of: number) => `${n} / ${of} lit`],
  unread: ["进度没读出来", "Progress not loaded"],
  unlit: [(slot: number) => `待点亮人格卡 ${slot}`, (slot: number) => `Unlit persona card ${slot}`],
  open: ["翻开测评墙 · 未点亮显灰槽「待点亮」 ›", "Open the assessment wall · unlit slots stay gray ›"],
} as const

/**
 * Limits the posters only. A member with more finished tests still sees the full number in the
 * heading.
 */
const MOST_CARDS = 18
/**
 * A new member sees this many empty slots, so the shelf is not bare.
 */
const LEAST_SLOTS = 5
const SPARE_SLOTS = 3

/**
 * The event is recorded before the page changes.
 */
function openAtlas() {
  track(events.cardAlbumOpenShelf, { shelf: "persona" })
  openPage("/(auth)/profile-burst")
}

/** The cards of the finished persona tests, and a few empty slots that ask for more. */
export function PersonaShelf({ cardWidth }: { cardWidth: number }) {
  const t = useOwnTexts(TEXTS)
  const { scope: memberId, doneIds, remoteKeys, retrySync } = useOwnPersonas()
  // Without a member id no test counts as finished, whatever `doneIds` holds, so the shelf reads
  // zero.
  const finished = memberId ? doneIds : []
  // Capped at the total, so the heading cannot read more than all and the bar cannot pass 100
  // percent.
  const lit = Math.min(PORTRAIT_ASSESSMENT_TOTAL, finished.length)
  const shown = litCardDims(finished, MOST_CARDS)
  // At least 5 slots, and at least 3 empty ones after the cards: 0 or 2 cards give 5 slots, 4
  // cards give 7, 18 cards give 21. Slots are numbered from 1, since the number is read out in the
  // label of an empty one.
  const slots = Array.from({ length: Math.max(LEAST_SLOTS, shown.length + SPARE_SLOTS) }, (_, at) => at + 1)
  // Shared by the posters, the empty slots and the grid's blanks. If they differed, the rows would
  // shift while the cards are added frame by frame.
  const size = { width: cardWidth, height: Math.round(cardWidth / DIM_CARD_ASPECT_RATIO) }
  return (
    <AlbumPanel onPress={openAtlas}>
      <ShelfHead
        title={t.title}
        meta={retrySync && lit === 0 ? t.unread : t.lit(lit, PORTRAIT_ASSESSMENT_TOTAL)}
        metaColor={MARITIME.purple}
      />
      <AlbumCardGrid gradually={{ perFrame: 4, ...size }}>
        {slots.map((slot) => {
          // Slot 1 takes card 0. Past the last card this is undefined and the dashed slot is
          // drawn: with 2 cards, slots 3 to 5 ask for more.
          const dimId = shown[slot - 1]
          return dimId ? (
            <PersonaCardPoster
              key={dimId}
              dimId={dimId}
              personaKey={remoteKeys[dimId]}
              cacheOwnerUserId={memberId}
              style={size}
            />
          ) : (
            <View key={slot} accessible role="img" aria-label={t.unlit(slot)} style={[styles.unlit, size]}>
              <Text variant="display" tone="dim">
                ?
              </Text>
            </View>
          )
        })}
      </AlbumCardGrid>
      <ProgressBar
        label={t.title}
        percent={(lit / PORTRAIT_ASSESSMENT_TOTAL) * 100}
        leastPercent={3}
        color={MARITIME.purple}
        height={8}
      />
      <Text variant="meta" tone="brass">
        {t.open}
      </Text>
    </AlbumPanel>
  )
}

const styles = StyleSheet.create({
  unlit: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: 7,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paper,
  },
})
