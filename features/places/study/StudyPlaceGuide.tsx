/*
 * Builds the study page from one call of usePlaceChoice, which supplies the campus, filter,
 * selection and map variant to the sections below. The filtered list feeds the maps and the cards
 * alike, so pin 3 and card 3 are the same place. Choosing on a pin or through a card's locate
 * button goes through the same select. Scrolling past the map section brings up the floating map.
 */
import { View } from "react-native"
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
import { useIsPastSection } from "../guide/useIsPastSection"
import { countedFilters, type PlaceTable, usePlaceChoice } from "../guide/usePlaceChoice"
import { StudyCard, StudyDetail } from "./StudyCards"
import { FloatingStudyMap, StudyMap } from "./StudyMaps"
import { type StudyPlace, studyCampus } from "./studyPlace"
import { STUDY_PLACES } from "./studyPlaces"
import { STUDY_FILTERS, type StudyFilter, seatsUrl } from "./studyTables"

/**
 * Defined outside the component, so usePlaceChoice gets the same object on each render.
 */
const TABLE: PlaceTable<StudyPlace, StudyFilter> = {
  places: STUDY_PLACES,
  campusOf: studyCampus,
  firstFilter: "all",
  // The filter "all" lets through even a place whose features are empty; any other has to be
  // listed among them.
  passes: ({ features }, filter) => filter === "all" || features.includes(filter),
}

/**
 * The three counts differ in scope: the stamp counts the whole table, the hero counts campusPlaces
 * and the catalogue heading counts visiblePlaces. With the filter "silent" and 5 places left, that
 * heading reads "5 个「极静」选项".
 */
export function StudyPlaceGuide() {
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
  const { campus, shortName } = guide
  // These three work together: watchedRef marks the map section, scrollProps have to reach
  // GuidePage for the scrolling to be followed, and isPast then shows the floating map.
  const { isPast, watchedRef, scrollProps } = useIsPastSection({ margin: 90 })
  // Shared by the page's map and the floating one, so a pin chosen or a variant switched on either
  // shows on both.
  const map = {
    places: visiblePlaces,
    selected,
    onSelect: select,
    mapVariant,
    onMapVariantChange: setMapVariant,
  }
  return (
    <GuidePage
      guide={guide}
      title="清北自习地图"
      stamp={`STUDY_MAP_V3 · ${STUDY_PLACES.length} 处`}
      floating={<FloatingStudyMap visible={isPast} {...map} />}
      {...scrollProps}
    >
      <GuideHero
        scene="study"
        eyebrow="STUDY · 清北自习地图"
        title="今天去哪儿学？"
        lead="按校区、安静度、插座和讨论需求，先定片区，再看门禁、时段与避坑。"
      >
        <CampusSelector compact campus={campus} onChange={guide.chooseCampus} />
        <GuideEyebrow>
          {shortName} · {campusPlaces.length} 个核心空间
        </GuideEyebrow>
      </GuideHero>
      <SceneRailPanel current="study" />
      <GuideFilterPanel
        eyebrow="QUICK PICK"
        title="我现在需要"
        filters={countedFilters(STUDY_FILTERS, countFor)}
        value={filter}
        onChange={chooseFilter}
      />
      <MapAndDetail
        ref={watchedRef}
        testID="study-map-section"
        mapShare={1.45}
        map={<StudyMap {...map} />}
        detail={selected && <StudyDetail place={selected} />}
      />
      <View testID="study-catalog">
        <GuideHeading
          eyebrow={`FIELD NOTES · ${shortName}`}
          title={`${visiblePlaces.length} ${filter === "all" ? "个核心自习空间" : `个「${STUDY_FILTERS[filter]}」选项`}`}
          note="开放时段、门禁和临时占用会变化；出发前请再看学校当天公告、课表与现场标识。"
        />
      </View>
      <Deferred>
        <GuideCardGrid>
          {visiblePlaces.map((place, index) => (
            <StudyCard key={place.id} place={place} number={index + 1} onLocate={select} />
          ))}
        </GuideCardGrid>
      </Deferred>
      <PartnerSceneLinks current="study" campus={campus} />
      <GuideNote
        eyebrow="INFORMATION NOTE"
        text="图书馆席位、空间设施与分馆范围参考两校图书馆公开信息；教学楼部分按两校公开学习指南整理。实时余位、假期时间、临时闭馆与校外访客权限不做静态承诺。"
      >
        <OutsideLink label={`打开${shortName}官方空间信息 ↗`} url={seatsUrl(campus)} />
      </GuideNote>
    </GuidePage>
  )
}
