import type { Member, Texts } from "../members/member"
import { setTable, suggestActivities } from "./activities"
import { ANGLES } from "./angles"
import { argueBack, noteOnWording } from "./arguing"
import { somePeople } from "./cards/company"
import { answerFollowUp } from "./cards/followUpAnswers"
import { WHO_TO } from "./cards/leads"
import { leadToCard, opensCard } from "./cards/leadToCard"
import { A_FIRST_LINE, firstLineTo } from "./cards/openers"
import { answerSeed } from "./cards/seedAnswers"
import { findClassmates } from "./classmates"
import { draftBio, draftOpener, draftShortOpener, rewriteBio } from "./drafts"
import { describeOne, introducePeople } from "./introducePeople"
import { type Language, type Match, matchItem, matchPeople } from "./matchPeople"
import { askForProfile, takeProfileAnswer } from "./profileTalk"
import {
  FOR_A_BIO,
  FOR_A_MESSAGE,
  FOR_A_QUESTION_FIRST,
  FOR_A_SHORTER_ONE,
  FOR_ACTIVITY,
  FOR_AN_END,
  FOR_ANYBODY,
  FOR_ARGUMENT,
  FOR_COMPANY,
  FOR_OTHERS,
  FOR_PROFILE,
  FOR_SOMEBODY,
  FOR_THE_NEXT_STEP,
  FOR_THIS_ONE,
  JOINING,
} from "./questions"
import {
  FURTHER_ON,
  LISTENING,
  NOBODY_ELSE,
  NOBODY_FITS,
  NOT_UNDERSTOOD,
  ON_THE_CARD,
  QUESTION_FIRST,
  SAYINGS,
  sayNext,
  THE_END,
  WHO_IS_MEANT,
  wayOnAfter,
} from "./sayings"
import type { Situation } from "./situation"
import {
  lastNamed,
  namedIn,
  personMeant,
  placeIn,
  pointsAtSomebody,
  type Reply,
  type Talk,
  type Turn,
} from "./talk"
import { ANYBODY, isEmptyWish, readWish, type Wish } from "./wish"

function joining(title: string, language: Language): string {
  return language === "zh"
    ? `「${title}」还没有人掌舵，你来定时间，它就成了。\n\n三步：定下哪天、在哪座城；告诉我想要什么样的人；我找到以后，你逐个发邀请。先说第一步。`
    : `Nobody is steering "${title}" yet; name a time and it exists.\n\nThree steps: the day and the city, the kind of people you want, and an invitation to each one I find. Start with the first.`
}

/** Where nobody is found: the way on that belongs to what the captain has just asked, or else these words. */
const atALoss = ({ turns, language }: Talk, words: Texts): Reply => ({
  text: (wayOnAfter(turns.at(-1)?.content) ?? words)[language],
})

function withPeople(matches: Match[], wish: Wish, talk: Talk): Reply {
  const { asker, language, question } = talk
  const [first, ...rest] = matches
  if (!first) return atALoss(talk, NOBODY_FITS)
  const { text, demandLabel, isWeak } = introducePeople(asker, wish, [first, ...rest], language)
  const items = matches.map((match) => matchItem(match, language))
  const draft = FOR_A_MESSAGE.test(question) ? `\n\n${draftOpener(asker, first.member, language)}` : ""
  return { text: text + draft, people: { demandLabel, weak: isWeak, items } }
}

/** One person, who alone is on the card below. */
function withOne(member: Member, text: string, { asker, language, now }: Talk): Reply {
  const items = matchPeople(asker, [member], ANYBODY, now).map((match) => matchItem(match, language))
  return { text, people: { demandLabel: member.name, weak: false, items } }
}

const introduceOne = (member: Member, talk: Talk): Reply =>
  withOne(member, describeOne(talk.asker, member, talk.language), talk)

