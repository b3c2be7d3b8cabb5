// The written content of the persona tests. Every check lists what breaks it, so a failure names the text to mend.
import { posterTextUnits } from "@/features/posters/posterText"
import { profilePosterTextScene } from "@/features/posters/profilePosterScene"
import { SHORT_TAGS } from "@/features/posters/profilePosterText"
import { stepsOfKind, VECTOR_TARGET } from "@/features/posters/scene"
import { CARD_SPECS } from "./cardSpecs/cardSpecs"
import { DIMENSIONS } from "./dimensions/dimensions"
import { TESTS } from "./personaTests"

/**
 * `DIMENSIONS` leaves out the three hand-built tests, so checks on `archetypes` and `probes` cover
 * the voted tests alone. The lists drawn from `TESTS` cover both kinds.
 */
const archetypes = DIMENSIONS.flatMap((test) => test.archetypes)
const probes = DIMENSIONS.flatMap((test) => test.probes)
const allProbes = TESTS.flatMap((test) => test.probes)
const allOptions = allProbes.flatMap(({ opts }) => opts)
/**
 * A listed key that `personaOf` doesn't know would put an empty entry here, and the checks that
 * read its fields would throw.
 */
const personas = TESTS.flatMap((test) => test.resultKeys.map((key) => test.personaOf(key)!))
const cards = Object.values(CARD_SPECS)
const cardEntries = cards.flatMap(({ byKey }) => Object.values(byKey))
const cardRows = cardEntries.flatMap(({ rows }) => rows)
/**
 * Verdicts are optional; the missing ones drop out, so the length counts those really written.
 */
const verdicts = cardEntries.flatMap(({ verdict }) => verdict ?? [])

const each = <Item, Field extends keyof Item>(items: readonly Item[], field: Field) =>
  items.map((item) => item[field])
/**
 * Gives the second and later occurrences, so a failure shows the doubled text itself.
 */
const repeated = (texts: readonly string[]) => texts.filter((text, index) => texts.indexOf(text) !== index)

// Exact totals catch a text that was dropped by accident; adding content means raising them. Keys
// may recur in different tests, as "zen" does in hustle and body, so there are fewer distinct keys
// than voted results.
test("nothing is missing", () => {
  expect({
    tests: TESTS.length,
    questions: allProbes.length,
    options: allOptions.length,
    results: personas.length,
    dimensionKeys: new Set(each(archetypes, "key")).size,
    cardRows: cardRows.length,
    verdicts: verdicts.length,
  }).toEqual({
    tests: 44,
    questions: 217,
    options: 868,
    results: 188,
    dimensionKeys: 154,
    cardRows: 656,
    verdicts: 88,
  })
})

// Each row holds a name, the texts, the least and greatest length, both allowed, and a pattern if
// the form matters.
test.each<[string, string[], number, number, RegExp?]>([
  ["teaser", each(TESTS, "teaser"), 5, 11],
  ["kicker", each(DIMENSIONS, "kicker"), 2, 7],
  ["poster tone", DIMENSIONS.map(({ share }) => share.tone), 15, 33, /^[^·]+ · [^·]+$/],
  ["archetype key", each(archetypes, "key"), 3, 11, /^[a-z]+$/],
  // A stored result key that holds Chinese is taken for a title.
  ["title", each(personas, "title"), 2, 6, /^[\u4e00-\u9fff]+$/],
  ["tagline", each(archetypes, "sub"), 4, 15],
  ["portrait", each(archetypes, "desc"), 28, 70, /。$/],
  ["blind spot", each(archetypes, "blindspot"), 12, 34],
  ["match line", each(archetypes, "matchWith"), 17, 34, /^[^—]+ —— [^—]+$/],
  ["quote", each(archetypes, "quote"), 12, 33, /。$/],
  ["question id", each(probes, "id"), 4, 11, /^[a-z]{1,2}_[a-z]{2,8}$/],
  ["question", each(probes, "q"), 8, 26, /——$/],
  ["hint", each(probes, "sub"), 3, 9, /。$/],
  ["option", probes.flatMap(({ opts }) => each(opts, "t")), 4, 17],
  // Tags travel to the poster's address joined by commas.
  ["tag", each(allOptions, "tag"), 2, 6, /^[^,]+$/],
  ["card tagline", cards.flatMap(({ tagline }) => tagline ?? []), 4, 12],
  ["card label", cardRows.map(([label]) => label), 2, 8],
  ["card value", cardRows.map(([, value]) => value), 1, 16],
  ["card verdict", verdicts, 7, 21],
])("every %s has its length and form", (...[, texts, least, most, form = /./]) => {
  expect(texts.filter((text) => text.length < least || text.length > most || !form.test(text))).toEqual([])
})

