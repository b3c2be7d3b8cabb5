/*
 * Keeps one application of a class for each member and takes it from draft to submission. Saving
 * and submitting both work on the stored record and answer with it, just as reading does. The
 * status decides what is still possible: a read-only application refuses a save, and only a draft
 * can become submitted. The mascot's picture is served by a separate router for visitors.
 */
import { readFile } from "node:fs/promises"
import { join } from "node:path"
import {
  FleetDraftSchema,
  isClassIdentityComplete,
  isFleetReadOnly,
  isMascotComplete,
  trimmedFleetDraft,
} from "@/features/fleet/application/fleetApplication"
import type { Feature } from "../../feature"
import { type MemberContext, memberRouter, openRouter, readBody, refusal } from "../../http/context"
import { isoTime } from "../../time"
import { fleetApplications, SAMPLE_MASCOT_PATH } from "./applications"
import { sampleApplications } from "./sampleApplications"

const FIELD_LIMIT = 2_000

const ownApplication = (c: MemberContext) => fleetApplications(c.var.community).get(c.var.member.id)

const timeOf = (c: MemberContext) => isoTime(c.var.community.clock.now())

function answerApplication(c: MemberContext) {
  const stored = ownApplication(c)
  if (!stored) return c.json({ application: null })
  // The stored path is resolved against the address of the request, so the client gets a full
  // address on the host that it asked. Without a picture the value is passed on untouched.
  const mascotImageUrl = stored.mascotImageUrl && new URL(stored.mascotImageUrl, c.req.url).href
  return c.json({ application: { ...stored, mascotImageUrl } })
}

const router = memberRouter()

router.get("/api/fleet", answerApplication)

router.put("/api/fleet", async (c) => {
  const draft = trimmedFleetDraft(await readBody(c, FleetDraftSchema))
  const before = ownApplication(c)
  if (isFleetReadOnly(before?.status)) throw refusal(409, "申请已经提交，资料不能再修改")
  // The texts are measured after trimming: 2,000 characters pass, 2,001 are refused.
  if (Object.values(draft).some(({ length }) => length > FIELD_LIMIT))
    throw refusal(400, `每一项最多 ${FIELD_LIMIT} 字`)
  // The picture has to come after the spread draft, or the client's own value would win. The first
  // save's createdAt is carried over, while updatedAt moves with every save.
  fleetApplications(c.var.community).set(c.var.member.id, {
    status: "draft",
    ...draft,
    // Only an upload could change the picture, and uploads are paused.
    mascotImageUrl: before?.mascotImageUrl ?? "",
    createdAt: before?.createdAt ?? timeOf(c),
    updatedAt: timeOf(c),
  })
  return answerApplication(c)
})

router.post("/api/fleet", (c) => {
  const stored = ownApplication(c)
  // The stored record is checked, not the request, so changes that were never saved don't count.
  if (!stored || !isClassIdentityComplete(stored) || !isMascotComplete(stored))
    throw refusal(400, "班级信息和吉祥物资料都保存完整后才能提交")
  // A repeated submit changes nothing and gets the same answer, with the first submittedAt. The
  // time is read once, so that both fields agree.
  if (stored.status === "draft") {
    const now = timeOf(c)
    fleetApplications(c.var.community).set(c.var.member.id, {
      ...stored,
      status: "submitted",
      submittedAt: now,
      updatedAt: now,
    })
  }
  return answerApplication(c)
})

/** A picture is asked for without a token. */
const pictures = openRouter()

pictures.get(SAMPLE_MASCOT_PATH, async (c) =>
  c.body(await readFile(join(__dirname, "mascot.webp")), 200, { "Content-Type": "image/webp" }),
)

export const fleet: Feature = {
  endpoints: [router],
  visitorEndpoints: [pictures],
  scenes: { fleet: { steps: [sampleApplications] } },
  defaultSteps: [sampleApplications],
  exportMember: (community, { id }) => ({ fleetApplication: fleetApplications(community).get(id) ?? null }),
  // Gives the number of records deleted, 1 or 0.
  forgetMember: (community, { id }) => Number(fleetApplications(community).delete(id)),
}
