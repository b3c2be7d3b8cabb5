const PURPLE = "#660874"
const RED = "#9b1e26"

/** The app's one palette, a ship's chart room: warm paper, ink and brass, with the two schools' colours as accents. */
export const MARITIME = {
  // Grounds
  paper: "#f8f1e5",
  paperSoft: "#fbf7ee",
  paperDeep: "#efe3cf",
  /** Below every screen, where no paper lies. */
  background: "#fafaf7",
  /** Cards and fields. */
  surface: "#ffffff",
  /** A card or field through which the paper shows. */
  veil: "rgba(255,252,245,0.72)",
  notice: "#fffdf8",
  picked: "rgba(240,213,139,0.34)",
  disabled: "rgba(117,107,94,0.1)",
  /** Until a picture has arrived. */
  pictureGround: "#e8e6df",
  /** Dims the screen behind a sheet. */
  scrim: "rgba(20,17,13,0.5)",

  // Texts
  ink: "#14110d",
  inkSoft: "#272118",
  nearBlack: "#0a0a0a",
  dim: "#756b5e",
  onDark: "#ffffff",
  onDarkWarm: "#fff7df",
  onDarkDim: "rgba(255,247,223,0.72)",

  // Lines
  line: "#d9c7aa",
  hairline: "rgba(117,83,35,0.18)",
  frame: "rgba(117,83,35,0.28)",
  frameOnDark: "rgba(240,213,139,0.28)",

  // Accents
  brass: "#c79a4a",
  brassDeep: "#755323",
  brassLight: "#f0d58b",
  purple: PURPLE,
  red: RED,
  vermilion: "#d63a2f",
  signal: "#ffe94d",

  // Outcomes: each reads as a text on paper and on its own soft ground.
  success: "#0f6e56",
  successSoft: "#e9f6f1",
  warning: "#6b4700",
  warningSoft: "#fdf0cf",
  danger: RED,
  dangerSoft: "#fbeceb",
  info: "#2a5f8f",
  infoSoft: "#eef4fb",
} as const

/** The schools' colours, by the names that the service knows. */
export const SCHOOL_TONE: ReadonlyMap<string, string> = new Map([
  ["zu", PURPLE],
  ["北大", RED],
])

/** Red, green and blue of a colour written "#rrggbb", from 0 to 255. */
export const channelsOf = (color: string): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16))

/** A colour written "#rrggbb", see-through. */
export function withAlpha(color: string, alpha: number): string {
  return `rgba(${channelsOf(color).join(",")},${alpha})`
}

export const GOLD = "#d6b46c"
export const goldA = (alpha: number) => withAlpha(GOLD, alpha)

/** The shadow of the panels; the elevation is what draws it on Android. */
export const maritimeShadow = (shadowOpacity = 0.16) => ({
  shadowColor: "#4b3216",
  shadowOffset: { width: 0, height: 8 },
  shadowOpacity,
  shadowRadius: 18,
  elevation: 5,
})
