// The parts of the persona poster, from its title down to its footer.

import { BRAND_PURPLE } from "@/shell/links/brand"
import { profileCallsign } from "../dimensionLines"
import { runsOf } from "../painters/geometry"
import { fittedPosterFontSize, measureOn } from "../posterText"
import type { ProfilePosterTexts } from "../profilePosterContent"
import {
  PROFILE_POSTER_LAYOUT as LAYOUT,
  PROFILE_POSTER_BRAND_REVERSE_INK,
  PROFILE_POSTER_BRAND_SIGNATURE,
  PROFILE_POSTER_RARITY_ACCENT,
  profilePosterOffsets,
  PROFILE_POSTER_TYPE as TYPE,
} from "../profilePosterLayout"
import {
  compactPosterTag,
  dedupePosterKicker,
  filledPosterTags,
  posterTitleFontSize,
  profilePosterBrandSegments,
  wrapPosterLines,
  wrapPosterWords,
} from "../profilePosterText"
import { splitPosterRarityBadge } from "../rarityTiers"
import type { PosterTarget, Run, Steps, TextStep } from "../scene"

const INK = {
  text: "#2a1d10",
  label: "#6d5b3f",
  brass: "#b28f4e",
  badge: "#faf2e0",
  tag: "#4a3620",
  serial: "#d9bb70",
  qrGround: "#ffffff",
  qrEdge: "#c8b183",
}

/** Latin words are long for their meaning, and in bold wider than the measure takes them: they get less `room`. */
const LATIN = {
  room: 0.92,
  titleMinSize: 10,
  subtitleMinSize: 9,
  quote: { size: 12.5, minSize: 10.5, lines: 2 },
}

type Look = Omit<TextStep, "kind" | "text" | "x" | "y">
/**
 * One signature for the parts, so that the scene can call them in a row with the same arguments. A
 * part that needs no `target` leaves it out.
 */
type Part = (texts: ProfilePosterTexts, target: PosterTarget) => Steps

const fitted = (text: string, width: number, type: { size: number; minSize: number }, lines = 1) =>
  fittedPosterFontSize(text, width, type.size, type.minSize, lines)

/** Only the vector drawing tracks its letters. */
const tracking = ({ painter }: PosterTarget, spacing: number) => (painter === "vector" ? spacing : 0)

/**
 * The text's y is one font size below the top of its box: a title of 26 in a box at 68 gets y 94.
 * `look` is spread last, so its weight replaces the 700.
 */
const inBox = (text: string, box: { x: number; top: number; width: number }, look: Look): TextStep => ({
  kind: "text",
  text,
  x: box.x,
  y: box.top + look.size,
  maxWidth: box.width,
  weight: 700,
  ...look,
})

/**
 * Here x and y are the middle of the text, not a corner. A limit on the width comes only from
 * `look`.
 */
const centred = (text: TextStep["text"], x: number, y: number, look: Look): TextStep => ({
  kind: "text",
  text,
  x,
  y,
  anchor: "middle",
  baseline: "middle",
  weight: 700,
  ...look,
})

/**
 * The size is chosen first, for two lines together, because the wrapping needs it: width / size is
 * how many units a line holds. Twenty Chinese characters keep 12.5, a line holds 11.04 units, and
 * the text parts into ten and ten.
 */
function fittedSubtitle(subtitle: string, isLatin: boolean | undefined) {
  const { width } = LAYOUT.subtitle
  const size = fitted(subtitle, width, TYPE.subtitle, 2)
  if (!isLatin) return { size, lines: wrapPosterLines(subtitle, width / size, 2) }
  const lines = wrapPosterWords(subtitle, (width * LATIN.room) / size)
  // Words break at a blank, so one line may be much longer than the other, and each is fitted
  // again on its own. A line of 22 Latin characters is 12.1 units wide: 126.96 / 12.1 gives 10.49.
  const sizes = lines.map((line) =>
    fitted(line, width * LATIN.room, { size, minSize: LATIN.subtitleMinSize }),
  )
  // Both lines take the smaller size, so that they look like one text.
  return { size: Math.min(size, ...sizes), lines }
}

