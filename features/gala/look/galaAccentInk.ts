import { channelsOf } from "@/ui/palette"

const SHADE = 0.6

/** A class colour (#rrggbb) darkened for small text: most of the seven are too light to be read on paper. */
export function galaAccentInk(accent: string): string {
  const channels = channelsOf(accent).map((channel) => Math.round(channel * SHADE))
  return `rgb(${channels.join(",")})`
}
