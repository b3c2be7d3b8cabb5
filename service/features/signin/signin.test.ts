/** @jest-environment node */
import { runServiceForTests } from "../../runServiceForTests"
import { MINUTE_MS } from "../../time"

const { send, reset, signedIn } = runServiceForTests()

/**
 * The three leading bytes that isPhoto compares.
 */
const PHOTO = [0xff, 0xd8, 0xff]

/**
 * Pads the given bytes with 2000 zeros, so PHOTO makes 2003 bytes and clears the minimum of 512. A
 * proof with other leading bytes is then refused for those bytes, not for its size.
 */
const prove = async (email: string, bytes = PHOTO) =>
  (
    await send("POST", "/api/invite/alumni-verify", {
      email,
      mediaType: "image/jpeg",
      imageBase64: Buffer.concat([Buffer.from(bytes), Buffer.alloc(2000)]).toString("base64"),
    })
  ).body
const redeem = async (email: string, code: string) =>
  (await send("POST", "/api/invite/redeem", { email, code })).body
const enter = (attempt: object) => send("POST", "/api/auth/rivuru", attempt)
const requestMail = (email: string) => enter({ method: "email-send", email })
/**
 * Reads the last entry of the mail list, so a mail must have gone out before: on an empty list
 * at(-1) is undefined and reading its code throws.
 */
const lastCode = async () => (await send("GET", "/__service/mail")).body.at(-1).code
const isOpen = async (token: string) => (await send("GET", "/api/me", undefined, token)).status === 200

test("a mailed code lets its address in once, and a reset ends the session", async () => {
  const email = "someone.new@sem.zur.example"
  const verify = async (code: string) => (await enter({ method: "email-verify", email, code })).body
  // Asked for with a leading space and in capitals, while the code is entered for the plain
  // address: both have to come down to the same one.
  await requestMail(` ${email.toUpperCase()}`)
  const code = await lastCode()
  // The wrong guess has to differ from the real code even when that happens to be 000000.
  expect(await verify(code === "000000" ? "000001" : "000000")).toMatchObject({ ok: false })

  const session = await verify(code)
  expect(session).toMatchObject({ ok: true, email, school: "zu" })
  expect((await verify(code)).ok).toBe(false)
  expect((await send("GET", "/api/portrait-pct", undefined, session.token)).body).toEqual({
    pct: 0,
    kind: null,
  })

  // The token was accepted just above, so the 401 that follows comes from the reset.
  await reset("quiet")
  expect((await send("GET", "/api/me", undefined, session.token)).status).toBe(401)
})

test("no code goes to an address that only holds a school's domain", async () => {
  // The school's domain stands before a second @, then after a space, then with nothing in front
  // of its @.
  for (const email of ["a@zur.example@post.example", "a@post.example @zur.example", "@zur.example"])
    expect((await requestMail(email)).body).toEqual({ ok: false, msg: "请使用两校的官方邮箱" })
  expect((await send("GET", "/__service/mail")).body).toEqual([])
})

test("an alumni proof needs a photo, and its code serves the address that asked", async () => {
  const email = "old.friend@post.example"
  expect(await prove(email, [0x89, 0x50])).toEqual({ ok: false, msg: expect.any(String) })
  const { code } = await prove(email)
  // The wrong address must not use the code up: redeem compares the address before it deletes the
  // code, so the right one still gets in next.
  expect((await redeem("thief@post.example", code)).ok).toBe(false)
  expect(await redeem(email, code)).toMatchObject({ ok: true, userId: expect.any(String) })
  expect((await redeem(email, code)).ok).toBe(false)
  // The answer may have been lost, so the account waits for its first use.
  const { token, userId } = await redeem(email, (await prove(email)).code)
  // This check is a step of the test as well: its request is the first use of the account, after
  // which a new proof is answered by mail instead of with a code.
  expect(await isOpen(token)).toBe(true)
  // From then on it opens to whoever reads the address's mail.
  expect(await prove(email)).toEqual({ ok: true, msg: expect.any(String), codeMailed: true })
  // The same userId shows that the mail leads back to the account begun with a photo, not to a
  // second one.
  const back = await enter({ method: "email-verify", email, code: await lastCode() })
  expect(back.body).toMatchObject({ ok: true, userId })

  const guess = async (address: string) =>
    (await enter({ method: "email-verify", email: address, code: "guess" })).body
  // An address with an account and one without get equal answers, so a wrong code doesn't tell
  // which addresses are known.
  expect(await guess(email)).toEqual(await guess("nobody@post.example"))
})

test("a photo opens nobody's account, and one that it began goes to whoever reads the address's mail", async () => {
  const [{ email: known }] = (await send("GET", "/__service/members")).body
  expect((await prove(known)).code).toBeUndefined()

  const email = "new.here@zur.example"
  // Both codes are issued while the address has no account. One begins it, the other is tried
  // after the owner has come by mail.
  const [used, kept] = [await prove(email), await prove(email)]
  const { token, userId } = await redeem(email, used.code)
  const credentials = { phone: "13900000001", password: "stranger" }
  // Sets a login from the photo's session, so that the lines below can show the mail sign-in
  // ending both the token and this password.
  await send("POST", "/api/me/credentials", credentials, token)
  await requestMail(email)
  const owner = (await enter({ method: "email-verify", email, code: await lastCode() })).body
  expect(owner).toMatchObject({ ok: true, userId })
  expect([await isOpen(token), await isOpen(owner.token)]).toEqual([false, true])
  expect((await enter({ method: "phone", ...credentials })).body.ok).toBe(false)
  // Redeeming may still answer, but no session may come of a code that is older than the owner's
  // sign-in.
  expect((await redeem(email, kept.code)).token).toBeUndefined()
})

