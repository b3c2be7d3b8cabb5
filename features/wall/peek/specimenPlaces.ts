/** The wide board at the size for which its texts are set. */
export const BOARD = { width: 1163, ratio: 4.05 }

/** The board's picture reaches this share of its width beyond either side. */
export const BOARD_BLEED = 0.02

/**
 * Where the three specimens lie. `board` is in percent of the wide board (its insets of the sheet), and the board's
 * picture is drawn from it: run `scripts/art/draw.ts specimen-board` after a change. `stack` is in pixels.
 */
export const SPECIMEN_PLACES = [
  {
    letter: "A",
    board: { left: 9.9, top: 48.5, width: 23, height: 42.5, tilt: -1.25, insetLeft: 16, insetRight: 6 },
    stack: { marginLeft: 12, marginRight: 2, tilt: -0.5 },
  },
  {
    letter: "B",
    board: { left: 37.2, top: 16, width: 24.3, height: 42, tilt: -0.85, insetLeft: 14, insetRight: 3 },
    stack: { marginLeft: 2, marginRight: 12, tilt: 0.45 },
  },
  {
    letter: "C",
    board: { left: 70, top: 42, width: 24.2, height: 41.5, tilt: 0.7, insetLeft: 17, insetRight: 3 },
    stack: { marginLeft: 12, marginRight: 2, tilt: -0.35 },
  },
] as const

export type SpecimenPlace = (typeof SPECIMEN_PLACES)[number]
