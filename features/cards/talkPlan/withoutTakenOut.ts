import { withoutStruck } from "@/core/plan/struck"
import { takenOut } from "@/core/plan/takenOut"
import { addressed, occasionOf } from "@/core/plan/tellPlan"
import type { Person } from "@/core/sentences/names"
import type { AskedBefore } from "../askedBefore"
import { letterOf } from "../directMeetup/letterOf"
import type { TalkPlan } from "./talkPlan"

/** What a letter says by itself of why the two should meet. */
const REASON = "看你在做这块——我这边也在看这块，想听你踩过的坑。想认识你。I'd love to get to know you. "

/** What the first of the invited reads. */
function textOf(plan: TalkPlan<Person>, now: number): string {
  if (plan.isTable) return occasionOf(plan)
  const { isForTalk, ask } = letterOf(plan, plan.people[0]?.[0])
  return (isForTalk ? REASON : "") + ask(now)
}

const timesIn = (text: string, words: string) => text.split(words).length

/** A part of a plan without those words; undefined where hardly more is left. */
function less(part: string | undefined, words: string): string | undefined {
  const read = part && addressed(part)
  if (!read || (!read.includes(words) && !words.includes(read))) return part
  const rest = words.includes(read) ? "" : withoutStruck(read, [words]).replace(/^[，,\s]+|[，,\s]+$/g, "")
  return rest.length > 1 ? rest : undefined
}

function withoutWords<P>(plan: TalkPlan<P>, words: string): TalkPlan<P> {
  const rest = (texts: readonly string[]) => texts.flatMap((one) => less(one, words) ?? [])
  const { deed, place, meetingPoint, length, opening, wording } = plan
  return {
    ...plan,
    deed: less(deed, words),
    place: less(place, words),
    meetingPoint: less(meetingPoint, words),
    length: less(length, words),
    opening: less(opening, words),
    wording: less(wording, words),
    matters: rest(plan.matters),
    sentences: rest(plan.sentences),
    withoutReason: true,
  }
}

/** The plan without what a message wants out of its text, and what else the message says. */
export function withoutTakenOut<P extends Person>(
  plan: TalkPlan<P>,
  asked: AskedBefore,
): { plan: TalkPlan<P>; rest: string } {
  const none = { plan, rest: asked.query }
  if (plan.people.length === 0 || plan.state === "off" || plan.each) return none
  const text = textOf(plan, asked.askedAt)
  const { gone, rest } = takenOut(asked.query, text, addressed(plan.sentences.at(-1) ?? "") || undefined)
  if (gone.length === 0) return none
  const next = gone.reduce<TalkPlan<P>>(
    (left, words) => {
      const less = withoutWords(left, words)
      const isGone = timesIn(textOf(less, asked.askedAt), words) < timesIn(textOf(left, asked.askedAt), words)
      return isGone ? less : { ...less, struck: [...(less.struck ?? []), words] }
    },
    { ...plan, doubtful: undefined, earlier: plan },
  )
  return { plan: next, rest }
}
