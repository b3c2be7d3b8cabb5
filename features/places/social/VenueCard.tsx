/*
 * Shows one recommended venue with a button to choose it and another to unfold its booking
 * service. Whether it is chosen and whether it is unfolded are separate, and the caller holds
 * both. The unfolded part gives the booking steps, the notice and the outside links, and for a
 * chosen venue also the booking state that goes into the invitation.
 */
import { StyleSheet, View } from "react-native"
import { VENUE_BOOKING_STATE_COPY } from "@/features/partners/partnerScenes"
import type { SocialPartnerVenue } from "@/features/partners/socialPartnerVenues"
import { VENUE_BOOKING_STATES, type VenueBookingState } from "@/shell/pending/partnerInvite"
import { ChipRow } from "@/ui/ChipRow"
import { Choices } from "@/ui/Choices"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { GuideButton, OutsideLink } from "../guide/GuideButton"
import { GuideEyebrow } from "../guide/GuideHeading"
import { GuidePanel } from "../guide/GuidePanel"
import { useGuide } from "../guide/useGuide"

type BookingProps = {
  /**
   * Its `id` goes into the card's test ID, and its `bookingSteps` serve as list keys, so the steps
   * of one venue must differ from each other.
   */
  venue: SocialPartnerVenue
  /** Only the selected venue has one. */
  bookingState: VenueBookingState | undefined
  /**
   * Called with the state picked in `Booking`; the new value shows only after the caller passes it
   * back as `bookingState`.
   */
  onBookingState: (state: VenueBookingState) => void
}

/**
 * There is no `selected` flag to pass: the card derives it from `bookingState`, so the two can't
 * disagree.
 */
type VenueCardProps = BookingProps & { expanded: boolean; onChoose: () => void; onToggle: () => void }

/**
 * `booking` gathers the props that `Booking` shares with the card, and they are handed on whole
 * when the card is expanded. A prop added to `BookingProps` therefore reaches `Booking` without a
 * change here.
 */
export function VenueCard({ expanded, onChoose, onToggle, ...booking }: VenueCardProps) {
  const { accent } = useGuide()
  const { venue } = booking
  // A caller must pass undefined for each venue that isn't chosen; a default state given to all of
  // them would mark them all as selected.
  const selected = booking.bookingState !== undefined
  return (
    <GuidePanel testID={`venue-${venue.id}`} style={selected && [styles.selected, { borderColor: accent }]}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <GuideEyebrow>{venue.area}</GuideEyebrow>
          <ChipRow>
            <Text role="heading" aria-level={3} variant="heading">
              {venue.name}
            </Text>
            <Tag tone="brass" label={venue.reservationLabel} />
          </ChipRow>
          <Text variant="small" tone="soft">
            {venue.fit} · {venue.capacity}
          </Text>
        </View>
        <ChipRow>
          <GuideButton
            look={selected ? "filled" : "outline"}
            label={selected ? "已选这个场地 ✓" : "选这个场地"}
            description={`选择推荐场地：${venue.name}`}
            onPress={onChoose}
          />
          <GuideButton
            look="text"
            label={expanded ? "收起预约" : "预约服务"}
            onPress={onToggle}
            style={styles.toggle}
          />
        </ChipRow>
      </View>
      {expanded && <Booking {...booking} />}
    </GuidePanel>
  )
}

/**
 * Can be open for a venue that isn't chosen. Steps, notice and links show then too, but the choice
 * of a state is left out, since there is no selection for it to belong to.
 */
function Booking({ venue, bookingState, onBookingState }: BookingProps) {
  const { accent } = useGuide()
  // The options follow the order of `VENUE_BOOKING_STATES`, and all carry the campus accent as
  // their tone. A new state needs an entry in `VENUE_BOOKING_STATE_COPY`, which gives its `short`
  // label here.
  const states = VENUE_BOOKING_STATES.map((value) => ({
    value,
    label: VENUE_BOOKING_STATE_COPY[value].short,
    tone: accent,
  }))
  return (
    <View style={styles.booking}>
      <GuideEyebrow>HOW TO BOOK · 校方流程</GuideEyebrow>
      {venue.bookingSteps.map((step, index) => (
        <View key={step} style={styles.step}>
          <Text variant="small" bold style={{ color: accent }}>
            {index + 1}
          </Text>
          <Text variant="small" tone="soft" style={styles.stepText}>
            {step}
          </Text>
        </View>
      ))}
      <Text variant="caption" tone="danger">
        {venue.notice}
      </Text>
      {bookingState && (
        <>
          <Text variant="small" bold>
            把当前状态带进邀约
          </Text>
          <Choices
            label="把当前状态带进邀约"
            options={states}
            value={bookingState}
            onChange={onBookingState}
          />
        </>
      )}
      <ChipRow>
        <OutsideLink label="打开校方预约 / 服务入口 ↗" url={venue.bookingUrl} />
        <OutsideLink label="查看校方依据 ↗" url={venue.sourceUrl} />
      </ChipRow>
      <Text variant="caption" tone="dim">
        {venue.sourceLabel}
      </Text>
    </View>
  )
}

/**
 * `texts` starts from a width of 280 and may grow or shrink; where the buttons don't fit beside
 * it, `head` wraps them below.
 */
const styles = StyleSheet.create({
  selected: { padding: 15, borderWidth: 2, backgroundColor: MARITIME.notice },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 280, gap: 4 },
  toggle: { paddingHorizontal: 10 },
  booking: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderColor: MARITIME.hairline },
  step: { flexDirection: "row", gap: 10 },
  stepText: { flex: 1 },
})
