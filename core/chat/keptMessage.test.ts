/*
 * Checks what survives when suggested people and whole turns are read back from unchecked data.
 * Damage to a minor field costs that field alone, while damage to a required one costs the whole
 * record.
 */
import { sanitizeMatches, sanitizeMatchItem, sanitizeNativeMessage } from "./keptMessage"

const person = { id: "7", name: "林", initials: "L" }
/**
 * What a person with nothing but the three required fields is filled up to.
 */
const bare = {
  ...person,
  avatarUrl: null,
  school: "",
  grade: "",
  company: "",
  role: "",
  tags: [],
  score: 0,
  reasons: [],
}

test.each([
  ["what is missing", {}, {}],
  ["a score beyond the scale", { score: 150 }, { score: 100 }],
  ["a score in words", { score: "87" }, {}],
  ["a long address and school", { avatarUrl: "x".repeat(2_049), school: "x".repeat(321) }, {}],
  ["tags of all kinds", { tags: [1, "x".repeat(121), ..."abcdefghijklmn"] }, { tags: [..."abcdefghijkl"] }],
  [
    "reasons of unknown kinds",
    { reasons: [{ kind: "guess", text: "a" }, { kind: "hit", text: "b", weight: 1 }, null] },
    { reasons: [{ kind: "hit", text: "b" }] },
  ],
])("a person is kept, without %s", (_name, given, kept) => {
  expect(sanitizeMatchItem({ ...person, ...given })).toEqual({ ...bare, ...kept })
})

test("the first ten people who can be shown are kept", () => {
  // The first entry lacks an id and falls out before the ten are counted, so "a" to "j" stay and
  // "k" is one too many.
  const items = [{ name: "nobody" }, ...Array.from("abcdefghijk", (id) => ({ ...person, id }))]
  const matches = sanitizeMatches({ demandLabel: null, weak: true, items })
  expect(matches?.items.map(({ id }) => id).join("")).toBe("abcdefghij")
})

test("a turn outlives its damaged parts, but not a damaged core", () => {
  const turn = { id: "1", role: "assistant", content: "好" }
  // The matches lack `demandLabel`, which may be null but not absent, so the block is dropped
  // whole. `interrupted` must be exactly true, and the unknown `mood` is stripped.
  const damaged = {
    intent: "x".repeat(65),
    query: 5,
    matches: { weak: false, items: [] },
    interrupted: 1,
    mood: "x",
  }
  expect(sanitizeNativeMessage({ ...turn, ...damaged })).toEqual(turn)
  const whole = {
    intent: "match",
    query: "谁",
    matches: { demandLabel: null, weak: false, items: [] },
    interrupted: true,
  }
  expect(sanitizeNativeMessage({ ...turn, ...whole })).toEqual({ ...turn, ...whole })
  for (const core of [{ id: "" }, { role: "system" }, { content: "" }, { failed: true }]) {
    expect(sanitizeNativeMessage({ ...turn, ...core })).toBeUndefined()
  }
})
