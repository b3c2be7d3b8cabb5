/*
 * Gathers finished drawings into one list of pictures, each with its file, size, view, pens and
 * number of colours. The scenes are drawn while the module loads, since each function is called as
 * the list is built. Most entries share the grid of 344 units through one helper; the style scenes
 * have their own grid of 688 by 1096, the posters' pens and a frame round them.
 */
import { POSTER } from "../../pens"
import { framed } from "../../posters/frame"
import type { Picture } from "../../render"
import type { Drawing } from "../../svg"
import { probeGround, shoutGround } from "./calls"
import { GROUND_PENS } from "./kit"
import { bridgeFlags, compassScroll, frequencyInvite, lanternTicket } from "./spectrum"
import { STANCE_PICTURES } from "./stances"
import { STYLE_SCENES } from "./styles"
import { voyageGround } from "./voyage"

/**
 * Height is in grid units and has to match the one the drawing was made for, since its border is
 * fixed to it. The default width gives two pixels to the unit, the stance cards' 602 gives 1.75.
 */
const ground = (file: string, height: number, drawing: Drawing, width = 688): Picture => ({
  file: `assets/${file}`,
  width,
  view: [0, 0, 344, height],
  pens: GROUND_PENS,
  colours: 96,
  drawing,
})

/** The pictures under posters and cards that ship inside the app. */
export const GROUND_PICTURES: Picture[] = [
  ground("result-templates/spectrum-compass-scroll-template.png", 516, compassScroll()),
  ground("result-templates/spectrum-lantern-ticket-template.png", 516, lanternTicket()),
  ground("result-templates/spectrum-bridge-flags-template.png", 516, bridgeFlags()),
  ground("result-templates/spectrum-frequency-invite-template.png", 516, frequencyInvite()),
  ground("result-templates/shout-boost-template-v1.png", 516, shoutGround()),
  ground("result-templates/probe-daily-viruruz-v2-template.png", 548, probeGround()),
  ground("voyage-poster/voyage-ground.png", 548, voyageGround()),
  ...Object.entries(STYLE_SCENES).map(
    ([name, scene]): Picture => ({
      file: `assets/result-templates/${name}-template.png`,
      width: 688,
      view: [0, 0, 688, 1096],
      pens: POSTER,
      colours: 128,
      drawing: framed(scene().join("")),
    }),
  ),
  ...Object.entries(STANCE_PICTURES).map(([theme, draw]) =>
    ground(`stance-art/stance-art-${theme}.jpg`, 548, draw(), 602),
  ),
]
