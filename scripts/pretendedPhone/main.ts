// Runs the Android app's release bundle without a phone, against the local service:
//
//     npx tsx scripts/pretendedPhone/main.ts app.bundle
//
// Fails on any exception, on a screen that stays empty, and on a start whose splash never goes.
import { execFileSync } from "node:child_process"
import { mkdtempSync, readFileSync, rmSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { setTimeout as pause } from "node:timers/promises"
import { Script } from "node:vm"
import { type ScreenAddress, screenAddresses } from "../../e2e/everyScreen/screenAddresses"
import type { issueToken } from "../../service/community"
import { SAMPLE_THREAD } from "../../service/features/messages/sampleIds"
import { LIN } from "../../service/members/ids"
import { startService } from "../../service/startService"
import type { Network } from "./expoFetch"
import type { PhoneState } from "./nativeModules"
import { type Phone, startPhone } from "./phone"

/** Far more than a page takes on a busy machine. */
const LONGEST_WAIT_MS = 120_000

/** Between a link and the page that it opens. Only to see each tab: a page's name says when it is there. */
const NAVIGATION_MS = 250

/** What a member's link to these opens is another screen. */
const LEADS_ELSEWHERE = [
  "(auth)/bind-phone",
  "(auth)/sign-in",
  "(share)/probe-answer",
  "+not-found",
  "bio-edit",
  "expedition/codes",
  "index",
  "onboarding",
]

const SCREENS = screenAddresses().filter(
  ({ route }) => !route.startsWith("dev/") && !LEADS_ELSEWHERE.includes(route),
)

/** What Gradle writes beside the bundle, by the same script. */
function settingsFor(serviceUrl: string): string {
  const folder = mkdtempSync(join(tmpdir(), "siltpath-settings-"))
  const script = join(process.cwd(), "node_modules/expo-constants/scripts/getAppConfig.js")
  try {
    const env: NodeJS.ProcessEnv = { ...process.env, NODE_ENV: "production", SILTPATH_API_BASE: serviceUrl }
    execFileSync(process.execPath, [script, process.cwd(), folder], { env })
    return readFileSync(join(folder, "app.config"), "utf8")
  } finally {
    rmSync(folder, { recursive: true })
  }
}

/** The local service, and nothing beyond it. `breaksOff` loses the connection in the middle of every answer. */
const networkTo =
  (serviceUrl: string, { breaksOff = false } = {}): Network =>
  async (url, init) => {
    if (!url.startsWith(serviceUrl)) throw new Error(`Unable to resolve host ${url}`)
    const response = await fetch(url, init)
    const body = new Uint8Array(await response.arrayBuffer())
    return { response, body: breaksOff ? body.slice(0, body.length / 2) : body }
  }

/** The secure store's record of a member who has signed in before. */
async function signedIn(serviceUrl: string): Promise<Record<string, string>> {
  const request = { method: "POST", body: JSON.stringify({ memberId: LIN }) }
  const answer = await fetch(`${serviceUrl}/__service/token`, request)
  const issued = (await answer.json()) as Awaited<ReturnType<typeof issueToken>>
  const { token, userId: id, name, email, school } = issued
  return { kq_session_auth_v2: JSON.stringify({ v: 2, token, user: { id, name, email, school } }) }
}

async function until(isSo: () => boolean, otherwise: () => string): Promise<void> {
  const endsAt = Date.now() + LONGEST_WAIT_MS
  while (!isSo()) {
    if (Date.now() > endsAt) throw new Error(otherwise())
    await pause(20)
  }
}

type Use = {
  /** The screen that the start leads to. */
  startsAt: string
  /** Opened one after the other by their links. */
  screens?: ScreenAddress[]
}

async function use(phone: Phone, { startsAt, screens = [] }: Use): Promise<void> {
  const isInFront = (route: string) => {
    const { page, texts } = phone.front()
    const name = route.startsWith("(tabs)") ? "(tabs)" : route
    return page === name && texts.length > 0 && !phone.isWaiting()
  }
  await until(
    () => !phone.isSplashUp(),
    () => "the splash never goes",
  )
  await until(
    () => isInFront(startsAt),
    () => `the start leads to "${phone.front().page}" and not to ${startsAt}, or stays empty`,
  )
  for (const { route, address } of screens) {
    phone.openLink(`siltpath://${address}`)
    await pause(NAVIGATION_MS)
    await until(
      () => isInFront(route),
      () => `${route} stays empty, or gives way to "${phone.front().page}"`,
    )
  }
}

async function findFaults(bundlePath: string): Promise<string[]> {
  const bundle = new Script(readFileSync(bundlePath, "utf8"), { filename: "app.bundle" })
  const { url } = await startService({ port: 0, webDir: "dist" })
  const settings = settingsFor(url)
  const secrets = await signedIn(url)
  const { webOrigin } = JSON.parse(settings).extra

  const uses: Record<string, Use & Partial<PhoneState> & { breaksOff?: boolean }> = {
    "a member": { secrets, startsAt: "(tabs)", screens: SCREENS },
    "a member whose answers break off": { secrets, breaksOff: true, startsAt: "(tabs)", screens: SCREENS },
    "a visitor": {
      startsAt: "(auth)/sign-in",
      screens: SCREENS.filter(({ route }) => /^\((auth|share)\)/.test(route)),
    },
    "a link that starts the app": {
      secrets,
      startLink: `${webOrigin}/web/undertow/post-1`,
      startsAt: "undertow/[id]",
    },
    "a notice that starts the app": {
      secrets,
      startNotice: { dmId: SAMPLE_THREAD },
      startsAt: "dm/[id]",
    },
  }
  const faults: string[] = []
  process.on("unhandledRejection", (error: Error) => {
    faults.push(`A promise failed that nobody waits for: ${error?.stack ?? error}`)
  })
  await Promise.all(
    Object.entries(uses).map(async ([name, { breaksOff, ...wanted }]) => {
      const phone = startPhone(bundle, { settings, ...wanted }, networkTo(url, { breaksOff }))
      await use(phone, wanted).catch(({ message }) => phone.faults.push(message))
      faults.push(...phone.faults.map((fault) => `${name}: ${fault}`))
    }),
  )
  return [...new Set(faults)]
}

findFaults(process.argv[2] ?? "").then(
  (faults) => {
    for (const fault of faults) console.error(fault)
    // The phones are still on.
    process.exit(faults.length > 0 ? 1 : 0)
  },
  (error) => {
    console.error(error)
    process.exit(1)
  },
)
