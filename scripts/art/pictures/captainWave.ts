/*
 * Draws one frame of a greeting as a function of the moment in the loop, so the clip and its still
 * share one drawing. The captain is painted between two rows of waves that drift opposite ways,
 * and the porthole cuts all of it to a circle.
 */
import { type Clip, swing } from "../clip"
import { captain } from "../motifs/captain"
import { disc, drawn, flat, INK, inked, stroke, tube } from "../pens"
import type { Picture } from "../render"
import { type Drawing, onCircle, place, times, within } from "../svg"

/**
 * Two half arcs, since an SVG arc that ends where it began draws nothing.
 */
const GLASS = "M200 14A186 186 0 1 0 200 386A186 186 0 1 0 200 14Z"
const WAVE_LENGTH = 80
/** Open the paw, which is otherwise a fist. */
const FINGERS = [-36, -12, 12, 36, 78]
  .map((turn) => place({ turn }, tube("M0 -8V-30", INK.furLight, 9)))
  .join("")

/** A row of waves that has moved on by one wave when the loop ends. */
const swell = (y: number, drift: number, fill: string): Drawing =>
  place(
    { x: (drift - 1) * WAVE_LENGTH, y },
    inked(`M-80 0${"q40 30 80 0".repeat(8)}V200H-80Z`, fill, { class: "thin" }),
  )

/** The captain greets through a porthole, and winks once. */
function captainWaving(moment: number): Drawing {
  // One angle moves the paw round the elbow and turns the fingers, which keeps them in line.
  const tilt = -14 + 19 * swing(moment, 3)
  const figure = captain("deck-commander", {
    at: [226, 566 + 3 * swing(moment)],
    scale: 0.9,
    stance: "hidden",
    facing: -0.3,
    eyes: moment > 0.5 && moment < 0.68 ? "winking" : "open",
    lean: 4 + 3 * swing(moment),
    left: { paw: onCircle(78, tilt, [98, 288]), holds: place({ turn: tilt }, FINGERS) },
  })
  // The rim is stroked outside the clip, which would cut off its outer half. Brass of 14 over a
  // line of 22 leaves an edge of 4 on either side.
  return (
    within(
      GLASS,
      flat(GLASS, INK.paperDeep),
      disc(112, 150, 74, INK.brassLight),
      place({ x: 330, y: 170 + 4 * swing(moment, 2) }, drawn("M-14 0Q-6 -10 2 2Q10 -10 20 -2")),
      swell(262, -moment, INK.seaLight),
      figure,
      swell(346, moment, INK.sea),
    ) +
    stroke(GLASS, INK.line, 22) +
    stroke(GLASS, INK.brass, 14) +
    times(12, (index) => disc(...onCircle(186, index * 30, [200, 200]), 3, INK.brassDeep)).join("")
  )
}

export const CAPTAIN_STILL: Picture = {
  file: "assets/captain/wolf-wave.png",
  width: 400,
  drawing: captainWaving(0),
}

export const CAPTAIN_CLIP: Clip = {
  file: "assets/captain/captain-wave.mp4",
  width: 400,
  ground: INK.background,
  seconds: 3,
  frame: captainWaving,
}
