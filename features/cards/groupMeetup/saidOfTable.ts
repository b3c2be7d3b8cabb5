import { cut } from "@/core/sentences/cut"
import type { Person } from "@/core/sentences/names"
import { isSameDay, withDayOf } from "@/core/sentences/plan"
import { timeNamedIn } from "@/core/sentences/times"
import { type AskedBefore, talkOfMeeting } from "../askedBefore"

/** "组个火锅局" and "再凑一桌" begin another table, "就这么组局吧" doesn't. */
const BEGINS_A_TABLE =
  /(组织?|攒|凑|整|弄|搞|约|开|张罗|发起|拼)[起出成]?(一|个|几)[^，,。！!？?\s]*[局桌]|(另外|再|重新).{0,4}(组|攒|凑|约|开)/

/** Everything that was said about a table since it was asked for, the last message first. */
export function saidOfTable(asked: AskedBefore, askedBefore: readonly AskedBefore[]): AskedBefore[] {
  // "里面有研一的吗" brings people, and "不喝酒的哈" may bring none.
  const above = talkOfMeeting(askedBefore)
  const said = [asked, ...above.slice(0, above.findLastIndex(({ intent }) => intent === "meetup") + 1)]
  return said.slice(0, said.findIndex(({ query }) => BEGINS_A_TABLE.test(query)) + 1 || undefined)
}

/** When it is to be: the last time that was said, with the day from before where it has none. */
export function timeOfTable(
  said: readonly AskedBefore[],
  members: readonly Person[],
  now: number,
): string | undefined {
  const times = said.map(({ query, askedAt }, at) => {
    const before = said.slice(at + 1).filter((one) => isSameDay(one.askedAt, askedAt))
    const words = withDayOf(
      cut(query, members),
      before.map((one) => cut(one.query, members)),
    )
    return timeNamedIn(words.map(({ text }) => text).join(""), members, askedAt, now)
  })
  return times.find((time) => time !== undefined)
}
