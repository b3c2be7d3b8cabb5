/*
 * Draws the card that the phase plans share: a coloured band, the headings, the count of steps
 * done, the steps themselves, and then the caller's children with an optional notice. It keeps no
 * state; the count is taken from the same steps that are listed. Below FRAME_WIDE the header and
 * the steps are stacked.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GalaTag } from "../look/GalaTag"
import { GOLD, ZUR_BLUE, ZUR_RED } from "../look/palette"
import { useIsBelow } from "../look/useIsBelow"
import { FRAME_WIDE } from "./GalaFlowSection"
import { type JourneyStep, JourneySteps } from "./JourneySteps"

/**
 * The flex values are shares of ten: a card 300 wide gets stripes of 210, 30 and 60. The colours
 * double as React keys, so no two stripes may have the same one.
 */
const BAND = [
  { flex: 7, backgroundColor: ZUR_BLUE },
  { flex: 1, backgroundColor: ZUR_RED },
  { flex: 2, backgroundColor: GOLD },
]

/**
 * Any tone but "error", a missing one included, is drawn in blue. The live region around the
 * notice stays mounted while there is none, so that a screen reader notices when the text arrives.
 */
export type JourneyNotice = { notice?: string; noticeTone?: "success" | "error" }

export type GalaJourneyFrameProps = JourneyNotice & {
  eyebrow: string
  title: string
  description: string
  /**
   * Gives the progress figure too: with two of four steps done it reads "2 / 4", and an empty list
   * reads "0 / 0".
   */
  steps: readonly JourneyStep[]
  /** What is going on in the room. */
  stage?: string
  children: ReactNode
}

/** The card of a phase's plan. */
export function GalaJourneyFrame({
  eyebrow,
  title,
  description,
  steps,
  stage,
  notice,
  noticeTone,
  children,
}: GalaJourneyFrameProps) {
  // The same limit as in GalaFlowSection, so that both kinds of frame change their layout at one
  // width.
  const isCompact = useIsBelow(FRAME_WIDE)
  return (
    <GalaCard testID="gala-journey" style={[styles.card, !isCompact && styles.roomy]}>
      <View style={styles.band}>
        {BAND.map((stripe) => (
          <View key={stripe.backgroundColor} style={stripe} />
        ))}
      </View>
      <View style={[styles.header, !isCompact && styles.row]}>
        <View style={[styles.titles, !isCompact && styles.fills]}>
          <GalaCopy variant="kicker" tone="blue">
            {eyebrow}
          </GalaCopy>
          <GalaCopy variant="title" role="heading" aria-level={2}>
            {title}
          </GalaCopy>
          <GalaCopy variant="small" tone="dim">
            {description}
          </GalaCopy>
        </View>
        <View style={styles.standing}>
          {!!stage && <GalaTag tone="now" label={stage} />}
          <GalaCopy variant="meta" tone="blue" bold style={styles.progress}>
            {`${steps.filter(({ done }) => done).length} / ${steps.length}`}
          </GalaCopy>
        </View>
      </View>
      <JourneySteps steps={steps} isStacked={isCompact} />
      <View>
        {children}
        <View aria-live="polite">
          {!!notice && (
            <GalaCopy variant="small" tone={noticeTone === "error" ? "red" : "blue"} style={styles.notice}>
              {notice}
            </GalaCopy>
          )}
        </View>
      </View>
    </GalaCard>
  )
}

/**
 * The band is positioned absolutely and takes no room in the flow, so the paddingTop of the card
 * has to keep the content clear of its 4 points. In roomy, paddingTop overrides the general
 * padding for that edge.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 20 },
  roomy: { gap: 16, padding: 24, paddingTop: 26 },
  band: { position: "absolute", top: 0, left: 0, right: 0, height: 4, flexDirection: "row" },
  header: { gap: 8 },
  row: { flexDirection: "row", alignItems: "flex-start", gap: 24 },
  titles: { gap: 4 },
  fills: { flex: 1 },
  standing: { flexDirection: "row", alignItems: "center", gap: 12 },
  progress: { fontSize: 16, lineHeight: 24 },
  notice: { marginTop: 10 },
})
