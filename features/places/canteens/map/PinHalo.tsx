/*
 * Draws the ring round the focused pin with React Native's Animated. One value, swell, runs
 * between 0 and 1, and both scale and opacity are read from it, so they can't drift apart.
 */
import { useEffect } from "react"
import { Animated, Easing, type StyleProp, useAnimatedValue, type ViewStyle } from "react-native"
import { HALO_PULSE } from "./haloPulse"

export type PinHaloProps = { isStill: boolean; style: StyleProp<ViewStyle> }

const { times, outMs, backMs, rest, peak } = HALO_PULSE

/** Pulses once it is mounted; a new `key` begins anew. */
export function PinHalo({ isStill, style }: PinHaloProps) {
  const swell = useAnimatedValue(0)

  useEffect(() => {
    // Without motion swell keeps its initial 0, which shows the ring in its resting look.
    if (isStill) return
    const move = (toValue: number, duration: number, easing: (at: number) => number) =>
      Animated.timing(swell, { toValue, duration, easing, useNativeDriver: true })
    // Out and back take 620 + 420 = 1040 ms, so three rounds last 3120 ms.
    const pulse = [move(1, outMs, Easing.out(Easing.cubic)), move(0, backMs, Easing.inOut(Easing.quad))]
    const pulsing = Animated.loop(Animated.sequence(pulse), { iterations: times })
    pulsing.start()
    // Ends the loop when the ring is unmounted or the motion setting changes.
    return () => pulsing.stop()
  }, [swell, isStill])

  // Halfway, at 0.5, the scale is 1.1 and the opacity 0.54.
  const follow = (field: keyof typeof rest) =>
    swell.interpolate({ inputRange: [0, 1], outputRange: [rest[field], peak[field]] })
  return (
    <Animated.View style={[style, { opacity: follow("opacity"), transform: [{ scale: follow("scale") }] }]} />
  )
}
