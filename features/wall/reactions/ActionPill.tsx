/*
 * Draws a rounded button with an icon and a label, in other colours once it is active. It keeps no
 * state: the caller says whether it is lit or disabled, and handles the press.
 */
import { StyleSheet } from "react-native"
import { Icon, type IconName } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * `disabled` and `onPress` are passed straight on to the Pressable.
 */
type ActionPillProps = {
  icon: IconName
  label: string
  isActive: boolean
  disabled: boolean
  onPress: () => void
}

/** Something that a member does to a post once, and that then stays lit. */
export function ActionPill({ icon, label, isActive, ...props }: ActionPillProps) {
  const color = isActive ? MARITIME.purple : MARITIME.inkSoft
  return (
    <Pressable
      {...props}
      aria-label={label}
      aria-pressed={isActive}
      accessibilityState={{ selected: isActive }}
      hitSlop={4}
      style={[styles.pill, isActive && styles.active]}
    >
      <Icon name={icon} size={14} color={color} filled={isActive} />
      <Text variant="caption" bold style={{ color }}>
        {label}
      </Text>
    </Pressable>
  )
}

/**
 * The least height of 32 and a `hitSlop` of 4 above and below make 40 that take a touch.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    minHeight: 32,
    paddingHorizontal: 11,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: MARITIME.frame,
    backgroundColor: MARITIME.notice,
  },
  active: { borderColor: MARITIME.purple, backgroundColor: withAlpha(MARITIME.purple, 0.08) },
})
