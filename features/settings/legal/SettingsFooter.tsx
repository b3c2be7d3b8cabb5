import { StyleSheet, View } from "react-native"
import { settings } from "@/core/settings"
import { events, track } from "@/core/telemetry/track"
import { openOutside } from "@/ui/openOutside"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"

/** The brand's notice and, where the service has one, its number in the public register. */
export function SettingsFooter() {
  // Read at each render, not at import, so a filing set later shows in the next footer. An empty
  // `number` leaves out the link, and with it the one way to `page`.
  const { number, page } = settings.filing
  const openRegister = () => {
    track(events.legalLinkOpen, { kind: "filing" })
    openOutside(page)
  }
  return (
    <View style={styles.footer}>
      <Text variant="meta" tone="dim" centered>
        © {new Date().getFullYear()} SilTPath · 漾
      </Text>
      {number !== "" && (
        <TextLink
          label={number}
          variant="meta"
          tone="dim"
          centered
          role="link"
          hitSlop={12}
          onPress={openRegister}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { alignItems: "center", gap: 6 },
})
