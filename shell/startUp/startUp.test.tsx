import { Redirect, router, Stack, Tabs } from "expo-router"
import { act, renderRouter } from "expo-router/testing-library"
import * as SecureStore from "expo-secure-store"
import { Linking } from "react-native"
import { keepEndedPage } from "@/core/session/endedPage"
import { InviteAuthProvider } from "@/core/session/InviteAuthProvider"
import { session } from "@/core/session/session"
import { kv } from "@/core/stores/kv"
import { consumePendingInvite } from "@/core/stores/pendingInvites"
import { signInAs } from "@/testing/fakeService"
import { pass } from "@/testing/renderScreen"
import { useFollowPlace } from "@/ui/navigation"
import { IdentityGuard } from "../IdentityGuard"
import { followLinks } from "./arrivals"
import { StartUpRouting } from "./StartUpRouting"

function Pages() {
  useFollowPlace()
  return <Stack />
}

const Page = () => null

const ROUTES = {
  "+native-intent": { redirectSystemPath: ({ initial }: { initial: boolean }) => (initial ? "/" : null) },
  _layout: () => (
    <InviteAuthProvider>
      <IdentityGuard>
        <StartUpRouting />
        <Pages />
      </IdentityGuard>
    </InviteAuthProvider>
  ),
  index: () => (session.getSnapshot().identity ? null : <Redirect href="/(auth)/sign-in" />),
  "(auth)/sign-in": Page,
  "(tabs)/_layout": () => <Tabs />,
  "(tabs)/chat": Page,
  "dm/[id]": Page,
  "profile/[id]": Page,
  settings: Page,
}

async function signIn(userId: string): Promise<void> {
  void signInAs(userId)
  await pass(1_000)
}

test("a phone opens the newest link, and after signing in what it handed over", async () => {
  kv.set("kq_welcomed_v2", "1")
  const listeners: Array<(event: { url: string }) => void> = []
  jest.spyOn(Linking, "getInitialURL").mockResolvedValue("siltpath://profile/first?invite=ab-1")
  jest.spyOn(Linking, "addEventListener").mockImplementation((_event, listener) => {
    listeners.push(listener as (event: { url: string }) => void)
    return { remove() {} } as ReturnType<typeof Linking.addEventListener>
  })
  const openLink = async (url: string) => {
    act(() => {
      for (const listener of listeners) listener({ url })
    })
    await pass(500)
  }
  const read = SecureStore.getItemAsync
  jest.spyOn(SecureStore, "getItemAsync").mockImplementation(async (key) => {
    await new Promise((resolve) => setTimeout(resolve, 100))
    return read(key)
  })

  followLinks()
  const app = renderRouter(ROUTES)
  const pages: string[] = []
  const notePage = () => pages.push(app.getPathnameWithParams())
  void session.start()
  await pass(50)
  expect(session.getSnapshot().isLoaded).toBe(false)
  await openLink("siltpath://dm/abc?u=m9")
  notePage()

  await signIn("lin")
  notePage()
  expect(await consumePendingInvite()).toBe("AB1")

  // The chat is on screen already, and still gets the question.
  act(() => router.replace("/(tabs)/chat"))
  await openLink(
    "siltpath://chat?relaySource=brinn&relayItem=brinn:community:0123456789abcdef01234567&relayGoal=contact_community",
  )
  notePage()
  await openLink("siltpath://settings?u=m9")
  notePage()

  void session.signOut()
  await pass(1_000)
  await signIn("xu")
  expect(await consumePendingInvite()).toBeNull()

  // What was followed since a session ended comes before the page on which it ended.
  void session.signOut()
  await pass(1_000)
  keepEndedPage({ userId: "lin", page: "/dm/former" })
  await openLink("siltpath://dm/since")
  await signIn("lin")
  notePage()

  // A phone's Back leads on from there to the tabs, not out of the app.
  void session.signOut()
  await pass(1_000)
  act(() => router.replace("/sign-in"))
  keepEndedPage({ userId: "lin", page: "/dm/ended" })
  await signIn("lin")
  notePage()
  act(() => router.back())
  notePage()

  // Nor after signing in from a friend's invitation.
  void session.signOut()
  await pass(1_000)
  act(() => router.replace("/sign-in"))
  await openLink("siltpath://sign-in?u=m9")
  await signIn("xu")
  notePage()
  act(() => router.back())
  notePage()
  expect(pages).toEqual([
    "/dm/abc?u=m9",
    "/dm/abc",
    expect.stringMatching(/^\/chat\?seed=/),
    "/settings?u=m9",
    "/dm/since",
    "/dm/ended",
    "/chat",
    "/profile/m9",
    "/chat",
  ])
})
