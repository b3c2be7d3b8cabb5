/*
 * Provides the buttons that lie over the graph: the zoom bar and the mentor filter. Neither keeps
 * any state; scale and filter come in as props, and presses go out through callbacks. Each press
 * is tracked before its callback runs.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { GalaCopy } from "../../../look/GalaCopy"
import { CARD, LINE, PAPER } from "../../../look/palette"
import { CLASS_COLOR } from "../../../records/classes"
import { MENTOR_LABEL } from "../geometry/orbits"
import { useStarText } from "../starText"
import { trackRelationship } from "../trackRelationship"
import { STAR_MAP_ZOOM } from "./viewport"

/**
 * `onZoom` takes a factor to multiply by and not a target scale, so repeated presses compound.
 */
type GraphControlsProps = { scale: number; onZoom: (factor: number) => void; onReset: () => void }

export function GraphControls({ scale, onZoom, onReset }: GraphControlsProps) {
  const t = useStarText()
  // The reading is rounded for display only: a scale of 1.256 shows as 126%, while the scale
  // itself stays exact.
  return (
    <View style={styles.controls}>
      <GraphControl
        id="gala-star-zoom-out"
        sign="−"
        label={t("gala.star.zoomOut")}
        onPress={() => onZoom(STAR_MAP_ZOOM.out)}
      />
      <GalaCopy testID="gala-star-zoom-value" variant="meta" tone="blue" centered style={styles.readOut}>
        {`${Math.round(scale * 100)}%`}
      </GalaCopy>
      <GraphControl
        id="gala-star-zoom-in"
        sign="＋"
        label={t("gala.star.zoomIn")}
        onPress={() => onZoom(STAR_MAP_ZOOM.in)}
      />
      <GraphControl id="gala-star-reset" sign="↺" label={t("gala.star.resetView")} onPress={onReset} />
    </View>
  )
}

/**
 * `id` serves as both the test id and the tail of the tracked event, so renaming one renames the
 * other.
 */
type GraphControlProps = { id: string; sign: string; label: string; onPress: () => void }

function GraphControl({ id, sign, label, onPress }: GraphControlProps) {
  function press(): void {
    // Pressing zoom in, for example, tracks "graph_control_gala-star-zoom-in".
    trackRelationship(`graph_control_${id}`)
    onPress()
  }
  // The sign is hidden from screen readers, which get the label instead. A hit slop of 2 on each
  // side widens the 36 pixel button to 40.
  return (
    <Pressable
      testID={id}
      aria-label={label}
      takesFastTaps
      hitSlop={2}
      onPress={press}
      style={styles.control}
      pressedStyle={styles.pressed}
    >
      <GalaCopy aria-hidden tone="blue" allowFontScaling={false} style={styles.sign}>
        {sign}
      </GalaCopy>
    </Pressable>
  )
}

type MentorButtonProps = { count: number; isOn: boolean; onToggle: () => void }

export function MentorButton({ count, isOn, onToggle }: MentorButtonProps) {
  const t = useStarText()
  // One set of values fills the spoken label, the title and the count, so the three cannot
  // disagree.
  const values = { n: count, mentorLabel: MENTOR_LABEL }
  function press(): void {
    // `isOn` is still the state before the press, so true means that this press clears the filter.
    trackRelationship(isOn ? "mentor_filter_clear" : "mentor_filter_open")
    onToggle()
  }
  // The filter's state is shown by colour and also given as `aria-pressed`, so it does not depend
  // on sight.
  return (
    <Pressable
      testID="gala-mentor-hub"
      aria-label={t("gala.star.mentorHubA11y", values)}
      aria-pressed={isOn}
      onPress={press}
      style={[styles.mentors, isOn && styles.mentorsOn]}
    >
      <GalaCopy variant="caption" tone={isOn ? "onBlue" : "ink"} bold allowFontScaling={false}>
        {t("gala.star.mentorHub", values)}
      </GalaCopy>
      <GalaCopy variant="kicker" tone={isOn ? "onBlue" : "dim"} allowFontScaling={false} style={styles.count}>
        {t("gala.star.mentorHubCount", values)}
      </GalaCopy>
    </Pressable>
  )
}

/**
 * Both groups are placed absolutely against the canvas that contains them, the controls at the
 * bottom right and the mentor button at the top right. The least width of the read-out keeps a
 * short percentage from pulling the buttons together. `mentorsOn` must come after `mentors` in the
 * style list to replace its background.
 */
const styles = StyleSheet.create({
  controls: {
    position: "absolute",
    right: 6,
    bottom: 6,
    flexDirection: "row",
    alignItems: "center",
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 19,
    backgroundColor: CARD,
  },
  control: { width: 36, height: 36, alignItems: "center", justifyContent: "center", borderRadius: 18 },
  pressed: { backgroundColor: PAPER },
  sign: { fontFamily: FONT.mono, fontSize: 16, fontWeight: "900" },
  readOut: { minWidth: 32 },
  mentors: {
    position: "absolute",
    top: 6,
    right: 6,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: CLASS_COLOR.cs,
    borderRadius: 8,
    backgroundColor: CARD,
  },
  mentorsOn: { backgroundColor: CLASS_COLOR.cs },
  count: { letterSpacing: 0 },
})
