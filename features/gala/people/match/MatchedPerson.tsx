/*
 * Shows one suggested guest: name and class, the reasons for the match, and a receipt once a
 * greeting has led somewhere. The reasons are worded by the daily match rules with the page's
 * texts, while the receipt comes from the match table. The component holds no state, so the
 * receipt changes when the caller passes another `state`.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { FONT } from "@/ui/fonts"
import { useText } from "@/ui/texts/locale"
import { ClassDot } from "../../look/ClassDot"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaTag } from "../../look/GalaTag"
import { ARC, GOLD, ZUR_BLUE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import type { GalaGreetingState } from "../../panels/panelInputs"
import { type GalaMatchEntry, galaMatchReasonTag, galaMatchReasonText } from "../../rules/dailyMatch"
import { useGalaText } from "../../texts/galaText"
import { matchTable } from "./matchTexts"

/**
 * Keyed by greeting state, because the receipt looks its colours up with RECEIPTS[state]. A new
 * state needs an entry here and its two receipt texts.
 */
const RECEIPTS = StyleSheet.create({
  sent: { borderColor: GOLD, backgroundColor: ARC.gold },
  mutual: { borderColor: ZUR_BLUE, backgroundColor: ARC.blue },
})

/** Who is suggested, why, and what has come of it. */
export function MatchedPerson({
  match: { ticket, details },
  state,
  mode,
}: {
  match: GalaMatchEntry
  /**
   * Absent until there is a relation, and then no receipt is drawn.
   */
  state?: GalaGreetingState["state"]
  /**
   * Changes nothing but the second line of a mutual receipt: mutual with "after" reads
   * afterReceiptSub, mutual with "live" reads mutualReceiptSub, and sent with "after" still reads
   * sentReceiptSub.
   */
  mode: GalaPhase
}) {
  const t = useText(matchTable)
  const pageText = useGalaText()
  return (
    <>
      <Wrap aria-live="polite">
        <ClassDot of={ticket} size={11} />
        <GalaCopy variant="title">{ticket.name}</GalaCopy>
        <GalaCopy variant="meta" tone="dim">
          {ticket.classLabel}
        </GalaCopy>
        {!!ticket.industry && (
          <GalaCopy variant="caption" tone="dim">
            {ticket.industry}
          </GalaCopy>
        )}
      </Wrap>
      {details.map((reason) => (
        <View key={reason.kind} style={styles.reason}>
          <GalaTag tone="gold" label={galaMatchReasonTag(reason.kind, pageText)} />
          <GalaCopy style={styles.sentence}>{galaMatchReasonText(reason, pageText)}</GalaCopy>
        </View>
      ))}
      {state && (
        <View role="status" style={[styles.receipt, RECEIPTS[state]]}>
          <GalaCopy variant="small" tone="deep" bold>
            {t(`gala.match.${state}Receipt`)}
          </GalaCopy>
          <GalaCopy variant="caption">
            {t(`gala.match.${state === "mutual" && mode === "after" ? mode : state}ReceiptSub`)}
          </GalaCopy>
        </View>
      )}
    </>
  )
}

/**
 * `receipt` sets the width of the left border and RECEIPTS its colour. `flex: 1` makes a long
 * reason wrap beside its tag.
 */
const styles = StyleSheet.create({
  reason: { flexDirection: "row", alignItems: "flex-start", gap: 8 },
  sentence: { flex: 1, fontFamily: FONT.serif },
  receipt: { gap: 2, paddingHorizontal: 12, paddingVertical: 8, borderLeftWidth: 3 },
})
