/*
 * Puts the big screen together and carries its data from one part to the next. The records become
 * a list of slides, the length of that list drives the rotation, and the rotation's index picks
 * the one slide that Stage enlarges between header and footer. The error catcher sits inside the
 * stage, around the slide alone, so header and footer are outside it.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { useResponsiveViewport } from "@/ui/useResponsiveViewport"
import { BROADCAST } from "../../look/palette"
import type { GalaWall } from "../../records/wall"
import { DeckFooter } from "./DeckFooter"
import { DeckGlow } from "./DeckGlow"
import { DeckHeader } from "./DeckHeader"
import { Stage } from "./Stage"
import { galaBroadcastSlides } from "./slideList"
import { Slide } from "./slides/Slide"
import { type BroadcastSamples, useBroadcastRecords } from "./useBroadcastRecords"
import { useRotation } from "./useRotation"

type GalaLiveBroadcastProps = BroadcastSamples & {
  pass: string
  phase: GalaPhase
  wall: GalaWall
  onExit: () => void
}

/** The hall's big screen: it fills its window, and goes from slide to slide by itself. */
export function GalaLiveBroadcast({ pass, phase, wall, onExit, ...samples }: GalaLiveBroadcastProps) {
  const records = useBroadcastRecords(pass, samples)
  // Made anew on each render, so a lot or message that arrives with a later read lengthens the
  // deck, and the rotation learns of it through the length.
  const slides = galaBroadcastSlides(records.board, records.payload?.messages)
  const rotation = useRotation(slides.length)
  // An index past the end would give undefined, so the reset key and the slide itself both allow
  // for that.
  const slide = slides[rotation.index]
  const { width, height } = useResponsiveViewport()
  // Narrow changes the arrangement, compact only the padding and gaps. A window of 1000 by 700 is
  // compact but not narrow.
  const narrow = width < 720
  return (
    <View style={[styles.deck, width < 1100 || height < 720 ? styles.compact : styles.roomy]}>
      <DeckGlow width={width} />
      <DeckHeader sync={records.sync} narrow={narrow} onSync={records.poll} onExit={onExit} />
      <View style={styles.below}>
        <Stage narrow={narrow}>
          <ErrorCatcher resetKey={slide?.key}>
            {slide && <Slide slide={slide} records={records} wall={wall} phase={phase} narrow={narrow} />}
          </ErrorCatcher>
        </Stage>
        <DeckFooter rotation={rotation} narrow={narrow} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  deck: { flex: 1, minHeight: 560, backgroundColor: BROADCAST.bg, overflow: "hidden" },
  compact: { paddingHorizontal: 18, paddingVertical: 16, gap: 18 },
  roomy: { paddingHorizontal: 34, paddingVertical: 26, gap: 28 },
  below: { flex: 1 },
})
