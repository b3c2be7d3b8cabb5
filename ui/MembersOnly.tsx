import { useFocusEffect, useRoute } from "expo-router"
import { type ReactNode, useEffect } from "react"
import { StyleSheet } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { safeAuthReturnPath } from "@/core/session/safeAuthReturnPath"
import { holdIdentity } from "@/core/session/session"
import { LoadingLine } from "./LoadingLine"
import { openSignIn } from "./navigation"
import { MARITIME } from "./palette"
import { useOwnTexts } from "./texts/locale"

const TEXTS = { wait: ["正在前往登录…", "Taking you to sign in…"] } as const

/** From then on a visitor may stand on a former member's page: the one that was open, or one that Back has brought. */
let hasHadMember = false

/** Mounted by the navigator, anew for each identity. */
export function useNoteMember(): void {
  useEffect(() => {
    if (holdIdentity().userId !== null) hasHadMember = true
  }, [])
}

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
  return useAuth().isSignedIn ? children : <TakingToSignIn {...visit} />
}

/**
 * "dm/[id]" with its parameters is "/dm/abc"; the others become the query, where sign-in may lead back to that.
 * Not `usePathname`, which may still tell of the page before.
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
  const page = pathOf(useRoute())
  useFocusEffect(() => openSignIn({ returnTo: hasHadMember ? undefined : (returnTo ?? page), replace: true }))
  return <LoadingLine testID={testID} text={t.wait} style={styles.page} />
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: MARITIME.paperSoft } })
