import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Column } from "@/ui/Column"
import { MARITIME } from "@/ui/palette"

type HeaderBarProps = { emblem?: ReactNode; children: ReactNode; action?: ReactNode }

/** What stays above the atlas and the questions: a title with the wordmark, and the way out on the right. */
export function HeaderBar({ emblem, children, action }: HeaderBarProps) {
  return (
    <View style={[styles.bar, { paddingTop: useSafeAreaInsets().top }]}>
      <Column style={styles.row}>
        {emblem}
        <View style={styles.titles}>{children}</View>
        {action}
      </Column>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderColor: MARITIME.line, backgroundColor: MARITIME.paper },
  row: { flexDirection: "row", alignItems: "center", gap: 10, paddingVertical: 10 },
  titles: { flex: 1 },
})
