import { isMedium } from "@/core/plan/plan"
import { cut } from "@/core/sentences/cut"
import { is, isTime } from "@/core/sentences/wordKinds"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import type { Member, Texts } from "../members/member"
import { tellAbout } from "./aboutOne"
import { ANGLES } from "./angles"
import { isNear, somePeople, whoIsAway } from "./cards/company"
import { introducePeople, portraitOf } from "./introducePeople"
import { type Match, matchItem, matchPeople, rankPeople, STRONG_FIT } from "./matchPeople"
import { fitTo } from "./reasons"
import { FURTHER_ON, NOBODY_ELSE, NOBODY_FITS, wayOnAfter } from "./sayings"
import { othersIn, type Reply, type Talk } from "./talk"
import { CITIES, nearnessOf, PICTURES, type Topic, topicsIn, topicsNeeded, tradeOf } from "./topics"
import { firstWishOf } from "./wants/wants"
import { ANYBODY, isEmptyWish, REFUSED, readWish, type Wish, withCommas } from "./wish"

/** All that was asked for, and what nobody may be or do. */
type Search = Wish & { refused: Wish[]; waived: Wish; isAnybodyFine?: boolean }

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
function fromTheWishOn(text: string): string {
  const parts = text.split(CLAUSES).filter((part) => !TIRED_OF.test(part) || LOOKS_FOR.test(part))
  const begins = parts.findIndex((part) => ASKS.test(part) && topicsIn(part).length > 0)
  return parts.slice(Math.max(begins, 0)).join("")
}

const isOf = (member: Member, { city, circle, topics }: Wish): boolean =>
  member.city === city?.name ||
  !!circle?.includes(member) ||
  topics.some(({ said, words }) => (said ?? words).test(tradeOf(member)))

const GRUMBLES =
  /[不没太]|怎么|[都全又]是|^\s*([他她]们?|ta)[在是住]|n['’]t\b|\b(too|though|tho|all|(he|she|they)(['’]?(s|re)| is| are) in)\b/i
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

