/*
 * Draws a page's top row, with the heading on the left and a link that goes back on the right. The
 * heading's flex takes up the free width and so pushes the link to the edge.
 */
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Column } from "@/ui/Column"
import { goBack } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"

/** The page's name, and the way out of it. */
export function TopLine({ eyebrow, close }: { eyebrow: string; close: string }) {
  // The inset is added to the padding: 47 at the top gives 53.
  const { top } = useSafeAreaInsets()
  return (
    <Column style={[styles.line, { paddingTop: top + 6 }]}>
      <Text role="heading" variant="meta" tone="brass" bold style={styles.eyebrow}>
        {eyebrow}
      </Text>
      <TextLink label={close} tone="dim" onPress={() => goBack()} guardsDoubleTap />
    </Column>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  eyebrow: { flex: 1, letterSpacing: 1.2 },
})
