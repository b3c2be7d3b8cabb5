/*
 * One native-driven value sets both size and opacity, so the ring is faintest when it is largest;
 * the loop lasts as long as the component is mounted.
 */
import { useEffect } from "react"
import { Animated, useAnimatedValue, type ViewStyle } from "react-native"

export type PulseRingProps = { style: ViewStyle }

/** Swells and fades, and back, without end. */
export function PulseRing({ style }: PulseRingProps) {
  const scale = useAnimatedValue(1)

  useEffect(() => {
    const to = (toValue: number) => Animated.timing(scale, { toValue, duration: 600, useNativeDriver: true })
    const pulsing = Animated.loop(Animated.sequence([to(1.3), to(1)]))
    pulsing.start()
    return () => pulsing.stop()
  }, [scale])

  // Halfway, at a scale of 1.15, the opacity is 0.4.
  const opacity = scale.interpolate({ inputRange: [1, 1.3], outputRange: [0.8, 0] })
  return <Animated.View style={[style, { opacity, transform: [{ scale }] }]} />
}
