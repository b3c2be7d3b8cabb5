import { router, Stack, Tabs } from "expo-router"
import { act, renderRouter } from "expo-router/testing-library"
import { InviteAuthProvider } from "@/core/session/InviteAuthProvider"
import { session } from "@/core/session/session"
import { signInAs } from "@/testing/fakeService"
import { pass } from "@/testing/renderScreen"
import { MembersOnly } from "@/ui/MembersOnly"
import { useRouteParams } from "@/ui/navigation"
import { IdentityGuard } from "./IdentityGuard"
import { useLeaveFormerPages } from "./useLeaveFormerPages"

const seen: string[] = []

function Chat() {
  const { seed = "nothing" } = useRouteParams("seed")
  seen.push(`${session.getSnapshot().identity?.user.id} found ${seed}`)
  return null
}

function App() {
  useLeaveFormerPages()
  return <Stack />
}

const Page = () => null

const signIn = (userId: string) => act(() => signInAs(userId))

test("whoever signs in next finds none of the pages below the one that is open", async () => {
  await session.start()
  const app = renderRouter(
    {
      _layout: () => (
        <IdentityGuard>
          <App />
        </IdentityGuard>
      ),
      "(tabs)/_layout": () => <Tabs />,
      "(tabs)/chat": Chat,
      "course-detail": Page,
    },
    { initialUrl: "/chat" },
  )
  await signIn("lin")
  act(() => router.push("/course-detail?id=7"))
  act(() => router.dismissTo("/(tabs)/chat?seed=secret"))
  act(() => router.push("/course-detail?id=7"))
  expect(seen).toContain("lin found secret")

  await act(() => session.signOut())
  expect(app.getPathnameWithParams()).toBe("/course-detail?id=7")
  expect(router.canGoBack()).toBe(false)
  await signIn("xu")
  act(() => router.dismissTo("/(tabs)/chat"))
  expect(router.canGoBack()).toBe(false)
  expect(seen.filter((line) => line.startsWith("xu"))).toEqual(["xu found nothing"])
})

test("a visitor who signs in finds the page from which they came below, not the first of its group", async () => {
  const app = renderRouter(
    {
      _layout: () => (
        <IdentityGuard>
          <App />
        </IdentityGuard>
      ),
      index: Page,
      "(share)/_layout": () => <Stack />,
      "(share)/gala": Page,
      "(share)/shout-view": Page,
      "sign-in": Page,
    },
    { initialUrl: "/" },
  )
  await act(() => session.signOut())
  act(() => router.replace("/shout-view?id=7"))
  act(() => router.push("/sign-in"))
  await signIn("lin")
  act(() => router.back())
  expect(app.getPathnameWithParams()).toBe("/shout-view?id=7")
})

test("sign-in leads back to what was opened since a member has left, not to what they had open", async () => {
  await signIn("lin")
  const app = renderRouter(
    {
      _layout: () => (
        <InviteAuthProvider>
          <IdentityGuard>
            <App />
          </IdentityGuard>
        </InviteAuthProvider>
      ),
      "dm/[id]": () => <MembersOnly>{null}</MembersOnly>,
      "(auth)/sign-in": Page,
    },
    { initialUrl: "/dm/theirs" },
  )
  await act(() => session.signOut())
  await pass(10)
  expect(app.getPathnameWithParams()).toBe("/sign-in")

  act(() => router.push("/dm/noticed"))
  await pass(10)
  expect(decodeURIComponent(app.getPathnameWithParams())).toBe("/sign-in?returnTo=/dm/noticed")
})