/** A question about a field, or for anybody, begins a search; "Only in Beijing" and "anybody else?" go on with it. */
function wishSoFar({ question, turns, asker, members }: Talk): Wish {
  const asked = [...turns.filter(({ role }) => role === "user").map(({ content }) => content), question]
  const wishes = asked.map((text) => readWish(text, asker, members))
  const begun = wishes.findLastIndex(
    ({ text, topics }) => topics.length || (FOR_ANYBODY.test(text) && !FOR_OTHERS.test(text)),
  )
  const since = wishes.slice(Math.max(begun, 0))
  return {
    ...(since[0] ?? ANYBODY),
    city: since.findLast(({ city }) => city)?.city,
    school: since.findLast(({ school }) => school)?.school,
  }
}

function findPeople(talk: Talk): Reply {
  const { question, language, turns, asker, members } = talk
  const wantsOthers = FOR_OTHERS.test(question)
  const ownWish = readWish(question, asker, members)
  const wish = wantsOthers || !isEmptyWish(ownWish) ? wishSoFar(talk) : ownWish
  if (isEmptyWish(wish) && !wantsOthers && !FOR_ANYBODY.test(question)) {
    const person = personMeant(talk)
    if (person) return introduceOne(person, talk)
    if (pointsAtSomebody(question)) return { text: WHO_IS_MEANT[language] }
    const asksForPeople = FOR_COMPANY.test(question) || FOR_SOMEBODY.test(question)
    return atALoss(talk, asksForPeople ? NOBODY_FITS : NOT_UNDERSTOOD)
  }
  const angle =
    isEmptyWish(wish) && !wantsOthers ? ANGLES.find(({ asked }) => asked.test(question)) : undefined
  const seen = angle && somePeople(talk, angle.opening[language], (member) => angle.fits(member, asker))
  if (seen?.people) return seen
  const named = turns.filter(({ role }) => role === "assistant").map(({ content }) => content)
  const isNew = ({ name }: Member) => !named.some((text) => text.includes(name))
  const matches = matchPeople(asker, wantsOthers ? members.filter(isNew) : members, wish, talk.now)
  if (!wantsOthers || (matches.length && !isEmptyWish(wish))) return withPeople(matches, wish, talk)
  const opening = isEmptyWish(wish) ? FURTHER_ON : NOBODY_ELSE
  return somePeople({ ...talk, question: "" }, opening[language], isNew)
}

/** What other screens have the member ask. It may hold the words of any card. */
function beginExchange({ question, language }: Talk): string | undefined {
  const [, zhTitle, enTitle] = question.match(JOINING) ?? []
  const title = zhTitle ?? enTitle
  if (title) return joining(title, language)
  // These speak of people and first messages too, but ask to be questioned first.
  if (!FOR_A_QUESTION_FIRST.test(question)) return undefined
  return (SAYINGS.find(({ when }) => when.test(question)) ?? QUESTION_FIRST)[language]
}

function withoutPeople(talk: Talk): string | undefined {
  const { question, language, asker } = talk
  if (FOR_A_BIO.test(question)) return draftBio(asker, language) ?? askForProfile(asker, language)
  const isForMessage = FOR_A_MESSAGE.test(question)
  const named = namedIn(question, talk)
  if (isForMessage && named) return draftOpener(asker, named, language)
  if (FOR_COMPANY.test(question)) return undefined
  const last = personMeant(talk) ?? lastNamed(talk)
  if (last && FOR_A_SHORTER_ONE.test(question)) return draftShortOpener(asker, last, language)
  if (isForMessage) return last ? draftOpener(asker, last, language) : WHO_TO[language]
  const saying = SAYINGS.find(({ when }) => when.test(question))
  if (saying?.playsNamed && named && language === "zh") return `对面坐的是**${named.name}**。${saying.zh}`
  if (saying) return saying[language]
  if (FOR_ARGUMENT.test(question)) return argueBack(question, asker, language)
  if (FOR_ACTIVITY.test(question)) return suggestActivities(language)
  return FOR_PROFILE.test(question) ? askForProfile(asker, language) : undefined
}

