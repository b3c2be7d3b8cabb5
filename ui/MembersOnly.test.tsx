/*
 * Opens guarded routes as a visitor and reads which return path reaches the sign-in screen, which
 * here prints its `returnTo` or "nowhere".
 */
import { act, renderRouter, screen } from "expo-router/testing-library"
import { InviteAuthProvider } from "@/core/session/InviteAuthProvider"
import { session } from "@/core/session/session"
import { MembersOnly } from "./MembersOnly"
import { useRouteParams } from "./navigation"
import { Text } from "./Text"

const Guarded = () => (
  <InviteAuthProvider>
    <MembersOnly>{null}</MembersOnly>
  </InviteAuthProvider>
)

const SignIn = () => <Text>{useRouteParams("returnTo").returnTo ?? "nowhere"}</Text>

// The query is kept for /deeds and dropped for /dm/abc, which falls back to its bare path;
// /settings ends without a return path.
test.each([
  ["/dm/abc", "/dm/abc"],
  ["/dm/abc?from=push", "/dm/abc"],
  ["/deeds?chain=c1&deed=d2", "/deeds?chain=c1&deed=d2"],
  ["/settings", "nowhere"],
])("a visitor of %s is to return to %s", async (initialUrl, returnTo) => {
  // The redirect happens only without a user, so any session is ended first.
  await session.signOut()
  renderRouter(
    { "dm/[id]": Guarded, deeds: Guarded, settings: Guarded, "(auth)/sign-in": SignIn },
    { initialUrl },
  )
  await act(() => jest.advanceTimersByTimeAsync(10))
  expect(screen.getByText(returnTo)).toBeOnTheScreen()
})
