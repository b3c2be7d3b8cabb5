/*
 * Drives the gala's web view from the native side: the tests send the events that the phone would
 * send and look at the overlays, the app's address and the commands given back. `open` mounts the
 * surface and starts a load, `emit` sends an event, `post` a message of the page, and `pass` lets
 * time go by. The library's own code runs in between, with only its native parts mocked.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { BackHandler, Linking, Platform } from "react-native"
import { PICTURE_TAKEN } from "@/core/appAround"
import { inboxQuery } from "@/core/queries/inbox"
import { session } from "@/core/session/session"
import { queryClient } from "@/shell/queryClient"
import { pass, renderScreen } from "@/testing/renderScreen"
import { GALA_WEB_ORIGIN } from "./documents"
import { GalaNativeSurface } from "./GalaNativeSurface"
import { GALA_NATIVE_READY_PROBE_SCRIPT } from "./usePageLoad"

// Answers as if the member had saved the event, which leads to the message of success.
jest.mock("expo-calendar/legacy", () => ({
  createEventInCalendarAsync: async () => ({ action: "saved" }),
}))

/**
 * These are the very mocks that the library calls, so its reloads, injected scripts and answers to
 * navigations can be read from them.
 */
const { Commands } = jest.requireMock("react-native-webview/lib/RNCWebViewNativeComponent")
const nativeModule = jest.requireMock("react-native-webview/lib/NativeRNCWebViewModule").default

const PAGE = `${GALA_WEB_ORIGIN}/web/gala`
const LOADING = "正在加载最新专题…"
const openURL = jest.mocked(Linking.openURL)

/**
 * Looked up anew each time, because a sign-out or a retry mounts another web view.
 */
const view = () => screen.getByTestId("gala-native-web-surface")

/** As the native half would, so that the library's own handling lies between. */
const emit = (name: string, fields: object = {}) =>
  act(() =>
    view().props[name]({
      nativeEvent: { url: PAGE, ...fields },
      persist() {},
      preventDefault() {},
      // The library asks this after a load error; true keeps it from putting up its own error
      // view.
      isDefaultPrevented: () => true,
    }),
  )
/**
 * `url` is the address of the page that sends, which a test can change to speak as another site.
 */
const post = (type: string, url = PAGE, fields = {}) =>
  emit("onMessage", { url, data: JSON.stringify({ type, ...fields }) })

/**
 * The web view is there only once the token has been read and the script built, hence the wait.
 * Clearing the mocks also drops the calls of an earlier `open` in the same test, on which the
 * reload test relies.
 */
async function open(focus?: string, via?: string) {
  const app = await renderScreen(<GalaNativeSurface focus={focus} via={via} />)
  await screen.findByText(LOADING)
  jest.clearAllMocks()
  openURL.mockResolvedValue(true)
  await emit("onLoadingStart")
  return app
}

test("the page gets the member's token, and after a sign-out loads afresh without it", async () => {
  await open("bottle")
  const token = (await session.getToken())!
  expect(view().props.newSource.uri).toBe(`${PAGE}?focus=bottle`)
  expect(view().props.injectedJavaScriptBeforeContentLoaded).toContain(token)
  await post("kq-gala-page-ready")
  expect(screen.queryByText(LOADING)).toBeNull()

  // Another user makes the built script stale, so the web view is unmounted until a new script is
  // ready; the second wait is for that.
  await act(() => session.signOut())
  await screen.findByText(LOADING)
  expect(view().props.injectedJavaScript).not.toContain(token)
})

test("the page is told by whose ticket the app was opened", async () => {
  await open("bottle", "42")
  // The serial is brought to three digits, "42" to "042". "all" is no serial, so its parameter is
  // left out.
  expect(view().props.newSource.uri).toBe(`${PAGE}?focus=bottle&via=042`)
  await open(undefined, "all")
  expect(view().props.newSource.uri).toBe(PAGE)
})

test("a change of address within the page covers nothing", async () => {
  await open()
  await post("kq-gala-page-ready")
  // A start event with `loading: false` reports a new address without a new document.
  await emit("onLoadingStart", { loading: false })
  expect(screen.queryByText(LOADING)).toBeNull()
  await emit("onLoadingStart", { loading: true })
  expect(screen.getByText(LOADING)).toBeTruthy()
})

