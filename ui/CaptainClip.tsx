/*
 * Shows a looping clip in a square and, where `onTap` is given, wraps it in a button that dips and
 * springs back when pressed. Playback follows two hooks: it runs only while `useIsInFront` is true
 * and `useReducedMotion` is false. Without `onTap` the bare square is returned, hidden from screen
 * readers.
 */
import { useState } from "react"
import { Animated, Image, Platform, StyleSheet } from "react-native"
import { SilentVideo } from "@/platform/SilentVideo"
import type { SilentVideoProps } from "@/platform/types"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { useIsInFront } from "./useIsInFront"
import { useReducedMotion } from "./useReducedMotion"

const WAVING = require("@/assets/captain/captain-wave.mp4")
/**
 * Drawn only while `source` is `WAVING` itself, so another clip never shows this picture.
 */
const FIRST_FRAME = require("@/assets/captain/wolf-wave.png")

const useNativeDriver = Platform.OS !== "web"

type CaptainClipProps = {
  size?: number
  onTap?: () => void
  source?: SilentVideoProps["source"]
  bg?: string
}

/** The captain, waving. He stands still until the clip has come, and for a member who wants no motion. */
export function CaptainClip({
  size = 104,
  onTap,
  source = WAVING,
  bg = MARITIME.background,
}: CaptainClipProps) {
  // The initializer runs once, so re-renders keep the same value and don't cut a running animation
  // short.
  const [scale] = useState(() => new Animated.Value(1))
  const isStill = useReducedMotion()
  const isInFront = useIsInFront()

  const square = (
    <Animated.View
      aria-hidden
      style={[styles.square, { width: size, height: size, backgroundColor: bg, transform: [{ scale }] }]}
    >
      {source === WAVING && <Image source={FIRST_FRAME} style={styles.still} />}
      <SilentVideo source={source} loops isPlaying={isInFront && !isStill} />
    </Animated.View>
  )
  if (!onTap) return square

  function greet() {
    // Shrinks to 0.9 in 90 ms, then springs to 1. `start` doesn't wait, so `onTap` runs as the
    // animation begins.
    Animated.sequence([
      Animated.timing(scale, { toValue: 0.9, duration: 90, useNativeDriver }),
      Animated.spring(scale, { toValue: 1, friction: 4, tension: 120, useNativeDriver }),
    ]).start()
    onTap?.()
  }
  return (
    <Pressable
      aria-label="dodi，点一下打个招呼"
      takesFastTaps
      onPress={greet}
      pressedStyle={null}
      style={{ width: size }}
    >
      {square}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  square: { overflow: "hidden", pointerEvents: "none" },
  still: { width: "100%", height: "100%" },
})
