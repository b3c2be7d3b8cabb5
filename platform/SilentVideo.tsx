import { useVideoPlayer, VideoView } from "expo-video"
import { useEffect } from "react"
import { StyleSheet } from "react-native"
import type { SilentVideoProps } from "./types"

/** A muted video without controls that covers its parent. It is see-through until its first frame, and when it fails. */
export function SilentVideo({ source, loops, isPlaying }: SilentVideoProps) {
  const player = useVideoPlayer(source, (created) => {
    created.muted = true
    created.loop = loops
    created.keepScreenOnWhilePlaying = false
    // Otherwise it would stop the member's music.
    created.audioMixingMode = "mixWithOthers"
  })
  useEffect(() => (isPlaying ? player.play() : player.pause()), [player, isPlaying])
  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="cover"
      // Android's SurfaceView can be neither scaled nor clipped by its parent.
      surfaceType="textureView"
      useExoShutter={false}
      style={StyleSheet.absoluteFill}
    />
  )
}
