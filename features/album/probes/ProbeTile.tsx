/*
 * Draws one answered daily question as a small poster: a fixed template picture with a live label
 * over its lower part. The label holds the issue number, the question and the member's choice.
 * Pressing the tile records the event and opens the page that `probePage` picks for the card.
 */
import { Image, StyleSheet, View } from "react-native"
import type { ProbeArchiveCard } from "@/core/queries/probeArchive"
import { events, track } from "@/core/telemetry/track"
import { DIM_CARD_ASPECT_RATIO } from "@/features/persona/personaCardArt"
import { FONT } from "@/ui/fonts"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, maritimeShadow } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { probePage } from "./probePage"

/**
 * `open` is the spoken name of the whole tile and carries the issue number, so that several tiles
 * in a row can be told apart by ear.
 */
const TEXTS = {
  issue: [(no: number) => `今日一问 · 第 ${no} 期`, (no: number) => `DAILY QUESTION · NO. ${no}`],
  choice: [(choice: string) => `我选「${choice}」`, (choice: string) => `My choice: ${choice}`],
  open: [(no: number) => `打开今日一问第${no}期海报`, (no: number) => `Open daily question poster ${no}`],
} as const

/**
 * One picture bundled with the app serves all tiles; what differs between them is the text drawn
 * on top.
 */
const TEMPLATE = require("@/assets/result-templates/probe-daily-viruruz-v2-template.png")

/**
 * The target is worked out at the press, not while drawing, so a grid of tiles parses no share
 * addresses.
 */
function openProbePoster(card: ProbeArchiveCard) {
  track(events.cardAlbumProbeOpen, { probeId: card.probeId })
  openPage(probePage(card))
}

/**
 * Only the width is given. The height follows from the aspect ratio of the persona cards, so both
 * kinds of tile have the same shape.
 */
export function ProbeTile({ card, width }: { card: ProbeArchiveCard; width: number }) {
  const t = useOwnTexts(TEXTS)
  // The picture comes first and lies outside the flow, so the label is painted over it and is
  // pushed to the bottom edge. The texts ignore font scaling because the tile cannot grow with
  // them.
  return (
    <Pressable
      aria-label={t.open(card.probeNo)}
      onPress={() => openProbePoster(card)}
      style={[styles.tile, { width }]}
    >
      <Image aria-hidden source={TEMPLATE} style={styles.art} />
      <View style={styles.label}>
        <Text allowFontScaling={false} tone="danger" bold style={styles.issue}>
          {t.issue(card.probeNo)}
        </Text>
        <Text allowFontScaling={false} tone="ink" numberOfLines={3} style={styles.question}>
          {card.question}
        </Text>
        <Text allowFontScaling={false} tone="brass" numberOfLines={1} style={styles.choice}>
          {t.choice(card.senderChoice)}
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * With a question of three lines and an issue line that does not wrap, the label needs 12 + 51 +
 * 14 for the text, 6 for the gaps, 16 for the padding and 2 for the border, 101 in all. Where 46
 * percent of the tile is less than that, the label grows upwards over the picture.
 */
const styles = StyleSheet.create({
  tile: {
    ...maritimeShadow(0.1),
    aspectRatio: DIM_CARD_ASPECT_RATIO,
    justifyContent: "flex-end",
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paperDeep,
    overflow: "hidden",
  },
  art: { position: "absolute", width: "100%", height: "100%" },
  // High enough to cover the poster's own text panel and its empty QR frame.
  label: {
    minHeight: "46%",
    justifyContent: "space-between",
    gap: 3,
    margin: 5,
    padding: 8,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
  issue: { fontFamily: FONT.mono, fontSize: 8.5, lineHeight: 12 },
  question: { fontFamily: FONT.serif, fontSize: 12, lineHeight: 17, fontWeight: "900" },
  choice: { fontSize: 10, lineHeight: 14 },
})
