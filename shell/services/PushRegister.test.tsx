/*
 * Runs PushRegister in a small router, behind the identity guard and the start-up routing, and
 * checks which page a notice opens. A tap reaches it in three ways: through the listener of
 * expo-notifications, as the last response read at the start, or as an event of JPush. The helpers
 * take the listeners that the app has registered out of the mocks and call them by hand, so the
 * app must be open before a tap is told. The sign-in is shared by the whole file.
 */
import { addNotificationResponseReceivedListener, getLastNotificationResponse } from "expo-notifications"
import { Stack, Tabs } from "expo-router"
import { act, renderRouter } from "expo-router/testing-library"
import JPush from "jpush-react-native"
import { NativeModules } from "react-native"
import { InviteAuthProvider } from "@/core/session/InviteAuthProvider"
import { settings } from "@/core/settings"
import { fakeService, signInAs } from "@/testing/fakeService"
import { useFollowPlace } from "@/ui/navigation"
import { IdentityGuard } from "../IdentityGuard"
import { markWelcomed } from "../startUp/firstRun"
import { StartUpRouting } from "../startUp/StartUpRouting"
import { PushRegister } from "./PushRegister"

function Pages() {
  useFollowPlace()
  return <Stack />
}

const Page = () => null

const ROUTES = {
  _layout: () => (
    <InviteAuthProvider>
      <IdentityGuard>
        <StartUpRouting />
        <PushRegister />
        <Pages />
      </IdentityGuard>
    </InviteAuthProvider>
  ),
  index: Page,
  "(tabs)/_layout": () => <Tabs />,
  "(tabs)/chat": Page,
  "(tabs)/inbox": Page,
  "dm/[id]": Page,
  deeds: Page,
}

/**
 * The rows fix which field wins: matchId beats podId and href, and a usable href beats dmId. A
 * seed is appended to the href's own query along with autoSend=1, and counts for nothing without
 * an href. What can't be used, such as "..", another host, broken JSON or no payload, ends at
 * /chat.
 */
const PAYLOADS: Array<[payload: unknown, page: string]> = [
  [{ dmId: "dm-1" }, "/dm/dm-1"],
  [{ dmId: "dm-1", relayCaseId: "one&two" }, "/dm/dm-1?relayCaseId=one&two"],
  [{ dmId: "dm-1", href: "/deeds" }, "/deeds"],
  [{ dmId: ".." }, "/chat"],
  [{ matchId: "m", podId: "p", href: "/deeds" }, "/inbox?tab=match"],
  [{ podId: "p" }, "/inbox?tab=pod"],
  [{ href: "/(tabs)/chat", seed: "今天&谁" }, "/chat?seed=今天&谁&autoSend=1"],
  [{ href: "/deeds?deed=a", seed: "b" }, "/deeds?deed=a&seed=b&autoSend=1"],
  [{ href: "/deeds" }, "/deeds"],
  [{ seed: "b" }, "/chat"],
  [{ href: "//evil.example/x" }, "/chat"],
  [{ href: "https://evil.example/x" }, "/chat"],
  [{ dmId: 7, href: null }, "/chat"],
  ['{"dmId":"dm-1"}', "/dm/dm-1"],
  ["{", "/chat"],
  [undefined, "/chat"],
]

type Tell = (event: unknown) => void

/**
 * The latest registration belongs to the app opened last; earlier ones come from apps of former
 * tests.
 */
const lastListener = (add: unknown) => jest.mocked(add as (listener: Tell) => void).mock.lastCall?.[0] as Tell
const tellOfTap: Tell = (response) => lastListener(addNotificationResponseReceivedListener)(response)
const tellOfJPush: Tell = (event) => lastListener(JPush.addNotificationListener)(event)

let tapsSoFar = 0
/**
 * The identifier is the same for all taps, so the rising date is what tells two of them apart.
 * Passing one object twice plays a single tap that is reported twice.
 */
const tapOn = (data: unknown) => ({
  notification: { date: ++tapsSoFar, request: { identifier: "notice", content: { data } } },
})
const startWith = (response: unknown) =>
  jest.mocked(getLastNotificationResponse).mockReturnValueOnce(response as null)

const opened = (extras: unknown) => ({ notificationEventType: "notificationOpened", extras })

async function openApp() {
  const app = renderRouter(ROUTES)
  await act(() => jest.advanceTimersByTimeAsync(100))
  return {
    // Decoded, so that the table can be written in plain characters: "one%26two" reads as
    // "one&two".
    page: () => decodeURIComponent(app.getPathnameWithParams()),
    // Counts the pages in the stack inside the root layout, which shows whether a tap put a page
    // on top or changed the one in front.
    openPages: () => app.getRouterState()?.routes[0]?.state?.routes.length,
  }
}

beforeAll(async () => {
  settings.pushProjectId = "project"
  settings.jpushAppKey = "a88229e1706ce72898218b0e"
  NativeModules.JPushModule = {}
  await signInAs("lin")
})

beforeEach(() => {
  markWelcomed()
  fakeService.answer({ "POST /api/push-token": { ok: true } })
})

// Before all others, since it starts but once.
test("JPush tells of the tap that started the app when it starts itself", async () => {
  // The event fires inside init itself, so it is lost unless PushRegister listens before it
  // registers.
  jest.mocked(JPush.init).mockImplementationOnce(() => tellOfJPush(opened({ dmId: "dm-1" })))
  expect((await openApp()).page()).toBe("/dm/dm-1")
})

describe.each<[string, (payload: unknown) => Promise<{ page(): string }>]>([
  [
    "a tap on a notice",
    async (payload) => {
      const app = await openApp()
      act(() => tellOfTap(tapOn(payload)))
      return app
    },
  ],
  [
    "the tap that started the app",
    (payload) => {
      startWith(tapOn(payload))
      return openApp()
    },
  ],
  [
    "a tap on a notice of JPush",
    async (payload) => {
      const app = await openApp()
      act(() => tellOfJPush(opened(payload)))
      return app
    },
  ],
])("%s", (_name, open) => {
  test.each(PAYLOADS)("with %j opens %s", async (payload, page) => {
    expect((await open(payload)).page()).toBe(page)
  })
})

test("a tap that is told twice opens one page, and a notice that only arrives none", async () => {
  const tap = tapOn({ dmId: "dm-1" })
  startWith(tap)
  const { openPages } = await openApp()
  act(() => tellOfTap(tap))
  act(() => tellOfJPush({ notificationEventType: "notificationArrived", extras: { dmId: "dm-1" } }))
  // The page the app started on, and one conversation above it.
  expect(openPages()).toBe(2)
})

test("notices of the conversation in front read it anew, and open nothing over it", async () => {
  const app = await openApp()
  // The first tap opens the conversation, the next two change its relayCaseId in place, and the
  // last one carries none and so leaves "second" standing.
  for (const relayCaseId of [undefined, "first", "second", undefined])
    act(() => tellOfTap(tapOn({ dmId: "dm-1", relayCaseId })))
  expect(app.page()).toBe("/dm/dm-1?relayCaseId=second")
  expect(app.openPages()).toBe(2)
  // Another conversation does get a page of its own.
  act(() => tellOfTap(tapOn({ dmId: "dm-2" })))
  expect(app.openPages()).toBe(3)
})
