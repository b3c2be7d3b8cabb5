import { calledName } from "@/core/calledName"
import { NO_PLAN, type Plan } from "@/core/plan/plan"
import { type Change, whatChanged } from "@/core/plan/whatChanged"
import { readAsking } from "@/core/sentences/asking"
import type { Person } from "@/core/sentences/names"

export type TalkPlan<P> = Plan<P> & {
  /** They come together. Otherwise each has an invitation of their own. */
  isTable: boolean
  /** When the message that began it was sent; undefined where the talk began with it. */
  beganAt?: number
  /** Something else went out before, which stays as it is. */
  isFurther?: boolean
  /** Where they are asked for different things, the plan of each. */
  each?: readonly TalkPlan<P>[]
  /** They meet for the same, and only their letters differ. */
  isSameForAll?: boolean
  /** Who has been sent the same before somebody joined them: the plan as it was for them. */
  joined?: Pick<TalkPlan<P>, "people" | "isTable" | "deed">
  /** What others were sent before, the last one first. */
  sentToOthers?: readonly TalkPlan<P>[]
  /** It has changed since it went out, and they don't know of that yet. */
  isUntold?: boolean
  /** The member has written its text, and not the captain. */
  isByHand?: boolean
  /** None is told of the others. */
  isApart?: boolean
  /** Whoever was asked is told that it is off: nothing of it stands, until the member takes it up again. */
  isCalledOff?: boolean
  /** Its wording is thanks or good wishes, which an invitation may hold beside its own words. */
  isNote?: boolean
  /** As it was before some of the invitations were called off. */
  beforeRegret?: TalkPlan<P>
  /** Whom the last search has brought. */
  found?: readonly P[]
  /** As it was before its last change. */
  earlier?: TalkPlan<P>
  /** The member's own messages so far. */
  said?: readonly string[]
  /** The guests whom the member hasn't named. */
  picked?: readonly P[][]
  /** Who was named last and found no seat. */
  unseated?: readonly P[][]
  /** Whom the last reply was about, beside the table. */
  about?: P[]
}

/** A table's, beside the member's own. */
export const SEATS = 4

export const NOTHING: TalkPlan<never> = { ...NO_PLAN, isTable: false }

export const isSame = (one: readonly Person[], other: readonly Person[]) =>
  one.some(({ id }) => other.some((person) => person.id === id))

/** Whom a question asks, in a row for each name; of "约周屿，不对，约许念安" she alone. Undefined where it asks nobody. */
export function invitedBy<P extends Person>(query: string, members: readonly P[]): P[][] | undefined {
  const invited = readAsking(query, members)?.invited
  const [, mended = ""] = /(?:不对|[啊哦]不|说错了|算了)([\s\S]*)$/.exec(query) ?? []
  // "许念安就算了" mends nothing.
  const instead = invited?.filter(([one]) => one && mended.includes(calledName(one.name)))
  return instead?.length ? instead : invited
}

/** Whether a talk is still at those who were sent something, and not at a search or a draft for others. */
export const isAtSent = (
  { people, found = [] }: TalkPlan<Person>,
  sent: readonly { toName: string }[],
  shown: readonly Person[] = [],
): boolean =>
  [...people.flat(), ...found, ...shown].some(({ name }) => sent.some(({ toName }) => toName === name))

/** What a message has changed in the plan of a talk, or in those of some. */
export function changesIn<P extends Person>(before: TalkPlan<P>, after: TalkPlan<P>): Change[] {
  const changes = whatChanged(before, after)
  if (!before.each || !after.each) return changes
  const own = after.each.flatMap((one) => {
    const same = before.each?.find(({ people }) => people.some((row) => isSame(row, one.people.flat())))
    return same ? whatChanged(same, one) : []
  })
  const isFirst = (one: Change, at: number) =>
    own.findIndex(({ part, to, from }) => part === one.part && to === one.to && from === one.from) === at
  const ofEach = own.filter(isFirst).filter(({ part }) => part !== "people")
  return [...changes.filter(({ part }) => part === "people"), ...ofEach]
}
