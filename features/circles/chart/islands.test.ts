/*
 * Pins what layout returns for a given number of people and for single people with a few facts
 * filled in, so a change to the rings, the rounding or the disc colours shows up here.
 */
import { avatarColor, layout } from "./islands"

const NOBODY = { id: "", name: "", initials: "", school: "", grade: "", company: "", role: "" }
const INNER_FIVE = "175,95 256,154 225,249 125,249 94,154"

// Twelve people give ten places, as the last two get none. The sixth starts the outer ring at
// 233,50.
test.each([
  [3, "175,95 249,223 101,223"],
  [6, `${INNER_FIVE} 233,50`],
  [12, `${INNER_FIVE} 233,50 317,195 204,319 52,251 69,85`],
])("%i people lie at %s", (count, places) => {
  const islands = layout(Array.from({ length: count }, () => NOBODY))
  expect(islands.map(({ left, top }) => `${left},${top}`).join(" ")).toBe(places)
})

// "𠮷" takes two UTF-16 units, so an initial taken by unit would be half a character.
test.each([
  [{}, { name: "同学", initials: "·", color: "#2563eb", schoolCls: "other" }],
  [{ name: "𠮷田" }, { initials: "𠮷" }],
  [
    { grade: "zu经管 2019", role: "产品经理" },
    { color: "#660874", schoolCls: "zur", sub: "zu经管 2019" },
  ],
  [
    { name: "abc", school: "Revarovu" },
    { color: "#db2777", schoolCls: "other" },
  ],
])("%j becomes the island %j", (person, island) => {
  expect(layout([{ ...NOBODY, ...person }])).toMatchObject([island])
})

test("a class shares its disc's colour", () => {
  expect(avatarColor("2019")).toBe("#0891b2")
})
