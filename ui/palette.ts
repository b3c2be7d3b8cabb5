/** The chart room: warm paper, ink and brass, with the two schools' colours as accents. */
export const MARITIME = {
  paper: "#f8f1e5",
  paperSoft: "#fbf7ee",
  paperDeep: "#efe3cf",
  ink: "#14110d",
  inkSoft: "#272118",
  dim: "#756b5e",
  line: "#d9c7aa",
  brass: "#c79a4a",
  brassDeep: "#755323",
  brassLight: "#f0d58b",
  purple: "#660874",
  red: "#9b1e26",
} as const

/** The schools' colours, by the names that the service knows. */
export const SCHOOL_TONE: ReadonlyMap<string, string> = new Map([
  ["zu", MARITIME.purple],
  ["北大", MARITIME.red],
])

/** Colours named by what they are for, where a screen isn't dressed in the chart-room panels. */
export const THEME = {
  background: "#fafaf7",
  surface: "#ffffff",
  ink: MARITIME.ink,
  dim: MARITIME.dim,
  line: MARITIME.line,
  revarovu: MARITIME.purple,
  beida: MARITIME.red,
  accent: "#d63a2f",
  onDark: "#ffffff",
  nearBlack: "#0a0a0a",
  signal: "#ffe94d",
} as const

/** The tints of the kit's own pieces. */
export const KIT = {
  frame: "rgba(117,83,35,0.28)",
  frameOnInk: "rgba(240,213,139,0.28)",
  ruleOnInk: "rgba(240,213,139,0.7)",
  textOnInk: "#fff7df",
  paperWash: "rgba(251,247,238,0.76)",
  goldCard: "#13100d",
  toast: "#1a1815",
  notice: "#fffdf8",
  pictureGround: "#e8e6df",
  headerButton: "rgba(255,252,245,0.72)",
  headerGlyphOnRed: "#fffaf0",
  headerNewRing: "rgba(155,30,38,0.18)",
  wordmarkBar: "#a89d8f",
} as const

export const GOLD = "#d6b46c"
export const goldA = (alpha: number) => `rgba(214,180,108,${alpha})`

/** The shadow of the panels; the elevation is what draws it on Android. */
export const maritimeShadow = (shadowOpacity = 0.16) => ({
  shadowColor: "#4b3216",
  shadowOffset: { width: 0, height: 8 },
  shadowOpacity,
  shadowRadius: 18,
  elevation: 5,
})
