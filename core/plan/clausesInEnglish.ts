import type { Word } from "../sentences/cut"
import { is } from "../sentences/wordKinds"
import { activityAndPlace, pieceOf, type TimeAt, timesIn } from "./phrasesInEnglish"
import type { Piece } from "./pieces"
import { isTogether, isVerbal, statesInEnglish, VERBS, withoutPronoun } from "./tellInEnglish"
import { whoComes } from "./whoComes"
import { isPrivateInEnglish } from "./wish"

/** A new clause begins at a mark, and where somebody else or something else is spoken of. */
const BETWEEN = new RegExp(
  `[,;:!?\\n()]+|\\.(?!\\d)|(?<=\\S) (?:and|but|because|so|since|as|though|while|when|where|cause) (?=(?:i|we|he|she|it|they|there|that['’]?s)\\b|(?:@|(?:my|our|his|her|the) [a-z]+) (?:is|are|was|has|had|can|could|said|will)\\b)|(?<=\\S) and (?=(?:then |also |maybe )?(?:to )?(?:${VERBS}|need|want|could|can|would)\\b)|(?<=\\S) (?=because|if it\\b|so that\\b|to say thank)`,
  "i",
)

/** Before what is said: "ok so maybe", "lol not like that", "what I mean is" */
const OPENS =
  /^(?:(?:and|but|so|oh|ok(?:ay)?|well|hey|hi|hello|no+(?= (?:i|not|wait|only|that|it)\b|$)|yes|yeah|yep|lol|haha+|actually|like|sorry|wait|ugh|ah|also|then|just|maybe|perhaps|please|pls|great|cool|sure|hm+|btw|by the way|on second thought|i think|i guess|rather|instead|still|what i (?:mean|want|meant) is|i (?:mean|meant|said)(?: that)?|(?:it|that) should (?:be|have been)(?= §)|i(?:['’]d| would) (?:be (?:very |so |really )?(?:grateful|happy|glad)|appreciate it) if|i(?:['’]m| was| am)? wonder(?:ing|ed)? (?:if|whether)|do you think)\b\s*)+/i
