import * as v from "valibot"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"

const text = (maxLength: number) => v.pipe(v.string(), v.minLength(1), v.maxLength(maxLength))
const FlushSchema = v.object({
  dims: v.pipe(v.array(v.object({ dim: text(80), key: text(200) })), v.maxLength(44)),
})
const ClaimSchema = v.object({ recipientAnonId: text(80), consentMerge: v.literal(true) })

const router = memberRouter()

router.post("/api/portrait/dim/flush", async (c) => {
  const { dims } = await readBody(c, FlushSchema)
  const { member } = c.var
  const given = Object.fromEntries(dims.map(({ dim, key }) => [dim, key]))
  member.portraitDimKeys = { ...member.portraitDimKeys, ...given }
  return c.json({ ok: true })
})

router.post("/api/probe/claim", async (c) => {
  await readBody(c, ClaimSchema)
  return c.json({ ok: true })
})

export const persona: Feature = { endpoints: [router] }
