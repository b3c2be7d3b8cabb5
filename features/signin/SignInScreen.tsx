import { useLayoutEffect, useState } from "react"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { MARITIME } from "@/ui/palette"
import { AccountDeletionProgressNotice } from "./AccountDeletionProgressNotice"
import { AuthForm } from "./AuthForm"
import { type AuthTab, consumePendingAuthTab } from "./authTab"
import { ChartRose } from "./ChartRose"

/** Signs visitors in. It never navigates: the start-up routing takes over as soon as somebody is signed in. */
export function SignInScreen() {
  const [presetTab, setPresetTab] = useState<AuthTab>()

  useLayoutEffect(() => setPresetTab(consumePendingAuthTab()), [])

  return (
    <SafeAreaView style={styles.screen}>
      <ChartRose />
      <AuthForm key={presetTab} initialTab={presetTab}>
        <AccountDeletionProgressNotice />
      </AuthForm>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: "hidden", backgroundColor: MARITIME.paperSoft },
})
