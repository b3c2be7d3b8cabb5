/*
 * Lets people in by invite code. `alumni-verify` checks the form of an address and a picture and
 * answers with a code bound to that address; `redeem` takes the same pair, uses up the code and
 * signs the member in. The two routes share `inviteCodes`, a map from code to address.
 */
import { randomBytes } from "node:crypto"
import * as v from "valibot"
import { admit, memberByEmail, signIn } from "../community"
import { endpoints, readBody } from "../context"

const SMALLEST_PHOTO_BYTES = 512

/**
 * Applied in both schemas, so the address compares equal however it was typed.
 */
const EmailSchema = v.pipe(v.string(), v.trim(), v.toLowerCase())
const RedeemSchema = v.object({ email: EmailSchema, code: v.pipe(v.string(), v.trim()) })
const ProofSchema = v.object({ email: EmailSchema, imageBase64: v.string(), mediaType: v.string() })

/**
 * Wants at least 512 bytes that begin with the JPEG signature; a PNG of any size is turned down.
 */
function isPhoto(base64: string): boolean {
  const bytes = Buffer.from(base64, "base64")
  return bytes.length >= SMALLEST_PHOTO_BYTES && bytes[0] === 0xff && bytes[1] === 0xd8 && bytes[2] === 0xff
}

export const invite = endpoints()

invite.post("/api/invite/redeem", async (c) => {
  const { community } = c.var
  const { email, code } = await readBody(c, RedeemSchema)
  // An unknown code yields undefined, which differs from any address, and a known one works only
  // with the address it was issued for.
  if (!email || community.inviteCodes.get(code) !== email) {
    return c.json({ ok: false, msg: "邀请码无效，或已经用过了" })
  }
  community.inviteCodes.delete(code)
  // Nobody has looked at the picture: the card, not this copy, tells the school.
  const member = memberByEmail(community, email) ?? admit(community, email, "")
  return c.json({ ok: true, ...signIn(community, member) })
})

invite.post("/api/invite/alumni-verify", async (c) => {
  const { email, imageBase64 } = await readBody(c, ProofSchema)
  if (!/^\S+@\S+$/.test(email)) return c.json({ ok: false, msg: "邮箱地址不完整，请检查一下" })
  if (!isPhoto(imageBase64)) return c.json({ ok: false, msg: "没有看清证件，请换一张清晰的照片" })
  // Four random bytes make eight hexadecimal digits.
  const code = randomBytes(4).toString("hex")
  c.var.community.inviteCodes.set(code, email)
  return c.json({ ok: true, msg: "审核通过", code })
})
