import { type ReactNode, useEffect, useState } from "react"
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { usePoster } from "@/features/posters/usePoster"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import type { GalaTicket } from "../records/wall"
import { useGalaText } from "../texts/galaText"
import { galaMottoText } from "./mottos"
import { galaTicketScene } from "./ticketScene"

/** Two tabs show the ticket, and painting it is the page's longest task. */
let lastPrint: { content: string; view: ReactNode } | undefined

/** The ticket as a PNG that a long press saves. It fills its parent. */
export function TicketPicture({ ticket }: { ticket: GalaTicket }) {
  const t = useGalaText()
  const { name, classLabel, serial, litSeq } = ticket
  const motto = galaMottoText(ticket.motto)
  const fields = { holderName: name, classLabel, serial, litSeq, motto }
  const content = JSON.stringify(fields)
  const [earlier] = useState(() => lastPrint)
  const kept = earlier?.content === content ? earlier.view : undefined
  const poster = usePoster({
    name: "gala-ticket",
    draw: kept ? undefined : (target) => galaTicketScene(fields, target),
  })
  const { status, view } = kept ? { status: "ready", view: kept } : poster
  useEffect(() => {
    if (status === "ready") lastPrint = { content, view }
  }, [status, content, view])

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
      {status === "failed" && <GalaBtn label={t("gala.common.retry")} onPress={poster.retry} />}
    </View>
  )
}

const styles = StyleSheet.create({ note: { alignItems: "center", gap: 12, padding: 24 } })
