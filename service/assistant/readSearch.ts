import { isMedium } from "@/core/plan/plan"
import { cut } from "@/core/sentences/cut"
import { is } from "@/core/sentences/wordKinds"
import type { Member } from "../members/member"
import { othersIn, type Talk } from "./talk"
import { PICTURES, type Topic, topicsIn, topicsNeeded, tradeOf } from "./topics"
import { ANYBODY, isEmptyWish, REFUSED, readWish, type Wish, withCommas } from "./wish"

/** All that was asked for, and what nobody may be or do. */
export type Search = Wish & { refused: Wish[]; waived: Wish; isAnybodyFine?: boolean }

const NOTHING: Search = { ...ANYBODY, refused: [], waived: ANYBODY }

const ASKS =
  /[想要]|有没?有?|找|求|换|借|谁|[教陪]我|\b(any(one|body)?|some(one|body)|who|people|find|need|looking|prefer|meet|borrow)\b/i
const CLAUSES = /(?<=[，,。.！!？?…；;\n])|\s(?=(?:and|but|so|because)\s)/i

/** "天天关在屋里写东西", "论文写得要吐了", "exams are over": whoever is tired of it, or through with it, looks for something else. */
const TIRED_OF =
  /天天|整天|一直在|老是|总是|快?要?(发霉|吐|疯|崩溃|炸)了|[累烦腻够闷惨]|终于|[考写做忙弄]完|\b((is|are|was|finally) over|tired|sick of|done with|all day|finally|bored|stressed)\b/i
const LOOKS_FOR =
  /有没有|找|求|借|谁|认识|一[起块]|[教陪]我|[想要]约|介绍|推荐|\b(any(one|body)?|some(one|body)|who|find|looking|meet|(want|like|love) to)\b/i

/** "医生让我动一动，想找人跑步", "Exams are over and I'd love somebody to…": what leads up to the wish names no field for it. */
export function fromTheWishOn(text: string): string {
  const parts = text.split(CLAUSES).filter((part) => !TIRED_OF.test(part) || LOOKS_FOR.test(part))
  const begins = parts.findIndex((part) => ASKS.test(part) && topicsIn(part).length > 0)
  return parts.slice(Math.max(begins, 0)).join("")
}

export const isOf = (member: Member, { city, circle, topics }: Wish): boolean =>
  member.city === city?.name ||
  !!circle?.includes(member) ||
  topics.some(({ said, words }) => (said ?? words).test(tradeOf(member)))

const GRUMBLES =
  /[不没太]|怎么|[都全又]还?是|^\s*([他她]们?|ta)[在是住]|n['’]t\b|\b(too|though|tho|all|(he|she|they)(['’]?(s|re)| is| are) in)\b/i
/** "投资我不太懂", "律师都太贵了吧", "I know little about it": whoever says so still looks for the field. */
const STILL_WISHED =
  /[不没].{0,2}[懂会熟]|了解|一窍|得.{0,3}[不差烂]|水平|[贵忙]|\b(know|understand|good at|expensive|busy|afford)\b/i

/** "上海的跑不到一块去", "都是工作的大佬", "isn't that the bird person?": what those who were shown are isn't wished for. */
const grumblesIn = (text: string, talk: Talk): string[] =>
  text.split(CLAUSES).filter((part) => {
    if (ASKS.test(part) || !GRUMBLES.test(part)) return false
    const wish = readWish(part, talk.asker, othersIn(talk))
    if (!wish.city && STILL_WISHED.test(part)) return false
    return talk.standing.list.some((one) => isOf(one, wish))
  })

/** "不跑步也行", "不在北京也可以": only what it names is no longer asked for. */
const WAIVED = /(不|(?<!有)没)[^，,。.；;！!？?\n]*?(也行|也可以|没关系|无所谓)/g
/** "会不会跑无所谓", "不会下也行" */
const ANYBODY_IS_FINE = /不会[^，,。]?(也行|也可以|也?没关系|都?无所谓)/

