import { useLayoutEffect, useState } from "react"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { MARITIME } from "@/ui/palette"
import { ChartTexture } from "@/ui/panels/ChartTexture"
import { sizeClassFor } from "@/ui/TopBar/sizeClass"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { AccountDeletionProgressNotice } from "./AccountDeletionProgressNotice"
import { AuthForm } from "./AuthForm"
import { type AuthTab, consumePendingAuthTab } from "./authTab"
import { ChartRose } from "./ChartRose"

/** Signs visitors in. It never navigates: the start-up routing takes over as soon as somebody is signed in. */
export function SignInScreen() {
  const [presetTab, setPresetTab] = useState<AuthTab>()
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"

  useLayoutEffect(() => setPresetTab(consumePendingAuthTab()), [])

  return (
    <SafeAreaView style={styles.screen}>
      {isWide ? <ChartTexture opacity={0.1} /> : <ChartRose />}
      <AuthForm key={presetTab} initialTab={presetTab}>
        <AccountDeletionProgressNotice />
      </AuthForm>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: "hidden", backgroundColor: MARITIME.paperSoft },
})
