// The gala looks like a printed banquet programme, apart from the app's maritime panels.

export const ZUR_BLUE = "#1B3FA0"
export const ZUR_BLUE_DEEP = "#14307A"
/** Only for "now". */
export const ZUR_RED = "#E4393C"
export const GOLD = "#C9A063"
export const GOLD_DIM = "rgba(201,160,99,0.30)"
export const PAPER = "#F2EDE4"
export const CARD = "#FBF7F0"
export const INK = "#1A2036"
export const DIM = "#5C6478"
/** Too pale for a text. */
export const FAINT = "#8B93A6"
export const LINE = "rgba(27,63,160,0.16)"

/** Red and gold, dark enough to be read on paper. */
export const RED_INK = "#BE2428"
export const GOLD_INK = "#7A5C17"

/** The corner ornament's tones, and tinted grounds. */
export const ARC = {
  blue: "rgba(27,63,160,0.10)",
  red: "rgba(228,57,60,0.09)",
  gold: "rgba(201,160,99,0.16)",
} as const

/** The ticket's own browns, shared by what stands around it and by the language switch. */
export const SEPIA = {
  gold: "#8a6a1f",
  rule: "rgba(138,106,31,0.28)",
  ink: "#221a12",
  muted: "#6f5f47",
  onGold: "#fff8eb",
} as const

/** The big screen. */
export const BROADCAST = {
  bg: "#07132F",
  panel: "#10224C",
  panelSoft: "#162B5A",
  paper: "#FBF7F0",
  ink: "#F7F1E7",
  muted: "#B8C2DA",
  line: "rgba(201,160,99,0.42)",
  blueGlow: "rgba(59,120,216,0.26)",
  redGlow: "rgba(228,57,60,0.18)",
} as const

/** From this window width on, things stand side by side and sheets in the middle. */
export const GALA_WIDE = 760

/** The box of a chosen option. */
export const CHOSEN = { borderColor: ZUR_BLUE, backgroundColor: "#EEF2FB" } as const
