/*
 * Titles the captain section of the wall, with the done count over the total beside it.
 */
import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { TOTAL_TESTS } from "../personaTests"

/**
 * The count is compared with undefined, not tested for truth, so that 0 still shows as a figure;
 * without a count the title stands alone.
 */
export function CaptainHeading({ doneCount }: { doneCount?: number }) {
  return (
    <View style={styles.row}>
      <View>
        <Text variant="kicker" tone="brass">
          CAPTAIN PERSONAS
        </Text>
        <Text role="heading" variant="title">
          八种船长分身
        </Text>
      </View>
      {doneCount !== undefined && (
        <Text variant="meta" tone="brass" bold>
          {doneCount} / {TOTAL_TESTS}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "flex-end",
    justifyContent: "space-between",
    paddingTop: 22,
    paddingBottom: 10,
  },
})
