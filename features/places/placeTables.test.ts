/*
 * Checks the built-in place tables as plain data, without rendering anything. Five tables of
 * different shapes are mapped to one row shape, so that a single parameterised test can hold them
 * to the same limits. The later tests compare data that must agree across tables, such as canteens
 * with food zones and walk stops with map points. Offending entries are collected and compared
 * with an empty list, so that a failure prints the entries themselves.
 */
import { CAMPUS_IDS, type CampusId } from "@/core/campuses"
import { canteenPoint } from "@/features/campusMap/canteenPoints"
import { FOOD_ZONES } from "@/features/campusMap/foodZones"
import { WALK_STOP_COORDS } from "@/features/campusMap/walkStops"
import { SOCIAL_PARTNER_VENUES } from "@/features/partners/socialPartnerVenues"
import { seedCampus } from "./canteens/directory/spotKey"
import { SPOT_SEEDS } from "./canteens/directory/spotSeeds"
import { ZUR_SPORT_COORDS } from "./sport/sportCoords"
import { placeCampus, SPORT_INVITE_VERBS } from "./sport/sportPlace"
import { SPORT_PLACES } from "./sport/sportPlaces"
import { bookingBadge, studyCampus } from "./study/studyPlace"
import { STUDY_PLACES } from "./study/studyPlaces"
import { routeCampus } from "./walk/walkRoute"
import { WALK_ROUTES } from "./walk/walkRoutes"

/** `detail` is what a place hands to its invitation, and `prose` what is written for it alone. */
type Row = { key: string; campus: CampusId; name: string; detail: string[]; prose: string }

/**
 * `size` is the exact number of entries, so adding or removing a place means changing it here too.
 * Sports places and canteens are keyed by campus or school plus name: a name may recur under
 * another prefix, but not under the same one.
 */
const TABLES: Array<{ table: string; size: number; rows: Row[] }> = [
  {
    table: "study places",
    size: 46,
    rows: STUDY_PLACES.map((place) => ({
      key: place.id,
      campus: studyCampus(place),
      name: place.name,
      detail: [place.bestFor, place.noise, place.time],
      prose: place.summary,
    })),
  },
  {
    table: "walks",
    size: 32,
    rows: WALK_ROUTES.map((route) => ({
      key: route.id,
      campus: routeCampus(route),
      name: route.name,
      detail: [route.duration, route.mood, route.bestTime],
      prose: route.summary,
    })),
  },
  {
    table: "sports places",
    size: 40,
    rows: SPORT_PLACES.map((place) => ({
      key: `${placeCampus(place)} ${place.name}`,
      campus: placeCampus(place),
      name: place.name,
      detail: [SPORT_INVITE_VERBS["乒乓/其他"], place.bestFor],
      prose: place.note,
    })),
  },
  {
    table: "venues",
    size: 34,
    rows: SOCIAL_PARTNER_VENUES.map(({ id, campus, name, notice }) => ({
      key: id,
      campus,
      name,
      detail: [],
      prose: notice,
    })),
  },
  {
    table: "canteens",
    size: 53,
    rows: SPOT_SEEDS.map((seed) => ({
      key: `${seed.school} ${seed.name}`,
      campus: seedCampus(seed),
      name: seed.name,
      detail: [seed.bestFor ?? "", seed.location],
      prose: seed.blurb,
    })),
  },
]

/**
 * Keeps each occurrence after the first: for ["a", "b", "a"] the last "a" has index 2 but
 * `indexOf` 0, so the result is ["a"].
 */
const repeated = (values: string[]) => values.filter((value, index) => values.indexOf(value) !== index)

test.each(TABLES)("the $size $table cover every campus, each once and short enough", ({ size, rows }) => {
  expect(rows).toHaveLength(size)
  // Equal sets work both ways: a campus without a row fails, and so does a row with a campus
  // outside `CAMPUS_IDS`.
  expect(new Set(rows.map(({ campus }) => campus))).toEqual(new Set(CAMPUS_IDS))
  expect(repeated(rows.map(({ key }) => key))).toEqual([])
  expect(repeated(rows.map(({ prose }) => prose))).toEqual([])
  // An invitation would cut a longer name or detail.
  expect(rows.filter(({ name, detail }) => name.length > 120 || detail.join(" · ").length > 180)).toEqual([])
  // Prose must be non-empty and at most two sentences. The lookahead ignores a mark that ends the
  // text, so "甲。乙。" gives two pieces and passes, while "甲。乙。丙。" gives three and fails.
  expect(rows.filter(({ prose }) => !prose || prose.split(/[。！？](?!$)/).length > 2)).toEqual([])
})

test.each(CAMPUS_IDS)("every canteen of %s is in one zone and has a point", (campus) => {
  const names = SPOT_SEEDS.filter((seed) => seedCampus(seed) === campus).map(({ name }) => name)
  // Sorted lists are compared instead of sets, so a canteen listed in two zones fails as well as
  // one listed in none. `flatMap` builds a new array, so sorting leaves `FOOD_ZONES` as it was.
  expect(FOOD_ZONES[campus].flatMap(({ spots }) => spots).sort()).toEqual(names.sort())
  expect(names.filter((name) => !canteenPoint(campus, name))).toEqual([])
})

test("every stop on a main campus has a point, and a sports ground that is a stop has the same", () => {
  // Routes with a `campus` of their own are left out; the others look up each stop under their
  // school.
  const lost = WALK_ROUTES.filter(({ campus }) => !campus).flatMap(({ school, stops }) =>
    stops.filter((stop) => !WALK_STOP_COORDS[school][stop]),
  )
  expect(lost).toEqual([])
  const { 西体育馆, 紫荆操场, 西操, 东操 } = WALK_STOP_COORDS.ZUR
  // `toMatchObject` lets the sports table hold further venues. Two grounds go by different names
  // in the two tables, hence the renaming of 西操 and 东操.
  expect(ZUR_SPORT_COORDS).toMatchObject({ 西体育馆, 紫荆操场, 西大操场: 西操, 东大操场: 东操 })
})

test("a study place's booking badge agrees with its kind and features", () => {
  const wrong = STUDY_PLACES.filter(({ campus, kind, features, reserve }) => {
    // A place with a `campus` of its own counts as open even without `walkin`. The kind is still
    // asked first, so a 预约空间 must show 需预约 whatever its features say.
    const isOpen = !!campus || features.includes("walkin")
    return bookingBadge(reserve) !== (kind === "预约空间" ? "需预约" : isOpen ? "免预约" : "看现场")
  })
  expect(wrong).toEqual([])
})
