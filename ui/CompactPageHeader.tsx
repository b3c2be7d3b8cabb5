import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { HeaderBand } from "./headers/HeaderBand"
import { HEADER_LOOKS } from "./headers/headerLooks"
import { Pressable } from "./Pressable"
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
    // The label marks the header for tools; a screen reader goes straight to what it holds.
    <HeaderBand
      border={border}
      aria-label="compact_page_header_v1"
      importantForAccessibility="no"
      style={styles.line}
    >
      <Pressable
        aria-label={backLabel ?? t.back}
        hitSlop={12}
        takesFastTaps
        onPress={onBack}
        style={styles.back}
      >
        <Text style={HEADER_LOOKS.chevron}>‹</Text>
      </Pressable>
      <View style={styles.titles}>
        {typeof title === "string" ? (
          <Text
            role="heading"
            numberOfLines={1}
            style={[HEADER_LOOKS.title, !!subtitle && HEADER_LOOKS.titleOfTwoLines]}
          >
            {title}
          </Text>
        ) : (
          title
        )}
        {typeof subtitle === "string" && subtitle ? (
          <Text numberOfLines={1} style={HEADER_LOOKS.subtitle}>
            {subtitle}
          </Text>
        ) : (
          subtitle
        )}
      </View>
    </HeaderBand>
  )
}

const styles = StyleSheet.create({
  line: {
    minHeight: COMPACT_PAGE_HEADER_MIN_HEIGHT,
    gap: 0,
    paddingHorizontal: 8,
    paddingVertical: COMPACT_PAGE_HEADER_VERTICAL_PADDING,
  },
  // Taller than the room it takes, so that a finger hits it.
  back: { width: 42, minHeight: 42, marginVertical: -4, alignItems: "center", justifyContent: "center" },
  titles: { flex: 1, minWidth: 0, paddingRight: 12 },
})
