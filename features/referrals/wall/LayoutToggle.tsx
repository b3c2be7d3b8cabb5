import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { ROOMY_WIDTH, type WallLayout } from "../rules/layout"

const TEXTS = {
  cards: { label: ["卡片", "Cards"], description: ["卡片模式", "Cards view"] },
  list: { label: ["列表", "List"], description: ["列表模式", "List view"] },
} as const

const LAYOUTS = [
  { layout: "cards", icon: "grid" },
  { layout: "list", icon: "list" },
] as const

export function LayoutToggle({
  value,
  onChange,
}: {
  value: WallLayout
  onChange: (layout: WallLayout) => void
}) {
  const t = useOwnTexts(TEXTS)
  const hasWords = useResponsiveWidth() >= ROOMY_WIDTH
  return (
    <View role="radiogroup" style={styles.toggle}>
      {LAYOUTS.map(({ layout, icon }) => {
        const isChosen = layout === value
        return (
          <Pressable
            key={layout}
            role="radio"
            aria-checked={isChosen}
            aria-label={t[layout].description}
            onPress={() => onChange(layout)}
            style={[styles.option, isChosen && styles.chosen]}
          >
            <Icon name={icon} color={isChosen ? MARITIME.ink : MARITIME.dim} />
            {hasWords && (
              <Text variant="small" tone={isChosen ? "ink" : "dim"} bold={isChosen}>
                {t[layout].label}
              </Text>
            )}
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  toggle: {
    flexDirection: "row",
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
    overflow: "hidden",
  },
  option: { flexDirection: "row", alignItems: "center", gap: 6, paddingHorizontal: 14 },
  chosen: { backgroundColor: MARITIME.picked },
})
