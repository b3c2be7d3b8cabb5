/*
 * Offers two buttons from the public page to the list of open shouts, with the caller's small
 * print beneath. The first sends a visitor without a session to sign in and names that list as the
 * place to return to; the second opens the list either way.
 */
import { StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { Button } from "@/ui/Button"
import { openPage, openSignIn } from "@/ui/navigation"
import { Text } from "@/ui/Text"

const OPEN_SHOUTS = "/channel?seg=shouts&tab=open"

/** The ways from the public page into the app. */
export function CtaBlock({ smallPrint }: { smallPrint: string }) {
  const { isSignedIn } = useAuth()
  const openShouts = () => openPage(OPEN_SHOUTS)
  return (
    <View style={styles.block}>
      <Button
        look="danger"
        size="large"
        label="用清北身份进入 · 接住这一声 →"
        onPress={isSignedIn ? openShouts : () => openSignIn({ returnTo: OPEN_SHOUTS })}
      />
      <Button look="link" role="link" label="已有账号 · 去公海频道看 →" onPress={openShouts} />
      <Text variant="caption" tone="dim" centered>
        {smallPrint}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ block: { gap: 4 } })
