/*
 * Describes the invite poster as data: a scene of 720 by 920 whose steps run from the background
 * to the texts and the code. It draws nothing itself and depends only on its arguments and the
 * brand constants.
 */
import { wordmarkRuns } from "@/features/posters/posterText"
import type { Scene } from "@/features/posters/scene"
import { BRAND_POSITION, BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"

const INK = { black: "#0a0a0a", grey: "#6a6a6a", faint: "#9a9a9a" }
const WHITE = "#ffffff"
const SCHOOL_LETTERS = ["T", "P"]

export type InvitePosterWords = { tagline: readonly [string, string, string]; cta: string }

/** The invite link as a large QR code under the app's name. */
export function invitePosterScene(link: string, { tagline, cta }: InvitePosterWords): Scene {
  // With a middle anchor, 360 centres each line on the width of 720. The limit of 620 leaves 26 on
  // either side within the white card of 672.
  const line = { kind: "text", x: 360, anchor: "middle", maxWidth: 620 } as const
  const wordmark = wordmarkRuns({ ink: INK.black, bar: INK.faint }).map((run) =>
    SCHOOL_LETTERS.includes(run.text) ? { ...run, weight: 900 } : run,
  )
  // The middle run names no colour; the line it goes into sets grey.
  const taglineRuns = [
    { text: tagline[0], color: BRAND_PURPLE },
    { text: tagline[1] },
    { text: tagline[2], color: BRAND_RED },
  ]
  // The code starts at 130 and ends at 590, which centres it and leaves 12 on each side within its
  // frame of 484. Moving or resizing one means adjusting the other.
  return {
    width: 720,
    height: 920,
    exportScale: 1,
    steps: [
      { kind: "rect", x: 0, y: 0, width: 720, height: 920, fill: "#faf8f3" },
      { kind: "rect", x: 24, y: 24, width: 672, height: 872, fill: WHITE },
      { ...line, text: wordmark, y: 110, size: 44, weight: 700, color: INK.black },
      { ...line, text: BRAND_POSITION, y: 148, size: 20, color: INK.grey },
      {
        kind: "rect",
        x: 118,
        y: 198,
        width: 484,
        height: 484,
        fill: WHITE,
        stroke: "#e8e6df",
        strokeWidth: 1,
      },
      { kind: "qr", link, x: 130, y: 210, size: 460, quietZone: 1 },
      { ...line, text: taglineRuns, y: 740, size: 30, weight: 700, color: INK.grey },
      { ...line, text: cta, y: 780, size: 16, color: INK.faint },
    ],
  }
}
