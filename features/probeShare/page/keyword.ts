/** The two universities, which a question shows in red and never breaks across lines. */
export const KEYWORD = "清北"

/** The text in pieces, each of which is the keyword or free of it. */
export const splitAtKeyword = (text: string): string[] =>
  text.split(new RegExp(`(${KEYWORD})`)).filter(Boolean)
