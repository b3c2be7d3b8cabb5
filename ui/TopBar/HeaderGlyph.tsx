/*
 * Draws one of a few named glyphs as a single stroked path, scaled from its box to `size`. An
 * active glyph changes colour and gets a slightly thicker line.
 */
import Svg, { Path } from "react-native-svg"
import { MARITIME } from "../palette"

/** Line drawings in a box of 24 by 24, for buttons that say in words what they do. */
const GLYPHS = {
  create: [
    "M12 5H6.8A1.8 1.8 0 0 0 5 6.8V17.2A1.8 1.8 0 0 0 6.8 19H17.2A1.8 1.8 0 0 0 19 17.2V12",
    "M9 15L10.2 10.9L17.6 3.5A2.1 2.1 0 0 1 20.6 6.5L13.1 14Z",
    "M16.2 5L19 7.8",
  ],
  search: ["M5 10.8A5.8 5.8 0 1 1 16.6 10.8A5.8 5.8 0 1 1 5 10.8Z", "M15.2 15.2L20 20"],
  channel: ["M4 10.5V14H7.2L13 18.5V5.5L7.2 10.5Z", "M16.4 9A4.6 4.6 0 0 1 16.4 15"],
} as const

type HeaderGlyphName = keyof typeof GLYPHS

type HeaderGlyphProps = { name: HeaderGlyphName; size: number; active?: boolean }

/**
 * The parts of a glyph can be joined without a separator because each begins with an absolute "M",
 * which lifts the pen and starts a new line. A part added with a relative start would shift with
 * the one before it.
 */
export function HeaderGlyph({ name, size, active = false }: HeaderGlyphProps) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24">
      <Path
        d={GLYPHS[name].join("")}
        fill="none"
        stroke={active ? MARITIME.notice : MARITIME.ink}
        strokeWidth={active ? 2.2 : 2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
