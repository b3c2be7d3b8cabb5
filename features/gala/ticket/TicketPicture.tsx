/*
 * Turns a ticket into a PNG and reports it upwards. The ticket's fields make up a text, `content`,
 * that identifies a print: if the last print has the same content it is shown at once, otherwise
 * `usePoster` gets a scene to draw. When the poster is ready, it is exported, put in `lastPrint`
 * for later mounts and set as state, which shows the image and calls `onPrinted`.
 */
import { useEffect, useEffectEvent, useState } from "react"
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { usePoster } from "@/features/posters/usePoster"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import type { GalaTicket } from "../records/wall"
import { useGalaText } from "../texts/galaText"
import { galaMottoText } from "./mottos"
import { galaTicketScene } from "./ticketScene"

/**
 * A PNG counts only for the `content` it was drawn from; the two are stored together so that they
 * can't drift apart.
 */
type Print = { content: string; png: string }

/** Two tabs show the ticket, and painting it is the page's longest task. */
let lastPrint: Print | undefined

type TicketPictureProps = {
  ticket: GalaTicket
  /** Gets the finished picture as a data address. */
  onPrinted: (png: string) => void
}

/** The ticket as a PNG that a long press saves. It fills its parent. */
export function TicketPicture({ ticket, onPrinted }: TicketPictureProps) {
  const t = useGalaText()
  const { name, classLabel, serial, litSeq } = ticket
  // The motto's text, whether the ticket holds key or text: "deeds" and "行胜于言" give the same
  // `content` and so share a print.
  const motto = galaMottoText(ticket.motto)
  const fields = { holderName: name, classLabel, serial, litSeq, motto }
  const content = JSON.stringify(fields)
  // Read on mount, so a second tab starts with the print that the first one made.
  const [print, setPrint] = useState(() => lastPrint)
  // A print of other fields is ignored, not shown: once a motto is added, `png` is undefined again
  // until the new ticket is painted.
  const png = print?.content === content ? print.png : undefined
  const poster = usePoster({
    name: "gala-ticket",
    draw: png ? undefined : (target) => galaTicketScene(fields, target),
  })

  // An effect event sees the `content` of the latest render, so the effect below can depend on the
  // status alone.
  const keep = useEffectEvent(() =>
    poster.export((image) => {
      lastPrint = { content, png: image.png }
      setPrint(lastPrint)
    }),
  )
  useEffect(() => {
    if (poster.status === "ready") void keep()
  }, [poster.status])

  // The parent may pass a new function on each render without being told of the same picture
  // again. A reused print is reported too, as the effect also runs on mount.
  const tellPrinted = useEffectEvent(onPrinted)
  useEffect(() => {
    if (png) tellPrinted(png)
  }, [png])

  const hasMotto = !!motto
  const isPrinted = !!png
  // Depends on two booleans, not on the long PNG string. A reprint counts again, since `isPrinted`
  // turns false in between.
  useEffect(() => {
    if (isPrinted) track(events.galaTicketReady, { hasMotto })
  }, [isPrinted, hasMotto])

  if (png)
    return (
      <View role="img" aria-label={t("gala.ticket.alt", { name })} style={StyleSheet.absoluteFill}>
        <img src={png} alt="" style={FILL} />
      </View>
    )
  const hasFailed = poster.status === "failed"
  return (
    <View aria-live="polite" style={styles.note}>
      <GalaCopy variant="small" tone="dim" centered>
        {t(hasFailed ? "gala.ticket.failed" : "gala.ticket.printing")}
      </GalaCopy>
      {hasFailed && <GalaBtn label={t("gala.common.retry")} onPress={poster.retry} />}
    </View>
  )
}

const FILL = { width: "100%", height: "100%" }

const styles = StyleSheet.create({ note: { alignItems: "center", gap: 12, padding: 24 } })
