/*
 * Runs one animated value from 0 to 1 over and over and derives both the dot's opacity and its
 * height from it. The native driver can take this on because neither property affects layout.
 */
import { useEffect } from "react"
import { Animated, Easing, useAnimatedValue, type ViewStyle } from "react-native"

export type ThinkingDotProps = { delayMs: number; style: ViewStyle }

/** Hops and brightens without end. One native loop, so that a streaming reply can't make it stutter. */
export function ThinkingDot({ delayMs, style }: ThinkingDotProps) {
  const hop = useAnimatedValue(0)

  useEffect(() => {
    const hopping = Animated.loop(
      Animated.timing(hop, {
        toValue: 1,
        duration: 640,
        delay: delayMs,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    )
    hopping.start()
    // Without this the endless loop would run on after the dot is gone, or beside its successor
    // when the delay changes.
    return () => hopping.stop()
  }, [hop, delayMs])

  // Ends at the value it began with, so the loop's jump from 1 back to 0 can't be seen.
  const upAndDown = (low: number, high: number) =>
    hop.interpolate({ inputRange: [0, 0.5, 1], outputRange: [low, high, low] })
  return (
    <Animated.View
      style={[style, { opacity: upAndDown(0.35, 1), transform: [{ translateY: upAndDown(0, -3) }] }]}
    />
  )
}
