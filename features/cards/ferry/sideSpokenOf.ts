import type { DuDirection } from "@/core/ferry"

const YOUNGER = "(学弟|学妹|师弟|师妹|后辈|新生|mentees?)"

/** Words of whoever gives: "我能给", "想当 mentor", "带带学弟学妹", and also a search for those to whom they give. */
const OFFERS = new RegExp(
  [
    "(^|我)[也还就来想要能可以愿意打算希望\\s]*(给(?!我|自己|一|个|点)|分享|开放|(当|做|成为)[^我]{0,4}(导师|mentor|过来人|前辈))",
    `(带|帮|教|指导|辅导|找|认识|收)(?!我).{0,6}${YOUNGER}|有没有${YOUNGER}`,
    "\\b(be|become)\\s(a|their)\\smentor\\b|\\bto\\smentor\\b|\\b(for|find|take)\\s(a\\s)?mentees?\\b|\\boffer",
  ].join("|"),
  "i",
)

const SEEKS =
  /找|求|请教|需要|想要|想认识|想问|有没有|有谁|谁[能会愿可]|哪位|[带教帮给]我|指导|希望|\b(want|need|find|seek|looking|ask)/i

/** The side of the ferry on which a question puts whoever asks it, where it tells. */
export function sideSpokenOf(question: string): DuDirection | undefined {
  if (OFFERS.test(question)) return "mentor"
  return SEEKS.test(question) ? "mentee" : undefined
}
