/*
 * Describes a place where somebody wants company and moves that description between link
 * parameters, the route to `/partner-invite` and a store. `partnerInviteContextFromParams` reads
 * links and stored records alike, which works because a record has the same field names as the
 * parameters.
 */
import { type CampusId, campusFromParam } from "@/core/campuses"
import { DAY_MS } from "@/core/shanghaiTime"
import { KEYS } from "@/core/stores/keys"
import { cleanLine, firstText, type Parameters } from "../links/address"
import { createPendingStore } from "./createPendingStore"

/** What members meet for at a place on campus. */
const PARTNER_SCENES = ["food", "study", "walk", "sport", "boardgame", "music"] as const
export type PartnerScene = (typeof PARTNER_SCENES)[number]

export const VENUE_BOOKING_STATES = ["needs_booking", "booked", "walk_in"] as const
export type VenueBookingState = (typeof VENUE_BOOKING_STATES)[number]

/** A place that somebody wants company for. */
export type PartnerInviteContext = {
  scene: PartnerScene
  campus: CampusId
  place: string
  detail?: string
  venueId?: string
  bookingState?: VenueBookingState
}

export const cleanPartnerText = (value: unknown, maxLength: number): string =>
  cleanLine(firstText(value), maxLength)

const partnerSceneFromParam = (value: unknown): PartnerScene | null =>
  PARTNER_SCENES.find((scene) => scene === firstText(value)) ?? null

/**
 * Scene, campus and place are required, and without one of them the result is null. The other
 * fields are left out when they are empty, and so is a booking state that isn't listed; neither
 * refuses the invitation.
 */
export function partnerInviteContextFromParams(parameters: Parameters): PartnerInviteContext | null {
  const textOf = (name: keyof PartnerInviteContext, maxLength: number) =>
    cleanPartnerText(parameters[name], maxLength)
  const scene = partnerSceneFromParam(parameters.scene)
  const campus = campusFromParam(textOf("campus", 40))
  const place = textOf("place", 120)
  if (!scene || !campus || !place) return null

  const detail = textOf("detail", 180)
  const venueId = textOf("venueId", 80)
  const bookingState = VENUE_BOOKING_STATES.find((state) => state === textOf("bookingState", 40))
  return {
    scene,
    campus,
    place,
    ...(detail && { detail }),
    ...(venueId && { venueId }),
    ...(bookingState && { bookingState }),
  }
}

/**
 * The free texts are cut to the same lengths as in the reader, 120, 180 and 80, so reading the
 * route back doesn't shorten them further. The remaining fields pass unchanged.
 */
export const partnerInviteRoute = ({ place, detail, venueId, ...rest }: PartnerInviteContext) =>
  ({
    pathname: "/partner-invite",
    params: {
      ...rest,
      place: cleanPartnerText(place, 120),
      ...(detail && { detail: cleanPartnerText(detail, 180) }),
      ...(venueId && { venueId: cleanPartnerText(venueId, 80) }),
    },
  }) as const

/**
 * With no limit ahead, an entry survives a clock that was set back after it was written. It ends a
 * day after the time that it bears.
 */
const pending = createPendingStore({
  key: KEYS.pendingPartnerInvite,
  read: partnerInviteContextFromParams,
  timeField: "storedAt",
  maxAgeMs: DAY_MS,
  maxAheadMs: Number.POSITIVE_INFINITY,
})

export const storePendingPartnerInvite = pending.put
export const consumePendingPartnerInvite = pending.take
