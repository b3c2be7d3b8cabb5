import { calledName, isChineseName } from "../calledName"
import { alike } from "./alike"

export type Person = { id: string; name: string }

/** Who may be meant by a name; `isWhole` unless only friends call them so. */
export type Bearers<P> = { people: P[]; isWhole: boolean }

const LATIN_WORDS = /[a-z][a-z'-]+/g

/** "许念安" is also called 念安, "张伟 David" 张伟 and David, "阿依努尔·买买提江" 阿依努尔, and "Élodie Martin" Élodie and Martin. */
function otherNames(name: string): string[] {
  const [chinese = ""] = name.split(/[ （(·]/)
  return [calledName(name), isChineseName(chinese) ? chinese : "", ...(alike(name).match(LATIN_WORDS) ?? [])]
}

/** The members by how their names end, which whoever names them says; under "" those whom one may name otherwise. */
function indexOf(members: readonly Person[]): Map<string, Person[]> {
  const byEnd = new Map<string, Person[]>()
  for (const person of members) {
    const name = person.name.trim()
    const end = /[\u3400-\u9fff]$/.test(name) && !/[ ·]/.test(name) ? name.slice(-2) : ""
    const others = byEnd.get(end)
    if (others) others.push(person)
    else if (name) byEnd.set(end, [person])
  }
  return byEnd
}

/** Among more than these, what friends say tells nobody apart, and is likely a word: "安静". */
const MOST_CALLED_SO = 4

const indexes = new WeakMap<readonly Person[], Map<string, Person[]>>()

/** The names of members that a text holds. Kept in order, a directory of thousands takes no time. */
export function namesIn<P extends Person>(text: string, members: readonly P[]): Map<string, Bearers<P>> {
  const index = (indexes.get(members) ?? indexOf(members)) as Map<string, P[]>
  indexes.set(members, index)
  const plain = alike(text)
  const found = new Map<string, Bearers<P>>()
  function add(said: string, person: P, isWhole: boolean): void {
    const name = alike(said)
    if (name.length < (isWhole ? 1 : 2) || !plain.includes(name)) return
    const known = found.get(name)
    if (!known || (isWhole && !known.isWhole)) found.set(name, { people: [person], isWhole })
    else if (known.isWhole === isWhole && !known.people.includes(person)) known.people.push(person)
  }
  const ends = new Set([""])
  for (const typed of [text, plain])
    for (let at = 0; at < typed.length; at++) ends.add(typed.slice(at, at + 1)).add(typed.slice(at, at + 2))
  for (const end of ends)
    for (const person of index.get(end) ?? []) {
      const name = person.name.trim()
      add(name, person, true)
      for (const other of otherNames(name)) if (alike(other) !== alike(name)) add(other, person, false)
    }
  for (const [name, { people, isWhole }] of found)
    if (!isWhole && people.length > MOST_CALLED_SO) found.delete(name)
  return found
}
