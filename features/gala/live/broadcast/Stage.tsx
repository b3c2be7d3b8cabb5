import { type ReactNode, useState } from "react"
import { StyleSheet, View } from "react-native"

/** The room that every slide fits into, with its longest texts. */
const LEAST_CANVAS = { wide: { width: 1100, height: 510 }, narrow: { width: 460, height: 860 } }

/** Takes the room between header and footer, and enlarges its slide with it: a larger screen shows larger type. */
export function Stage({ narrow, children }: { narrow: boolean; children: ReactNode }) {
  const [room, setRoom] = useState({ width: 0, height: 0 })
  const least = LEAST_CANVAS[narrow ? "narrow" : "wide"]
  const scale = Math.min(room.width / least.width, room.height / least.height)
  const fit = { width: room.width / scale, height: room.height / scale, transform: [{ scale }] }
  return (
    <View
      testID="gala-broadcast-stage"
      style={styles.room}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}
    >
      {scale > 0 && <View style={[styles.canvas, fit]}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  canvas: { position: "absolute", transformOrigin: "top left" },
})
