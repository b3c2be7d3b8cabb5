import {
  type Href,
  router,
  useNavigation,
  useNavigationContainerRef,
  useRoute,
  useSegments,
} from "expo-router"
import { resolveHref } from "expo-router/build/link/href"
import { StackActions } from "expo-router/react-navigation"
import { useEffect, useEffectEvent, useLayoutEffect } from "react"
import { Platform } from "react-native"
import { askApp } from "@/core/appAround"
import { createListeners } from "@/core/listeners"
import { safeAuthReturnPath } from "@/core/session/safeAuthReturnPath"

export { useIsFocused } from "expo-router"
export type { Href }

type Navigator = ReturnType<typeof useNavigationContainerRef>

const IS_BROWSER = Platform.OS === "web"

let isInTabs = false
let navigator: Navigator | undefined
const steps = createListeners()
const openSheets = new Set<() => void>()
const sheetClosings = createListeners()

/** Mounted once, by the navigator. */
export function useFollowPlace(): void {
  const [group] = useSegments()
  const current = useNavigationContainerRef()
  useLayoutEffect(() => {
    isInTabs = group === "(tabs)"
  }, [group])
  useLayoutEffect(() => {
    navigator = current
    return current.addListener("state", () => steps.tell())
  }, [current])
}

/** What tells the page in front from all others, for what is drawn outside of them. */
export const getPageInFront = () => (navigator?.getCurrentRoute() as { key: string } | undefined)?.key

/** The tabs, where they are open, and how many pages lie above them. */
function findTabs() {
  const stack = navigator?.getRootState()?.routes[0]?.state
  const place = stack?.routes.findIndex(({ name }) => name === "(tabs)") ?? -1
  const tabs = stack?.routes[place]
  return stack && tabs && { stack, tabs, pagesAbove: stack.routes.length - 1 - place }
}

/** Calls back after each step to another page or other parameters, also the browser's. Returns what unsubscribes. */
export const onNavigated = steps.subscribe

/** For a sheet that opens: it is closed before another page opens, or it would cover that. Returns what ends this. */
export function onLeavingPage(close: () => void): () => void {
  openSheets.add(close)
  return () => {
    openSheets.delete(close)
    sheetClosings.tell()
  }
}

/** Whether a sheet or a dialog is open. */
export const isSheetOpen = (): boolean => openSheets.size > 0

/** Calls back whenever one has closed, and returns what unsubscribes. */
export const onSheetClosed = sheetClosings.subscribe

/** Tells later whether a sheet or a dialog is open that wasn't yet: the member may be writing in it. */
export function watchForSheets(): () => boolean {
  const before = new Set(openSheets)
  return () => [...openSheets].some((sheet) => !before.has(sheet))
}

function closeSheets(): void {
  for (const close of [...openSheets]) close()
}

