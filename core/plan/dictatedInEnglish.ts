/** "the text should be: …", "use exactly these words: …" */
const TOLD =
  /^([^:“"]*\b(?:(?:re)?write|say|put|texts?|message|draft|letter|invitation|words|wording|version|how about|like this|him this|her this|them this|go with|(?:it|that) to|over|again|anew)\b[^:“"]{0,20}):\s+(?=["“]?[a-z])([\s\S]+)$/i
/** "I'd rather write “…”" */
const QUOTED = /^([^:“"]*\b(?:write|say|put|with|to|how about):?) ["“]([^"”]{8,})["”][\s.!]*$/i
const ADDS = /\b(?:add|also|end|include|mention|ask|tell)\b/i
const INSTEAD = /\b(?:rather|instead|no|just|only|make|change|go)\b/i
const REFUSES = /n['’]?t\b|\b(?:never|not)\b/i

/** "take out the part about walking", "why did you write that I walk slowly?" */
const DROPPED =
  /\b(?:(?:take out|remove|delete|drop|cut|leave out|get rid of|skip)(?: the| that)? (?:bit|part|line|sentence|thing)s? (?:about|with|that|where)|why (?:did|do|does) (?:you|it) (?:write|say|put|mention)(?: that)?) ([^.!?;]{3,})/i
/** "you forgot to say that it's about my thesis" */
const MISSED =
  /\b(?:you (?:forgot|left out|missed|did(?:n['’]t| not) (?:say|mention|write))|it (?:should|must|has to|needs to) (?:say|mention)|put in)(?: to (?:say|mention|write|add))?(?: that)? (?!what|why|how)([^.!?;]{4,})/i

type Told = { wording?: string; added?: string; last?: string; dropped?: string }

/** What an English message asks for word by word: all of the text, a line more, or one less. */
export function dictatedInEnglish(text: string): Told {
  const quoted = QUOTED.exec(text)
  const found = TOLD.exec(text) ?? (INSTEAD.test(quoted?.[1] ?? "") ? quoted : undefined)
  const [, lead = "", words = ""] = found ?? []
  const order = lead.split(/[.!?;,]/).at(-1) ?? ""
  if (words && !REFUSES.test(order)) {
    const said = words.trim().replace(/^["“]([^"”]+)["”]$/, "$1")
    return /\blast\b/i.test(order) ? { last: said } : ADDS.test(order) ? { added: said } : { wording: said }
  }
  const [, dropped] = DROPPED.exec(text) ?? []
  const added = MISSED.exec(text)?.[1]?.replace(/^(?=(?:my|the|our) (?:[a-z]+ ?){1,3}$)/i, "about ")
  return dropped ? { dropped } : added ? { added } : {}
}
