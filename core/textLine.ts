/** Every run of blanks and line breaks as one blank, and none at the ends. */
export const onOneLine = (text = ""): string => text.replace(/\s+/g, " ").trim()

export const withoutBlanks = (text: string): string => text.replace(/\s/g, "")

/** "北大 · 2019 · 产品经理", without the facts that are missing. */
export const joinFacts = (...facts: (string | false | 0 | null | undefined)[]): string =>
  facts.filter(Boolean).join(" · ")
