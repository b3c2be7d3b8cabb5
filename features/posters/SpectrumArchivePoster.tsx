/*
 * Draws an archived stance card as a small framed poster with its title and day beneath, all of it
 * one pressable. The stored card becomes a poster model on each render, and that model supplies
 * the picture, the visible title and the spoken label, so the three agree.
 */
import { StyleSheet, View } from "react-native"
import { slashedPastDayOf } from "@/core/localTime"
import { readStanceRows, type SpectrumArchiveCard } from "@/core/queries/spectrumArchive"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { maritimeShadow } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { SpectrumPoster } from "./spectrum/SpectrumPoster"
import { buildSpectrumPosterModel } from "./spectrumPosterModel"

const FRAME = { edge: "rgba(169,132,63,0.56)", paper: "#f5efe3" }

type SpectrumArchivePosterProps = {
  card: SpectrumArchiveCard
  /**
   * Sets the pressable's width and the poster's, and through the 2:3 proportion the frame's
   * height: 165 gives 247.5, rounded to 248.
   */
  width: number
  /** For its QR code. */
  link?: string
  onPress: () => void
}

/** An archived stance poster as it hangs in the card album. */
export function SpectrumArchivePoster({ card, width, link, onPress }: SpectrumArchivePosterProps) {
  // The day is worded relative to the present, so the caption needs the current time besides
  // `createdAt`.
  const now = useNow()
  // `rows` must follow the spread, or the card's stored rows would replace the ones
  // `readStanceRows` has read.
  const model = buildSpectrumPosterModel({ ...card, rows: readStanceRows(card.rows) })
  return (
    <Pressable
      aria-label={`打开立场海报 ${model.title}`}
      onPress={onPress}
      style={{ width }}
      pressedStyle={styles.pressed}
    >
      <View style={[styles.frame, { height: Math.round(width * 1.5) }]}>
        <SpectrumPoster model={model} link={link} width={width} />
      </View>
      <View style={styles.caption}>
        <Text numberOfLines={1} tone="ink" style={styles.title}>
          {model.title}
        </Text>
        <Text tone="dim" style={styles.date}>
          {slashedPastDayOf(card.createdAt, now)}
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * The frame's border takes 1 from each side while the poster gets the full width; centring and
 * hidden overflow share that excess evenly. In the caption, `flex: 1` with a single line cuts a
 * long title short and leaves the date its room.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.76 },
  frame: {
    ...maritimeShadow(0.1),
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 10,
    borderColor: FRAME.edge,
    backgroundColor: FRAME.paper,
  },
  caption: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 7 },
  title: { flex: 1, fontFamily: FONT.serif, fontSize: 10.5, fontWeight: "900" },
  date: { fontFamily: FONT.mono, fontSize: 7.5 },
})
