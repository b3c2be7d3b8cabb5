/*
 * Assembles the auction panel: head, live band, balance, the guest's own submission and the list
 * of lots. `useAuctionBoard` supplies the board and `useItemActions` builds on it, so their order
 * matters; both results are handed down to every card. The panel itself keeps only whether the
 * list is open.
 */
import { useEffect, useState } from "react"
import { StyleSheet } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import type { GalaPanelProps } from "../../panels/panelInputs"
import { GalaAuctionSubmission } from "../proposal/GalaAuctionSubmission"
import { AuctionHead, ShellBalance } from "./AuctionHead"
import { AuctionItemCard } from "./AuctionItemCard"
import { useAuctionText } from "./auctionText"
import { GALA_AUCTION_END_AT } from "./bidRules"
import { LiveBand } from "./LiveBand"
import { LotList } from "./LotList"
import { useAuctionBoard } from "./useAuctionBoard"
import { useItemActions } from "./useItemActions"

/**
 * A changed `key` makes React discard the panel and mount a new one, with its state and hooks
 * starting afresh.
 */
export function GalaAuction(props: GalaPanelProps<"auction">) {
  // Nothing of a rehearsal carries over into the real auction.
  return <AuctionPanel key={String(props.preview)} {...props} />
}

function AuctionPanel(props: GalaPanelProps<"auction">) {
  const { pass, phase, preview, authed, openByDefault } = props
  const t = useAuctionText()
  // Read on the first render only; later changes of `phase` or `preview` do not open or close the
  // list.
  const [isOpen, setIsOpen] = useState(preview || openByDefault || phase !== "before")
  // The board is told whether the list is open, which is why `isOpen` has to be declared before
  // it.
  const auction = useAuctionBoard(props, { isOpen })
  const actions = useItemActions(pass, auction)
  const { settled, hasTicket } = auction
  // Both are required: anyone else is passed an undefined balance, and `ShellBalance` then
  // explains how to get shells.
  const isGuest = authed && hasTicket

  // Follows a later switch to true, but a switch back to false leaves the list as the guest has
  // it.
  useEffect(() => {
    if (openByDefault) setIsOpen(true)
  }, [openByDefault])

  // Runs on mount and again when one of its three inputs changes, and reports nothing for a
  // rehearsal or before the start.
  useEffect(() => {
    if (preview || phase === "before") return
    // Taken from the clock rather than from `settled`, so the board's result arriving does not
    // send a second event.
    const isPastGavel = Date.now() >= GALA_AUCTION_END_AT
    track(events.galaAuctionOpen, { phase, settled: isPastGavel, authed, automatic: true })
  }, [authed, phase, preview])

  // The guest's own tap, told apart from the event above by the missing `automatic`.
  function open(): void {
    track(events.galaAuctionOpen, { phase, settled, authed })
    setIsOpen(true)
  }

  return (
    <GalaCard arc="blue" testID="gala-auction">
      <AuctionHead phase={phase} now={auction.now} settled={settled} />
      {phase === "live" && !settled && <LiveBand auction={auction} isGuest={isGuest} />}
      <ShellBalance shells={isGuest ? actions.balance : undefined} />
      {phase === "before" && (
        <GalaCopy variant="small" tone="dim">
          {t("gala.auction.beforeNote")}
        </GalaCopy>
      )}
      <GalaAuctionSubmission {...props} hasTicket={hasTicket} />
      {isOpen ? (
        <LotList auction={auction} phase={phase} preview={preview} onCollapse={() => setIsOpen(false)}>
          {(item) => <AuctionItemCard item={item} page={props} auction={auction} actions={actions} />}
        </LotList>
      ) : (
        <GalaBtn
          label={t("gala.auction.open")}
          a11y={t("gala.auction.openA11y")}
          onPress={open}
          style={styles.open}
        />
      )}
    </GalaCard>
  )
}

const styles = StyleSheet.create({ open: { alignSelf: "flex-start" } })
