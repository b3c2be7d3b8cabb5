/**
 * Explains a suggested match in one sentence, by complement, fit, motto or topic. The fit text is
 * directional: {{token}} is in what they seek and in what you do. In topic it is merely on both
 * cards. {{note}} follows a full stop, so it should read as its own sentence.
 */
export const matchReasonTexts = {
  complement: ["你是{{mine}}，TA 是{{theirs}}。{{note}}", "You are {{mine}}; they are {{theirs}}. {{note}}"],
  fit: [
    "TA 想找的和你在做的对上了 —— 都提到「{{token}}」",
    "What they are looking for lines up with what you are doing — you both mention 「{{token}}」",
  ],
  motto: ["你们挑了同一句「{{motto}}」", "You both picked the same line: 「{{motto}}」"],
  topic: ["你们的名片里都提到「{{token}}」", "Both of your cards mention 「{{token}}」"],
} as const
