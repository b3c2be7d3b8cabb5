import { type BrowserContext, test as base, expect, type Page } from "@playwright/test"
import { SESSION_COOKIE } from "../../service/http/session"
import { startService } from "../../service/startService"
import { createControls, type ServiceControls } from "./controls"
import { watchForProblems } from "./problems"
import { requestsUnderWay } from "./requestsUnderWay"

/** How many times slower than this machine the pages run: `SLOWED=4` brings out tests that read or press too soon. */
const SLOWED = Number(process.env.SLOWED ?? 1)
const SLOW_ANSWER_MS = 150

async function slowDown(page: Page): Promise<void> {
  const context = page.context()
  const devTools = await context.newCDPSession(page)
  const slowNetwork = (offline: boolean) =>
    devTools.send("Network.emulateNetworkConditions", {
      offline,
      latency: SLOW_ANSWER_MS,
      downloadThroughput: -1,
      uploadThroughput: -1,
    })
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: SLOWED })
  await slowNetwork(false)
  // A slow connection would otherwise outlast the going offline.
  const setOffline = context.setOffline.bind(context)
  context.setOffline = async (offline) => {
    await setOffline(offline)
    await slowNetwork(offline)
  }
}

type OpenOptions = {
  /** The member who is signed in already; a visitor without. */
  as?: string
  language?: "zh" | "en"
  /** The step in which all texts are enlarged. */
  textSize?: "normal" | "large" | "xl"
  /** Where the device is; in Beijing without. */
  timezoneId?: string
  /** Below /web. */
  path?: string
  /** Opens the app for the first time on this device. */
  isFirstRun?: boolean
  /** What else the browser holds before the app starts, by key. */
  stored?: Record<string, string>
  /** Gets the page while it is still empty. */
  prepare?: (page: Page) => Promise<unknown>
}

type Fixtures = {
  service: ServiceControls
  /** What went wrong in the test's browsers. The test fails unless each line is one that it expects. */
  problems: { found: string[]; expected: RegExp[] }
  /** Says that the test causes a problem on purpose, as `expectProblem(/error boundary/)`; it must then occur. */
  expectProblem: (pattern: RegExp) => void
  /** Opens the app in a browser of its own, so that two members never share a store. */
  openApp: (options?: OpenOptions) => Promise<Page>
}

export const test = base.extend<Fixtures, { serviceUrl: string }>({
  serviceUrl: [
    // biome-ignore lint/correctness/noEmptyPattern: the test runner reads the fixtures' names from the pattern.
    async ({}, use) => {
      const { url, close } = await startService({ port: 0, webDir: process.env.WEB_DIR || "dist" })
      await use(url)
      await close()
    },
    { scope: "worker" },
  ],

  service: async ({ serviceUrl }, use) => {
    const controls = createControls(serviceUrl)
    await controls.reset()
    await use(controls)
  },

  // biome-ignore lint/correctness/noEmptyPattern: as above.
  problems: async ({}, use) => {
    const found: string[] = []
    const expected: RegExp[] = []
    await use({ found, expected })
    const unexpected = found.filter((problem) => !expected.some((pattern) => pattern.test(problem)))
    const missing = expected.filter((pattern) => !found.some((problem) => pattern.test(problem)))
    expect([...new Set(unexpected)], "problems in the browser").toEqual([])
    expect(missing, "expected problems that never occurred").toEqual([])
  },

  expectProblem: ({ problems }, use) => use((pattern) => void problems.expected.push(pattern)),

  openApp: async ({ browser, service, contextOptions, problems }, use) => {
    const contexts: BrowserContext[] = []
    await use(
      async ({
        as,
        language = "zh",
        textSize,
        timezoneId,
        path = "",
        isFirstRun = false,
        stored,
        prepare,
      } = {}) => {
        const context = await browser.newContext({ ...contextOptions, ...(timezoneId && { timezoneId }) })
        contexts.push(context)
        watchForProblems(context, (problem) => problems.found.push(problem))
        const records: Record<string, string> = { ...stored, "kq_fast_siltpath:kq_locale_v1": language }
        if (textSize) records["kq_fast_siltpath:kq_text_scale_v1"] = textSize
        if (!isFirstRun) records["kq_fast_siltpath:kq_welcomed_v2"] = "1"
        if (as) {
          Object.assign(records, await service.sessionRecords(as))
          const { token } = JSON.parse(records.kq_ss_kq_session_auth_v2 ?? "")
          await context.addCookies([{ name: SESSION_COOKIE, value: token, url: service.url, httpOnly: true }])
        }
        await context.addInitScript((entries) => {
          if (location.href === "about:blank") return // A page has no storage before it is opened.
          if (window.name) return // A reload keeps what the app has stored since.
          for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value)
          window.name = "prepared"
        }, records)
        const page = await context.newPage()
        requestsUnderWay(page)
        if (SLOWED > 1) await slowDown(page)
        await prepare?.(page)
        await page.goto(`${service.url}/web/${path}`)
        // However long the app takes to start, a test's first look has its full time.
        await page.locator("#splash").waitFor({ state: "detached" })
        return page
      },
    )
    await Promise.all(contexts.map((context) => context.close()))
  },
})

export { expect } from "@playwright/test"
export { LIN, XU } from "../../service/members/ids"
