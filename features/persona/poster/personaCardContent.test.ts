/*
 * Checks which result a card shows when the device and the service's key disagree, and which words
 * it then prints. Each test starts from one saved result, love's "guard" for the member "lin",
 * with two tags of the member's own. Those tags tell the sources apart: a result rebuilt from its
 * key carries the typical tags instead.
 */
import { savePersonaSnapshot } from "@/core/persona/personaCache"
import { litCardDims } from "../personaCardArt"
import { personaFromKey, representativeTags } from "../personaTests"
import { personaCardDisplayContent, resolvePersonaCardContent } from "./personaCardContent"

const GUARD = personaFromKey("love", "guard")!
const OWN_TAGS = ["暖场", "人格航图"]

const cardOf = (dim: string, key: string | undefined, scope: string | undefined, lang?: "en") =>
  personaCardDisplayContent(resolvePersonaCardContent(dim, key, scope), dim, lang)

beforeEach(() => savePersonaSnapshot("lin", "love", { persona: GUARD, tags: OWN_TAGS }))

// The key is trimmed before comparing. A missing or unknown key falls back to the device, while a
// known different key wins over it. Without a scope the saved result is not read, so even the same
// key gives typical tags.
test.each([
  ["the same key", " guard ", "lin", "guard", OWN_TAGS],
  ["no key", undefined, "lin", "guard", OWN_TAGS],
  ["a key that no test knows", "gone", "lin", "guard", OWN_TAGS],
  ["another key", "giver", "lin", "giver", representativeTags("love", "giver")],
  ["another member's card", "guard", undefined, "guard", representativeTags("love", "guard")],
])("beside a result on the device, %s", (_, key, scope, shownKey, tags) => {
  expect(resolvePersonaCardContent("love", key, scope)).toMatchObject({ persona: { key: shownKey }, tags })
})

test("a damaged persona counts as none, while damaged tags cost only the tags", () => {
  savePersonaSnapshot("lin", "love", { persona: GUARD, tags: "暖场" })
  expect(resolvePersonaCardContent("love", undefined, "lin")).toMatchObject({ persona: GUARD, tags: [] })
  savePersonaSnapshot("lin", "love", { persona: GUARD, tags: ["暖场", 7, null, "连接"] })
  expect(resolvePersonaCardContent("love", undefined, "lin").tags).toEqual(["暖场", "连接"])
  // A rarity that is text and not a number spoils the whole persona, and the placeholder steps in.
  savePersonaSnapshot("lin", "love", { persona: { ...GUARD, rarity: "9" }, tags: OWN_TAGS })
  expect(resolvePersonaCardContent("love", undefined, "lin").resolved).toBe(false)
})

test("a card has its words in both languages, also without a result", () => {
  // The two own tags come first, then the standard ones fill up to four; 人格航图 is already there and
  // isn't repeated.
  expect(cardOf("love", "guard", "lin").tags).toEqual(["暖场", "人格航图", "清北同频", "结果留存"])
  expect(cardOf("love", "guard", "lin", "en")).toMatchObject({
    title: "Guard",
    subtitle: "A distinct love style pattern",
    tierLabel: "DISTINCTIVE PERSONA",
    rarityMetric: "9%",
  })
  // A Chinese key can't serve as an English title, so the test's name takes its place.
  expect(cardOf("dinner", "局长", undefined, "en").title).toBe("Dinner Table Role")
  expect(cardOf("trust", undefined, "lin")).toMatchObject({ title: "信任与边界", tierLabel: "历史卡已点亮" })
  expect(cardOf("trust", undefined, "lin", "en")).toMatchObject({
    title: "Trust Boundary",
    kicker: "SAVED RESULT",
  })
})

test("only tests with a card are lit, each once", () => {
  const dims = ["love", "love", "", "constructor", "trust"]
  expect([litCardDims(dims, 8), litCardDims(dims, 1)]).toEqual([["love", "trust"], ["love"]])
})
