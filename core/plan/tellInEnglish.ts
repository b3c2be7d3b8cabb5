import { translated } from "../sentences/english"

const BY_VERB: Record<string, string> = { is: "are", "'s": "'re", was: "were", has: "have", does: "do" }
/** "he works" is "you work". */
const forYou = (verb: string): string =>
  BY_VERB[verb.toLowerCase()] ??
  verb
    .replace(/ies$/i, "y")
    .replace(/(s|sh|ch|x|z|o)es$/i, "$1")
    .replace(/([^s'’])s$/i, "$1")

/** "her" of "film her for a day" and "see her tomorrow", against "see her lab" */
const OBJECT_BEFORE =
  "(?= (?:for|at|on|in|to|of|about|out|over|if|and|or|when|while|with|from|by|up|again|this|next|today|tonight|tomorrow|some|a|an|the|my|how|what|where|whether|why|that|as|before|after|there)\\b|[^a-z ]|$)"
const HER = new RegExp(`\\bher\\b${OBJECT_BEFORE}`, "gi")

/** "my son, he's 17" */
const SOMEBODY_ELSE =
  /\b(mom|mum|mother|dad|father|parents?|son|daughter|kids?|child|wife|husband|sister|brother|friend|boss|roommate|flatmate|girlfriend|boyfriend|partner|professor|teacher|colleague|client|dog|cat)\b/i

const WHO_ELSE = new RegExp(`@|\\b(?:my|our) (?:[a-z]+ )?${SOMEBODY_ELSE.source.slice(2)}`, "gi")

/** "find her a place" is "find my sister a place" where she was spoken of before. */
export function withoutPronoun(text: string, before: string): string {
  const named = before.match(WHO_ELSE) ?? []
  const who = (named.at(-1) ?? "@").toLowerCase()
  if (named.length > 1 && named.every((one) => one === "@"))
    return text.replace(/\btheir\b/gi, "your").replace(/\bthe(?:m|y)\b/gi, "you")
  if (who === "@" || SOMEBODY_ELSE.test(text)) return text
  return text
    .replace(/\b(?:he|she|him)\b/i, who)
    .replace(new RegExp(`\\bher${OBJECT_BEFORE}`, "i"), who)
    .replace(/\b(?:his|her)\b/i, `${who}'s`)
}

/** Of him or her, in their own eyes. */
export function addressedInEnglish(text: string): string {
  const at = SOMEBODY_ELSE.exec(text)?.index ?? text.length
  const ofThem = text
    .slice(0, at)
    .replace(/\b(?:he|she)(?:['’]s)(?= (?:got|been|had|done))/gi, "you've")
    .replace(/\b(?:he|she)['’]s\b/gi, "you're")
    .replace(/\b(?:he|she)(['’](?:d|ll))\b/gi, "you$1")
    .replace(
      /\b(?:he|she)((?: (?:also|always|still|never|often|just|really|[a-z]+ly))?) ((?:is|was|has|does)(?:n['’]t)?|[a-z]+)\b/gi,
      (_, adverb: string, verb: string) => {
        const [, stem = verb, not = ""] = /^(\w+?)(n['’]t)$/i.exec(verb) ?? []
        return `you${adverb} ${forYou(stem)}${not}`
      },
    )
    .replace(/\b(?:he|she|him)\b/gi, "you")
    .replace(/\b(?:himself|herself)\b/gi, "yourself")
    .replace(/\b(teach|give|buy|bring|tell) her\b/gi, "$1 you")
    .replace(HER, "you")
    .replace(/\b(?:his|hers)\b(?! [a-z])/gi, "yours")
    .replace(/\b(?:his|her)\b/gi, "your")
  return ofThem + text.slice(at)
}

const AUXILIARY = "can|could|would|will|are|am|were|was|is|have|has|should|may|might|do|does"
const SHORT: Record<string, string> = {
  "'d": "would",
  "'re": "are",
  "'ve": "have",
  "'ll": "will",
  "'m": "am",
  "'s": "is",
}

/** "if you can help me" is "can you help me?"; what can't be turned round is wondered about. */
function asQuestion(clause: string): string {
  const whole = clause.replace(
    /^(i|you|we|it|there)['’](d|re|ve|ll|m|s)\b/i,
    (_, who: string, short: string) => {
      return `${who} ${SHORT[`'${short.toLowerCase()}`]}`
    },
  )
  const [, who, auxiliary, not = "", rest] =
    new RegExp(`^((?:the |my |your )?[a-z]+) (${AUXILIARY})(n?['’]t)? (.+)$`, "i").exec(whole) ?? []
  if (/^you$/i.test(who ?? "") && not) return `I hope ${whole}.`
  if (who && auxiliary && rest) return `${auxiliary}${not} ${who} ${rest}?`
  return /^(you|we|i) /i.test(whole) ? `do ${whole}?` : `I wonder whether ${whole}.`
}

/** With these two do something together; what follows tells what. */
const LIGHT =
  /^(?:to )?(?:go (?:for|to|out for|see|watch) |go (?=[a-z]+ing\b)|(?:grab|get|have|take|do|play|eat|drink|share|watch|see|join me for|come to|come over for) (?=an? |some |[a-z]+$|board games|video games)|come (?=[a-z]+ing\b))/i
export const VERBS = [
  "apologi[sz]e|ask|attend|borrow|bring|build|buy|call|catch up|celebrate|check|climb|come|compare|cook|copy|deliver|discuss|do|drink|drop",
  "draw|drive|eat|explain|explore|film|find|finish|fix|get|give|go|grab|hang out|have|hear|help|interview|introduce|jam|join|know",
  "learn|lend|listen|look|make|meet|move|paint|photograph|pick|plan|play|practi[sc]e|prepare|proofread|read|record|rehearse|repair|return",
  "review|ride|say|see|sell|send|share|show|sing|sit|speak|spend|study|swap|swim|take|talk|teach|tell|thank|try|understand",
  "use|visit|volunteer|walk me|watch|work|write",
].join("|")
const IS_VERB = new RegExp(`^(?:to )?(?:${VERBS})\\b`, "i")
/** "fold his shirts": nothing but a verb stands before such words. */
const HAS_OBJECT =
  /^(?:to )?(?!(?:half|once|twice|i|we|you|it|all|both|if|when|while|as|so|and|but|or|not|only|like|is|are|was|of|for|with|from|by|before|after|because|that|than|about|over|near|around|at|in|on|to)\b)[a-z]+(?: (?:up|out|at|over|through|off|after|round|around))? (?:my|your|his|her|him|them|me|you|it|the|an?|some|this|that)\b/i
export const isVerbal = (text: string): boolean => IS_VERB.test(text) || HAS_OBJECT.test(text)

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)
/** "i" and "friday", as people type them */
const spelt = (text: string) =>
  text
    .replace(/\bi\b(?!\.)/g, "I")
    .replace(/\bill\b(?= (?:pay|bring|be|come|take|pick|wait|buy|get|have|do|make|send|show)\b)/gi, "I'll")
    .replace(/\bid\b(?= (?:love|like|be|rather|really|appreciate|want|say)\b)/gi, "I'd")
    .replace(/\b(i)(m|ve|ll)\b(?= )/gi, (word, _, short: string) => (word === "ill" ? word : `I'${short}`))
    .replace(/\b(it|that|he|she)s\b(?= )/g, (word, who: string) =>
      who === "it" || who === "that" ? `${who}'s` : word,
    )
    .replace(
      /\b(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|chinese|english|mandarin|beijing|shanghai|wudaokou)\b/g,
      capital,
    )

/** Who is to teach me, or to read my essay, is the other; what I plan or show I do myself. */
const FOR_ME =
  /^(?!(?:bring|celebrate|discuss|finish|plan|practi[sc]e|return|show (?!me)|speak|talk|use)\b)[a-z]+(?: [a-z]+)? (?:me|my|us|our)\b|\b(?:to|for) me$/i
const asWish = (verb: string): string =>
  FOR_ME.test(verb) && !/\byour?\b/i.test(verb)
    ? `Could you ${verb}?`
    : `I'd like to ${verb.replace(/\bwith (?:me|us)\b/i, "with you")}.`

const WITH_ME = / (?:together )?with (?:me|you|us)$/i
/** They say nothing to the other. */
const SAID_BESIDE = /(?:[\s,]+(?:lol|haha+|btw|please|pls|thanks|thx|though|sometime|maybe))+$/i
const ASKED = /^(?:if|whether) ((?:i|you|we|it|there|the|my|your)\b.+)$/i
/** "if it snows we could do it inside" asks nothing. */
const HAS_ANOTHER_CLAUSE =
  /^\S+ .*(?:,| (?:i|you|we|it|that|they)(?: |['’])(?:can|could|would|will|might|should|d|ll|s)\b)/i

const ASKS = new RegExp(`^(?:${AUXILIARY}) (?:i|you|we)\\b`, "i")
/** "what battery you would put in", against "what would you put in" */
const WONDERS = new RegExp(
  `^(?:what|which|how|where|why|who|when)\\b(?! (?:about|${AUXILIARY}|did|['’]s)\\b)[^,?]*$`,
  "i",
)

/** "have a look at my thesis" is done by one of the two. */
const A_LOOK = /^(?:have|take|give it) an? (?:[a-z]+ )?(?:look|listen|read|glance|peek)\b/i

/** "recommend a dentist", against "have lunch" and "read it with me" */
const isAskedOfThem = (deed: string): boolean =>
  (A_LOOK.test(deed) || isVerbal(deed.replace(LIGHT, ""))) && !/ with (?:me|us)\b/i.test(deed)

/** "have lunch", "go skating", "come with us" */
export const isTogether = (deed: string): boolean =>
  LIGHT.test(deed) || /^(?:join|come|meet|hang out)\b/i.test(deed)

export const askedToDo = (deed: string): string =>
  isAskedOfThem(deed) ? `could you ${deed.replace(/^to /i, "")}` : deed

/** Whoever tells something of themselves, of others or of the world tells the captain. */
const STATES =
  /^(?:i|im|ive|we|he|hes|she|shes|it|its|they|there|theres|this|that|thats|those|these|you|my|our|his|her|@['’]?s?|the [a-z]+|some|people|everybody|nobody)(?:['’][a-z]+)? (?:\w+ )?(?:am|is|are|was|were|has|have|had|can|can['’]?t|cant|could|will|won['’]?t|would|does|doesn['’]?t|don['’]?t|dont|did|didn['’]?t|[a-z]+(?:s|ed|n['’]t)|see|know|think|feel|love|like|hate|land|need|want|get|got|go|went|met|look|live|work|walk|come|never|just|also|really|only|still|put|wrote|said|say|sat|teach|study|missed|forgot|made|a|in|not|at|with)\b|^(?:i|we|he|she|they|it)['’ ]|^(?:im|ive|its|shes|hes|dont|don['’]t|never|why|where|did|does|do|isn['’]t|is (?!@|he|she)|are|what(?! about| i)|how(?! about)|which|who)\b/i
export const statesInEnglish = (clause: string): boolean => STATES.test(clause)
const ORDERS = /\b(?:tell|let|warn|say|mention|add|write|note)\b[^,.;!?]*$|\band that $/i

/** Whether a message tells this of the member without asking to have it written. */
export const isUnasked = (said: string, message: string): boolean =>
  statesInEnglish(said) &&
  !/^(?:it['’]?s|it takes|how|what|why|where|who|when|which|about|if|whether) |^i (?:need|want|could use|have (?:[a-z\d]+ ){0,2}(?:questions?|ideas?)\b)/i.test(
    said,
  ) &&
  !ORDERS.test(message.slice(0, Math.max(0, message.indexOf(said))))

/** What a plan says beside its time, as a sentence for the other. */
export function sentenceInEnglish(said: string): string {
  const text = addressedInEnglish(said.trim())
    .replace(/^(?:that|and|because|since) /i, "")
    .replace(/^(?:to|with) (?:me|us) (?=about )/i, "")
    .replace(/^(?:to )?want (?!to\b)/i, "I'd like ")
    .replace(SAID_BESIDE, "")
    .replace(/ (?:on|at|in)$/i, "")
  const [, asked] = ASKED.exec(text) ?? []
  const sentence =
    asked && !HAS_ANOTHER_CLAUSE.test(asked)
      ? asQuestion(asked)
      : /^about |^re /i.test(text)
        ? `it's ${text}`
        : WONDERS.test(text)
          ? `I'd like to know ${text}`
          : isVerbal(text) && !ASKS.test(text)
            ? asWish(text.replace(/^to /i, ""))
            : text
  return asSentence(sentence)
}

/** With its capital and its mark, whatever it says. */
export const asSentence = (text: string): string =>
  // "could you let him know I'll be late?"
  /^(?:i|we)\b[^,]*\?$/i.test(text)
    ? asSentence(text.slice(0, -1))
    : capital(spelt(/[.!?…]$/.test(text) ? text : `${text}${ASKS.test(text) ? "?" : "."}`))

/** Before such words no "at" is wanted. */
export const PLACED =
  /^(?:at|in|on|near|around|by|over|outside|inside|behind|next|opposite|close|somewhere|anywhere|downtown|here|there|along|under|beside|across|between|from|wherever)\b/i

/** "Monday (Jan 4) any time after 2" */
const BOUNDED = /^(.*\)) ((?:any ?time |sometime )?(?:after|before|between|from|by) .*)$/i

type Asked = { time: string; deed?: string; place?: string; isOnline: boolean }

/** The question by which an invitation asks. */
export function askToMeet({ time, deed, place, isOnline }: Asked): string {
  const when = translated(time)
    .replace(/^at /i, "")
    .replace(/(\)|morning|afternoon|evening|night) (?=\d)/g, "$1 at ")
    .replace(/( \([^)]* in Beijing\)) ((?:my|[A-Z]\w+(?: [A-Z]\w+)?) time)/, " $2$1")
  const suits = /^(?:before|after|by|until)\b/i.test(when)
    ? `Could we meet ${when}`
    : when
      ? `Would ${when.replace(BOUNDED, "$1, $2,")} suit you`
      : "When would it suit you"
  const where = place ? addressedInEnglish(place).replace(WITH_ME, "") : ""
  const at = !where ? "" : isOnline ? `, ${where}` : PLACED.test(where) ? ` ${where}` : ` at ${where}`
  const doing = addressedInEnglish(deed ?? "")
    .replace(/^it['’]?s (?:for |about )?|^(?:over|during|for) /i, "")
    .replace(SAID_BESIDE, "")
  const together = doing
    .replace(/^(?:to )?(?:see|take|meet|meet up|talk|chat)(?: with)?(?: (?:me|you))?$/i, "")
    .replace(LIGHT, "")
  if (isVerbal(together) || ASKS.test(together)) {
    const wish = ASKS.test(together) ? `${capital(together)}?` : asWish(together.replace(/^to /i, ""))
    // "Could you read my deck before Monday?"
    if (/^(?:before|by)\b/i.test(when) && /\?$/.test(wish))
      return spelt(wish.replace(/\?$/, ` ${when}${at}?`))
    return spelt(`${wish} ${suits}${at}?`)
  }
  const noun = together
    .replace(WITH_ME, "")
    .replace(/ together$/i, "")
    .replace(
      /^(?=(?:walk|run|ride|swim|hike|drink|beer|call|movie|film|concert|picnic|game|match|meal)$)/i,
      "a ",
    )
    .replace(/^(?:An?|The|Dinner|Lunch|Coffee|Drinks?|Tea)\b/, (first) => first.toLowerCase())
  return spelt(`${suits}${noun ? ` for ${noun}` : ""}${at}?`)
}
