import { useFocusEffect, useRoute } from "expo-router"
import { type ReactNode, useEffect } from "react"
import { StyleSheet } from "react-native"
import { keepEndedPage } from "@/core/session/endedPage"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { safeAuthReturnPath } from "@/core/session/safeAuthReturnPath"
import { LoadingLine } from "./LoadingLine"
import { openSignIn } from "./navigation"
import { MARITIME } from "./palette"
import { useOwnTexts } from "./texts/locale"

const TEXTS = { wait: ["正在前往登录…", "Taking you to sign in…"] } as const

/**
 * Who had a route open, by the route's key. Its page outlasts the sign-out, on screen or behind a browser's
 * Back: whoever signs in there isn't led to what somebody else had open.
 */
const membersPages = new Map<string, string>()

type MembersOnlyProps = {
  children: ReactNode
  /** Of what a visitor sees meanwhile. */
  testID?: string
  /** Where sign-in leads, in place of this page. */
  returnTo?: string
}

/**
 * Sends a visitor to sign in, and back here afterwards where `safeAuthReturnPath` allows it. Its children are not
 * mounted for a visitor, so a screen whose hooks ask the service stands inside it as a whole.
 */
export function MembersOnly({ children, ...visit }: MembersOnlyProps) {
  const { user } = useAuth()
  const { key } = useRoute()
  const userId = user?.id
  useEffect(() => {
    if (userId) membersPages.set(key, userId)
  }, [userId, key])
  return user ? children : <TakingToSignIn {...visit} />
}

/**
 * A route's address: "dm/[id]" becomes "/dm/abc". Its other parameters become the query, if signing in may
 * lead back to such an address. Not `usePathname`, which may still tell of the page before.
 */
function pathOf({ name, params }: { name: string; params?: object }): string {
  const values: Record<string, unknown> = { ...params }
  const path = `/${name.replace(/\[(\w+)\]/g, (_segment, key) => encodeURIComponent(String(values[key])))}`
  const query = Object.entries(values)
    .filter(([key]) => !name.includes(`[${key}]`))
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
  return safeAuthReturnPath(`${path}?${query.join("&")}`) ?? path
}

function TakingToSignIn({ testID, returnTo }: Omit<MembersOnlyProps, "children">) {
  const t = useOwnTexts(TEXTS)
  const route = useRoute()
  const target = returnTo ?? pathOf(route)
  const formerId = membersPages.get(route.key)
  useFocusEffect(() => {
    const page = safeAuthReturnPath(target)
    if (formerId && page) keepEndedPage({ userId: formerId, page })
    openSignIn({ returnTo: formerId ? undefined : target, replace: true })
  })
  return <LoadingLine testID={testID} text={t.wait} style={styles.page} />
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: MARITIME.paperSoft } })
