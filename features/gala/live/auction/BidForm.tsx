/*
 * Offers the bid controls for a lot whose gate is open, and the line of explanation for one whose
 * gate is not. Quick chips and the text field both write the amount through `actions.typeAmount`,
 * and the form reads it back from there, so there is a single source for what is about to be bid.
 * Sending is a separate tap that passes through `attempt`.
 */
import { StyleSheet, View } from "react-native"
import { typedNumber } from "@/core/typedNumber"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { TextInput } from "@/ui/TextInput"
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCopy } from "../../look/GalaCopy"
import { ARC, CARD, FAINT, INK, LINE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { useAuctionText } from "./auctionText"
import { GALA_AUCTION_MAX_ITEMS_PER_BIDDER, type GalaBidGate, quickAmounts } from "./bidRules"
import type { GalaAuctionItem } from "./board"
import { trackAuctionAction } from "./itemRequests"
import type { ItemActions } from "./useItemActions"

/**
 * The cut comes after everything but digits has been removed, so 99 is the highest amount that can
 * be typed.
 */
const MOST_DIGITS = 2

export function BidForm({
  item,
  next,
  actions,
}: {
  item: GalaAuctionItem
  /**
   * The lowest amount that this bid may have.
   */
  next: number
  actions: ItemActions
}) {
  const t = useAuctionText()
  const { id, title } = item
  const { balance } = actions
  // Until something is typed the field follows `next`, also when another bid raises it. An emptied
  // field is "" and stays empty, since `??` replaces only a missing value.
  const text = actions.amountText(id) ?? String(next)
  const amount = Number(text)
  // An amount equal to the balance is still allowed.
  const isOver = amount > balance
  const isBusy = actions.busyItemId === id
  // An emptied field counts as 0 and so falls short of any positive `next`. With `next` 3 and a
  // balance of 10, amounts from 3 to 10 pass.
  const canBid = amount >= next && !isOver && !isBusy

  // The least amount is tested first, so a chip that is both least and whole balance reads as the
  // least. Any other chip is labelled "+2", which holds only while `quickAmounts` offers `next +
  // 2` as its middle value: 5 where `next` is 3.
  function quickLabel(n: number): string {
    if (n === next) return t("gala.auction.quickMin", { n })
    return n === balance ? t("gala.auction.quickMax", { n }) : `+2 · ${n}`
  }

  // Fills the field without bidding; the guest still has to press the button.
  function fillIn(n: number): void {
    trackAuctionAction("quick_bid")
    actions.typeAmount(id, String(n))
  }

  // Counts the tap before checking it, so taps that cannot bid are recorded too. The button calls
  // this while enabled and the view around it while disabled, so one tap is not counted twice.
  function attempt(): void {
    trackAuctionAction("bid_attempt")
    if (canBid) actions.placeBid(item, amount)
  }

  return (
    <View style={styles.form}>
      <Wrap>
        <GalaCopy variant="caption" tone="dim">
          {t("gala.auction.quick")}
        </GalaCopy>
        {quickAmounts(next, balance).map((n) => (
          <Pressable
            key={n}
            aria-label={t("gala.auction.quickA11y", { title, n })}
            onPress={() => fillIn(n)}
            style={[styles.chip, n === next && styles.least]}
          >
            <GalaCopy variant="meta" tone="blue">
              {quickLabel(n)}
            </GalaCopy>
          </Pressable>
        ))}
      </Wrap>
      <Wrap>
        <TextInput
          aria-label={t("gala.auction.amountA11y", { title })}
          inputMode="numeric"
          selectTextOnFocus
          value={text}
          takes={(typed) => typedNumber(typed).replace(/\D/g, "").slice(0, MOST_DIGITS)}
          onChangeText={(amount) => actions.typeAmount(id, amount)}
          style={styles.amount}
        />
        {/* A disabled button hears no tap, and those count as attempts too. */}
        <View onPointerUp={canBid ? undefined : attempt}>
          <GalaBtn
            tone={canBid ? "solid" : "ghost"}
            label={t(isBusy ? "gala.auction.bidding" : "gala.auction.bid")}
            a11y={t("gala.auction.bidA11y", { title, n: amount })}
            disabled={!canBid}
            onPress={attempt}
            style={styles.button}
          />
        </View>
        <GalaCopy variant="meta" tone={isOver ? "red" : "dim"}>
          {isOver ? t("gala.auction.overBalance", { n: balance }) : t("gala.auction.atLeast", { n: next })}
        </GalaCopy>
      </Wrap>
    </View>
  )
}

/**
 * Keyed by the gate's kind: a new closed kind in `GalaBidGate` needs its text here.
 */
const GATE_TEXTS = {
  own: "gateOwn",
  capped: "gateCapped",
  poor: "gatePoor",
  signIn: "gateSignIn",
  noTicket: "gateNoTicket",
  closed: "gateClosed",
  notLive: "gateNotLive",
} as const

type GateLineProps = { gate: Exclude<GalaBidGate, { kind: "open" }>; balance: number; onSignIn: () => void }

/** Why the member cannot bid. */
export function GateLine({ gate, balance, onSignIn }: GateLineProps) {
  const t = useAuctionText()
  // The texts share one placeholder `n`: the least bid for a member who is short of shells,
  // otherwise the limit on lots per bidder.
  const n = gate.kind === "poor" ? gate.next : GALA_AUCTION_MAX_ITEMS_PER_BIDDER
  return (
    <Wrap>
      <GalaCopy variant="small" tone="dim">
        {t(`gala.auction.${GATE_TEXTS[gate.kind]}`, { n, balance })}
      </GalaCopy>
      {gate.kind === "signIn" && (
        <GalaBtn
          size="small"
          label={t("gala.auction.signIn")}
          a11y={t("gala.auction.signInA11y")}
          onPress={onSignIn}
        />
      )}
    </Wrap>
  )
}

/**
 * The automatic top margin pushes the form to the foot of the card, whatever the length of the
 * description above.
 */
const styles = StyleSheet.create({
  form: { gap: 8, marginTop: "auto", paddingTop: 10, borderTopWidth: 1, borderColor: LINE },
  chip: {
    justifyContent: "center",
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 999,
  },
  least: { backgroundColor: ARC.blue },
  amount: {
    width: 68,
    minHeight: 44,
    borderWidth: 1,
    borderColor: FAINT,
    borderRadius: 6,
    backgroundColor: CARD,
    color: INK,
    fontFamily: FONT.mono,
    fontSize: 18,
    textAlign: "center",
  },
  button: { minWidth: 92 },
})
