/*
 * Lays out the cave, the captain with his stethoscope, and the two voices at equal height on
 * either side of him. The cave's depth comes from five ovals that shrink by 92 and 88 while their
 * colours lighten; drawn the other way round, the largest would hide the rest. The heartbeat in
 * the pool uses relative steps of -14, 28, -34 and 20, which add up to 0, so the line returns to
 * its level.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { heart, PINK } from "../../motifs/emblems"
import { speech } from "../../motifs/props"
import { ICE, slope } from "../../motifs/settings"
import { cloud, glow } from "../../motifs/sky"
import { box, flat, INK, inked, oval, stroke } from "../../pens"
import { el, mirrored, place, times } from "../../svg"

/**
 * Teeth are 40 wide, and their lengths look random but come from the index, so the drawing is the
 * same on each run. Tips lie between y 70 and 139: tooth 1 reaches 70 + 37 = 107, and tooth 2
 * wraps round to 70 + 74 % 70 = 74.
 */
const icicles = () =>
  flat(
    `M-10 -10${times(18, (tooth) => `L${tooth * 40} 24L${tooth * 40 + 20} ${70 + ((tooth * 37) % 70)}`).join("")}L720 -10Z`,
    "#8fc4d6",
    { class: "thin" },
  )

/**
 * Grows from y 756 and turns about its foot. The darker half is inset by 1 at the side and 2 at
 * the tip, which leaves the outline beneath it visible.
 */
const crystal = (x: number, height: number, turn: number) =>
  place(
    { x, y: 756, turn },
    inked(`M-18 0V${-height}L0 ${-height - 28}L18 ${-height}V0Z`, "#a9dbe6", { class: "thin" }),
    flat(`M0 0V${-height - 26}L17 ${-height}V0Z`, "#62a5c4"),
  )

const kindVoice = () =>
  cloud([0, 12], 0.55) +
  penguin([0, -8], { scale: 0.62, wing: 110 }) +
  el("ellipse", { cy: -88, rx: 18, ry: 5, fill: "none", stroke: INK.brassLight, "stroke-width": 4 })

/**
 * The horns are drawn before the penguin, so its head covers their roots. The flip turns it the
 * opposite way from the kind voice.
 */
const harshVoice = () =>
  cloud([0, 12], 0.55, "#8d6fa8") +
  mirrored(inked("M6 -74L22 -94L18 -66Z", INK.red, { class: "thin" })) +
  penguin([0, -8], { scale: 0.62, flip: true, wing: -100, scarf: INK.red })

/** Alone in an ice cave with a stethoscope on his own heart, and a voice at either ear. */
export const innervoiceScene = () => [
  box(0, 0, 688, 820, "#14304a"),
  ...["#1b4160", "#245678", "#317092", "#4a8fab", "#79b5c6"].map((colour, ring) =>
    oval(530, 520, 560 - ring * 92, 580 - ring * 88, colour),
  ),
  icicles(),
  slope([690, 676, 694, 684], "#b9dae3", "thin"),
  oval(250, 728, 140, 26, "#317092", "thin"),
  stroke("M140 728h56l12 -14l14 28l16 -34l12 20h110", INK.white, 3),
  crystal(40, 120, -10),
  crystal(76, 70, 14),
  crystal(14, 50, -24),
  crystal(668, 90, 10),
  inked("M450 760L462 676H622L636 760Z", ICE.shade),
  captain("emotional-medic", {
    at: [540, 752],
    stance: "sitting",
    eyes: "smiling",
    facing: -0.1,
    before:
      stroke(
        "M478 470C470 540 520 540 520 590C520 620 560 610 562 572M602 470C606 520 530 540 520 570",
        INK.seaDeep,
        5,
      ) +
      glow([562, 566], 50, PINK) +
      place({ x: 562, y: 566, scale: 0.9 }, heart()),
    left: { paw: [462, 640] },
    right: { paw: [592, 590] },
  }),
  place({ x: 440, y: 340 }, kindVoice()),
  place({ x: 634, y: 340 }, harshVoice()),
  place({ x: 462, y: 236 }, speech(place({ scale: 0.6 }, heart()))),
  place({ x: 610, y: 232 }, speech(stroke("M-12 -13V3M-12 12v.1M12 -13V3M12 12v.1", INK.red, 6))),
]
