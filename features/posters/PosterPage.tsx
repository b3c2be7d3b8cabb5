import type { ReactNode } from "react"
import { ScrollView, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Column } from "@/ui/Column"
import { goBack } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"

type PosterPageProps = { mark: string; closeLabel: string; children: ReactNode }

/** The plain page on which one poster stands, with nothing beside it that would draw the eye. */
export function PosterPage({ mark, closeLabel, children }: PosterPageProps) {
  const insets = useSafeAreaInsets()
  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <Column style={styles.header}>
        <Text role="heading" variant="meta" tone="soft" style={styles.mark}>
          ● {mark}
        </Text>
        <TextLink label={closeLabel} tone="dim" onPress={() => goBack()} hitSlop={10} guardsDoubleTap />
      </Column>
      <ScrollView contentContainerStyle={[styles.body, { paddingBottom: 40 + insets.bottom }]}>
        {children}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MARITIME.background },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 48,
    paddingHorizontal: 22,
  },
  mark: { letterSpacing: 1.5, textTransform: "uppercase" },
  body: { gap: 12, padding: 22 },
})