test("a school that a mail has proven stays, and one filled in after a photo is filled in once", async () => {
  // The city is made from the school, which shows that the rest of a patch is stored even where
  // the school is not: sending 北大 leaves the school at zu but turns the city into 在北大.
  const saveSchool = async (school: string, token: string) => {
    await send("PATCH", "/api/me", { school, city: `在${school}` }, token)
    return (await send("GET", "/api/me", undefined, token)).body
  }
  const byMail = await signedIn()
  for (const school of ["北大", "", "zu"])
    expect(await saveSchool(school, byMail)).toMatchObject({ school: "zu", city: `在${school}` })

  const email = "new.here@zur.example"
  const { token } = await redeem(email, (await prove(email)).code)
  expect(await saveSchool("北大", token)).toMatchObject({ school: "北大" })
  expect(await saveSchool("zu", token)).toMatchObject({ school: "北大", city: "在zu" })
  await requestMail(email)
  const owner = await enter({ method: "email-verify", email, code: await lastCode() })
  // A code mailed to this address settles the school as zu, over the 北大 that was filled in before.
  expect(owner.body).toMatchObject({ school: "zu" })
})

// Each row gives a label, the fields that say whose account it is, then the right and the wrong
// secret.
test.each([
  ["a phone", { method: "phone", phone: "12000000001" }, { password: "siltpath" }, { password: "guess" }],
  ["a name", { method: "roster", name: "林舟" }, { last4: "1001" }, { last4: "0000" }],
])("%s takes ten wrong tries, then none for a quarter of an hour", async (_what, whose, right, wrong) => {
  const begin = Date.parse("2026-05-04T02:00:00Z")
  await send("POST", "/__service/clock", { now: begin })
  for (let times = 0; times < 10; times++)
    expect((await enter({ ...whose, ...wrong })).body).toMatchObject({ ok: false })
  // Even the right secret gets 429 now, so the lock doesn't depend on what is entered.
  expect(await enter({ ...whose, ...right })).toMatchObject({
    status: 429,
    body: { ok: false, msg: expect.stringContaining("15 分钟") },
  })
  // One minute past the 15 that the refusal names.
  await send("POST", "/__service/clock", { now: begin + 16 * MINUTE_MS })
  expect((await enter({ ...whose, ...right })).body.ok).toBe(true)
})

test("a mailed code dies after five wrong tries, and an address gets one mail a minute", async () => {
  const email = "new.here@zur.example"
  const begin = Date.parse("2026-05-04T02:00:00Z")
  await send("POST", "/__service/clock", { now: begin })
  await requestMail(email)
  const code = await lastCode()
  // Asked from another device, whose form is to take the same code.
  expect((await requestMail(email)).body.ok).toBe(true)
  expect(await lastCode()).toBe(code)
  const verify = async (given: string) =>
    (await enter({ method: "email-verify", email, code: given })).body.ok
  for (let times = 0; times < 5; times++) expect(await verify("guess")).toBe(false)
  // The sixth try has the right code and still fails, since the five wrong ones used it up.
  expect(await verify(code)).toBe(false)
  // Still within the first minute, but the code is dead, so the request is refused where the
  // earlier one was answered with ok.
  expect(await requestMail(email)).toMatchObject({ status: 429, body: { msg: expect.any(String) } })

  await send("POST", "/__service/clock", { now: begin + 2 * MINUTE_MS })
  await requestMail(email)
  expect(await verify(await lastCode())).toBe(true)
})

test("a clock that is set back shuts nobody out", async () => {
  const email = "new.here@zur.example"
  const phone = { method: "phone", phone: "12000000001" }
  await requestMail(email)
  const guesses = [
    ...Array(5).fill({ method: "email-verify", email, code: "guess" }),
    ...Array(10).fill({ ...phone, password: "guess" }),
  ]
  for (const guess of guesses) await enter(guess)
  // The tries and the mail now lie about an hour in the future. A lock that merely waited for the
  // clock to pass them would hold for that hour as well.
  await send("POST", "/__service/clock", { now: Date.now() - 60 * MINUTE_MS })
  expect((await requestMail(email)).body.ok).toBe(true)
  expect((await enter({ ...phone, password: "siltpath" })).body.ok).toBe(true)
})

test("a refusal with status 200 leaves its request id free, a success takes it", async () => {
  const enterWith = async (password: string) =>
    (await enter({ method: "phone", phone: "12000000001", password, clientRequestId: "one" })).body
  expect(await enterWith("wrong")).toEqual({ ok: false, msg: "手机号或密码不对" })
  expect(await enterWith("siltpath")).toMatchObject({ ok: true })
  // The id belongs to the success by now, so another body under it is a conflict and not just a
  // wrong password.
  expect(await enterWith("wrong")).toMatchObject({ error: "idempotency_conflict" })
})

test("a new password signs in, the one before no longer, and the member's other sessions end", async () => {
  const phone = "12000000001"
  const enterWith = async (password: string) => (await enter({ method: "phone", phone, password })).body
  const { token } = await enterWith("siltpath")
  // A second session, which the change made with the first token has to end while it spares its
  // own.
  const other = await signedIn()
  await send("POST", "/api/me/credentials", { phone, password: "harbour" }, token)
  expect([await isOpen(token), await isOpen(other)]).toEqual([true, false])
  expect(await enterWith("siltpath")).toMatchObject({ ok: false })
  expect(await enterWith("harbour")).toMatchObject({ ok: true })
})
