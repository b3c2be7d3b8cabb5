/*
 * Opens the app's screens one after the other in a single running app, once as a visitor and once
 * as a member, and expects no fault on any of them. What the app requests goes through
 * `fakeService` to the service that runs in the test. After each step the test waits until no
 * request is under way, then searches the drawn nodes in front and the console's complaints.
 * Faults are gathered with their route and compared at the end, so one run names them all.
 */
import { type Href, router } from "expo-router"
import { act, cleanup, renderRouter, screen } from "expo-router/testing-library"
import { StyleSheet } from "react-native"
import type { ReactTestRendererJSON as Drawn } from "react-test-renderer"
import { settings } from "@/core/settings"
import { type ScreenAddress, screenAddresses } from "@/e2e/everyScreen/screenAddresses"
import { LIN } from "@/service/members/ids"
import { runServiceForTests } from "@/service/runServiceForTests"
import { openPage } from "@/ui/navigation"
import { fakeService, type SentRequest, signInAs } from "./fakeService"
import { pass } from "./renderScreen"

const NATIVE_STYLES = jest.requireActual(
  "react-native/Libraries/Components/View/ReactNativeStyleAttributes",
).default
/**
 * Has to match the whole value, written as a string: "12px", "1.5rem" and "50vh" are caught, while
 * 12 and "50%" pass.
 */
const BROWSER_VALUE = /^(fixed|sticky|grid|block|inline.*|inherit|calc\(.*|[\d.]+(px|r?em|d?v[hw]))$/

const service = runServiceForTests()
/**
 * Requests that the service has not answered yet. `forward` adds and removes them, and
 * `comeToRest` waits for them.
 */
const underWay = new Set<Promise<unknown>>()

async function forwardRequestsAs(memberId: string | null) {
  // The app itself holds only the made-up token of `signInAs`, so the service's own token is
  // fetched here and sent along with each request.
  const token = memberId ? await service.signedIn(memberId) : undefined
  const forward = async ({ method, path, query, headers, body }: SentRequest) => {
    const sender = { token, headers: Object.fromEntries(headers) }
    const answer = service.send(method, `${path}?${new URLSearchParams(query)}`, body, sender)
    underWay.add(answer)
    const { status, body: record } = await answer.finally(() => underWay.delete(answer))
    return Response.json(record, { status })
  }
  fakeService.answer({ "*": forward, "/api/realtime-config": {} })
}

/** The service answers in real time, while the app's clock only moves by hand. */
async function comeToRest() {
  // An answer can set off further requests, and so can a timer, so both are repeated until a round
  // ends with nothing under way. The first round runs in any case, for screens that only wait for
  // a timer.
  do {
    await act(() => Promise.all(underWay))
    await pass(400)
  } while (underWay.size > 0)
}

/** Leaves out the pages and tabs that lie behind the one that is shown. */
function nodesInFront(node: Drawn | string): Drawn[] {
  // A hidden screen is dropped with all that it contains. Strings are no nodes of their own; they
  // are read through the `children` of their parent.
  if (typeof node === "string" || (node.type === "RNSScreen" && node.props["aria-hidden"])) return []
  return [node, ...(node.children ?? []).flatMap(nodesInFront)]
}

const wordsOf = (node: Drawn | string): string =>
  typeof node === "string" ? node : (node.children ?? []).map(wordsOf).join("")

/** What a browser would draw and a phone refuses or drops, and what the app itself tells as a failure. */
function faultsOf(node: Drawn): string[] {
  const { type, props, children } = node
  // Flattening comes first, so a value that a later style overrides is not reported. `{ height:
  // "50vh" }` gives "the style height: 50vh".
  const browserStyles = Object.entries(StyleSheet.flatten(props.style) ?? {}).filter(
    ([name, value]) => value !== undefined && (!(name in NATIVE_STYLES) || BROWSER_VALUE.test(`${value}`)),
  )
  const bareTexts = type === "Text" ? [] : (children ?? []).filter((child) => typeof child === "string")
  // A type in lower case, such as "div", is a browser's element; the phone's begin with a capital,
  // as "View" and "RNSScreen" do.
  return [
    ...(/^[a-z]/.test(type) ? [`<${type}>`] : []),
    ...browserStyles.map(([name, value]) => `the style ${name}: ${value}`),
    ...bareTexts.map((text) => `"${text}" outside <Text>`),
    ...(props.role === "alert" ? [`the alert "${wordsOf(node)}"`] : []),
  ]
}

afterEach(() => {
  // Unmounts while the clock is still the fake one, so that timers cleared on the way out are
  // looked up where they were started.
  cleanup()
  jest.useRealTimers()
  jest.restoreAllMocks()
})

// The tabs stay mounted once they were opened, and would be drawn again with every later screen.
const isTab = ({ route }: ScreenAddress) => Number(route.startsWith("(tabs)"))
const SCREENS = screenAddresses()
  .filter(({ route }) => !route.startsWith("dev/"))
  .sort((one, other) => isTab(one) - isTab(other))

// A screen may end at another address than its own only if `leadElsewhere` names its route.
test.each([
  {
    who: "a visitor",
    memberId: null,
    screens: SCREENS.filter(({ route }) => /^\((auth|share)\)/.test(route)),
    leadElsewhere: ["(auth)/bind-phone"],
  },
  {
    who: "a member",
    memberId: LIN,
    screens: SCREENS,
    leadElsewhere: [
      "(auth)/bind-phone",
      "(auth)/sign-in",
      "+not-found",
      "bio-edit",
      "expedition/codes",
      "index",
      "onboarding",
    ],
  },
])(
  "a phone draws every screen for $who",
  async ({ memberId, screens, leadElsewhere }) => {
    settings.pushProjectId = "project"
    await service.reset("default")
    await forwardRequestsAs(memberId)
    // React and the error boundaries complain here.
    const complaints: string[] = []
    for (const level of ["warn", "error"] as const) {
      jest.spyOn(console, level).mockImplementation((...words) => complaints.push(words.join(" ")))
    }
    // Resetting the service and fetching the token ran on the real clock. Signing in and drawing
    // come after the switch, so that the timers they start are moved by `comeToRest`.
    jest.useFakeTimers()
    if (memberId) await signInAs(memberId)
    const app = renderRouter("./routes")
    await comeToRest()

    const found: string[] = []
    for (const { route, address } of screens) {
      act(() => openPage(address as Href))
      await comeToRest()
      // `toJSON` gives null, one node or a list of them; all three become one flat list here.
      const nodes = [screen.toJSON() ?? []].flat().flatMap(nodesInFront)
      // `splice(0)` also empties the list, so a complaint counts for one screen only. Those from
      // the app's start fall to the first screen.
      const faults = new Set([...complaints.splice(0), ...nodes.flatMap(faultsOf)])
      if (!nodes.some((node) => node.type === "Text" && wordsOf(node))) faults.add("nothing to read")
      if (app.getPathname() !== address.split("?")[0] && !leadElsewhere.includes(route))
        faults.add(`leads to ${app.getPathname()}`)
      found.push(...[...faults].map((fault) => `${route}: ${fault}`))
      // Closes what the screen has piled up, so that the next one doesn't open on top of it.
      if (router.canDismiss()) act(() => router.dismissAll())
    }
    expect(found).toEqual([])
  },
  // Without a cache, the whole app is transformed on the way.
  480_000,
)
