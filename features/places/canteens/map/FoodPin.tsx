/*
 * Draws one canteen as a numbered round button on the campus map. The look chosen by the caller
 * picks size, colours and stacking, and the mini flag picks between two sets of sizes. A focused
 * pin also gets a pulsing ring behind its button. The marker stands at the canteen's map point and
 * is then shifted by the pin's own pixel offsets.
 */
import { StyleSheet } from "react-native"
import { twoDigits } from "@/core/numbers"
import { MapMarker } from "@/features/campusMap/CampusMap"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, maritimeShadow, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useReducedMotion } from "@/ui/useReducedMotion"
import { useGuide } from "../../guide/useGuide"
import type { PlacedPin } from "./foodPins"
import { PinHalo } from "./PinHalo"

/**
 * Shared with the canvas, whose focus label has the same colour in its border.
 */
export const FOCUS_GOLD = "#f4cd59"
const HALO_GOLD = "#ffe58b"

/**
 * Only the focused pin, its ring and the dimming differ between the two maps; plain and inZone
 * pins keep their size on both.
 */
const SIZES = {
  full: { focused: 38, focusedText: 11, halo: 62, haloBorder: 4, dimmed: 0.4 },
  mini: { focused: 32, focusedText: 10, halo: 50, haloBorder: 3, dimmed: 0.26 },
}

/**
 * A function because the accent changes with the guide. The inZone look swaps the plain one's fill
 * and border, and raised grows from 0 to 2 so that the focused pin lies over its neighbours.
 */
const pinLooks = (accent: string, { focused, focusedText }: typeof SIZES.full) => ({
  plain: { size: 17, fontSize: 6, fill: accent, border: MARITIME.notice, color: MARITIME.onDark, raised: 0 },
  inZone: { size: 21, fontSize: 7, fill: MARITIME.notice, border: accent, color: accent, raised: 1 },
  focused: {
    size: focused,
    fontSize: focusedText,
    fill: FOCUS_GOLD,
    border: MARITIME.notice,
    color: MARITIME.ink,
    raised: 2,
  },
})

/**
 * Half the size as radius makes a full circle: 38 gives a radius of 19.
 */
const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 })

type FoodPinProps = {
  pin: PlacedPin
  number: number
  look: keyof ReturnType<typeof pinLooks>
  /** Another canteen is focused. */
  isDimmed: boolean
  mini: boolean
  /**
   * Used as the ring's key: a further tap on the pin already focused raises it, so the ring is
   * mounted anew and pulses again.
   */
  pulseToken: number
  onPress: (name: string) => void
}

export function FoodPin({ pin, number, look, isDimmed, mini, pulseToken, onPress }: FoodPinProps) {
  const { accent } = useGuide()
  const { name, point, ox, oy } = pin
  const isStill = useReducedMotion()
  const sizes = SIZES[mini ? "mini" : "full"]
  const { size, fontSize, fill, border, color, raised } = pinLooks(accent, sizes)[look]
  const isFocused = look === "focused"
  // The marker has the ring's size for every look, so its box stays the same when a pin gains or
  // loses focus.
  return (
    <MapMarker
      point={point}
      size={sizes.halo}
      raised={raised}
      style={{ transform: [{ translateX: ox }, { translateY: oy }] }}
    >
      {isFocused && (
        <PinHalo
          key={pulseToken}
          isStill={isStill}
          style={[styles.halo, circle(sizes.halo), { borderWidth: sizes.haloBorder }]}
        />
      )}
      <Pressable
        aria-label={`${twoDigits(number)} ${name}`}
        aria-pressed={isFocused}
        accessibilityState={{ selected: isFocused }}
        // Pins stand close: a larger target would take its neighbours' taps.
        hitSlop={0}
        onPress={() => onPress(name)}
        style={[
          styles.pin,
          circle(size),
          { backgroundColor: fill, borderColor: border, opacity: isDimmed ? sizes.dimmed : 1 },
          isFocused && styles.focused,
        ]}
      >
        <Text aria-hidden bold allowFontScaling={false} style={{ color, fontSize }}>
          {number}
        </Text>
      </Pressable>
    </MapMarker>
  )
}

const styles = StyleSheet.create({
  pin: { alignItems: "center", justifyContent: "center", borderWidth: 2 },
  focused: { borderWidth: 4, ...maritimeShadow(0.4) },
  halo: {
    position: "absolute",
    borderColor: HALO_GOLD,
    backgroundColor: withAlpha(FOCUS_GOLD, 0.16),
    pointerEvents: "none",
  },
})