const TAB_ADDRESS = /^\/(?:\(tabs\)|(?:\(tabs\)\/)?(activities|chat|dm|inbox|me|search))\/?(?:[?#]|$)/

const readTabAddress = (href: Href) => TAB_ADDRESS.exec(typeof href === "string" ? href : href.pathname)

/** Whether an address, with or without its group, is that of a tab. */
export const isTabPage = (href: Href): boolean => readTabAddress(href) !== null

let secondStep: (() => void) | undefined

/**
 * In a browser, closing the pages above the tabs and changing the tab are two steps. The navigator would note them as one
 * in the browser's history, in place of the tab below, and Back would lead past that, maybe out of the app.
 */
function openTabBelow(href: Href): void {
  const { stack, tabs, pagesAbove } = findTabs() ?? {}
  const tabBelow = tabs?.state?.routes[tabs.state.index ?? 0]?.name
  const [, tab = "chat"] = readTabAddress(href) ?? []
  // Another step of the same moment has led to the tabs already.
  if (pagesAbove === 0) {
    router.navigate(href)
    return
  }
  if (!IS_BROWSER || !navigator || !stack || !tabBelow || tabBelow === tab) {
    router.dismissTo(href)
    return
  }
  secondStep = () => {
    secondStep = undefined
    unsubscribe()
    router.navigate(href)
  }
  // The navigator was told of the first step before, and notes it in a microtask. So nothing is drawn in between.
  const unsubscribe = navigator.addListener("state", () => queueMicrotask(() => secondStep?.()))
  navigator.dispatch({ ...StackActions.pop(pagesAbove), target: stack.key })
}

type OpenOptions = {
  /** The page takes the place of this one. */
  replace?: boolean
  /**
   * Going back from a tab leads here again, where no tabs lie below: a link has opened this page first. In a browser it
   * does so anyway, unless the tab takes the place of this page.
   */
  staysBelow?: boolean
}

/**
 * The one way to a page. A page above the tabs is left for the tab below it, and a tab gives way to the other: a push
 * would open a second set of tabs with a second chat, which then overwrites the first one's transcript. For the same
 * reason a page in the app's web view has the app open it.
 */
export function openPage(href: Href, { replace = false, staysBelow = false }: OpenOptions = {}): void {
  secondStep?.()
  closeSheets()
  if (!replace && askApp({ type: "kq-gala-open", address: resolveHref(href) })) return
  if (!isTabPage(href)) router[replace ? "replace" : "push"](href)
  else if (isInTabs) router.navigate(href)
  else if ((staysBelow || (IS_BROWSER && !replace)) && !findTabs()) router.push(href)
  else openTabBelow(href)
}

/** Goes back to a page open below, as it was left. Where there is none, it opens in place of this one. */
export function returnToPage(href: Href): void {
  closeSheets()
  router.dismissTo(href)
}

export const canGoBack = (): boolean => router.canGoBack()

/** One step back, or to the fallback when a link has opened this page first. */
export function goBack(fallback: Href = "/(tabs)/chat"): void {
  if (canGoBack()) router.back()
  else if (!askApp({ type: "kq-gala-leave" })) openPage(fallback, { replace: true })
}

/** With these the chat opens its shout composer: the body, the kind, what tells two hand-offs apart, and the deed. */
export const SHOUT_PARAMS = ["shoutSeed", "shoutType", "shoutAt", "deedId", "deedChain"] as const

export type ChatParams = {
  seed?: string
  /** "1" asks the seed at once; otherwise it waits in the composer. */
  autoSend?: "1"
  /** Tells two requests with the same seed apart. */
  requestId?: string
  /** The section of the home to show. */
  focus?: "cast" | "probe" | "stance"
} & Partial<Record<(typeof SHOUT_PARAMS)[number], string>>

export const openChat = (params: ChatParams = {}): void => openPage({ pathname: "/(tabs)/chat", params })

/** Shows a member. The parameters tell what led there, such as `q`, the text that was searched for. */
export function openProfile(id: string, params: Record<string, string | undefined> = {}): void {
  const given = Object.entries(params).filter(([, value]) => value)
  openPage({ pathname: "/profile/[id]", params: { ...Object.fromEntries(given), id } })
}

export type ThreadPlace = {
  id: string
  /** Which of the conversation's meetups is meant. Null is for the talk as such: the service then chooses the meetup. */
  meetupId: string | null
  /** Waits in the composer. */
  draft?: string
}

export const threadHref = ({ id, meetupId, draft }: ThreadPlace) =>
  ({
    pathname: "/dm/[id]",
    params: { id, ...(meetupId && { relayCaseId: meetupId }), ...(draft && { draft }) },
  }) as const satisfies Href

export const openThread = (place: ThreadPlace): void => openPage(threadHref(place))

export const openPod = (id: string): void => openPage({ pathname: "/pod/[id]", params: { id } })

/** The inbox, opened on the invitations that the member has sent: there they are followed, and taken back. */
export const SENT_INVITATIONS = { pathname: "/(tabs)/inbox", params: { tab: "out" } } as const

type SignInOptions = {
  /** The page to come back to as a member, where it is one that `safeAuthReturnPath` accepts. */
  returnTo?: string
  /** In place of this page; otherwise the visitor can go back to it. */
  replace?: boolean
}

/** The way to sign-in, for a button on a visitor's page. A page that is for members alone has `MembersOnly`. */
export function openSignIn({ returnTo, replace }: SignInOptions = {}): void {
  const target = safeAuthReturnPath(returnTo)
  openPage({ pathname: "/(auth)/sign-in", params: target ? { returnTo: target } : {} }, { replace })
}

/** Changes the parameters of the page on top, without a step in the history; undefined takes one away. */
export const setRouteParams = (params: Record<string, string | undefined>): void => router.setParams(params)

/** The same for the calling screen's own route, also while another page covers it. */
export const useSetOwnRouteParams = (): typeof setRouteParams =>
  useNavigation<{ setParams: typeof setRouteParams }>().setParams

type TabNavigation = { addListener: (event: "tabPress", listener: () => void) => () => void }

/** For a tab's screen: calls back when the member, who is there already, presses its button in the bar. */
export function useTabPressedAgain(onPress: () => void): void {
  const tab = useNavigation<TabNavigation>()
  const tell = useEffectEvent(onPress)
  useEffect(() => tab.addListener("tabPress", () => tell()), [tab])
}

/** This route's parameters as they came, one that is named twice as a list: for a parser with rules of its own. */
export const useRawRouteParams = (): Readonly<Record<string, unknown>> => ({ ...useRoute().params })

/**
 * The named parameters of this route; one counts only when the address names it once. Not Expo Router's
 * `useLocalSearchParams`, which decodes each value a second time.
 */
export function useRouteParams<Name extends string>(...names: Name[]): Partial<Record<Name, string>> {
  const params = useRawRouteParams()
  const given = names.filter((name) => typeof params[name] === "string").map((name) => [name, params[name]])
  return Object.fromEntries(given)
}

/** The same, where a parameter that is named twice counts by its first value. */
export function useFirstRouteParams<Name extends string>(...names: Name[]): Partial<Record<Name, string>> {
  const params = useRawRouteParams()
  const firsts = names.map((name) => [name, [params[name]].flat()[0]])
  return Object.fromEntries(firsts.filter(([, value]) => typeof value === "string"))
}
