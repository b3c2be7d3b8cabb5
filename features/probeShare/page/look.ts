/*
 * Gathers the colours, text styles and button looks that the steps draw from. Styles and looks
 * take their colours from PAGE, so a change there reaches both.
 */
import { StyleSheet } from "react-native"
import type { ButtonLook } from "@/ui/Button"
import { FONT } from "@/ui/fonts"

/** The public page's own colours. */
export const PAGE = {
  paper: "#f1e7d8",
  ink: "#221a12",
  muted: "#6f5f47",
  gold: "#b6892f",
  deepGold: "#8a6a1f",
  paleGold: "#e6cf9a",
  palePurple: "#d3a2de",
  paleRed: "#f09a94",
  seal: "#9e1e2c",
  sealPressed: "#84121f",
  cream: "#fff8eb",
  brown: "#40301b",
}

/**
 * With as const, center stays a literal; widened to string it would not pass as a textAlign value
 * once spread below.
 */
const serif = { fontFamily: FONT.serif, textAlign: "center", color: PAGE.ink } as const

/**
 * red sets a colour and nothing else, so it goes after the style it tints, or on a text nested in
 * another, and leaves font and size alone.
 */
export const probeTextStyles = StyleSheet.create({
  headline: { ...serif, fontSize: 23, lineHeight: 34, fontWeight: "900" },
  lead: { ...serif, fontSize: 17, lineHeight: 26, fontWeight: "700" },
  body: { ...serif, fontSize: 15, lineHeight: 25 },
  note: { ...serif, flexShrink: 1, fontSize: 13, lineHeight: 20, color: PAGE.muted },
  label: { fontFamily: FONT.mono, textAlign: "center", fontSize: 12, lineHeight: 18, color: PAGE.muted },
  red: { color: PAGE.seal },
})

const buttonText = { fontFamily: FONT.serif, fontSize: 17, lineHeight: 24 }

/**
 * satisfies checks the looks against ButtonLook but keeps their exact names, so a misspelt one
 * does not compile. chosen is worn by a disabled button, and its empty disabled entry adds nothing
 * to the box and text given here.
 */
export const BUTTONS = {
  main: {
    box: { minHeight: 54, backgroundColor: PAGE.seal, borderColor: PAGE.gold },
    text: { ...buttonText, color: PAGE.cream },
    pressed: { backgroundColor: PAGE.sealPressed },
  },
  option: {
    box: { minHeight: 54, backgroundColor: PAGE.cream, borderColor: PAGE.gold, borderWidth: 1.5 },
    text: { ...buttonText, color: PAGE.ink },
    pressed: { backgroundColor: PAGE.paleGold },
  },
  // The deeper gold: cream can't be read on the lighter one.
  chosen: {
    box: { minHeight: 54, backgroundColor: PAGE.deepGold, borderColor: PAGE.deepGold },
    text: { ...buttonText, color: PAGE.cream },
    disabled: {},
  },
  link: {
    box: { paddingHorizontal: 0, borderWidth: 0 },
    text: { fontFamily: FONT.serif, fontSize: 12, color: PAGE.seal },
  },
} satisfies Record<string, ButtonLook>
