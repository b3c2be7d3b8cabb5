/*
 * Draws the picture at the size and offset of its placement, lays the frame and its shades on top,
 * and turns a drag into new placements. The picture moves when the parent passes back what
 * `onChange` gave it; the one thing kept here is the anchor, which the start of a drag sets and
 * its moves read.
 */
import { useRef } from "react"
import { type GestureResponderEvent, Image, Platform, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME } from "@/ui/palette"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { CENTERED, drawnSize, FRAME, movedPlacement, type Placement, stageSize } from "./cropGeometry"

export type CropProps = { picture: Placement; onChange: (picture: Placement) => void }

/** A browser would otherwise scroll the page or select text under the drag. */
const DRAGGABLE =
  Platform.OS === "web" &&
  ({ touchAction: "none", userSelect: "none", cursor: "move" } as unknown as ViewStyle)

/** The picture under its frame, to be dragged into place. */
export function CropStage({ picture, onChange }: CropProps) {
  // The stage ignores the zoom, so it keeps its size while `drawn` grows beneath it. A 4000 × 3000
  // picture in a window 390 wide gets a stage of about 293 × 220.
  const stage = stageSize(picture, useResponsiveWidth())
  const drawn = drawnSize(picture)
  const { x, y } = picture.offset
  /** Where the finger would be with the picture centred. */
  const anchor = useRef(CENTERED)

  function beginDrag({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean {
    // A touch at 200 on a picture moved by 30 gives the anchor 170; a finger at 215 then means an
    // offset of 45. The anchor is not adjusted at the edge, so a finger that has gone too far must
    // come back before the picture follows. A ref keeps it across the renders that the drag
    // causes.
    anchor.current = { x: pageX - x, y: pageY - y }
    return true // Keeps Android's scroll view from taking the touch over.
  }
  function drag({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): void {
    onChange(
      movedPlacement(picture, { offset: { x: pageX - anchor.current.x, y: pageY - anchor.current.y } }),
    )
  }

  // Both layers let touches through to the stage, which refuses to give up a drag once begun. The
  // stage's short side equals the frame, so shades are needed along one axis: left and right if it
  // is wider than high, else above and below.
  return (
    <View
      testID="crop-stage"
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={beginDrag}
      onResponderMove={drag}
      style={[styles.stage, stage, DRAGGABLE]}
    >
      <View aria-hidden style={styles.layer}>
        <Image
          source={{ uri: picture.uri }}
          style={[styles.picture, drawn, { transform: [{ translateX: x }, { translateY: y }] }]}
        />
      </View>
      <View style={[styles.layer, stage.width > stage.height && styles.across]}>
        <View style={styles.shade} />
        <View style={styles.frame} />
        <View style={styles.shade} />
      </View>
    </View>
  )
}

/**
 * The picture may not shrink to its layer: `cropSquare` reckons with the full drawn size, and the
 * frame would show something other than what is cut out.
 */
const styles = StyleSheet.create({
  stage: { alignSelf: "center", backgroundColor: MARITIME.pictureGround, overflow: "hidden" },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
  picture: { flexShrink: 0 },
  across: { flexDirection: "row" },
  shade: { flex: 1, alignSelf: "stretch", backgroundColor: "rgba(0,0,0,0.55)" },
  frame: { width: FRAME, height: FRAME, borderWidth: 1.5, borderColor: MARITIME.onDark },
})
