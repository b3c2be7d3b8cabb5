import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { HeaderBand } from "@/ui/headers/HeaderBand"

type HeaderBarProps = { emblem?: ReactNode; children: ReactNode; action?: ReactNode }

/** What stays above the atlas and the questions: a title with the wordmark, and the way out on the right. */
export function HeaderBar({ emblem, children, action }: HeaderBarProps) {
  return (
    <HeaderBand>
      {emblem}
      <View style={styles.titles}>{children}</View>
      {action}
    </HeaderBand>
  )
}

const styles = StyleSheet.create({
  titles: { flex: 1, paddingVertical: 6 },
})
