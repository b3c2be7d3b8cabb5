/*
 * Puts together the sports guide: choose a campus, then a sport, then a venue on the map, and
 * invite someone from a card. `usePlaceChoice` holds the whole selection, and the parts below only
 * show it and report presses. Campus, accent and window width reach the map and the cards through
 * `GuidePage`, so these must stay inside it.
 */
import { ChipRow } from "@/ui/ChipRow"
import { Text } from "@/ui/Text"
import { CampusSelector } from "../guide/CampusSelector"
import { GuideChip } from "../guide/GuideChip"
import { GuideEyebrow, GuideHeading } from "../guide/GuideHeading"
import { GuideHero } from "../guide/GuideHero"
import { GuidePage } from "../guide/GuidePage"
import { GuideCardGrid, GuidePanel } from "../guide/GuidePanel"
import { PartnerSceneLinks, SceneRailPanel } from "../guide/PartnerSceneLinks"
import { type PlaceTable, usePlaceChoice } from "../guide/usePlaceChoice"
import { SportCard } from "./SportCard"
import { SportVenueMap } from "./SportVenueMap"
import { placeCampus, SPORT_PROJECTS, type SportPlace, type SportProject } from "./sportPlace"
import { SPORT_PLACES } from "./sportPlaces"

/**
 * `firstFilter` is the project that the guide opens with and returns to whenever a campus is
 * chosen, even the one already on screen.
 */
const TABLE: PlaceTable<SportPlace, SportProject> = {
  places: SPORT_PLACES,
  campusOf: placeCampus,
  firstFilter: "跑步/田径",
  // A venue counts for each sport it lists, so the counts on the chips can add up to more than the
  // campus's total.
  passes: ({ sports }, project) => sports.includes(project),
}

/**
 * Places are passed around as the table's own objects. This is what lets `indexOf` find a visible
 * place among `campusPlaces`, and lets `place === selected` mark the right card. Were they copied
 * on the way, `indexOf` would give -1 and every pin the number 0.
 */
export function SportPlaceGuide() {
  const {
    guide,
    campusPlaces,
    visiblePlaces,
    selected,
    select,
    filter: project,
    chooseFilter: chooseProject,
    countFor,
    mapVariant,
    setMapVariant,
  } = usePlaceChoice(TABLE)
  // `guide` also carries `chooseCampus`, which resets sport, venue and map variant together; the
  // campus selector must call that and not a setter of its own.
  const { campus, shortName, accent } = guide
  // The map's numbers come from the campus's full list, so choosing another sport doesn't renumber
  // its pins. The heading of the cards is 04 on ZUR, where the map's own heading takes 03, and 03
  // elsewhere.
  return (
    <GuidePage guide={guide} title="运动搭子 · 清北运动场地" width={1_050}>
      <GuideHero
        scene="sport"
        eyebrow="SPORT PARTNER · 清北运动场地"
        title="选个场地，约个运动搭子"
        lead="先选学校，再从真实校内运动场地里挑一个；把地点和项目一起发出去。"
      >
        <GuideEyebrow>01 · 先选学校与校区</GuideEyebrow>
        <CampusSelector compact campus={campus} onChange={guide.chooseCampus} />
      </GuideHero>
      <SceneRailPanel current="sport" />
      <GuidePanel>
        <GuideEyebrow>02 · 再选体育项目</GuideEyebrow>
        <ChipRow>
          {SPORT_PROJECTS.map((key) => (
            <GuideChip
              key={key}
              look="filled"
              label={`${key} · ${countFor(key)}`}
              description={`${key}，${countFor(key)} 个场地`}
              accent={accent}
              selected={key === project}
              onPress={() => chooseProject(key)}
            />
          ))}
        </ChipRow>
      </GuidePanel>
      <SportVenueMap
        places={visiblePlaces}
        selected={selected}
        onSelect={select}
        numberOf={(place) => campusPlaces.indexOf(place) + 1}
        mapVariant={mapVariant}
        onMapVariantChange={setMapVariant}
      />
      <GuideHeading
        eyebrow={`${campus === "ZUR" ? "04" : "03"} · 场地详情与发局`}
        title={`${shortName} · ${project}场地`}
      >
        <Text variant="meta" tone="dim">
          {visiblePlaces.length} 处可选 · 全校共 {campusPlaces.length} 处
        </Text>
      </GuideHeading>
      <GuideCardGrid>
        {visiblePlaces.map((place, index) => (
          <SportCard
            key={place.name}
            place={place}
            number={index + 1}
            project={project}
            selected={place === selected}
          />
        ))}
      </GuideCardGrid>
      <PartnerSceneLinks current="sport" campus={campus} />
    </GuidePage>
  )
}
