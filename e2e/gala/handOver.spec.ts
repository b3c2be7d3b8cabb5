import type { Page } from "@playwright/test"
import { galaNativeAuthScript, galaReadyProbeScript } from "@/features/gala/webView/handOver"
import { SESSION_COOKIE } from "../../service/http/session"
import { expect, LIN, test } from "../support/app"
import type { ServiceControls } from "../support/controls"
import { nameOnWall, passGate, reloadGala } from "./guests"

const READY = { type: "kq-gala-page-ready" }
const SESSION = "kq_ss_kq_session_auth_v2"

const FAKE_BRIDGE = `window.posted = []
  window.ReactNativeWebView = { postMessage: (text) => window.posted.push(JSON.parse(text)) }`

const posted = (page: Page) => page.evaluate("window.posted")
const storedSession = (page: Page) => page.evaluate((key) => localStorage.getItem(key), SESSION)
/** Only Lin, signed in, is offered this. */
const askForCoffee = (page: Page) => page.getByRole("button", { name: "约 连映雪 喝咖啡" })

/** Loads the page as the web view would, with the bridge and these scripts before the page's own. */
async function load(page: Page, address: string, ...scripts: string[]) {
  await page.addInitScript([FAKE_BRIDGE, ...scripts].join(";\n"))
  await page.goto(address)
}

/** The app's sign-in has put its cookie into the store that it shares with the web view. */
async function linsScript(page: Page, service: ServiceControls) {
  const { token, userId, name, email, school } = await service.token(LIN)
  await page.context().addCookies([{ name: SESSION_COOKIE, value: token, url: service.url }])
  return galaNativeAuthScript(token, { id: userId, name, email, school }, service.url)
}

test.beforeEach(({ service }) => service.reset("gala-after"))

test("the page starts signed in and reports once, also without the built-ins that Chromium 80 lacks", async ({
  openApp,
  service,
}) => {
  const page = await openApp()
  const script = await linsScript(page, service)
  const olderEngine = `delete Object.hasOwn; delete Crypto.prototype.randomUUID; delete window.structuredClone
    for (const name of ["at", "findLast", "findLastIndex", "toSorted", "toReversed"]) delete Array.prototype[name]
    for (const name of ["at", "replaceAll"]) delete String.prototype[name]`
  await load(page, `${service.url}/web/gala`, olderEngine, script)
  await passGate(page)
  await askForCoffee(page).click()
  await expect(page.getByText("已发出 · 对方接受后自动开私聊")).toBeVisible()

  await page.evaluate(script)
  expect(await posted(page)).toEqual([READY])
  await page.evaluate(galaReadyProbeScript(service.url))
  expect(await posted(page)).toEqual([READY, READY])
})

test("a script that comes after the page has drawn still signs it in", async ({ openApp, service }) => {
  const page = await openApp()
  const script = await linsScript(page, service)
  await load(page, `${service.url}/web/gala`)
  await passGate(page)
  await expect(nameOnWall(page, "林舟")).toBeVisible()
  await expect(askForCoffee(page)).toHaveCount(0)
  await page.evaluate(galaReadyProbeScript(service.url))
  expect(await posted(page)).toEqual([])

  await page.evaluate(script)
  await expect(askForCoffee(page)).toBeVisible()
})

test("a signed-out app clears the page's session once, and spares a sign-in made inside it", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  const script = galaNativeAuthScript(null, null, service.url)
  await load(page, `${service.url}/web/gala`, script)
  await passGate(page)
  await expect(page.getByRole("button", { name: "我还没上船 · 去登录" }).first()).toBeVisible()
  expect(await storedSession(page)).toBeNull()

  await page.evaluate((records) => Object.assign(localStorage, records), await service.sessionRecords(LIN))
  await reloadGala(page)
  await expect(askForCoffee(page)).toBeVisible()
})

test("neither another origin nor Chrome 79 gets the token", async ({ openApp, service }) => {
  const foreign = await openApp()
  await foreign.route("http://elsewhere.example/", (route) =>
    route.fulfill({ contentType: "text/html", body: "" }),
  )
  await load(foreign, "http://elsewhere.example/", await linsScript(foreign, service))
  expect(await foreign.evaluate("localStorage.length")).toBe(0)
  expect(await posted(foreign)).toEqual([])

  const old = await openApp()
  const userAgent = "Mozilla/5.0 (Linux; Android 9; wv) Chrome/79.0.3945.136 Mobile Safari/537.36"
  const asOldEngine = `Object.defineProperty(navigator, "userAgent", { value: "${userAgent}" })`
  await load(old, `${service.url}/web/gala`, asOldEngine, await linsScript(old, service))
  await old.evaluate(galaReadyProbeScript(service.url))
  expect(await posted(old)).toEqual([{ type: "kq-gala-engine-unsupported", userAgent }])
  expect(await storedSession(old)).toBeNull()
})