export const headSteps: Part = ({ title, english, kicker, subtitle, isLatin }, target) => {
  // The rule runs at y 123 from x 42 to 146. Its diamond is a square drawn around the group's
  // origin at (94, 123), the middle of the rule, and turned there.
  const { rule } = LAYOUT
  // A Latin title shrinks smoothly, down to 10: twelve letters are 6.6 units, and 126.96 / 6.6
  // gives 19.24. A Chinese one has three fixed sizes.
  const titleSize = isLatin
    ? fitted(title, LAYOUT.title.width * LATIN.room, { ...TYPE.title, minSize: LATIN.titleMinSize })
    : posterTitleFontSize(title)
  // Replaced before it is fitted, so that the size belongs to the words that are shown.
  const shownKicker = dedupePosterKicker(kicker, subtitle)
  const { lines: subtitleLines, size: subtitleSize } = fittedSubtitle(subtitle, isLatin)
  return [
    inBox(title, LAYOUT.title, { size: titleSize, weight: 900, color: INK.text }),
    { kind: "path", d: `M ${rule.x} ${rule.top + 2} h ${rule.width}`, stroke: INK.brass, strokeWidth: 0.8 },
    {
      kind: "group",
      origin: [rule.x + rule.width / 2, rule.top + 2],
      turn: 45,
      steps: [{ kind: "rect", x: -2, y: -2, width: 4, height: 4, fill: INK.brass }],
    },
    inBox(english, LAYOUT.english, {
      face: "mono",
      size: fitted(english, LAYOUT.english.width, TYPE.english),
      weight: 800,
      spacing: tracking(target, TYPE.english.letterSpacing),
      color: INK.label,
    }),
    inBox(shownKicker, LAYOUT.kicker, {
      size: fitted(shownKicker, LAYOUT.kicker.width, TYPE.kicker),
      color: INK.label,
    }),
    ...subtitleLines.map((text, index) =>
      inBox(
        text,
        { ...LAYOUT.subtitle, top: LAYOUT.subtitle.top + index * TYPE.subtitle.lineHeight },
        { size: subtitleSize, color: INK.text },
      ),
    ),
  ]
}

function badgeValueRuns({ badgeValue, accent, isLatin }: ProfilePosterTexts, target: PosterTarget): Run[] {
  // This split serves English cards only, as in "12% match". A Chinese value must have the exact
  // form that `splitPosterRarityBadge` knows.
  const [metric = "", suffix = ""] = badgeValue.split(" ")
  const share = isLatin ? { metric, suffix } : splitPosterRarityBadge(badgeValue)
  // Reached only by Chinese cards, since the English branch gives an object even for an empty
  // value. The run names no size, which leaves it the 9 that `badgeSteps` sets for the whole text.
  if (!share) {
    const color = accent ?? PROFILE_POSTER_RARITY_ACCENT
    return [{ text: badgeValue, face: "mono", weight: 800, spacing: tracking(target, 0.35), color }]
  }
  const isVector = target.painter === "vector"
  return [
    { text: share.metric, face: "mono", size: TYPE.badgeMetric.size, weight: isVector ? 900 : 800 },
    { text: share.suffix, size: TYPE.badgeSuffix.size, weight: isVector ? 900 : 700, gap: 3 },
  ]
}

export const badgeSteps: Part = (texts, target) => {
  const { x, top: y, width, height, labelCenterY, valueCenterY } = LAYOUT.badge
  // Text may be 106 wide, which leaves 7 units to each side of the middle at 107.
  const [middle, maxWidth] = [x + width / 2, width - 14]
  return [
    { kind: "rect", x, y, width, height, radius: 4, fill: INK.badge, stroke: INK.brass, strokeWidth: 0.8 },
    centred(texts.badgeLabel, middle, labelCenterY, {
      size: TYPE.badgeLabel.size,
      color: INK.label,
      maxWidth,
    }),
    centred(badgeValueRuns(texts, target), middle, valueCenterY, {
      size: TYPE.badgeValue.size,
      color: PROFILE_POSTER_RARITY_ACCENT,
      maxWidth,
    }),
  ]
}

export const quoteSteps: Part = ({ dim, quote, isLatin }) => {
  const { x, top, width, maxHeight } = LAYOUT.quote
  const type = isLatin ? LATIN.quote : { ...TYPE.quote, lines: 3 }
  const size = fitted(quote, width, type, type.lines)
  // Wrapped by the size just fitted. Forty Chinese characters stay at 14, where a line holds 16.14
  // units; they need three lines, and the balanced wrap gives 13, 13 and 14.
  const lines = isLatin
    ? wrapPosterWords(quote, width / size)
    : wrapPosterLines(quote, width / size, type.lines)
  // Lines spread evenly around this middle, 434 without an offset: three stand at 412, 434 and
  // 456, two at 423 and 445. The line height stays 22 even when the size shrinks.
  const middle = top + profilePosterOffsets(dim).quoteTop + maxHeight / 2
  return lines.map((text, index) =>
    centred(text, x + width / 2, middle + (index - (lines.length - 1) / 2) * TYPE.quote.lineHeight, {
      size,
      color: INK.text,
      maxWidth: width,
    }),
  )
}

