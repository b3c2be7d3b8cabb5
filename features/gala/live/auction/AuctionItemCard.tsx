/*
 * Shows one lot with its standing, a way to bid or the reason there is none, and the hand-over
 * once it is sold. The card derives the member's relation to the lot from the board and from
 * `actions`, then lets `galaBidGate` decide between `BidForm` and `GateLine`. It holds no state of
 * its own: typed amounts, notices and bids in flight live in `actions`, which the cards share.
 */
import { StyleSheet, View } from "react-native"
import { ownValue } from "@/core/ownValue"
import { withAlpha } from "@/ui/palette"
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCopy } from "../../look/GalaCopy"
import { OutcomeLine } from "../../look/OutcomeLine"
import { GOLD, ZUR_RED } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import type { GalaPanelProps } from "../../panels/panelInputs"
import { useAuctionText } from "./auctionText"
import { BidForm, GateLine } from "./BidForm"
import { galaBidGate } from "./bidRules"
import type { GalaAuctionItem } from "./board"
import { DonorBlock, WinnerBlock } from "./HandOver"
import { ItemStanding } from "./ItemStanding"
import { trackAuctionAction } from "./itemRequests"
import type { AuctionBoard } from "./useAuctionBoard"
import type { ItemActions } from "./useItemActions"

type AuctionItemCardProps = {
  item: GalaAuctionItem
  page: GalaPanelProps<"auction">
  auction: AuctionBoard
  actions: ItemActions
}

export function AuctionItemCard({ item, page, auction, actions }: AuctionItemCardProps) {
  const t = useAuctionText()
  const { phase, authed } = page
  const { mine, settled, now, hasTicket } = auction
  const { balance, notice } = actions
  // Null stands for no bid on this lot.
  const myAmount = ownValue(mine.bids, item.id) ?? null
  // Two sources, because a lot can also turn out to be the member's own through a bid that was
  // refused; either one is enough.
  const isOwn = auction.ownItemIds.includes(item.id) || actions.refusedAsOwn.includes(item.id)
  // Every lot with a bid of the member's, not just this one, as the gate also weighs how many they
  // hold.
  const heldItemIds = Object.keys(mine.bids)
  // An open gate carries `next`, the least amount that the form offers and the retry falls back
  // on.
  const gate = galaBidGate({
    phase,
    now,
    authed,
    hasTicket,
    isOwn,
    item,
    myAmount,
    heldItemIds,
    balance,
    settled,
  })
  // A lot that its donor has taken back is nobody's win any more.
  const isWon = settled && mine.wonItemId === item.id && (!item.released || mine.wonReleased)
  // There is one notice for the whole board, so the other cards must not show it.
  const ownNotice = notice?.itemId === item.id ? notice : undefined

  function retryBid(): void {
    trackAuctionAction("retry_bid")
    // The gate is asked again because it may have closed since the failure. Text that is missing
    // or empty gives NaN or 0, and `||` then bids `gate.next`; a typed "5" bids 5.
    if (gate.kind === "open") actions.placeBid(item, Number(actions.amountText(item.id)) || gate.next)
  }

  return (
    <View style={[styles.card, isWon && styles.won]}>
      <View style={styles.words}>
        <GalaCopy role="heading" aria-level={4} variant="heading">
          {item.title}
        </GalaCopy>
        <GalaCopy variant="small" tone="dim">
          {item.desc}
        </GalaCopy>
      </View>
      <ItemStanding item={item} phase={phase} settled={settled} myAmount={myAmount} />
      {gate.kind === "open" ? (
        <BidForm item={item} next={gate.next} actions={actions} />
      ) : (
        <GateLine gate={gate} balance={balance} onSignIn={page.onSignIn} />
      )}
      {isWon && <WinnerBlock item={item} mine={mine} actions={actions} onSeal={page.onSeal} />}
      {settled && isOwn && item.sold && !item.released && (
        <DonorBlock item={item} mine={mine} actions={actions} onOpenTicket={page.onOpenTicket} />
      )}
      {ownNotice && (
        <Wrap>
          <OutcomeLine outcome={ownNotice} />
          {ownNotice.bad && gate.kind === "open" && actions.hasUnansweredBid(item.id) && (
            <GalaBtn
              label={t("gala.auction.retryBid")}
              a11y={t("gala.auction.retryBidA11y", { title: item.title })}
              onPress={retryBid}
            />
          )}
        </Wrap>
      )}
    </View>
  )
}

/**
 * A won lot changes only the colours, so the card keeps its size when the result arrives.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: 10, padding: 14, borderWidth: 1, borderColor: GOLD, borderRadius: 6 },
  won: { borderColor: ZUR_RED, backgroundColor: withAlpha(ZUR_RED, 0.04) },
  words: { gap: 2 },
})
