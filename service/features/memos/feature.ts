/*
 * Keeps a member's private notes about others, and turns the first note after an accepted
 * invitation into a badge. Posting checks that the other member can be reached, stores the note
 * unless it repeats an earlier one, and then tries for the badge. A profile shows the viewer their
 * own notes on that member, and nobody else's.
 */
import * as v from "valibot"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody, refusal } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { isRepeatedBy } from "../../records"
import { isoTime } from "../../time"
import { awardBadge, badgesOf } from "../badges/badges"
import { type Invitation, invitationsOf } from "../messages/invitations"
import { occasionOf, plannedTime } from "../messages/occasions"
import { isBlockedBetween } from "../safety/blocks"
import { addMemo, keptMemos, type Memo, memosBy, openMemosBy } from "./memos"
import { sampleMemos } from "./sampleMemos"

const MemoSchema = v.object({
  aboutUserId: v.string(),
  text: requiredText(2000),
  tags: v.optional(v.array(v.string()), []),
})

/** A note after an accepted invitation earns a first badge, for its writer alone: it would give the note away. */
function awardFirstBadge(community: Community, { writerId, aboutUserId }: Memo): boolean {
  // It doesn't matter who invited whom, as long as the invitation was accepted and the other end
  // is the note's subject.
  const accepted = invitationsOf(community, writerId).filter(
    ({ status, fromUserId, toUserId }) => status === "accept" && [fromUserId, toUserId].includes(aboutUserId),
  )
  const hasTakenPlace = (invitation: Invitation) => {
    const occasion = occasionOf(community, invitation)
    const now = community.clock.now()
    // An occasion without a planned time counts as infinitely far off, so it is never taken for
    // one that has passed.
    return occasion && (plannedTime(occasion, now) ?? Number.POSITIVE_INFINITY) <= now
  }
  // Rather of a meetup that was than of one to come: a review of the same must not earn a second badge.
  const meetup = accepted.findLast(hasTakenPlace) ?? accepted.at(-1)
  // One badge shared with this person, of whatever kind, is enough to rule out another.
  if (!meetup || badgesOf(community, writerId).some(({ peer }) => peer.id === aboutUserId)) return false
  return awardBadge(community, {
    id: meetup.meetupId ?? meetup.id,
    kind: "deed_meetup",
    memberIds: [meetup.fromUserId, meetup.toUserId],
    place: "",
    occasion: meetup.kind,
    onlyForId: writerId,
    createdAt: community.clock.now(),
  })
}

const router = memberRouter()

/** The newest first. */
router.get("/api/memos", (c) => {
  const items = openMemosBy(c.var.community, c.var.member.id)
    .reverse()
    .map(({ aboutUserId, text, tags, createdAt }) => ({
      aboutUserId,
      text,
      tags,
      createdAt: isoTime(createdAt),
    }))
  return c.json({ items })
})

router.post("/api/memos", async (c) => {
  const { community, member } = c.var
  const given = await readBody(c, MemoSchema)
  // A blocked member gets the same 404 as one who doesn't exist, so the answer doesn't reveal the
  // block.
  if (
    !community.members.has(given.aboutUserId) ||
    isBlockedBetween(community, member.id, given.aboutUserId)
  ) {
    throw refusal(404, "没有找到这位同学")
  }
  const memo = { ...given, writerId: member.id, createdAt: community.clock.now() }
  // A repeated note isn't stored again, but the request still succeeds and the badge is still
  // tried for.
  if (!memosBy(community, member.id).some(isRepeatedBy(memo))) addMemo(community, memo)
  // A note about oneself is kept but can earn no badge.
  return c.json({
    ok: true,
    badgeCreated: memo.aboutUserId !== member.id && awardFirstBadge(community, memo),
  })
})

export const memos: Feature = {
  endpoints: [router],
  defaultSteps: [sampleMemos],
  profileFields(community, member, viewer) {
    const written = memosBy(community, viewer?.id).filter(({ aboutUserId }) => aboutUserId === member.id)
    // After notes A, B and C, latestMemo holds C and myMemo holds B. With a single note myMemo is
    // undefined, and with none both fields are absent.
    const latest = written.at(-1)
    return latest
      ? {
          latestMemo: { text: latest.text, createdAt: isoTime(latest.createdAt) },
          myMemo: written.at(-2)?.text,
        }
      : {}
  },
  exportMember: (community, { id }) => ({ memos: memosBy(community, id) }),
  // Notes that others wrote about the member go too, though the export holds only those the member
  // wrote.
  forgetMember: (community, { id }) =>
    deleteWhere(keptMemos(community), ({ writerId, aboutUserId }) => [writerId, aboutUserId].includes(id)),
}
