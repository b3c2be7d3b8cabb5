/*
 * Runs the gala page in a browser dressed up as an app's web view and checks what the two hand
 * each other. A fake bridge collects in window.posted whatever the page sends to the app, and the
 * tests compare that list whole, so a message too many fails as surely as a missing one. In most
 * tests linsScript sets the cookie and builds the sign-in script, load plants the scripts and
 * opens the address, and passGate lets the test in. The cookie and the scripts have to be there
 * before the page is opened.
 */
import type { Page } from "@playwright/test"
import { galaNativeAuthScript, galaReadyProbeScript } from "@/features/gala/webView/handOver"
import { SESSION_COOKIE } from "../../service/http/session"
import { expect, LIN, test } from "../support/app"
import type { ServiceControls } from "../support/controls"
import { nameOnWall, passGate, reloadGala } from "./guests"

const READY = { type: "kq-gala-page-ready" }
/**
 * The localStorage key under which the page keeps its session. Null from storedSession means that
 * no session is stored.
 */
const SESSION = "kq_ss_kq_session_auth_v2"

/**
 * Real bridge messages are text, so this one parses each as JSON and the tests can compare
 * objects. The list starts empty again with each document that loads.
 */
const FAKE_BRIDGE = `window.posted = []
  window.ReactNativeWebView = { postMessage: (text) => window.posted.push(JSON.parse(text)) }`

/**
 * A copy of the list as it stands at this moment. Messages that may still be on their way need a
 * poll around it.
 */
const posted = (page: Page) => page.evaluate("window.posted")
const storedSession = (page: Page) => page.evaluate((key) => localStorage.getItem(key), SESSION)
/** Only Lin, signed in, is offered this. */
const askForCoffee = (page: Page) => page.getByRole("button", { name: "约 连映雪 喝咖啡" })

/** Loads the page as the web view would, with the bridge and these scripts before the page's own. */
async function load(page: Page, address: string, ...scripts: string[]) {
  // Joined into one script, because separate init scripts have no promised order: the bridge must
  // exist before the later ones run, and an engine must be altered before the sign-in script meets
  // it. The semicolon keeps a script without one at its end from running into the next.
  await page.addInitScript([FAKE_BRIDGE, ...scripts].join(";\n"))
  // Init scripts take effect only on navigations that come after they were added.
  await page.goto(address)
}

/** The app's sign-in has put its cookie into the store that it shares with the web view. */
async function linsScript(page: Page, service: ServiceControls) {
  // The same token goes into the cookie and into the script, so both speak for one session.
  const { token, userId, name, email, school } = await service.token(LIN)
  await page.context().addCookies([{ name: SESSION_COOKIE, value: token, url: service.url }])
  return galaNativeAuthScript(token, { id: userId, name, email, school }, service.url)
}

// The calendar test resets once more to an earlier scene; the others stay in this one.
test.beforeEach(({ service }) => service.reset("gala-after"))

test("the page starts signed in, whole, and reports once, also without what Chromium 80 lacks", async ({
  openApp,
  service,
}) => {
  // Nobody is named here, so the browser starts signed out and the button for Lin can only come
  // from the hand-over.
  const page = await openApp()
  const script = await linsScript(page, service)
  // Takes the newer methods away before the page's own code runs, so the page has to manage
  // without them or bring its own. Answering false from CSS.supports and overriding aspect-ratio
  // with !important does the same for styles: boxes must get their shape in another way.
  const olderEngine = `delete Object.hasOwn; delete Crypto.prototype.randomUUID; delete window.structuredClone
    for (const name of ["at", "findLast", "findLastIndex", "toSorted", "toReversed"]) delete Array.prototype[name]
    for (const name of ["at", "replaceAll"]) delete String.prototype[name]
    CSS.supports = () => false
    const shapeless = new CSSStyleSheet()
    shapeless.replaceSync("* { aspect-ratio: auto !important }")
    document.adoptedStyleSheets = [shapeless]`
  await load(page, `${service.url}/web/gala`, olderEngine, script)
  await passGate(page)
  const title = await page.getByRole("heading", { level: 1 }).boundingBox()
  // With aspect-ratio out of play the heading must still keep its proportions. A width of 300 asks
  // for a height of 51.2, give or take half a pixel.
  expect(title?.height).toBeCloseTo((138 / 809) * (title?.width ?? 0), 0)
  await askForCoffee(page).click()
  await expect(page.getByText("已发出 · 对方接受后自动开私聊")).toBeVisible()

  // A second run of the same script must not report again, so the list still holds one message.
  // The probe below is what asks for a further report.
  await page.evaluate(script)
  expect(await posted(page)).toEqual([READY])
  await page.evaluate(galaReadyProbeScript(service.url))
  expect(await posted(page)).toEqual([READY, READY])
})

test("a script that comes after the page has drawn still signs it in", async ({ openApp, service }) => {
  const page = await openApp()
  const script = await linsScript(page, service)
  // The cookie is already set but no script is planted. That the button is absent below shows that
  // the cookie alone signs nobody in.
  await load(page, `${service.url}/web/gala`)
  await passGate(page)
  await expect(nameOnWall(page, "林舟")).toBeVisible()
  await expect(askForCoffee(page)).toHaveCount(0)
  // While the page is signed out even a direct question gets no report.
  await page.evaluate(galaReadyProbeScript(service.url))
  expect(await posted(page)).toEqual([])

  await page.evaluate(script)
  await expect(askForCoffee(page)).toBeVisible()
})

