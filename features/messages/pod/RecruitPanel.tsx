/*
 * Shows the recruit behind a group: how far it has filled, when it is to take place, and its text.
 * A venue that is found by its id adds two links, one for booking and one for the rules. The
 * label, the seats and the time are worded by helpers, which this panel gives the recruit's
 * fields, the head count or the current time.
 */
import { StyleSheet, View } from "react-native"
import { getSocialPartnerVenue } from "@/features/partners/socialPartnerVenues"
import { Button } from "@/ui/Button"
import { openOutside } from "@/ui/openOutside"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { whenSaid } from "@/ui/whenSaid"
import { PodPanel } from "./PodPanel"
import type { PodMeetup } from "./pod"
import { recruitmentLabel, seatsTaken } from "./podTexts"

/** The recruit that founded a group, with the ways to book its venue. */
export function RecruitPanel({ meetup, headCount }: { meetup: PodMeetup; headCount: number }) {
  // The recruitment label and the time text share one `now`, so both are worded for the same
  // moment.
  const now = useNow()
  // An id that finds no venue leaves out both links; the rest of the panel doesn't need it.
  const venue = getSocialPartnerVenue(meetup.venueId)
  return (
    <PodPanel
      plate="本次搭子招募"
      beside={
        <Text variant="caption" tone="brass" bold>
          {recruitmentLabel(meetup, headCount, now)} · {seatsTaken(headCount, meetup.maxMembers)} 人
        </Text>
      }
    >
      {!!meetup.whenText && (
        <Text variant="body" bold>
          ⏱ {whenSaid(meetup.whenText, meetup.createdAt, "zh", now)}
        </Text>
      )}
      <Text variant="small" tone="soft" numberOfLines={5}>
        {meetup.body}
      </Text>
      <Text variant="caption" tone="dim">
        群内均为主动接住的实名成员。现在可以直接确认玩法、最终人数、集合点与场地预约。
      </Text>
      {venue && (
        <View style={styles.links}>
          <VenueLink label={`预约 ${venue.name} ↗`} address={venue.bookingUrl} />
          <VenueLink label="核对校方规则 ↗" address={venue.sourceUrl} />
        </View>
      )}
    </PodPanel>
  )
}

/**
 * Looks like a button but is announced as a link, as it opens an address outside.
 */
function VenueLink({ label, address }: { label: string; address: string }) {
  return (
    <Button
      role="link"
      look="outline"
      size="small"
      label={label}
      onPress={() => openOutside(address)}
      style={styles.link}
    />
  )
}

const styles = StyleSheet.create({
  links: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 3 },
  link: { flexGrow: 1, flexShrink: 1 },
})
