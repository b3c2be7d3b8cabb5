/*
 * Draws one edge as a list item: the peer, whether the tick is mutual, a status line if there is
 * one, and then the follow-up and the meeting buttons. The row keeps no state and handles no press
 * itself. It passes its props on whole to the two parts, and each takes the handlers it needs.
 */
import { memo } from "react"
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { withAlpha } from "@/ui/palette"
import { Dot } from "../look/Dot"
import { GalaCopy } from "../look/GalaCopy"
import { GalaTag } from "../look/GalaTag"
import { GOLD_DIM, ZUR_BLUE } from "../look/palette"
import { Wrap } from "../look/Wrap"
import { classColorOf } from "../records/classes"
import type { GalaEdge } from "../records/me"
import { useGalaText } from "../texts/galaText"
import { EdgeFollowUp, type FollowUpHandlers } from "./EdgeFollowUp"
import { EdgeMeeting, type MeetingHandlers } from "./EdgeMeeting"
import { edgeStatusLine } from "./edgeState"

export type EdgeHandlers = FollowUpHandlers & MeetingHandlers

type EdgeRowProps = EdgeHandlers & { edge: GalaEdge; phase: GalaPhase; isBusy: boolean }

/**
 * Memo compares props shallowly, so a row is skipped only while its edge and its handlers stay the
 * same objects. As it gets a flag and not the busy id, a request on another edge does not redraw
 * it.
 */
export const EdgeRow = memo(function EdgeRow(props: EdgeRowProps) {
  const t = useGalaText()
  // The peer can be missing: a fallback text then takes the place of the name, the class is left
  // out, and the note for a peer who is not on board is shown as well.
  const { peer, mutual, petalFollowUp } = props.edge
  const status = edgeStatusLine(props.edge, t)
  return (
    <View role="listitem" style={[styles.row, petalFollowUp?.status === "open" && styles.waiting]}>
      <Wrap style={styles.who}>
        <Dot color={classColorOf(peer ?? {}) ?? ZUR_BLUE} size={9} />
        <GalaCopy variant="heading">{peer?.name ?? t("gala.edge.peerGone")}</GalaCopy>
        {peer && <Aside>{peer.classLabel}</Aside>}
        {mutual ? (
          <GalaTag tone="gold" label={t("gala.edge.mutual")} />
        ) : (
          <Aside>{t("gala.edge.notMutual")}</Aside>
        )}
      </Wrap>
      {!peer?.onboard && <Aside>{t("gala.edge.peerNotOnboard")}</Aside>}
      {!!status && (
        <GalaCopy aria-live="polite" variant="small" tone="blue">
          {status}
        </GalaCopy>
      )}
      <Wrap style={styles.steps}>
        <EdgeFollowUp {...props} />
        <EdgeMeeting {...props} />
      </Wrap>
    </View>
  )
})

function Aside({ children }: { children: string }) {
  return (
    <GalaCopy variant="caption" tone="dim">
      {children}
    </GalaCopy>
  )
}

const styles = StyleSheet.create({
  row: { gap: 8, padding: 12, borderWidth: 1, borderColor: GOLD_DIM, borderRadius: 6 },
  waiting: { borderColor: withAlpha(ZUR_BLUE, 0.35), backgroundColor: "#FFFDF9" },
  steps: { alignItems: "flex-end", justifyContent: "space-between", rowGap: 12 },
  who: { rowGap: 2 },
})
