/*
 * Renders one pressable row: an icon in a ring, a title with an optional note, and at the end
 * either a count or an arrow.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Icon, type IconName } from "@/ui/Icon"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { Arrow, ENTRY_STYLES, Entry } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"

type LinkEntryProps = {
  icon: IconName
  title: string
  note?: string
  /** In place of the plain arrow. */
  count?: string
  onPress: () => void
  /**
   * Applied after the row's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>
}

export function LinkEntry({ icon, title, note, count, onPress, style }: LinkEntryProps) {
  const t = useMeText()
  // An empty `count` gives the arrow just as a missing one does, while the string "0" would be
  // shown as a count.
  return (
    <Entry onPress={onPress} style={[ENTRY_STYLES.row, style]}>
      <View style={styles.medallion}>
        <Icon name={icon} size={18} />
      </View>
      <View style={ENTRY_STYLES.texts}>
        <Text variant="body" bold>
          {title}
        </Text>
        {note && (
          <Text variant="caption" tone="dim">
            {note}
          </Text>
        )}
      </View>
      {count ? (
        <Text variant="meta" tone="brass" bold>
          {count}
        </Text>
      ) : (
        <Arrow sign={t("arrow_right")} />
      )}
    </Entry>
  )
}

/**
 * The radius of 17 is half the side of 34, which makes the ring a circle; change them together.
 */
const styles = StyleSheet.create({
  medallion: {
    width: 34,
    height: 34,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 17,
    borderColor: withAlpha(MARITIME.brass, 0.55),
    backgroundColor: MARITIME.picked,
  },
})
