import { View } from "react-native"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { getGreetingKeys } from "./greeting"

export function BridgeLog() {
  const t = useText()
  const { main, sub } = getGreetingKeys(new Date(useNow()).getHours())
  return (
    <View>
      <Text role="heading" variant="display">
        {t(main)}
      </Text>
      <Text variant="meta" tone="dim">
        {t(sub)}
      </Text>
    </View>
  )
}