function readSearch(said: string, talk: Talk): Search {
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

const isEmptySearch = (search: Search) =>
  isEmptyWish(search) && search.refused.length === 0 && isEmptyWish(search.waived) && !search.isAnybodyFine

/** Another field adds to what is looked for; another city, school or circle takes the place of the one before. */
function withCondition(search: Search, more: Search): Search {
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

const searchSoFar = (talk: Talk): Search =>
  talk.standing.wished.map((text) => readSearch(text, talk)).reduce(withCondition, NOTHING)

function search(wish: Search, talk: Talk, isMeant: (member: Member) => boolean = () => true): Match[] {
  const findable = talk.members.filter(
    (member) =>
      isSelfDiscoverable(member) && isMeant(member) && !wish.refused.some((one) => isOf(member, one)),
  )
  return matchPeople(talk.asker, findable, wish, talk.now)
}

const TOGETHER = /一[起块道]|[陪带]我|搭子|\b(together|join|with me|walk|show (me|us) around|anyone up)\b/i
/** "借个三脚架": nobody lends it from another city. */
const LENDS = /借(?![鉴此口助])|\b(borrow|lend)\b/i
const namesTime = (text: string): boolean => cut(text, []).some(isTime)

const nearnessTo =
  ({ city }: Member) =>
  (member: Member) =>
    nearnessOf(city, member.city)

const IS_SOON = /今|明[天早晚儿]|现在|这会儿|马上|[待等]会|\b(tonight|today|tomorrow|now)\b/i

/** For what two do in one place: who lives near comes first, and what is soon is for nobody else. */
function nearFirst(wish: Search, talk: Talk, isMeant: (member: Member) => boolean): Match[] {
  const nearness = nearnessTo(talk.asker)
  const isStrong = ({ fit }: Match) => fit >= STRONG_FIT
  const near = search(wish, talk, (one) => isMeant(one) && nearness(one) > 0)
  near.sort((one, other) => nearness(other.member) - nearness(one.member))
  if (near.some(isStrong) || (near.length > 0 && IS_SOON.test(wish.text))) return near
  const far = search(wish, talk, (one) => isMeant(one) && nearness(one) === 0)
  return near.length > 0 && !far.some(isStrong) ? near : far
}

/** "明早一起跑步", but not "明晚线上一起对稿" */
function isMeeting(text: string): boolean {
  if (isMedium(text)) return false
  const goesOut = () => TOGETHER.test(text) || cut(text, []).some((word) => is(word, ...GOING_OUT))
  const isForCompany = () => text.split("\n").some((said) => firstWishOf(said) === "company")
  return LENDS.test(text) || (namesTime(text) && goesOut()) || isForCompany()
}
const GOING_OUT = ["coffee", "drink", "meal", "lunchOrDinner", "food", "liquor", "soft", "deed"] as const

const searchFor = (wish: Search, talk: Talk, isThere: boolean, isMeant = (_member: Member) => true) =>
  isThere && !wish.city && !isMedium(wish.text) ? nearFirst(wish, talk, isMeant) : search(wish, talk, isMeant)

/** Where he has looked, and nobody fits: the card below says so, too. */
const nobodyFits = ({ language }: Talk): Reply => ({
  text: NOBODY_FITS[language],
  people: { demandLabel: null, weak: false, items: [] },
})

function withPeople(matches: Match[], wish: Search, talk: Talk, isThere = isMeeting(wish.text)): Reply {
  const { asker, language } = talk
  const [first, ...rest] = matches
  if (!first) return nobodyFits(talk)
  const { shown } = talk.standing
  const isFurther =
    wish.topics.length === 1 &&
    !matches.some(({ member }) => shown.includes(member)) &&
    search(wish, talk, (one) => shown.includes(one)).some(({ fit }) => fit >= STRONG_FIT)
  const purpose = { isThere, isFurther, isNearBy: isThere && !wish.city && !isMedium(wish.text) }
  const { text, demandLabel, isWeak } = introducePeople(asker, wish, [first, ...rest], language, purpose)
  const items = matches.map((match) => matchItem(match, language))
  return { text, people: { demandLabel, weak: isWeak, items } }
}

/** They alone are on the card below. */
export function withAll(people: readonly Member[], text: string, { asker, language, now }: Talk): Reply {
  const items = people
    .flatMap((one) => matchPeople(asker, [one], ANYBODY, now))
    .map((match) => matchItem(match, language))
  return { text, people: { demandLabel: people[0]?.name ?? null, weak: false, items } }
}

export const withOne = (member: Member, text: string, talk: Talk): Reply => withAll([member], text, talk)

export const introduceOne = (member: Member, talk: Talk): Reply =>
  withOne(member, tellAbout(member, talk), talk)

/** Those who were shown last, in the same order and for the same reasons. */
export function showAgain(talk: Talk, opening: Texts, closing?: Texts): Reply {
  const { asker, language, now, standing } = talk
  const wish = searchSoFar(talk)
  const matches = standing.list.flatMap((one) => {
    const [match] = rankPeople(asker, [one], wish, now)
    return match ?? rankPeople(asker, [one], ANYBODY, now)
  })
  const lines = matches.map(({ member }) => portraitOf(member, language)).join("\n")
  return {
    text: [opening[language], lines, closing?.[language]].filter(Boolean).join("\n\n"),
    people: { demandLabel: null, weak: false, items: matches.map((match) => matchItem(match, language)) },
  }
}

const WHO_IS_NEAR: Texts = {
  zh: "谁有空，得问了才知道。同城的，我先想到这几位：",
  en: "Who has time, only they can say. In your own city I would ask these first:",
}

const NOBODY_ELSE_IN = {
  zh: (city: string) => `${city}没有别的同学了。`,
  en: (city: string) => `Nobody else lives in ${city}. `,
}
const CAN_COME_OVER: Texts = {
  zh: "住得近、能过来的，我先想到这几位：",
  en: "These live close enough to come over:",
}
const STILL_THESE: Texts = { zh: "先不换人：", en: "It is still these:" }

/** Those next door to a city where nobody else lives. */
function whoIsNextDoor(city: string, talk: Talk): Reply {
  const english = CITIES.find(({ name }) => name === city)?.english ?? city
  const nobody = { zh: NOBODY_ELSE_IN.zh(city), en: NOBODY_ELSE_IN.en(english) }
  const opening = nobody[talk.language] + CAN_COME_OVER[talk.language]
  const near = somePeople(talk, opening, (one) => nearnessOf(city, one.city) === 1)
  if (near.people || talk.standing.list.length === 0) return near
  return showAgain(talk, { zh: nobody.zh + STILL_THESE.zh, en: nobody.en + STILL_THESE.en })
}

const isDeserted = (city: string, { members, asker }: Talk): boolean =>
  city !== "" && !members.some((one) => one !== asker && one.city === city)

function whoIsNear(asked: Talk): Reply {
  const talk = { ...asked, question: fromTheWishOn(asked.question) }
  const { city } = talk.asker
  if (isDeserted(city, talk)) return whoIsNextDoor(city, talk)
  return somePeople(talk, WHO_IS_NEAR[talk.language], isNear(talk.asker))
}

const askedIn = (question: string): string =>
  withCommas(question)
    .split(CLAUSES)
    .filter((part) => LOOKS_FOR.test(part))
    .join("")

/** "谁陪我去图书馆", "一起吃面" */
const isOuting = (asked: string): boolean =>
  !isMedium(asked) &&
  (/[陪带跟和]我?(一起)?出?去/.test(asked) || cut(asked, []).some((word) => is(word, ...GOING_OUT)))

/** Whose field it takes, of all that a request speaks of. */
function fieldsAskedFor(question: string, { topics }: Search): Topic[] {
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

/**
 * For a new request. Where it holds nothing that cards tell, those whom he would pick anyway; for company, those who live
 * near.
 */
export function findPeople(talk: Talk, { wantsCompany = false } = {}): Reply {
  const { question, language, asker, turns } = talk
  const isForCompany = wantsCompany || isMeeting(question)
  const said = readSearch(question, talk)
  if (said.unclear) return { text: said.unclear[language] }
  const needed = { ...said, topics: fieldsAskedFor(question, said) }
  // A camera isn't lent from another city.
  const canHelp = (one: Member) => !isForCompany || nearnessTo(asker)(one) > 0
  const isHelped = said.topics.length > 0 || search(needed, talk, canHelp).length > 0
  const wish = isHelped ? needed : said
  const matches = isEmptySearch(wish) ? [] : searchFor(wish, talk, isForCompany)
  const wayOn = wayOnAfter(turns.at(-1)?.content)
  if (!matches.length && wayOn) return { text: wayOn[language] }
  const found = (people: Match[], sought = wish): Reply => {
    const reply = withPeople(people, sought, talk, isForCompany)
    const members = people.map(({ member }) => member)
    const away = isForCompany ? whoIsAway(members, talk) : ""
    return away ? { ...reply, text: `${reply.text}\n\n${away.trim()}` } : reply
  }
  const isNamed = topicsIn(askedIn(question)).length > 0 || said.topics.length === 0
  if (matches.length || (!isForCompany && !isEmptySearch(wish) && isNamed)) return found(matches)
  const angle = ANGLES.find(({ asked }) => asked.test(question))
  const seen = angle && somePeople(talk, angle.opening[language], (member) => angle.fits(member, asker))
  if (seen?.people) return seen
  const near = isForCompany ? whoIsNear(talk) : undefined
  // "生态调查的汇报，谁帮我看看" is for anybody where nobody does ecology.
  const forAnybody = isNamed ? wish : { ...wish, topics: [] }
  return near?.people ? near : found(search(forAnybody, talk), forAnybody)
}

const NOT_ON_CARDS: Texts = {
  zh: "这一点名片上看不出来，我不乱猜。先不换人，问一句就知道：",
  en: "Cards don't tell that, and I won't guess. It is the same people; they will tell you at once:",
}
/** For the next such condition. */
const KEPT_IN_MIND: Texts = {
  zh: "这条也记着，见面前先问 TA。人先不换：",
  en: "I keep that in mind, too; ask them before you meet. It is still these:",
}
const NOBODY_WITH_BOTH: Texts = {
  zh: "再加上这一条，船上就没有人了。先不换人：",
  en: "With that condition nobody is left. I keep these:",
}

/** With one condition more. */
export function narrowDown(talk: Talk): Reply {
  const { question, language, standing, turns } = talk
  const more = readSearch(question, talk)
  if (more.unclear) return { text: more.unclear[language] }
  const isShown = standing.list.length > 0
  if (isEmptySearch(more)) {
    const hasSaidSo = turns.at(-1)?.content.startsWith(NOT_ON_CARDS[language])
    return isShown ? showAgain(talk, hasSaidSo ? KEPT_IN_MIND : NOT_ON_CARDS) : findPeople(talk)
  }
  // "都不在我这儿啊，有没有同城的"
  if (isShown && more.city && isDeserted(more.city.name, talk))
    return whoIsNextDoor(more.city.name, { ...talk, question: standing.wished.join("\n") })
  const asked = searchSoFar(talk)
  // "想参加天文社的观测，有人拼车吗": whom he has shown for want of an astronomer needn't be one.
  const topics = asked.topics.filter((one) => standing.list.some((member) => fitTo(member, one, asked.text)))
  const wish = withCondition(isShown ? { ...asked, topics } : asked, more)
  // Who was shown before the last list has been turned down, unless the member now describes them.
  const isLeft = (member: Member) =>
    more.topics.length > 0 || !standing.shown.includes(member) || standing.list.includes(member)
  const matches = searchFor(wish, talk, isMeeting(wish.text), isLeft)
  if (matches.length || !isShown) return withPeople(matches, wish, talk)
  // "上海的太远了，有没有学生" wants others, and "有没有学生" alone is one condition more.
  const isAnother = more.topics.length + more.refused.length > 0
  const others = isAnother ? search(more, talk, isNewTo(talk)) : []
  return others.length ? withPeople(others, more, talk) : showAgain(talk, NOBODY_WITH_BOTH)
}

const isNewTo =
  ({ standing: { shown } }: Talk) =>
  (member: Member) =>
    !shown.includes(member)

/** Others than all who were shown: those who fit as well, and then those worth meeting anyway. */
export function findOthers(talk: Talk): Reply {
  const { question, language, standing, asker } = talk
  const more = readSearch(question, talk)
  const wish = more.topics.length ? more : withCondition(searchSoFar(talk), more)
  const isNew = isNewTo(talk)
  // "不是古琴，是吉他" and "程牧远在上海太远，有没有北京的" mean one of those three.
  const isMeant = (one: Member) =>
    isNew(one) ||
    ((more.topics.length > 0 || more.city !== undefined) &&
      standing.list.length > 1 &&
      standing.list.includes(one) &&
      one !== standing.person)
  const matches = isEmptySearch(wish) ? [] : searchFor(wish, talk, isMeeting(wish.text), isMeant)
  if (matches.length) return withPeople(matches, wish, talk)
  const asked = more.topics.length ? search(more, talk, isNew) : []
  if (asked.length) return withPeople(asked, more, talk)
  const opening = isEmptySearch(wish) ? FURTHER_ON : NOBODY_ELSE
  const isNearToo = isNear(asker)
  // Who was shown for company tonight lives near, and so do the next.
  const near = standing.list.every(isNearToo)
    ? somePeople({ ...talk, question: "" }, opening[language], (one) => isNew(one) && isNearToo(one))
    : undefined
  const isThere = (one: Member) => isNew(one) && (!more.city || one.city === more.city.name)
  return near?.people ? near : somePeople({ ...talk, question: "" }, opening[language], isThere)
}
