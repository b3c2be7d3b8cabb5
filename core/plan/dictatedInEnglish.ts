/** "the text should be: …", "use exactly these words: …" */
const TOLD =
  /^([^:“"]*\b(?:(?:re)?write|say|put|texts?|message|draft|letter|invitation|words|wording|version|sentence|line|how about|like this|him this|her this|them this|go with|(?:it|that) to|over|again|anew|ask|tell|just|only)\b[^:“"]{0,20}):\s+(?=["“]?[a-z])([\s\S]+)$/i
/** "I'd rather write “…”" */
const QUOTED = /^([^:“"]*\b(?:write|say|put|with|to|how about):?) ["“]([^"”]{8,})["”][\s.!]*$/i
const ADDS = /\b(?:add|also|end|include|mention|ask|tell|more|thing)\b/i
/** "just: dinner Saturday at 7" tells the plan. */
const IS_PLAN = /^[^:]*\b(?:just|only)$/i
const IS_SAID = /\b(?:i|i['’]?(?:d|m|ll|ve)|you|your|we|my|me)\b|\?/i
/** "just ask her: …", "tell him: … Nothing else" */
const IS_ALL = /\b(?:just|only|simply)\b(?! (?:one|a)\b)/i
const ENDS_ALL = /[\s.,!]+(?:nothing (?:else|more)|that['’]?s (?:all|it))[\s.!]*$/i
const INSTEAD = /\b(?:rather|instead|no|just|only|make|change|go)\b/i
const REFUSES = /n['’]?t\b|\b(?:never|not)\b/i

const TEXT = "(?:texts?|message|draft|letter|invitation|words|wording|version)"
/** "one question about the invitation: …", "make the text shorter: …", "I hate the wording: …" */
const SPEAKS_OF_IT = new RegExp(
  `\\babout\\b|\\b(?:with|in) (?:the|your) ${TEXT}|\\b${TEXT}(?: is| sounds)? (?:too|more|less|(?!her)[a-z]+er)\\b|\\bi (?:really )?(?:hate|love|like|read|saw)\\b`,
  "i",
)
/** "write it again: it's too stiff" */
const JUDGES =
  /^it(?:['’]s| is| sounds| reads| feels| looks) (?:(?:a bit|way|far|much|just) )?(?:too|like)\b/i

const THEY_CHOOSE =
  "\\b(?:he|she|they)(?: can| could| should| may|['’]ll)(?: just| also)? (?:pick|choose|decide|say|suggest|name)"
const WHERE = "(?:on )?(?:the |a )?(?:place|spot|location|where|restaurant|cafe|café)"
/** "she can pick the place", "theres no place yet, he can decide", "where is up to her" */
const PLACE_IS_THEIRS = new RegExp(
  `${THEY_CHOOSE} ${WHERE}\\b|\\b(?:place|where)\\b[^.!?]*(?:${THEY_CHOOSE}(?:$|[,.!?])|up to (?:him|her|them)\\b)`,
  "i",
)
const TIME_IS_THEIRS = new RegExp(
  `${THEY_CHOOSE} (?:on )?(?:the |a )?(?:time|day|date|when|hour)\\b|\\b(?:time|when|day)\\b[^.!?]*(?:${THEY_CHOOSE}(?:$|[,.!?])|up to (?:him|her|them)\\b)`,
  "i",
)

/** "take out the part about walking", "why did you write that I walk slowly?" */
const DROPPED =
  /\b(?:(?:take out|remove|delete|drop|cut|leave out|get rid of|skip)(?: the| that)? (?:bit|part|line|sentence|thing)s? (?:about|with|that|where)|why (?:did|do|does) (?:you|it) (?:write|say|put|mention)(?: that)?) ([^.!?;]{3,})/i
/** "you forgot to say that it's about my thesis" */
const MISSED =
  /\b(?:you (?:forgot|left out|missed|did(?:n['’]?t| not) (?:say|mention|write))|it (?:should|must|has to|needs to) (?:say|mention)|put in)(?: to (?:say|mention|write|add))?(?: that)? (?!(?:what|why|how|much|many|a lot|enough|any[a-z]*|it|so|too|very)\b(?!['’]))([^.!?;]{4,})/i
/** "you didn't mention my divorce, did you?", "I hope you didn't …": it had better not stand there. */
const HOPES_NOT =
  /\b(?:hope|tell me|glad|good|thanks?)\b[^.!?;]* you did(?:n['’]?t| not)\b|\byou did(?:n['’]?t| not)\b[^.!?;]*(?:\?|[\s,](?:right|correct|did (?:yo)?u|i hope|good|thanks?)[\s.!?]*$)/i

const LAST = "(?:the|that|this) last (?:sentence|line|bit|part)"
/** "remove the last line", "that last bit is weird" */
const LEAVES_LAST = new RegExp(
  `(?<!n['’]?t |not |never )\\b(?:remove|delete|drop|cut|skip|scrap|lose|leave out|take out|get rid of|without|(?:do not|don['’]?t) (?:like|want|need)|hate) ${LAST}|\\b${LAST} (?:is|sounds|feels|seems|reads) (?:(?:a bit|so|too|really|very|kind of) )*(?:weird|odd|strange|awkward|silly|wrong|much|unnecessary)|\\b${LAST} (?:(?:has|needs) to|can|should|must) go\\b|\\bdon['’]?t say that[\\s.!]*$`,
  "i",
)

type Told = {
  wording?: string
  added?: string
  last?: string
  dropped?: string
  leavesLast?: boolean
  leavesPlace?: boolean
  leavesTime?: boolean
}

/** What an English message asks for word by word: all of the text, a line more, or one less. */
export function dictatedInEnglish(text: string): Told {
  const quoted = QUOTED.exec(text)
  const found = TOLD.exec(text) ?? (INSTEAD.test(quoted?.[1] ?? "") ? quoted : undefined)
  const [, lead = "", words = ""] = found ?? []
  const order = lead.split(/[.!?;,]/).at(-1) ?? ""
  if (
    words &&
    !REFUSES.test(order) &&
    !SPEAKS_OF_IT.test(order) &&
    !JUDGES.test(words) &&
    (!IS_PLAN.test(order) || IS_SAID.test(words))
  ) {
    const said = words
      .trim()
      .replace(/^["“]([^"”]+)["”]$/, "$1")
      .replace(ENDS_ALL, "")
    if (/\blast\b/i.test(order)) return { last: said }
    const isAll = !ADDS.test(order) || IS_ALL.test(order) || ENDS_ALL.test(words)
    return isAll ? { wording: said } : { added: said }
  }
  if (PLACE_IS_THEIRS.test(text)) return { leavesPlace: true, added: "you can pick the place" }
  const [, missed] = MISSED.exec(text) ?? []
  const dropped = DROPPED.exec(text)?.[1] ?? (HOPES_NOT.test(text) ? missed : undefined)
  const added = missed?.replace(/^(?=(?:my|the|our) (?:[a-z]+ ?){1,3}$)/i, "about ")
  return {
    ...(LEAVES_LAST.test(text) && { leavesLast: true }),
    ...(TIME_IS_THEIRS.test(text) && { leavesTime: true }),
    ...(dropped ? { dropped } : added && { added }),
  }
}
