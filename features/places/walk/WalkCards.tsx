/*
 * Presents a walking route as a card: the featured one goes with the large map, the numbered ones
 * fill the catalogue. Both end in the same WalkAction, which opens an invitation filled in from
 * the route. The catalogue card carries its own RouteSketch, while the featured one leaves the
 * drawing to the map panel.
 */
import { twoDigits } from "@/core/numbers"
import type { CampusMapVariant } from "@/features/campusMap/mapSpace"
import { openPartnerInvite } from "@/features/partners/openPartnerInvite"
import { Text } from "@/ui/Text"
import { GuideButton, OutsideLink } from "../guide/GuideButton"
import { PlaceAdvice, PlaceCard, PlaceFacts } from "../guide/PlaceCard"
import { RouteSketch } from "./RouteSketch"
import { routeCampus, type WalkRoute } from "./walkRoute"
import { visitUrl } from "./walkTables"

/** The route that the map shows. */
export function WalkDetail({ route }: { route: WalkRoute }) {
  // Distance and duration both stand in the corner here. WalkCard keeps only the distance there
  // and moves the duration into its facts.
  const { area, distance, duration, name, mood, summary, bestTime, light, crowd, surface, note } = route
  return (
    <PlaceCard
      featured
      testID="walk-detail"
      eyebrow={area}
      corner={
        <Text variant="meta" tone="dim">
          {distance} · {duration}
        </Text>
      }
      name={name}
      motto={mood}
      summary={summary}
      actions={
        <>
          <WalkAction route={route} />
          <OutsideLink label="查校园开放 ↗" url={visitUrl(routeCampus(route))} />
        </>
      }
    >
      <PlaceFacts facts={{ 最佳时段: bestTime, 照明: light, 人流: crowd, 路面: surface }} />
      <PlaceAdvice label="提醒" text={note} />
    </PlaceCard>
  )
}

/**
 * The number is the card's position in the filtered list, not a property of the route, so it can
 * change with the filter. The variant is the one chosen on the map panel, and switching it there
 * redraws the sketch in each card too.
 */
type WalkCardProps = {
  route: WalkRoute
  number: number
  mapVariant: CampusMapVariant
  onShow: (route: WalkRoute) => void
}

export function WalkCard({ route, number, mapVariant, onShow }: WalkCardProps) {
  const { id, area, distance, duration, name, mood, summary, bestTime, light, crowd, surface, note } = route
  return (
    <PlaceCard
      testID={`walk-card-${id}`}
      eyebrow={`${twoDigits(number)} · ${area}`}
      corner={
        <Text variant="meta" tone="dim">
          {distance}
        </Text>
      }
      name={name}
      motto={mood}
      summary={summary}
      actions={
        <>
          <WalkAction route={route} />
          <GuideButton look="text" label="看路线 ↑" onPress={() => onShow(route)} />
        </>
      }
    >
      <RouteSketch route={route} mapVariant={mapVariant} />
      <PlaceFacts
        facts={{
          "时长 / 时段": `${duration} · ${bestTime}`,
          "照明 / 人流": `${light}；${crowd}`,
          路面: surface,
          提醒: note,
        }}
      />
    </PlaceCard>
  )
}

function WalkAction({ route }: { route: WalkRoute }) {
  const { name, duration, mood, bestTime } = route
  // Joined in this order, a route of "30 分钟" with the mood "安静" and the time "傍晚" gives "30 分钟 ·
  // 安静 · 傍晚".
  const detail = [duration, mood, bestTime].join(" · ")
  return (
    <GuideButton
      label="约人走这条 →"
      description={`发起散步搭子：${name}`}
      onPress={() => openPartnerInvite({ scene: "walk", campus: routeCampus(route), place: name, detail })}
    />
  )
}