export const tagSteps: Part = ({ dim, tags, isLatin }) => {
  const { top, left, width, height, textOffsetY } = LAYOUT.tags
  const y = top + profilePosterOffsets(dim).tagsTop + height / 2 + textOffsetY
  const maxWidth = width - 6
  // Filled before they are shortened, so duplicates are found among the full tags. English tags
  // get no Chinese ones added.
  const shown = isLatin ? tags : filledPosterTags(tags).map(compactPosterTag)
  // The plaques set the count: a slot without a tag yields false instead of a step, and tags
  // beyond the fourth are not drawn.
  return left.map((x, slot) => {
    const tag = shown[slot]
    return (
      !!tag &&
      centred(tag, x + width / 2, y, { size: fitted(tag, maxWidth, TYPE.tag), color: INK.tag, maxWidth })
    )
  })
}

/**
 * The two schools' colours vanish on the dark band, so their letters stand on a chip of light. The rest of the line
 * hangs from the chip's two sides: the vector painter's widths are estimates, by which the chip would slip.
 */
function withSchoolsChip(brand: TextStep, target: PosterTarget): Steps {
  const runs = runsOf(brand)
  const first = runs.findIndex(({ color }) => color === BRAND_PURPLE)
  // A footer text other than the brand's signature has no purple run and stays one centred line.
  if (first < 0) return [brand]
  // The slice of two relies on "T" and "P" being neighbours in `wordmarkRuns`. In the signature
  // "Sil" comes before them, and the rest of the line after.
  const [before, schools, after] = [runs.slice(0, first), runs.slice(first, first + 2), runs.slice(first + 2)]
  // Run by run, because the sizes and faces differ within the line.
  const widthOf = (some: typeof runs) => some.reduce((sum, run) => sum + measureOn(target)(run.text, run), 0)
  // The chip's left edge. `brand.x` is the middle of the whole line, so half the total leads back
  // to its start. With widths of 12, 9 and 79 around a middle of 155, the chip begins at 155 - 50
  // + 12 = 117.
  const x = brand.x - widthOf(runs) / 2 + widthOf(before)
  const [width, height] = [widthOf(schools), brand.size + 1]
  // The chip comes first, or it would cover its letters. They keep the middle anchor of `brand`,
  // while the parts beside them are anchored to the chip's edges.
  return [
    { kind: "rect", x, y: brand.y - height / 2, width, height, radius: 1.5, fill: brand.color },
    { ...brand, text: before, x, anchor: "end" },
    { ...brand, text: schools, x: x + width / 2 },
    { ...brand, text: after, x: x + width, anchor: "start" },
  ]
}

export const footerSteps: Part = ({ dim, footerTitle, footerMeta }, target) => {
  const { titleX, titleTop, titleHeight, metaX, metaTop, metaHeight, textWidth } = LAYOUT.footer
  const titleY = titleTop + profilePosterOffsets(dim).footerTitleTop + titleHeight / 2
  // An empty `footerMeta` gives the signature too, not an empty line.
  const segments = profilePosterBrandSegments(footerMeta || PROFILE_POSTER_BRAND_SIGNATURE).map(
    ({ text, color, role }): Run =>
      role === "exclusive"
        ? { text, color, size: TYPE.footerExclusive.size, weight: 900 }
        : { text, color, face: "mono" },
  )
  const brand = centred(segments, metaX + textWidth / 2, metaTop + metaHeight / 2, {
    size: TYPE.footerMeta.size,
    spacing: tracking(target, TYPE.footerMeta.letterSpacing),
    color: PROFILE_POSTER_BRAND_REVERSE_INK,
  })
  return [
    centred(footerTitle || profileCallsign(dim), titleX + textWidth / 2, titleY, {
      size: TYPE.footerTitle.size,
      weight: 900,
      color: PROFILE_POSTER_BRAND_REVERSE_INK,
      maxWidth: textWidth,
    }),
    ...withSchoolsChip(brand, target),
  ]
}

/**
 * Centred on x 292 and up to 48 wide, it reaches from 268 to 316 and would run into the plate of
 * `qrCornerSteps`. `profilePosterScene` therefore drops the serial when it adds the code.
 */
export function serialStep(serial: string, target: PosterTarget): TextStep {
  const { serialX, serialTop, serialHeight } = LAYOUT.footer
  return centred(serial, serialX, serialTop + serialHeight / 2, {
    face: "mono",
    size: TYPE.footerSerial.size,
    weight: 800,
    spacing: tracking(target, TYPE.footerSerial.letterSpacing),
    color: INK.serial,
    maxWidth: 48,
  })
}

/**
 * The plate leaves 4 units of white around the code, which a scanner needs to find its edge. These
 * places are fixed: the scene adds the corner outside the group that `contentTop` moves.
 */
export const qrCornerSteps = (link: string): Steps => [
  {
    kind: "rect",
    x: 285,
    y: 499,
    width: 40,
    height: 40,
    radius: 4,
    fill: INK.qrGround,
    stroke: INK.qrEdge,
    strokeWidth: 0.8,
  },
  { kind: "qr", link, x: 289, y: 503, size: 32 },
]
