/*
 * Switches one route between the landing, the sign-in form and the freshman form, with the mode
 * held in state. Only the current mode is rendered, so leaving a form drops what was typed in it.
 * The back key and the forms' onBack both go by MODE_BEFORE and so lead to the same place.
 */
import { useEffect, useLayoutEffect, useState } from "react"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { backKey } from "@/platform/backKey"
import { useIsFocused } from "@/ui/navigation"
import { Page } from "@/ui/Page"
import { sizeClassFor } from "@/ui/TopBar/sizeClass"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { type AuthTab, consumePendingAuthTab } from "./authTab"
import { AuthForm } from "./form/AuthForm"
import { Landing } from "./landing/Landing"
import { AccountDeletionProgressNotice } from "./page/AccountDeletionProgressNotice"
import { ChartRose } from "./page/ChartRose"
import { FreshmanForm } from "./proof/FreshmanForm"

type Mode = "landing" | "auth" | "freshman"

/**
 * The landing has no entry, as the back key is left to the system there.
 */
const MODE_BEFORE = { auth: "landing", freshman: "auth" } as const

const LANDING_WIDTH = 920
const FORM_WIDTH = 432

/** Signs visitors in. It never navigates: the start-up routing takes over as soon as somebody is signed in. */
export function SignInScreen() {
  const [mode, setMode] = useState<Mode>("landing")
  // Kept as long as the screen is mounted, so coming back from the landing opens the same tab
  // again.
  const [presetTab, setPresetTab] = useState<AuthTab>()
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"
  const isForm = mode !== "landing"

  // The modes share one route, so the key would otherwise leave the app from a half-filled form.
  const isFocused = useIsFocused()
  useEffect(() => {
    // What take returns becomes the effect's cleanup and runs when the mode or the focus changes.
    if (isFocused && mode !== "landing") return backKey.take(() => setMode(MODE_BEFORE[mode]))
  }, [isFocused, mode])

  // A layout effect runs before the first paint, so a visitor sent to a tab doesn't see the
  // landing flash by.
  useLayoutEffect(() => {
    const tab = consumePendingAuthTab()
    if (!tab) return
    setPresetTab(tab)
    setMode("auth")
  }, [])

  return (
    <Page
      width={isForm ? FORM_WIDTH : LANDING_WIDTH}
      textureOpacity={isForm && isWide ? 0.4 : 0}
      header={isForm && !isWide && <ChartRose />}
    >
      <SafeAreaView edges={["top"]} style={styles.screen}>
        {mode === "landing" && <Landing onEnter={() => setMode("auth")} />}
        {mode === "auth" && (
          <AuthForm
            initialTab={presetTab}
            onBack={() => setMode(MODE_BEFORE.auth)}
            onFreshman={() => setMode("freshman")}
          />
        )}
        {mode === "freshman" && <FreshmanForm onBack={() => setMode(MODE_BEFORE.freshman)} />}
        <AccountDeletionProgressNotice />
      </SafeAreaView>
    </Page>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
