/*
 * Describes the report's poster as a list of drawing steps for a given report and link.
 * reportScene joins the parts in order, with the full-size ground first and the QR code last. A
 * part with nothing to show returns an empty list and leaves its place blank, since positions are
 * fixed numbers and don't flow from one part to the next.
 */
import { type CharacterWeights, cutToUnits, posterTextUnits } from "@/features/posters/posterText"
import { PROFILE_POSTER_HEIGHT, PROFILE_POSTER_WIDTH } from "@/features/posters/profilePosterLayout"
import type { Scene, Step, Steps } from "@/features/posters/scene"
import { BRAND } from "@/shell/links/brand"
import { expeditionReportPresentation } from "../rules/report"
import { campusLabel, campusTone, modeShort } from "../rules/vocabulary"
import type { ExpeditionReport } from "./expeditionReport"
import { posterStats, reportMedal, reportTitle } from "./reportWords"

/**
 * Resizing the profile poster moves the ground and the campus strip, but not the frame or the
 * text, which have coordinates of their own.
 */
export const REPORT_POSTER_SIZE = { width: PROFILE_POSTER_WIDTH * 2, height: PROFILE_POSTER_HEIGHT * 2 }

export const REPORT_COLORS = {
  ground: "#12100c",
  gold: "#e7c56b",
  frame: "rgba(231,197,107,0.72)",
  faintRule: "rgba(231,197,107,0.28)",
  second: "rgba(247,239,220,0.9)",
  faint: "rgba(247,239,220,0.6)",
  bright: "#fff7df",
  stamp: "#7fe3c0",
  onMedal: "#3a2c10",
  plate: "#ffffff",
}

/**
 * The edges of the text column, 560 wide: headings and labels start at the left one, the figures
 * end at the right one.
 */
const LEFT = 64
const RIGHT = 624
/** Fourteen characters and the ellipsis. */
const TITLE = { size: 72, units: 15 }

/** On the generous side: the phone's painter can't squeeze a line that turns out wider. */
const HEAVY_SERIF: CharacterWeights = [
  [/[MWmw@%]/, 1.12],
  [/[A-Z&]/, 0.86],
  [/[ -~]/, 0.68],
  [/\p{Extended_Pictographic}/u, 1.25],
]

/**
 * The common parts of text steps. A step has to spread them first and then set its own fields, or
 * its colour or position would be overwritten.
 */
const HEAVY = { kind: "text", x: LEFT, weight: 900, color: REPORT_COLORS.bright } as const
const MONO = { kind: "text", x: LEFT, face: "mono", color: REPORT_COLORS.gold } as const

const rule = (y: number, stroke = REPORT_COLORS.frame): Step => ({
  kind: "path",
  d: `M ${LEFT} ${y} L ${RIGHT} ${y}`,
  stroke,
  strokeWidth: 1,
})

function heading(report: ExpeditionReport): Steps {
  const kind = report.organizer ? "主理人战报" : `${modeShort(report.mode)}挑战`
  const reportLine = `FIELD REPORT · ${expeditionReportPresentation(report).title}`
  const title = cutToUnits(reportTitle(report), TITLE.units)
  // Shrinks a title that is too wide at full size. A title of 10 units gives 560 / 10 = 56; one of
  // 5 units would give 112 and is held to 72.
  const size = Math.min(TITLE.size, Math.floor((RIGHT - LEFT) / posterTextUnits(title, HEAVY_SERIF)))
  return [
    { ...MONO, text: `${campusLabel(report.campus)} · ${kind}`, y: 132, size: 22, spacing: 3 },
    { ...MONO, text: reportLine, y: 166, size: 26, spacing: 6, color: REPORT_COLORS.second },
    { ...HEAVY, text: title, y: 276, size, maxWidth: RIGHT - LEFT },
  ]
}

function stamp(report: ExpeditionReport): Steps {
  const text = expeditionReportPresentation(report).stamp
  // A player who did not clear the game has no stamp, so the box must go too.
  if (!text) return []
  const color = REPORT_COLORS.stamp
  // The text is anchored at the middle of the box: 64 + 168 / 2 = 148.
  return [
    { kind: "rect", x: LEFT, y: 312, width: 168, height: 54, radius: 10, stroke: color, strokeWidth: 2 },
    { ...HEAVY, text, x: 148, y: 348, size: 30, anchor: "middle", color },
  ]
}

function medal(report: ExpeditionReport): Steps {
  const won = reportMedal(report)
  // Nothing is drawn for a host, or for a rank outside the first three.
  if (!won) return []
  // Low enough to clear a title that fills its line.
  const [x, y] = [568, 350]
  // Spread after HEAVY or MONO, so that it replaces their left edge and their colour.
  const engraved = { x, anchor: "middle", color: REPORT_COLORS.onMedal } as const
  // The medal ends at the column's right edge, 568 + 56 = 624.
  return [
    { kind: "ellipse", cx: x, cy: y, rx: 56, fill: won.color, stroke: won.ring, strokeWidth: 4 },
    { ...HEAVY, ...engraved, text: won.tier, y: y + 4, size: 54 },
    { ...MONO, ...engraved, text: won.label, y: y + 31, size: 19, spacing: 1 },
  ]
}

const stats = (report: ExpeditionReport): Steps =>
  posterStats(report).flatMap(({ label, value }, row): Steps => {
    // The row number counts the rows that are left, so an absent value makes no gap. Four rows
    // stand at 490, 586, 682 and 778, with the last line at 804; a fifth, at 874, would cross the
    // rule at 860.
    const y = 490 + 96 * row
    return [
      { ...MONO, text: label, y, size: 24, spacing: 2 },
      { ...HEAVY, text: value, x: RIGHT, y, size: 40, anchor: "end" },
      rule(y + 26, REPORT_COLORS.faintRule),
    ]
  })

/**
 * The code is 128 wide on a plate of 140, which leaves 6 of white on each side. The plate has to
 * come before the code in the list, or it would cover it.
 */
const invitation = (link: string): Steps => [
  { ...HEAVY, text: BRAND, y: 920, size: 30 },
  { ...MONO, text: "扫码进来 · 一起玩下一局", y: 964, size: 22, spacing: 1 },
  {
    ...MONO,
    text: "清北校园体验平台 · 下楼就能玩一局",
    y: 1000,
    size: 18,
    spacing: 1,
    color: REPORT_COLORS.faint,
  },
  { kind: "rect", x: 492, y: 886, width: 140, height: 140, radius: 12, fill: REPORT_COLORS.plate },
  { kind: "qr", link, x: 498, y: 892, size: 128, dark: REPORT_COLORS.ground },
]

/** The report's poster, with the member's invitation in its QR code. */
export const reportScene = (report: ExpeditionReport, link: string): Scene => ({
  ...REPORT_POSTER_SIZE,
  exportScale: 1,
  steps: [
    { kind: "rect", x: 0, y: 0, ...REPORT_POSTER_SIZE, fill: REPORT_COLORS.ground },
    {
      kind: "rect",
      x: 0,
      y: 0,
      width: REPORT_POSTER_SIZE.width,
      height: 12,
      fill: campusTone(report.campus),
    },
    {
      kind: "rect",
      x: 28,
      y: 40,
      width: 632,
      height: 1016,
      radius: 18,
      stroke: REPORT_COLORS.frame,
      strokeWidth: 2,
    },
    ...heading(report),
    ...stamp(report),
    ...medal(report),
    rule(420),
    ...stats(report),
    rule(860),
    ...invitation(link),
  ],
})