test("the app opens what leaves the page, as it would a link, and saves what the page can't", async () => {
  const app = await open()
  await post("kq-gala-save-picture", PAGE, { png: "data:image/png;base64,AA" })
  expect(Commands.injectJavaScript.mock.lastCall[1]).toContain(PICTURE_TAKEN)
  await screen.findByText("海报已保存到相册 ✓")
  await post("kq-gala-add-to-calendar")
  await screen.findByText("已加入系统日历 ✓")

  // The origin must be followed by a slash or by nothing, so this sender isn't the gala. The next
  // message has the right sender, but its address begins with two slashes and names another host.
  // Neither moves the app.
  await post("kq-gala-open", `${GALA_WEB_ORIGIN}.evil.example/`, { address: "/dm/c1" })
  await post("kq-gala-open", PAGE, { address: "//evil.example/" })
  expect(app.address()).toBe("/")
  const { queryKey } = inboxQuery()
  // Only a query with data in the cache has a state that can be seen to turn invalid.
  queryClient.setQueryData(queryKey, { incoming: [], outgoing: [], sys: [] })
  await post("kq-gala-open", PAGE, { address: "/dm/c1?draft=%E4%BD%A0%E5%A5%BD&autoSend=1" })
  expect(app.address()).toBe("/dm/c1?draft=你好")
  // The page may have sent or answered an invitation.
  expect(queryClient.getQueryState(queryKey)?.isInvalidated).toBe(true)
})

test.each([
  ["约周屿吃饭", "only written"],
  ["秘书，给我看看我约的时间定了没有", "asked"],
])("of the page's questions to the captain, %s is %s", async (seed, outcome) => {
  const app = await open()
  // Both questions ask to be sent at once, so the outcome hangs on their words alone.
  await post("kq-gala-open", PAGE, { address: `/chat?${new URLSearchParams({ seed, autoSend: "1" })}` })
  expect(app.address()).toMatch(/^\/chat\?/)
  expect(app.address().includes("autoSend=1")).toBe(outcome === "asked")
})

test("a page whose session was refused leads to signing in, also while the app still holds it", async () => {
  const app = await open()
  await post("kq-gala-open", PAGE, { address: "/(auth)/sign-in?tab=roster&returnTo=%2Fgala" })
  // Gives the sign-out time to end. The group "(auth)" is part of the route but not of the
  // address, which therefore begins with "/sign-in".
  await pass(10)
  expect(await session.getToken()).toBeNull()
  expect(app.address()).toMatch(/^\/sign-in/)
})

test("a load that ends unreported is reloaded once, the script first; a report in time prevents that", async () => {
  await open()
  await emit("onLoadingFinish")
  // Half a second after the end of a silent load the script is injected again and the page
  // reloaded. The second silent load brings no further reload, and the wait ends without a report.
  await pass(500)
  expect(Commands.injectJavaScript.mock.lastCall[1]).toBe(view().props.injectedJavaScript)
  expect(Commands.reload).toHaveBeenCalledTimes(1)
  await emit("onLoadingStart")
  await emit("onLoadingFinish")
  await pass(1_000)
  expect(Commands.reload).toHaveBeenCalledTimes(1)
  expect(screen.queryByText(LOADING)).toBeNull()

  await open()
  await emit("onLoadingFinish")
  await post("kq-gala-page-ready")
  await pass(1_000)
  expect(Commands.reload).not.toHaveBeenCalled()
})

test("a silent page is probed for 20 s from its last start; only its own late report takes the failure away", async () => {
  await open()
  await pass(15_000)
  expect(Commands.injectJavaScript.mock.lastCall[1]).toBe(GALA_NATIVE_READY_PROBE_SCRIPT)
  // A new start sets the 20 s going again: 19 s later, 34 s after the opening, the page is still
  // waited for. One second more brings the failure and ends the probing.
  await emit("onLoadingStart")
  await pass(19_000)
  expect(screen.getByText(LOADING)).toBeTruthy()
  await pass(1_000)
  Commands.injectJavaScript.mockClear()
  await pass(2_000)
  expect(Commands.injectJavaScript).not.toHaveBeenCalled()

  // Neither a report from another origin nor a message that isn't JSON may lift the failure.
  await post("kq-gala-page-ready", `${GALA_WEB_ORIGIN}.evil.example/`)
  await emit("onMessage", { data: "{" })
  expect(screen.getByText(/^连接时间过长/)).toBeTruthy()
  await post("kq-gala-page-ready")
  expect(screen.queryByTestId("gala-native-load-error")).toBeNull()
})

