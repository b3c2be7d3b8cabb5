const SEGMENTS = new Intl.Segmenter("zh", { granularity: "word" })
const A_WORD =
  /^(?![一二两三四五六七八九十]|(three|four|five|seven|eight|nine|hundred)$)([\u3400-\u9fff]{2,}|[a-z]{4,})$/
/** "walks", "walking" and "walked" are one word. */
const ENDING = /(?<=^[a-z]{3,})(ing|ed|e?s)$/

/** The words of a text that may tell something, each once: those of a single character are left out. */
export const wordsOf = (text: string): string[] => [
  ...new Set(
    [...SEGMENTS.segment(text.toLowerCase())]
      .map(({ segment }) => segment.replace(ENDING, ""))
      .filter((word) => A_WORD.test(word)),
  ),
]
