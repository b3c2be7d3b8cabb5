import { type CampusId, campusSchool } from "@/core/campuses"
import { universityUrl } from "@/core/universityPages"
import type { VenueBookingState } from "@/shell/pending/partnerInvite"
import type { PartnerGroupScene } from "./partnerScenes"
import { VENUE_TABLE, type VenueMode, type VenueRow } from "./venues/venueTable"

export type { VenueMode }

export type SocialPartnerVenue = Omit<VenueRow, "bookingPath" | "sourcePath"> & {
  /** Never "booked", which only the member can say. */
  defaultBookingState: VenueBookingState
  bookingUrl: string
  sourceUrl: string
}

const MOST_RECOMMENDED = 3

export const SOCIAL_PARTNER_VENUES: readonly SocialPartnerVenue[] = VENUE_TABLE.map(
  ({ bookingPath, sourcePath = bookingPath, ...venue }) => ({
    ...venue,
    defaultBookingState: venue.bookingTiming === "confirm_on_site" ? "walk_in" : "needs_booking",
    bookingUrl: universityUrl(campusSchool(venue.campus), bookingPath),
    sourceUrl: universityUrl(campusSchool(venue.campus), sourcePath),
  }),
)

/** Links also spell the ids that begin with "pku-" with the school's code, "dod-". */
export function getSocialPartnerVenue(venueId: string | null | undefined): SocialPartnerVenue | null {
  const wanted = venueId?.replace(/^dod-/, "pku-")
  return SOCIAL_PARTNER_VENUES.find(({ id }) => id === wanted) ?? null
}

/** A campus's venues of one kind, first those that suit the format. */
export function recommendedSocialPartnerVenues(
  kind: PartnerGroupScene,
  campus: CampusId,
  mode: VenueMode,
): SocialPartnerVenue[] {
  const venues = SOCIAL_PARTNER_VENUES.filter((venue) => venue.kind === kind && venue.campus === campus)
  const suits = ({ modes }: SocialPartnerVenue) => modes.includes(mode)
  return [...venues.filter(suits), ...venues.filter((venue) => !suits(venue))].slice(0, MOST_RECOMMENDED)
}
