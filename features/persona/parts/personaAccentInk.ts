import { channelsOf } from "@/ui/palette"

const LIGHTEST_INK = 100

/** A shade of an accent, written "#rrggbb", that can be read on paper: most accents are too pale for a text. */
export function personaAccentInk(accent: string): string {
  const [red = 0, green = 0, blue = 0] = channelsOf(accent)
  // The eye weighs the three channels unequally.
  const scale = Math.min(1, LIGHTEST_INK / Math.hypot(red * 0.46, green * 0.85, blue * 0.27))
  return `rgb(${[red, green, blue].map((channel) => Math.round(channel * scale)).join(",")})`
}
