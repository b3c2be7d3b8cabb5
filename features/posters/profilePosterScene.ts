// The poster of one persona result. The exported picture, the result's preview and every card of the atlas are this.

import type { ProfilePosterTexts } from "./profilePosterContent"
import {
  PROFILE_POSTER_EXPORT_SCALE,
  PROFILE_POSTER_HEIGHT,
  PROFILE_POSTER_WIDTH,
  profilePosterOffsets,
} from "./profilePosterLayout"
import {
  badgeSteps,
  footerSteps,
  headSteps,
  qrCornerSteps,
  quoteSteps,
  serialStep,
  tagSteps,
} from "./result/profilePosterSteps"
import type { PictureSource, PosterTarget, Scene, Steps } from "./scene"

const GRID = { x: 0, y: 0, width: PROFILE_POSTER_WIDTH, height: PROFILE_POSTER_HEIGHT }
const CORNER_RADIUS = 24
const FRAME_INK = "#17120d"

const onGrid = (steps: Steps): Scene => ({
  width: GRID.width,
  height: GRID.height,
  exportScale: PROFILE_POSTER_EXPORT_SCALE,
  steps,
})

const textSteps = (texts: ProfilePosterTexts, target: PosterTarget): Steps => [
  {
    kind: "group",
    origin: [0, profilePosterOffsets(texts.dim).contentTop],
    steps: [
      ...[headSteps, badgeSteps, quoteSteps, tagSteps, footerSteps].flatMap((part) => part(texts, target)),
      !!texts.footerSerial && serialStep(texts.footerSerial, target),
    ],
  },
]

/** The texts alone, to lay over a background that is shown by other means. */
export const profilePosterTextScene = (texts: ProfilePosterTexts, target: PosterTarget): Scene =>
  onGrid(textSteps(texts, target))

/** The whole poster, with `link` in its QR code. The phone's has round corners and a frame. */
export function profilePosterScene(
  { texts, background, link }: { texts: ProfilePosterTexts; background: PictureSource; link: string },
  target: PosterTarget,
): Scene {
  const steps: Steps = [
    { kind: "picture", source: background, fit: "contain", ...GRID },
    ...textSteps({ ...texts, footerSerial: undefined }, target),
    ...qrCornerSteps(link),
  ]
  if (target.painter === "canvas") return onGrid(steps)
  const frame = { x: 0.5, y: 0.5, width: GRID.width - 1, height: GRID.height - 1 }
  return onGrid([
    { kind: "group", clip: { kind: "rect", radius: CORNER_RADIUS, ...GRID }, steps },
    { kind: "rect", ...frame, radius: CORNER_RADIUS, stroke: FRAME_INK, strokeWidth: 1, opacity: 0.2 },
  ])
}
