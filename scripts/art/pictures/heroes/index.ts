import type { Pens } from "../../pens"
import type { Picture } from "../../render"
import { deedsHero } from "./deeds"
import { boardGameHero, canteenHero, libraryHero, rehearsalHero } from "./indoors"
import { sportHero, walkHero } from "./outdoors"
import { HEIGHT, WIDTH } from "./stage"

const HERO_PENS: Pens = { ink: 3.2, thin: 2.5, fine: 1.4 }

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

export const DEEDS_HERO: Picture = {
  file: "assets/deeds/deeds-hero-daylight.jpg",
  width: 2_200,
  view: [0, 0, WIDTH, HEIGHT],
  pens: HERO_PENS,
  drawing: deedsHero().join(""),
}
