import { readFileSync } from "node:fs"
import { join } from "node:path"
import { shanghaiInstant } from "../shanghaiTime"
import { readAsking } from "./asking"
import { readInvitation } from "./invitation"

const NAMES = [
  ...["周屿", "许念安", "苏晚晴", "程慕远", "陈一", "王伟", "王伟", "王伟明", "刘远", "刘远本", "周末"],
  ...["张伟 David", "Élodie Martin"],
]
const members = NAMES.map((name, index) => ({ id: String(index), name }))
const MONDAY = shanghaiInstant(2026, 12, 28, 10)

/** "许念安: 明晚（12月29日）七点吃火锅，方便吗？", with a "!" where it may go out unasked, and "-" where nobody is asked. */
function readingOf(sentence: string): string {
  const people = readAsking(sentence, members)?.people ?? []
  const names = [...new Set(people.map(({ name }) => name))].join("、")
  if (people.length !== 1) return names ? `${names}?` : "-"
  const { ask, isPlain } = readInvitation(sentence, members, MONDAY, people[0])
  return `${names}${isPlain ? "!" : ":"} ${ask(MONDAY)}`
}

/** The sentence and what it is read as, a line each. A word that is added to the vocabulary may change several. */
const table = readFileSync(join(__dirname, "sentences.txt"), "utf8").trim().split("\n")

test("every sentence of the table is read as before", () => {
  expect(table.length).toBeGreaterThan(600)
  const sentences = table.map((line) => line.split(" => ")[0] ?? "")
  expect(sentences.map((sentence) => `${sentence} => ${readingOf(sentence)}`)).toEqual(table)
})
