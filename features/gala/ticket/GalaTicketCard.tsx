/*
 * Shows a finished ticket next to the ways of keeping it. `TicketPicture` paints the ticket and
 * hands its PNG up through `onPrinted`; the card keeps it in `png`, and `useTicketSaving` sends it
 * to the surrounding app when `save` is called. Until the PNG arrives, `save` does nothing. A save
 * that the app doesn't take sets `isRefused`, which brings up the advice to take a screenshot.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { isInWebView } from "@/core/appAround"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { Pressable } from "@/ui/Pressable"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GALA_WIDE, PAPER } from "../look/palette"
import { useIsBelow } from "../look/useIsBelow"
import type { GalaReferralSummary } from "../records/me"
import type { GalaTicket } from "../records/wall"
import { GalaReferralNote } from "../referral/GalaReferralNote"
import { useGalaText } from "../texts/galaText"
import { GALA_TICKET_HEIGHT, GALA_TICKET_WIDTH } from "./ticketSize"
import { useTicketSaving } from "./useTicketSaving"

/**
 * The picture's code arrives in a chunk of its own. `Printing` is a function declaration and so
 * hoisted, which lets this line use it before its place in the file.
 */
const TicketPicture = loadOnDemand(async () => (await import("./TicketPicture")).TicketPicture, {
  placeholder: <Printing />,
})

/**
 * Says the same as `TicketPicture` does while it paints, so the wording doesn't change when the
 * loaded component takes over.
 */
function Printing() {
  const t = useGalaText()
  return (
    <GalaCopy variant="small" tone="dim" centered>
      {t("gala.ticket.printing")}
    </GalaCopy>
  )
}

/** The member's e-ticket, with what to do with it and whom it has brought in. */
export function GalaTicketCard({
  ticket,
  referrals,
}: {
  ticket: GalaTicket
  referrals: GalaReferralSummary
}) {
  const t = useGalaText()
  const isWide = !useIsBelow(GALA_WIDE)
  // Undefined until the first print. The app's save button waits for it, while the long-press
  // layer is there from the start and has no effect before then.
  const [png, setPng] = useState<string>()
  // The function itself is passed, so React calls it once, on mount, and the answer stays for the
  // life of the card.
  const [isEmbedded] = useState(isInWebView)
  const { save, isRefused } = useTicketSaving(png)
  // One element for two places: above the paper on a narrow screen, at the top of the notes beside
  // it on a wide one.
  const title = (
    <GalaCopy variant="title" tone="deep" role="heading" aria-level={3}>
      {t("gala.ticket.title")}
    </GalaCopy>
  )
  return (
    <GalaCard id="gala-ticket" testID="gala-ticket" arc="gold" style={isWide && styles.row}>
      {!isWide && title}
      <View style={styles.paper}>
        <TicketPicture ticket={ticket} onPrinted={setPng} />
        {/* For fingers that hold the picture, as the hint says. The button does the same for everybody. */}
        {isEmbedded && (
          <Pressable
            accessible={false}
            focusable={false}
            onLongPress={save}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
      <View style={[styles.notes, isWide && styles.beside]}>
        {isWide && title}
        <GalaCopy variant={isWide ? "reading" : "small"} tone="dim">
          {t("gala.ticket.saveHint")}
        </GalaCopy>
        {isEmbedded && png && <GalaBtn label={t("gala.ticket.save")} onPress={save} />}
        {isRefused && (
          <GalaCopy role="alert" bold>
            {t("gala.ticket.screenshot")}
          </GalaCopy>
        )}
        <GalaReferralNote referrals={referrals} />
      </View>
    </GalaCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 28, padding: 24 },
  // Has its size before the picture is there, so that nothing below it moves.
  paper: {
    alignSelf: "center",
    justifyContent: "center",
    width: "100%",
    maxWidth: GALA_TICKET_WIDTH,
    aspectRatio: GALA_TICKET_WIDTH / GALA_TICKET_HEIGHT,
    backgroundColor: PAPER,
    boxShadow: "0 3px 14px rgba(26,32,54,0.18)",
  },
  notes: { gap: 12 },
  beside: { flex: 1, maxWidth: 460 },
})
