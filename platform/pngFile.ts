export const PNG_PREFIX = "data:image/png;base64,"

export const base64Of = (png: string): string => png.slice(png.indexOf(",") + 1)

let filesSoFar = 0

/** Numbered, so that two exports side by side never share a file. */
export const temporaryPngName = (name: string): string => `${name.replace(/[^\w-]/g, "")}-${++filesSoFar}.png`

/** The member reads this one, so it keeps every script; only separators and what file systems refuse go. */
export const downloadedPngName = (name: string): string =>
  `${name.replace(/[\p{Cc}/\\:*?"<>|]/gu, "").replace(/^[.\s]+/, "") || "siltpath"}.png`