test("a signed-out app clears the page's session once, and spares a sign-in made inside it", async ({
  openApp,
  service,
}) => {
  // Starts with Lin's session in the browser, so that the script without a token has something to
  // clear.
  const page = await openApp({ as: LIN })
  const script = galaNativeAuthScript(null, null, service.url)
  await load(page, `${service.url}/web/gala`, script)
  await passGate(page)
  await expect(page.getByRole("button", { name: "我还没上船 · 去登录" }).first()).toBeVisible()
  expect(await storedSession(page)).toBeNull()

  // Stands for a sign-in made in the page itself. The init script runs again with the reload and
  // still carries no token, yet this session has to survive it.
  await page.evaluate((records) => Object.assign(localStorage, records), await service.sessionRecords(LIN))
  await reloadGala(page)
  await expect(askForCoffee(page)).toBeVisible()
})

test("neither another origin nor Chrome 79 gets the token", async ({ openApp, service }) => {
  const foreign = await openApp()
  // Answered by the test itself, so the host need not exist. The body is empty, which means that
  // anything stored or posted there would come from the script.
  await foreign.route("http://elsewhere.example/", (route) =>
    route.fulfill({ contentType: "text/html", body: "" }),
  )
  await load(foreign, "http://elsewhere.example/", await linsScript(foreign, service))
  expect(await foreign.evaluate("localStorage.length")).toBe(0)
  expect(await posted(foreign)).toEqual([])

  const old = await openApp()
  const userAgent = "Mozilla/5.0 (Linux; Android 9; wv) Chrome/79.0.3945.136 Mobile Safari/537.36"
  // An own property on navigator hides the inherited one. Only the name of the engine is old, so
  // what is tested is the check of the version and not a missing feature.
  const asOldEngine = `Object.defineProperty(navigator, "userAgent", { value: "${userAgent}" })`
  await load(old, `${service.url}/web/gala`, asOldEngine, await linsScript(old, service))
  await old.evaluate(galaReadyProbeScript(service.url))
  // The script and the probe have both run by now, and together they leave a single message, which
  // carries the user agent for the app to see.
  expect(await posted(old)).toEqual([{ type: "kq-gala-engine-unsupported", userAgent }])
  expect(await storedSession(old)).toBeNull()
})

test("what a web view can't do is left to the app: saving, the calendar, and every way off the page", async ({
  openApp,
  service,
}) => {
  // Replaces the scene set before each test, because saving the date belongs to the days before
  // the gala.
  await service.reset("gala-before")
  const page = await openApp()
  const script = await linsScript(page, service)
  // With the clipboard refusing, the page must fall back on copying from a focused field. The
  // listener notes that field's value at the moment of the copy.
  const refusing = `navigator.clipboard.writeText = () => Promise.reject(new Error("Refused"))
    document.addEventListener("copy", () => { window.copied = document.activeElement.value })`
  await load(page, `${service.url}/web/gala`, refusing, script)
  await passGate(page)
  const requests = async () => (await posted(page)) as { type: string; address?: string; png?: string }[]
  // The list only grows and begins with the page's report, so each step polls for the newest
  // message.
  const lastRequest = async () => (await requests()).at(-1)

  await page.getByText("加入日历").click()
  await expect.poll(lastRequest).toEqual({ type: "kq-gala-add-to-calendar" })
  // The page must not claim a download that it left to the app.
  await expect(page.getByText("日历文件已下载 ✓")).toHaveCount(0)

  await nameOnWall(page, "林舟").click()
  await page.getByRole("button", { name: "确认我是 林舟，点亮这个名字" }).click()
  await page.getByRole("button", { name: "先不挑，直接点亮" }).click()
  await page.getByRole("button", { name: /^发到群里：/ }).click()
  await expect(page.getByText("活动群消息已复制，去粘贴发送即可 ✓").first()).toBeVisible()
  expect(await page.evaluate("window.copied")).toContain("/web/gala?via=")

  // An app that doesn't know the request says nothing.
  await page.getByRole("button", { name: "保存到相册" }).click()
  // The picture travels inside the message as a data URL. The bridge never answers, so the page
  // has to offer the screenshot hint on its own.
  await expect.poll(async () => (await lastRequest())?.png).toMatch(/^data:image\/png;base64,/)
  await expect(page.getByText("截屏保存")).toBeVisible()

  await page.getByRole("button", { name: "答一问：答今日一问" }).click()
  await expect.poll(lastRequest).toEqual({ type: "kq-gala-open", address: "/(tabs)/chat?focus=probe" })
  await page.getByRole("button", { name: "返回" }).first().click()
  await expect.poll(lastRequest).toEqual({ type: "kq-gala-leave" })
  // Both ways off the page were only posted as requests: the web view itself has not moved.
  await expect(page).toHaveURL(/\/web\/gala$/)
})
