/** Every run of blanks and line breaks as one blank, and none at the ends. */
export const onOneLine = (text = ""): string => text.replace(/\s+/g, " ").trim()

export const withoutBlanks = (text: string): string => text.replace(/\s/g, "")

const wordsOf = (text: string): string[] => onOneLine(text).toLowerCase().split(" ")

/** Whether a text holds each word of a search, in any order and case. */
export const holdsWords = (text: string, search: string): boolean =>
  wordsOf(search).every((word) => text.toLowerCase().includes(word))

/** "北大 · 2019 · 产品经理", without the facts that are missing. */
export const joinFacts = (...facts: (string | false | 0 | null | undefined)[]): string =>
  facts.filter(Boolean).join(" · ")
