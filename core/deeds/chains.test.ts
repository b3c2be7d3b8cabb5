/*
 * Checks the joined chains as screens get them: the number and lookup of their deeds, and the
 * uniqueness and length of their texts.
 */
import { CHAIN_BY_DEED_ID, DEED_CHAINS } from "./chains"

test("a hundred deeds each stand in one chain", () => {
  expect(DEED_CHAINS.flatMap((chain) => chain.deedIds)).toHaveLength(100)
  // The list above would still count 100 with a deed entered twice; here the repeated key would
  // leave 99.
  expect(CHAIN_BY_DEED_ID.size).toBe(100)
  expect(CHAIN_BY_DEED_ID.get("both-midnight-walk")).toBe(DEED_CHAINS[0])
  // A plain object would find something under "constructor"; a Map doesn't.
  for (const id of ["", "lamplit-night", "constructor"]) expect(CHAIN_BY_DEED_ID.get(id)).toBeUndefined()
})

test.each([
  ["eyebrow", 4, 6],
  ["title", 5, 14],
  ["promise", 23, 32],
  ["outcome", 18, 30],
  ["stepLabels", 3, 9],
] as const)("every %s is its own and fits the card, at %i to %i characters", (field, least, most) => {
  const texts = DEED_CHAINS.flatMap((chain) => chain[field])
  expect(texts.filter(({ length }) => length < least || length > most)).toEqual([])
  expect(new Set(texts).size).toBe(texts.length)
})
