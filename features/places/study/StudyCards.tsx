/*
 * Renders one study place as a card, either the featured one beside the map or a numbered one in
 * the catalogue. Both take their heading from headOf and their invitation from InviteButton, so a
 * change there shows in both. Nothing is kept in state: a StudyPlace comes in as a prop, and
 * onLocate hands the same object back to the parent.
 */
import { twoDigits } from "@/core/numbers"
import { openPartnerInvite } from "@/features/partners/openPartnerInvite"
import { ChipRow } from "@/ui/ChipRow"
import { Tag } from "@/ui/Tag"
import { GuideButton, OutsideLink } from "../guide/GuideButton"
import { PlaceAdvice, PlaceCard, PlaceFacts } from "../guide/PlaceCard"
import { bookingBadge, type StudyPlace, studyCampus } from "./studyPlace"
import { seatsUrl } from "./studyTables"

const headOf = ({ name, bestFor, summary, kind }: StudyPlace) => ({
  name,
  motto: `适合 · ${bestFor}`,
  summary,
  corner: <Tag tone="brass" label={kind} />,
})

/** The place that the map points at. */
export function StudyDetail({ place }: { place: StudyPlace }) {
  const { area, location, access, noise, power, reserve, tip } = place
  return (
    <PlaceCard
      featured
      testID="study-detail"
      eyebrow={area}
      {...headOf(place)}
      actions={
        <>
          <InviteButton place={place} />
          <OutsideLink label="查官方信息 ↗" url={seatsUrl(studyCampus(place))} />
        </>
      }
    >
      <PlaceFacts
        facts={{ 位置: location, 门禁: access, "安静 / 插座": `${noise} · 插座${power}`, 预约: reserve }}
      />
      <PlaceAdvice label="避坑" text={tip} />
    </PlaceCard>
  )
}

type StudyCardProps = { place: StudyPlace; number: number; onLocate: (place: StudyPlace) => void }

/**
 * The chip texts double as React keys, so the four have to differ; the values allowed for noise,
 * power and kind share none with the badges. A reserve of "通常免预约或现场选位" gives the chip 免预约, while
 * "按校区规则预约" matches neither pattern of bookingBadge and gives 看现场.
 */
export function StudyCard({ place, number, onLocate }: StudyCardProps) {
  const { id, zone, area, kind, noise, power, reserve, access, time, peak, tip } = place
  return (
    <PlaceCard
      testID={`study-card-${id}`}
      eyebrow={`${twoDigits(number)} · ${zone} · ${area}`}
      {...headOf(place)}
      actions={
        <>
          <InviteButton place={place} />
          <GuideButton look="text" label="地图定位 ↑" onPress={() => onLocate(place)} />
        </>
      }
    >
      <ChipRow>
        {[noise, `插座${power}`, bookingBadge(reserve), kind].map((tag) => (
          <Tag key={tag} tone="brass" label={tag} />
        ))}
      </ChipRow>
      <PlaceFacts facts={{ 门禁: access, 时段: time, 高峰: peak, 怎么选: tip }} />
    </PlaceCard>
  )
}

function InviteButton({ place }: { place: StudyPlace }) {
  const { name, bestFor, noise, time } = place
  // An empty field would still leave its separator in the invitation, so all three need text.
  const detail = [bestFor, noise, time].join(" · ")
  return (
    <GuideButton
      label="在这里约自习 →"
      description={`发起自习搭子：${name}`}
      onPress={() => openPartnerInvite({ scene: "study", campus: studyCampus(place), place: name, detail })}
    />
  )
}