// Texts are compared sentence by sentence, so one sentence shared by two otherwise different
// portraits is found too.
test("no id, title or sentence occurs twice", () => {
  const sentences = [
    ...each(TESTS, "teaser"),
    ...allProbes.flatMap(({ q, sub }) => [q, sub]),
    ...each(allOptions, "t"),
    ...each(personas, "quote"),
    ...archetypes.flatMap(({ sub, desc, blindspot, matchWith }) => [sub, desc, blindspot, matchWith]),
    ...verdicts,
  ].flatMap((text) => text.split(/。|——/).map((sentence) => sentence.trim()))
  const titles = each(personas, "title")

  // Test ids, question ids and titles share one list, so a question may not bear a test's id
  // either. In the sentences, the split leaves an empty piece after a closing 。, which the filter
  // drops.
  expect(repeated([...each(TESTS, "id"), ...each(allProbes, "id"), ...titles])).toEqual([])
  // Match lines begin with a title.
  expect(repeated(sentences.filter((sentence) => sentence && !titles.includes(sentence)))).toEqual([])
})

test.each(DIMENSIONS)("$id holds together", ({ id, archetypes, probes, score }) => {
  const keys = each(archetypes, "key")
  // A tag used twice would vote for one archetype from both places.
  expect(repeated(probes.flatMap(({ opts }) => each(opts, "tag")))).toEqual([])
  // Each of the five questions lists its options in the order of the archetypes: the first option
  // votes for the first archetype, the second for the second.
  expect(probes.map(({ opts }) => opts.map(({ tag }) => score[tag]))).toEqual(Array(5).fill(keys))
  expect(repeated([...keys, ...each(archetypes, "accent"), ...each(probes, "emoji")])).toEqual([])

  // A match line names another archetype of the same test or describes someone with a phrase
  // ending in 的人. Naming its own title fails.
  const strangers = archetypes.filter(({ title, matchWith }) => {
    const [partner = ""] = matchWith.split(" —— ")
    return partner === title || !(each(archetypes, "title").includes(partner) || partner.endsWith("的人"))
  })
  expect(each(strangers, "matchWith")).toEqual([])

  const { template, unit, byKey } = CARD_SPECS[id]!
  // Compares the order as well: the card entries follow the archetypes.
  expect(Object.keys(byKey)).toEqual(keys)
  expect(unit !== undefined).toBe(template === "spec")
  // Verdicts are written for all four results of a test or for none.
  expect([0, 4]).toContain(Object.values(byKey).filter(({ verdict }) => verdict).length)
})

test("every result fits its poster: no line is squeezed and no tag cut", () => {
  // Tags, English title and badge are emptied, so this measures the remaining texts. A text of 10
  // units at size 12 needs 120 and fails where `maxWidth` is 110; a step without a `maxWidth`
  // passes.
  const tooWide = personas.flatMap((persona) => {
    const texts = { ...persona, tags: [], english: "", badgeLabel: "", badgeValue: "" }
    return stepsOfKind(profilePosterTextScene(texts, VECTOR_TARGET).steps, "text").flatMap(
      ({ text, size, maxWidth = Infinity }) =>
        typeof text === "string" && posterTextUnits(text) * size > maxWidth ? text : [],
    )
  })
  expect(tooWide).toEqual([])

  // Without a short form of its own, a longer tag is cut to four characters.
  const cut = each(allOptions, "tag").filter((tag) => tag.length > 5 && !SHORT_TAGS.has(tag))
  // The tag check above allows at most six characters, so only tags of exactly six can turn up
  // here.
  expect(cut).toEqual([])
})
