/*
 * Turns the scenes into picture records with a file, a pixel width, a view and one joined drawing.
 * The six guide scenes are used three times: whole, cropped round their students, and side by side
 * in a strip. All of it is built when the module loads, with the scene function called again for
 * each use.
 */
import { INK, type Pens, stroke } from "../../pens"
import type { Picture } from "../../render"
import { place, within } from "../../svg"
import { deedsHero } from "./deeds"
import { boardGameHero, canteenHero, libraryHero, rehearsalHero } from "./indoors"
import { sportHero, walkHero } from "./outdoors"
import { HEIGHT, WIDTH } from "./stage"

const HERO_PENS: Pens = { ink: 3.2, thin: 2.5, fine: 1.4 }

/**
 * The key becomes the path under assets, so renaming one moves the written file.
 */
const HEROES = {
  "spots/food-map-hero": canteenHero,
  "spots/study-map-hero-editorial-v2": libraryHero,
  "spots/walk-map-hero": walkHero,
  "partners/sports-partner-image2-v1": sportHero,
  "partners/boardgame-partner-hero": boardGameHero,
  "partners/music-partner-hero": rehearsalHero,
}

/** The pictures at the top of the six campus guides. */
export const GUIDE_HEROES = Object.entries(HEROES).map(
  ([name, draw]): Picture => ({
    file: `assets/${name}.webp`,
    width: 2_200,
    view: [0, 0, WIDTH, HEIGHT],
    pens: HERO_PENS,
    drawing: draw().join(""),
  }),
)

/** With the middle of each scene's students. */
const COMPANIONS = {
  canteen: { draw: canteenHero, middle: 1280 },
  study: { draw: libraryHero, middle: 1290 },
  walk: { draw: walkHero, middle: 1290 },
  sports: { draw: sportHero, middle: 1320 },
  boardgame: { draw: boardGameHero, middle: 1275 },
  music: { draw: rehearsalHero, middle: 1320 },
}

/** The same scenes from close by, for the guides' cards on the chat home. */
export const COMPANION_CARDS = Object.entries(COMPANIONS).map(
  ([name, { draw, middle }]): Picture => ({
    file: `assets/home/companion-${name}.webp`,
    width: 660,
    view: [Math.min(middle - 330, WIDTH - 660), 44, 660, 330],
    pens: HERO_PENS,
    drawing: draw().join(""),
  }),
)

/**
 * The strip's view begins one slant in and ends at 2790, where the last panel's lower right corner
 * lies, so the leaning outer edges leave no empty wedge.
 */
const PANEL = { width: 470, height: 340, slant: 30 }
const { canteen, study, walk, sports, boardgame, music } = COMPANIONS

/** All six in slanting panels. A phone shows the middle ones, with a headline over their left half. */
export const COMPANION_STRIP: Picture = {
  file: "assets/home/companion-scenes.webp",
  width: 1_900,
  view: [PANEL.slant, 0, 6 * PANEL.width - 2 * PANEL.slant, PANEL.height],
  pens: HERO_PENS,
  drawing: [study, sports, walk, music, canteen, boardgame]
    .map(({ draw, middle }, index) => {
      const { width, height, slant } = PANEL
      // The corners are (30, -9), (500, -9), (440, 349) and (-30, 349). Moved by 470, the next
      // panel's left edge falls exactly on this right edge. The 9 beyond top and bottom keeps the
      // level borders out of view.
      const outline = `M${slant} -9h${width}L${width - slant} ${height + 9}H${-slant}Z`
      // Brings the students to the middle of the panel: for the canteen 235 - 1280 = -1045. The
      // lift of 60 shows the scene from y 60 to 400.
      const scene = place({ x: width / 2 - middle, y: -60 }, ...draw())
      // The border stays outside the clipped part, or half its width would be cut away.
      return place({ x: index * width }, within(outline, scene), stroke(outline, INK.paper, 9))
    })
    .join(""),
}

export const DEEDS_HERO: Picture = {
  file: "assets/deeds/deeds-hero-daylight.jpg",
  width: 2_200,
  view: [0, 0, WIDTH, HEIGHT],
  pens: HERO_PENS,
  drawing: deedsHero().join(""),
}
