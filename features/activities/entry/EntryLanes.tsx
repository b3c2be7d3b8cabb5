/*
 * Stacks the lanes and ties each look to its texts and its destination. Three lanes are fixed,
 * while the gala's depends on the current time, which decides both whether it is shown and what
 * its caption says.
 */
import { StyleSheet, View } from "react-native"
import { galaDaysLeft, galaEntryVisible } from "@/core/gala/clock"
import { openPage } from "@/ui/navigation"
import { openGala } from "@/ui/openGala"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { EntryLane } from "./EntryLane"
import { ENTRY_LANE_LOOKS, LANE_TEXTS } from "./lanes"

export function EntryLanes() {
  const t = useOwnTexts(LANE_TEXTS)
  return (
    <View style={styles.lanes}>
      <EntryLane {...ENTRY_LANE_LOOKS.undertow} {...t.undertow} onPress={() => openPage("/undertow")} />
      <EntryLane {...ENTRY_LANE_LOOKS.field} {...t.field} onPress={() => openPage("/expedition")} />
      <EntryLane {...ENTRY_LANE_LOOKS.du} {...t.du} onPress={() => openPage("/du")} />
      <GalaEntry />
    </View>
  )
}

function GalaEntry() {
  const { gala, countdown } = useOwnTexts(LANE_TEXTS)
  const now = useNow()
  // Comes after the hooks, because a lane that is hidden now can appear on a later render.
  if (!galaEntryVisible(now)) return null
  const days = galaDaysLeft(now)
  // Meant for zero and below: 0 days left is tonight, a negative number is afterwards. With 7
  // left, the countdown below is used instead.
  const fromTheDay = days === 0 ? countdown.tonight : countdown.after
  return (
    <EntryLane
      {...ENTRY_LANE_LOOKS.gala}
      {...gala}
      meta={days > 0 ? countdown.before(days) : fromTheDay}
      onPress={openGala}
    />
  )
}

const styles = StyleSheet.create({ lanes: { gap: 14 } })
