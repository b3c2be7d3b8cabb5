import { calledName } from "@/core/calledName"
import type { Person } from "@/core/sentences/names"
import type { TalkPlan } from "./talkPlan"

/** "周屿换成许念安", "再约周屿", "把周屿也叫上" */
const ASKS_ANEW =
  /(换成?|换掉|[再也改]约|还是约|只约)|[叫喊带拉约]上|也来|一[起块]|\b(too|join|instead|include|invite)\b/i
/** "跟周屿说", "给周屿的", "tell her" */
const TO_ONE = /跟|和|告诉|给|让|问|那[边份条]|单独|的|改|推迟|提前|\b(tell|ask|let|for)\b/i

/** Where several have something of their own, the plan of the one whom a message is about: "周屿改到周日", "跟周屿说我带酒". */
export function planSpokenOf<P extends Person>(plan: TalkPlan<P>, query: string): TalkPlan<P> | undefined {
  const { people, sentToOthers = [], isTable, state } = plan
  if (ASKS_ANEW.test(query)) return undefined
  const isNamed = (row: readonly P[]) => row.some(({ name }) => query.includes(calledName(name)))
  const [one, another] = people.filter(isNamed)
  if (one) {
    if (state !== "sent" || another || isTable || people.length < 2 || !TO_ONE.test(query)) return undefined
    const rest = { ...plan, people: people.filter((row) => row !== one) }
    return { ...plan, people: [one], sentToOthers: [rest, ...sentToOthers] }
  }
  // "周屿那边改周六", where a draft for somebody else stands there
  const isMeant = state === "sent" || (state === "open" && TO_ONE.test(query))
  const meant = isMeant ? sentToOthers.find((earlier) => earlier.people.some(isNamed)) : undefined
  return meant && { ...meant, sentToOthers: [plan, ...sentToOthers.filter((earlier) => earlier !== meant)] }
}

/** "跟周屿说我带酒" for "跟他说我带酒", where he is the one it is about. */
export function withPronoun<P extends Person>({ people, isTable }: TalkPlan<P>, query: string): string {
  const [[one] = [], another] = people
  if (!one || another || isTable) return query
  return query
    .replace(new RegExp(`(?:${one.name}|${calledName(one.name)})['’]s\\b(?= [a-z])`), "his")
    .replace(
      new RegExp(`(跟|和|对|告诉|通知|提醒|转告|让|问)(?:${one.name}|${calledName(one.name)})(?!的)`),
      "$1他",
    )
    .replace(
      new RegExp(`^(?:对了|另外|还有)?[，,]?给?(?:${one.name}|${calledName(one.name)})那[边份封](?:里|上)?`),
      "",
    )
}
