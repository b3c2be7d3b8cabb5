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
import { FURTHER_ON, NOBODY_ELSE, NOBODY_FITS, wayOnAfter } from "./sayings"
import { othersIn, type Reply, type Talk } from "./talk"
import { nearnessOf, topicsIn, topicsNeeded, tradeOf } from "./topics"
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

const GRUMBLES = /[不没太]|怎么|[都全又]是|n['’]t\b|\btoo\b/i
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
const ANYBODY_IS_FINE = /不会[^，,。](也行|也可以|也?没关系|都?无所谓)/

/** "刚从北京回来", "I just moved back from Beijing", but not "有没有从北京来的", "从北京来的校友" nor "I'm from Beijing, who else?" */
const CAME_FROM =
  /(?<!(有|找|认识|介绍|推荐)[^，,。！!？?\s]*)(刚从|离开|从(?![^，,。！!？?\s]{2,6}的[^，,。！!？?\s]))[^，,。！!？?\s]{2,3}(?=[回来搬毕到，,。]|过来)|(?<!\b(any(one|body)?|some(one|body)|who|people|find)\b[^,.!?]*)\b(moved|back|came|here|just|flew|i['’]m|i am) (back |here |over )?from \w+( Kong| Francisco)?(?!.*\belse\b)/i

function readSearch(said: string, talk: Talk): Search {
  const whole = withCommas(said)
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
    refused: refused.map((part) => readWish(part, asker, others)).filter((wish) => !isEmptyWish(wish)),
    waived: readWish(whole.match(WAIVED)?.join() ?? "", asker, others),
    isAnybodyFine: ANYBODY_IS_FINE.test(whole),
  }
}

/** Whether a message says anything that cards tell. */
export const saysWhom = (talk: Talk): boolean => !isEmptySearch(readSearch(talk.question, talk))

const isEmptySearch = (search: Search) =>
  isEmptyWish(search) && search.refused.length === 0 && isEmptyWish(search.waived)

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
/** "一起去听讲座", "借个三脚架": nobody does so from another city, whenever it is. */
const IN_PERSON =
  /(一[起块道]儿?|[陪带]我)(出?去|吃|喝|看|逛|跑|打(?!磨)|爬|滑|骑|玩|散|过|走|自习|吹)|找(一?个)?(人|伴)[^，,。]{0,6}(吃|喝|逛|庆祝)|借(?![鉴此口助])|\b(borrow|lend)\b/i
const namesTime = (text: string): boolean => cut(text, []).some(isTime)

const nearnessTo =
  ({ city }: Member) =>
  (member: Member) =>
    nearnessOf(city, member.city)

/** For what two do in one place: who lives near comes first, and what is soon is for nobody else. */
function nearFirst(wish: Search, talk: Talk, isMeant: (member: Member) => boolean): Match[] {
  const nearness = nearnessTo(talk.asker)
  const near = search(wish, talk, (one) => isMeant(one) && nearness(one) > 0)
  const fit = Math.max(0, ...near.map((match) => match.fit))
  near.sort((one, other) => nearness(other.member) - nearness(one.member))
  if (fit >= STRONG_FIT || (fit > 0 && namesTime(wish.text))) return near
  const far = search(wish, talk, (one) => isMeant(one) && nearness(one) === 0)
  return near.length > 0 && !far.some((match) => match.fit >= STRONG_FIT) ? near : far
}

/** "明早一起跑步", but not "明晚线上一起对稿" */
function isMeeting(text: string): boolean {
  if (isMedium(text)) return false
  const goesOut = () => TOGETHER.test(text) || cut(text, []).some((word) => is(word, ...GOING_OUT))
  return IN_PERSON.test(text) || (namesTime(text) && goesOut())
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
  const purpose = { isThere, isFurther }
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

const WHO_IS_NEXT_DOOR: Texts = {
  zh: "你那座城里没有别的同学了。住得近、能过来的，我先想到这几位：",
  en: "Nobody else lives in your city. These live close enough to come over:",
}

function whoIsNear(asked: Talk): Reply | undefined {
  const talk = { ...asked, question: fromTheWishOn(asked.question) }
  const nearness = nearnessTo(talk.asker)
  const here = somePeople(talk, WHO_IS_NEAR[talk.language], (one) => nearness(one) === 2)
  return here.people ? here : somePeople(talk, WHO_IS_NEXT_DOOR[talk.language], (one) => nearness(one) === 1)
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
  const needed = { ...said, topics: topicsNeeded(question) }
  // A camera isn't lent from another city.
  const canHelp = (one: Member) => !isForCompany || nearnessTo(asker)(one) > 0
  const isHelped = !said.topics.length && needed.topics.length && search(needed, talk, canHelp).length
  const wish = isHelped ? needed : said
  const matches = isEmptySearch(wish) ? [] : searchFor(wish, talk, isForCompany)
  const wayOn = wayOnAfter(turns.at(-1)?.content)
  if (!matches.length && wayOn) return { text: wayOn[language] }
  const found = (people: Match[]): Reply => {
    const reply = withPeople(people, wish, talk, isForCompany)
    const members = people.map(({ member }) => member)
    const away = isForCompany ? whoIsAway(members, talk) : ""
    return away ? { ...reply, text: `${reply.text}\n\n${away.trim()}` } : reply
  }
  if (matches.length || (!isForCompany && !isEmptySearch(wish))) return found(matches)
  const angle = ANGLES.find(({ asked }) => asked.test(question))
  const seen =
    (angle && somePeople(talk, angle.opening[language], (member) => angle.fits(member, asker))) ??
    (isForCompany ? whoIsNear(talk) : undefined)
  return seen?.people ? seen : found(search(wish, talk))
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
  const wish = withCondition(searchSoFar(talk), more)
  // Who was shown before the last list has been turned down, unless the member now describes them.
  const isLeft = (member: Member) =>
    more.topics.length > 0 || !standing.shown.includes(member) || standing.list.includes(member)
  const matches = searchFor(wish, talk, isMeeting(wish.text), isLeft)
  if (matches.length || !isShown) return withPeople(matches, wish, talk)
  const others = isEmptyWish(more) ? [] : search(more, talk, isNewTo(talk))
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
  // "不是古琴，是吉他" means one of those three.
  const isMeant = (one: Member) =>
    isNew(one) ||
    (more.topics.length > 0 &&
      standing.list.length > 1 &&
      standing.list.includes(one) &&
      one !== standing.person)
  const matches = isEmptySearch(wish) ? [] : searchFor(wish, talk, isMeeting(wish.text), isMeant)
  if (matches.length) return withPeople(matches, wish, talk)
  const asked = isEmptyWish(more) ? [] : search(more, talk, isNew)
  if (asked.length) return withPeople(asked, more, talk)
  const opening = isEmptySearch(wish) ? FURTHER_ON : NOBODY_ELSE
  const isNearToo = isNear(asker)
  // Who was shown for company tonight lives near, and so do the next.
  const near = standing.list.every(isNearToo)
    ? somePeople({ ...talk, question: "" }, opening[language], (one) => isNew(one) && isNearToo(one))
    : undefined
  return near?.people ? near : somePeople({ ...talk, question: "" }, opening[language], isNew)
}
