import { router } from "expo-router"
import { act, cleanup, fireEvent, renderRouter, screen } from "expo-router/testing-library"
import { Linking } from "react-native"
import { settings } from "@/core/settings"
import { fakeService, signInAs } from "@/testing/fakeService"
import { pass } from "@/testing/renderScreen"

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  cleanup()
  jest.useRealTimers()
})

test("on a phone the app leads from signing in to a first question, and then to where links say", async () => {
  settings.pushProjectId = "project"
  fakeService.answer({ "*": { ok: true } })
  const addListener = jest.spyOn(Linking, "addEventListener")
  const openLink = async (url: string) => {
    act(() => addListener.mock.calls[0]?.[1]({ url }))
    await pass(1_000)
  }

  const app = renderRouter("./routes")
  await pass(1_000)
  expect(app.getPathname()).toBe("/sign-in")
  void signInAs("lin")
  await pass(1_000)
  expect(app.getPathname()).toBe("/chat")
  expect(screen.getByDisplayValue("帮我在圈子里找几个值得认识的人")).toBeOnTheScreen()

  await openLink("siltpath://settings")
  expect(app.getPathname()).toBe("/settings")
  await openLink("siltpath://chat?seed=a%20b&autoSend=1")
  expect(screen.getByDisplayValue("a b")).toBeOnTheScreen()
  await openLink("siltpath://nowhere")
  expect(app.getPathname()).toBe("/chat")
  expect(fakeService.paths()).not.toContain("/api/chat")

  // A finger on a tab leaves it what the link has told it.
  act(() => router.navigate("/(tabs)/inbox?tab=match"))
  await pass(1_000)
  fireEvent(screen.getByRole("tab", { name: "收件" }), "pressIn")
  await pass(1_000)
  expect(app.getSearchParams()).toEqual({ tab: "match" })
}, 60_000)
