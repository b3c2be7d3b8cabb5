/** @jest-environment node */
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset } = runServiceForTests()

test("a mailed code lets its address in once, and a reset ends the session", async () => {
  const email = "someone.new@sem.zur.example"
  const enter = (code: string) => send("POST", "/api/auth/rivuru", { method: "email-verify", email, code })
  await send("POST", "/api/auth/rivuru", { method: "email-send", email: ` ${email.toUpperCase()}` })
  const [mail] = (await send("GET", "/__service/mail")).body
  expect((await enter(mail.code === "000000" ? "000001" : "000000")).body).toMatchObject({ ok: false })

  const { body: session } = await enter(mail.code)
  expect(session).toMatchObject({ ok: true, email, school: "zu" })
  expect((await enter(mail.code)).body.ok).toBe(false)
  expect((await send("GET", "/api/portrait-pct", undefined, session.token)).body).toEqual({
    pct: 0,
    kind: null,
  })

  await reset("quiet")
  expect((await send("GET", "/api/me", undefined, session.token)).status).toBe(401)
})

test("an alumni proof needs a photo, and its code serves the address that asked", async () => {
  const prove = (bytes: number[]) =>
    send("POST", "/api/invite/alumni-verify", {
      email: "old.friend@post.example",
      mediaType: "image/jpeg",
      imageBase64: Buffer.concat([Buffer.from(bytes), Buffer.alloc(2000)]).toString("base64"),
    })
  expect((await prove([0x89, 0x50])).body).toEqual({ ok: false, msg: expect.any(String) })
  const { code } = (await prove([0xff, 0xd8, 0xff])).body
  const redeem = (email: string) => send("POST", "/api/invite/redeem", { email, code })
  expect((await redeem("thief@post.example")).body.ok).toBe(false)
  expect((await redeem("old.friend@post.example")).body).toMatchObject({
    ok: true,
    userId: expect.any(String),
  })
  expect((await redeem("old.friend@post.example")).body.ok).toBe(false)
})

test("a refusal with status 200 leaves its request id free, a success takes it", async () => {
  const enter = async (password: string) => {
    const attempt = { method: "phone", phone: "12000000001", password, clientRequestId: "one" }
    return (await send("POST", "/api/auth/rivuru", attempt)).body
  }
  expect(await enter("wrong")).toEqual({ ok: false, msg: "手机号或密码不对" })
  expect(await enter("siltpath")).toMatchObject({ ok: true })
  expect(await enter("wrong")).toMatchObject({ error: "idempotency_conflict" })
})

test("a new password signs in, and the one before no longer", async () => {
  const phone = "12000000001"
  const enter = async (password: string) =>
    (await send("POST", "/api/auth/rivuru", { method: "phone", phone, password })).body
  const { token } = await enter("siltpath")
  await send("POST", "/api/me/credentials", { phone, password: "harbour" }, token)
  expect(await enter("siltpath")).toMatchObject({ ok: false })
  expect(await enter("harbour")).toMatchObject({ ok: true })
})
