/*
 * Lists a member's edges below a notice that names those who wait to be ticked back, and draws
 * nothing when there are neither. The rows may be drawn a batch at a time, while the counts and
 * the notice come from the full lists. Phase and handlers go down to each row, and the busy id
 * becomes a flag for the row it names.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { PanelLead } from "../look/PanelLead"
import { ARC, ZUR_BLUE } from "../look/palette"
import type { GalaMe } from "../records/me"
import { useGalaText } from "../texts/galaText"
import { type EdgeHandlers, EdgeRow } from "./EdgeRow"

const ROWS_A_STEP = 10

type EdgeBoardProps = EdgeHandlers &
  Pick<GalaMe, "edges" | "pendingBack"> & {
    phase: GalaPhase
    /** The id of the edge whose request is under way. */
    busy?: string | null
  }

/** Those with whom the member traded petals, each with the next step, and those who wait to be ticked back. */
export function EdgeBoard({ edges, pendingBack, phase, busy, ...handlers }: EdgeBoardProps) {
  const t = useGalaText()
  // The hook deals in steps, not rows: 23 edges are 3 steps, a result of 2 draws 20 rows, and a
  // result of 3 allows 30, of which slice finds 23. It has to stay above the early return, since
  // hooks must run in the same order on each render.
  const drawnRows = useDrawnInSteps(Math.ceil(edges.length / ROWS_A_STEP)) * ROWS_A_STEP
  if (edges.length === 0 && pendingBack.length === 0) return null
  const mutualCount = edges.filter(({ mutual }) => mutual).length
  // Used outside the live phase only, which has a lead of its own.
  const afterwards = mutualCount > 0 ? "gala.edge.subWithMutual" : "gala.edge.sub"
  return (
    <GalaCard id="gala-edges" style={styles.board}>
      <PanelLead
        eyebrow={t("gala.edge.eyebrow")}
        title={t("gala.edge.title")}
        lead={t(phase === "live" ? "gala.edge.subLive" : afterwards, { n: mutualCount })}
      />
      {pendingBack.length > 0 && (
        <View style={styles.pending}>
          <GalaCopy bold>{t("gala.edge.pendingBack", { n: pendingBack.length })}</GalaCopy>
          <GalaCopy variant="small">
            {t("gala.edge.pendingBackNames", { names: pendingBack.map(({ name }) => name).join("、") })}
          </GalaCopy>
        </View>
      )}
      {edges.length > 0 && (
        <View role="list" style={styles.rows}>
          {edges.slice(0, drawnRows).map((edge) => (
            <EdgeRow
              key={edge.edgeId}
              {...handlers}
              edge={edge}
              phase={phase}
              isBusy={edge.edgeId === busy}
            />
          ))}
        </View>
      )}
    </GalaCard>
  )
}

const styles = StyleSheet.create({
  board: { paddingHorizontal: 12, borderLeftWidth: 3, borderLeftColor: ZUR_BLUE },
  pending: { gap: 2, padding: 12, borderRadius: 6, backgroundColor: ARC.gold },
  rows: { gap: 8 },
})
