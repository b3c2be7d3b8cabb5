import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, maritimeShadow } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { openTest } from "../runner/testNavigation"
import type { AtlasCard } from "./atlasRows"

type AtlasWallCardProps = {
  card: AtlasCard
  width: number
  frameColor: string
  /** Its top line: a number on the left, a pill on the right. */
  number: string
  status: string
  statusColor: string
  testID: string
  children: ReactNode
}

/** The frame of a card on the wall. It starts its test, or opens the recap of a finished one. */
export function AtlasWallCard(props: AtlasWallCardProps) {
  const { card, width, frameColor, number, status, statusColor, testID, children } = props
  return (
    <Pressable
      testID={testID}
      onPress={() => openTest(card.test, { recap: card.state !== "pending" })}
      style={[styles.card, card.result && styles.collected, { width, borderColor: frameColor }]}
      pressedStyle={styles.pressed}
    >
      <View style={styles.top}>
        <Text variant="kicker" tone="brass" bold>
          {number}
        </Text>
        <Tag bold numberOfLines={1} label={status} tone={{ color: statusColor, border: statusColor }} />
      </View>
      <ErrorCatcher resetKey={card}>{children}</ErrorCatcher>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 10, borderWidth: 1, borderRadius: 12, backgroundColor: MARITIME.notice },
  collected: maritimeShadow(0.2),
  pressed: { opacity: 0.88 },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
})
