import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { schoolTone, whenColor } from "./look"

/** Where and when, above an activity's title. */
export function ActivityBadges({ school, when }: { school: string | undefined; when: string }) {
  return (
    <View style={styles.line}>
      {!!school && (
        <Text
          variant="caption"
          bold
          style={[styles.badge, styles.school, { backgroundColor: schoolTone(school) }]}
        >
          {school}
        </Text>
      )}
      {!!when && (
        <Text variant="caption" bold style={[styles.badge, styles.when, { color: whenColor(when) }]}>
          {when}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  badge: { maxWidth: "100%", paddingHorizontal: 8, paddingVertical: 2, borderRadius: 4 },
  school: { color: MARITIME.onDark },
  // Today's red is too light for the paper.
  when: { backgroundColor: MARITIME.surface },
})
