/*
 * Puts into words, in Chinese or English, the people whom a search has found: an opening sentence,
 * a portrait of each, and advice on how to begin with the first. `introducePeople` takes matches
 * that are already ranked, lets the fit of the first one decide the tone of the opening, and
 * leaves the advice to `wayIn`. The sentences of `opening` and `wayIn` are built in both languages
 * and one is picked at the end. Two further functions speak of a single person without any wish.
 */
import type { Member, Texts } from "../members/member"
import { type Language, type Match, STRONG_FIT } from "./matchPeople"
import { soughtAndFound } from "./reasons"
import { CITIES } from "./topics"
import type { Wish } from "./wish"

/**
 * Read by the number of matches, so both lists must reach as far as `MOST_PEOPLE`, now 3. A fourth
 * match would put the word "undefined" into the sentence.
 */
const COUNT_ZH = ["", "一", "两", "三"]
const COUNT_EN = ["", "one person", "two people", "three people"]

/**
 * Joins what the wish names, absent parts left out: the city 深圳 and the topic 机器人 give "深圳 · 机器人".
 * A third topic is dropped. Null means that the wish names nothing, and `opening` chooses its
 * words by that.
 */
function labelOf({ topics, city, school, circle }: Wish, language: Language): string | null {
  const place = language === "zh" ? city?.name : city?.english
  const parts = [
    place,
    school,
    circle?.label[language],
    ...topics.slice(0, 2).map(({ label }) => label[language]),
  ]
  return parts.filter(Boolean).join(" · ") || null
}

/** Says nothing of whom it is after: "推荐几个人给我", "who should I meet". */
const FOR_WHOEVER =
  /^([帮给我推荐介绍认识找想要见约发现看有哪些几个位一二三两\d新朋友人同学校圈子里谁值得合适该聊的这周在吗呢呀吧啊\s，。？?！!]+|[^\u4e00-\u9fff]*(people|someone|somebody|who should|friends?)[^\u4e00-\u9fff]{0,24})$/i

function opening(
  label: string | null,
  count: number,
  isWeak: boolean,
  question: string,
  { isFurther, isNearBy }: Purpose,
): Texts {
  const zh = COUNT_ZH[count]
  const en = COUNT_EN[count]
  // The weak cases come first and quote the label without a check. For matches from `matchOne`
  // that holds: a wish without topics gets a fit of 0.8, above `STRONG_FIT`, so a weak one has a
  // topic to quote.
  if (isWeak && isFurther) {
    return {
      zh: `${isNearBy ? "附近" : ""}写着「${label}」的都给你点过名了，离得最近的还有这${zh}位：`,
      en: `I have named everybody ${isNearBy ? "near you " : ""}whose card says "${label}". The nearest beside them, ${en}:`,
    }
  }
  if (isWeak) {
    return {
      zh: `${isNearBy ? "附近" : "名片上"}没有谁写着「${label}」，离得最近的是这${zh}位：`,
      en: `No card ${isNearBy ? "near you " : ""}says just "${label}". The nearest I can see, ${en}:`,
    }
  }
  // Without a label there are two cases: the question wants something that the wish couldn't
  // grasp, which is admitted here, or it asks for just anybody, which the next case answers.
  if (!label && !FOR_WHOEVER.test(question)) {
    return {
      zh: `谁正好合适，名片上看不出来。我先想到这${zh}位，问一句就知道：`,
      en: `Cards don't tell who fits that. I thought of ${en} first; ask, and you will know:`,
    }
  }
  if (!label) {
    return {
      zh: `看过你的名片，我先想到这${zh}位：`,
      en: `Going by your card, I thought of ${en} first:`,
    }
  }
  return {
    zh: `「${label}」这条航线上，有${zh}位值得你见：`,
    en: `On "${label}" I see ${en} worth your time:`,
  }
}

type Purpose = {
  /** What they are wanted for is done in one place. */
  isThere?: boolean
  /** Only those who live near were looked at first. */
  isNearBy?: boolean
  /** Whoever has it on their card was shown before. */
  isFurther?: boolean
}