/** "刚从北京回来", "I just moved back from Beijing", but not "有没有从北京来的", "从北京来的校友" nor "I'm from Beijing, who else?" */
const CAME_FROM =
  /(?<!(有|找|认识|介绍|推荐)[^，,。！!？?\s]*)(刚从|离开|从(?![^，,。！!？?\s]{2,6}的[^，,。！!？?\s]))[^，,。！!？?\s]{2,3}(?=[回来搬毕到，,。]|过来)|(?<!\b(any(one|body)?|some(one|body)|who|people|find)\b[^,.!?]*)\b(moved|back|came|here|just|flew|i['’]m|i am) (back |here |over )?from \w+( Kong| Francisco)?(?!.*\belse\b)/i

/** "It sounds like a robot", "像机器人写的" */
const LIKE_WHAT = /\b(sound|feel|look|read)s? like an? \w+|像[^，,。.！!？?\s]{1,6}?(一样|似的|写的|说的)/gi

/** "不要学生" names whom "要学生" would ask for. */
const asWanted = (refused: string): string =>
  refused
    .replace(/^(不要|不想[要找]|不找|别)/, "要")
    .replace(/^(not?|except|enough of|forget( about)?)\b/i, "find")

export function readSearch(said: string, talk: Talk): Search {
  const whole = withCommas(said).replace(LIKE_WHAT, "")
  const text = whole.replace(WAIVED, "")
  const { asker } = talk
  // What only the member has on their card finds nobody.
  const others = othersIn(talk)
  const refused = [...grumblesIn(text, talk), ...(text.match(REFUSED) ?? [])]
  const sought = refused.reduce((rest, said) => rest.replace(said, ""), text)
  const { topics, city } = readWish(fromTheWishOn(sought), asker, others)
  return {
    ...readWish(sought.replace(CAME_FROM, ""), asker, others),
    topics,
    ...(city && !CAME_FROM.test(sought) && { city }),
    refused: refused
      .map((part) => readWish(asWanted(part), asker, others))
      .filter((wish) => !isEmptyWish(wish)),
    waived: readWish(whole.match(WAIVED)?.join() ?? "", asker, others),
    isAnybodyFine: ANYBODY_IS_FINE.test(whole),
  }
}

/** Whether a message says anything that cards tell. */
export const saysWhom = (talk: Talk): boolean => !isEmptySearch(readSearch(talk.question, talk))

export const isEmptySearch = (search: Search) =>
  isEmptyWish(search) && search.refused.length === 0 && isEmptyWish(search.waived) && !search.isAnybodyFine

/** Another field adds to what is looked for; another city, school or circle takes the place of the one before. */
export function withCondition(search: Search, more: Search): Search {
  const gone = [more, more.waived, ...more.refused].flatMap(({ topics }) =>
    topics.map(({ label }) => label.zh),
  )
  const kept = search.topics.filter(({ label }) => !more.isAnybodyFine && !gone.includes(label.zh))
  return {
    text: `${search.text}\n${more.text}`,
    topics: [...kept, ...more.topics],
    city: more.city ?? (more.waived.city ? undefined : search.city),
    school: more.school ?? search.school,
    circle: more.circle ?? search.circle,
    refused: [...search.refused, ...more.refused],
    waived: ANYBODY,
  }
}

export const searchSoFar = (talk: Talk): Search =>
  talk.standing.wished.map((text) => readSearch(text, talk)).reduce(withCondition, NOTHING)

export const GOING_OUT = [
  "coffee",
  "drink",
  "meal",
  "lunchOrDinner",
  "food",
  "liquor",
  "soft",
  "deed",
] as const

export const askedIn = (question: string): string =>
  withCommas(question)
    .split(CLAUSES)
    .filter((part) => LOOKS_FOR.test(part))
    .join("")

/** "谁陪我去图书馆", "一起吃面" */
const isOuting = (asked: string): boolean =>
  !isMedium(asked) &&
  (/[陪带跟和]我?(一起)?出?去/.test(asked) || cut(asked, []).some((word) => is(word, ...GOING_OUT)))

/** Whose field it takes, of all that a request speaks of. */
export function fieldsAskedFor(question: string, { topics }: Search): Topic[] {
  const asked = askedIn(question)
  if (topicsIn(asked).length > 0) return topics
  // "想拍攀岩的视频，谁有三脚架" asks no climber.
  const lent = topicsNeeded(asked).filter((one) => one === PICTURES)
  if (lent.length > 0) return lent
  // "写代码写到脖子疼，谁一起去打球", but not "找个人吃饭，最好做新药的"
  const parts = withCommas(question).split(CLAUSES)
  const from = parts.findIndex((part) => LOOKS_FOR.test(part))
  const isWished = parts.some((part, at) => (at > from || ASKS.test(part)) && topicsIn(part).length > 0)
  if (isOuting(asked)) return isWished ? topics : topicsNeeded(asked)
  const needed = topicsNeeded(question)
  // "储能项目要签合同了，想找人过一眼" wants a lawyer, and a résumé for a post in product work whoever knows that.
  const isOneOfThem = topics.some(({ label }) => label === needed[0]?.label)
  return topics.length === 0 || isOneOfThem ? needed : topics
}