/** "could you", "I'd like to" before an order to the captain */
const WANTS_HIM_TO =
  /^(?:(?:can|could|would|will) (?:you|u) (?:please )?|you (?:can|could) |i(?:['’]d| would)? (?:like|love|want)(?: you)? to |let['’]s )(?=(?:ask|tell|get|invite|see if|check|book|set up|arrange|schedule|organi[sz]e|make|change|move|do|not|push|have @)\b)/i

/** Whom the captain is to ask for something, and for what. */
const ASKED =
  /^(?:(?:(?:i(?:['’]d| would)? )(?:like|love|want|need)|ask|tell|get|invite|want|need|have|let|remind|check with) (?:@|(?:him|her|them|(?:the |that )(?:[a-z]+ )?(?:one|person|guy|lady|first|second|third))\b)(?:(?:,? and |, )@)* ?|(?:see|check|ask) (?=(?:if|whether|about|for|how|what)\b))/i
const THEY = "(?:he|she|they|@)"
const FREE =
  "(?:free|available|around|up for|ok(?:ay)? with|interested in|into|down for|in the mood for|in)\\b"
/** "if she is free at 9:30", "whether he wants lunch": but a time and a deed */
const WHETHER = new RegExp(
  `^(?:if|whether) (?:${THEY}(?:['’]?s| is| are)? ${FREE}|${THEY} (?:has|have|got) (?:some |any )?time\\b|${THEY} (?:wants?|would like|['’]d like|feels? like|fancies) (?!to\\b))`,
  "i",
)
/** "whether his factory can do 500 tents", "if my roommate can join" */
const ABOUT_THEIRS = /^(?:if|whether) (?:(?:my|his|her|their|our|the) |(?:there|it) (?:is|would)\b)/i
const WHETHER_THEY = new RegExp(
  `^(?:if|whether) ${THEY}(?:['’]d| (?:wants?|would like|would love|would|could|can|will|might|would be able|is able))(?: be able| mind| maybe| also| please)*(?: to)? `,
  "i",
)
/** "to read it", but not "to a small dinner" */
const TO_DO = new RegExp(`^to (?=(?:${VERBS})\\b|[a-z]+ (?:my|me|us|our|his|her|your|the|it)\\b)`, "i")
const WHETHER_I = /^(?:if|whether) (?:i|we) (?:can|could|may|might)(?: maybe| also| please)? /i
/** "can @ show me the lab", "she should bring her laptop" */
const THEY_DO = new RegExp(
  `^(?:(?:can|could|would|will|should) ${THEY}(?: please| maybe| also)? |${THEY} (?:should|must|could|might|has to|have to|needs? to)(?: also)? )(?!be\\b)`,
  "i",
)
const SOMEBODY_TO =
  /\bwho (?:can|could|would|wants to) (?!help(?: me| us)?$)|\b(?:can|could|would|will) (?:any|some)(?:one|body)(?: here| please| maybe)* (?!be\b)|\b(?:any|some)(?:one|body)\b(?: here| around| there)* (?:(?:who )?(?:would|could|can|who['’]d)(?: like to| want to| love to| maybe)? |to |wanna |wants? to )/i
/** "anyone up for showing me the old town" */
const UP_FOR_MY = /\bup for ([a-z]+)ing (?=(?:me|my|us|our)\b)/i
const A_SEARCH = /\b(?:any|some)(?:one|body)\b|\b(?:a )?(?:person|student|people|partner|buddy)\b/i
/** "anyone in San Francisco" is somebody from there. */
const LIVES =
  /(?<=\b(?:one|body|people|person|student) )(?:in|at|from|near|who|that|into) .*$|\bwho(?:['’]s)? .*$/i
/** "I'd like to see his lab", "can I borrow her suitcase", "let's have lunch" */
const I_DO =
  /^(?:(?:i|we)(?:['’]d| would| was| am|['’]m)?(?: really| just| also)* (?:like|love|want|need|hope|plan|hoping|wanting|looking)(?:ed)? to |(?:i )?wanna |i (?:need|want) (?=(?:borrow|buy|see|visit|learn|practi[sc]e|talk|play|go|eat)\b)|let['’]?s |(?:can|could|shall|may) we |we (?:can|could|should) |(?:to )(?=[a-z]))/i
const MAY_I = /^(?:can|could|may) i(?: please| maybe| also)? /i
/** What is for the captain to do, and changes but a part of the plan. */
const FOR_HIM =
  /^(?:invite|ask|tell|book|schedule|arrange|organi[sz]e|postpone|reschedule|delay|switch|shift|set|find (?!(?:him|her|them|my|our)\b)|meet|see (?:@|him|her|them|someone|somebody)|know (?:if|@)|change|move|cancel|make|push|do|add|talk to (?:someone|somebody)|have (?:it|this)|go (?:for|on|at) (?=§)|get to know|keep|wait|check)\b/i
/** "need feedback on my deck", "I have questions about my lease" */
const I_NEED =
  /^(?:(?:i|we)(?:['’]ve| have| also| really| just)* )?((?:need|want|could use|have|got) (?:(?:some|a few|two|three|an?|his|her|your|\d+) )?(?:[a-z]+ )?(?:advice|feedback|help|questions?|tips|opinion|ideas?|input)\b.*)$/i
/** "its 2 pages", "it's for my thesis" */
const TELLS_SIZE =
  /^(?:it['’]?s|it is|it takes|that['’]?s)(?: only| just| about| like)* (?:\d+|two|three|four|five|ten|half|an?) (?:\w+ )?(?:pages?|minutes?|mins?|hours?|words|slides)\b.*$/i
/** What the other is to read is told word by word, beside the plan. */
const DICTATES =
  /^(?:add|say|write|mention|put|include|note|explain|warn|(?:tell|let) (?:@|him|her|them)(?: know)?)\b(?! to\b)/i
const A_TIME_ALONE =
  /^(?:[§\s]|same time|instead|please|it['’]?s|now|that|then|for|at|on|we|meet|could|can)*$/i
/** "take the lunch out", "drop the part about my boss" */
const TAKES_OUT =
  /^(?:(?:take|leave|cut|get|keep) (?!@|him|her|them)(.+?) (?:out|off|away)\b|(?:take out|leave out|remove|delete|drop|cut|skip|lose|scrap|forget(?: about)?|nvm|never ?mind|get rid of|don['’]?t (?:mention|write|say)(?: that)?|no|not) (?!(?:last|like|so|only|just|yet|sure|that|there|really|now|one|the last)\b)(.+))/i
const OF_THE_TEXT =
  /^(?:the|that|this|my|any) (?=[a-z])|["“”]| (?:part|bit|thing|sentence|line|stuff)s?\b.*$/gi
const QUOTED = /["“”][^"“”]*(?:["”]|$)|(?<![a-z])['‘][^'’]{3,}['’](?![a-z])/i
/** "coffee is on me after" */
const TREATS =
  /^(?:then )?(?:(my treat|i(?:['’]ll)? pay)$|((?:coffee|lunch|dinner|drinks?|tea|beers?|breakfast|food|it|everything))(?: is| are|['’]s)? on me\b(.*))/i
/** "I'm in Beijing next week" */
const I_AM_THERE =
  /^(?:[Ii]|[Ww]e)(?:['’]?m| am|['’]ll be| will be|['’]re| are) (?:back )?in (?:town|[A-Z]|beijing|shanghai|china)/
/** "I'll pick it up on Sunday" */
const I_COME = /^(?:i|we)(?:['’]ll| will| can| could)? (?:pick|fetch|come|drop|return|wait)\b/i

/** "let's do sushi", "can we do Sunday", but not "do you think" */
const DO = /^do (?!(?:you|we|i|they|he|she|@|not)\b)/i
/** Of "do bowling" one goes bowling. */
function doneInstead<P>(said: string): Piece<P>[] {
  const what = said.replace(DO, "")
  const isGoing = what !== said && /^(?:[a-z]+ )?(?!\w*thing\b)[a-z]+ing\b/i.test(what)
  return activityAndPlace(isGoing ? `go ${what}` : what)
}

/** "its a call", "it's for the hutong walk": the plan; "it's a bit embarrassing" isn't. */
const IT_IS = /^(?:its|it['’]s|it is|make it|make that)(?: now)? (?:actually |really |just |for )?/i
/** "bring rackets" may be for the other to read; "bring her along" invites her. */
const BRINGS = /^bring (?!@|(?:him|her|them|it|that|back)\b|.*@)[a-z]/i
/** "back by 5", "return it on Sunday": when a thing comes back, and not when two meet. */
const RETURNS = /\b(?:back|return)(?: (?:it|them))? $/i
const I_AM_FREE =
  /^(?:i|we)(?:['’]m| am| are|['’]re|['’]ll be| will be| could| can|['’]ve| have)? (?:only )?(?:free|available|around|time|have time|do|make it|meet)\b/i
const I_STAY = /^(?:i|we)(?:['’]m| am) (?:staying|living|based) (?=near|around|at|by)/i
const ENDS =
  / (?:some|any) (?=§)|[§,.;!?\n]| (?:over|during) (?=an? |some |lunch|dinner|coffee|breakfast|brunch|tea|drinks?)| (?:because|since|when|while|if|as soon|so that|lol|please|pls|instead|though|thanks|thx|maybe|sometime|then|too)\b|\s(?:on|at|in|for|by|before|after|until|till|from|around|this|next|the)? ?$/i

const beginningOf = (text: string) => text.slice(0, ENDS.exec(text)?.index ?? text.length).trim()
const toThem = (text: string) => text.replace(/@['’]s/g, "your").replace(/@/g, "you")
/** "show" of "showing", "take" of "taking" */
const withoutIng = (stem: string) =>
  /(?:tak|mak|giv|driv|writ|shar|practi[sc]|rid|danc|introduc|exchang)$/i.test(stem)
    ? `${stem}e`
    : stem.replace(/([bdgmnpt])\1$/i, "$1")
const isDeed = ({ label }: Piece<unknown>) => label === "deed"

/** What the other is asked to do, or what the member would like to: "could you …", "could I …", "to …" */
function wishOf<P>(lead: string, said: string): Piece<P>[] {
  const deed = beginningOf(said)
  const plan = activityAndPlace<P>(`to ${said}`)
  const isSilent =
    /^(?:bring (?:him|her|them)|(?:do|make|meet|come|join|be|talk|speak|chat|see|have|get out|go out|chat about .*)(?: (?:it|that|this|us|me|you|@|up|with|along|too))*|\W*)$/i
  if (
    isSilent.test(deed) ||
    isPrivateInEnglish(deed) ||
    (isTogether(deed.replace(/ with (?:@|me|us|you|s?he|him|her|them|some).*$/i, "")) && plan.some(isDeed))
  )
    return plan
  const rest = activityAndPlace<P>(said.slice(deed.length))
  return [pieceOf("deed", lead + toThem(deed)), ...rest]
}

/** What one clause tells of the plan; undefined where it merely states something. */
function readClause<P>(said: string, voice: string): Piece<P>[] | undefined {
  const clause = said.replace(OPENS, "").replace(WANTS_HIM_TO, "").replace(OPENS, "")
  const behind = (lead: RegExp) => (lead.test(clause) ? clause.replace(lead, "") : undefined)
  const [, treat, meal, when = ""] = TREATS.exec(clause) ?? []
  if (treat || meal) return [pieceOf("sentence", treat ?? `${meal} is on me${when.replace("§", "")}`)]
  const [, away, out = away] = TAKES_OUT.exec(clause) ?? []
  if (out) return [pieceOf("out", out.replace(OF_THE_TEXT, "").trim())]
  if (DICTATES.test(clause)) {
    const told = clause.replace(DICTATES, "")
    const plan = activityAndPlace<P>(told)
    return A_TIME_ALONE.test(plan.reduce((rest, { text }) => rest.replace(text, ""), told)) ? plan : undefined
  }
  // What is quoted is complained of.
  if (QUOTED.test(clause)) return readClause(clause.replace(QUOTED, " ").trim(), voice)
  // "10am here is 2am there"
  if (/§.* is §/.test(clause)) return undefined
  const isToThem = /^could you /.test(voice)
  const asked = behind(ASKED) ?? (isToThem && /^(?:if|whether) /i.test(clause) ? clause : undefined)
  if (asked !== undefined) {
    // Its verb sets it apart from what the captain is asked.
    if (/^(?:how|what|why|where|which|who|when|about)\b/i.test(asked))
      return [{ ...pieceOf<P>("matter", toThem(beginningOf(asked))), before: "ask " }]
    if (ABOUT_THEIRS.test(asked)) return [pieceOf("matter", toThem(beginningOf(asked)))]
    const ways: [RegExp, string][] = [
      [WHETHER_THEY, "could you "],
      // "invite her to thank her"
      [/^to (?=(?:thank|apologi[sz]e|celebrate|discuss|return)\b)/i, "to "],
      [TO_DO, "could you "],
      [WHETHER_I, "could I "],
      [MAY_I, "could I "],
    ]
    const [way, lead = ""] = (!WHETHER.test(asked) && ways.find(([one]) => one.test(asked))) || []
    if (way) return wishOf(lead, asked.replace(way, ""))
    const plan = activityAndPlace<P>(asked.replace(WHETHER, ""))
    // "ask her for advice on my lease", "if she has 15 minutes for a medical question"
    const [, what] = plan.some(isDeed)
      ? []
      : (/(?:^| )for ((?:an? |some |advice|help|feedback|tips)[^§]*)/i.exec(asked) ?? [])
    return what ? [...plan, pieceOf("matter", `I'd like ${beginningOf(what)}`)] : plan
  }
  const theirs = behind(THEY_DO) ?? (isToThem ? behind(/^(?:can|could|would|will) you /i) : undefined)
  // "might have half an hour for a call"
  if (theirs)
    return /^(?:have|spare|find) (?:some |half|an?|\d)/i.test(theirs)
      ? activityAndPlace(theirs)
      : wishOf("could you ", theirs)
  const [my, showing = ""] = UP_FOR_MY.exec(clause) ?? []
  if (my)
    return wishOf("could you ", `${withoutIng(showing)} ${clause.slice(clause.indexOf(my) + my.length)}`)
  const searched = SOMEBODY_TO.exec(clause)
  if (searched) {
    const deed = clause.slice(searched.index + searched[0].length)
    return / with$/i.test(beginningOf(deed))
      ? wishOf("to ", deed.replace(/ with\b/i, " with you"))
      : wishOf("could you ", deed)
  }
  if (A_SEARCH.test(clause)) {
    const [, deed = ""] = /^(.+?) with (?:an? |some)/i.exec(clause) ?? []
    return isVerbal(deed) ? wishOf("to ", `${deed} with you`) : activityAndPlace(clause.replace(LIVES, ""))
  }
  const [, need] = I_NEED.exec(clause) ?? []
  if (need) return [pieceOf("matter", `I ${beginningOf(need)}`)]
  const mine = behind(I_DO)
  if (mine) return FOR_HIM.test(mine) ? doneInstead(mine) : wishOf("to ", mine)
  const may = behind(MAY_I)
  if (may) return wishOf("could I ", may)
  if (TELLS_SIZE.test(clause)) return [pieceOf("sentence", clause)]
  // "ask him to cook and do the dishes" goes on with what he is asked.
  if (DO.test(clause) && !(isToThem && DO.test(said))) return doneInstead(clause)
  const itIs = behind(IT_IS)
  if (itIs) {
    const plan = activityAndPlace<P>(itIs)
    const [, why] = /^(?:it['’]?s|it is) ((?:to|for|about) [a-z].*)$/i.exec(clause) ?? []
    return why && plan.length === 0 ? [pieceOf("matter", `it's ${beginningOf(why)}`)] : plan
  }
  if (!voice && BRINGS.test(clause)) return [pieceOf("sentence", beginningOf(clause))]
  const near = behind(I_STAY)
  if (near) return activityAndPlace<P>(near).filter(({ label }) => label === "place")
  if (I_AM_THERE.test(clause) || I_COME.test(clause)) return []
  const [, told] = /^that ((?:i|we|it|there)\b.+)/i.exec(clause) ?? []
  if (told && voice) return [pieceOf("sentence", told)]
  if (/^the time\b/i.test(clause)) return []
  if (!I_AM_FREE.test(clause) && statesInEnglish(clause)) return undefined
  // "… and practise my Chinese"
  return voice && isVerbal(clause) ? wishOf(voice, clause) : activityAndPlace(clause)
}

/** Of "I haven't asked him yet" nobody wants a word written. */
const IS_PAST_OR_NOT =
  /n['’]?t\b|\b(?:not|never|no|said|told|asked|wrote|was|were|still|makes|says|meant|dont|havent|your?)\b/i
/** "I have no gear, can I borrow some?" */
const LACKS = /\b(?:have no|(?:don['’]?t|do not) have(?: any)?|need) ((?:an? )?[a-z]+)$/i
const isOfPeople = ({ label }: Piece<unknown>) => ["added", "instead", "left"].includes(label)

/** Each time as "§", which no phrase goes beyond. */
const markTimes = (said: string, times: readonly TimeAt<unknown>[]): string =>
  times.reduceRight(
    (text, { from, to }) =>
      `${text.slice(0, from).replace(/ (?:on|at|in|for)(?: the)? $/i, " ")}§${text.slice(to)}`,
    said,
  )

/**
 * What an English message says of the plan. Whom it is about, and what is to go, is learnt; all else is taken from clauses that
 * ask for something, and never from those that state something.
 */
export function inEnglishClauses<P>(words: readonly Word<P>[], learnt: readonly Piece<P>[]): Piece<P>[] {
  const said = words
    .map((word) => (is(word, "name") ? "@" : word.text))
    .join("")
    // "I can bring my roommate too?" asks.
    .replace(/(?<=^|[,.;!?] *)(i|we) (can|could)(?= [^,.;!?]*\?)/gi, "$2 $1")
  const times = timesIn(said, words)
  const pieces: Piece<P>[] = whoComes(learnt, said).filter(isOfPeople)
  let before = ""
  let voice = ""
  for (const clause of markTimes(said, times).split(BETWEEN)) {
    const leads = clause.split("§")
    const own = times.splice(0, leads.length - 1)
    const found = readClause<P>(clause.trim(), voice)
    const [, lacked] = LACKS.exec(before) ?? []
    const context = before
    before += clause
    if (!found) {
      const bare = clause.replace(OPENS, "").trim()
      const isTold = learnt.some(({ label, text }) => label === "sentence" && bare.includes(text))
      if (isTold && !DICTATES.test(bare) && !IS_PAST_OR_NOT.test(bare) && !isPrivateInEnglish(bare))
        pieces.push(pieceOf("sentence", bare))
      continue
    }
    const timesToldIn = (text: string) =>
      own.reduce((rest, { from, to }) => rest.replace("§", said.slice(from, to)), text)
    const deed = found.find(isDeed)
    if (/^(?:ask|tell)\b/i.test(clause.replace(OPENS, "").trim())) voice = "could you "
    if (deed) voice = /^could you /i.exec(deed.text)?.[0] ?? "to "
    pieces.push(
      ...found.map((piece) => ({
        ...piece,
        text: timesToldIn(withoutPronoun(piece.text, context)).replace(
          / (?:some|one)$/i,
          lacked ? ` ${lacked}` : "$&",
        ),
      })),
    )
    if (!found.some(({ label }) => label === "out"))
      pieces.push(
        ...own
          .filter((_, at) => !RETURNS.test(leads[at] ?? ""))
          .map(({ from, to, words: told }) => pieceOf("time", said.slice(from, to), told)),
      )
  }
  // Beside a lunch, or another favour, what one is to do is a matter of its own.
  const deeds = pieces.filter(isDeed)
  const main = deeds.findLast(({ text }) => !isVerbal(text) && !/^could /.test(text)) ?? deeds[0]
  return pieces.map((piece) =>
    isDeed(piece) && piece !== main && /^(?:could|to) /.test(piece.text)
      ? { ...piece, label: "matter" }
      : piece,
  )
}
