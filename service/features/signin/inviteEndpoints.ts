import { randomBytes } from "node:crypto"
import * as v from "valibot"
import { endTokens, findOrRegisterMember } from "../../community"
import { openRouter, readBody } from "../../http/context"
import { startSession } from "../../http/session"
import { noteInvitation, ownerOfInviteCode } from "../inviteCodes/inviters"
import { hasAccount, inviteCodes, mailCode, unconfirmedMembers } from "./codes"

const SMALLEST_PHOTO_BYTES = 512
const HAS_ACCOUNT = "这个邮箱已经有账号了"

const EmailSchema = v.pipe(v.string(), v.trim(), v.toLowerCase())
const RedeemSchema = v.object({ email: EmailSchema, code: v.pipe(v.string(), v.trim()) })
const ProofSchema = v.object({ email: EmailSchema, imageBase64: v.string(), mediaType: v.string() })

function isPhoto(base64: string): boolean {
  const bytes = Buffer.from(base64, "base64")
  return bytes.length >= SMALLEST_PHOTO_BYTES && bytes[0] === 0xff && bytes[1] === 0xd8 && bytes[2] === 0xff
}

export const inviteEndpoints = openRouter()

inviteEndpoints.post("/api/invite/redeem", async (c) => {
  const { community, member: invited } = c.var
  const { email, code } = await readBody(c, RedeemSchema)
  const inviter = ownerOfInviteCode(community, code)
  if (inviter) {
    // A member's code stands on public posters: it gives no token, and counts for whoever is signed in alone.
    if (invited) noteInvitation(community, inviter, invited)
    return c.json({ ok: true })
  }
  if (!email || inviteCodes(community).get(code) !== email) {
    return c.json({ ok: false, msg: "邀请码无效，或已经用过了" })
  }
  inviteCodes(community).delete(code)
  // Somebody may have come by mail since the code was issued.
  if (hasAccount(community, email))
    return c.json({ ok: false, msg: `${HAS_ACCOUNT} · 请再提交一次，验证码会发到邮箱` })
  // This copy can't read the photo, so the school stays empty until the member fills it in.
  const member = findOrRegisterMember(community, email, "")
  unconfirmedMembers(community).add(member.id)
  endTokens(community, (memberId) => memberId === member.id)
  return c.json({ ok: true, ...startSession(c, member) })
})

for (const [path, paper] of [
  ["/api/invite/alumni-verify", "证件"],
  ["/api/invite/freshman-verify", "录取通知书"],
] as const) {
  inviteEndpoints.post(path, async (c) => {
    const { community } = c.var
    const { email, imageBase64 } = await readBody(c, ProofSchema)
    if (!/^\S+@\S+$/.test(email)) return c.json({ ok: false, msg: "邮箱地址不完整，请检查一下" })
    if (!isPhoto(imageBase64)) return c.json({ ok: false, msg: `没有看清${paper}，请换一张清晰的照片` })
    // A photo shows who somebody is, not whose address they name.
    if (hasAccount(community, email))
      return c.json({ ok: true, msg: `${HAS_ACCOUNT} · ${mailCode(c, email)}`, codeMailed: true })
    const code = randomBytes(16).toString("hex")
    inviteCodes(community).set(code, email)
    return c.json({ ok: true, msg: "审核通过", code })
  })
}
