/*
 * Renders the text lines on one auction lot: the donor if there is a name, then the price, then
 * the member's own bid if there is one. The props decide which bid the price line speaks of, and
 * that same bid sets its class dot, tone and weight. Nothing is held in state, so each render
 * follows the lot as passed in.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { FONT } from "@/ui/fonts"
import { ClassDot } from "../../look/ClassDot"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaTag } from "../../look/GalaTag"
import { Wrap } from "../../look/Wrap"
import type { OfClass } from "../../records/classes"
import { useAuctionText } from "./auctionText"
import type { GalaAuctionItem } from "./board"

type ItemStandingProps = {
  item: GalaAuctionItem
  phase: GalaPhase
  settled: boolean
  myAmount: number | null
}

/** Who gave the lot, where its price stands, and the member's own bid. */
export function ItemStanding({ item, phase, settled, myAmount }: ItemStandingProps) {
  const t = useAuctionText()
  const { donor, startAt } = item
  // A sale counts only once the auction is settled; until then `item.sold` is ignored even if it
  // is filled.
  const sold = settled ? item.sold : null
  // Before the start a leader is held back: a lot starting at 5 with a leader at 7 reads as
  // starting at 5.
  const shownBid = sold ?? (phase === "before" ? null : item.leader)
  const price = shownBid
    ? t(sold ? "gala.auction.sold" : "gala.auction.leader", shownBid)
    : t(phase === "before" ? "gala.auction.startAt" : "gala.auction.noLeader", { n: startAt })
  return (
    <View style={styles.lines}>
      {!!donor?.name && (
        <Dotted of={donor}>
          <GalaCopy variant="caption" tone="dim">
            {t(donor.classLabel ? "gala.auction.donor" : "gala.auction.donorNoClass", {
              name: donor.name,
              classLabel: donor.classLabel,
            })}
          </GalaCopy>
        </Dotted>
      )}
      <Dotted of={shownBid}>
        <GalaCopy tone={shownBid ? "deep" : "ink"} bold={!!shownBid} style={styles.figures}>
          {price}
        </GalaCopy>
        {sold && item.released && <GalaTag tone="gold" label={t("gala.auction.releasedTag")} />}
      </Dotted>
      {myAmount !== null && (
        <GalaCopy variant="small" tone="gold" style={styles.figures}>
          {t("gala.auction.mine", { n: myAmount })}
        </GalaCopy>
      )}
    </View>
  )
}

/**
 * With `of` null the dot is left out and the children still show, as for a lot without a bid.
 */
function Dotted({ of, children }: { of: OfClass | null; children: ReactNode }) {
  return (
    <Wrap style={styles.dotted}>
      {of && <ClassDot of={of} size={8} />}
      {children}
    </Wrap>
  )
}

const styles = StyleSheet.create({
  lines: { gap: 4 },
  dotted: { columnGap: 6, rowGap: 4 },
  figures: { fontFamily: FONT.mono },
})
