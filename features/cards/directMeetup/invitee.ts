import type { UseQueryResult } from "@tanstack/react-query"
import { calledName } from "@/core/calledName"
import { characterCount } from "@/core/cutText"
import type { MemberCard } from "@/core/queries/members"
import { isAlsoAWord, peopleMeant } from "../kit/namedPeople"
import type { TurnOfCard } from "../kit/turnOfCard"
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

const LATIN_NAME = /^[A-Z\u00c0-\u00de][a-z\u00df-\u024f]+/

/** "约一个做机器人的同学" asks for nobody by name. */
const UNNAMED = /^[一几两个位这那哪]|[的谁们]|[人者员家师友手]$|同学|学[长姐弟妹]|师[兄姐弟妹]|前辈|搭子/

type Talk = Pick<TurnOfCard, "aiContent" | "personId"> & { query: string; askedAt: number }

function splitAtInvite(query: string) {
  const [, opening = "", request = ""] = /^(.*?)约\s*(.*)$/s.exec(query) ?? []
  return { opening, request }
}

/** The question without the name of whom it asks for: once, since to somebody called 明, "明天" stays a day. */
export function withoutName(query: string, { name }: MemberCard): string {
  const { opening, request } = splitAtInvite(query)
  const said = [name, calledName(name)].find((one) => request.startsWith(one))
  return said ? `${opening}约${request.slice(said.length)}` : query.replace(name, "")
}

const isClear = (member: MemberCard) => !isAlsoAWord(member)

/** Whom to invite, which are several where they share the name, and whether it may go out as it was asked. */
function findInvitees(candidates: readonly MemberCard[], { query, aiContent, personId, askedAt }: Talk) {
  const { opening, request } = splitAtInvite(query)
  const isFollowedByAll = (name: string) =>
    request.startsWith(name) && readRequest(request.slice(name.length), askedAt).isPlain

  const hint = directMeetupTargetHint(query) || LATIN_NAME.exec(request)?.[0] || ""
  const asksByName = hint !== "" && !UNNAMED.test(hint) && !isAlsoAWord({ name: hint })
  const inQuestion = peopleMeant(candidates, { query, personId })
  const behindInvite = peopleMeant(candidates, { query: request }).filter(({ name }) =>
    request.startsWith(name),
  )
  const byGivenName = asksByName ? candidates.filter(({ name }) => calledName(name) === hint) : []
  const byOneCharacter = candidates.filter(({ name }) => characterCount(name) === 1 && isFollowedByAll(name))
  const named = [
    behindInvite.filter(isClear),
    inQuestion.filter(isClear),
    byGivenName.length === 1 ? byGivenName : [],
    byOneCharacter,
    asksByName ? [] : peopleMeant(candidates, { aiContent }),
  ].find(({ length }) => length > 0)
  // Whom a button knows is not looked for by name.
  const people = personId ? inQuestion : (named ?? inQuestion)

  const [member] = people
  const isPlain =
    member !== undefined &&
    people.length === 1 &&
    behindInvite.includes(member) &&
    isClear(member) &&
    PLAIN_OPENING.test(opening.trim()) &&
    isFollowedByAll(member.name)
  return { people, isPlain }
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
  | { step: "wait" }
  | { step: "unreadable" }
  | { step: "offer" | "send"; member: MemberCard }
  | { step: "choose"; people: MemberCard[] }

/** What becomes of the invitation, as far as the members are known by now. */
export function invitationStep(talk: Talk, { directory, lookup, maySend }: Known): InvitationStep {
  const found = lookup.data ?? []
  // For sending unasked an earlier answer won't do.
  if (lookup.isFetching && (maySend || !lookup.isFetched)) return { step: "wait" }
  if (maySend && directory.isPending) {
    // Everybody of that name is known, and nothing that was said can belong to a longer one.
    const { people, isPlain } = findInvitees(found, talk)
    return people[0] && isPlain ? { step: "send", member: people[0] } : { step: "wait" }
  }
  const others = directory.data?.filter(({ id }) => !found.some((one) => one.id === id)) ?? []
  const { people, isPlain } = findInvitees([...found, ...others], talk)
  const [member, namesake] = people
  if (namesake) return { step: "choose", people }
  if (member) return { step: maySend && isPlain ? "send" : "offer", member }
  return { step: directory.data || directory.errorUpdateCount === 0 ? "wait" : "unreadable" }
}
