/*
 * Tells how the chosen place is booked and links to the booking page and the rules behind it. The
 * venue is looked up by the id in the context, so the texts and addresses come from the venue
 * list, while the context adds how far the booking has got. Both links leave the app.
 */
import { StyleSheet, View } from "react-native"
import type { PartnerInviteContext } from "@/shell/pending/partnerInvite"
import { Button } from "@/ui/Button"
import { ChipRow } from "@/ui/ChipRow"
import { openOutside } from "@/ui/openOutside"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { VENUE_BOOKING_STATE_COPY } from "../partnerScenes"
import { getSocialPartnerVenue } from "../socialPartnerVenues"

/** How the chosen venue is booked; nothing for a place that is none of ours. */
export function VenueBox({ context: { venueId, bookingState } }: { context: PartnerInviteContext }) {
  const venue = getSocialPartnerVenue(venueId)
  // A missing or unknown id ends here, so everything below may read the venue's fields without
  // checks.
  if (!venue) return null
  // A known booking state wins over the venue's general notice: someone who said the place still
  // needs booking reads the sentence for that state, and the notice appears only when no state was
  // given.
  return (
    <View style={styles.box}>
      <View style={styles.texts}>
        <Text variant="kicker" tone="brass" bold>
          VENUE BOOKING · 场地预约
        </Text>
        <Text variant="body" bold>
          {venue.name} · {venue.reservationLabel}
        </Text>
        <Text variant="caption" tone="soft">
          {bookingState ? VENUE_BOOKING_STATE_COPY[bookingState].sentence : venue.notice}
        </Text>
      </View>
      <ChipRow style={styles.links}>
        <Button
          role="link"
          look="secondary"
          size="small"
          label="打开校方预约 / 服务入口 ↗"
          onPress={() => openOutside(venue.bookingUrl)}
        />
        <Button
          role="link"
          look="outline"
          size="small"
          label="核对校方规则 ↗"
          onPress={() => openOutside(venue.sourceUrl)}
        />
      </ChipRow>
    </View>
  )
}

/**
 * The texts start at 280 and grow, so on a narrow screen the links wrap below them.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 10,
    padding: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paper,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 280, gap: 3 },
  links: { flexShrink: 1 },
})