/** Takes the question as the answer to something the captain has just asked. */
function continueExchange(talk: Talk): string | undefined {
  const { question, turns, language } = talk
  const isAboutPeople = [FOR_COMPANY, FOR_ANYBODY, FOR_OTHERS].some((words) => words.test(question))
  const lastReply = turns.at(-1)?.content
  if (isAboutPeople || !lastReply) return undefined
  const next = takeProfileAnswer(talk) ?? (FOR_AN_END.test(question) ? THE_END[language] : sayNext(lastReply))
  const wantsNotes = turns
    .findLast(({ role, content }) => role === "user" && content.includes("彩排"))
    ?.content.includes("逐字引用")
  return next?.includes("彩排到这儿") && wantsNotes ? `${noteOnWording(question)}\n\n${next}` : next
}

/** The step that the captain has just offered, as far as words go: a first line to somebody. The rest is the cards' doing. */
function takeNextStep(talk: Talk): Reply | undefined {
  const { question, turns, asker, members, language } = talk
  const [asked = "", reply = ""] = turns.slice(-2).map(({ content }) => content)
  const isAgreed = FOR_THE_NEXT_STEP.test(question)
  const named = namedIn(reply, talk)
  // Where nobody was named, "第二个" and "还有吗" mean what the card shows.
  const looksAtCard = placeIn(question) !== undefined || FOR_OTHERS.test(question)
  const isOnCard = isAgreed || (looksAtCard && !named && isEmptyWish(readWish(question, asker, members)))
  if (isOnCard && (opensCard(asked, asker) || A_FIRST_LINE.test(reply)))
    return { text: ON_THE_CARD[language] }

  const chosen = FOR_THIS_ONE.test(question) ? personMeant(talk) : undefined
  const person = chosen ?? (isAgreed ? named : undefined)
  if (person) return withOne(person, firstLineTo(person, { ...talk, question: asked }), talk)
  return isAgreed ? { text: LISTENING[language] } : undefined
}

// The character in a sister product's name, as in "Vexo.|闸", makes no question Chinese.
const CHINESE = /(?<!\.\|)[\u4e00-\u9fff]/
/** "AI" and "Mia Chen" are the same in either language. */
const NO_SENTENCE = /^\S+(\s\S+)?$/

/**
 * A question in no language of its own is answered in the one that was spoken last. Nor do members' names make one
 * Chinese, as in "Write an opener to 周屿".
 */
function languageOf(question: string, turns: Turn[], members: Member[]): Language {
  if (CHINESE.test(members.reduce((text, { name }) => text.replaceAll(name, ""), question))) return "zh"
  const earlier = turns.findLast(({ role }) => role === "user")
  if (NO_SENTENCE.test(question) && earlier)
    return languageOf(earlier.content.trim(), turns.slice(0, turns.indexOf(earlier)), members)
  return /[a-z]/.test(question) ? "en" : "zh"
}

/** The captain's reply to the last thing the member said; `subject` stands in where nothing was said yet. */
export function answer(messages: Turn[], situation: Situation, subject = ""): Reply {
  const at = messages.findLastIndex(({ role }) => role === "user")
  const question = (messages[at]?.content ?? subject).trim()
  const turns = messages.slice(0, Math.max(at, 0))
  const talk: Talk = {
    question,
    language: languageOf(question, turns, situation.members),
    turns,
    ...situation,
  }

  // The member's bio, which is quoted there, may hold the words of anything else.
  const bio = rewriteBio(talk)
  if (bio) return { text: bio }

  const classmates = findClassmates(question, situation)
  if (classmates) return classmates

  const opening = beginExchange(talk)
  if (opening) return { text: opening }

  const aboveCard = answerFollowUp(talk) ?? answerSeed(talk) ?? leadToCard(talk)
  if (aboveCard) return aboveCard

  const text = withoutPeople(talk) ?? continueExchange(talk)
  if (text) return { text }

  const nextStep = setTable(talk) ?? takeNextStep(talk)
  if (nextStep) return nextStep

  const named = namedIn(question, talk)
  return named ? introduceOne(named, talk) : findPeople(talk)
}
