/*
 * Shows the event it is given in a sheet that can slide in and out, with one row for each of its
 * bullets. The parent owns which event is open, while local state holds the one being drawn, so
 * the content outlives the parent's null. Both footer buttons close through `onClose`, and the
 * first one also hands up a localized question about the event.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import type { EventBlock } from "./contentBlocks"
import { EventTitle } from "./EventTitle"
import { EVENT_BUTTONS } from "./eventLooks"

type EventDetailSheetProps = {
  /** Null while the sheet is closed. */
  event: EventBlock | null
  onClose: () => void
  /** Takes the question that asks the assistant for help with taking part. */
  onInterest: (prompt: string) => void
}

export function EventDetailSheet({ event, onClose, onInterest }: EventDetailSheetProps) {
  const t = useText()
  // The sheet keeps its event while it slides away.
  const [shown, setShown] = useState(event)
  // Setting state while rendering makes React render again at once with the new event. The
  // comparison ends this after one pass, and a null event leaves the last one in `shown`.
  if (event && event !== shown) setShown(event)
  if (!shown) return null

  const askForHelp = () => {
    // Tests `event` rather than `shown`: a second tap while the sheet slides away finds null and
    // sends no further question.
    if (event) onInterest(t("tabs.chat.event_interest_prompt", { title: event.title }))
    onClose()
  }

  return (
    <Sheet visible={event !== null} label={shown.title} onClose={onClose}>
      <SheetContent
        kicker={t("tabs.chat.event_detail_kicker").toUpperCase()}
        closeLabel={t("tabs.chat.event_detail_close")}
        onClose={onClose}
        footer={
          <>
            <Button
              label={t("tabs.chat.event_detail_interested")}
              look={EVENT_BUTTONS.interested}
              onPress={askForHelp}
            />
            <Button label={t("tabs.chat.event_detail_later")} look={EVENT_BUTTONS.later} onPress={onClose} />
          </>
        }
      >
        <EventTitle event={shown} size="sheet" />
        {shown.bullets.map((bullet, index) => (
          <Detail key={index} bullet={bullet} isFirst={index === 0} />
        ))}
      </SheetContent>
    </Sheet>
  )
}

/** "时间：周五 19:30" has a caption, up to its first colon of either width, unless that is a time's or a web address's. */
function Detail({ bullet, isFirst }: { bullet: string; isFirst: boolean }) {
  // "时间：周五 19:30" gives 2, so the caption is "时间" and the rest keeps its own colon. A bullet
  // without a colon gives -1, and `slice(colon + 1)` then shows it whole.
  const first = bullet.search(/[：:]/)
  // The slice starts one character before the colon: "19:30 见" is tested as "9:30 见" and gets no
  // caption. A leading colon gives 0, which draws no caption but is still cut off.
  const colon = /^(\d:\d|.:\/\/)/.test(bullet.slice(first - 1)) ? -1 : first
  return (
    <View style={[styles.detail, !isFirst && styles.below]}>
      {colon > 0 && (
        <Text variant="kicker" tone="dim">
          {bullet.slice(0, colon).trim().toUpperCase()}
        </Text>
      )}
      <Text variant="body">{bullet.slice(colon + 1).trim()}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  detail: { gap: 4 },
  below: { paddingTop: 14, borderTopWidth: 1, borderTopColor: MARITIME.line },
})
