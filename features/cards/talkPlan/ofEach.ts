import { calledName } from "@/core/calledName"
import { type Message, planAfter } from "@/core/plan/plan"
import { cut } from "@/core/sentences/cut"
import type { Person } from "@/core/sentences/names"
import { weekAskedFor } from "@/core/sentences/times"
import { is, isTime } from "@/core/sentences/wordKinds"
import { invitedBy, isSame, type TalkPlan } from "./talkPlan"

/** Of "明天约周屿吃饭，后天约苏晚晴喝咖啡" what each of them is asked; undefined where they are asked the same. */
export function partsOf(query: string, members: readonly Person[]): string[] | undefined {
  const parts = query.split(/[，,。;；\n]/).filter((part) => part.trim())
  const asked = parts.map((part) => invitedBy(part, members)?.flat() ?? [])
  if (asked.some((people) => people.length !== 1) || new Set(asked.flat()).size < 2) return undefined
  // "下周约周屿周三吃饭，约许念安周四喝咖啡", "明天中午约周屿吃饭，晚上约许念安喝酒"
  const week = weekAskedFor(query) ?? ""
  let day = ""
  return parts.map((part) => {
    const times = cut(part, members).filter(isTime)
    const own = times.find((word) => !is(word, "part", "evening", "clock", "hour", "span", "loose"))
    day = own?.text ?? day
    if (times.length > 0 && !own) return day + part
    return part.includes(week) ? part : week + part
  })
}

/** The plans of those who are asked for different things, after a message about one of them, or about all. */
export function eachAfter<P extends Person>(
  each: readonly TalkPlan<P>[],
  query: string,
  change: (one: TalkPlan<P>) => TalkPlan<P>,
): TalkPlan<P>[] | undefined {
  const speaksOf = [
    ({ people }: TalkPlan<P>) => people.flat().some(({ name }) => query.includes(calledName(name))),
    ({ deed, place, matters }: TalkPlan<P>) =>
      [deed, place, ...matters].some((said) => !!said && query.includes(said)),
  ]
  const isMeant = speaksOf.find((fits) => each.some(fits)) ?? (() => true)
  const next = each.map((one) => (isMeant(one) ? change(one) : one))
  const stay = next.filter(({ people, state }) => people.length > 0 && state !== "off")
  const rows = stay.flatMap(({ people }) => people)
  // "再叫上许念安" is for all of them.
  const isForAll = rows.some((row, at) => rows.findIndex((one) => isSame(one, row)) !== at)
  return isForAll || stay.length === 0 ? undefined : stay
}

/** "再叫上许念安", where one of the others reads a line of their own: that isn't for her. */
export function eachWithMore<P extends Person>(
  each: readonly TalkPlan<P>[],
  next: TalkPlan<P>,
): TalkPlan<P>[] {
  return next.people.map((row) => {
    const own = each.find(({ people }) => isSame(people.flat(), row))
    const isTheirs = (line: string) => {
      const reads = ({ sentences, matters }: TalkPlan<P>) => [...sentences, ...matters].includes(line)
      return !each.some(reads) || (own ? reads(own) : each.every(reads))
    }
    const [sentences, matters] = [next.sentences.filter(isTheirs), next.matters.filter(isTheirs)]
    return { ...next, each: undefined, people: [row], sentences, matters }
  })
}

const namesOf = (row: readonly Person[]) => row.flatMap(({ name }) => [name, calledName(name)]).join("|")

/** Of several, the one whom part of a message is for, with the rest: "四点吧，让许念安带上胶片机", "许念安那份加一句…". */
function saidOfOne<P extends Person>(query: string, people: readonly P[][]) {
  const named = people.filter((row) => new RegExp(namesOf(row)).test(query))
  const [one] = named
  if (people.length < 2 || !one || named.length > 1) return undefined
  if (new RegExp(`(?:${namesOf(one)})的?那?一?[份封条边]`).test(query)) return { one, rest: "" }
  const isTheirs = new RegExp(`(?:让|叫|请|跟|告诉|提醒|\\b(?:tell|ask) )(?:${namesOf(one)})`)
  const clauses = query.split(/(?<=[，,。；;！!\s])/)
  const rest = clauses.filter((clause) => !isTheirs.test(clause))
  return rest.length < clauses.length ? { one, rest: rest.join("") } : undefined
}

/** A plan for each of several who meet for the same, once something is for one of them alone. */
export function apartFor<P extends Person>(
  plan: TalkPlan<P>,
  message: Message<P>,
): TalkPlan<P>[] | undefined {
  const said = plan.isTable || plan.state !== "open" ? undefined : saidOfOne(message.text, plan.people)
  const pieces = message.pieces.filter(({ label }) => !["added", "instead", "left"].includes(label))
  return (
    said &&
    plan.people.map((row) => {
      const text = isSame(row, said.one) ? message.text : said.rest
      const own = { ...message, text, pieces: pieces.filter((piece) => text.includes(piece.text)) }
      return { ...plan, ...planAfter({ ...plan, people: [row] }, own), people: [row] }
    })
  )
}
