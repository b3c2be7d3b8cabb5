import type { Member, Texts } from "../members/member"
import { type Circle, circleIn } from "./circles"
import { CITIES, type City, knownOf, type Topic, topicsIn, tradeOf } from "./topics"
import { isCommon } from "./wants/wants"
import { wordsOf } from "./wants/words"

/** Whom a question asks for. */
export type Wish = {
  text: string
  topics: Topic[]
  city?: City
  school?: string
  circle?: Circle
  /** Why the captain can't tell who is meant. */
  unclear?: Texts
}

const SCHOOLS = [
  { name: "zu", words: /\bzu\b|revarovu/i },
  { name: "北大", words: /北大|\bdod\b|zerira/i },
]
/** Both schools in one word, like "清北", narrow nothing down. */
const BOTH_SCHOOLS = /revarovu-zerira/gi
const LIKE_ME = /类似|方向接近|方向相关|同方向|similar|same (field|direction)|like me/i

const literally = (words: readonly string[]) =>
  new RegExp(
    words
      .map((word) => word.replace(/[.*+?^${}()|[\]\\]/g, "\\$&"))
      .map((word) => (/^[a-z]/i.test(word) ? `\\b${word}` : word))
      .join("|"),
    "i",
  )

const saidAs = (word: string): Topic => ({ label: { zh: word, en: word }, words: literally([word]) })

/** What the question says of a field, and not all that belongs to it. */
function toTheWord(topic: Topic, text: string, members: readonly Member[]): Topic {
  const said = [...text.matchAll(new RegExp(topic.words, "gi"))].map(([word]) => word.toLowerCase())
  const names = Object.values(topic.label).map((name) => name.toLowerCase())
  const [first] = said
  if (!first || said.some((word) => names.some((name) => name.includes(word)))) return topic
  if (topic.isBroad) return { ...topic, ...saidAs(first), words: literally(said) }
  const known = said.filter((word) => members.some((member) => literally([word]).test(knownOf(member))))
  return known.length ? { ...topic, said: literally(known) } : topic
}

/** A tag or company of somebody here that the question names and no topic covers. */
function namedHere(text: string, members: readonly Member[]): Topic[] {
  const lowered = text.toLowerCase()
  const names = new Set(members.flatMap(({ tags, company }) => [...tags, company]))
  return [...names]
    .filter((name) => name.length > 1 && lowered.includes(name.toLowerCase()) && !topicsIn(name).length)
    .map(saidAs)
}

const FEW = 4

/**
 * Words that few cards have for a trade, and few members say: "编剧", or "营地" for "云下营地". What a name begins with only tells
 * its kind apart: nobody is found by "移动" for "移动支付". And a bio also has "很久" and "想做".
 */
function rareWordsIn(text: string, members: readonly Member[]): Topic[] {
  const endsIn = (word: string) => (member: Member) =>
    [member.role, member.company, ...member.tags].some((name) => name.toLowerCase().endsWith(word))
  return wordsOf(text)
    .filter((word) => !isCommon(word) && !CITIES.some(({ words }) => words.test(word)))
    .filter((word) => {
      const { length } = members.filter(endsIn(word))
      return length > 0 && length <= FEW
    })
    .map(saidAs)
}

export const fieldsIn = (text: string, members: readonly Member[]): Topic[] =>
  topicsIn(text).map((topic) => toTheWord(topic, text, members))

/** What a text speaks of, among what is known of these members. */
export function topicsOf(text: string, members: readonly Member[]): Topic[] {
  const named = [...fieldsIn(text, members), ...namedHere(text, members)]
  return named.length ? named : rareWordsIn(text, members)
}

/** "同城的有没有", "离我近一点的" */
const NEAR_BY =
  /(?<!不用|不必|不一定|不限|不要求|不是)(同城|同一?个?城市|本地(?!生活|化)|(离|住)得?[我这]?.{0,2}近)|\b(in my (own )?city|near me|near ?by|closer( to me)?)\b/i

function cityIn(text: string, { city }: Member): City | undefined {
  const named = CITIES.find(({ words }) => words.test(text))
  if (named || !city || !NEAR_BY.test(text)) return named
  return CITIES.find(({ name }) => name === city) ?? { name: city, english: city, words: /$^/ }
}

export function readWish(question: string, asker: Member, members: Iterable<Member>): Wish {
  const text = question.replace(BOTH_SCHOOLS, "")
  const topics = topicsOf(text, [...members])
  const circle = circleIn(text, asker, members)
  return {
    text,
    topics: topics.length || !LIKE_ME.test(text) ? topics : topicsIn(tradeOf(asker)),
    city: cityIn(text, asker),
    school: SCHOOLS.find(({ words }) => words.test(text))?.name,
    ...(circle && ("includes" in circle ? { circle } : { unclear: circle })),
  }
}

/** "律师不要 程牧远 明天下午" */
export const withCommas = (text: string) => text.replace(/(?<=[\u4e00-\u9fff])\s+(?=[\u4e00-\u9fff])/g, "，")

/** "不要做投资的", "上海的就算了吧", "北京以外的", "not in finance" */
export const REFUSED =
  /(不要|不想[要找]|不找|别(?!的|人)|除了|不是|\b(not|no(?! no)|except|outside|forget( about)?|enough of)\b)[^，,。.；;！!？?\n]*|[^，,。.；;！!？?\s]{2,4}(以外|之外)|[^，,。.；;！!？?\n]{2,}?(算了|就别|不要|不用|不必|不行|除外)[了吧啊呢]*(?=$|[，,。.；;！!？?\n])/gi

/** Nothing in particular: what speaks for two people is left to their cards. */
export const ANYBODY: Wish = { text: "", topics: [] }

export const isEmptyWish = ({ topics, city, school, circle, unclear }: Wish) =>
  !topics.length && !city && !school && !circle && !unclear
