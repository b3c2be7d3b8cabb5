import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"

/** Stands in place of the map while the profile is on its way. */
export function TakingBearings() {
  return (
    <View style={styles.place}>
      <View style={styles.frame}>
        <Spinner />
      </View>
      <Text variant="heading">校准航位</Text>
      <Text variant="small" tone="dim">
        正在同步画像和邀请段位
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { alignItems: "center", gap: 6, paddingVertical: 120 },
  frame: { marginBottom: 8, padding: 18, borderRadius: 40, borderWidth: 1, borderColor: MARITIME.brass },
})
