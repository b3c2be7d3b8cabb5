import { anchor } from "../motifs/anchor"
import { sailingBoat } from "../motifs/boat"
import { windStar } from "../motifs/compass"
import { PLATE_PENS, plate } from "../motifs/plate"
import { crests } from "../motifs/waves"
import { drawn, INK, inked } from "../pens"
import type { Picture } from "../render"
import { type Drawing, place } from "../svg"

// Ten units to a point. A pin is stretched to between 73 and 118 points with its text from 24 on, so the emblem
// keeps to the first fifth, on a field that looks right at any width.
const WIDTH = 980
const HEIGHT = 300

const field = (colour: string, ...emblem: Drawing[]) =>
  inked("M42 26H190V274H42L8 240V60Z", colour) + place({ x: 100, y: 150 }, ...emblem)

const pinPlate = (name: string, rim: string, face: string, emblem: Drawing): Picture => ({
  file: `assets/pins/${name}-base.png`,
  width: 392,
  view: [0, 0, WIDTH, HEIGHT],
  pens: PLATE_PENS,
  colours: 32,
  drawing: plate({ left: 8, right: WIDTH - 8, top: 26, bottom: HEIGHT - 26, rim, face }) + emblem,
})

export const PIN_PLATES: Picture[] = [
  pinPlate(
    "member",
    INK.brass,
    INK.brassLight,
    field(INK.ink, windStar({ radius: 82, inner: 28, light: INK.brassLight, dark: INK.brass })),
  ),
  pinPlate(
    "voyage",
    INK.seaLight,
    INK.white,
    field(
      INK.sea,
      place({ y: 36, scale: 1.35 }, sailingBoat(INK.ochre)),
      drawn(crests([-60, 80], 3, 40, 18), "thin", { style: `stroke:${INK.white}` }),
    ),
  ),
  pinPlate(
    "rank",
    INK.brass,
    INK.paper,
    field(INK.red, place({ y: -2, scale: 4.2 }, anchor(INK.brassLight, 4))),
  ),
]
