/*
 * Leads from a format to a place to the partner invite, for board games or music. The chosen
 * format, the place and the one expanded venue card are held here and handed down to the panels,
 * which report changes back. A venue fills in the place, typing replaces it, and the invite is put
 * together from whatever these states hold when the member goes on.
 */
import { useState } from "react"
import { openPartnerInvite } from "@/features/partners/openPartnerInvite"
import { PARTNER_SCENE_COPY, type PartnerGroupScene } from "@/features/partners/partnerScenes"
import {
  recommendedSocialPartnerVenues,
  type SocialPartnerVenue,
} from "@/features/partners/socialPartnerVenues"
import type { VenueBookingState } from "@/shell/pending/partnerInvite"
import { CampusSelector } from "./guide/CampusSelector"
import { GuideHeading } from "./guide/GuideHeading"
import { GuideHero } from "./guide/GuideHero"
import { GuideNote } from "./guide/GuideNote"
import { GuidePage } from "./guide/GuidePage"
import { PartnerSceneLinks, SceneRailPanel } from "./guide/PartnerSceneLinks"
import { useCampusGuide } from "./guide/useGuide"
import { ExactPlacePanel } from "./social/ExactPlacePanel"
import { FormatCards } from "./social/FormatCards"
import {
  SOCIAL_PARTNER_FORMATS,
  SOCIAL_PARTNER_GUIDE_COPY,
  type SocialPartnerFormat,
} from "./social/socialTables"
import { VenueCard } from "./social/VenueCard"

/** A venue and its booking state last only as long as the text is the venue's name, untouched. */
type Place = { text: string; venueId?: string; bookingState?: VenueBookingState }

const NO_PLACE: Place = { text: "" }

/** The guide to board games and to music: what, on which campus, and where exactly. */
export function SocialPartnerGuide({ kind }: { kind: PartnerGroupScene }) {
  const copy = SOCIAL_PARTNER_GUIDE_COPY[kind]
  const { eyebrow } = PARTNER_SCENE_COPY[kind]
  const formats = SOCIAL_PARTNER_FORMATS[kind]
  // The first format is chosen from the start, so the invite's detail can be built without a tap.
  // The table therefore needs at least one format for each kind.
  const [format, setFormat] = useState(formats[0])
  const [place, setPlace] = useState(NO_PLACE)
  const [expandedId, setExpandedId] = useState<string>()

  // Recommended venues depend on campus and format, so a place picked under the old choice may no
  // longer be listed. Text, venue and booking state go together, since the latter two mean nothing
  // without the name they belong to.
  function clearPlace(): void {
    setPlace(NO_PLACE)
    setExpandedId(undefined)
  }

  const guide = useCampusGuide(clearPlace)
  const { campus } = guide

  function chooseFormat(chosen: SocialPartnerFormat): void {
    setFormat(chosen)
    clearPlace()
  }

  // Overwrites whatever was typed. The name appears in the exact-place panel, while the id ties
  // the booking state to the one card that matches it, and opens that card.
  function chooseVenue({ id, name, defaultBookingState }: SocialPartnerVenue): void {
    setPlace({ text: name, venueId: id, bookingState: defaultBookingState })
    setExpandedId(id)
  }

  function continueInvite(): void {
    // `venue` holds an id and a booking state only if the place still has them. Editing the text
    // stores `{ text }` alone, so a venue picked and then renamed by hand goes into the invite as
    // plain text, with no venue behind it.
    const { text, ...venue } = place
    const detail = [format.title, format.detail, format.duration].join(" · ")
    openPartnerInvite({ scene: kind, campus, place: text, detail, ...venue })
  }

  return (
    <GuidePage guide={guide} title={copy.guideName} stamp={eyebrow}>
      <GuideHero scene={kind} eyebrow={eyebrow} title={copy.title} lead={copy.subtitle}>
        <CampusSelector compact campus={campus} onChange={guide.chooseCampus} />
      </GuideHero>
      <SceneRailPanel current={kind} />
      <GuideHeading
        eyebrow={`PICK A FORMAT · ${guide.shortName}`}
        title="先选这次具体要做什么"
        note="选择不会立即发送。下一步可以直接邀请一位真实同学，也可以发布 48 小时校区招募。"
      />
      <FormatCards formats={formats} chosen={format} onChoose={chooseFormat} />
      <GuideHeading
        eyebrow="RECOMMENDED VENUES · OFFICIAL BOOKING"
        title="推荐场地 · 预约服务台"
        note="基于校方公开信息整理；这里帮你选场地、找到官方入口并记录预约状态，不代替校方审批。"
      />
      {recommendedSocialPartnerVenues(kind, campus, format.id).map((venue) => (
        <VenueCard
          key={venue.id}
          venue={venue}
          bookingState={venue.id === place.venueId ? place.bookingState : undefined}
          expanded={venue.id === expandedId}
          onChoose={() => chooseVenue(venue)}
          onToggle={() => setExpandedId(venue.id === expandedId ? undefined : venue.id)}
          onBookingState={(bookingState) => setPlace({ ...place, bookingState })}
        />
      ))}
      <ExactPlacePanel
        copy={copy}
        text={place.text}
        bookingState={place.bookingState}
        onEdit={(text) => setPlace({ text })}
        onContinue={continueInvite}
      />
      <GuideNote eyebrow="BEFORE YOU INVITE" text={copy.note} />
      <PartnerSceneLinks current={kind} campus={campus} />
    </GuidePage>
  )
}
