/*
 * Draws the lights a member has received as a sheet: a header with three figures, then one card
 * per light, and under them a button for leaving the pool. The list is drawn in portions:
 * useDrawnCount gives both the number of cards to draw and the scroll value handed to
 * SheetContent, so the two belong together. Whether a light has been returned, and what returning
 * it does, comes from lights; the drawer keeps no such state of its own.
 */
import { StyleSheet, View } from "react-native"
import { BUTTON_LOOKS, Button, type ButtonLook } from "@/ui/Button"
import { Rows } from "@/ui/Rows"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useResponsiveViewport } from "@/ui/useResponsiveViewport"
import type { GlowInbox } from "../state/glowRecords"
import { useDrawnCount } from "../state/useDrawnCount"
import type { Lights } from "../state/useLights"
import { InboxLightCard } from "./InboxLightCard"
import { StoryStat } from "./StoryStat"

/** From this many lights on, the drawer offers the way out of the pool. */
const MANY_LIGHTS = 3

/**
 * Spreading the outer look alone would let the new box replace the outline's whole box, so that
 * box is spread again to keep its other styles.
 */
const DASHED: ButtonLook = {
  ...BUTTON_LOOKS.outline,
  box: { ...BUTTON_LOOKS.outline.box, borderStyle: "dashed" },
}

/**
 * Takes the smaller of two limits: a window of 800 gives 656, as 82% of it lies below the 724 that
 * the second limit allows.
 */
const drawerHeight = (windowHeight: number) =>
  Math.min(Math.round(windowHeight * 0.82), Math.max(420, windowHeight - 76))

type InboxReviewDrawerProps = {
  inbox: GlowInbox
  lights: Lights
  wide: boolean
  isLeaving: boolean
  onLeavePool: () => void
  onClose: () => void
}

/** Who has lit the member, without saying who they are. Only a member in the pool gets to see it. */
export function InboxReviewDrawer({
  inbox,
  lights,
  wide,
  isLeaving,
  onLeavePool,
  onClose,
}: InboxReviewDrawerProps) {
  const { items, mutualCount } = inbox
  const { drawn, scroll } = useDrawnCount(items.length)
  const { height } = useResponsiveViewport()
  // The leading 0 keeps Math.max from returning -Infinity for an empty inbox. A best match of 0
  // then reads "--" in its tile.
  const bestMatch = Math.max(0, ...items.map(({ matchedCount }) => matchedCount))
  // The first tile is red at any count, the last one only once there is a mutual light.
  const header = (
    <View style={styles.header}>
      <Text variant="caption" tone="dim">
        不揭具体是谁。先看画像和同款维度，决定要不要回亮。
      </Text>
      <View style={styles.stats}>
        <StoryStat label="收到亮灯" value={items.length} red />
        <StoryStat label="最高同款" value={bestMatch || "--"} />
        <StoryStat label="双向解锁" value={mutualCount} red={mutualCount > 0} />
      </View>
    </View>
  )
  // Only the centered place gets a height worked out from the window; at the side the body follows
  // its content up to 680.
  return (
    <Sheet label="亮灯查阅" widePlace={wide ? "side" : "centered"} onClose={onClose}>
      <View style={[styles.body, wide ? styles.sideBody : { height: drawerHeight(height) }]}>
        <SheetContent
          kicker="亮灯查阅"
          title="谁对你亮灯"
          closeLabel="关闭"
          onClose={onClose}
          header={header}
          scroll={scroll}
        >
          <Rows growsBelow items={items.slice(0, drawn)} keyOf={({ id }) => id}>
            {(item) => (
              <InboxLightCard
                item={item}
                reciprocated={lights.isReciprocated(item.id)}
                wide={wide}
                onReciprocate={lights.onInboxReciprocate}
              />
            )}
          </Rows>
          {items.length === 0 && (
            <Text variant="small" tone="dim" centered>
              没有等你回应的亮灯了。
            </Text>
          )}
          {/* Not before the last light, or the next ones would come under the finger in its place. */}
          {items.length >= MANY_LIGHTS && drawn >= items.length && (
            <Button look={DASHED} label="被亮灯太多？一键暂时离场" busy={isLeaving} onPress={onLeavePool} />
          )}
        </SheetContent>
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  body: { flexShrink: 1 },
  sideBody: { maxHeight: 680 },
  header: { gap: 12, paddingHorizontal: 20, paddingTop: 4 },
  stats: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
})
