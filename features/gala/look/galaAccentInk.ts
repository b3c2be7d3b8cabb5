const SHADE = 0.6

/** A class colour (#rrggbb) darkened for small text: most of the seven are too light to be read on paper. */
export function galaAccentInk(accent: string): string {
  const channels = [1, 3, 5].map((at) => Math.round(Number.parseInt(accent.slice(at, at + 2), 16) * SHADE))
  return `rgb(${channels.join(",")})`
}
