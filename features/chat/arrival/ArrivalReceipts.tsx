/*
 * Stacks a receipt for each arrival that is set, in the fixed order handoff, relay, course task.
 * An arrival is spread into its receipt, so its fields must match that component's props. With
 * none set, the wrapper would still take up its bottom margin; ChatScreen draws it only when some
 * arrival exists.
 */
import { StyleSheet, View } from "react-native"
import { BrinnRelayReceipt } from "./BrinnRelayReceipt"
import { CourseTaskReceipt } from "./CourseTaskReceipt"
import { GroupHandoffReceipt } from "./GroupHandoffReceipt"
import type { Arrivals } from "./useArrivals"

export function ArrivalReceipts({ handoff, relay, courseTask }: Arrivals) {
  return (
    <View style={styles.receipts}>
      {handoff && <GroupHandoffReceipt {...handoff} />}
      {relay && <BrinnRelayReceipt {...relay} />}
      {courseTask && <CourseTaskReceipt {...courseTask} />}
    </View>
  )
}

const styles = StyleSheet.create({ receipts: { gap: 10, marginBottom: 12 } })
