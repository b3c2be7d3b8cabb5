/*
 * Lets a signed-in member read their phone number and set the phone and password that the "phone"
 * sign-in compares.
 */
import * as v from "valibot"
import { endTokens } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { bearerToken } from "../../http/session"

const CredentialsSchema = v.object({
  phone: v.pipe(v.string(), v.regex(/^1\d{10}$/)),
  password: v.pipe(v.string(), v.minLength(6)),
})

export const credentialEndpoints = memberRouter()

credentialEndpoints.get("/api/me/credentials", (c) => c.json({ phone: c.var.member.phone }))

credentialEndpoints.post("/api/me/credentials", async (c) => {
  const { member, community } = c.var
  const { phone, password } = await readBody(c, CredentialsSchema)
  // The member is left out, so they can keep their number and change only the password.
  const isTaken = [...community.members.values()].some((other) => other !== member && other.phone === phone)
  if (isTaken) throw refusal(409, "这个手机号已经绑定了别的账号")
  // Must run before the new password is stored. A changed one ends the member's other sessions and
  // keeps this one.
  if (password !== member.password) {
    const ownToken = bearerToken(c)
    endTokens(community, (memberId, token) => memberId === member.id && token !== ownToken)
  }
  Object.assign(member, { phone, password })
  return c.json({ ok: true, phone })
})
