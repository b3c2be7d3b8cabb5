/*
 * Keeps the answers, accept or reject, that members give to counter-arguments, and lists them for
 * the member who gave them. The POST route checks the body and stores an entry under the signed-in
 * member; the GET route and the export both read through verdictsOf. Entries are added and not
 * replaced, so a member who answers the same topic again has both answers in the list.
 */
import { randomUUID } from "node:crypto"
import * as v from "valibot"
import { ANGLES } from "@/features/cards/kit/cardContents"
import { type Community, defineState, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { LIN } from "../../members/ids"
import { DAY_MS, isoTime } from "../../time"

const VerdictSchema = v.object({
  topic: requiredText(200),
  stance: v.picklist(["accept", "reject"]),
})

/** Whether a counter-argument convinced a member. */
type Verdict = v.InferOutput<typeof VerdictSchema> & { id: string; memberId: string; createdAt: number }

/** By id, the oldest first. */
const verdicts = defineState(() => new Map<string, Verdict>())

/**
 * The map's insertion order is the only order there is: verdictsOf reverses it without a look at
 * createdAt, so older entries must be added first.
 */
function addVerdict(community: Community, given: Omit<Verdict, "id">) {
  const id = randomUUID()
  verdicts(community).set(id, { ...given, id })
}

/** The newest first. */
export const verdictsOf = (community: Community, memberId: string) =>
  [...verdicts(community).values()].filter((verdict) => verdict.memberId === memberId).reverse()

const router = memberRouter()

router.get("/api/mind", (c) => {
  const own = verdictsOf(c.var.community, c.var.member.id)
  return c.json({
    items: own.map(({ id, topic, stance, createdAt }) => ({
      id,
      topic,
      stance,
      createdAt: isoTime(createdAt),
    })),
  })
})

router.post("/api/mind", async (c) => {
  const { community, member } = c.var
  const given = await readBody(c, VerdictSchema)
  // The member and the time come from the session and the clock, not from the body.
  addVerdict(community, { ...given, memberId: member.id, createdAt: community.clock.now() })
  return c.json({ ok: true })
})

/** Lin has come round on one of two points. */
function sampleVerdicts(community: Community) {
  const [slowly, smallCircle] = ANGLES
  const add = (topic: string, stance: Verdict["stance"], daysAgo: number) =>
    addVerdict(community, {
      memberId: LIN,
      topic,
      stance,
      createdAt: community.clock.now() - daysAgo * DAY_MS,
    })
  // Added from the oldest to the newest, so the list reads 5, 18 and 41 days ago.
  add(slowly.my, "reject", 41)
  add(smallCircle.my, "reject", 18)
  add(slowly.my, "accept", 5)
}

export const mind: Feature = {
  endpoints: [router],
  defaultSteps: [sampleVerdicts],
  // Gives the entries as stored, with createdAt in milliseconds, where the route sends an ISO
  // time.
  exportMember: (community, { id }) => ({ mind: verdictsOf(community, id) }),
  forgetMember: (community, { id }) => deleteWhere(verdicts(community), ({ memberId }) => memberId === id),
}
