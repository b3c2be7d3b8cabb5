import "../../core/plan/learnt"
import { readFileSync } from "node:fs"
import { join } from "node:path"
import { readAsking } from "../../core/sentences/asking"
import { readInvitation } from "../../core/sentences/invitation"
import { shanghaiInstant } from "../../core/shanghaiTime"

/** A thousand sentences, each with what it is read as. */
export const TABLE = join(__dirname, "../../core/sentences/sentences.txt")
const SEPARATOR = " => "

const NAMES = [
  ...["周屿", "许念安", "苏晚晴", "程慕远", "陈一", "王伟", "王伟", "王伟明", "刘远", "刘远本", "周末"],
  ...["张伟 David", "Élodie Martin"],
]
const members = NAMES.map((name, index) => ({ id: String(index), name }))
const MONDAY = shanghaiInstant(2026, 12, 28, 10)

/**
 * "许念安: 明晚（12月29日）七点吃火锅，方便吗？", with a "!" where it may go out unasked, "王伟?" where several bear the name, and
 * "-" where nobody is asked.
 */
function readingOf(sentence: string): string {
  const asking = readAsking(sentence, members)
  if (!asking) return "-"
  const { invited } = asking
  const names = invited.map((people) => `${people.map(({ name }) => name)[0]}${people[1] ? "?" : ""}`)
  const { ask, isPlain } = readInvitation(sentence, members, MONDAY, invited[0]?.[0])
  return `${names.join("、") || "TA"}${isPlain ? "!" : ":"} ${ask(MONDAY)}`
}

export const readTable = (): string => readFileSync(TABLE, "utf8").replaceAll("\r\n", "\n")

/** The table with what its sentences are read as by now. */
export const tableReadAnew = (): string =>
  readTable()
    .trim()
    .split("\n")
    .map((line) => line.split(SEPARATOR)[0] ?? "")
    .map((sentence) => `${sentence}${SEPARATOR}${readingOf(sentence)}\n`)
    .join("")
