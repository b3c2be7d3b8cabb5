/*
 * Shows the buttons for zoom and focus, and holds no state: each zoom press works out the next
 * value from the `zoom` prop and hands it to `onZoom`. Steps pass through `heldZoom` and the step
 * buttons are disabled at their limits, while the whole-map button goes straight to the least
 * zoom.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { tintedLook } from "../parts/tintedLook"
import { GAME_MAP_ZOOM, heldZoom, SELF_BLUE_DEEP } from "./mapModel"

type MapControlsProps = {
  zoom: number
  onZoom: (zoom: number) => void
  tone: string
  /** Each is there while the map has such a point. */
  onFocusTarget?: () => void
  onFocusSelf?: () => void
}

export function MapControls({ zoom, onZoom, tone, onFocusTarget, onFocusSelf }: MapControlsProps) {
  // `as const` keeps `small` and `outline` literal types instead of `string`. The focus buttons
  // set `look` after the spread, so theirs replaces the outline.
  const control = { size: "small", look: "outline", style: styles.control } as const
  return (
    <View style={styles.row}>
      <Button
        {...control}
        label=""
        icon="remove"
        description="缩小校园地图"
        disabled={zoom <= GAME_MAP_ZOOM.least}
        takesFastTaps
        onPress={() => onZoom(heldZoom(zoom - GAME_MAP_ZOOM.step))}
      />
      <Button
        {...control}
        label=""
        icon="add"
        description="放大校园地图"
        disabled={zoom >= GAME_MAP_ZOOM.most}
        takesFastTaps
        onPress={() => onZoom(heldZoom(zoom + GAME_MAP_ZOOM.step))}
      />
      <Button {...control} label={`全图 ${zoom.toFixed(1)}×`} onPress={() => onZoom(GAME_MAP_ZOOM.least)} />
      {onFocusTarget && (
        <Button {...control} look={tintedLook(tone)} label="聚焦目标" onPress={onFocusTarget} />
      )}
      {onFocusSelf && (
        <Button {...control} look={tintedLook(SELF_BLUE_DEEP)} label="定位我" onPress={onFocusSelf} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  control: { gap: 0, paddingHorizontal: 9 },
})
