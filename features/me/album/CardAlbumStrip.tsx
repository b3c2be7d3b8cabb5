/*
 * Shows a row of miniature persona cards that opens the album as one large button. The window's
 * width decides the number and size of the slots; the count of finished tests decides how they are
 * shared among cards, a "+n" tile and blanks. Posters are loaded on demand, so the strip can stand
 * before they arrive.
 */
import { StyleSheet, View } from "react-native"
import { clamp } from "@/core/numbers"
import { track } from "@/core/telemetry/track"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { albumContent, albumSlots, SLOT_GAP } from "./albumSlots"

// It brings the words of all persona tests. Until it has come, or if it doesn't, a card's slot shows bare paper.
const PersonaCardPoster = loadOnDemand(
  async () => (await import("@/features/persona/PersonaCardPoster")).PersonaCardPoster,
  { Failure: () => null },
)

/**
 * Chinese first, then English. The count may be a string, because a dash takes its place while it
 * is unknown.
 */
const TEXTS = {
  title: ["我的卡册", "My card album"],
  all: ["查看全部 →", "View all →"],
  contents: [
    (done: number | string, total: number) => `人格卡 ${done}/${total} 已点亮 · 立场档案 · 航海档案`,
    (done: number | string, total: number) =>
      `Persona cards ${done}/${total} lit · Stance archive · Voyage archive`,
  ],
} as const

type CardAlbumStripProps = {
  /**
   * May hold fewer tests than dimsDone counts; the difference ends up in the "+n" tile.
   */
  litDims: readonly string[]
  /** The result keys that the service holds, by test id. */
  dimKeys?: Readonly<Record<string, string>>
  /** Undefined while neither the device nor the service has told. */
  dimsDone: number | undefined
  /**
   * The upper limit for the count, and the second number in the caption.
   */
  total: number
  /**
   * Left out, the window's full width counts.
   */
  maxContentWidth?: number
  ownerUserId: string
}

/** The member's persona cards in miniature, as many as fit. It opens the album. */
export function CardAlbumStrip({
  litDims,
  dimKeys,
  dimsDone,
  total,
  maxContentWidth,
  ownerUserId,
}: CardAlbumStripProps) {
  const t = useOwnTexts(TEXTS)
  // A window of 390 has 316 usable and gets 3 slots: (316 - 14) / 3 gives a width of 100. A window
  // of 1024 with a limit of 760 has 686 usable and gets 5 slots of 131.
  const { count, ...size } = albumSlots(useResponsiveWidth(), maxContentWidth)
  // Brings an odd count into range: 12.7 of 10 becomes 10, and an unknown count becomes 0. The
  // caption asks dimsDone itself, so unknown still differs from none.
  const done = clamp(Math.floor(dimsDone ?? 0), 0, total)
  // With 3 slots and 5 done, at most 2 cards are taken; if both come, the tile says +3 and no
  // blank is left. With 2 done but no card to show, the tile says +2 beside two blanks.
  const { cards, rest, blanks } = albumContent(litDims, done, count)

  function open() {
    track("card_album_open", { from: "me", dimsDone: done })
    openPage("/collection")
  }

  // Each poster has its own ErrorCatcher, so one that throws doesn't take the others along. The
  // slots are hidden from screen readers, since the button's label names the album. Blanks are
  // keyed down from the slot count: when a card takes a place, the remaining blanks keep their
  // keys.
  return (
    <Pressable testID="card-album-entry" aria-label={t.title} onPress={open}>
      <PaperPanel screws={false} texture={false} contentStyle={styles.content}>
        <View style={styles.bar} />
        <View style={styles.header}>
          <Text variant="heading">{t.title}</Text>
          <Text variant="caption" tone="danger" bold>
            {t.all}
          </Text>
        </View>
        <Text variant="caption" tone="dim">
          {t.contents(dimsDone === undefined ? "—" : done, total)}
        </Text>
        <View aria-hidden style={styles.slots}>
          {cards.map((dimId) => (
            <View key={dimId} style={[styles.card, size]}>
              <ErrorCatcher>
                <PersonaCardPoster
                  dimId={dimId}
                  personaKey={dimKeys?.[dimId]}
                  cacheOwnerUserId={ownerUserId}
                  style={size}
                />
              </ErrorCatcher>
            </View>
          ))}
          {rest > 0 && (
            <View style={[styles.tile, styles.rest, size]}>
              <Text variant="title" style={styles.restCount}>{`+${rest}`}</Text>
            </View>
          )}
          {Array.from({ length: blanks }, (_, place) => count - place).map((slot) => (
            <View key={slot} style={[styles.tile, styles.blank, size]}>
              <Text variant="title" tone="dim">
                ?
              </Text>
            </View>
          ))}
        </View>
      </PaperPanel>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  bar: { position: "absolute", top: 0, bottom: 0, left: 0, width: 4, backgroundColor: MARITIME.purple },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  slots: { flexDirection: "row", justifyContent: "space-between", gap: SLOT_GAP, marginTop: 12 },
  card: { borderRadius: 7, backgroundColor: MARITIME.paperDeep },
  tile: { alignItems: "center", justifyContent: "center", borderWidth: 1, borderRadius: 7 },
  rest: { borderColor: MARITIME.brass, backgroundColor: withAlpha(MARITIME.purple, 0.07) },
  restCount: { color: MARITIME.purple },
  blank: { borderStyle: "dashed", borderColor: MARITIME.line, backgroundColor: MARITIME.paper },
})
