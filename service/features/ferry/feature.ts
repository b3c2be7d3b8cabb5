/*
 * Lets a member publish one opening, as mentor or mentee, and read those of others in one
 * direction. The map of openings is the only state: posting replaces the member's entry, deleting
 * removes it, and the list joins it with the members whom the viewer may see. The feature record
 * ties the same map to authorship, export and account deletion.
 */
import * as v from "valibot"
import { DU_DIRECTIONS, DU_TOPIC_LENGTH } from "@/core/ferry"
import type { DuTopic } from "@/core/queries/ferry"
import type { Feature } from "../../feature"
import { memberRouter, readBody, refusal } from "../../http/context"
import type { Member } from "../../members/member"
import { visibleTo } from "../safety/blocks"
import { type Opening, openDirection, openings, ownOpening } from "./openings"
import { sampleOpenings } from "./sampleOpenings"

const DirectionSchema = v.picklist(DU_DIRECTIONS)

/**
 * Trimming comes before the length checks, so spaces around a topic can't help it reach the
 * minimum.
 */
const OpeningSchema = v.object({
  direction: DirectionSchema,
  topic: v.pipe(v.string(), v.trim(), v.minLength(DU_TOPIC_LENGTH.least), v.maxLength(DU_TOPIC_LENGTH.most)),
})

/**
 * The target is the opening's id, not the author's; the authors entry of the feature leads from it
 * back to the member. viewerIsAuthor can be fixed to false because the list leaves out the
 * viewer's own opening.
 */
const topicRecord = ({ id: userId, name, school, grade, role }: Member, { id, topic }: Opening): DuTopic => ({
  userId,
  name,
  school,
  grade,
  role,
  topic,
  isUserAuthored: true,
  viewerIsAuthor: false,
  ugcTargetType: "du_topic",
  ugcTargetId: id,
})

const router = memberRouter()

router.get("/api/du/list", (c) => {
  const { community, member } = c.var
  const direction = c.req.query("dir")
  if (!v.is(DirectionSchema, direction)) throw refusal(400, "请先选一个方向")
  const list = visibleTo(member, community)
    .flatMap((author) => {
      // Starting from the visible members, not from the openings, is what keeps blocked authors
      // out.
      const opening = openings(community).get(author.id)
      return opening?.direction === direction && author.id !== member.id ? { author, opening } : []
    })
    .sort((one, other) => other.opening.updatedAt - one.opening.updatedAt)
    .map(({ author, opening }) => topicRecord(author, opening))
  // The member's own opening comes along whichever direction was asked for.
  return c.json({ list, mine: ownOpening(community, member.id) })
})

router.post("/api/du/apply", async (c) => {
  const { community, member } = c.var
  const given = await readBody(c, OpeningSchema)
  openDirection(community, { ...given, memberId: member.id, updatedAt: community.clock.now() })
  return c.json({ ok: true, ...ownOpening(community, member.id) })
})

router.delete("/api/du/apply", (c) => {
  openings(c.var.community).delete(c.var.member.id)
  return c.json({ ok: true })
})

/** Mentoring across the years: each side sees who has opened the other. */
export const ferry: Feature = {
  endpoints: [router],
  scenes: { ferry: { steps: [sampleOpenings] } },
  defaultSteps: [sampleOpenings],
  authors: {
    // Once an opening is replaced, its old id leads to nobody and this gives undefined.
    du_topic: (community, id) => [...openings(community).values()].find((one) => one.id === id)?.memberId,
  },
  exportMember: (community, { id }) => ({ ferryOpening: ownOpening(community, id) }),
  // The deletion counts as 1 record, or 0 if there was no opening.
  forgetMember: (community, { id }) => Number(openings(community).delete(id)),
}
