/*
 * Lays real buttons over the drawn stars, so that they can be focused, hovered and read aloud,
 * which the hidden SVG does not offer. Each star's view position is run through the viewport and
 * turned into a percentage, and an empty wrapper is put there, with the button centred on it.
 * Panning thus changes the wrappers only, while the memoized buttons inside stay as they are.
 * Reduced motion swaps the turning and pulsing for still styles.
 */
import { memo, useState } from "react"
import { StyleSheet, View, type ViewStyle } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { useReducedMotion } from "@/ui/useReducedMotion"
import { GOLD, ZUR_BLUE, ZUR_RED } from "../../../look/palette"
import type { StarPoint } from "../geometry/numbers"
import { GALA_RELATIONSHIP_SELF, GALA_RELATIONSHIP_VIEW } from "../geometry/orbits"
import { starName } from "../starLook"
import { useStarText } from "../starText"
import type { ChainStar, PlacedStar } from "./chainStar"
import { type GraphViewport, HIT_SIZE, shownAt } from "./viewport"

const { width: WIDTH, height: HEIGHT } = GALA_RELATIONSHIP_VIEW
const ORBIT_SIZE = 58

type StarTargetsProps = {
  stars: readonly PlacedStar[]
  viewport: GraphViewport
  /** Of the canvas, in pixels. */
  width: number
  onPress: (star: ChainStar) => void
}

/** What lies over the drawing and keeps its size at any zoom: the member's turning ring, and a button on each star. */
export function StarTargets({ stars, viewport, width, onPress }: StarTargetsProps) {
  const isStill = useReducedMotion()
  // The button's pixel size in view units: on a canvas half as wide as the view, it is twice
  // HIT_SIZE. The lower bound of 1 avoids dividing by a width of 0.
  const margin = (HIT_SIZE * WIDTH) / Math.max(1, width)
  const isNear = (at: number, length: number) => at > -margin && at < length + margin
  return (
    <>
      <View style={[styles.place, movedTo(shownAt(GALA_RELATIONSHIP_SELF, viewport))]}>
        <View
          testID="gala-star-motion-orbit"
          style={[styles.orbit, isStill ? styles.stillOrbit : motion.turning]}
        />
      </View>
      {stars.map(({ star, x, y }) => {
        const at = shownAt({ x, y }, viewport)
        // Stars well outside the canvas get no button, so keyboard focus cannot land on one out of
        // sight. The margin keeps those whose button still reaches over the edge.
        if (!isNear(at.x, WIDTH) || !isNear(at.y, HEIGHT)) return null
        return (
          <View key={star.ticket.id} style={[styles.place, movedTo(at)]}>
            <StarTarget star={star} isStill={isStill} onPress={onPress} />
          </View>
        )
      })}
    </>
  )
}

/** In shares of the canvas, whose measured width comes late: in pixels the buttons would miss their stars until then. */
const movedTo = ({ x, y }: StarPoint): ViewStyle => ({
  left: `${(x / WIDTH) * 100}%`,
  top: `${(y / HEIGHT) * 100}%`,
})

/**
 * The memo holds only while `star` and `onPress` keep their identity, which is why the place is
 * left out of these props.
 */
type StarTargetProps = Pick<StarTargetsProps, "onPress"> & { star: ChainStar; isStill: boolean }

// A pan moves every star on every frame, and must not draw their buttons anew.
const StarTarget = memo(function StarTarget({ star, isStill, onPress }: StarTargetProps) {
  const { ticket, depth, isSelected, isDimmed } = star
  const t = useStarText()
  // Set by keyboard focus as well as by the pointer, so both bring out the ring and lift the
  // dimming.
  const [isHovered, setIsHovered] = useState(false)
  const emphasis = isSelected || isHovered ? "strong" : "plain"
  // Suggestions are always gold. Relationships of depth 3 and up are gold at rest and turn blue
  // when selected or hovered; lower depths are always blue.
  const isGold = !depth || (depth >= 3 && emphasis === "plain")
  const name = starName(ticket) || t("gala.star.unnamedNode")
  // Without a depth, `aria-pressed` is undefined and the button is not announced as a toggle,
  // since pressing a suggestion selects nothing here.
  return (
    <Pressable
      testID={`${depth ? "gala-chain-node" : "gala-route-node"}-${ticket.id}`}
      aria-label={t(depth ? "gala.star.chainNodeA11y" : "gala.star.routeNodeA11y", { name })}
      aria-pressed={depth && isSelected}
      onPress={() => onPress(star)}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      onFocus={() => setIsHovered(true)}
      onBlur={() => setIsHovered(false)}
      style={[styles.target, isDimmed && !isHovered && styles.dimmed]}
      pressedStyle={styles.pressed}
    >
      <View
        style={[rings[emphasis], !isStill && motion[emphasis], { borderColor: isGold ? GOLD : ZUR_BLUE }]}
      />
    </Pressable>
  )
})

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 })
/**
 * A negative margin of half the size centres the circle on its wrapper's corner: for 58 it is -29
 * on each side. The wrapper has no size of its own, because its content is absolute.
 */
const centred = (size: number) => ({ ...circle(size), position: "absolute", margin: -size / 2 }) as const

const styles = StyleSheet.create({
  place: { position: "absolute" },
  orbit: {
    ...centred(ORBIT_SIZE),
    borderWidth: 1,
    borderColor: "transparent",
    borderTopColor: ZUR_RED,
    borderRightColor: ZUR_RED,
    opacity: 0.5,
    pointerEvents: "none",
  },
  stillOrbit: { opacity: 0.28, transform: "rotate(18deg)" },
  target: { ...centred(HIT_SIZE), alignItems: "center", justifyContent: "center" },
  dimmed: { opacity: 0.3 },
  pressed: { transform: "scale(0.94)" },
})

/**
 * The keys must match those of `motion`, as `emphasis` looks up both.
 */
const rings = StyleSheet.create({
  plain: { ...circle(28), borderWidth: 1, opacity: 0.6 },
  strong: { ...circle(34), borderWidth: 1.7, opacity: 0.96 },
})

/** The browser runs it by itself, so that a resting graph costs no script. */
const loop = (animationKeyframes: object) =>
  ({
    animationKeyframes,
    animationDuration: "3200ms",
    animationIterationCount: "infinite",
    animationTimingFunction: "ease-in-out",
  }) as ViewStyle

/**
 * Used for both the first and the last keyframe, so that the loop repeats without a jump.
 */
const REST = { opacity: 0.44, transform: "scale(0.9)" }
const pulse = (opacity: number, scale: number) =>
  loop({ "0%": REST, "50%": { opacity, transform: `scale(${scale})` }, "100%": REST })

/**
 * While a pulse runs, its opacity overrides the one in `rings`, which therefore shows only under
 * reduced motion.
 */
const motion = StyleSheet.create({
  turning: loop({ from: { transform: "rotate(0deg)" }, to: { transform: "rotate(360deg)" } }),
  plain: pulse(0.8, 1.1),
  strong: pulse(1, 1.22),
})
