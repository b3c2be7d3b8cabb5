import { readdirSync } from "node:fs"
import { cleanupAsync } from "@testing-library/react-native"
import { Stack, Tabs } from "expo-router"
import { act, renderRouter } from "expo-router/testing-library"
import type { ComponentType, ReactElement } from "react"
import { queryCachePersister } from "@/core/queryCache/queryCacheStore"
import { InviteAuthProvider } from "@/core/session/InviteAuthProvider"
import { session } from "@/core/session/session"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"
import { discardTrackOutboxForAccountDeletion } from "@/core/telemetry/track"
import { forgetForms } from "@/core/writes/unsentForms"
import { IdentityGuard } from "@/shell/IdentityGuard"
import { queryClient } from "@/shell/queryClient"
import { DialogHost } from "@/ui/dialogs"
import { useFollowPlace } from "@/ui/navigation"
import { ToastProvider } from "@/ui/ToastProvider"
import { TextScaleProvider } from "@/ui/textScale"
import { setLocale } from "@/ui/texts/locale"
import { type Answers, fakeService, signInAs } from "./fakeService"

type ScreenOptions = {
  /** The member who is signed in, "lin" by default; null for a visitor. */
  as?: string | null
  language?: "zh" | "en"
  answers?: Answers
}

function Pages() {
  useFollowPlace()
  return <Stack screenOptions={{ headerShown: false }} />
}

const Layout = () => (
  <TextScaleProvider>
    <InviteAuthProvider>
      <IdentityGuard>
        <ToastProvider>
          <Pages />
          <DialogHost />
        </ToastProvider>
      </IdentityGuard>
    </InviteAuthProvider>
  </TextScaleProvider>
)

/** Every address of the app, with nothing on it: a screen can go anywhere, and no other screen is loaded. */
const EMPTY_PAGES: Record<string, ComponentType> = Object.fromEntries(
  readdirSync(`${__dirname}/../routes`, { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".tsx") && !/_layout|\+(?!not-found)/.test(file))
    .map((file) => [file.replace(/\.tsx$/, "").replaceAll("\\", "/"), () => null]),
)

/** Lets the fake clock run, and draws what that changes. */
export const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

/**
 * Draws a screen or a part of one as the app would: inside its providers, with an empty query cache, on the first page
 * of a real navigator, and with a fake clock. A screen that was drawn before is unmounted.
 */
export async function renderScreen(
  element: ReactElement,
  { as = "lin", language = "zh", answers = {} }: ScreenOptions = {},
) {
  await cleanupAsync()
  // Before signing in, which starts timers: a real one would outlast the test file.
  jest.useFakeTimers({ now: Date.now() })
  setLocale(language)
  queryCachePersister.removeClient()
  forgetForms(as)
  storage.remove(KEYS.sentNotes)
  // Before signing in, too: it holds what the test before has not sent.
  await discardTrackOutboxForAccountDeletion()
  await (as === null ? session.signOut() : signInAs(as))
  queryClient.clear()
  fakeService.forgetRequests()
  fakeService.answer(answers)

  const app = renderRouter({
    ...EMPTY_PAGES,
    _layout: Layout,
    "(tabs)/_layout": () => <Tabs tabBar={() => null} screenOptions={{ headerShown: false }} />,
    index: () => element,
  })
  return {
    queryClient,
    /** Where the app is now, with the parameters: "/" until the screen has gone somewhere. */
    address: () => decodeURIComponent(app.getPathnameWithParams()),
  }
}
