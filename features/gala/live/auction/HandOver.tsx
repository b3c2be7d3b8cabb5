/*
 * Guides a sold lot from sale to hand-over, once for the winner and once for the donor. Both
 * blocks show the same rail of stages and the same `SideButtons`, which read the two confirmation
 * flags and call `actions` to confirm or release. The flags come from different places: `mine`
 * holds the winner's, while the donor's sit in the matching entry of `donatedSales`.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { GalaTag } from "../../look/GalaTag"
import { LINE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { ArrowSteps } from "./ArrowSteps"
import { useAuctionText } from "./auctionText"
import type { Confirmations, GalaAuctionItem, GalaAuctionMine, SealedLot } from "./board"
import { trackAuctionAction } from "./itemRequests"
import type { ItemActions } from "./useItemActions"

type BlockProps = { item: GalaAuctionItem; mine: GalaAuctionMine; actions: ItemActions }

/**
 * After a release only the line saying so remains; rail, seal and buttons all go.
 */
export function WinnerBlock({
  item,
  mine,
  actions,
  onSeal,
}: BlockProps & { onSeal: (lot: SealedLot) => void }) {
  const t = useAuctionText()
  const { id, title, donor } = item

  function seal(): void {
    // Reports only whether a donor is named, not the name.
    track(events.galaAuctionSeal, { hasDonor: !!donor?.name })
    onSeal({ itemId: id, title, donor })
  }

  return (
    <View style={styles.block}>
      <GalaCopy tone="red" bold>
        {t(mine.wonReleased ? "gala.auction.wonReleased" : "gala.auction.won")}
      </GalaCopy>
      {!mine.wonReleased && (
        <>
          <FulfillmentRail {...mine} />
          <Wrap>
            <GalaPillButton
              tone="danger"
              label={t("gala.auction.seal")}
              description={t("gala.auction.sealA11y", { title })}
              onPress={seal}
            />
            <SideButtons side="winner" item={item} confirmations={mine} actions={actions} />
          </Wrap>
        </>
      )}
    </View>
  )
}

/** Without a sale's entry, the donor can only release. */
export function DonorBlock({
  item,
  mine,
  actions,
  onOpenTicket,
}: BlockProps & { onOpenTicket: (ticketId: string) => void }) {
  const t = useAuctionText()
  // Undefined when the board lists no such sale; message, rail and the button to find the winner
  // then stay away.
  const sale = mine.donatedSales.find(({ itemId }) => itemId === item.id)
  return (
    <View style={styles.block}>
      {sale && (
        <>
          <GalaCopy tone="blue" bold>
            {t("gala.auction.yourLotSold", sale.winner)}
          </GalaCopy>
          <FulfillmentRail {...sale} />
        </>
      )}
      <Wrap>
        {sale && (
          <GalaPillButton
            label={t("gala.auction.findWinner")}
            description={t("gala.auction.findWinnerA11y", sale.winner)}
            onPress={() => onOpenTicket(sale.winner.ticketId)}
          />
        )}
        <SideButtons side="donor" item={item} confirmations={sale} actions={actions} />
      </Wrap>
    </View>
  )
}

/**
 * The flag that each side sets, and the stems of its text names. Every stem needs a twin ending in
 * `A11y`, since the buttons build both names from it.
 */
const SIDES = {
  winner: { ownFlag: "bidderConfirmed", confirm: "confirmWinner", release: "release" },
  donor: { ownFlag: "donorConfirmed", confirm: "confirmDonor", release: "releaseDonor" },
} as const

/**
 * `mine` is left out because it carries the winner's flags; the caller passes the confirmations
 * that fit the side.
 */
type SideButtonsProps = Omit<BlockProps, "mine"> & {
  side: keyof typeof SIDES
  confirmations: Confirmations | undefined
}

/** A side confirms once, and may release until either has. */
function SideButtons({ side, item, confirmations, actions }: SideButtonsProps) {
  const t = useAuctionText()
  const { ownFlag, confirm } = SIDES[side]
  const isBusy = actions.busyItemId === item.id
  const isArmed = actions.armedItemId === item.id
  // An idle donor button reads `releaseDonor`; once armed, both sides share `releaseConfirm`.
  const release = isArmed ? "releaseConfirm" : SIDES[side].release

  // Both taps make the same call, and `actions` tells arming from confirming. Only the donor's
  // taps are tracked here.
  function tapRelease(): void {
    if (side === "donor") trackAuctionAction(isArmed ? "release_confirm" : "release_arm")
    actions.tapRelease(item)
  }

  // If only the winner has confirmed, the donor still gets the confirm button and neither side can
  // release. Undefined confirmations hide the first button but keep the second, as a missing flag
  // counts as not confirmed.
  return (
    <>
      {confirmations && !confirmations[ownFlag] && (
        <GalaPillButton
          tone="solid"
          label={t(`gala.auction.${confirm}`)}
          description={t(`gala.auction.${confirm}A11y`, { title: item.title })}
          disabled={isBusy}
          onPress={() => actions.confirmFulfillment(item)}
        />
      )}
      {!confirmations?.bidderConfirmed && !confirmations?.donorConfirmed && (
        <GalaPillButton
          tone={isArmed ? "danger" : "text"}
          label={t(`gala.auction.${release}`)}
          description={t(`gala.auction.${release}A11y`, { title: item.title })}
          disabled={isBusy}
          onPress={tapRelease}
        />
      )}
    </>
  )
}

/**
 * The two confirmations are independent and may come in either order, so the last stage can be
 * done while the middle one still waits.
 */
function FulfillmentRail({ bidderConfirmed, donorConfirmed }: Confirmations) {
  const t = useAuctionText()
  // These names double as React keys, which works because the three always differ.
  const stages = [
    "stageSold",
    bidderConfirmed ? "stageWinnerConfirmed" : "stageWinnerWaiting",
    donorConfirmed ? "stageDonorConfirmed" : "stageDonorWaiting",
  ] as const
  return (
    <ArrowSteps
      steps={stages.map((key) => ({ key, node: <GalaTag tone="state" label={t(`gala.auction.${key}`)} /> }))}
    >
      {bidderConfirmed && donorConfirmed && (
        <GalaCopy variant="small" tone="blue" bold>
          {t("gala.auction.stageComplete")}
        </GalaCopy>
      )}
    </ArrowSteps>
  )
}

const styles = StyleSheet.create({ block: { gap: 10, paddingTop: 10, borderTopWidth: 1, borderColor: LINE } })
