/*
 * Draws a round screw head with a slanted slot out of two views and a gradient. Head and slot
 * width follow `size`, while the slot stays 1 high; touches pass through to what lies beneath.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { GradientFill } from "@/ui/GradientFill"
import { castShadow, DIAGONAL, evenStops } from "./chartLook"

const RIM = "#593714"
const HEAD = evenStops("#fff0a8", "#af7a20", RIM)

type BrassScrewProps = { size?: number; placement?: StyleProp<ViewStyle> }

/**
 * At the default of 9 the radius of 4.5 turns the square into a circle, and the slot is 5.22 wide.
 */
export function BrassScrew({ size = 9, placement }: BrassScrewProps) {
  return (
    <View style={[styles.head, { width: size, height: size, borderRadius: size / 2 }, placement]}>
      <GradientFill stops={HEAD} to={DIAGONAL} radius={size / 2} />
      <View style={[styles.slot, { width: size * 0.58 }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  head: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: RIM,
    backgroundColor: RIM,
    pointerEvents: "none",
    ...castShadow(RIM, 0.2, 1, 1),
  },
  slot: { height: 1, backgroundColor: RIM, transform: [{ rotate: "-38deg" }] },
})
