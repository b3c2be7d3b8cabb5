import { wholeCharacters } from "@/core/cutText"
import { fittedPosterFontSize, measureOn } from "@/features/posters/posterText"
import {
  PROFILE_POSTER_BRAND_REVERSE_INK,
  PROFILE_POSTER_BRAND_SIGNATURE,
} from "@/features/posters/profilePosterLayout"
import { profilePosterBrandSegments } from "@/features/posters/profilePosterText"
import type { MeasureText, PosterTarget, Run, Scene, Steps, TextStep } from "@/features/posters/scene"
import { galaTicketLink } from "../referral/ticketReferral"
import { squareSeal } from "./squareSeal"
import { GALA_TICKET_HEIGHT, GALA_TICKET_WIDTH } from "./ticketSize"

const GALA_SEAL_TEXT = "无问西东"

/** Holds the printed design and the stub's labels; `scripts/art/pictures/galaTicket.ts` draws it. */
const GALA_TICKET_PAPER = require("@/assets/gala/ticket-template-v6.png")

const COLORS = { ink: "#2a1d10", brown: "#6d5b3f", red: "#9b1e26", gold: "#a8842c", exclusive: "#8a5a1f" }
const MIDDLE = GALA_TICKET_WIDTH / 2
const NAME_WIDTH = 190
/** Of a name that is wider than its size allows for. The tilted seal reaches to within 95 of the middle. */
const WIDEST_NAME = 178

/** The brush face lacks these, or writes them so that their bearers would not know them. */
const BRUSH_EXCEPTIONS = new Set("偲姜柳煦燾祎玥劉")

export type TicketHolder = {
  holderName: string
  classLabel: string
  serial: string
  litSeq?: number | null
  /** Its text, not its key. */
  motto?: string | null
}

export function galaTicketScene(holder: TicketHolder, target: PosterTarget): Scene {
  const { holderName, classLabel, serial, litSeq, motto } = holder
  const size = { width: GALA_TICKET_WIDTH, height: GALA_TICKET_HEIGHT }
  return {
    ...size,
    steps: [
      { kind: "picture", source: GALA_TICKET_PAPER, x: 0, y: 0, ...size, fit: "stretch" },
      nameLine(holderName),
      ...(motto ? mottoLine(motto, measureOn(target)) : []),
      squareSeal({ x: 268, y: 360, size: 36, text: GALA_SEAL_TEXT }),
      stubValue(46, classLabel),
      stubValue(109, `NO.${serial.padStart(4, "0")}`),
      stubValue(171, litSeq && litSeq > 0 ? `第${litSeq}位` : "—", COLORS.red),
      stubValue(234, "08.28"),
      { kind: "qr", link: galaTicketLink(serial), x: 280, y: 494, size: 34 },
      {
        kind: "text",
        text: "扫码进专场",
        x: 297,
        y: 536,
        anchor: "middle",
        face: "mono",
        weight: 700,
        size: 6.5,
        color: COLORS.brown,
      },
      brandLine(),
    ],
  }
}

function nameLine(name: string): TextStep {
  const size = fittedPosterFontSize(name, NAME_WIDTH, 34, 22)
  const text = wholeCharacters(name).map(
    (character, index): Run => ({
      text: character,
      gap: index > 0 ? size * 0.06 : 0,
      ...(BRUSH_EXCEPTIONS.has(character) && { face: "serif", weight: 700, size: size * 0.86 }),
    }),
  )
  // Without the limit, a name that is too long even at the least size runs under the seal.
  return {
    kind: "text",
    text,
    x: MIDDLE,
    y: 396,
    anchor: "middle",
    face: "calligraphy",
    size,
    color: COLORS.ink,
    maxWidth: WIDEST_NAME,
  }
}

function mottoLine(text: string, measure: MeasureText): Steps {
  const font = { size: 15 }
  const reach = measure(text, font) / 2 + 9
  return [
    { kind: "text", text, x: MIDDLE, y: 432, anchor: "middle", ...font, color: COLORS.brown },
    {
      kind: "path",
      d: `M${MIDDLE - reach} 427h-17M${MIDDLE + reach} 427h17`,
      stroke: COLORS.gold,
      strokeWidth: 0.9,
      opacity: 0.6,
    },
  ]
}

/** Chinese characters look larger than digits of their size, so they are set a little smaller. */
function stubValue(x: number, value: string, color = COLORS.ink): TextStep {
  const text = value
    .split(/([\u4e00-\u9fff]+)/)
    .map((run, index) => ({ text: run, size: index % 2 ? 10 : 10.5 }))
  return { kind: "text", text, x, y: 518, anchor: "middle", size: 10.5, color }
}

function brandLine(): TextStep {
  const text = profilePosterBrandSegments(PROFILE_POSTER_BRAND_SIGNATURE).map(
    ({ text, color, role }): Run =>
      role === "exclusive"
        ? { text, face: "serif", weight: 900, size: 8.5, color: COLORS.exclusive }
        : { text, color: color === PROFILE_POSTER_BRAND_REVERSE_INK ? COLORS.ink : color },
  )
  return {
    kind: "text",
    text,
    x: MIDDLE,
    y: 536,
    anchor: "middle",
    face: "mono",
    weight: 700,
    size: 9.5,
    color: COLORS.ink,
  }
}
