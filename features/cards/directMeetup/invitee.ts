import { aiMentioned, type MemberCard } from "@/core/queries/members"

const RUN_AFTER_INVITE = /约\s*([\u3400-\u9fff·]{2,12})/
const TIME_OR_MEAL =
  /下周|这周|本周|今天|明天|后天|喝咖啡|喝一杯|吃饭|午餐|晚餐|见面|聊聊|聊一聊|碰面|周[一二三四五六日天]/
/** What shows that a name is over, and isn't the beginning of a longer one. */
const AFTER_A_NAME = new RegExp(`^(?:$|[^\\u3400-\\u9fff·a-z]|一起|出来|${TIME_OR_MEAL.source})`, "i")
const HESITATION = /不|别|没|取消|是否/

/** The name that a text seems to invite, or "". */
export function directMeetupTargetHint(text: string): string {
  const hint = RUN_AFTER_INVITE.exec(text)?.[1]?.split(TIME_OR_MEAL)[0] ?? ""
  return hint.length >= 2 && hint.length <= 8 ? hint : ""
}

/** Whether the question says "约" and then this whole name, with no "don't" before it. */
function asksFor(question: string, name: string): boolean {
  return [...question.matchAll(/约\s*/g)].some(({ index, 0: word }) => {
    const rest = question.slice(index + word.length)
    const isWholeName = rest.startsWith(name) && AFTER_A_NAME.test(rest.slice(name.length))
    return isWholeName && !HESITATION.test(question.slice(0, index))
  })
}

const longestFirst = (members: MemberCard[]) =>
  members.sort((one, other) => other.name.length - one.name.length)

export type Invitee = {
  member: MemberCard
  /** The question asks for this member and can mean no other. */
  isCertain: boolean
}

/** Whom to invite: the name after "约", else any in the question, else one in the reply. */
export function findInvitee(
  candidates: readonly MemberCard[],
  { query, aiContent }: { query: string; aiContent?: string },
): Invitee | null {
  const inQuestion = longestFirst(aiMentioned(candidates, query))
  const askedFor = inQuestion.filter(({ name }) => asksFor(query, name))
  const member = askedFor[0] ?? inQuestion[0] ?? longestFirst(aiMentioned(candidates, aiContent))[0]
  if (!member) return null
  return { member, isCertain: new Set(askedFor.map(({ id }) => id)).size === 1 }
}
