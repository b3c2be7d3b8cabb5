import { type CSSProperties, useEffect, useRef } from "react"
import type { SilentVideoProps } from "./types"

const COVER: CSSProperties = { position: "absolute", width: "100%", height: "100%", objectFit: "cover" }

/** Not expo-video, which leaves the rejection of an interrupted or forbidden `play()` unhandled. */
export function SilentVideo({ source, loops, isPlaying }: SilentVideoProps) {
  const video = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    if (isPlaying && source) video.current?.play().catch(() => {})
    else video.current?.pause()
  }, [isPlaying, source])
  return (
    <video
      ref={video}
      src={String(source)}
      loop={loops}
      muted
      playsInline
      disablePictureInPicture
      tabIndex={-1} // Firefox's Tab key would stop at it.
      style={COVER}
    />
  )
}
