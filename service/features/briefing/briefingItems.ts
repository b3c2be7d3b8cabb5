/*
 * Builds a member's briefing from independent sources, each of which looks at the community and
 * gives one item or nothing. Invitations, a person to meet and a shared field concern the member;
 * a coming event is added last and doesn't count as personal. The markup of each item is put
 * together here, with member-written words passed through bold where they are emphasised.
 */
import type { BriefingItem, BriefingPayload } from "@/core/queries/briefing"
import { rankPeople } from "../../assistant/matchPeople"
import { ANYBODY } from "../../assistant/wish"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { relatedEvents } from "../activities/relatedEvents"
import { lastContactsOf } from "../fate/lastContacts"
import { invitationsOf } from "../messages/invitations"
import { findableBy } from "../people/findable"
import { isBlockedBetween, visibleTo } from "../safety/blocks"

/**
 * Undefined means that there is nothing to say, and the item is left out.
 */
type Source = (community: Community, member: Member) => BriefingItem | undefined

/** A "<" in a member's own words would end the run. */
const bold = (text: string) => `<b>${text.replaceAll("<", "‹")}</b>`

/**
 * Counts only what the member can still answer: pending, addressed to them rather than sent by
 * them, and from nobody across a block.
 */
const waitingInvitations: Source = (community, { id }) => {
  const { length } = invitationsOf(community, id).filter(
    ({ status, fromUserId, toUserId }) =>
      status === "pending" && toUserId === id && !isBlockedBetween(community, id, fromUserId),
  )
  if (length === 0) return undefined
  return {
    tone: "red",
    html: `有 ${bold(`${length} 条邀约`)}在等你回话。`,
    actions: [{ kind: "open-inbox", label: "去收件箱" }],
  }
}

const somebodyToMeet: Source = (community, member) => {
  const contacts = lastContactsOf(community, member.id)
  // Anyone with a recorded last contact is left out, since the item says that the two haven't
  // talked yet.
  const strangers = findableBy(member, community).filter(({ id }) => !contacts.has(id))
  const other = rankPeople(member, strangers, ANYBODY, community.clock.now())[0]?.member
  if (!other || member.tags.length === 0) return undefined
  return {
    tone: "yellow",
    html: `${bold(other.name)}${other.portrait.zh}。你们还没聊过。`,
    actions: [
      { kind: "profile", label: "看看 TA", userId: other.id },
      { kind: "ask", label: "写句开场白", prompt: `帮我给${other.name}写一条开场白` },
    ],
  }
}

/**
 * Picks the member's tag that most others carry too. With counts of 2, 5 and 5 the first of the
 * two fives wins, because the sort is stable and keeps the member's own order.
 */
const sharedField: Source = (community, member) => {
  const others = visibleTo(member, community).filter((other) => other !== member)
  const [field] = member.tags
    .map((tag) => ({ tag, count: others.filter(({ tags }) => tags.includes(tag)).length }))
    .sort((one, other) => other.count - one.count)
  // Covers both a member without tags and tags that nobody else has.
  if (!field?.count) return undefined
  return {
    tone: "blue",
    html: `除了你，还有 ${field.count} 位同学的名片上写着 ${bold(field.tag)}。`,
    actions: [{ kind: "ask", label: "都有谁", prompt: `想认识做${field.tag}的同学` }],
  }
}

const comingEvent: Source = (community, member) => {
  const [event] = relatedEvents(community, member, "")
  return (
    event && {
      tone: "blue",
      html: `快开场了：${bold(event.title)}。`,
      actions: [{ kind: "ask", label: "看看活动", prompt: "这两周有哪些能去的" }],
    }
  )
}

export function briefingOf(community: Community, member: Member): BriefingPayload {
  // The order of the arguments is the order of the items in the briefing.
  const itemsFrom = (...sources: Source[]) => sources.flatMap((source) => source(community, member) ?? [])
  const own = itemsFrom(waitingInvitations, somebodyToMeet, sharedField)
  // An event alone could be anybody's.
  return { items: [...own, ...itemsFrom(comingEvent)], isFallback: own.length === 0 }
}
