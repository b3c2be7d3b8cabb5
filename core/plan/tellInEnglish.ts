/*
 * Turns the short phrases of a plan into English sentences that speak to the other person. Phrases
 * about him or her are first reworded as "you", then sorted into favours, loans, wishes and plain
 * sentences, and each kind gets its own opening, capital and closing mark. An invitation merges
 * time, place, deed and matters, so that as little as possible is asked twice. The rules are
 * mostly ordered patterns, where an earlier one wins or feeds the next, so their order counts as
 * much as their words.
 */
import { translated } from "../sentences/english"

/**
 * Looked up before the suffix rules in forYou, which would cut "has" to "ha" and "was" to "wa".
 * Keys are in small letters because the verb is lowered before the lookup.
 */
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
/**
 * The g flag makes a pattern remember its position in test and exec. This one is used in replace
 * alone, which starts from the beginning each time.
 */
const HER = new RegExp(`\\bher\\b${OBJECT_BEFORE}`, "gi")

/** "my son, he's 17" */
const SOMEBODY_ELSE =
  /\b(mom|mum|mother|dad|father|parents?|son|daughter|kids?|child|wife|husband|sister|brother|friend|boss|roommate|flatmate|girlfriend|boyfriend|partner|professor|teacher|colleague|client|dog|cat)\b/i

