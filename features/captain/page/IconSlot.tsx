/*
 * Draws one character as an icon in a framed square, hidden from screen readers and unaffected by
 * the font size setting.
 */
import { View } from "react-native"
import { Text } from "@/ui/Text"
import { captainLooks } from "./captainLooks"

export function IconSlot({ icon, tone, size }: { icon: string; tone: string; size: number }) {
  return (
    <View aria-hidden style={[captainLooks.slot, { width: size, height: size }]}>
      <Text variant="display" allowFontScaling={false} style={{ color: tone }}>
        {icon}
      </Text>
    </View>
  )
}
