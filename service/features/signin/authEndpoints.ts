import { randomInt } from "node:crypto"
import * as v from "valibot"
import { findOrRegisterMember } from "../../community"
import { memberRouter, openRouter, readBody } from "../../http/context"
import { endSession, startSession } from "../../http/session"
import { MINUTE_MS } from "../../time"
import { emailCodes, sentMail } from "./codes"

const CODE_LIFE_MS = 10 * MINUTE_MS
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

const normalizeEmail = (email: string) => email.trim().toLowerCase()

function schoolOf(email: string): string | undefined {
  const domain = email.split("@")[1] ?? ""
  return SCHOOL_BY_MAIL_DOMAIN.find(([known]) => domain === known || domain.endsWith(`.${known}`))?.[1]
}

const refused = (msg: string) => ({ ok: false, msg })

export const authEndpoints = openRouter()

authEndpoints.post("/api/auth/rivuru", async (c) => {
  const { community } = c.var
  const { members, clock } = community
  const given = await readBody(c, SignInSchema)

  if (given.method === "phone") {
    const member = [...members.values()].find(
      ({ phone, password }) => phone && phone === given.phone && password === given.password,
    )
    if (!member) return c.json(refused("手机号或密码不对"))
    return c.json({ ok: true, ...startSession(c, member) })
  }

  if (given.method === "roster") {
    const member = [...members.values()].find(
      ({ last4, name }) => last4 && last4 === given.last4 && name === given.name.trim(),
    )
    if (!member) return c.json(refused("名册里没有找到，请核对考生编号后四位和姓名"))
    return c.json({ ok: true, ...startSession(c, member) })
  }

  const email = normalizeEmail(given.email)
  const school = schoolOf(email)
  if (!school) return c.json(refused("请使用两校的官方邮箱"))

  if (given.method === "email-send") {
    const code = String(randomInt(1_000_000)).padStart(6, "0")
    const now = clock.now()
    emailCodes(community).set(email, { code, expiresAt: now + CODE_LIFE_MS })
    sentMail(community).push({ at: now, to: email, code })
    c.var.print(`Mail to ${email}: the code is ${code}`)
    return c.json({ ok: true, msg: "验证码已发送，10 分钟内有效" })
  }

  const sent = emailCodes(community).get(email)
  if (sent?.code !== given.code) return c.json(refused("验证码不对，请再看一眼邮件"))
  if (sent.expiresAt < clock.now()) return c.json(refused("验证码过期了，请重新发送"))
  emailCodes(community).delete(email)
  const member = findOrRegisterMember(community, email, school)
  return c.json({ ok: true, ...startSession(c, member) })
})

export const signOutEndpoints = memberRouter()

signOutEndpoints.post("/api/auth/logout", (c) => c.json({ ok: endSession(c) }))
