/*
 * Signs members in through one POST route whose body is told apart by `method`, and signs them out
 * by deleting their token. The phone and roster branches only find existing members and return
 * early; everything below them serves the two e-mail methods, which meet in `emailCodes`, so a
 * code has to be sent before it can be verified. Wrong credentials are answered with `ok: false`
 * and a message rather than thrown.
 */
import * as v from "valibot"
import { admit, memberByEmail, signIn, sixDigits } from "../community"
import { endpoints, readBody } from "../context"

const CODE_LIFE_MS = 600_000
const SCHOOL_BY_MAIL_DOMAIN = [
  ["dod.example", "北大"],
  ["zur.example", "zu"],
] as const

const SignInSchema = v.variant("method", [
  v.object({ method: v.literal("roster"), last4: v.string(), name: v.string() }),
  v.object({ method: v.literal("email-send"), email: v.string() }),
  v.object({ method: v.literal("email-verify"), email: v.string(), code: v.string() }),
  v.object({ method: v.literal("phone"), phone: v.string(), password: v.string() }),
])

const tidy = (email: string) => email.trim().toLowerCase()

/**
 * The dot before the known domain matters: "cs.dod.example" belongs to "dod.example", but
 * "notdod.example" does not. An address without "@" has the domain "" and no school.
 */
function schoolOf(email: string): string | undefined {
  const domain = email.split("@")[1] ?? ""
  return SCHOOL_BY_MAIL_DOMAIN.find(([known]) => domain === known || domain.endsWith(`.${known}`))?.[1]
}

const refused = (msg: string) => ({ ok: false, msg })

export const auth = endpoints()

auth.post("/api/auth/rivuru", async (c) => {
  const { community } = c.var
  const { members, emailCodes } = community
  const given = await readBody(c, SignInSchema)

  if (given.method === "phone") {
    // A member without a phone number is skipped, so an empty phone in the request can't match
    // them.
    const member = [...members.values()].find(
      ({ phone, password }) => phone && phone === given.phone && password === given.password,
    )
    if (!member) return c.json(refused("手机号或密码不对"))
    return c.json({ ok: true, ...signIn(community, member) })
  }

  if (given.method === "roster") {
    const member = [...members.values()].find(
      ({ last4, name }) => last4 && last4 === given.last4 && name === given.name.trim(),
    )
    if (!member) return c.json(refused("名册里没有找到，请核对考生编号后四位和姓名"))
    return c.json({ ok: true, ...signIn(community, member) })
  }

  const email = tidy(given.email)
  const school = schoolOf(email)
  if (!school) return c.json(refused("请使用两校的官方邮箱"))

  if (given.method === "email-send") {
    const code = sixDigits()
    const now = Date.now()
    // A new code replaces the earlier one for this address, so only the latest mail counts.
    emailCodes.set(email, { code, expiresAt: now + CODE_LIFE_MS })
    c.var.sendMail({ at: now, to: email, code })
    return c.json({ ok: true, msg: "验证码已发送，10 分钟内有效" })
  }

  const sent = emailCodes.get(email)
  // With no code sent, `sent?.code` is undefined and never equals the given string, so below this
  // line `sent` exists.
  if (sent?.code !== given.code) return c.json(refused("验证码不对，请再看一眼邮件"))
  if (sent.expiresAt < Date.now()) return c.json(refused("验证码过期了，请重新发送"))
  // A code signs in once; an expired one stays until the next sending replaces it.
  emailCodes.delete(email)
  const member = memberByEmail(community, email) ?? admit(community, email, school)
  return c.json({ ok: true, ...signIn(community, member) })
})

auth.post("/api/auth/logout", (c) => {
  const token = c.req.header("Authorization")?.replace(/^Bearer /, "") ?? ""
  return c.json({ ok: c.var.community.tokens.delete(token) })
})
