import { anchor } from "../motifs/anchor"
import { sailingBoat } from "../motifs/boat"
import { windStar } from "../motifs/compass"
import { PLATE_PENS, plate } from "../motifs/plate"
import { crests } from "../motifs/waves"
import { disc, drawn, INK } from "../pens"
import type { Picture } from "../render"
import { type Drawing, place } from "../svg"

// Ten units to a point. A pin is stretched to between 73 and 118 points, so the emblem ends well before the text,
// which begins at 24.
const WIDTH = 840
const HEIGHT = 300
const EMBLEM = { x: 122, y: 150 }

const boss = (colour: string, ...emblem: Drawing[]) =>
  place(EMBLEM, disc(0, 0, 98, INK.brass, "ink"), disc(0, 0, 78, colour, "thin"), ...emblem)

const pinPlate = (name: string, rim: string, face: string, emblem: Drawing): Picture => ({
  file: `assets/pins/${name}-base.png`,
  width: 336,
  view: [0, 0, WIDTH, HEIGHT],
  pens: PLATE_PENS,
  colours: 32,
  drawing: plate({ left: 60, right: WIDTH - 8, top: 26, bottom: HEIGHT - 26, rim, face }) + emblem,
})

export const PIN_PLATES: Picture[] = [
  pinPlate(
    "member",
    INK.brass,
    INK.brassLight,
    boss(INK.ink, windStar({ radius: 72, inner: 24, light: INK.brassLight, dark: INK.brass })),
  ),
  pinPlate(
    "voyage",
    INK.seaLight,
    INK.white,
    boss(
      INK.sea,
      place({ y: 26, scale: 0.95 }, sailingBoat(INK.ochre)),
      drawn(crests([-45, 54], 3, 30, 14), "thin", { style: `stroke:${INK.white}` }),
    ),
  ),
  pinPlate(
    "rank",
    INK.brass,
    INK.paper,
    boss(INK.red, place({ y: -2, scale: 3 }, anchor(INK.brassLight, 4.5))),
  ),
]
