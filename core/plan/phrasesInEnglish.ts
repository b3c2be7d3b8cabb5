import type { Word } from "../sentences/cut"
import { is, isTime } from "../sentences/wordKinds"
import type { Piece } from "./pieces"
import { isVerbal } from "./tellInEnglish"
import { isNoDay } from "./wording"

/** A piece by what it says alone, whatever stands around it. */
export const pieceOf = <P>(
  label: Piece<P>["label"],
  text: string,
  words: readonly Word<P>[] = [],
): Piece<P> => ({ label, text, words, before: "", after: "" })

/** "after lunch", "3 o'clock" and "12ish" tell a time as a whole. */
const AS_ONE =
  /^(?:(?:after|before) (?:lunch|dinner|breakfast|brunch|class|work|school)|\d{1,2}(?:ish| ?o['’]?clock))$/i
function inWholeTimes<P>(words: readonly Word<P>[]): Word<P>[] {
  const whole: Word<P>[] = []
  for (let at = 0; at < words.length; at++) {
    const word = words[at]
    const size = [7, 5, 3, 2].find((count) =>
      AS_ONE.test(
        words
          .slice(at, at + count)
          .map(({ text }) => text)
          .join(""),
      ),
    )
    if (word && size) {
      const text = words
        .slice(at, at + size)
        .map((one) => one.text)
        .join("")
      whole.push({ ...word, kind: /^\d/.test(text) ? "clock" : "loose", text, plain: text.toLowerCase() })
      at += size - 1
    } else if (word) whole.push(word)
  }
  return whole
}

/** Where a time stands in a message, with the words that tell it. */
export type TimeAt<P> = { from: number; to: number; words: Word<P>[] }

/** Before these a mere figure is an hour: "at 2", "after 2", "make it 4". */
const BEFORE_HOUR =
  /\b(?:at|after|before|until|till|from|by|to|or|between|make it|do|say|would|meant?|around|about|[a-z]+day|tonight|tomorrow|morning|afternoon|evening) $/i
const isDay = (word?: Word<unknown>) => is(word, "day", "englishDay", "date", "feast")
/** "at 40 books", "to 2 people" */
const NO_HOUR =
  /^ (?!(?:o['’]?clock|or|and|to|till|until|if|then|please|on|at|in|for|with|instead|works?|is|would|sharp|my|your|[a-z]+ time|this|next|today|tonight|tomorrow|mon|tue|wed|thu|fri|sat|sun)\b)[a-z]/i
const BOUNDS = /(?:\bany ?time )?\b(?:after|before|until|till|from|between|by)(?: the)? $/i
const JOINS = /^(?:at|on|in|the|from|to|or|until|till|and|between|around|about|,|-|–|\s+)$/
/** What of it tells more than the times that it joins. */
const TELLS = /^(?:from|to|or|until|till|and|between|-|–)$/
/** "10am San Francisco time", but not "at 3 next time" */
const ZONE =
  /^ (?!(?:at|on|for|same|every|next|this|any|some|first|last|the|all|in|if|is)\b)(?:[a-z]+ ){1,2}time\b/i
/** "instead of noon", "can't do Saturday", but not "I meant Saturday" */
const IS_REFUSED =
  /(?:\b(?:instead of|rather than|not|no|forget|cannot|busy|away)|\b(?:ca|wo|do|does|did|is|are|was|could|would|should)n['’]?t) (?:(?:do|make|come|it|have time|meet) )*(?:at |on )?$/i
/** "Friday doesn't work" */
const FALLS_OUT = /^ (?:(?:does|wo|is|ca)(?:n['’]?t| not)|is (?:bad|full|busy|taken|too|impossible|no ))\b/i

function isWhen(word: Word<unknown>, before: string, after: string): boolean {
  if (is(word, "figure")) return Number(word.text) <= 24 && BEFORE_HOUR.test(before) && !NO_HOUR.test(after)
  // "I am", "around here"
  if (/^[ap]m$/.test(word.plain) || (is(word, "loose") && !AS_ONE.test(word.text))) return false
  return isTime(word) && !isNoDay(before, word.text)
}

const SPACE = { kind: "space", text: " ", plain: " ", clause: 0 } as const

/** What tells the time alone: of "Wednesday evening, at 7pm" that is "Wednesday 7pm", and "Friday the 8th" is one day. */
function timeAlone<P>(words: readonly Word<P>[]): Word<P>[] {
  const told = words.filter(({ plain }) => !JOINS.test(plain) || TELLS.test(plain))
  const isExact = told.some(({ plain }) => /\d ?[ap]m$/.test(plain))
  const [day, date] = told
  const isDated = is(day, "englishDay") && is(date, "date")
  const joined =
    isDated && day && date
      ? [{ ...date, text: `${day.text} ${date.text}`, plain: `${day.plain} ${date.plain}` }, ...told.slice(2)]
      : told
  return joined
    .filter((word) => !isExact || !is(word, "part"))
    .flatMap((word, at) => (at > 0 ? [SPACE, word] : [word]))
}
const capitalOfZone = (zone: string) =>
  zone.replace(/\b(?!time\b|my\b|your\b|o['’])[a-z]/g, (letter, at: number) =>
    /[a-z'’]/i.test(zone.charAt(at - 1)) ? letter : letter.toUpperCase(),
  )

/** The times of an English message, each with its bounds: "any time after 2", "from 2 to 4pm". */
export function timesIn<P>(said: string, cutWords: readonly Word<P>[]): TimeAt<P>[] {
  const words = inWholeTimes(cutWords)
  const starts: number[] = []
  let length = 0
  for (const word of words) {
    starts.push(length)
    length += is(word, "name") ? 1 : word.text.length
  }
  const startOf = (at: number) => starts[at] ?? said.length
  const isWhenAt = (at: number) => {
    const word = words[at]
    return !!word && isWhen(word, said.slice(0, startOf(at)), said.slice(startOf(at + 1)))
  }
  const times: TimeAt<P>[] = []
  for (let at = 0; at < words.length; at++) {
    if (!isWhenAt(at)) continue
    let end = at + 1
    for (
      let next = end;
      next < words.length && (isWhenAt(next) || JOINS.test(words[next]?.plain ?? ""));
      next++
    )
      if (isWhenAt(next)) {
        // "can't do Saturday, Sunday?"
        if (isDay(words[next]) && words.slice(end, next).some(({ plain }) => plain === ",")) break
        end = next + 1
      }
    const [bounds = ""] = BOUNDS.exec(said.slice(0, startOf(at))) ?? []
    const own = timeAlone(words.slice(at, end))
    const rest = said.slice(startOf(end))
    const hasHour = own.some((word) => is(word, "clock", "hour", "figure"))
    const [zone = ""] = (hasHour && ZONE.exec(rest)) || []
    const asWord = (text: string): Word<P>[] =>
      text ? [{ kind: "latin", text, plain: text.toLowerCase(), clause: 0 }] : []
    const from = startOf(at) - bounds.length
    // "borrow it until Thursday"
    const isOfDeed = /^(?:un)?till? /i.test(bounds) && /[a-z] $/i.test(said.slice(0, from))
    if (!isOfDeed && !IS_REFUSED.test(said.slice(0, from)) && !FALLS_OUT.test(rest))
      times.push({
        from,
        to: startOf(end) + zone.length,
        words: [...asWord(bounds.replace("the ", "").toLowerCase()), ...own, ...asWord(capitalOfZone(zone))],
      })
    at = end - 1
  }
  return times
}

const ONLINE =
  /\b(?:online|on (?:the phone|zoom|teams|wechat|facetime|video)|(?:over|via|by) (?:the )?(?:phone|zoom|teams|wechat|facetime|video))\b/i
/** What follows "at" or "in" and is no place: "at all", "in Chinese" */
const NO_PLACE =
  "(?!(?:all|it|once|least|last|first|this|that|ages|person|english|one|the (?:one|same|end|beginning|moment|time)|person|case|total|general|advance|return|touch|english|chinese|mandarin|town|about|them|him|her|me|you|some|an?(?= (?:bit|few|while|hurry)))\\b)"
const ENDS_PLACE =
  "with|for|on|and|but|so|to|if|because|after|before|please|instead|then|maybe|next|this|right|works?|would|could|is|are|i|we|he|she|over|pls|thanks|though|too|or|perhaps|like|ok|who|that|which|really|tho|lol|these|those|actually|now|first"
const PLACE = new RegExp(
  `\\b(?:canteen|room|building|gate|hall|studio|cafeteria) \\d+\\b|\\b(?:(?:somewhere|anywhere|someplace)(?: (?!(?:${ENDS_PLACE})\\b)(?=[a-z]))?|(?:at|in|near|nearby|outside|inside|opposite|close to|next to|in front of|around|by) (?=[a-z])${NO_PLACE}|on (?=campus)|from (?=the ))(?:[\\p{L}\\d'’-]+(?: (?!(?:${ENDS_PLACE})\\b)[\\p{L}\\d'’-]+)*)?`,
  "iu",
)

const PLACES =
  "campus|canteen|cafeteria|caf[eé]|coffee shop|tea house|restaurant|bar|pub|library|gym|gate|park|museum|gallery|archive|cinema|theat(?:er|re)|hall|lab|office|dorm|building|room|studio|station|airport|hotel|hospital|school|university|mall|market|shop|store|bookstore|court|pool|rink|stadium|lake|river|bridge|temple|garden|square|street|hutong|house|flat|apartment|home|place|lobby|entrance|corner|tower|mountain|beach|kitchen|workshop|clinic|club|zoo"
/** Such words are a place whatever stands before them; a name in small letters only right behind what two do there, or when. */
const IS_PLACE = new RegExp(`\\b(?:${PLACES})s?\\b|^(?:some|any)(?:where|place)|\\p{Lu}`, "u")
/** "my place", "the cafe near east gate" */
const PLACE_ALONE = new RegExp(
  `^[§\\s]*(?:to )?((?:(?:the|my|your|his|her|our|a) )?(?:(?!(?:to|the|no|not|about|same|any|that|this|another|other)\\b)[a-z]+ ){0,2}(?:${PLACES})(?: (?:near|by|next to|opposite|in|at|on) [^§]+)?)(?: (?:instead|then|maybe|please|rather|now|actually|at|around|on|§)|\\s)*$`,
  "i",
)

const ACTIVITIES =
  "coffee|tea|lunch|dinner|brunch|breakfast|drinks?|beers?|wine|meals?|food|snacks?|ramen|noodles|sushi|bbq|barbecue|hot ?pot|dumplings|walk|run|ride|hike|swim|jog|stroll|tour|trip|picnic|game|games|match|round|session|call|chat|talk|movie|film|screening|concert|exhibition|show|play|museum|party|gathering|karaoke|ktv|interview|zoom|tennis|football|soccer|basketball|badminton|ping ?pong|chess|yoga|skating|skiing|running|hiking|cycling|climbing|swimming|sailing|birdwatching|shopping|sightseeing|language exchange|jam"
/** "a quick call", "board games", "a bike ride" */
const ACTIVITY = new RegExp(
  `(?:\\b(?:an?|some|the|our|my) )?(?:\\b(?!(?:for|have|has|to|grab|get|a|an|some|the|our|do|eat|drink|play|watch|see|not|no|and|or|over|at|want|wants|with|is|its|it['’]s|be|go|maybe|then|next|my|his|her|your|in|on|of|make|just|about|like|min|mins|minute|hour|half|we|can|could|i|you|he|she|they|if|that|who|me|him|them|us|please|ask|invite|free|up|actually|set|join|rather|wanna|buy|bring|@)\\b)[a-z-]+ ){0,2}\\b(?:${ACTIVITIES})\\b(?! (?:is (?!better|fine|nicer|good|great|ok)|are|was|were|part|bit|thing|line|sentence|place|people|person|lady|guy|one|late|shops?|companies|industry|on me|it|him|her|@|me|off)\\b)`,
  "gi",
)
/** "if we can talk" and "talk about his thesis" name nothing that two do. */
const AS_VERB = /^(?:talk|call|chat|walk|run|ride|swim|show|play|film|jam|meet)$/i
const SUBJECT = /\b(?:to|can|could|we|i|you|he|she|they|will|would) $/i
const SPEAKS_ABOUT = /^(?:we )?(?:talk|chat) about\b/i
/** "walk" of "for walk", as learners write, and "half hour call" */
const LACKS_ARTICLE =
  /^(?:(?!(?:an?|the|some|our|my|\d+)\b)[a-z-]+ )?(?:call|chat|walk|run|ride|hike|swim|game|match|meal|movie|film|concert|trip|tour|picnic|interview|drink|beer)$/i
/** "go ice skating" */
const GOING = /\bgo(?:ing)? ((?:[a-z]+ )?[a-z]+ing)\b/i
const LENGTH =
  /\b(?:half(?: an)? hour|(?:\d+|an|one|two|three|a few|ten|twenty|thirty) (?:min(?:ute)?s?|hours?))\b/i
const REFUSED =
  /\b(?:no|not|forget|skip|drop|without|instead of|rather than|n['’]t want|bring)(?: an?| the| any)? ?$/i

const IS_BEFORE_PLACE = new RegExp(
  `(?:^|§|[,@]|\\b(?:${ACTIVITIES}|meet|meet up|go|be|it|me|us|you|him|her|them|maybe|or|rather|better|skating|[a-z]+ing together))\\s*$`,
  "i",
)
/** "lunch at din tai fung", but not "working in robotics" */
const isPlace = (where: string, before: string): boolean =>
  !/^in (?:beijing|china|town|the city)$| (?:one|guy|lady|girl|person|student)$/i.test(where.trim()) &&
  (IS_PLACE.test(where.trim()) || IS_BEFORE_PLACE.test(before))

/** "a call about returns", but not "about 20 minutes" */
const ABOUT = /\babout (?!(?:an?|half|that|it|this|right|to)\b)[a-z][^§]*?(?= with @|§|$)/i

/** What two do together, and where: of "lunch at the canteen" "lunch" and "at the canteen". */
export function activityAndPlace<P>(text: string): Piece<P>[] {
  const [online] = ONLINE.exec(text) ?? []
  const [about] = ABOUT.exec(text) ?? []
  const said = about ? text.replace(about, " ") : text
  const [, alone] = isVerbal(said.replace(/§/g, "").trim()) ? [] : (PLACE_ALONE.exec(said) ?? [])
  if (alone) return [pieceOf("place", alone.trim())]
  const { 0: where = "", index = 0 } = (!online && PLACE.exec(said)) || {}
  const place = where && isPlace(where, said.slice(0, index)) ? where : ""
  const rest = said.replace(online ?? where, " ")
  const found = [...rest.matchAll(ACTIVITY)].filter(
    ({ index, 0: one }) =>
      !REFUSED.test(rest.slice(0, index)) &&
      !(AS_VERB.test(one) && (SUBJECT.test(rest.slice(0, index)) || SPEAKS_ABOUT.test(text))),
  )
  const [length] = LENGTH.exec(rest) ?? []
  const [, going] = GOING.exec(rest) ?? []
  const activity = going ?? found.at(-1)?.[0]
  return [
    ...(online ? [pieceOf<P>("place", online.replace(/^on (?=zoom)/i, "on "))] : []),
    ...(place
      ? [
          pieceOf<P>(
            "place",
            place
              .trim()
              .replace(/^at /i, "")
              .replace(/^(?:In|On|Near|From|Around|By|Next|Somewhere|Outside)\b/, (word) =>
                word.toLowerCase(),
              ),
          ),
        ]
      : []),
    ...(activity ? [pieceOf<P>("deed", activity.trim().replace(LACKS_ARTICLE, "a $&"))] : []),
    ...(about ? [pieceOf<P>("matter", about.trim())] : []),
    ...(length ? [pieceOf<P>("length", length)] : []),
  ]
}
