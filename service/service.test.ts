/** @jest-environment node */
import { type ChildProcess, spawn } from "node:child_process"
import { mkdir, mkdtemp, writeFile } from "node:fs/promises"
import { request } from "node:http"
import { tmpdir } from "node:os"
import { join } from "node:path"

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
