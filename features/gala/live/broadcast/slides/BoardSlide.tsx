/*
 * Shows the first lots of the auction side by side, each with its title, its bid and who made it.
 * The settled flag runs through the whole slide: it changes the headings, takes away the card to
 * scan, and makes shownBid pick the sale instead of the leading bid.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { BROADCAST, GOLD_DIM } from "../../../look/palette"
import type { GalaAuctionItem } from "../../auction/board"
import { ScreenText } from "../ScreenText"
import { type PublicBoard, shownBid } from "../slideList"
import { useBroadcastText } from "../useBroadcastText"
import { AuctionScanCard } from "./ScanCards"
import { SlideEyebrow } from "./SlideEyebrow"
import { slideStyles as slide } from "./slideStyles"

/**
 * Later lots are left out here, but each still has a slide of its own in the deck.
 */
const MOST_CELLS = 8

export function BoardSlide({ board, settled }: { board: PublicBoard | undefined; settled: boolean }) {
  const t = useBroadcastText()
  // A board that hasn't come and a board without lots both end as an empty list, and so show the
  // same text.
  const items = board?.items.slice(0, MOST_CELLS) ?? []
  return (
    <View style={styles.board}>
      <View style={[styles.wrap, styles.head]}>
        <View style={styles.title}>
          <SlideEyebrow>{settled ? "FINAL BOARD" : "LIVE BOARD"}</SlideEyebrow>
          <ScreenText kind="title">
            {t(settled ? "gala.broadcast.boardSettled" : "gala.broadcast.boardLive")}
          </ScreenText>
          <ScreenText kind="note" ink="muted">
            {t("gala.broadcast.privacy")}
          </ScreenText>
        </View>
        {!settled && <AuctionScanCard compact />}
      </View>
      <View style={[styles.wrap, styles.grid]}>
        {items.map((item, index) => (
          <BoardCell key={item.id} item={item} position={index + 1} settled={settled} />
        ))}
        {items.length === 0 && (
          <ScreenText kind="body" ink="muted">
            {t("gala.broadcast.noLots")}
          </ScreenText>
        )}
      </View>
    </View>
  )
}

/**
 * The position comes from the order of the board and isn't a number of the lot itself.
 */
function BoardCell({
  item,
  position,
  settled,
}: {
  item: GalaAuctionItem
  position: number
  settled: boolean
}) {
  const t = useBroadcastText()
  // Settles caption, amount, colour and frame together. A leading bid of 120 shows its class and
  // 120 in gold; without one, the starting price stands there muted, so that it isn't taken for a
  // bid.
  const bid = shownBid(item, settled)
  return (
    <View style={[slide.row, styles.cell, bid && styles.withBid]}>
      <ScreenText kind="counter" ink="gold">
        {twoDigits(position)}
      </ScreenText>
      <View style={slide.fill}>
        <ScreenText kind="line" numberOfLines={1}>
          {item.title}
        </ScreenText>
        <ScreenText kind="note" ink="muted">
          {bid ? bid.classLabel : t(`gala.broadcast.${settled ? "settled" : "waitingBid"}`)}
        </ScreenText>
      </View>
      <ScreenText kind="figure" ink={bid ? "gold" : "muted"}>
        {bid?.amount ?? item.startAt}
      </ScreenText>
    </View>
  )
}

/**
 * Two cells of 48% and the gap of 10 fit side by side on the wide canvas: 528 + 528 + 10 is 1066
 * of 1100. On the narrow one of 460, two cells of at least 280 don't fit, so they stack. Eight
 * lots thus make four rows on a wide screen.
 */
const styles = StyleSheet.create({
  board: { flex: 1, gap: 18 },
  wrap: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  head: { alignItems: "center", justifyContent: "space-between" },
  title: { flexShrink: 1 },
  grid: { flex: 1, alignContent: "stretch" },
  cell: {
    flexGrow: 1,
    flexBasis: "48%",
    minWidth: 280,
    maxWidth: "100%",
    maxHeight: 110,
    paddingHorizontal: 18,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: GOLD_DIM,
    borderRadius: 10,
  },
  withBid: { borderColor: BROADCAST.line, backgroundColor: BROADCAST.panel },
})
