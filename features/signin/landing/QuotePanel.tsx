/*
 * Shows a quotation and its source on a paper panel, with a faint compass rose behind them. The
 * texts come from the locale, and the component takes no input.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { CompassRose } from "./CompassRose"

export function QuotePanel() {
  const t = useText()
  return (
    <PaperPanel texture={false} contentStyle={styles.content}>
      <CompassRose flat size={220} style={styles.rose} />
      <View style={styles.quote}>
        <Text variant="heading" style={styles.words}>
          {t("auth.signin.quote_body")}
        </Text>
        <Text variant="meta" tone="dim">
          {t("auth.signin.quote_attrib")}
        </Text>
      </View>
    </PaperPanel>
  )
}

/**
 * The negative offsets push the 220-wide rose 62 past the right and bottom edges of its container,
 * so that part of it lies beyond the corner.
 */
const styles = StyleSheet.create({
  content: { padding: 24 },
  rose: { position: "absolute", right: -62, bottom: -62, opacity: 0.13 },
  quote: { gap: 10, paddingLeft: 16, borderLeftWidth: 3, borderColor: MARITIME.red },
  words: { lineHeight: 29 },
})
