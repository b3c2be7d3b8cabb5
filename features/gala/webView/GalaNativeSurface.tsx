import { useEffect, useState } from "react"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { galaEntryUrl } from "@/core/gala/entry"
import { useAuth } from "@/core/session/InviteAuthProvider"
import type { AuthUser } from "@/core/session/records"
import { GALA_REF_PARAM, normalizeGalaRefSerial } from "../referral/ticketReferral"
import { GALA_WEB_ORIGIN } from "./documents"
import { EmbeddedPage } from "./EmbeddedPage"
import { galaNativeAuthScript } from "./handOver"
import { PAGE_COLOR, WaitOverlay } from "./overlays"

/** Undefined until it is built for whoever is signed in now. */
function useHandOverScript(): string | undefined {
  const { user, getToken } = useAuth()
  const [built, setBuilt] = useState<{ user: AuthUser | null; script: string }>()

  useEffect(() => {
    let isCurrent = true
    void getToken()
      .catch(() => null)
      .then(
        (token) =>
          isCurrent && setBuilt({ user, script: galaNativeAuthScript(token, user, GALA_WEB_ORIGIN) }),
      )
    return () => {
      isCurrent = false
    }
  }, [user, getToken])

  return built?.user === user ? built.script : undefined
}

type GalaNativeSurfaceProps = { focus?: string; via?: string; hostMode?: boolean }

/** The web page, with the ticket by whose link the app was opened: the page counts whom it has brought. */
function pageUrl({ focus, via, hostMode }: GalaNativeSurfaceProps): string {
  const url = new URL(galaEntryUrl(focus, { relative: false }))
  const serial = normalizeGalaRefSerial(via)
  if (serial) url.searchParams.set(GALA_REF_PARAM, serial)
  if (hostMode) url.searchParams.set("host", "1")
  return url.href
}

/** The gala on the phone: the web page in a web view, signed in as the app is. */
export function GalaNativeSurface(props: GalaNativeSurfaceProps) {
  const script = useHandOverScript()
  const [retries, setRetries] = useState(0)
  const url = pageUrl(props)
  return (
    <SafeAreaView edges={["top", "bottom"]} style={styles.surface}>
      {script === undefined ? (
        <WaitOverlay reason="joining" />
      ) : (
        <EmbeddedPage
          key={`${url}:${retries}`}
          url={url}
          script={script}
          onRetry={() => setRetries(retries + 1)}
        />
      )}
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ surface: { flex: 1, backgroundColor: PAGE_COLOR } })
