import type { VisitorEntry, VisitorsPage, VisitorsPeek } from "@/core/queries/visitors"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { type MemberContext, memberRouter } from "../../http/context"
import type { Member } from "../../members/member"
import { schoolsOfNameless } from "../../members/memberCard"
import { isoTime } from "../../time"
import { badges } from "../badges/badges"
import { findConversation } from "../messages/conversations"
import { profileRecord } from "../profile/profileRecord"
import { visibleTo } from "../safety/blocks"
import { sampleVisits } from "./sampleVisits"
import { optedOutOfVisits, type Visit, visitLog } from "./visits"

type Guest = { visit: Visit; visitor: Member }

/**
 * A conversation or a common badge makes two members acquainted. A badge meant for one member
 * counts only if that member is the host; one without `onlyForId` counts for any host.
 */
const areAcquainted = (community: Community, hostId: string, visitorId: string) =>
  !!findConversation(community, [hostId, visitorId]) ||
  [...badges(community).values()].some(
    ({ memberIds, onlyForId = hostId }) =>
      onlyForId === hostId && memberIds.includes(hostId) && memberIds.includes(visitorId),
  )

/** The latest first. Block and shadow take away only those whom the host knows: a masked one would be known by it. */
function guestsOf(community: Community, host: Member): Guest[] {
  // Opting out hides visits recorded earlier too, without deleting them.
  if (optedOutOfVisits(community).has(host.id)) return []
  const visible = new Set(visibleTo(host, community))
  return [...visitLog(community).values()]
    .filter(({ hostId }) => hostId === host.id)
    .sort((one, other) => other.lastAt - one.lastAt)
    .flatMap((visit) => {
      const visitor = community.members.get(visit.visitorId)
      // Compares member objects, not ids. An unacquainted visitor stays listed even when not
      // visible to the host; one who is no longer a member drops out.
      const isShown = visitor && (visible.has(visitor) || !areAcquainted(community, host.id, visitor.id))
      return isShown ? [{ visit, visitor }] : []
    })
}

const countUnseen = (guests: Guest[]) => guests.filter(({ visit }) => !visit.isSeen).length

/**
 * Decides whether the entry may carry the name, by a conversation or by the badges that the
 * profile shows this member as shared.
 */
const isConnected = (c: MemberContext, visitor: Member) =>
  !!findConversation(c.var.community, [c.var.member.id, visitor.id]) ||
  !!profileRecord(c.var, visitor, c.var.member).sharedBadges?.length

/**
 * Identity line, time and count go to the host in either case; real id, name and member number
 * only when connected.
 */
function entryOf(c: MemberContext, { visit, visitor }: Guest): VisitorEntry {
  const { id, name, memberNo, school, company, role } = visitor
  const from = schoolsOfNameless(c.var.community)(visitor)
  const identity = from ? `一位来自 ${from} 的同学` : "一位同学"
  const seenByAll = { identity, lastAt: isoTime(visit.lastAt), visits: visit.count }
  if (isConnected(c, visitor)) {
    const subtitle = [school, company, role].filter(Boolean).join(" · ")
    return { ...seenByAll, connected: true, userId: id, name, memberNo, subtitle }
  }
  const code = `访客 ${visit.standInId.slice(0, 4).toUpperCase()}`
  return {
    ...seenByAll,
    connected: false,
    userId: visit.standInId,
    name: code,
    memberNo: undefined,
    subtitle: "",
  }
}

const router = memberRouter()

router.get("/api/profile/visitors", (c) => {
  const { community, member } = c.var
  const optedOut = optedOutOfVisits(community).has(member.id)
  const guests = guestsOf(community, member)
  // Returns before the visits are marked, so a peek can be repeated without clearing the count.
  if (c.req.query("peek") === "1")
    return c.json({ optedOut, unseen: countUnseen(guests) } satisfies VisitorsPeek)

  for (const { visit } of guests) visit.isSeen = true
  const items = guests.map((guest) => entryOf(c, guest))
  // An undefined total is left out of the JSON, so an opted-out member gets no total rather than
  // 0.
  return c.json({ optedOut, total: optedOut ? undefined : items.length, items } satisfies VisitorsPage)
})

export const visits: Feature = {
  endpoints: [router],
  scenes: { visitors: { steps: [sampleVisits] } },
  defaultSteps: [sampleVisits],
  echoSignals: (community, member) => ({ visitors: { unseen: countUnseen(guestsOf(community, member)) } }),
  // Only the member's own visits: those received would give masked visitors away.
  exportMember: (community, { id }) => ({
    visits: [...visitLog(community).values()]
      .filter(({ visitorId }) => visitorId === id)
      .map(({ hostId, count, lastAt }) => ({ hostId, count, lastAt })),
  }),
  // Removes visits made and received, and the opt-out, which adds 1 to the result if there was
  // one.
  forgetMember: (community, { id }) =>
    Number(optedOutOfVisits(community).delete(id)) +
    deleteWhere(visitLog(community), ({ visitorId, hostId }) => [visitorId, hostId].includes(id)),
}
