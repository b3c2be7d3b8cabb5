/** A text cut around its `<b>` runs. No other markup means anything. */
export const boldRuns = (html: string): { text: string; isBold: boolean }[] =>
  html
    .split(/<b>([^<]*)<\/b>/)
    .map((text, index) => ({ text, isBold: index % 2 === 1 }))
    .filter(({ text }) => text !== "")
