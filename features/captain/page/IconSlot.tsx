import { View } from "react-native"
import { Text } from "@/ui/Text"
import { looks } from "./looks"

export function IconSlot({ icon, tone, size }: { icon: string; tone: string; size: number }) {
  return (
    <View aria-hidden style={[looks.slot, { width: size, height: size }]}>
      <Text variant="display" allowFontScaling={false} style={{ color: tone }}>
        {icon}
      </Text>
    </View>
  )
}
