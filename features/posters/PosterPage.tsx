/*
 * Frames a single poster: a header with the mark as the page's main heading and a button that goes
 * back, above a scrolling body that takes whatever the caller passes as children.
 */
import type { ReactNode } from "react"
import { ScrollView, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { goBack } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type PosterPageProps = { mark: string; closeLabel: string; children: ReactNode }

/** The plain page on which one poster stands, with nothing beside it that would draw the eye. */
export function PosterPage({ mark, closeLabel, children }: PosterPageProps) {
  // The bottom inset is added to a padding of 40, so the last child can scroll clear of the
  // system's bar: an inset of 34 gives 74 in place of the body's usual 22.
  const insets = useSafeAreaInsets()
  const title = (
    <Text role="heading" aria-level={1} variant="meta" tone="soft" style={styles.mark}>
      ● {mark}
    </Text>
  )
  return (
    <View style={styles.page}>
      <ClosingHeader plain title={title} close={{ label: closeLabel, onPress: goBack }} />
      <ScrollView contentContainerStyle={[styles.body, { paddingBottom: 40 + insets.bottom }]}>
        {children}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MARITIME.background },
  mark: { letterSpacing: 1.5, textTransform: "uppercase" },
  body: { gap: 12, padding: 22 },
})