test("a failure outlasts the automatic reload, and the member's retry earns another", async () => {
  await open()
  await emit("onLoadingError", { description: "" })
  expect(screen.getByText("页面加载失败")).toBeTruthy()
  await pass(500)
  await emit("onLoadingStart")
  await emit("onHttpError", { statusCode: 503 })
  // The end of a load follows a failed one too, and must not uncover the page.
  await emit("onLoadingFinish")
  await pass(1_000)
  expect(screen.getByText("页面暂时不可用（503）")).toBeTruthy()
  expect(Commands.reload).toHaveBeenCalledTimes(1)

  // The retry mounts a new page by its `key`, and with it a fresh allowance of one automatic
  // reload: the count goes from 1 to 2.
  fireEvent.press(screen.getByLabelText("重新加载rezo专题"))
  await screen.findByText(LOADING)
  await emit("onLoadingFinish")
  await pass(500)
  expect(Commands.reload).toHaveBeenCalledTimes(2)
})

test("each navigation loads inside, opens outside or goes nowhere", async () => {
  await open()
  const cases = {
    [`${GALA_WEB_ORIGIN}/web/dm/1`]: "inside",
    [GALA_WEB_ORIGIN]: "inside",
    "about:blank": "inside",
    [`blob:${GALA_WEB_ORIGIN}/1`]: "inside",
    "data:image/png;base64,AA": "inside",
    [`${GALA_WEB_ORIGIN}.evil.example/`]: "outside",
    "HTTP://other.example": "outside",
    "tel:12000000001": "outside",
    "intent://scan#Intent;end": "nowhere",
    "javascript:alert(1)": "nowhere",
    "data:text/html,hello": "nowhere",
  }
  const found: Record<string, string> = {}
  for (const url of Object.keys(cases)) {
    openURL.mockClear()
    await emit("onShouldStartLoadWithRequest", { url, lockIdentifier: 1 })
    // Lets what the navigation has set off finish before the mocks are read.
    await pass(0)
    const refused = openURL.mock.calls.length > 0 ? "outside" : "nowhere"
    // The first argument is the answer given to the native side: true loads the address in the web
    // view. After a refusal, a call of `openURL` tells "outside" from "nowhere".
    found[url] = nativeModule.shouldStartLoadWithLockIdentifier.mock.lastCall[0] ? "inside" : refused
  }
  expect(found).toEqual(cases)
  // The library itself would ask this for an address that its origin list refuses; that it doesn't
  // shows that the decision lies with `admitNavigation`.
  expect(Linking.canOpenURL).not.toHaveBeenCalled()
})

test.each([
  [25, "com.android.chrome"],
  [26, "com.google.android.webview"],
])("an old engine on API level %i is updated as %s, on the web without a store", async (level, engine) => {
  await open()
  jest.spyOn(Platform, "Version", "get").mockReturnValue(level)
  // The first address, the store's app, fails once; the next call succeeds and goes to the store's
  // web page.
  openURL.mockRejectedValueOnce(new Error("No store"))
  await post("kq-gala-engine-unsupported")
  fireEvent.press(screen.getByText("去更新"))
  await pass(0)
  expect(openURL.mock.calls.flat()).toEqual([
    `market://details?id=${engine}`,
    expect.stringContaining(`/store/apps/details?id=${engine}`),
  ])
})

test("the back key is the web view's only while that has a page to go back to", async () => {
  await open()
  const remove = jest.fn()
  const listen = jest.spyOn(BackHandler, "addEventListener").mockReturnValue({ remove })
  await emit("onLoadingFinish", { canGoBack: true })
  // Calls the registered listener as a key press would; true tells the system that the press has
  // been dealt with.
  expect(listen.mock.lastCall![1]({ type: "hardwareBackPress", timeStamp: 0 })).toBe(true)
  expect(Commands.goBack).toHaveBeenCalledTimes(1)
  // With no page to go back to, the listener is removed and the key returns to the app.
  await emit("onLoadingFinish", { canGoBack: false })
  expect(remove).toHaveBeenCalledTimes(1)
})
