/*
 * Tests the lamp through its visible texts: what is remembered for which member, how a match leads
 * on, and what a failure says. The store is emptied before each test, since a lamp left lit there
 * would hide the button.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { storage } from "@/core/stores/storage"
import { lostConnection, status } from "@/testing/fakeService"
import { renderScreen } from "@/testing/renderScreen"
import { GalaSpark } from "./GalaSpark"

const LIGHT = "POST /api/glow/light"
const onConversation = jest.fn()
const lamp = <GalaSpark userId="zhou" name="周屿" opener="最近在忙什么？" onConversation={onConversation} />

const light = () => fireEvent.press(screen.getByText("悄悄点个灯"))

beforeEach(() => storage.clearAll())
// Takes the throwing spy off the store again, so that it can't reach a later test.
afterEach(() => jest.restoreAllMocks())

test("a lit lamp is remembered for its member, and hidden from the next one on the device", async () => {
  await renderScreen(lamp, { answers: { [LIGHT]: { ok: true } } })
  light()
  await screen.findByText(/^灯已点上/)
  // Rendered anew without a scripted answer, so the waiting text has to come from the store.
  await renderScreen(lamp)
  expect(screen.getByText("已点灯 · 等 TA")).toBeOnTheScreen()

  // The same device and store, but another member, who must find the lamp unlit.
  await renderScreen(lamp, { as: "xu" })
  expect(screen.getByText("悄悄点个灯")).toBeOnTheScreen()
})

test("a match leads into its conversation although the ledger can't be written", async () => {
  await renderScreen(lamp, { answers: { [LIGHT]: { ok: true, mutual: true, convId: "c1" } } })
  // Set after rendering, so that just the writing that follows the press fails. The match then has
  // to come from the answer itself.
  jest.spyOn(storage, "setOrThrow").mockImplementation(() => {
    throw new Error("The store is full")
  })
  light()
  fireEvent.press(await screen.findByText("去聊"))
  expect(onConversation).toHaveBeenCalledWith("c1", "最近在忙什么？")
})

test.each([
  [status(401), "登录态过期了，重新登录再试"],
  [status(409), "这个请求没被接受，稍后重试"],
  [{ ok: false }, "出了点问题，稍后重试"],
  [lostConnection, /^没能连上专场/],
])("a light that fails (%#) says why, and can be tried again", async (answer, words) => {
  await renderScreen(lamp, { answers: { [LIGHT]: answer } })
  light()
  await screen.findByText(words)
  // A lamp that stayed busy or disabled after a failure could not be lit again.
  expect(screen.getByRole("button")).toBeEnabled()
})
