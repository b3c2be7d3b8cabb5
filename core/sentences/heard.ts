import { cut } from "./cut"
import type { Person } from "./names"
import { VOCABULARY } from "./vocabulary"
import { is, mayBeName } from "./wordKinds"

let syllables: ReadonlyMap<string, string> = new Map()

/** How characters are read comes as a script of its own; until it is given here, nobody is known by sound. */
export function takeSounds(sounds: string): void {
  syllables = new Map(
    [...sounds.matchAll(/([a-z]+)([^a-z]+)/g)].flatMap(([, sound = "", characters = ""]) =>
      [...characters].map((one) => [one, sound] as const),
    ),
  )
  indexes = new WeakMap()
}

/** Many say "zi" for "zhi", and "lin" for "ling". */
const asSaid = (sound: string) => sound.replace(/^([zcs])h/, "$1").replace(/ng$/, "n")

/** Who is called by a sound; undefined where several are. */
type BySound = Map<string, string | undefined>
let indexes = new WeakMap<readonly Person[], BySound>()

/** "yao jia yi" for 姚佳宜, as "yaojiayi" and "jiayiyao" in Latin letters. */
function indexOf(members: readonly Person[]): BySound {
  const known = indexes.get(members)
  if (known) return known
  const index: BySound = new Map()
  for (const { name } of members) {
    const sounds = [...name].map((one) => syllables.get(one))
    if (name.length < 2 || name.length > 4 || sounds.includes(undefined)) continue
    const [family, ...given] = sounds
    const keys = [sounds.map((one = "") => asSaid(one)).join(" "), sounds.join(""), given.join("") + family]
    for (const key of new Set(keys)) index.set(key, index.has(key) ? undefined : name)
  }
  indexes.set(members, index)
  return index
}

/** "he can" and "make" are no 何灿 and 马可. */
const mayBeLatinName = (row: readonly string[]): boolean =>
  row.join("").length >= 5 + Number(row.length === 1) && !row.some((one) => VOCABULARY.has(one.toLowerCase()))

const LATIN_WORDS = /[a-z]+(?:[ '’-][a-z]+)*/gi

/** "Ruan Qing", "Qing Ruan" */
const heardInLatin = (text: string, index: BySound): string =>
  text.replace(LATIN_WORDS, (said) => {
    const parts = said.split(/([ '’-])/)
    for (let from = 0; from < parts.length; from += 2)
      for (let to = Math.min(parts.length, from + 7); to > from; to -= 2) {
        const row = parts.slice(from, to).filter((_, at) => at % 2 === 0)
        const name = mayBeLatinName(row) && index.get(row.join("").toLowerCase())
        if (name) parts.splice(from, to - from, name)
      }
    return parts.join("")
  })

const ASKS_FOR =
  /(约|请|叫|喊|找|见见?|换成?|改成|加上?|带上|问问?|问一下|跟|和|与|、|对|给|让|是|认识)(一?下)?$/
/** Whether a row of characters can be a name there: "和小满" joins hers to another, and two may be anything, as in "聊聊林州的项目". */
function mayBeCalled(text: string, at: number, length: number, members: readonly Person[]): boolean {
  const [lead, tail] = [text.slice(0, at), text.slice(at + length)]
  const isWhole =
    /(^|[，,。！!？?\s])$/.test(lead) && (length > 2 || /^([吧呢]|[，,。！!？?\s]|$)/.test(tail))
  // "很高兴" is no 高欣, and "换个方向" no 方翔.
  if (!isWhole && !ASKS_FOR.test(lead)) return false
  const words = cut(text, members)
  const startOf = (place: number) => words.slice(0, place).reduce((sum, word) => sum + word.text.length, 0)
  const place = words.findLastIndex((_, here) => startOf(here) <= at)
  const [before, word, next] = [words[place - 1], words[place], words[place + 1]]
  if (length > 2) return is(word, "unknown", "name") || !mayBeName(next)
  if (!is(word, "unknown")) return false
  // "换成秦郎"
  return startOf(place) === at ? !is(before, "talk", "verb") : startOf(place + 1) === at + length
}

/** "friday 6.30" is no day of June. */
const HOUR_WITH_DOT =
  /\b((?:today|tomorrow|tonight|(?:mon|tues?|wed(?:nes)?|thu(?:rs)?|fri|sat(?:ur)?|sun)(?:day)?|morning|afternoon|evening|noon|at|or|if|keep|say|by|around|after|before|until|from) (?:at )?\d{1,2})\.([0-5]\d)(?!\d)/gi

/** "安安吧" and "约安安周六…", but not "明明周六有空" */
const TWICE =
  /(?<=^|[，,。！!？?\s]|[约请叫喊找问跟和换就])(\p{Script=Han})\1(?=(?:可以|怎么样|也行|不错)?[吧呢呀吗]?(?:$|[，,。！!？?\s]))|(?<=[约请叫喊找问跟和换就])(\p{Script=Han})\2(?=[周今明后她他])/gu

/** "安安吧" is 许念安, where nobody else's name ends so; "谢谢" is nobody. */
const withNicknames = (text: string, members: readonly Person[]): string =>
  text.replace(TWICE, (said) => {
    const [friend, another] = VOCABULARY.has(said)
      ? []
      : members.filter(({ name }) => name.length > 1 && name.length < 5 && name.endsWith(said.slice(1)))
    return friend && !another ? friend.name : said
  })

/**
 * A message with its members' names as they are written: of "约姚嘉仪" and "ask Yao Jiayi" that is 姚佳宜. Where several sound so,
 * nobody is meant.
 */
export function heard(text: string, members: readonly Person[]): string {
  const index = indexOf(members)
  let said = heardInLatin(withNicknames(text, members).replace(HOUR_WITH_DOT, "$1:$2"), index)
  const sounds = [...said].map((one) => asSaid(syllables.get(one) ?? "?"))
  for (let at = 0; at < said.length; at++)
    for (const length of [4, 3, 2]) {
      const typed = said.slice(at, at + length)
      const name = index.get(sounds.slice(at, at + length).join(" "))
      const isAlike =
        name?.length === length && name !== typed && [...typed].some((one, place) => one === name[place])
      if (isAlike && mayBeCalled(said, at, length, members))
        said = said.slice(0, at) + name + said.slice(at + length)
    }
  return said
}
