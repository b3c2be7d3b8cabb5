import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Column } from "@/ui/Column"
import { goBack } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"

/** The page's name, and the way out of it. */
export function TopLine({ eyebrow, close }: { eyebrow: string; close: string }) {
  const { top } = useSafeAreaInsets()
  return (
    <Column style={[styles.line, { paddingTop: top + 6 }]}>
      <Text role="heading" variant="meta" tone="brass" bold style={styles.eyebrow}>
        {eyebrow}
      </Text>
      <Pressable onPress={() => goBack()} guardsDoubleTap style={styles.close}>
        <Text variant="small" tone="dim">
          {close}
        </Text>
      </Pressable>
    </Column>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  eyebrow: { flex: 1, letterSpacing: 1.2 },
  close: { justifyContent: "center" },
})
