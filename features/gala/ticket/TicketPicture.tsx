import { useEffect } from "react"
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { usePoster } from "@/features/posters/usePoster"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import type { GalaTicket } from "../records/wall"
import { useGalaText } from "../texts/galaText"
import { galaMottoText } from "./mottos"
import { galaTicketScene } from "./ticketScene"

/** The ticket as a PNG that a long press saves. It fills its parent. */
export function TicketPicture({ ticket }: { ticket: GalaTicket }) {
  const t = useGalaText()
  const { name, classLabel, serial, litSeq } = ticket
  const motto = galaMottoText(ticket.motto)
  const { status, view, retry } = usePoster({
    name: "gala-ticket",
    draw: (target) => galaTicketScene({ holderName: name, classLabel, serial, litSeq, motto }, target),
  })
  const hasMotto = !!motto
  useEffect(() => {
    if (status === "ready") track(events.galaTicketReady, { hasMotto })
  }, [status, hasMotto])

  if (status === "ready")
    return (
      <View role="img" aria-label={t("gala.ticket.alt", { name })} style={StyleSheet.absoluteFill}>
        {view}
      </View>
    )
  return (
    <View aria-live="polite" style={styles.note}>
      <GalaCopy variant="small" tone="dim" centered>
        {t(status === "failed" ? "gala.ticket.failed" : "gala.ticket.printing")}
      </GalaCopy>
      {status === "failed" && <GalaBtn label={t("gala.common.retry")} onPress={retry} />}
    </View>
  )
}

const styles = StyleSheet.create({ note: { alignItems: "center", gap: 12, padding: 24 } })
