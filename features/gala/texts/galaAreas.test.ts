/*
 * Checks that the Chinese and English halves of the gala texts use the same placeholders, so a
 * value filled in one language is not lost in the other. It compares placeholder names only, not
 * the translation.
 */
import { isPair, type TextPairs } from "@/ui/texts/pairs"
import { GALA_AREAS } from "./galaAreas"

/**
 * A text without placeholders gives an empty string, because new Set(null) is an empty set.
 * Duplicates and order don't count: "{{n}}/{{max}}" becomes "{{max}},{{n}}", and a text using
 * {{q}} twice gives a single "{{q}}".
 */
const placeholdersOf = (text: unknown) => [...new Set(String(text).match(/\{\{\w+\}\}/g))].sort().join()

/**
 * Collects the dotted path of each pair that differs; flatMap drops the empty arrays of matching
 * pairs and flattens nested results.
 */
const mismatches = (pairs: TextPairs, path: string): string[] =>
  Object.entries(pairs).flatMap(([name, entry]) => {
    // Anything that is not a pair is taken as a nested group, like live in previewTexts, and is
    // searched with its name added to the path.
    if (!isPair(entry)) return mismatches(entry, `${path}.${name}`)
    return placeholdersOf(entry[0]) === placeholdersOf(entry[1]) ? [] : [`${path}.${name}`]
  })

test("both languages of a text take the same values", () => {
  // Comparing with an empty list makes a failure print the paths of all differing texts at once,
  // instead of stopping at the first.
  expect(mismatches(GALA_AREAS, "gala")).toEqual([])
})
