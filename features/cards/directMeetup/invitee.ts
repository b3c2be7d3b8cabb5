import type { UseQueryResult } from "@tanstack/react-query"
import { aiMentioned, type MemberCard } from "@/core/queries/members"
import { readRequest } from "./invitationText"
import { TIMES } from "./namedTime"
import { OTHER_PLANS, PLAIN_WORDS } from "./plainWords"

const RUN_AFTER_INVITE = /约\s*([\u3400-\u9fff·]{2,12})/
const TIME_OR_MEAL =
  /下周|这周|本周|今天|明天|后天|喝咖啡|喝一杯|吃饭|午餐|晚餐|见面|聊聊|聊一聊|碰面|周[一二三四五六日天]/
const SHORTEST_NAME = 2
const LONGEST_NAME = 8

/** "想约周屿" and "帮我约周屿" ask for it, "别帮我约周屿" and "怎么约周屿" don't. */
const PLAIN_OPENING = /^(想|(请|麻烦)?你?帮我)?$/
const WHERE_A_NAME_ENDS = new RegExp(
  [TIMES, PLAIN_WORDS.source, OTHER_PLANS.source, "[看打爬跑]|一?会儿"].join("|"),
  "i",
)

/** The name that a text seems to invite, or "". */
export function directMeetupTargetHint(text: string): string {
  const run = RUN_AFTER_INVITE.exec(text)?.[1]?.split(TIME_OR_MEAL)[0] ?? ""
  // A name may hold such characters too, but hardly after the second.
  const hint = run.slice(0, SHORTEST_NAME) + run.slice(SHORTEST_NAME).split(WHERE_A_NAME_ENDS)[0]
  return hint.length >= SHORTEST_NAME && hint.length <= LONGEST_NAME ? hint : ""
}

type Talk = { query: string; aiContent?: string; askedAt: number }

const longestFirst = (members: MemberCard[]) =>
  members.sort((one, other) => other.name.length - one.name.length)

/** Whom to invite: the name after "约", else any in the question, else one in the reply. */
function findInvitee(candidates: readonly MemberCard[], { query, aiContent, askedAt }: Talk) {
  const [, opening = "", request = ""] = /^(.*?)约\s*(.*)$/s.exec(query) ?? []
  const inQuestion = longestFirst(aiMentioned(candidates, query))
  const askedFor = inQuestion.filter(({ name }) => request.startsWith(name))
  const member = askedFor[0] ?? inQuestion[0] ?? longestFirst(aiMentioned(candidates, aiContent))[0]
  if (!member) return undefined
  const bearers = new Set(askedFor.filter(({ name }) => name === member.name).map(({ id }) => id))
  const { isPlain: saysAll } = readRequest(request.slice(member.name.length), askedAt)
  // The question asks for this member, can mean no other, and says nothing that would need a look first.
  const isPlain = bearers.size === 1 && PLAIN_OPENING.test(opening.trim()) && saysAll
  return { member, isPlain }
}

type MembersRead = Pick<
  UseQueryResult<MemberCard[]>,
  "data" | "isPending" | "isFetching" | "isFetched" | "errorUpdateCount"
>

type Known = {
  directory: MembersRead
  /** The members with exactly the name of `directMeetupTargetHint`. */
  lookup: MembersRead
  /** The member has just typed the question, and waits for what comes of it. */
  maySend: boolean
}

type InvitationStep =
  { step: "wait" } | { step: "unreadable" } | { step: "offer" | "send"; member: MemberCard }

/** What becomes of the invitation, as far as the members are known by now. */
export function invitationStep(talk: Talk, { directory, lookup, maySend }: Known): InvitationStep {
  // For sending unasked an earlier answer won't do, and somebody with a longer name may be meant.
  const isOpen = maySend ? lookup.isFetching || directory.isPending : lookup.isFetching && !lookup.isFetched
  if (isOpen) return { step: "wait" }
  const invitee = findInvitee([...(lookup.data ?? []), ...(directory.data ?? [])], talk)
  if (invitee) return { step: maySend && invitee.isPlain ? "send" : "offer", member: invitee.member }
  return { step: directory.data || directory.errorUpdateCount === 0 ? "wait" : "unreadable" }
}
