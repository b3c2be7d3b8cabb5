/*
 * Lays small brass screw heads over the corners of the box around them. They are positioned
 * absolutely and ignore touches, so they neither move the box's content nor block presses on it.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "../palette"

type CornerScrewsProps = {
  /** The distance of each screw from its two edges. */
  inset: number
  /**
   * "top" leaves out the lower pair, as DarkGoldPanel asks.
   */
  corners?: "all" | "top"
}

export function CornerScrews({ inset, corners = "all" }: CornerScrewsProps) {
  return (
    <>
      <Screw top={inset} left={inset} />
      <Screw top={inset} right={inset} />
      {corners === "all" && (
        <>
          <Screw bottom={inset} left={inset} />
          <Screw bottom={inset} right={inset} />
        </>
      )}
    </>
  )
}

/**
 * Each screw gets one vertical and one horizontal offset. Setting opposite sides as well would
 * leave its place ambiguous, since the head has a fixed size.
 */
type Place = { top?: number; right?: number; bottom?: number; left?: number }

function Screw(place: Place) {
  return (
    <View style={[styles.head, place]}>
      <View style={styles.slot} />
    </View>
  )
}

/**
 * The radius is half of the 9 by 9 head, which makes it a circle.
 */
const styles = StyleSheet.create({
  head: {
    position: "absolute",
    width: 9,
    height: 9,
    borderRadius: 4.5,
    borderWidth: 1,
    borderColor: MARITIME.brassDeep,
    backgroundColor: MARITIME.brassLight,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
  slot: {
    width: 3,
    height: 1,
    backgroundColor: MARITIME.brassDeep,
    transform: [{ rotate: "-25deg" }],
  },
})
