/*
 * Turns tab-separated marked messages into the weights of three classifiers and a list of common
 * words. A mark becomes a class number by its place in FIRST_WISHES, LATER_WISHES or TALKS, and
 * learnClasses learns from these numbers. Reordering one of those lists therefore changes what the
 * learnt weights mean.
 */
import { rowsOf } from "../../service/assistant/wants/classes"
import {
  BELOW,
  FIRST_WISHES,
  type FirstWish,
  featuresOfLater,
  LATER_WISHES,
  TALKS,
} from "../../service/assistant/wants/kinds"
import { wordsOf } from "../../service/assistant/wants/words"
import { type ClassExample, learnClasses } from "./learnClasses"

type Line = { marks: string[]; text: string }

/** `settle	people	就她吧`: its marks, and then what was said. */
function readLine(line: string): Line {
  // The last column is the text, so a line without a tab has no marks.
  const parts = line.split("\t")
  return { marks: parts.slice(0, -1), text: (parts.at(-1) ?? "").replaceAll("\\n", "\n") }
}

function placeOf(mark: string | undefined, marks: readonly string[]): number {
  const at = marks.indexOf(mark ?? "")
  // Stops the run at a misspelt mark, as -1 would otherwise pass on as a class number.
  if (at < 0) throw new Error(`No such mark: ${mark}`)
  return at
}

/** Messages are marked more finely than the captain's answers differ. */
const WISHES: Record<string, FirstWish> = {
  ...{ none: "none", table: "table", anyone: "company", buddy: "company", hands: "company" },
  ...{ described: "people", talk: "people", help: "people", who: "people" },
}
/**
 * "buddy" and "hands" both end up at the place of "company"; a mark that WISHES lacks throws in
 * placeOf.
 */
const firstWish = (mark = "") => placeOf(WISHES[mark], FIRST_WISHES)

/** Once in so many messages. */
const COMMON_FROM = 4000

/** What so many messages say tells nobody apart: "一起", "周末", "people". */
function commonWords(texts: readonly string[]): string[] {
  const counts = new Map<string, number>()
  for (const word of texts.flatMap(wordsOf)) counts.set(word, (counts.get(word) ?? 0) + 1)
  // Among 10000 texts a word needs 3 occurrences, as 3 * 4000 reaches 10000 and 2 * 4000 does not.
  // Sorting keeps the list independent of the order of the messages.
  return [...counts].flatMap(([word, count]) => (count * COMMON_FROM >= texts.length ? [word] : [])).sort()
}

export function learnWants(first: readonly string[], later: readonly string[], talk: readonly string[]) {
  const laterLines = later.map(readLine)
  const firstLines = [
    ...first.map(readLine),
    // Small talk is small talk, below a reply or not.
    ...laterLines
      .filter(({ marks: [wish] }) => wish === "chat")
      .map(({ text }) => ({ marks: ["none"], text })),
  ]
  const plain =
    (places: (mark?: string) => number) =>
    ({ marks, text }: Line): ClassExample => ({ features: rowsOf(text), right: places(marks[0]) })
  // These lines need two marks, the wish and then what the message stands below, which goes into
  // the features and not into the class.
  const ofLater = ({ marks: [wish, below], text }: Line): ClassExample => ({
    features: featuresOfLater(text, BELOW[placeOf(below, BELOW)] ?? "people"),
    right: placeOf(wish, LATER_WISHES),
  })
  return {
    common: commonWords([...firstLines, ...laterLines].map(({ text }) => text)),
    first: learnClasses(firstLines.map(plain(firstWish)), FIRST_WISHES.length),
    later: learnClasses(laterLines.map(ofLater), LATER_WISHES.length),
    talk: learnClasses(talk.map(readLine).map(plain((mark) => placeOf(mark, TALKS))), TALKS.length),
  }
}
