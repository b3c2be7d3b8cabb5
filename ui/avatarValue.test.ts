/*
 * Checks how a stored avatar value, a name and a school turn into something to draw, which picture
 * file suits a given size, and how a school is guessed from loose words. Most cases are tables of
 * inputs and the exact result.
 */
import { avatarImageUri, inferSchool, resolveAvatar } from "./avatarValue"

/**
 * The background expected for "zu"; RED is the one for 北大 and BLACK the one where no school is
 * found.
 */
const PURPLE = "#660874"
const RED = "#9b1e26"
const BLACK = "#0a0a0a"

// Values that match no known form fall through to the initial on the school's colour. A stored
// colour needs six digits: "#2A5F8F" is kept as written, "#2a5" is ignored.
test.each([
  ["no value, the school by its name", ["", "林一", "北大", "zu"], { glyph: "林", bg: RED }],
  ["no school, a word of the record", [null, " anna ", "", "光华管理学院"], { glyph: "a", bg: RED }],
  ["neither name nor school", [undefined, "  ", null], { glyph: "·", bg: BLACK }],
  ["a name that begins with an emoji", ["", "😀x", ""], { glyph: "😀", bg: BLACK }],
  ["a colour in capitals", ["#2A5F8F", "林", "zu"], { glyph: "林", bg: "#2A5F8F" }],
  ["a colour of three digits", ["#2a5", "林", "zu"], { glyph: "林", bg: PURPLE }],
  ["a wolf that doesn't exist", ["wolf:nobody", "林", "zu"], { glyph: "林", bg: PURPLE }],
  ["capitals in place of http", ["HTTPS://a.example/b.png", "林", "zu"], { glyph: "林", bg: PURPLE }],
  ["one of the emoji", ["em:☕", "林", "zu"], { glyph: "☕", bg: "#b8860b", isEmoji: true }],
  ["any other emoji", ["em:🐙", "林", "zu"], { glyph: "🐙", bg: BLACK, isEmoji: true }],
] as const)("draws %s", (_case, [value, name, school, ...context], drawn) => {
  // A row that leaves out isEmoji expects false; one that names it overrides that.
  expect(resolveAvatar(value, name, school, ...context)).toEqual({ isEmoji: false, ...drawn })
})

test("a picture has the initial to stand in for it, and a wolf a small picture up to 56 pixels", () => {
  const photo = resolveAvatar("https://a.example/b.png", "林", "zu")
  expect(photo).toMatchObject({ glyph: "", standIn: { glyph: "林", bg: PURPLE } })
  expect(avatarImageUri(photo, 20)).toBe("https://a.example/b.png")

  // 56 is the last size that gets the compact file, so 57 already takes the full one.
  const wolf = resolveAvatar("wolf:deck-musician", "林", "zu")
  expect(avatarImageUri(wolf, 56)).toMatch(/\/web\/avatar-presets\/wolf-deck-musician-compact-v1\.png$/)
  expect(avatarImageUri(wolf, 57)).toMatch(/\/web\/avatar-presets\/wolf-deck-musician-v1\.png$/)
})

// The school field outranks the context: "Zerira University" stays 北大 beside "zu". Within the
// context "zu" is tried first, so "seminar", which contains "sem", beats the 北大 after it.
test.each([
  ["北大", ["zu"], "北大"],
  ["Zerira University", ["zu"], "北大"],
  ["REVAROVU", [], "zu"],
  ["", ["", "BiMBA"], "北大"],
  ["", ["seminar", "北大"], "zu"],
  ["Elsewhere", [undefined, "teacher"], undefined],
])("infers the school of %j with %j", (school, context, expected) => {
  expect(inferSchool(school, ...context)).toBe(expected)
})
