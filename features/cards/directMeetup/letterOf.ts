import { withoutSecrets, withoutStruck } from "@/core/plan/struck"
import { askOnce, BARE, tellPlan, tellSentences } from "@/core/plan/tellPlan"
import { type Invitation, mealIn } from "@/core/sentences/invitation"
import type { Person } from "@/core/sentences/names"
import type { TalkPlan } from "../talkPlan/talkPlan"

export type Letter = Omit<Invitation, "topic"> & {
  /** Who else is asked, by name. */
  others?: string[]
  /** When its plan began, which may have sent another before. */
  beganAt?: number
  isFurther?: boolean
}

/** Who is asked besides; of "周屿或者苏晚晴" only one is to come. */
function othersIn(
  { people, joined, said = [], isApart, isByHand }: TalkPlan<Person>,
  { name }: Person,
): string[] {
  const isOneOfThem = /或者|还是|\bor\b/.test(said.at(-1) ?? "")
  const isAsked = people.some((row) => row.some((one) => one.name === name))
  if (isApart || isByHand || isOneOfThem || !isAsked) return []
  return [...(joined?.people ?? []), ...people].flatMap(([one]) =>
    one && one.name !== name ? [one.name] : [],
  )
}

/** "感谢他们上次帮我搬家", for the eyes of both. */
const toAll = (text: string, others: readonly string[]): string =>
  others.length > 0
    ? text
        // "我想请念安和既明一起吃个饭"
        .replace(/我(?=一起)/, "想请你们")
        .replace(/(谢谢?|[请跟和给陪帮接让由看么哪]|^|[，。？])[他她]们/g, "$1你们")
    : text

const swapped = (text: string, { swaps = [] }: TalkPlan<Person>): string =>
  swaps.reduce((said, { from, to }) => said.replaceAll(from, to), text)

/** What a plan tells one of those whom it invites. */
export function letterOf(plan: TalkPlan<Person>, member?: Person): Omit<Letter, "isPlain" | "isSettled"> {
  const others = member ? othersIn(plan, member) : []
  const { deed = "", place, matters, sentences, wording, isInEnglish, beganAt, isFurther } = plan
  const { kind } = mealIn([deed, ...matters, wording].join("，"))
  const opening = plan.opening ? [plan.opening] : []
  const isBare =
    !place &&
    (!deed || BARE.test(deed)) &&
    !wording &&
    matters.length + sentences.length + opening.length === 0
  return {
    kind,
    isInEnglish,
    isForTalk: isBare && !plan.withoutReason,
    ask: (now) =>
      askOnce(
        withoutSecrets(
          withoutStruck(
            swapped(toAll(tellSentences(opening) + tellPlan(plan, now), others), plan),
            plan.struck,
          ),
          plan.secrets,
        ),
      ),
    others,
    beganAt,
    isFurther,
  }
}
