import type { ReactNode } from "react"
import { ScrollView, StyleSheet } from "react-native"

/** One line of chips that scrolls where it is too long. */
export const ChipStrip = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.strip}
    contentContainerStyle={styles.chips}
  >
    {children}
  </ScrollView>
)

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 1 },
  chips: { gap: 8, paddingHorizontal: 16, paddingTop: 8 },
})
