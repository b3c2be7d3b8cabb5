import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { Column } from "@/ui/Column"
import { openPage } from "@/ui/navigation"
import { TextLink } from "@/ui/TextLink"

/** To the Me tab, whichever page has opened this one. */
export const closeVoyage = () => openPage("/(tabs)/me", { replace: true })

/** The page's name at the left, and the way out at the right. */
export function ClosingHeader({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <SafeAreaView edges={["top"]}>
      <Column style={[styles.line, style]}>
        {children}
        <TextLink label="关闭 ✕" bold description="关闭" hitSlop={14} onPress={closeVoyage} />
      </Column>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  line: {
    minHeight: 52,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingVertical: 8,
  },
})
