/** "the text should be: …", "use exactly these words: …" */
const TOLD =
  /^([^:“"]*\b(?:(?:re)?write|say|put|texts?|message|draft|letter|invitation|words|wording|like this|him this|her this|them this|go with|(?:it|that) to|over|again|anew)\b[^:“"]{0,20}):\s+(?=["“]?[a-z])([\s\S]+)$/i
/** "I'd rather write “…”" */
const QUOTED = /^([^:“"]*\b(?:write|say|put|with|to)) ["“]([^"”]{8,})["”][\s.!]*$/i
const ADDS = /\b(?:add|also|end|include|mention|ask|tell)\b/i
const INSTEAD = /\b(?:rather|instead|no|just|only|make|change|go)\b/i
const REFUSES = /n['’]?t\b|\b(?:never|not)\b/i

/** What an English message asks for word by word: all of the text, or a line more. */
export function dictatedInEnglish(text: string): { wording?: string; added?: string } {
  const quoted = QUOTED.exec(text)
  const found = TOLD.exec(text) ?? (INSTEAD.test(quoted?.[1] ?? "") ? quoted : undefined)
  const [, lead = "", words = ""] = found ?? []
  const order = lead.split(/[.!?;,]/).at(-1) ?? ""
  if (!words || REFUSES.test(order)) return {}
  const said = words.trim().replace(/^["“]([^"”]+)["”]$/, "$1")
  return ADDS.test(order) ? { added: said } : { wording: said }
}
