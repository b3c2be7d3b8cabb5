/*
 * Tells the member how far the current target is, how many teammates are online and how many
 * points are still locked.
 */
import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { haversineMeters, type LatLng } from "../rules/gates"

type MapStatusProps = {
  myPos?: LatLng
  target?: LatLng
  radiusM: number
  /** Undefined while their positions have not been read, which is not the same as nobody. */
  teammatesOnline?: number
  lockedPoints: number
}

export function MapStatus({ myPos, target, radiusM, teammatesOnline, lockedPoints }: MapStatusProps) {
  // Undefined if either end is missing. A distance of 0 is real, hence the tests against undefined
  // below rather than for truth.
  const distance = myPos && target && haversineMeters(myPos.lat, myPos.lng, target.lat, target.lng)
  const isAtTarget = distance !== undefined && distance <= radiusM

  function wayLeft() {
    // Asked first: past this line, an undefined distance can only mean that there is no target.
    if (!myPos) return "开启本局位置共享后，地图会显示你的当前点"
    if (distance === undefined) return "当前可见任务点已完成"
    // Only the label is rounded: with a radius of 50, a distance of 50.4 reads as 50 but is still
    // outside.
    return isAtTarget ? "✓ 已进入当前任务点打卡范围" : `距当前任务点约 ${Math.round(distance)} 米`
  }

  return (
    <View style={styles.line}>
      <Text variant="small" bold tone={isAtTarget ? "success" : "soft"}>
        {wayLeft()}
      </Text>
      <Text variant="caption" tone="dim">
        {teammatesOnline === undefined ? "队友位置尚未读取" : `${teammatesOnline} 名队友在线`}
        {lockedPoints > 0 && ` · ${lockedPoints} 个点待解锁`}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 12,
  },
})
