import { useLayoutEffect, useState } from "react"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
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

const LANDING_WIDTH = 920
const FORM_WIDTH = 432

/** Signs visitors in. It never navigates: the start-up routing takes over as soon as somebody is signed in. */
export function SignInScreen() {
  const [mode, setMode] = useState<Mode>("landing")
  const [presetTab, setPresetTab] = useState<AuthTab>()
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"
  const isForm = mode !== "landing"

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
            onBack={() => setMode("landing")}
            onFreshman={() => setMode("freshman")}
          />
        )}
        {mode === "freshman" && <FreshmanForm onBack={() => setMode("auth")} />}
        <AccountDeletionProgressNotice />
      </SafeAreaView>
    </Page>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
