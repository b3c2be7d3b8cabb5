/** @jest-environment node */
import { type ChildProcess, spawn } from "node:child_process"
import { mkdir, mkdtemp, writeFile } from "node:fs/promises"
import { request } from "node:http"
import { tmpdir } from "node:os"
import { join } from "node:path"
import type PusherClient from "pusher-js"

// The build for Node; without a name the phone's is taken.
const Pusher = jest.requireActual<typeof PusherClient>("pusher-js/node")

// The service runs as a program of its own: here it would meet the phone's fetch and streams.
let service: ChildProcess
let url: string
let webDir: string

beforeAll(async () => {
  webDir = join(await mkdtemp(join(tmpdir(), "siltpath-")), "dist")
  await mkdir(webDir)
  service = spawn(process.execPath, ["--import", "tsx", "service/main.ts"], {
    env: { ...process.env, PORT: "0", WEB_DIR: webDir },
    stdio: ["ignore", "pipe", "inherit"],
  })
  url = await new Promise((resolve) => {
    service.stdout?.on("data", (text) => {
      const [, address] = String(text).match(/(http:\S+)\/web\//) ?? []
      if (address) resolve(address)
    })
  })
}, 60_000)
afterAll(() => service.kill())
beforeEach(() => send("POST", "/__service/reset"))

/** Fails when the connection is lost; `chunks` holds what had come by then. */
function send(method: string, path: string, body?: unknown, token?: string, chunks: Buffer[] = []) {
  return new Promise<{ status?: number; body: ReturnType<typeof JSON.parse> }>((resolve, reject) => {
    const headers = token ? { Authorization: `Bearer ${token}` } : {}
    const sent = request(url + path, { method, headers }, (response) => {
      response.on("data", (chunk) => chunks.push(chunk))
      response.on("error", reject)
      response.on("end", () => {
        const text = Buffer.concat(chunks).toString()
        const isJson = response.headers["content-type"]?.includes("json")
        resolve({ status: response.statusCode, body: isJson ? JSON.parse(text) : text })
      })
    })
    sent.on("error", reject)
    sent.end(body === undefined ? undefined : JSON.stringify(body))
  })
}

const signedIn = async (memberId = "u-lin-zhou"): Promise<string> =>
  (await send("POST", "/__service/token", { memberId })).body.token

const cityOf = async (token: string) => (await send("GET", "/api/me", undefined, token)).body.city

test("a connection lost before the write leaves nothing behind, one lost after it leaves the write", async () => {
  const token = await signedIn()
  for (const [drop, city] of [
    ["before", "北京"],
    ["after", "青岛"],
  ]) {
    await send("POST", "/__service/faults", { method: "PATCH", path: "/api/me", drop })
    await expect(send("PATCH", "/api/me", { city: "青岛" }, token)).rejects.toThrow()
    expect(await cityOf(token)).toBe(city)
  }
})

test("a fault meets only the requests it names, as often as it says", async () => {
  const token = await signedIn()
  await send("POST", "/__service/faults", {
    path: "/api/channel/*",
    times: 2,
    status: 503,
    body: { msg: "x" },
  })
  const statuses = []
  for (const path of [
    "/api/pod",
    "/api/channel/pulse",
    "/api/channel/matches?limit=30",
    "/api/channel/pulse",
  ]) {
    statuses.push((await send("GET", path, undefined, token)).status)
  }
  expect(statuses).toEqual([200, 503, 503, 200])
  const { body: log } = await send("GET", "/__service/log?path=/api/channel/matches")
  expect(log).toMatchObject([{ method: "GET", path: "/api/channel/matches?limit=30" }])
})

test("a write with a request id is done once, also when its answer was lost", async () => {
  const token = await signedIn("u-he-xiao-man")
  const write = { role: "新生", clientRequestId: "one" }
  await send("POST", "/__service/faults", { path: "/api/me", drop: "after" })
  await expect(send("PATCH", "/api/me", write, token)).rejects.toThrow()

  const again = await send("PATCH", "/api/me", write, token)
  expect(again).toEqual({ status: 200, body: { portraitPct: 28, delta: 14, replayed: true } })
  expect((await send("PATCH", "/api/me", { ...write, role: "学生" }, token)).status).toBe(409)
  // The id belongs to its member.
  expect((await send("PATCH", "/api/me", write, await signedIn())).body.replayed).toBeUndefined()
})

const LIN = "u-lin-zhou"
const XU = "u-xu-nian-an"
const THREAD = "/api/dm/dm-lin-xu"

test("what was sent can be taken back for a minute, by its sender alone", async () => {
  await send("POST", "/__service/reset", { scene: "invitations" })
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  const invitation = { toUserId: XU, kind: "喝咖啡", message: "明天下午？", clientRequestId: "one" }
  const { id } = (await send("POST", "/api/meetup", invitation, lin)).body
  const retract = async (token: string, one: string) =>
    (await send("DELETE", `/api/meetup/${one}/retract`, undefined, token)).status

  expect(await retract(xu, id)).toBe(404)
  expect(await retract(lin, id)).toBe(200)
  expect((await send("GET", "/api/inbox", undefined, xu)).body.incoming).toMatchObject([
    { id, status: "recalled", message: "", read: true },
  ])
  expect((await send("POST", `/api/inbox/${id}/respond`, { action: "accept" }, xu)).status).toBe(409)
  const { outgoing } = (await send("GET", "/api/inbox", undefined, lin)).body
  expect(outgoing[0]).toMatchObject({ status: "pending" })
  expect(await retract(lin, outgoing[0].id)).toBe(409)
})

test("a conversation is closed to everybody else, and to both once one has blocked the other", async () => {
  await send("POST", "/__service/reset", { scene: "two-friends" })
  const [lin, xu, stranger] = [await signedIn(LIN), await signedIn(XU), await signedIn("u-ye-zhi-qiu")]
  const { messages } = (await send("GET", `${THREAD}/messages?limit=2`, undefined, lin)).body
  for (const [method, path, body] of [
    ["GET", ""],
    ["GET", "/messages"],
    ["POST", "/messages", { content: "我也在" }],
    ["POST", "/plan", { agreedAt: new Date().toISOString(), agreedLocation: "食堂" }],
    ["POST", `/messages/${messages[0].id}/retract`],
  ] as const) {
    expect((await send(method, THREAD + path, body, stranger)).status).toBe(404)
  }

  const piece = { targetType: "dm_message", targetId: messages[0].id }
  expect((await send("POST", "/api/block", { ...piece, action: "block" }, stranger)).status).toBe(404)
  expect((await send("POST", "/api/block", { ...piece, action: "block" }, lin)).body).toEqual({ ok: true })
  for (const [token, other] of [
    [lin, XU],
    [xu, LIN],
  ] as const) {
    const { items } = (await send("GET", "/api/members", undefined, token)).body
    expect(items.map((item: { id: string }) => item.id)).not.toContain(other)
    expect((await send("POST", `${THREAD}/messages`, { content: "在吗" }, token)).status).toBe(403)
    const invitation = { toUserId: other, kind: "吃饭", message: "" }
    expect((await send("POST", "/api/meetup", invitation, token)).status).toBe(404)
  }
})

test("a relay meetup stands once the other has confirmed its latest version", async () => {
  await send("POST", "/__service/reset", { scene: "relay-thread" })
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  const origin = async (token: string) => (await send("GET", THREAD, undefined, token)).body.origin
  const { relayCaseId } = await origin(lin)
  const propose = (token: string, agreedLocation: string) =>
    send(
      "POST",
      `${THREAD}/plan`,
      { action: "propose", agreedAt: "2030-05-01T02:00:00.000Z", agreedLocation, relayCaseId },
      token,
    )
  const confirm = async (token: string, planVersion: number) =>
    (await send("POST", `${THREAD}/plan`, { action: "confirm", relayCaseId, planVersion }, token)).status

  await propose(lin, "前门")
  const { planVersion } = await origin(xu)
  await propose(lin, "天坛东门")
  expect(await confirm(xu, planVersion)).toBe(409)
  const latest = await origin(xu)
  expect(latest).toMatchObject({ planStatus: "proposed", canConfirm: true, agreedAt: null })
  expect(await confirm(lin, latest.planVersion)).toBe(409)
  expect(await confirm(xu, latest.planVersion)).toBe(200)
  expect(await origin(lin)).toMatchObject({ planStatus: "confirmed", agreedLocation: "天坛东门" })
})

test("older messages follow page by page, none twice and none left out", async () => {
  await send("POST", "/__service/reset", { scene: "long-thread" })
  const token = await signedIn()
  const seen = new Set<string>()
  let page: Array<{ id: string; createdAt: string }>
  let before = ""
  do {
    page = (await send("GET", `${THREAD}/messages?limit=300${before}`, undefined, token)).body.messages
    for (const { id } of page) seen.add(id)
    before = `&before=${encodeURIComponent(page.at(-1)?.createdAt ?? "")}`
  } while (page.length === 300)
  expect([seen.size, page.length]).toEqual([1000, 100])
})

test("a realtime client hears its own member's channel and no other", async () => {
  const token = await signedIn(XU)
  const { key, cluster } = (await send("GET", "/api/realtime-config")).body
  const client = new Pusher(key, {
    cluster,
    wsHost: "127.0.0.1",
    wsPort: Number(new URL(url).port),
    forceTLS: false,
    enabledTransports: ["ws"],
    channelAuthorization: {
      transport: "ajax",
      endpoint: `${url}/api/pusher/auth`,
      headers: { Authorization: `Bearer ${token}` },
    },
  })
  const heard = (memberId: string, event: string) =>
    new Promise((resolve) => client.subscribe(`private-user-${memberId}`).bind(event, resolve))
  const [refusal] = await Promise.all([
    heard(LIN, "pusher:subscription_error"),
    heard(XU, "pusher:subscription_succeeded"),
  ])
  expect(refusal).toMatchObject({ status: 403 })

  const invitation = heard(XU, "inbox-new")
  const written = { toUserId: XU, kind: "喝咖啡", message: "你好" }
  const { id } = (await send("POST", "/api/meetup", written, await signedIn())).body
  expect(await invitation).toEqual({ id })
  client.disconnect()
})

test("a scripted reply comes byte by byte as written, and breaks where it says", async () => {
  const token = await signedIn()
  const line = Buffer.from('0:"海"\n')
  const steps = [
    { raw: line.subarray(0, 4).toString("base64"), waitMs: 30 },
    { raw: line.subarray(4).toString("base64") },
    { people: { items: [], weak: true } },
    { cut: true },
    { text: "never said" },
  ]
  await send("POST", "/__service/chat", { steps })
  const chunks: Buffer[] = []
  const question = { messages: [{ role: "user", content: "你好" }] }
  await expect(send("POST", "/api/chat", question, token, chunks)).rejects.toThrow()
  expect(chunks[0]).toEqual(line.subarray(0, 4))
  expect(Buffer.concat(chunks).toString()).toBe('0:"海"\n2:[{"type":"matches","items":[],"weak":true}]\n')
})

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

  await send("POST", "/__service/reset", { scene: "default" })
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

test("the web app answers for its screens, never for files outside it, and a newer build replaces the old", async () => {
  await writeFile(join(webDir, "index.html"), "first")
  expect((await send("GET", "/web/profile/me")).body).toBe("first")
  await writeFile(join(webDir, "index.html"), "second")
  expect((await send("GET", "/web/")).body).toBe("second")
  expect((await send("GET", "/web/missing.js")).status).toBe(404)
  await writeFile(join(webDir, "../notes.txt"), "private")
  expect((await send("GET", "/web/..%2Fnotes.txt")).status).toBe(404)
})
