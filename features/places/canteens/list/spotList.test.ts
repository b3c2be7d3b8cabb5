/*
 * Checks how spotGroups joins the service's records with the built-in directory: merging by alias,
 * order, numbering and the choice of campus.
 */
import type { CampusId } from "@/core/campuses"
import type { PopularSpot } from "../spotRecords"
import { spotGroups } from "./spotList"

/**
 * The tip's id repeats the recorded name, so a merged entry shows which records its tips came
 * from.
 */
const popular = (name: string, count: number, school: PopularSpot["school"] = "ZUR"): PopularSpot => ({
  school,
  kind: "food",
  name,
  count,
  tips: [{ id: name, text: name }],
})

const itemsOf = (campus: CampusId, spots: PopularSpot[]) =>
  spotGroups(campus, spots).flatMap(({ items }) => items)

test("records under a name and its alias make one entry, ahead of its zone's others", () => {
  const items = itemsOf("ZUR", [
    popular("桃李园", 9),
    popular("寓园", 1),
    popular("万人食堂", 2),
    popular("观畴园（万人食堂）", 3),
  ])
  // Numbers must run from 1 to 26 without a gap across the zones. 观畴园 gets 2 + 3 = 5 and keeps its
  // tips in the order of the records; 寓园 precedes it with a count of 1 because its record came
  // earlier.
  expect(items.map(({ number }) => number)).toEqual(Array.from({ length: 26 }, (_, index) => index + 1))
  expect(items.slice(0, 3)).toMatchObject([
    { name: "寓园", isSeed: false },
    {
      name: "观畴园（万人食堂）",
      count: 5,
      tips: [{ id: "万人食堂" }, { id: "观畴园（万人食堂）" }],
      scope: "综合食堂",
    },
    { name: "闻馨园", count: 0, isSeed: true },
  ])
})

test("a main campus lists strangers last and under their own campus; another campus only its own", () => {
  const spots = [popular("昌平园食堂", 1, "DOD"), popular("西门烧烤", 1, "DOD"), popular("家园", 4, "DOD")]
  const last = spotGroups("DOD", spots).at(-1)
  expect(last).toMatchObject({
    zone: null,
    items: [
      { name: "昌平校区200号食堂", campus: "DOD_CHANGPING", number: 13, bestFor: expect.any(String) },
      { name: "西门烧烤", campus: "DOD", number: 14 },
    ],
  })
  // On another campus's screen an entry keeps its advice but not its seed's own texts.
  expect(last?.items[0]?.blurb).toBeUndefined()
  expect(itemsOf("DOD_CHANGPING", spots)).toMatchObject([
    { name: "昌平校区200号食堂", count: 1, scope: "分校区食堂" },
  ])
})
