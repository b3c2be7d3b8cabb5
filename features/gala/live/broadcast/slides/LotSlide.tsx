/*
 * Gives one lot the whole screen: a paper card with its number and donor, and a panel with its
 * description and bid. As on the board, shownBid chooses between leading bid and sale, and the
 * starting price fills in when there is neither. Once the auction is settled, the card to scan
 * goes away and the texts speak of a final result.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { GOLD } from "../../../look/palette"
import type { GalaAuctionItem } from "../../auction/board"
import { ScreenText } from "../ScreenText"
import { shownBid } from "../slideList"
import { useBroadcastText } from "../useBroadcastText"
import { AuctionScanCard } from "./ScanCards"
import { SlideEyebrow } from "./SlideEyebrow"
import { slideStyles as slide } from "./slideStyles"

/**
 * The position counts from 1 among all lots, so the third of twelve reads "LOT 03 / 12".
 */
type LotSlideProps = { item: GalaAuctionItem; position: number; total: number; settled: boolean }

/**
 * Titles and description are cut after two or three lines, so that a long text can't push the bid
 * off the slide.
 */
export function LotSlide({ item, position, total, settled }: LotSlideProps) {
  const t = useBroadcastText()
  // May be missing. A missing or empty name gives the text for a hidden donor, and the class line
  // is left out when it is empty.
  const { donor } = item
  // Label, colour, amount and the line below all depend on this one value, so they can't disagree.
  // The amount falls back to the starting price only when it is missing; a bid of 0 would show as
  // 0.
  const bid = shownBid(item, settled)
  // Used only when there is a bid; otherwise the amount is labelled as the starting price, settled
  // or not.
  const bidLabel = settled ? "soldFor" : "leading"
  return (
    <View style={slide.columns}>
      <View style={[slide.side, slide.paper, styles.card]}>
        <ScreenText
          kind="counter"
          ink="darkRed"
        >{`LOT ${twoDigits(position)} / ${twoDigits(total)}`}</ScreenText>
        <View aria-hidden style={styles.ring}>
          <ScreenText kind="hero" ink="darkGold">
            贝
          </ScreenText>
        </View>
        <View>
          <ScreenText kind="note" ink="dim">
            {t("gala.broadcast.donorLabel")}
          </ScreenText>
          <ScreenText kind="title" ink="dark" numberOfLines={2} style={styles.donor}>
            {donor?.name || t("gala.broadcast.donorHidden")}
          </ScreenText>
          {!!donor?.classLabel && (
            <ScreenText kind="line" ink="blue">
              {donor.classLabel}
            </ScreenText>
          )}
        </View>
      </View>
      <View style={[slide.main, slide.panel, styles.lot]}>
        <View style={styles.words}>
          <SlideEyebrow>{t(settled ? "gala.broadcast.finalBid" : "gala.broadcast.currentLot")}</SlideEyebrow>
          <ScreenText kind="title" numberOfLines={2}>
            {item.title}
          </ScreenText>
          <ScreenText kind="body" ink="muted" numberOfLines={3}>
            {item.desc}
          </ScreenText>
        </View>
        <View style={[slide.ruled, styles.foot]}>
          <View>
            <ScreenText kind="note" ink="muted">
              {t(`gala.broadcast.${bid ? bidLabel : "startAt"}`)}
            </ScreenText>
            <View style={slide.baseline}>
              <ScreenText kind="giant" ink={bid ? "gold" : "light"}>
                {bid?.amount ?? item.startAt}
              </ScreenText>
              <ScreenText kind="body" ink="muted">
                {t("gala.broadcast.shells")}
              </ScreenText>
            </View>
            <ScreenText kind="line">
              {bid ? bid.classLabel : t(`gala.broadcast.${settled ? "settled" : "noBidYet"}`)}
            </ScreenText>
          </View>
          {!settled && <AuctionScanCard compact />}
        </View>
      </View>
    </View>
  )
}

/**
 * The radius of 52 is half the ring's 104, which makes it a circle. The donor's name is a title
 * set down from 38 to 28, so that its two lines suit a card that starts from a width of 260.
 */
const styles = StyleSheet.create({
  card: { flexBasis: 260, gap: 0 },
  ring: {
    width: 104,
    height: 104,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 3,
    borderColor: GOLD,
    borderRadius: 52,
  },
  donor: { fontSize: 28, lineHeight: 38 },
  lot: { justifyContent: "space-between", gap: 10 },
  words: { gap: 8 },
  foot: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-end",
    justifyContent: "space-between",
    gap: 10,
    paddingTop: 12,
  },
})
