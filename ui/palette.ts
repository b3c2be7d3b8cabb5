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

/** The hairlines and washes of the panels and the top bar, and the text on their ink plates. */
export const ORNAMENT = {
  frame: "rgba(117,83,35,0.28)",
  frameOnInk: "rgba(240,213,139,0.28)",
  ruleOnInk: "rgba(240,213,139,0.7)",
  paperWash: "rgba(251,247,238,0.76)",
  textOnInk: "#fff7df",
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
