/*
 * Describes the whole name card as a list of drawing steps, for a painter to carry out.
 * `drawNameCard` takes the card first and the drawing target later, and puts head, avatar, names,
 * sections and footer on top of one another in that order. The height comes from estimated widths,
 * while the target's own measuring is used only inside the sections. Positions count from the
 * card's corner; the margin around it is added once, by the outer group.
 */
import { cutToUnits, measureOn, wordmarkRuns } from "@/features/posters/posterText"
import type { DrawScene, Shape, Step, Steps } from "@/features/posters/scene"
import { BRAND_POSITION, BRAND_RED, BRAND_TAGLINE } from "@/shell/links/brand"
import { avatarImageUri, type ResolvedAvatar } from "@/ui/avatarValue"
import { MARITIME, withAlpha } from "@/ui/palette"
import { type Language, textsIn } from "@/ui/texts/pairs"
import type { CardContent } from "./cardContent"
import { CANVAS_WIDTH, cardHeight, NAMECARD } from "./cardMeasures"
import { cardSections } from "./cardSections"

/**
 * Chinese first, then English; `textsIn` picks by the card's language.
 */
const TEXTS = {
  position: [BRAND_POSITION, "AI-NATIVE ALUMNI NETWORK"],
  tagline: [BRAND_TAGLINE, "Surface what makes you rare"],
  scan: ["扫码加我 · 一起漾现", "SCAN TO CONNECT · LET CONNECTIONS SURFACE"],
} as const

const INK = MARITIME.nearBlack
const WHITE = "#ffffff"
const GREY = "#9a978d"
const HAIRLINE = { stroke: withAlpha(INK, 0.12), strokeWidth: 0.5 }
const AVATAR = { x: NAMECARD.inset, y: 96, width: 54, height: 54 }
/**
 * Starts 12 units right of the avatar (20 + 54 + 12) and ends at 324, the card's right inset.
 */
const BESIDE_AVATAR = { x: 86, maxWidth: 238, baseline: "middle" } as const
const ALIAS_UNITS = 19
const RIGHT = NAMECARD.width - NAMECARD.inset

export type NameCard = { content: CardContent; avatar: ResolvedAvatar; link: string; language: Language }

/**
 * Asks for the picture at the width in which the tile draws it, so other callers get the same
 * address as the card.
 */
export const cardAvatarUri = (avatar: ResolvedAvatar) => avatarImageUri(avatar, AVATAR.width)

/**
 * The code is drawn without a quiet zone of its own. The white tile gives it one: 64 units around
 * 56 leave 4 on each side.
 */
function head({ link, language }: NameCard): Steps {
  const { position } = textsIn(TEXTS, language)
  const line = { kind: "text", x: NAMECARD.inset, baseline: "middle" } as const
  return [
    { ...line, text: wordmarkRuns({ ink: INK, bar: "#bbb" }), y: 30, size: 19, weight: 700, color: INK },
    { ...line, text: position, y: 50, face: "mono", size: 10, spacing: 1.2, color: GREY },
    { kind: "path", d: `M ${NAMECARD.inset} 80 H ${RIGHT}`, ...HAIRLINE, stroke: withAlpha(INK, 0.1) },
    { kind: "rect", x: 261, y: 17, width: 64, height: 64, radius: 8, fill: WHITE, ...HAIRLINE },
    { kind: "qr", link, x: 265, y: 21, size: 56, dark: INK, light: WHITE, quietZone: 0 },
  ]
}

/**
 * Draws the picture if the avatar has one, with the glyph on its colour as the fallback; without a
 * picture the glyph is all there is.
 */
function avatarTile(avatar: ResolvedAvatar): Step {
  const { glyph, bg } = avatar.standIn ?? avatar
  const middle = { x: AVATAR.x + AVATAR.width / 2, y: AVATAR.y + AVATAR.height / 2 }
  const tile: Steps = [
    { kind: "rect", ...AVATAR, fill: bg },
    {
      kind: "text",
      text: glyph,
      ...middle,
      anchor: "middle",
      baseline: "middle",
      size: avatar.isEmoji ? 30 : 26,
      weight: 700,
      color: WHITE,
    },
  ]
  const source = cardAvatarUri(avatar)
  // The clip rounds the corners for picture and glyph tile alike, as neither has a radius.
  return {
    kind: "group",
    clip: { kind: "rect", ...AVATAR, radius: 10 },
    steps: source ? [{ kind: "picture", name: "avatar", source, ...AVATAR, otherwise: tile }] : tile,
  }
}

/**
 * Without aliases the second step is `false`, and the name keeps its place. Aliases are cut by
 * estimated units, since the monospaced line has spacing that adds to its width.
 */
const names = ({ name, aliases }: CardContent): Steps => [
  { kind: "text", text: name, ...BESIDE_AVATAR, y: 109, size: 22, weight: 700, color: INK },
  aliases !== "" && {
    kind: "text",
    text: cutToUnits(aliases, ALIAS_UNITS),
    ...BESIDE_AVATAR,
    y: 134,
    face: "mono",
    size: 10.5,
    spacing: 0.4,
    color: GREY,
  },
]

/**
 * Its steps count from the footer's top, so only `top` changes with the card's height.
 */
function footer(top: number, language: Language): Step {
  const { tagline, scan } = textsIn(TEXTS, language)
  const line = { kind: "text", x: NAMECARD.inset, baseline: "middle" } as const
  return {
    kind: "group",
    origin: [0, top],
    steps: [
      { kind: "rect", x: 0, y: 0, width: NAMECARD.width, height: NAMECARD.footer, fill: INK },
      { ...line, text: tagline, y: 19, size: 15, color: WHITE },
      { ...line, text: scan, y: 37, face: "mono", size: 8.5, spacing: 0.6, color: withAlpha(WHITE, 0.55) },
      { ...line, text: "→", x: RIGHT, y: 26, anchor: "end", face: "mono", size: 15, color: BRAND_RED },
    ],
  }
}

export const drawNameCard =
  (card: NameCard): DrawScene =>
  (target) => {
    const { content, language } = card
    // Taken once and used for outline, canvas, sections and footer, which have to agree on it.
    const height = cardHeight(content)
    const outline: Shape = {
      kind: "rect",
      x: 0,
      y: 0,
      width: NAMECARD.width,
      height,
      radius: NAMECARD.radius,
    }
    // An empty card of 252 units makes a canvas of 392 by 300, exported at three times that.
    const canvas = { width: CANVAS_WIDTH, height: height + 2 * NAMECARD.margin }
    // The footer comes last and so covers whatever reaches down to it.
    const face: Steps = [
      ...head(card),
      avatarTile(card.avatar),
      ...names(content),
      cardSections(content, height, language, measureOn(target)),
      footer(height - NAMECARD.footer, language),
    ]
    // Later steps cover earlier ones: background, two offset shadows, the card's surface, then its
    // face. The clip on the face gives the square footer the card's rounded corners.
    return {
      ...canvas,
      exportScale: 3,
      steps: [
        { kind: "rect", x: 0, y: 0, ...canvas, fill: MARITIME.background },
        {
          kind: "group",
          origin: [NAMECARD.margin, NAMECARD.margin],
          steps: [
            { ...outline, x: 3, y: 5, fill: withAlpha(INK, 0.08) },
            { ...outline, x: 1, y: 2, fill: withAlpha(INK, 0.04) },
            { ...outline, fill: "#faf8f2", ...HAIRLINE },
            { kind: "group", clip: outline, steps: face },
          ],
        },
      ],
    }
  }
