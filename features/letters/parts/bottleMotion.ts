export type BottleMotionMode = "cast" | "catch"

/** A loop in the background, or a moment that is played. */
export type BottlePlayback = "ambient" | "action"

type Circumstances = {
  platform: string
  compact: boolean
  reducedMotion: boolean
  playback?: BottlePlayback
}

const PLATFORMS_WITH_PLAYER = ["web", "ios", "android"]

/** An endless loop would cost a phone's battery, so only a wide browser window gets one. */
export function bottleMotionUsesVideo({
  platform,
  compact,
  reducedMotion,
  playback,
}: Circumstances): boolean {
  if (reducedMotion) return false
  return playback === "action" ? PLATFORMS_WITH_PLAYER.includes(platform) : platform === "web" && !compact
}

/** A bottle lies on the shore as long as a received letter waits for its answer. */
export const bottleMailboxMotionMode = (letters: readonly { status: string }[]): BottleMotionMode =>
  letters.some(({ status }) => status === "delivered") ? "catch" : "cast"
