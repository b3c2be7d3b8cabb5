import { Image, type ImageProps, Platform, StyleSheet, View, type ViewProps } from "react-native"
import { SilentVideo } from "@/platform/SilentVideo"
import { MARITIME } from "@/ui/palette"
import { useIsInFront } from "@/ui/useIsInFront"
import { useReducedMotion } from "@/ui/useReducedMotion"
import { type BottleMotionMode, type BottlePlayback, bottleMotionUsesVideo } from "./parts/bottleMotion"

const MEDIA = {
  cast: {
    still: require("@/assets/gala/gala-bottle-cast-image2-v1.webp"),
    clip: require("@/assets/gala/gala-bottle-cast-vidu-v1.mp4"),
  },
  catch: {
    still: require("@/assets/gala/gala-bottle-catch-image2-v1.webp"),
    clip: require("@/assets/gala/gala-bottle-catch-vidu-v1.mp4"),
  },
}

type BottleMotionSceneProps = Pick<ViewProps, "children" | "style" | "onLayout" | "testID"> & {
  mode: BottleMotionMode
  compact: boolean
  playback?: BottlePlayback
  /** Without it, an ambient clip loops and an action plays once. */
  loop?: boolean
  /** A change starts the clip again. */
  replayKey?: string | number
  /** Of still and clip together: a box higher than the scene shows more of what is at the top. */
  mediaStyle?: ViewProps["style"]
  imageStyle?: ImageProps["style"]
  resizeMode?: ImageProps["resizeMode"]
  accessibilityLabel?: string
}

/** The captain casts a bottle, or one comes ashore. The still lies below the clip, and shows wherever that fails. */
export function BottleMotionScene({
  mode,
  compact,
  playback = "ambient",
  loop = playback === "ambient",
  replayKey = "default",
  mediaStyle,
  imageStyle,
  resizeMode = "cover",
  accessibilityLabel,
  style,
  children,
  ...container
}: BottleMotionSceneProps) {
  const reducedMotion = useReducedMotion()
  const isInFront = useIsInFront()
  const { still, clip } = MEDIA[mode]
  return (
    <View {...container} style={[styles.scene, style]}>
      <View
        {...(accessibilityLabel && { accessible: true, role: "img", "aria-label": accessibilityLabel })}
        style={StyleSheet.absoluteFill}
      >
        <View aria-hidden style={[styles.media, mediaStyle]}>
          <Image source={still} resizeMode={resizeMode} style={[styles.media, imageStyle]} />
          {bottleMotionUsesVideo({ platform: Platform.OS, compact, reducedMotion, playback }) && (
            <SilentVideo key={`${mode}-${replayKey}`} source={clip} loops={loop} isPlaying={isInFront} />
          )}
        </View>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  scene: { overflow: "hidden", backgroundColor: MARITIME.pictureGround },
  media: { width: "100%", height: "100%", pointerEvents: "none" },
})
