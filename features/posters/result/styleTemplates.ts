/** The backgrounds of a result that names no test. They ship with the app. */
const STYLE_TEMPLATES = {
  voyage: require("@/assets/result-templates/voyage-map-template.png"),
  atlas: require("@/assets/result-templates/atlas-card-template.png"),
  medal: require("@/assets/result-templates/captain-medal-template.png"),
  night: require("@/assets/result-templates/night-voyage-template.png"),
  boarding: require("@/assets/result-templates/boarding-pass-template.png"),
  dossier: require("@/assets/result-templates/academic-dossier-template.png"),
}

type PosterStyle = keyof typeof STYLE_TEMPLATES
type StyleParams = { style?: string; theme?: string }

/**
 * `Object.hasOwn` looks at own keys only. With `in`, a style of "toString" from the address would
 * count as known, and the lookup would return a function instead of a picture.
 */
const isPosterStyle = (style: string): style is PosterStyle => Object.hasOwn(STYLE_TEMPLATES, style)

/**
 * A known style wins over the theme. An unknown style with the theme "pass" gives boarding, and
 * without a known theme either the result is atlas.
 */
function posterStyleOf({ style = "", theme }: StyleParams): PosterStyle {
  if (isPosterStyle(style)) return style
  if (theme === "pass") return "boarding"
  return theme === "fieldguide" ? "voyage" : "atlas"
}

export const styleTemplate = (params: StyleParams): number => STYLE_TEMPLATES[posterStyleOf(params)]