/** Nobody has to travel for a question. */
function mayCall(asker: Member, { city }: Member): Texts {
  if (!asker.city || !city || asker.city === city) return { zh: "", en: "" }
  const english = CITIES.find(({ name }) => name === city)?.english ?? city
  // The English begins with a blank because it is appended to a finished sentence.
  return { zh: `TA 在${city}，打个电话也能聊。`, en: ` They live in ${english}; a call will do, too.` }
}

/** Why the first line to somebody is easy, or how to make it so. */
function wayIn(asker: Member, member: Member, { isThere }: Purpose = {}): Texts {
  const call = isThere ? { zh: "", en: "" } : mayCall(asker, member)
  // The member goes first and the asker second, since the sentences below speak of what the member
  // is looking for.
  const shared = soughtAndFound(member, asker)
  if (shared) {
    return {
      zh: `TA 自己也在留意「${shared.label.zh}」，开口不用绕。${call.zh}`,
      en: `${member.name} has an eye on ${shared.label.en} too, so say what you want without tacking.${call.en}`,
    }
  }
  // Both must have a city; two empty ones would otherwise count as the same town.
  if (asker.city && asker.city === member.city) {
    return {
      zh: "你们同城，见一面，半小时就能探出水深。",
      en: "You share a city; meet once, and half an hour will sound the depth.",
    }
  }
  // `call` is blank here, so where the place is settled there is no advice beyond whom to start
  // with.
  if (isThere) return call
  return {
    zh: `先写一句话，说清你想问的那件事。${call.zh}`,
    en: `Begin with one line that says what you want to ask.${call.en}`,
  }
}

export function portraitOf({ name, portrait }: Member, language: Language): string {
  if (language === "en") return `**${name}** ${portrait.en}.`
  return `**${name}**${/[A-Za-z]$/.test(name) ? " " : ""}${portrait.zh}。`
}

/** The captain's words about somebody whom the question names. */
export const describeOne = (asker: Member, member: Member, language: Language) =>
  `${portraitOf(member, language)}\n\n${wayIn(asker, member)[language]}`

/** What he knows of them besides, for whoever has heard that. */
export function describeInFull({ name, portrait, lately, bio }: Member, language: Language): string {
  if (language === "en") {
    const news = lately ? `The latest: ${lately.en}. ` : "I have heard no news from them yet. "
    // An empty bio adds nothing, as `&&` then yields the empty string itself.
    return `**${name}** ${portrait.en}.\n\n${news}${bio && `The card says: "${bio}" `}Begin by asking about that.`
  }
  const news = lately ? `最近的动静：${lately.zh}。` : "最近的动静，TA 还没和我说过。"
  return `**${name}**${portrait.zh}。\n\n${news}${bio && `名片上写着：「${bio}」`}从这里问起就好。`
}

/** The captain's words for the people found: who, what they do, and where to begin. */
export function introducePeople(
  asker: Member,
  wish: Wish,
  matches: [Match, ...Match[]],
  language: Language,
  purpose: Purpose,
) {
  const label = labelOf(wish, language)
  // `rankPeople` sorts strong fits before weak ones, so a weak first match means that all are
  // weak. Somebody with a fit of 0.8 for the only topic, but in another city, comes to 0.4 and is
  // weak.
  const isWeak = matches[0].fit < STRONG_FIT
  const lines = matches.map(({ member }) => portraitOf(member, language))
  const [{ member: first }] = matches
  const start = { zh: `先从${first.name}开始。`, en: `Start with ${first.name}. ` }
  const advice = (matches.length > 1 ? start[language] : "") + wayIn(asker, first, purpose)[language]
  // `matchOne` admits nobody from outside the circle, so a weak fit falls short elsewhere, and the
  // circle is kept out of what the opening says no card shows.
  const text = [
    opening(
      isWeak ? labelOf({ ...wish, circle: undefined }, language) : label,
      matches.length,
      isWeak,
      wish.text,
      purpose,
    )[language],
    lines.join("\n"),
    advice.trim(),
  ]
  // An empty advice is filtered out, so no blank paragraph trails. `demandLabel` keeps the circle
  // even where the opening left it out.
  return { text: text.filter(Boolean).join("\n\n"), demandLabel: label, isWeak }
}
