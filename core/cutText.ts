const DANGLING_HALF = /[\uD800-\uDBFF]$/

/** At most the first `units` UTF-16 units of a text. A character that the cut would halve goes whole. */
export const cutText = (text: string, units: number): string =>
  text.slice(0, units).replace(DANGLING_HALF, "")
