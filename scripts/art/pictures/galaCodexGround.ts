import { crests } from "../motifs/waves"
import { stroke } from "../pens"
import type { Picture } from "../render"
import { place, times } from "../svg"
import { curledCloud, flower, GALA } from "./galaBanner"

/** The guilloche of a boarding pass. Bold, since a card shows it at 8 %, and all over, since cards crop it. */
const swell = times(22, (row) =>
  stroke(crests([-20 - (row % 2) * 20, 10 + row * 24], 14, 40, 9), GALA.blue, 1.4),
)

export const GALA_CODEX_GROUND: Picture = {
  file: "assets/gala/codex-ground.webp",
  width: 600,
  view: [0, 0, 500, 500],
  ground: GALA.paper,
  drawing: [...swell, curledCloud([250, 40], 0.8), place({ x: 300, y: -10, scale: 0.5 }, flower)].join(""),
}
