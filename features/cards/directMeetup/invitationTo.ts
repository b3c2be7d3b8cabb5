import type { MemberCard } from "@/core/queries/members"
import { readAsking } from "@/core/sentences/asking"
import { type Invitation, readInvitation } from "@/core/sentences/invitation"
import { namesDay } from "@/core/sentences/plan"
import { isDoing, isTime } from "@/core/sentences/wordKinds"
import { type AskedBefore, talkOfMeeting } from "../askedBefore"

export type Asked = AskedBefore & { askedBefore?: readonly AskedBefore[] }

/** Whom a question asks, in a row for each name; of "约周屿，不对，约许念安" she alone. Undefined where it asks nobody. */
export function invitedBy(query: string, members: readonly MemberCard[]): MemberCard[][] | undefined {
  const invited = readAsking(query, members)?.invited
  return /不对|[啊哦]不|说错了|算了/.test(query) ? invited?.slice(-1) : invited
}

/** "也叫上许念安", "再约上陈一": somebody else for the same. */
const ADDS_SOMEBODY =
  /也(帮我|给我|把.{1,8})?(叫|约|喊|请|拉|带|加)|(再|还|顺便)(帮我|给我|把.{1,8})?(叫|约|喊|请|拉|带|加)上|也一起/
/** "也约许念安喝咖啡" says what for. */
const HAS_PURPOSE = /[吃喝饭酒餐聊谈见看打]|咖啡/

const addsSomebody = ({ query }: AskedBefore) => ADDS_SOMEBODY.test(query) && !HAS_PURPOSE.test(query)

/** The question that says when and for what: that before, where this one only adds somebody. */
function questionWithPlan(asked: Asked, members: readonly MemberCard[]): AskedBefore {
  const before = addsSomebody(asked) && asked.askedBefore?.find((one) => !addsSomebody(one))
  return before && invitedBy(before.query, members)?.length ? before : asked
}

/** Whom a question asks besides; of "周屿或者苏晚晴" only one is to come. */
const othersIn = (query: string, members: readonly MemberCard[], { name }: MemberCard): string[] =>
  /或|还是|\bor\b/.test(query)
    ? []
    : (invitedBy(query, members) ?? []).flatMap(([one]) => (one && one.name !== name ? [one.name] : []))

/** Of "明天约周屿吃饭，后天约苏晚晴喝咖啡" what one of them is asked; else all of it. */
function partFor({ id }: MemberCard, query: string, members: readonly MemberCard[]): string {
  const parts = query.split(/[，,。;；\n]/).filter((part) => part.trim())
  const asked = parts.map((part) => invitedBy(part, members)?.flat() ?? [])
  const isForOneEach = asked.every((people) => people.length === 1) && new Set(asked.flat()).size > 1
  return (isForOneEach && parts.find((_, at) => asked[at]?.[0]?.id === id)) || query
}

/** "另外想找个打网球的", "求内推": another matter than what was said before. */
const BEGINS_ANEW =
  /(想|要|再|还|帮我)[^，,。\s]{0,4}(找(?!找)|认识)|^(求|蹲|找(?!找))|looking for|find me|introduce/i

/** So far back a plan still counts, and on a slow phone each message takes its time to read. */
const MOST_BEFORE = 8

/** What was said before about the same meeting, the last message first. Who names somebody with a plan has said it all. */
function saidBefore({ query, askedBefore = [] }: Asked, to: MemberCard, members: readonly MemberCard[]) {
  const said: AskedBefore[] = []
  const { invited = [], ownWords = [] } = readAsking(query, members) ?? {}
  const [hasTime, hasPurpose] = [ownWords.some(isTime), ownWords.some(isDoing)]
  if (invited.length > 0 ? hasTime || hasPurpose : ownWords.some(namesDay) && hasPurpose) return said
  for (const one of talkOfMeeting(askedBefore).slice(0, MOST_BEFORE)) {
    const others = invitedBy(one.query, members)?.flat() ?? []
    if (others.length > 0 && !others.some(({ id }) => id === to.id)) break
    said.push(one)
    if (others.length > 0 || BEGINS_ANEW.test(one.query)) break
  }
  return said
}

export type InvitationToOne = Invitation & {
  /** Who else is asked, by name. */
  others?: string[]
}

/** What one of those whom a question asks is told. */
export function invitationTo(
  member: MemberCard | undefined,
  asked: Asked,
  members: readonly MemberCard[],
): InvitationToOne {
  const { query: whole, askedAt } = questionWithPlan(asked, members)
  const query = member ? partFor(member, whole, members) : whole
  const isOwn = whole === asked.query
  const before = member && isOwn ? saidBefore(asked, member, members) : undefined
  const invitation = readInvitation(query, members, askedAt, isOwn ? member : undefined, before)
  const isAsked =
    !isOwn || invitedBy(query, members)?.some((people) => people.some(({ id }) => id === member?.id))
  // Of "约第二位，周屿就算了" nobody else is to come.
  const others = member && isAsked ? othersIn(query, members, member) : []
  // Nothing that involves somebody else goes out unasked.
  const isPlain = invitation.isPlain && query === asked.query && others.length === 0
  return { ...invitation, isPlain, others }
}
