/*
 * Lays words and press areas over a drawn board on which the sheets are already visible. Positions
 * are in percent and type sizes are multiplied by one scale, so both follow the board's width.
 * `peekMoodOf` supplies the words around the specimens and the two ways to the wall;
 * `specimenFaceOf` supplies the lines and the press of a single sheet. The places come from
 * `specimenPlaces` and must agree with the picture, or the words slip off their sheets.
 */
import { Image, StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text, type TextProps } from "@/ui/Text"
import { Gauge } from "./Gauge"
import { BOARD, BOARD_BLEED } from "./specimenPlaces"
import { PEEK_ACCENT, peekMoodOf, type Specimen, specimenFaceOf } from "./specimens"

const PICTURE = require("@/assets/undertow/undertow-specimen-board-desktop-image2-v1.png")

/**
 * `as const` keeps the type as a number followed by "%", which React Native's styles accept where
 * a plain string fails the type check.
 */
const percent = (share: number) => `${share}%` as const

/**
 * `width` must be the width at which the board is really laid out: its box gets its height from
 * the aspect ratio, but type and gauge are computed from this number.
 */
type DesktopSpecimenBoardProps = { specimens: readonly Specimen[]; width: number }

/** The specimens' sheets are part of the picture; only their words are laid over it. */
export function DesktopSpecimenBoard({ specimens, width }: DesktopSpecimenBoardProps) {
  // At a width of 1163 the scale is 1. It stops at 1.24, reached at about 1442; beyond that the
  // sheets go on growing and the type doesn't.
  const scale = Math.min(width / BOARD.width, 1.24)
  // The gauge needs this in pixels, as it is laid out flat and then turned by 90 degrees about its
  // centre. At a height of 287 it is about 247 long and starts at about -101, which puts its
  // centre, and so the upright line, 22 from the left edge.
  const height = width / BOARD.ratio
  const mood = peekMoodOf(specimens)
  return (
    <View testID="peek-board" style={styles.board}>
      <Image aria-hidden source={PICTURE} style={styles.picture} />
      <View style={styles.titles}>
        <Lettering text="≈ = 潮下 · 暗流标本" role="heading" size={22 * scale} style={styles.title} />
        <Lettering text={mood.subtitle} size={13 * scale} tone="dim" />
      </View>
      <Pressable
        aria-label="进入潮下"
        onPress={() => mood.openWall("header")}
        style={[styles.link, styles.top]}
      >
        <Lettering text="进入潮下  →" size={14 * scale} bold style={styles.accent} />
      </Pressable>
      <Gauge
        knob={mood.boardKnob}
        style={[styles.gauge, { width: height * 0.86, left: 22 - height * 0.43 }]}
      />
      {specimens.map((specimen) => (
        <DesktopSpecimenCard key={specimen.post.id} {...specimen} scale={scale} />
      ))}
      <Pressable
        aria-label={mood.linkDescription}
        onPress={() => mood.openWall("footer")}
        style={[styles.link, styles.bottom]}
      >
        <Lettering text={mood.note} size={12 * scale} tone="dim" />
      </Pressable>
    </View>
  )
}

function DesktopSpecimenCard({ post, place: { letter, board }, scale }: Specimen & { scale: number }) {
  const { countLine, signal, description, open } = specimenFaceOf(post)
  const box = {
    left: percent(board.left),
    top: percent(board.top),
    width: percent(board.width),
    height: percent(board.height),
  }
  // These are percent of the sheet and not of the board, since the words are positioned inside the
  // card. On a board 1163 wide, sheet A is about 267 wide and its left inset of 16 comes to about
  // 43.
  const insets = { left: percent(board.insetLeft), right: percent(board.insetRight) }
  // Repeated in the pressed style, because a later `transform` replaces an earlier one whole: with
  // the shrinking alone the sheet would straighten under the finger.
  const tilted = { rotate: `${board.tilt}deg` }
  return (
    <Pressable
      aria-label={description}
      onPress={open}
      style={[styles.card, box, { transform: [tilted] }]}
      pressedStyle={{ opacity: 0.68, transform: [tilted, { scale: 0.992 }] }}
    >
      <Lettering text={`SPECIMEN · ${letter}`} size={10 * scale} tone="dim" style={[styles.letter, insets]} />
      <Lettering
        text={post.body}
        size={13.5 * scale}
        tone="ink"
        numberOfLines={2}
        style={[styles.body, insets]}
      />
      <Lettering text={countLine} size={10.5 * scale} tone="dim" style={styles.count} />
      <Lettering text={`${signal}  →`} size={12 * scale} bold style={[styles.signal, styles.accent]} />
    </Pressable>
  )
}

/** Grows with the board, not with the member's text size: it must stay on its sheet. */
function Lettering({ text, size, style, ...props }: TextProps & { text: string; size: number }) {
  // The caller's style comes after this, and its props come after the single-line default, which
  // is how the body gets its two lines.
  const type = { fontSize: size, lineHeight: size * 1.32 }
  return (
    <Text allowFontScaling={false} numberOfLines={1} {...props} style={[type, style]}>
      {text}
    </Text>
  )
}

/**
 * With a bleed of 0.02 the picture starts at -2% and is 104% wide, so 2% hangs over on either side
 * and `overflow` cuts it off.
 */
const styles = StyleSheet.create({
  board: {
    aspectRatio: BOARD.ratio,
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.brass,
  },
  picture: {
    position: "absolute",
    left: percent(-100 * BOARD_BLEED),
    width: percent(100 + 200 * BOARD_BLEED),
    height: "100%",
  },
  titles: { position: "absolute", left: "5%", top: "10%", width: "29%", gap: 6 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontWeight: "900" },
  accent: { color: PEEK_ACCENT },
  link: { position: "absolute", right: "3%", justifyContent: "center" },
  top: { top: "6%" },
  bottom: { bottom: 0, justifyContent: "flex-end", paddingBottom: 5 },
  gauge: { position: "absolute", top: "50%", height: 16, marginTop: -8, transform: [{ rotate: "90deg" }] },
  // Above the footer link, whose touch area reaches over the third sheet on a small board.
  card: { position: "absolute", zIndex: 1 },
  letter: { position: "absolute", top: "11%", fontFamily: FONT.mono, letterSpacing: 1.5 },
  body: { position: "absolute", top: "31%", fontFamily: FONT.serif },
  count: { position: "absolute", top: "61%", right: "7%", maxWidth: "52%" },
  signal: { position: "absolute", right: "7%", bottom: "9%" },
})
