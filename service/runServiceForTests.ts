/*
 * Starts the service as a child process with a temporary web folder and gives a Jest file the
 * functions to talk to it over HTTP. The call registers the hooks that start it, reset it before
 * each test and end it, so it belongs at the top level of a test file. Resets and sign-ins go
 * through the same send as the tests' own requests.
 */
import { type ChildProcess, spawn } from "node:child_process"
import { once } from "node:events"
import { mkdirSync, mkdtempSync, rmSync } from "node:fs"
import { type IncomingHttpHeaders, request } from "node:http"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { differenceFromPage } from "../scripts/apiPage/differenceFromPage"
import { LIN } from "./members/ids"

/** In place of a bare token, for a request with headers of its own. */
type Sender = { token?: string; headers?: Record<string, string> }

type Answer = { status?: number; headers: IncomingHttpHeaders; body: ReturnType<typeof JSON.parse> }

/**
 * Runs the service for one Jest file and resets it to `quiet` before each test. It gets a process of its own, since
 * Jest's preset replaces fetch and streams with React Native's.
 */
export function runServiceForTests() {
  const folder = mkdtempSync(join(tmpdir(), "siltpath-"))
  const webDir = join(folder, "dist")
  let service: ChildProcess
  let url: string

  /** Rejects when the connection is lost; `chunks` holds what had come by then. */
  function send(
    method: string,
    path: string,
    body?: unknown,
    sender?: string | Sender,
    chunks: Buffer[] = [],
  ) {
    const { token, headers: ownHeaders }: Sender = typeof sender === "object" ? sender : { token: sender }
    return new Promise<Answer>((resolve, reject) => {
      // The length is counted in bytes, not characters: "青岛" is two characters but six bytes.
      const payload = body === undefined ? "" : JSON.stringify(body)
      const headers = {
        ...ownHeaders,
        "Content-Length": Buffer.byteLength(payload),
        ...(token && { Authorization: `Bearer ${token}` }),
      }
      const sent = request(url + path, { method, headers }, (response) => {
        response.on("data", (chunk) => chunks.push(chunk))
        response.on("error", reject)
        response.on("end", () => {
          const text = Buffer.concat(chunks).toString()
          const isJson = response.headers["content-type"]?.includes("json")
          const answer = isJson ? JSON.parse(text) : text
          // A refusal can also come with status 200 and `ok: false`; neither kind is compared.
          const isTaken = response.statusCode === 200 && answer?.ok !== false
          // A difference rejects the whole request, so a test fails on it even if it never looks
          // at the body.
          const difference = isJson && isTaken && differenceFromPage(method, path, answer)
          if (difference) reject(new Error(difference))
          else resolve({ status: response.statusCode, headers: response.headers, body: answer })
        })
      })
      sent.on("error", reject)
      sent.end(payload)
    })
  }

  async function reset(...scene: string[]) {
    const { status, body } = await send("POST", "/__service/reset", { scene })
    if (status !== 200) throw new Error(JSON.stringify(body))
  }

  /** A token for the member. */
  const signedIn = async (memberId = LIN): Promise<string> =>
    (await send("POST", "/__service/token", { memberId })).body.token

  beforeAll(async () => {
    mkdirSync(webDir)
    service = spawn(process.execPath, ["--import", "tsx", "service/main.ts"], {
      env: { ...process.env, PORT: "0", WEB_DIR: webDir },
      stdio: ["ignore", "pipe", "inherit"],
    })
    url = await new Promise((resolve, reject) => {
      service.on("exit", () => reject(new Error("The local service ended before it answered.")))
      service.stdout?.on("data", (text) => {
        const [, address] = String(text).match(/(http:\S+)\/web\//) ?? []
        if (address) resolve(address)
      })
    })
  }, 60_000)
  beforeEach(() => reset("quiet"))
  afterAll(async () => {
    // Listens before the kill, so that the exit can't be missed; the folder goes only after the
    // process has ended.
    const ended = once(service, "exit")
    service.kill()
    await ended
    rmSync(folder, { recursive: true })
  })

  // The address is a function because the hook sets `url` long after this return.
  return { send, reset, signedIn, webDir, serviceUrl: () => url }
}
