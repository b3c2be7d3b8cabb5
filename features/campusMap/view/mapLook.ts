/** The paper of whatever is written on a map. */
export const MAP_PAPER = "#fffaf0"
export const MAP_INK = "#211d18"

/** What lies above what on a map. The art and drawings lie at the bottom, in the order in which they are written. */
export const MAP_LEVEL = { area: 2, landmarks: 6, marker: 9 } as const
