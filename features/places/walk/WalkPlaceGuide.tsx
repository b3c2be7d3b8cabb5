/*
 * Builds the walking page around usePlaceChoice, whose campus, filter, selection and map variant
 * are handed down to the sections. The map panel and the cards both number the filtered routes by
 * index, so button 2 and card 2 are the same route. A press on either a picker button or a card's
 * show button ends in the same select, which changes the large map and the detail beside it.
 */
import { Deferred } from "@/ui/Deferred"
import { CampusSelector } from "../guide/CampusSelector"
import { OutsideLink } from "../guide/GuideButton"
import { GuideFilterPanel } from "../guide/GuideFilterPanel"
import { GuideEyebrow, GuideHeading } from "../guide/GuideHeading"
import { GuideHero } from "../guide/GuideHero"
import { GuideNote } from "../guide/GuideNote"
import { GuidePage } from "../guide/GuidePage"
import { GuideCardGrid } from "../guide/GuidePanel"
import { MapAndDetail } from "../guide/MapAndDetail"
import { PartnerSceneLinks, SceneRailPanel } from "../guide/PartnerSceneLinks"
import { countedFilters, type PlaceTable, usePlaceChoice } from "../guide/usePlaceChoice"
import { WalkCard, WalkDetail } from "./WalkCards"
import { WalkMapPanel } from "./WalkMapPanel"
import { routeCampus, type WalkRoute } from "./walkRoute"
import { WALK_ROUTES } from "./walkRoutes"
import { visitUrl, WALK_FILTERS, type WalkFilter } from "./walkTables"

/**
 * Tells the shared choice logic what to list, which campus a route belongs to and which filter to
 * begin with. It lives outside the component, so the object stays the same between renders.
 */
const TABLE: PlaceTable<WalkRoute, WalkFilter> = {
  places: WALK_ROUTES,
  campusOf: routeCampus,
  firstFilter: "all",
  // Any filter but "all" passes only the routes that list it among their features; "all" needs no
  // features.
  passes: ({ features }, filter) => filter === "all" || features.includes(filter),
}

/**
 * The stamp counts all routes in the table, the hero those in campusPlaces, and the heading above
 * the cards those in visiblePlaces. That heading also names the filter, unless it is "all". When
 * nothing is selected, the detail is left out and the panel shows its strip alone.
 */
export function WalkPlaceGuide() {
  const {
    guide,
    campusPlaces,
    visiblePlaces,
    selected,
    select,
    filter,
    chooseFilter,
    countFor,
    mapVariant,
    setMapVariant,
  } = usePlaceChoice(TABLE)
  // The campus also goes to the partner links and the official page at the end, so these follow
  // the selector in the hero.
  const { campus, shortName } = guide
  return (
    <GuidePage guide={guide} title="清北散步路线" stamp={`WALK_MAP_V3 · ${WALK_ROUTES.length} 条`}>
      <GuideHero
        scene="walk"
        eyebrow="WALK · 清北散步路线"
        title="今晚走哪一条？"
        lead="看路线、时长、照明与人流，再决定适合打卡、聊天，还是饭后快走。"
      >
        <CampusSelector compact campus={campus} onChange={guide.chooseCampus} />
        <GuideEyebrow>
          {shortName} · {campusPlaces.length} 条路线
        </GuideEyebrow>
      </GuideHero>
      <SceneRailPanel current="walk" />
      <GuideFilterPanel
        eyebrow="ROUTE PICKER"
        title="这次想怎么走"
        filters={countedFilters(WALK_FILTERS, countFor)}
        value={filter}
        onChange={chooseFilter}
      />
      <MapAndDetail
        testID="walk-route-map"
        mapShare={1.35}
        map={
          <WalkMapPanel
            routes={visiblePlaces}
            selected={selected}
            onSelect={select}
            mapVariant={mapVariant}
            onMapVariantChange={setMapVariant}
          />
        }
        detail={selected && <WalkDetail route={selected} />}
      />
      <GuideHeading
        eyebrow={`ROUTE NOTES · ${shortName}`}
        title={`${visiblePlaces.length} ${filter === "all" ? "条路线全册" : `条「${WALK_FILTERS[filter]}」路线`}`}
      />
      <Deferred>
        <GuideCardGrid>
          {visiblePlaces.map((route, index) => (
            <WalkCard
              key={route.id}
              route={route}
              number={index + 1}
              mapVariant={mapVariant}
              onShow={select}
            />
          ))}
        </GuideCardGrid>
      </Deferred>
      <PartnerSceneLinks current="walk" campus={campus} />
      <GuideNote
        eyebrow="ROUTE NOTE"
        text="距离与步时为校园步行估算；出发时请再看实时导航。开放区域、访客预约、临时活动、极端天气与夜间通行均以学校当天公告和现场管理为准。"
      >
        <OutsideLink label={`查看${shortName}官方信息 ↗`} url={visitUrl(campus)} />
      </GuideNote>
    </GuidePage>
  )
}
