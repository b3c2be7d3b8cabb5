/** The font families by role: titles and running text, small labels and numbers, rare display lines. */
export const FONT = {
  serif: "NotoSerifSC",
  mono: "JetBrainsMono",
  calligraphy: "MaShanZheng",
} as const
