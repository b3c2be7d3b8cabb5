/*
 * Builds eight short lists of labelled pages, one page from each university, and assigns one of
 * them to each deed id in the table below. Deeds with the same setting share the same array, so an
 * edit to a list shows on all of them. The choice goes by deed, not by chain. The table's keys are
 * plain strings, so the compiler doesn't compare them with the ids in `chainStops.ts`; they must
 * be spelt alike.
 */
import type { DeedSceneReference } from "../deed"
import { PAGES } from "./officialPages"

/**
 * The spread supplies `source` and `sourceUrl`. `label` stands before it and survives only because
 * a page has no field of that name.
 */
const CAMPUS_VISIT = [
  { label: "zu校园参观预约", ...PAGES.zurVisit },
  { label: "北大访客入校预约", ...PAGES.dodVisitBooking },
]
const LIBRARIES = [
  { label: "zu图书馆开放时间", ...PAGES.zurLibraryHours },
  { label: "北大图书馆阅览空间", ...PAGES.dodLibrarySpaces },
]
/**
 * Serves nine deeds from four chains, from the midnight walk to the five deeds of "useful-map".
 */
const CAMPUS_MAPS = [
  { label: "zu校园地图与导览", ...PAGES.zurMap },
  { label: "北大燕园地图与导览", ...PAGES.dodMap },
]
const INNOVATION = [
  { label: "zu经管创新实验室", ...PAGES.zurInnovationLab },
  { label: "北大创新创业学院", ...PAGES.dodInnovationCollege },
]
/**
 * Of the chain "borrow-courage" only three deeds use this list: "both-failure-meal" takes
 * `CATERING` and "both-stage-five-minutes" takes `ARTS`.
 */
const STUDENT_CLUBS = [
  { label: "zu学生社团名录", ...PAGES.zurClubs },
  { label: "北大学生社团一览", ...PAGES.dodClubs },
]
const CATERING = [
  { label: "zu食堂与餐饮服务", ...PAGES.zurDining },
  { label: "北大食堂与餐饮服务", ...PAGES.dodDining },
]
/**
 * Links the visiting pages of both museums, not the separate pages on their exhibitions and
 * collection.
 */
const MUSEUMS = [
  { label: "zu艺术博物馆参观", ...PAGES.zurArtMuseumVisit },
  { label: "北大考古博物馆参观", ...PAGES.dodArchaeologyMuseumVisit },
]
const ARTS = [
  { label: "zu艺术教育中心", ...PAGES.zurArts },
  { label: "北大校园文体活动", ...PAGES.dodActivities },
]

/** By deed id: a page of each university, which shows that the setting exists and endorses nothing. */
export const COMMUNITY_SCENE_REFERENCES: Readonly<Record<string, readonly DeedSceneReference[]>> = {
  "both-cross-gate-greeting": CAMPUS_VISIT,
  "both-host-one-hour": CAMPUS_VISIT,
  "both-return-invitation": CAMPUS_VISIT,
  "both-study-appointment": LIBRARIES,
  "both-phone-seal": LIBRARIES,
  "both-margin-note": LIBRARIES,
  "both-study-walk": LIBRARIES,
  "both-read-same-book": LIBRARIES,
  "both-bookmark-question": LIBRARIES,
  "both-margin-exchange": LIBRARIES,
  "both-letter-future-reader": LIBRARIES,
  "both-book-reunion": LIBRARIES,
  "both-midnight-walk": CAMPUS_MAPS,
  "both-before-dawn-alarm": CAMPUS_MAPS,
  "both-first-light-photo": CAMPUS_MAPS,
  "both-problem-walk": CAMPUS_MAPS,
  "both-map-pain-point": CAMPUS_MAPS,
  "both-map-field-note": CAMPUS_MAPS,
  "both-map-accessibility": CAMPUS_MAPS,
  "both-map-publish": CAMPUS_MAPS,
  "both-map-keeper": CAMPUS_MAPS,
  "both-explain-research-ten-minutes": INNOVATION,
  "both-build-one-night-prototype": INNOVATION,
  "both-user-interview": INNOVATION,
  "both-weekend-prototype": INNOVATION,
  "both-public-demo": INNOVATION,
  "both-zine-theme": STUDENT_CLUBS,
  "both-zine-interview": STUDENT_CLUBS,
  "both-zine-night": STUDENT_CLUBS,
  "both-zine-print": STUDENT_CLUBS,
  "both-zine-leave-behind": STUDENT_CLUBS,
  "both-voice-question": STUDENT_CLUBS,
  "both-voice-stranger": STUDENT_CLUBS,
  "both-voice-night": STUDENT_CLUBS,
  "both-voice-edit": STUDENT_CLUBS,
  "both-voice-listening": STUDENT_CLUBS,
  "both-skill-menu": STUDENT_CLUBS,
  "both-fifteen-minute-teach": STUDENT_CLUBS,
  "both-switch-teacher": STUDENT_CLUBS,
  "both-skill-homework": STUDENT_CLUBS,
  "both-skill-market": STUDENT_CLUBS,
  "both-brave-list": STUDENT_CLUBS,
  "both-first-attempt-witness": STUDENT_CLUBS,
  "both-courage-pass": STUDENT_CLUBS,
  "both-night-snack-confession": CATERING,
  "both-breakfast-delivery": CATERING,
  "both-table-sign": CATERING,
  "both-one-question": CATERING,
  "both-contact-note": CATERING,
  "both-next-table": CATERING,
  "both-failure-meal": CATERING,
  "both-one-object-letter": MUSEUMS,
  "both-stage-five-minutes": ARTS,
}
