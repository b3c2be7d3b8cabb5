/*
 * Draws one pin: a plate picture stretched to size with a single line of text over it. The kind
 * picks picture and colours, while pinMeasures works out the plate's width and the font size from
 * kind, text and size. The finished face is then wrapped in a button or in a plain labelled image,
 * depending on whether there is a press handler.
 */
import { Image, StyleSheet, View } from "react-native"
import { FittedLine } from "../FittedLine"
import { struckText } from "../merit/struckText"
import { Pressable } from "../Pressable"
import { useTextRatio } from "../textScale"
import { type PinKind, type PinSize, pinMeasures, scaleFor } from "./pinMeasures"

const RANK_PLATE = require("@/assets/pins/rank-base.png")

/**
 * Typed by PinKind, so a new kind does not compile until it has a look here as well as its
 * metrics.
 */
const LOOKS: Record<PinKind, { plate: number; color: string; shadow: string }> = {
  member: {
    plate: require("@/assets/pins/member-base.png"),
    color: "#3b2a13",
    shadow: "rgba(255,246,210,0.72)",
  },
  voyage: {
    plate: require("@/assets/pins/voyage-base.png"),
    color: "#5a3d18",
    shadow: "rgba(255,255,255,0.86)",
  },
  rank: { plate: RANK_PLATE, color: "#821f16", shadow: "rgba(255,235,218,0.74)" },
  title: { plate: RANK_PLATE, color: "#6a4a12", shadow: "rgba(255,246,214,0.7)" },
  helped: { plate: RANK_PLATE, color: "#1f4a44", shadow: "rgba(228,247,243,0.72)" },
}

type ProfileImagePinProps = {
  kind: PinKind
  text: string
  size: PinSize
  onPress?: () => void
  accessibilityLabel?: string
}

/** One line of text on a plate. */
export function ProfileImagePin({
  kind,
  text,
  size,
  onPress,
  accessibilityLabel = text,
}: ProfileImagePinProps) {
  const { plate, color, shadow } = LOOKS[kind]
  // The font size is the one before the app's text size is applied; room is what the plate leaves
  // between emblem and right edge.
  const { width, height, left, room, fontSize, lineHeight, minFontScale } = pinMeasures(kind, text, size)
  const scale = scaleFor(size)
  // Enlarged, a text may shrink as far as it could before, or the plate would cut it off.
  const ratio = useTextRatio()
  // Hidden from screen readers, since the wrapper speaks the label; otherwise the shortened plate
  // text would be read too.
  const face = (
    <View aria-hidden style={styles.face}>
      <Image source={plate} resizeMode="stretch" style={{ width, height }} />
      <View style={[styles.room, { left, width: room }]}>
        <FittedLine
          appSizeOnly
          smallestScale={minFontScale / ratio}
          style={[
            struckText(color, shadow, 0.7 * scale),
            { fontSize, lineHeight, letterSpacing: 0.1 * scale },
          ]}
        >
          {text}
        </FittedLine>
      </View>
    </View>
  )
  // Without a handler the pin is a single image to a screen reader, so it does not pose as a
  // button.
  return onPress ? (
    <Pressable aria-label={accessibilityLabel} onPress={onPress} hitSlop={5} pressedStyle={styles.pressed}>
      {face}
    </Pressable>
  ) : (
    <View accessible role="img" aria-label={accessibilityLabel}>
      {face}
    </View>
  )
}

const styles = StyleSheet.create({
  face: { pointerEvents: "none" },
  room: { position: "absolute", top: 0, bottom: 0, alignItems: "center", justifyContent: "center" },
  pressed: { opacity: 0.75 },
})
