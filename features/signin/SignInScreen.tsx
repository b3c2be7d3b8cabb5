import { useLayoutEffect, useState } from "react"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { Page } from "@/ui/Page"
import { sizeClassFor } from "@/ui/TopBar/sizeClass"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { type AuthTab, consumePendingAuthTab } from "./authTab"
import { AuthForm } from "./form/AuthForm"
import { AccountDeletionProgressNotice } from "./page/AccountDeletionProgressNotice"
import { ChartRose } from "./page/ChartRose"

/** Signs visitors in. It never navigates: the start-up routing takes over as soon as somebody is signed in. */
export function SignInScreen() {
  const [presetTab, setPresetTab] = useState<AuthTab>()
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"

  useLayoutEffect(() => setPresetTab(consumePendingAuthTab()), [])

  return (
    <Page width={432} textureOpacity={isWide ? 0.4 : 0} header={!isWide && <ChartRose />}>
      <SafeAreaView edges={["top"]} style={styles.screen}>
        <AuthForm key={presetTab} initialTab={presetTab}>
          <AccountDeletionProgressNotice />
        </AuthForm>
      </SafeAreaView>
    </Page>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
