/*
 * Checks the form of a claim, including that consent is literally true, and confirms it without
 * storing anything.
 */
import * as v from "valibot"
import { endpoints, readBody } from "../context"

const ClaimSchema = v.object({
  recipientAnonId: v.pipe(v.string(), v.minLength(1), v.maxLength(80)),
  consentMerge: v.literal(true),
})

export const probe = endpoints()

probe.post("/api/probe/claim", async (c) => {
  await readBody(c, ClaimSchema)
  return c.json({ ok: true })
})
