import { StyleSheet, View } from "react-native"
import { BRAND, BRAND_TAGLINE } from "@/shell/links/brand"
import { BUTTON_LOOKS, Button } from "@/ui/Button"
import { openPage, openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { LinkEntry } from "../links/LinkEntry"
import { MeSection } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import type { Leave } from "./useLeave"

/** Pales while the sign-out runs, where the primary look would change its colours. */
const FILLED = { ...BUTTON_LOOKS.primary, disabled: undefined }

/** The foot of the tab: the settings, the member's profile as others see it, and the way out. */
export function Closing({ leave }: { leave: Leave }) {
  const t = useMeText()
  return (
    <>
      <MeSection title={t("section_more")}>
        <LinkEntry icon="settings" title={t("more_settings")} onPress={() => openPage("/settings")} />
      </MeSection>
      <View style={styles.buttons}>
        <Button
          look="outline"
          role="link"
          label={t("view_profile")}
          onPress={() => openProfile("me")}
          style={styles.button}
        />
        <Button look={FILLED} label={t("sign_out")} {...leave} style={styles.button} />
      </View>
      <Text variant="meta" tone="dim" centered>
        {BRAND} · {BRAND_TAGLINE}
      </Text>
    </>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 12, marginTop: 8 },
  button: { flex: 1 },
})
