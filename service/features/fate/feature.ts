/*
 * Suggests one person for the member to get in touch with. Those visible to the member, less the
 * ones they skipped, are ranked by fit, joined with the time of the last contact and then ordered
 * by silence. The route notes the chosen person as shown before it answers.
 */
import type { FatePeer } from "@/features/cards/fate/fateQuery"
import { noteShown } from "../../assistant/cards/shownPeople"
import { rankPeople } from "../../assistant/matchPeople"
import { ANYBODY } from "../../assistant/wish"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import type { Member } from "../../members/member"
import { DAY_MS } from "../../time"
import { visibleTo } from "../safety/blocks"
import { lastContactsOf } from "./lastContacts"

const QUIET_AFTER_DAYS = 14

/** The contact who has been quiet longest; without one, the stranger who fits best. */
function fatePeerOf(community: Community, member: Member, skippedIds: string[]): FatePeer | null {
  const now = community.clock.now()
  const contacts = lastContactsOf(community, member.id)
  const others = visibleTo(member, community).filter(({ id }) => !skippedIds.includes(id))
  const peers = rankPeople(member, others, ANYBODY, now).map(
    ({ member: { id, name, grade, company, tags } }) => {
      const at = contacts.get(id)
      const daysSince = at === undefined ? null : Math.floor((now - at) / DAY_MS)
      return { userId: id, name, grade, company, tags, firstMeet: at === undefined, daysSince }
    },
  )
  // Days are rounded down before this test: a contact of 13 days and 23 hours ago counts as 13 and
  // is left out, one of exactly 14 days stays.
  const worthAWord = peers.filter(({ daysSince }) => daysSince === null || daysSince >= QUIET_AFTER_DAYS)
  // Strangers sort as 0 days, behind every contact left, who has at least 14. The sort is stable,
  // so strangers keep their order of fit among themselves. With nobody left the answer is null.
  return worthAWord.sort((one, other) => (other.daysSince ?? 0) - (one.daysSince ?? 0))[0] ?? null
}

const router = memberRouter()

router.get("/api/fate", (c) => {
  const { community, member } = c.var
  const peer = fatePeerOf(community, member, c.req.query("skip")?.split(",") ?? [])
  noteShown(community, member.id, "fate", peer?.userId)
  return c.json({ peer })
})

export const fate: Feature = { endpoints: [router] }
