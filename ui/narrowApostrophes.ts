import { createElement, type ReactNode } from "react"
import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native"
import { FONT } from "./fonts"

const APOSTROPHE = "’"
const AFTER_A_LATIN_LETTER = /[a-z]’/i
const LATIN_SERIF = { fontFamily: "Times New Roman" }

/** The Chinese serif draws "’" as wide as a character, which tears "today’s" apart: a Latin face lends its own. */
export function withNarrowApostrophes(words: ReactNode, look: StyleProp<TextStyle>): ReactNode {
  if (typeof words !== "string" || !AFTER_A_LATIN_LETTER.test(words)) return words
  if (StyleSheet.flatten(look)?.fontFamily !== FONT.serif) return words
  return words
    .split(/(’)/)
    .map((piece, key) =>
      piece === APOSTROPHE ? createElement(Text, { key, style: LATIN_SERIF }, piece) : piece,
    )
}
