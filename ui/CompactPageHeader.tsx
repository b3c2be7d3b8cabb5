import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { FONT } from "./fonts"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { useOwnTexts } from "./texts/locale"

const COMPACT_PAGE_HEADER_MIN_HEIGHT = 52
const COMPACT_PAGE_HEADER_VERTICAL_PADDING = 8

type CompactPageHeaderProps = {
  title: ReactNode
  subtitle?: ReactNode
  onBack: () => void
  /** For screen readers, where "back" alone is not enough. */
  backLabel?: string
  border?: boolean
}

/** The header of a page above the tabs. Texts get the header's look; ready-made elements keep their own. */
export function CompactPageHeader({
  title,
  subtitle,
  onBack,
  backLabel,
  border = true,
}: CompactPageHeaderProps) {
  const t = useOwnTexts({ back: ["返回", "Back"] })
  return (
    <SafeAreaView edges={["top"]} style={[styles.band, border && styles.border]}>
      {/* The label marks the header for tools; a screen reader goes straight to what it holds. */}
      <View aria-label="compact_page_header_v1" importantForAccessibility="no" style={styles.line}>
        <Pressable aria-label={backLabel ?? t.back} hitSlop={12} onPress={onBack} style={styles.back}>
          <Text style={styles.chevron}>‹</Text>
        </Pressable>
        <View style={styles.titles}>
          {typeof title === "string" ? (
            <Text
              role="heading"
              numberOfLines={1}
              style={[styles.title, !!subtitle && styles.titleOverSubtitle]}
            >
              {title}
            </Text>
          ) : (
            title
          )}
          {typeof subtitle === "string" && subtitle ? (
            <Text numberOfLines={1} style={styles.subtitle}>
              {subtitle}
            </Text>
          ) : (
            subtitle
          )}
        </View>
      </View>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  band: { backgroundColor: MARITIME.paperSoft },
  border: { borderBottomWidth: 1, borderBottomColor: MARITIME.line },
  line: {
    minHeight: COMPACT_PAGE_HEADER_MIN_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 8,
    paddingVertical: COMPACT_PAGE_HEADER_VERTICAL_PADDING,
  },
  // Taller than the room it takes, so that a finger hits it.
  back: { width: 42, minHeight: 42, marginVertical: -4, alignItems: "center", justifyContent: "center" },
  chevron: { marginTop: -2, color: MARITIME.ink, fontSize: 24, lineHeight: 26 },
  titles: { flex: 1, minWidth: 0, paddingRight: 12 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 17, fontWeight: "900" },
  titleOverSubtitle: { fontSize: 15 },
  subtitle: { marginTop: 1, color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 10 },
})
