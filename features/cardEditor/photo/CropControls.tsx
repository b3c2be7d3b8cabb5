/*
 * Offers zooming, centring and choosing again as buttons, next to the drag on the stage. It keeps
 * no state: zoom and centre send the placement through `movedPlacement` and hand the result to
 * `onChange`, so the same limits hold here as for a drag.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { CropProps } from "./CropStage"
import { CENTERED, CROP_ZOOM, movedPlacement } from "./cropGeometry"

const TEXTS = {
  hint: ["拖动 · 缩放 · 白框内就是头像", "Drag · zoom · keep your face in the frame"],
  size: ["大小", "SIZE"],
  smaller: ["缩小", "Zoom out"],
  larger: ["放大", "Zoom in"],
  center: ["居中", "Center"],
  chooseAgain: ["重选", "Choose again"],
} as const

export function CropControls({
  picture,
  onChange,
  onChooseAgain,
}: CropProps & { onChooseAgain: () => void }) {
  const t = useOwnTexts(TEXTS)
  // The sum may leave the range, because `movedPlacement` clamps it: at zoom 3, one more step asks
  // for 3.25 and gets 3. Zooming out can shift the picture too. A square one at 1.25 is drawn 275
  // points wide and may lie 27.5 off centre; at 1 it is 220 wide, and the offset returns to 0.
  const zoomBy = (step: number) => onChange(movedPlacement(picture, { zoom: picture.zoom + step }))
  // Centring passes an offset alone, so the zoom is kept. The zoom factor is a polite live region:
  // a screen reader speaks the new value after a press.
  return (
    <>
      <Text variant="caption" tone="dim" centered>
        {t.hint}
      </Text>
      <View style={styles.controls}>
        <View style={styles.group}>
          <Text variant="caption" tone="dim">
            {t.size}
          </Text>
          <Button
            look="secondary"
            size="small"
            label="−"
            description={t.smaller}
            takesFastTaps
            onPress={() => zoomBy(-CROP_ZOOM.step)}
          />
          <Text variant="meta" aria-live="polite">
            {picture.zoom.toFixed(2)}×
          </Text>
          <Button
            look="secondary"
            size="small"
            label="＋"
            description={t.larger}
            takesFastTaps
            onPress={() => zoomBy(CROP_ZOOM.step)}
          />
        </View>
        <View style={styles.group}>
          <Button
            look="quiet"
            size="small"
            label={t.center}
            onPress={() => onChange(movedPlacement(picture, { offset: CENTERED }))}
          />
          <Button look="quiet" size="small" label={t.chooseAgain} onPress={onChooseAgain} />
        </View>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  controls: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 10 },
  group: { flexDirection: "row", alignItems: "center", gap: 6 },
})
