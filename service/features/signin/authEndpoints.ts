import * as v from "valibot"
import { type Community, findOrRegisterMember } from "../../community"
import { memberRouter, openRouter, readBody, refusal } from "../../http/context"
import { endSession, startSession } from "../../http/session"
import { limitWrongTries } from "../../http/wrongTries"
import type { Member } from "../../members/member"
import { MINUTE_MS } from "../../time"
import { CODE_LIFE_MS, confirmAddress, emailCodes, hasAccount, mailCode, TRIES_A_CODE } from "./codes"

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
  // Mail to an address with a second "@" goes to the domain behind that one.
  const domain = email.match(/^[^\s@]+@([^\s@]+)$/)?.[1] ?? ""
  return SCHOOL_BY_MAIL_DOMAIN.find(([known]) => domain === known || domain.endsWith(`.${known}`))?.[1]
}

const refused = (msg: string) => ({ ok: false, msg }) as const

/** By the phone or the name that was given, whether or not a member has it. */
const wrongTries = limitWrongTries({ most: 10, withinMs: 15 * MINUTE_MS })

/** The member whom `matches` finds, or undefined for a wrong try. */
function memberBehind(community: Community, triedAt: string, matches: (member: Member) => boolean) {
  const waitMs = wrongTries.waitMs(community, triedAt)
  if (waitMs > 0) throw refusal(429, `试错太多次了，请 ${Math.ceil(waitMs / MINUTE_MS)} 分钟后再试`)
  const member = [...community.members.values()].find(matches)
  if (member) wrongTries.forget(community, triedAt)
  else wrongTries.count(community, triedAt)
  return member
}

export function forgetTries(community: Community, { phone, name }: Member): void {
  for (const triedAt of [phone, name]) wrongTries.forget(community, triedAt)
}

export const authEndpoints = openRouter()

/**
 * `email-send` mails a code to a university's address, and `email-verify` takes it. The app says that it has six digits and
 * holds for ten minutes. `roster` asks for a name on the
 * universities' rolls and the last four digits of its examinee's number.
 */
authEndpoints.post("/api/auth/rivuru", async (c) => {
  const { community } = c.var
  const { clock } = community
  const given = await readBody(c, SignInSchema)

  if (given.method === "phone") {
    const member = memberBehind(
      community,
      given.phone,
      ({ phone, password }) => phone !== "" && phone === given.phone && password === given.password,
    )
    if (!member) return c.json(refused("手机号或密码不对"))
    return c.json({ ok: true, ...startSession(c, member) })
  }

  if (given.method === "roster") {
    const givenName = given.name.trim()
    const member = memberBehind(
      community,
      givenName,
      ({ last4, name }) => last4 !== "" && last4 === given.last4 && name === givenName,
    )
    if (!member) return c.json(refused("名册里没有找到，请核对考生编号后四位和姓名"))
    return c.json({ ok: true, ...startSession(c, member) })
  }

  const email = normalizeEmail(given.email)
  const school = schoolOf(email)
  if (given.method === "email-send")
    return c.json(school ? { ok: true, msg: mailCode(c, email) } : refused("请使用两校的官方邮箱"))

  // To any other address a code goes only after a photo, and only when it has an account. A guess must not tell whether.
  const sent = school || hasAccount(community, email) ? emailCodes(community).get(email) : undefined
  if (sent && sent.wrongTries >= TRIES_A_CODE)
    return c.json(refused("输错太多次，这个验证码作废了，请重新发送"))
  if (sent?.code !== given.code) {
    if (sent) sent.wrongTries += 1
    return c.json(refused("验证码不对，请再看一眼邮件"))
  }
  if (sent.sentAt + CODE_LIFE_MS < clock.now()) return c.json(refused("验证码过期了，请重新发送"))
  emailCodes(community).delete(email)
  const member = findOrRegisterMember(community, email, school ?? "")
  confirmAddress(community, member)
  if (school) member.school = school
  return c.json({ ok: true, ...startSession(c, member) })
})

export const signOutEndpoints = memberRouter()

signOutEndpoints.post("/api/auth/logout", (c) => c.json({ ok: endSession(c) }))
