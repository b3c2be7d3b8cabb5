import { Children, createElement, type ReactNode } from "react"
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  Platform,
  StyleSheet,
  type TextStyle,
} from "react-native"
import { FONT } from "./fonts"
import { MARITIME } from "./palette"
import { useEnlarged } from "./textScale"

export const TEXT_VARIANTS = StyleSheet.create({
  /** The name of a page, in its hero. */
  display: { fontFamily: FONT.serif, fontSize: 28, lineHeight: 38, fontWeight: "900" },
  /** Of a panel, sheet or empty page. */
  title: { fontFamily: FONT.serif, fontSize: 20, lineHeight: 28, fontWeight: "900" },
  /** Of a card or row. */
  heading: { fontFamily: FONT.serif, fontSize: 16, lineHeight: 24, fontWeight: "700" },
  /** What is read at length, such as a message. */
  reading: { fontSize: 15, lineHeight: 24 },
  body: { fontSize: 14, lineHeight: 22 },
  small: { fontSize: 13, lineHeight: 20 },
  caption: { fontSize: 12, lineHeight: 18 },
  /** Times, counts and other facts beside a text. */
  meta: { fontFamily: FONT.mono, fontSize: 11, lineHeight: 17 },
  /** The spaced line above a title. */
  kicker: { fontFamily: FONT.mono, fontSize: 10, lineHeight: 15, letterSpacing: 1.5 },
})

const TONES = StyleSheet.create({
  ink: { color: MARITIME.ink },
  soft: { color: MARITIME.inkSoft },
  dim: { color: MARITIME.dim },
  brass: { color: MARITIME.brassDeep },
  success: { color: MARITIME.success },
  warning: { color: MARITIME.warning },
  danger: { color: MARITIME.danger },
  onDark: { color: MARITIME.onDarkWarm },
  onDarkDim: { color: MARITIME.onDarkDim },
  gold: { color: MARITIME.brassLight },
})

const styles = StyleSheet.create({ bold: { fontWeight: "700" }, centered: { textAlign: "center" } })

const NO_SYSTEM_SIZE = { allowFontScaling: false, maxFontSizeMultiplier: 1 }

const IS_BROWSER = Platform.OS === "web"

const LATIN_SERIF = { fontFamily: IS_BROWSER ? "Times New Roman" : "serif" }

/** The Chinese serif draws "’" as wide as a character, which tears "today’s" apart: a Latin face lends its own. */
function withNarrowApostrophes(words: ReactNode, look: NativeTextProps["style"]): ReactNode {
  if (typeof words !== "string" || !/[a-z]’/i.test(words)) return words
  if (StyleSheet.flatten(look)?.fontFamily !== FONT.serif) return words
  return words
    .split(/(’)/)
    .map((piece, key) =>
      piece === "’" ? createElement(NativeText, { key, style: LATIN_SERIF }, piece) : piece,
    )
}

const HAN = /[\u3400-\u9fff]/

/** By how much of its size a text's blanks are narrowed: the half of what a character of the mono face takes. */
const NARROWING = 0.3

const isWords = (child: ReactNode) => typeof child === "string" || typeof child === "number"

/**
 * Joins neighbouring words into one string, and gives them an element of their own beside another one: React
 * fails on text nodes that a browser has replaced to translate the page. A phone translates nothing, and
 * there an inner element would follow the phone's text size where the outer one doesn't.
 */
function inOwnElements(children: ReactNode): ReactNode {
  if (!IS_BROWSER || !Array.isArray(children)) return children
  const pieces: ReactNode[] = []
  for (const child of Children.toArray(children)) {
    const last = pieces.at(-1)
    if (isWords(child) && isWords(last)) pieces[pieces.length - 1] = `${last}${child}`
    else pieces.push(child)
  }
  if (pieces.length === 1 && isWords(pieces[0])) return pieces[0]
  return pieces.map((piece, key) => (isWords(piece) ? createElement(NativeText, { key }, piece) : piece))
}

/** The mono face has no Chinese, and among a fallback's characters its wide blanks tear "28 分钟前" apart. */
function hasWideBlanks(children: ReactNode, look: NativeTextProps["style"]): boolean {
  const words = Array.isArray(children) ? Children.toArray(children).filter(isWords).join("") : children
  if (typeof words !== "string" || !words.includes(" ") || !HAN.test(words)) return false
  return StyleSheet.flatten(look)?.fontFamily === FONT.mono
}

/** For a browser. The text itself stays as it is written, to be found, copied and read aloud. */
const NARROW_BLANKS = { wordSpacing: `-${NARROWING}em` } as TextStyle

/** For a phone, which has no `wordSpacing`: each blank gets a letter spacing of its own. */
function withNarrowBlanks(children: ReactNode, { style, ...scaling }: NativeTextProps): ReactNode {
  const { fontSize = 14, letterSpacing = 0 } = StyleSheet.flatten(style) ?? {}
  const blank = { ...scaling, style: { letterSpacing: letterSpacing - fontSize * NARROWING } }
  return Children.toArray(children).flatMap((child, place) => {
    if (typeof child !== "string") return child
    return child
      .split(/( +)/)
      .map((piece, part) =>
        piece.startsWith(" ")
          ? createElement(NativeText, { ...blank, key: `${place} ${part}` }, piece)
          : piece,
      )
  })
}

type TextVariant = keyof typeof TEXT_VARIANTS

/** A heading's level in the page where it names none, by its size. */
const headingLevel = (variant: TextVariant | undefined) => {
  // The title of a page's header has no variant, since it brings its own look.
  if (!variant || variant === "display") return 1
  return variant === "heading" ? 3 : 2
}

export type TextTone = keyof typeof TONES

export type TextProps = NativeTextProps & {
  /** A heading's level; without it, the one that goes with its size. */
  "aria-level"?: number
  /** Without one, a text takes the look of the text around it, or that of its `style`. */
  variant?: TextVariant
  /** Without one, a text with a variant is ink. */
  tone?: TextTone
  bold?: boolean
  centered?: boolean
  /** Follows the size chosen in the app but not the phone's own on top of it: for a text on a plate of fixed size. */
  appSizeOnly?: boolean
}

/**
 * The app's text element, in the size that the member has chosen. Where `allowFontScaling` is false, a text is part
 * of a drawing and keeps its size, as it does under the phone's own setting.
 */
export function Text({
  variant,
  tone = variant && "ink",
  bold,
  centered,
  appSizeOnly,
  style,
  children,
  ...props
}: TextProps) {
  const look = [
    variant && TEXT_VARIANTS[variant],
    tone && TONES[tone],
    bold && styles.bold,
    centered && styles.centered,
    style,
  ]
  const enlarged = useEnlarged(look)
  const size = props.allowFontScaling === false ? look : enlarged
  const isTorn = hasWideBlanks(children, look)
  const { allowFontScaling, maxFontSizeMultiplier } = appSizeOnly ? NO_SYSTEM_SIZE : props
  return (
    <NativeText
      {...props}
      {...(props.role === "heading" && { "aria-level": props["aria-level"] ?? headingLevel(variant) })}
      {...(appSizeOnly && NO_SYSTEM_SIZE)}
      style={isTorn && IS_BROWSER ? [size, NARROW_BLANKS] : size}
    >
      {isTorn && !IS_BROWSER
        ? withNarrowBlanks(children, { style: size, allowFontScaling, maxFontSizeMultiplier })
        : inOwnElements(withNarrowApostrophes(children, look))}
    </NativeText>
  )
}
