import { aiMentioned, type MemberCard } from "@/core/queries/members"

const RUN_AFTER_INVITE = /约\s*([\u3400-\u9fff·]{2,12})/
const TIME_OR_MEAL =
  /下周|这周|本周|今天|明天|后天|喝咖啡|喝一杯|吃饭|午餐|晚餐|见面|聊聊|聊一聊|碰面|周[一二三四五六日天]/
/** "去爬山", but not "去年没成", "来不及了" or "到底合适吗", which speak of an invitation and ask for none. */
const DEED = /(?!去年|看来|看样|到底|.[不没过])[吃喝去见聊谈逛玩看打爬跑来到在]/
/** How a time, a meal or a deed begins. A name may hold these characters too, but hardly begins with them. */
const TIME_MEAL_OR_DEED = new RegExp(
  `${TIME_OR_MEAL.source}|周末|早上|早餐|早饭|上午|中午|午饭|下午|下班|下课|下个|傍晚|晚上|晚饭|今晚|明早|明晚|夜宵|改天|哪天|有空|这个(?:周|星期|礼拜|月)|这两天|咖啡|一起|一块|出来|参加|散步|走走|坐坐|${DEED.source}`,
)
/** What shows that a name is over, and isn't the beginning of a longer one. */
const AFTER_A_NAME = new RegExp(`^(?:$|[^\\u3400-\\u9fff·a-z]|${TIME_MEAL_OR_DEED.source})`, "i")
const SHORTEST_NAME = 2
const LONGEST_NAME = 8
const HESITATION = /不|别|没|取消|是否/
/** "约周屿吃饭合适吗" asks about an invitation, and "约周屿吃饭被拒了" tells of one. */
const ONLY_ABOUT_IT = new RegExp(
  `${HESITATION.source}|[?？吗么呢啥被]|了(?!解)|如何|合适|哪[家里儿]|的时候|[之以]后`,
)

/** The name that a text seems to invite, or "". */
export function directMeetupTargetHint(text: string): string {
  const run = RUN_AFTER_INVITE.exec(text)?.[1]?.split(TIME_OR_MEAL)[0] ?? ""
  const hint = run.slice(0, SHORTEST_NAME) + run.slice(SHORTEST_NAME).split(TIME_MEAL_OR_DEED)[0]
  return hint.length >= SHORTEST_NAME && hint.length <= LONGEST_NAME ? hint : ""
}

/** The names that follow a "约" as a whole, each the longest that fits, with no "don't" before it. */
function namesAskedFor(question: string, names: string[]): string[] {
  return [...question.matchAll(/约\s*/g)].flatMap(({ index, 0: word }) => {
    const rest = question.slice(index + word.length)
    const name = names.find((one) => rest.startsWith(one))
    const isWhole = name !== undefined && AFTER_A_NAME.test(rest.slice(name.length))
    return isWhole && !HESITATION.test(question.slice(0, index)) ? [name] : []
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
  const names = namesAskedFor(
    query,
    inQuestion.map(({ name }) => name),
  )
  const askedFor = inQuestion.filter(({ name }) => names.includes(name))
  const member = askedFor[0] ?? inQuestion[0] ?? longestFirst(aiMentioned(candidates, aiContent))[0]
  if (!member) return null
  const isAskedFor = new Set(askedFor.map(({ id }) => id)).size === 1
  return { member, isCertain: isAskedFor && !ONLY_ABOUT_IT.test(query.replace(member.name, "")) }
}
