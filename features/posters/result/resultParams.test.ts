/*
 * Checks that readResultPoster makes complete poster content out of whatever an address holds. The
 * tests cover the fallbacks of a persona poster, then which of the dimension, captain, archetype
 * and title decides the English line and the background, and last how stance rows and figures are
 * read.
 */
import { captainPosterWallSource, profilePosterWallSource } from "../profilePosterTemplates"
import { type ResultParams, readResultPoster } from "./resultParams"

test("an address without parameters, or with unreadable ones, still gives a whole poster", () => {
  // The capital in "Spectrum" fails the exact comparison, so this is a persona poster. "many" is
  // no number, which leaves the rarity at 5.
  expect(readResultPoster({ variant: "Spectrum", title: "", rarity: "many" })).toMatchObject({
    variant: "persona",
    texts: {
      title: "操盘手",
      subtitle: "漾现你的稀缺",
      badgeLabel: "隐藏款人格",
      badgeValue: "5% 同款",
      tags: [],
    },
  })
})

test.each<[ResultParams, string, unknown]>([
  [{ dim: "social", captain: "night-watch" }, "SOCIAL RADAR", profilePosterWallSource("social")],
  [{ dim: "constructor", captain: "night-watch" }, "NIGHT WATCH", captainPosterWallSource("night-watch")],
  [
    { dim: " city ", title: "夜行侠", captain: "toString" },
    "VOYAGE STRATEGIST",
    captainPosterWallSource("voyage-strategist"),
  ],
  [{ dim: "unknown", title: "爱情医生" }, "EMOTIONAL MEDIC", captainPosterWallSource("emotional-medic")],
  [
    { dim: "unknown", title: "夜行侠", arch: "饭局主理人" },
    "DINNER RADAR",
    captainPosterWallSource("dinner-intel"),
  ],
])("%j has the line %s and its background", (params, english, template) => {
  expect(readResultPoster(params)).toMatchObject({ texts: { english }, template })
})

test("stances are cut at eight before the textless are dropped, and count as the answers", () => {
  const rows = [
    null,
    { text: "" },
    ...[..."一二三四五六七八"].map((text) => ({ text, stance: "maybe", minority: 1 })),
  ]
  // The cut at eight keeps null, the empty text and 一 to 六, and dropping the first two leaves six
  // rows. "six" is no number either, so answeredCount is taken from those rows.
  const poster = readResultPoster({
    variant: "spectrum",
    srows: JSON.stringify(rows),
    answered: "six",
    samePct: "",
  })
  expect(poster).toMatchObject({
    forArchive: {
      answeredCount: 6,
      samePct: null,
      rows: [..."一二三四五六"].map((text) => ({ text, stance: "note", minority: true })),
    },
  })
  expect(readResultPoster({ variant: "spectrum", srows: "[{" })).toMatchObject({ forArchive: { rows: [] } })
})
