/*
 * Fades its children in while they slide up by 8, both driven by a single animated value that runs
 * from 0 to 1 after mounting.
 */
import { type ReactNode, useEffect, useState } from "react"
import { Animated, Platform, type StyleProp, type ViewStyle } from "react-native"
import { useReducedMotion } from "@/ui/useReducedMotion"

type FadeInProps = { ms: number; style?: StyleProp<ViewStyle>; children: ReactNode }

/** Rises into sight when it is mounted. */
export function FadeIn({ ms, style, children }: FadeInProps) {
  const isStill = useReducedMotion()
  // With reduced motion it starts at its end value, so the timing below has nothing to move.
  const [progress] = useState(() => new Animated.Value(isStill ? 1 : 0))
  useEffect(() => {
    const rising = Animated.timing(progress, {
      toValue: 1,
      duration: ms,
      useNativeDriver: Platform.OS !== "web",
    })
    rising.start()
    return () => rising.stop()
  }, [progress, ms])
  // Halfway, at 0.5, the children sit 4 below their place.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [8, 0] })
  return (
    <Animated.View style={[style, { opacity: progress, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  )
}
