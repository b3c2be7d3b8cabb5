/*
 * Pins the numbers of the poster text rules: widths in Chinese characters, sizes fitted to a box,
 * and cuts that keep whole characters.
 */
import { cutToUnits, fittedPosterFontSize, posterTextUnits } from "./posterText"

test.each([
  [undefined, 0],
  ["AB", 1.1],
  ["清北A·", 3.1],
  ["😀…", 2],
])("%s is %d units wide", (text, units) => expect(posterTextUnits(text)).toBe(units))

// Fitted size is width × lines / units: 226 × 3 / 60 gives 11.3, which the floor lifts to 11.5.
test.each([
  [0, 138, 11, 9, 1, 11],
  [40, 226, 14, 11.5, 3, 14],
  [60, 226, 14, 11.5, 3, 11.5],
  [26, 138, 12.5, 10.5, 2, 10.62],
  // A floor above the preferred size holds only for what does not fit.
  [5, 118, 20, 22, 1, 20],
  [6, 118, 20, 22, 1, 22],
])(
  "%i characters in a width of %i, from size %d down to %d in %i lines, get %d",
  (count, width, size, floor, lines, fitted) =>
    expect(fittedPosterFontSize("漾".repeat(count), width, size, floor, lines)).toBe(fitted),
)

test.each([
  ["一二三四", "一二三四"],
  ["一二三四五", "一二三…"],
  ["😀😀😀😀😀", "😀😀😀…"],
  ["ABCDEFGH", "ABCDE…"],
  ["👨‍👩‍👧‍👦👍🏽🇨🇳一二", "👨‍👩‍👧‍👦👍🏽🇨🇳…"],
])("%s cut to four units is %s", (text, cut) => expect(cutToUnits(text, 4)).toBe(cut))
