/**
 * Estimates how wide a pin's text will be from its characters alone, without a layout, and derives
 * plate and font from that. Metrics are given for the unscaled pin; the size picks the widest
 * plate and the scale applied at the end. Text beyond the widest plate gets a smaller font, down
 * to a floor for each kind.
 */
export type PinKind = "member" | "voyage" | "rank" | "title" | "helped"
export type PinSize = "full" | "compact" | "mini"

type PinMetrics = {
  minWidth: number
  /** Keeps the text clear of the plate's emblem. */
  left: number
  fontSize: number
  /** The plate is made this much wider than its text. */
  air: number
  minFontScale: number
  widest: Record<PinSize, number>
}

const HEIGHT = 30
const RIGHT_INSET = 8
const LINE_HEIGHT = 15

const METRICS: Record<PinKind, PinMetrics> = {
  member: {
    minWidth: 79,
    left: 26,
    fontSize: 10.4,
    air: 1.2,
    minFontScale: 0.62,
    widest: { full: 108, compact: 102, mini: 88 },
  },
  voyage: {
    minWidth: 78,
    left: 25,
    fontSize: 10.2,
    air: 1.35,
    minFontScale: 0.64,
    widest: { full: 116, compact: 110, mini: 94 },
  },
  rank: {
    minWidth: 73,
    left: 24,
    fontSize: 10.2,
    air: 1.35,
    minFontScale: 0.48,
    widest: { full: 112, compact: 108, mini: 94 },
  },
  title: {
    minWidth: 76,
    left: 24,
    fontSize: 10.2,
    air: 1.35,
    minFontScale: 0.5,
    widest: { full: 118, compact: 112, mini: 100 },
  },
  helped: {
    minWidth: 78,
    left: 24,
    fontSize: 10.2,
    air: 1.35,
    minFontScale: 0.46,
    widest: { full: 116, compact: 110, mini: 98 },
  },
}

export const scaleFor = (size: PinSize): number => (size === "mini" ? 0.86 : 1)

function characterUnits(character: string): number {
  if (character === " ") return 0.28
  // Tested before the ASCII rule: digits would otherwise count 0.62, and "№" and "·" a full 1.
  if (/[\d№·.%]/.test(character)) return 0.5
  return character <= "\x7f" ? 0.62 : 1
}

/** An estimate of a text's width, in font sizes. */
const textUnits = (text: string) =>
  Math.max(
    1,
    [...text].reduce((sum, character) => sum + characterUnits(character), 0),
  )

/** A pin grows with its text up to its widest; from there on the text shrinks. */
export function pinMeasures(kind: PinKind, text: string, size: PinSize) {
  const { minWidth, left, fontSize, air, minFontScale, widest } = METRICS[kind]
  const scale = scaleFor(size)
  const units = textUnits(text)
  const wanted = Math.max(minWidth, Math.ceil(units * fontSize * air + left + RIGHT_INSET))
  // The limit applies before the scale: a mini rank pin ends at 94 × 0.86, rounded to 81.
  const width = Math.round(Math.min(wanted, widest[size]) * scale)
  const room = Math.max(1, width - (left + RIGHT_INSET) * scale)
  const base = fontSize * scale
  // Rounded down to a tenth so the text stays within the room. "Chief Engineer · 11" is 10.4 units
  // in a room of 80, which gives 7.6; forty Chinese characters stop at the floor of 5.1.
  const shrunk = Math.max(Math.floor((room / units) * 10) / 10, base * minFontScale)
  return {
    width,
    height: Math.round(HEIGHT * scale),
    left: left * scale,
    room,
    fontSize: units * base * 0.98 <= room ? base : shrunk,
    lineHeight: LINE_HEIGHT * scale,
    minFontScale,
  }
}