/** Of him or her, in their own eyes. */
export function addressedInEnglish(text: string): string {
  // From the first mention of somebody else on, "he" may be that person, so the text is cut there
  // and the tail stays as it is: "film her, my son says he's free" becomes "film you, my son says
  // he's free".
  const at = SOMEBODY_ELSE.exec(text)?.index ?? text.length
  // Longer forms go before shorter ones. "he's got" must become "you've got" before other "he's"
  // turn into "you're", and both before the bare "he", or "you's" would be left. In the same way
  // "her" as an object and "his" standing alone are taken out before what remains becomes "your".
  const ofThem = text
    .slice(0, at)
    .replace(/\b(?:he|she)(?:['’]s)(?= (?:got|been|had|done))/gi, "you've")
    .replace(/\b(?:he|she)['’]s\b/gi, "you're")
    .replace(/\b(?:he|she)(['’](?:d|ll))\b/gi, "you$1")
    .replace(
      /\b(?:he|she)((?: (?:also|always|still|never|often|just|really|[a-z]+ly))?) ((?:is|was|has|does)(?:n['’]t)?|[a-z]+)\b/gi,
      (_, adverb: string, verb: string) => {
        // A negated verb is split so that its stem can be changed: "doesn't" gives "does" and
        // "n't", and comes back as "don't". For any other verb the match fails and the defaults
        // leave the whole word as the stem.
        const [, stem = verb, not = ""] = /^(\w+?)(n['’]t)$/i.exec(verb) ?? []
        return `you${adverb} ${forYou(stem)}${not}`
      },
    )
    .replace(/\b(?:he|she|him)\b/gi, "you")
    .replace(/\b(?:himself|herself)\b/gi, "yourself")
    .replace(/\b(teach|give|buy|bring|tell|send|lend|pay|text|email) her\b/gi, "$1 you")
    .replace(HER, "you")
    .replace(/\b(?:his|hers)\b(?! [a-z])/gi, "yours")
    .replace(/\b(?:his|her)\b/gi, "your")
  return ofThem + text.slice(at)
}

const MODAL = "can|could|would|will|['’]d|might"
/**
 * This and MODAL are bare lists of alternatives, spliced into larger patterns. They need a group
 * around them there, or the "|" would split the whole pattern.
 */
const AUXILIARY = "can|could|would|will|are|am|were|was|is|have|has|should|may|might|do|does"
const SHORT: Record<string, string> = { d: "would", re: "are", ve: "have", ll: "will", m: "am", s: "is" }

/**
 * Tells "has tried it", where "has" can be moved to the front, from "has 15 min", which needs
 * "does" or "do" to ask.
 */
const IS_DONE =
  /^(?:ever |already |also |just |really )?(?:[a-z]+ed|been|seen|done|had|heard|read|got|gone|made|met|taken|found|given|known|written|tried|eaten|left|come|become|thought|worked)\b/i
/** "if I may film" is "may I film?"; what can't be turned round is wondered about. */
function asQuestion(clause: string): string {
  // Short forms are written out so that the auxiliary is a word of its own and can change places:
  // "you're free" becomes "you are free", then "are you free?".
  const whole = clause.replace(
    /^(i|you|we|it|there)['’](d|re|ve|ll|m|s)\b/i,
    (_, who: string, short: string) => `${who} ${SHORT[short.toLowerCase()]}`,
  )
  // The subject may be one word, or two when it opens with "the", "my" or "your": "my draft is
  // ready" gives "is my draft ready?". With no match all the parts are undefined, which the tests
  // below allow for.
  const [, who, auxiliary, not = "", rest] =
    new RegExp(`^((?:the |my |your )?[a-z]+) (${AUXILIARY})(n?['’]t)? (.+)$`, "i").exec(whole) ?? []
  if (/^you$/i.test(who ?? "") && not) return `I hope ${whole}`
  // "if she has 15 min", but not "if she has tried it"
  if (/^ha(?:ve|s)$/i.test(auxiliary ?? "") && !not && !IS_DONE.test(rest ?? ""))
    return `${/^(?:i|you|we|they)$/i.test(who ?? "") ? "do" : "does"} ${who} have ${rest}?`
  if (who && auxiliary && rest) return `${auxiliary}${not} ${who} ${rest}?`
  // Without an auxiliary, "you like ramen" takes "do", while "it snows" can't and is wondered
  // about.
  return /^(you|we|i) /i.test(whole) ? `do ${whole}?` : `I wonder whether ${whole}`
}

/** What one does for somebody else, and what one does oneself or together. */
const FOR_ANOTHER =
  "bring|carry|check|correct|edit|explain|feed|film|fix|forward|give|go over|go through|help|introduce|keep|lend|let|listen|look|pass|photograph|pick up|print|proofread|put in|read|recommend|repair|review|save|send|share|sign|take (?:a|another) (?:look|photo|picture)|have a (?:look|listen)|teach|tell|translate|walk me|water|write"
const ONESELF =
  "apologi[sz]e|ask|attend|be|build|buy|call|catch up|celebrate|chat|climb|collect|come|compare|cook|cycle|dance|discuss|do|drink|eat|explore|find|get|go|grab|hang out|have|hear|hike|interview|invite|jam|join|know|learn|make|meet|paint|pick|plan|play|practi[sc]e|rehearse|return|ride|run|say|see|sell|show|sing|sit|speak|spend|start|stop by|study|swap|swim|take|talk|thank|treat|try|understand|use|visit|volunteer|walk|watch|work"
/**
 * The closing word boundary keeps a listed verb from matching the start of a longer word, as "do"
 * would in "dog" in the pattern below.
 */
const DOES_FOR_ANOTHER = new RegExp(`^(?:${FOR_ANOTHER})\\b`, "i")
const DOES_ONESELF = new RegExp(`^(?:${ONESELF})\\b`, "i")
/** "fold my shirts", "walk me through it" */
const FOR_ME =
  /^(?!(?:bring|celebrate|discuss|finish|plan|practi[sc]e|return|speak|talk|use|i|im|ive|we|you|its?|he|she|they|this|thats?|theres?|just|and|but|because|about|for|with|of|in|on|at|to|from|is|are|was|not|all|if|whether|that)\b)[a-z]+(?: [a-z]+)? (?:me|my|us|our)\b/i
/** "show you my prototype", "ride with you" */
const FOR_YOU = /^[a-z]+(?: with| to)? you\b/i

/** "hotpot", "my thesis", against "the thesis is done" */
const IS_THING =
  /^(?!(?:yes|no|hi|hello|sorry|thanks|congrat\w*|happy|merry|good|nothing|there|here|what|how|when|where|why|who|which|i|im|ive|we|you|it|its|he|she|they|this|that|just|not|never|please|only|dinner is|but|and|all|[a-z]+ing)\b)(?:(?!(?:is|are|was|were|am|has|have|had|can|could|will|would|should|needs?|does|did|on me)\b)[a-z'’-]+ ?){1,6}$/i
const WONDERS = new RegExp(
  `^(?:what|which|how|where|why|who|when)\\b(?! (?:about|${AUXILIARY}|did|['’]s)\\b)[^,?]*$`,
  "i",
)
/** "if it snows we could do it inside" asks nothing. */
const HAS_ANOTHER_CLAUSE =
  /^\S+ .*(?:,| (?:i|you|we|it|that|they)(?: |['’])(?:can|could|would|will|might|should|d|ll|s)\b)/i

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)
/** "i", "im" and "friday", as people type them */
const spelt = (text: string) =>
  text
    .replace(/\bi\b(?!\.)/g, "I")
    .replace(/\b(i)(m|ve|ll)\b(?= )/gi, (word, _, short: string) =>
      word === "ill" &&
      !/\bill (?:pay|bring|be|come|take|pick|wait|buy|get|have|do|make|send|show)\b/i.test(text)
        ? word
        : `I'${short}`,
    )
    .replace(/\bid\b(?= (?:love|like|be|rather|really|appreciate|want|say)\b)/gi, "I'd")
    .replace(/\b(it|that)s\b(?= )/gi, "$1's")
    .replace(
      /\b(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|chinese|english|mandarin|beijing|shanghai|wudaokou|wechat|zoom)\b/g,
      capital,
    )

/** They say nothing to the other. */
const SAID_BESIDE = /(?:[\s,]+(?:lol|haha+|btw|please|pls|thanks|thx|though|sometime|maybe|too))+$/i
/**
 * A preposition left hanging at the end, as in "send the drawings by". It is either dropped or
 * used to lead in the time.
 */
const ENDS_OPEN = / (by|for|on|at|in|before|until|from|with)$/i

/** One thing that a plan says: what the other is asked to do, what the member would like, or any other sentence. */
type Told = { kind: "favour" | "loan" | "wish" | "sentence"; text: string }

/**
 * The first test that fits decides, so the narrow ones stand before the broad ones. Text that fits
 * none of them is passed on as a plain sentence.
 */
function toldOf(said: string): Told {
  const text = addressedInEnglish(said.trim().replace(/[.!\s]+$/, ""))
    .replace(/^(?:hi|hey|hello)\b[^,!.]{0,12}[,!.]\s*(?=[a-z])/i, "")
    .replace(/^(?:that|and|because|since) /i, "")
    .replace(/^(?:to )?want (?!to\b)/i, "I'd like ")
    .replace(SAID_BESIDE, "")
    .replace(/^to (?=[a-z])/i, "")
  // Strips the asking words and keeps the deed: "if you could proofread my essay" gives "proofread
  // my essay". What follows may hold commas, but not a new clause with "i", "we" or "it". "would
  // you like" and "would you mind" are refused, since "could you like" makes no sense.
  const [, favour] =
    new RegExp(
      `^(?:(?:if |whether )?you ?(?:${MODAL}|should|must|need to|have to)|(?:can|could|would|will) you) (?:please |maybe |possibly )?(?!be |like |mind |have time|prefer |rather )([^,]+(?:,(?! (?:i|we|it)\\b)[^,]+)*)$`,
      "i",
    ).exec(text) ?? []
  if (favour) return { kind: "favour", text: favour.replace(/\?$/, "") }
  if (ASKS.test(text)) return { kind: "sentence", text }
  if (/^[a-z]{3,}ing\b.* with me\b/i.test(text))
    return { kind: "sentence", text: `would you be up for ${text}?` }
  const [, asked] = /^(?:if|whether) ((?:i|you|we|it|there|the|my|your)\b.+)$/i.exec(text) ?? []
  // A condition with a second clause goes on through the tests below instead of being turned into
  // a question.
  if (asked && !HAS_ANOTHER_CLAUSE.test(asked)) return { kind: "sentence", text: asQuestion(asked) }
  if (WONDERS.test(text)) return { kind: "wish", text: `know ${text}` }
  if (/^borrow\b/i.test(text)) return { kind: "loan", text }
  // FOR_YOU is checked first because "bring" is listed as a favour, yet "bring you soup" is
  // something the member would do, and so a wish.
  if (!FOR_YOU.test(text) && (DOES_FOR_ANOTHER.test(text) || FOR_ME.test(text)))
    return { kind: "favour", text }
  if (DOES_ONESELF.test(text) || FOR_YOU.test(text))
    return { kind: "wish", text: text.replace(/\bwith (?:me|us)\b/i, "with you") }
  return { kind: "sentence", text: text.replace(/^(?:about|re) /i, "it's about ") }
}

/** "my thesis" is what it is about, while "my treat" says all. */
const matterOf = (said: string): Told => {
  const told = toldOf(said)
  return told.kind === "sentence" && IS_THING.test(told.text)
    ? { ...told, text: `it's about ${told.text}` }
    : told
}

/**
 * Stands below toldOf, which reads it when called. Calling toldOf while the module is still
 * loading, above this point, would throw.
 */
const ASKS = new RegExp(
  `^(?:(?:how|what|where|when|why) )?(?:${AUXILIARY}) (?:i|you|we|it|there|the)\\b`,
  "i",
)

/** With its capital and its mark, whatever it says. */
export const asSentence = (text: string): string => {
  const isQuestion = ASKS.test(text)
  return capital(spelt(/[.!?…]$/.test(text) ? text : `${text}${isQuestion ? "?" : "."}`))
}

/**
 * Two parts give "a and b", three give "a, b and c". One part comes back alone, and none gives no
 * text.
 */
const joined = (parts: readonly string[]) =>
  parts.length > 2 ? `${parts.slice(0, -1).join(", ")} and ${parts.at(-1)}` : parts.join(" and ")

/** "come to my birthday" does nobody a favour. */
const INVITES = /^(?:come|join|go|have|eat|drink|play|watch|see|hang out)\b/i

function sentenceOf({ kind, text }: Told): string {
  // "I'll send the drawings before"
  const whole = kind === "sentence" ? text : text.replace(ENDS_OPEN, "")
  // All four openings are built and the kind picks one. A favour that is really an invitation is
  // offered, as in "Would you like to come to my birthday?", and others are asked with "could
  // you".
  const begins = {
    favour: INVITES.test(whole) ? "would you like to " : "could you ",
    loan: "could I ",
    wish: "I'd like to ",
    sentence: "",
  }[kind]
  return asSentence(begins + whole)
}

/** What a plan says beside its time, as a sentence for the other. */
export const sentenceInEnglish = (said: string): string =>
  sentenceOf(/^my (?!treat\b)/i.test(said) ? matterOf(said) : toldOf(said))

/** Before such words no "at" is wanted. */
export const PLACED =
  /^(?:at|in|on|near|around|by|over|outside|inside|behind|next|opposite|close|somewhere|anywhere|downtown|here|there|along|under|beside|across|between|from|wherever)\b/i

/** "Monday (Jan 4) any time after 2" */
const BOUNDED = /^(.*\)) ((?:any ?time |sometime )?(?:after|before|between|from|by) .*)$/i

/**
 * Each step relies on the form left by the one before. "Friday, jan 8 afternoon" gets its capital,
 * then its brackets, and then "(Jan 8) afternoon" is swapped to give "Friday afternoon (Jan 8)".
 * "tonight" has to be formed before that swap, which would pull "today" and "(Jan 8) evening"
 * apart.
 */
export const timeInEnglish = (time: string): string =>
  translated(time)
    .replace(/\b[A-Z]{4,}\b/g, (word) => word.toLowerCase())
    .replace(/^at /i, "")
    .replace(/\b(?:jan|feb|mar|apr|may|jun|jul|aug|sept?|oct|nov|dec)[a-z]* \d+/g, capital)
    .replace(/^([A-Z][a-z]+day), ([A-Z][a-z]+ \d+)(?! in)\b/, "$1 ($2)")
    .replace(/^([A-Z][a-z]+ \d+) (?=\d)/, "$1 at ")
    .replace(/(?<=\d ?(?:[ap]m)? )(?!my |your |local )[a-z]+(?: [a-z]+)?(?= time\b)/g, capital)
    .replace(/^(\d[\d:]*(?: ?[ap]m)?) ((?:today|tonight|tomorrow)(?: \([^)]+\))?)/i, "$2 at $1")
    .replace(/\btoday (\([^)]+\)) (?:evening|night)\b/gi, "tonight $1")
    .replace(/(\([A-Z][a-z]{2} \d+\)) (morning|afternoon|evening|night|noon)\b/g, "$2 $1")
    .replace(/(\)|morning|afternoon|evening|night) (?=\d)/g, "$1 at ")
    .replace(/( \([^)]* in Beijing\)) ((?:my|[A-Z]\w+(?: [A-Z]\w+)?) time)/, " $2$1")
    .trim()

/** "on Friday", "at 3pm", "tomorrow" */
export function onTime(when: string, preposition = ""): string {
  if (!when || /^(?:by|before|after|until|between|from|on|in|any|some)\b/i.test(when)) return when
  // A preposition left over from the request is kept when it carries meaning, as in "by Friday".
  // For "at", "in", "on" and "with" the time itself picks the right word below.
  if (preposition && !/^(?:at|in|on|with)$/i.test(preposition)) return `${preposition} ${when}`
  if (/^\d/.test(when)) return `at ${when}`
  return /^(?:this|next|tomorrow|today|tonight|every|the day|whenever|new year)/i.test(when)
    ? when
    : `on ${when}`
}

const COMMON =
  /^(?:(?:north|south|east|west|main|front|school|campus|subway) )?(?:library|gym|office|lab|station|park|museum|gate|caf[eé]|canteen|studio|exit|entrance)$/i

/** "on Zoom", "at your lab" */
function atPlace(place: string): string {
  // Common places need an article, "at the library", and so must be caught before the last line,
  // which puts a bare "at" before a name.
  if (COMMON.test(place)) return `at the ${place}`
  if (!place || PLACED.test(place) || /^online$/i.test(place)) return place
  if (/^(?:an? )?(?:phone|call|phone call)$/i.test(place)) return "by phone"
  if (/^(?:an? )?video(?: call)?$/i.test(place)) return "on a video call"
  return /^(?:zoom|teams|facetime|wechat|skype)/i.test(place) ? `on ${capital(place)}` : `at ${place}`
}

/** "Dinner" and "Skating", where they began a message */
const BEGAN = /^(?:An?|The|Dinner|Lunch|Brunch|Breakfast|Coffee|Drinks?|Tea|Hotpot|Ramen|[A-Z][a-z]+ing)\b/
/** What is done doesn't say "go for" again behind "suit you for". */
const GOES =
  /^(?:to )?(?:go (?:for|to|out for) |go (?=[a-z]+ing\b)|come (?=[a-z]+ing\b)|(?:grab|get|have|do|play|eat|drink|share|join me for|come to|come over for) (?=an? |some |[a-z]+$|board games|video games))/i
const BY_ITSELF = /^(?:to )?(?:see|take|meet|meet up|talk|chat|catch up)(?: with)?(?: (?:me|you))?$/i

/** "thank him for introducing me": without its thanks it would ask for it. */
const IS_PAST = /^(?:for )?[a-z]{3,}ing (?:me|my|us)\b/i

type Plan = {
  time: string
  deed?: string
  place?: string
  isOnline: boolean
  /** Otherwise the time is but an offer. */
  isAgreed: boolean
  /**
   * The other is to name the day. A favour then gets "When would it suit you?" behind it; in the
   * other branch an empty time leads to the same question.
   */
  leavesTime?: boolean
  matters: readonly string[]
}

/** How an invitation asks, with what it is about. */
export function askInEnglish({ time, place = "", isOnline, isAgreed, leavesTime, ...plan }: Plan): string {
  const when = timeInEnglish(time)
  // The deed has to fit behind "suit you for", so openings and companions are cut: "a tennis
  // partner" becomes "tennis". A deed that is merely a text or a letter is dropped.
  const deed = addressedInEnglish(plan.deed ?? "")
    .replace(/^it['’]?s (?:for |about )?|^(?:over|during|for) /i, "")
    .replace(SAID_BESIDE, "")
    .replace(BEGAN, (first) => first.toLowerCase())
    .replace(/^an? (.+) (?:partner|buddy|mate)$/i, "$1")
    .replace(/^the (?=(?:[a-z]+ )?call$)/i, "")
    .replace(/^an? (?:message|text|note|letter|e?mail)$/i, "")
  // Verbs of going are taken off as well, so that "go for a walk" leaves "a walk", and a bare
  // "walk" gets its article.
  const doing = deed
    .replace(BY_ITSELF, "")
    .replace(GOES, "")
    .replace(/ (?:together )?with (?:me|you|us)$| together$/i, "")
    .replace(
      /^(?=(?:walk|run|ride|swim|hike|drink|beer|call|movie|film|concert|picnic|game|match|meal)$)/i,
      "a ",
    )
  // If a verb is still left, the deed can't serve as a noun and joins the matters as a request or
  // a wish of its own.
  const own = toldOf(doing)
  const isDone = doing !== "" && own.kind !== "sentence"
  const all = [...(isDone ? [own] : []), ...plan.matters.filter((one) => !IS_PAST.test(one)).map(matterOf)]
  // Merged requests share one opening, and "could you" and "could I" don't mix. With any favour
  // present, loans go to the other sentences.
  const asked = all.some(({ kind }) => kind === "favour") ? "favour" : "loan"
  const noun = isDone ? "" : doing
  // "come along", beside what they come to
  const isSaid = (text: string) => noun !== "" && /^(?:come|join|go)\b/i.test(text)
  const favours = all.flatMap(({ kind, text }) => (kind === asked && !isSaid(text) ? text : []))
  const others = all.filter(({ kind }) => kind !== asked).map(sentenceOf)
  const where = addressedInEnglish(place).replace(/ (?:together )?with (?:me|you|us)$/i, "")
  if (favours.length > 0 && !noun) {
    // Inner requests lose their hanging preposition, but the last keeps its own for the time:
    // "send the drawings by" with "Friday" ends as "Could you send the drawings by Friday?"
    const whole = joined(
      favours.map((one, at) => (at < favours.length - 1 ? one.replace(ENDS_OPEN, "") : one)),
    )
    const [, preposition] = ENDS_OPEN.exec(whole) ?? []
    // A time that is merely offered is left out, so that the favour isn't tied to a day nobody
    // chose.
    const parts = [whole.replace(ENDS_OPEN, ""), atPlace(where), isAgreed ? onTime(when, preposition) : ""]
    const asks = leavesTime ? ["When would it suit you?"] : []
    return [sentenceOf({ kind: asked, text: parts.filter(Boolean).join(" ") }), ...asks, ...others].join(" ")
  }
  const call = isOnline && !noun && !/^online$/i.test(where) ? callOn(where) : ""
  // "Would before Friday suit you" doesn't work, so a limit is asked with "could we meet". With no
  // time at all, the question asks for one.
  const suits = /^(?:before|after|by|until)\b/i.test(when)
    ? `could we meet ${when}`
    : when
      ? `would ${when.replace(BOUNDED, "$1, $2,")} suit you`
      : "when would it suit you"
  const what = noun || call
  const asks = asSentence(`${suits}${what && ` for ${what}`}${where && !call ? ` ${atPlace(where)}` : ""}?`)
  const favour = favours.length > 0 ? [sentenceOf({ kind: asked, text: joined(favours) })] : []
  // With a noun or a call the question explains itself and goes first. Without one, the reasons
  // come before it.
  return (what ? [asks, ...others, ...favour] : [...others, asks]).join(" ")
}

const callOn = (said: string): string => {
  // A leading "the" is cut here and "on" further down. Otherwise "on zoom" would count as already
  // placed in atPlace and keep its small letter, instead of giving "a call on Zoom".
  const place = said.replace(/^the /i, "")
  return /^an? /i.test(place)
    ? place
    : /. call$/i.test(place)
      ? `a ${place}`
      : /video/i.test(place)
        ? "a video call"
        : /phone|^call$/i.test(place)
          ? "a call"
          : `a call ${atPlace(place.replace(/^on /i, ""))}`
}
