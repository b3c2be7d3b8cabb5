import { shared } from "@/core/plan/shared"
import { occasionOf } from "@/core/plan/tellPlan"
import type { Change } from "@/core/plan/whatChanged"
import { tellWhen } from "@/core/plan/when"
import { draftInvitation } from "@/features/cards/directMeetup/draftInvitation"
import { invitationTo } from "@/features/cards/directMeetup/invitationTo"
import { type Exchange, planOfTalk } from "@/features/cards/planOfTalk"
import type { Member } from "../members/member"
import { memberCard } from "../members/memberCard"

/** What the invited would read by what was said so far, so that he claims nothing that isn't there. */
export function writtenTo(person: Member, asked: Exchange, members: readonly Member[], now: number): string {
  const cards = members.map(memberCard)
  const plan = planOfTalk(asked, cards)
  if (plan.isTable) return `${tellWhen(plan.when)} ${occasionOf(plan)}`
  const card = memberCard(person)
  return draftInvitation(card, invitationTo(card, asked, cards), now).message
}

const plain = (text: string) =>
  text
    .toLowerCase()
    .replace(/（[^）]*日[^）]*）|\([a-z]{3} \d+\)/g, "")
    .replace(/\b(him|her|he|she)\b|[他她]|\bta\b/g, "你")
    .replace(/想请你|[^\p{L}\p{N}]/gu, "")

export const isWritten = (said: string, text: string): boolean => plain(text).includes(plain(said))

/** Whether a change of the plan is one of the text as well. */
export function showsIn(text: string): (change: Change) => boolean {
  return ({ part, from = "", to }) => {
    if (part === "people" || part === "when") return true
    return to ? to.split("、").some((one) => isWritten(one, text)) : !isWritten(from, text)
  }
}

const TIMES = /周[一二三四五六日天末]|[今明后][天晚]|[上下]午|晚上|早上|中午/g
/** Whom it is for and who else is asked, nobody means by "胶片机没写上，就许念安那份写". */
const GREETS = /^[^，]*你好，(?:我也约了[^。]*。)?/gm
/** "别提膝盖", "膝盖还写着呢……删掉": the words of it that the text still has. */
export function stillWritten(question: string, text: string): string | undefined {
  const found = shared(question.replace(TIMES, " "), text.replace(GREETS, "")).trim()
  return found.length >= (/[a-z]/i.test(found) ? 5 : 2) ? found : undefined
}
