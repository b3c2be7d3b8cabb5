/*
 * Keeps messages that members write to their later selves and delivers them as notices when due.
 * Posting seals a capsule with a fixed due time, or finds the one already sealed by the same
 * request; sendDueNotices later turns each due capsule into one notice. Delivered capsules stay in
 * the map, so the export still has them.
 */
import { randomUUID } from "node:crypto"
import * as v from "valibot"
import { shanghaiCalendar } from "@/core/shanghaiTime"
import { type Community, defineState, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { LIN } from "../../members/ids"
import { isRepeatedBy } from "../../records"
import { DAY_MS } from "../../time"
import { sendNotice } from "../notices/notices"

/**
 * Whole days from 1 to 3650, so a capsule is never due at once.
 */
const CapsuleSchema = v.object({
  prompt: requiredText(200),
  answer: requiredText(2000),
  deliverInDays: v.pipe(v.number(), v.integer(), v.minValue(1), v.maxValue(3650)),
})

type Capsule = {
  memberId: string
  prompt: string
  answer: string
  createdAt: number
  dueAt: number
  /**
   * Set once the notice is sent, and never cleared; without it each later check would send the
   * notice again.
   */
  isDelivered?: true
}

/** By id. */
const capsules = defineState(() => new Map<string, Capsule>())

function seal(
  community: Community,
  { deliverInDays, ...given }: v.InferOutput<typeof CapsuleSchema> & Pick<Capsule, "memberId" | "createdAt">,
): Capsule {
  // The due time is fixed here and deliverInDays is not kept.
  const capsule = { ...given, dueAt: given.createdAt + deliverInDays * DAY_MS }
  capsules(community).set(randomUUID(), capsule)
  return capsule
}

export const capsulesOf = (community: Community, memberId: string) =>
  [...capsules(community).values()].filter((capsule) => capsule.memberId === memberId)

const router = memberRouter()

router.post("/api/capsules", async (c) => {
  const { community, member } = c.var
  const { deliverInDays, ...words } = await readBody(c, CapsuleSchema)
  // Carries no number of days, so a repeat is recognised without it. The answer then names the due
  // date of the capsule sealed first, and no second one is stored.
  const capsule = { ...words, memberId: member.id, createdAt: community.clock.now() }
  // Not by its days: at midnight a day less is left until the same date.
  const { dueAt } =
    capsulesOf(community, member.id).find(isRepeatedBy(capsule)) ??
    seal(community, { ...capsule, deliverInDays })
  // The day depends on the time zone: a capsule due at 17:00 UTC arrives at 01:00 on the next day
  // in Shanghai.
  const due = shanghaiCalendar(dueAt)
  const day = `${due.year} 年 ${due.month} 月 ${due.day} 日`
  return c.json({ ok: true, message: `已封存 · ${day}送达` })
})

/**
 * Sealed 12 days ago for 365, so 353 days are left.
 */
function sampleCapsule(community: Community) {
  seal(community, {
    memberId: LIN,
    prompt: "一年后，我希望我已经…",
    answer: "让机械臂叠完一整筐衣服，中间不用我伸手。还有，带爸出一次海，这回我掌舵。",
    deliverInDays: 365,
    createdAt: community.clock.now() - 12 * DAY_MS,
  })
}

export const timeCapsules: Feature = {
  endpoints: [router],
  defaultSteps: [sampleCapsule],
  sendDueNotices(community, { id }) {
    for (const capsule of capsulesOf(community, id)) {
      if (capsule.isDelivered || capsule.dueAt > community.clock.now()) continue
      capsule.isDelivered = true
      // Dated when the capsule fell due, not when this check happened to run.
      sendNotice(community, {
        toUserId: id,
        kind: "capsule",
        title: "你的时间胶囊到了",
        body: `${capsule.prompt}\n${capsule.answer}`,
        createdAt: capsule.dueAt,
      })
    }
  },
  exportMember: (community, { id }) => ({ capsules: capsulesOf(community, id) }),
  forgetMember: (community, { id }) => deleteWhere(capsules(community), ({ memberId }) => memberId === id),
}
