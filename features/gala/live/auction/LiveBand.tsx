/*
 * Shows a status band for the auction: a coloured dot and a sync message on one side, counts of
 * lots on the other. All of it is derived from the `auction` object on each render; the band
 * starts no read and keeps no state. Guests get one more count, the lots they have bid on.
 */
import { StyleSheet, View } from "react-native"
import { Dot } from "../../look/Dot"
import { GalaCopy } from "../../look/GalaCopy"
import { ARC, GOLD, ZUR_RED } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { useAuctionText } from "./auctionText"
import type { AuctionBoard } from "./useAuctionBoard"

/** Whether the board is current, and how busy it is. */
export function LiveBand({ auction, isGuest }: { auction: AuctionBoard; isGuest: boolean }) {
  const t = useAuctionText()
  const { error, hasSynced, items, mine } = auction
  // Used only without an error: a failed read shows the stale text even when an earlier one has
  // synced.
  const syncState = hasSynced ? "liveSync" : "liveConnecting"
  return (
    <View style={styles.band}>
      <View style={styles.status}>
        <Dot color={error ? ZUR_RED : GOLD} size={8} />
        <GalaCopy variant="kicker" tone="deep" bold>
          LIVE
        </GalaCopy>
        <GalaCopy variant="caption" tone={error ? "red" : "deep"} style={styles.words}>
          {t(`gala.auction.${error ? "liveStale" : syncState}`)}
        </GalaCopy>
      </View>
      <Wrap style={styles.counters}>
        <GalaCopy variant="meta">{t("gala.auction.liveLots", { n: items.length })}</GalaCopy>
        <GalaCopy variant="meta">
          {t("gala.auction.liveActive", { n: items.filter(({ leader }) => leader).length })}
        </GalaCopy>
        {isGuest && (
          <GalaCopy variant="meta" tone="gold" bold>
            {t("gala.auction.liveMine", { n: Object.keys(mine.bids).length })}
          </GalaCopy>
        )}
      </Wrap>
    </View>
  )
}

/**
 * The band wraps and both sides may shrink, so on a narrow screen the counters can move below the
 * status.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: 16,
    rowGap: 4,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 6,
    backgroundColor: ARC.gold,
  },
  status: { flexDirection: "row", flexShrink: 1, alignItems: "center", gap: 8 },
  words: { flexShrink: 1 },
  counters: { flexShrink: 1, columnGap: 14, rowGap: 0 },
})
