/*
 * Picks the captain's one reply to the member's last message. `answer` first rewrites the member's
 * turns so that people go by their whole names where it can; `answerTo` then works out question,
 * language and standing, bundles them with the situation as `talk`, and offers that to one handler
 * after another. A handler declines by returning undefined, and the first reply found wins, so the
 * order of the calls decides what an ambiguous message means. Nothing is kept here between calls:
 * where the talk stands is read from the turns each time. Small talk comes last and takes whatever
 * is left.
 */
import { calledName } from "@/core/calledName"
import { beginsWithFamilyName } from "@/core/sentences/familyNames"
import { heard } from "@/core/sentences/heard"
import { placeIn, refusedIn } from "@/core/sentences/people"
import { callsOff, detectIntent, withPlainAsking } from "@/features/cards/detectIntent"
import type { Member } from "../members/member"
import { setTable, suggestActivities } from "./activities"
import { argueBack, noteOnWording } from "./arguing"
import { aTable } from "./cards/company"
import { answerFollowUp } from "./cards/followUpAnswers"
import { WHO_TO } from "./cards/leads"
import { leadToCard } from "./cards/leadToCard"
import { opensCard } from "./cards/opensCard"
import { answerSeed } from "./cards/seedAnswers"
import { findClassmates } from "./classmates"
import { draftBio, draftOpener, draftShortOpener, rewriteBio } from "./drafts"
import { findPeople, introduceOne } from "./findPeople"
import { draftedFor, followPlan, takeBack } from "./followPlan"
import { asksForReason, followTalk, writeTo } from "./followTalk"
import type { Language } from "./matchPeople"
import { askForProfile, asksForCard, takeProfileAnswer } from "./profileTalk"
import {
  FOR_A_BIO,
  FOR_A_MESSAGE,
  FOR_A_QUESTION_FIRST,
  FOR_A_SHORTER_ONE,
  FOR_ACTIVITY,
  FOR_AN_END,
  FOR_ARGUMENT,
  FOR_PROFILE,
  FOR_THE_NEXT_STEP,
  JOINING,
} from "./questions"
import { ON_THE_CARD, QUESTION_FIRST, SAYINGS, sayNext, THE_END, wayOnAfter } from "./sayings"
import type { Situation } from "./situation"
import { chat } from "./smallTalk"
import { standingAfter, type Want, wantOf } from "./standing"
import { leaveItThere, tellNoPlaces } from "./stillThere"
import {
  everyNamedIn,
  lastNamed,
  namedIn,
  othersIn,
  personMeant,
  type Reply,
  type Talk,
  type Turn,
} from "./talk"
import { firstWishOf } from "./wants/wants"
import { asksWhatFor, tellAboutInvited, tellHowToTellThem, tellOfSent } from "./whatWasSent"

function joining(title: string, language: Language): string {
  return language === "zh"
    ? `「${title}」还没有人掌舵，你来定时间，它就成了。\n\n三步：定下哪天、在哪座城；告诉我想要什么样的人；我找到以后，你逐个发邀请。先说第一步。`
    : `Nobody is steering "${title}" yet; name a time and it exists.\n\nThree steps: the day and the city, the kind of people you want, and an invitation to each one I find. Start with the first.`
}

/** What other screens have the member ask. It may hold the words of any card. */
function beginExchange({ question, language }: Talk): string | undefined {
  // No match gives null, hence the empty array: both titles are then undefined and the question
  // goes on to the test below.
  const [, zhTitle, enTitle] = question.match(JOINING) ?? []
  const title = zhTitle ?? enTitle
  if (title) return joining(title, language)
  // These speak of people and first messages too, but ask to be questioned first.
  if (!FOR_A_QUESTION_FIRST.test(question)) return undefined
  // Several sayings may fit, and the first in `SAYINGS` wins, so their order there matters.
  return (SAYINGS.find(({ when }) => when.test(question)) ?? QUESTION_FIRST)[language]
}

/**
 * Reached only after `answerWish` has declined. Undefined hands the question back to `answerTo`,
 * which then introduces whoever is meant, or chats.
 */
function withoutPeople(talk: Talk): string | undefined {
  const { question, language, asker } = talk
  if (FOR_A_BIO.test(question)) return draftBio(asker, language) ?? askForProfile(asker, language)
  const isForMessage = FOR_A_MESSAGE.test(question)
  const named = namedIn(question, talk)
  // A name in this very question goes before anybody from earlier turns, who are looked up only
  // below.
  if (isForMessage && named) return draftOpener(asker, named, language)
  const last = personMeant(talk) ?? lastNamed(talk)
  // Has to stand before the plain message test: a request that fits both patterns would otherwise
  // get the full-length draft again.
  if (last && FOR_A_SHORTER_ONE.test(question)) return draftShortOpener(asker, last, language)
  if (isForMessage) return last ? draftOpener(asker, last, language) : WHO_TO[language]
  const saying = SAYINGS.find(({ when }) => when.test(question))
  // Only the Chinese saying is introduced with the name; in English the same saying follows on the
  // next line without it.
  if (saying?.playsNamed && named && language === "zh") return `对面坐的是**${named.name}**。${saying.zh}`
  if (saying) return saying[language]
  if (FOR_ARGUMENT.test(question)) return argueBack(question, asker, language)
  if (FOR_ACTIVITY.test(question)) return suggestActivities(language)
  return FOR_PROFILE.test(question) ? askForProfile(asker, language) : undefined
}

/** Takes the question as the answer to something that the captain has begun. */
function continueExchange(talk: Talk): string | undefined {
  const { question, turns, language, asker } = talk
  const lastReply = turns.at(-1)?.content
  // A message that opens a card or carries a wish of its own breaks off the exchange instead of
  // being swallowed as an answer to it.
  const isAnother = opensCard(question, asker) || firstWishOf(question, { isAnswer: true }) !== "none"
  if (!lastReply || isAnother) return undefined
  // The place in the script is found from the text of the last reply alone, so rewording a
  // scripted line also touches how the exchange goes on.
  const next = sayNext(lastReply)
  // Wanting to stop counts only while something is going on: a next line is due, or the last reply
  // asked for the card.
  if ((next || asksForCard(lastReply)) && FOR_AN_END.test(question)) return THE_END[language]
  // Looks at the latest member's turn that mentions 彩排, and at no older one: a second rehearsal
  // begun without 逐字引用 gets no notes, even if the first had them.
  const wantsNotes = turns
    .findLast(({ role, content }) => role === "user" && content.includes("彩排"))
    ?.content.includes("逐字引用")
  // Notes come only with the closing line, and they quote the message being answered now, not the
  // whole rehearsal.
  return next?.includes("彩排到这儿") && wantsNotes ? `${noteOnWording(question)}\n\n${next}` : next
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
  // Names are cut out before the test: "Write an opener to 周屿" has no Chinese left and goes on to
  // the checks below.
  if (CHINESE.test(members.reduce((text, { name }) => text.replaceAll(name, ""), question))) return "zh"
  // Each step back hands on only the turns before `earlier`, so the search ends at the first
  // message at the latest. "Mia Chen" after "想认识做投资的同学" is answered in Chinese.
  const earlier = turns.findLast(({ role }) => role === "user")
  if (NO_SENTENCE.test(question) && earlier)
    return languageOf(earlier.content.trim(), turns.slice(0, turns.indexOf(earlier)), members)
  // With nothing earlier to go by, one small Latin letter makes it English: "Mia" gives "en",
  // while "AI", "2" and an empty question give "zh".
  return /[a-z]/.test(question) ? "en" : "zh"
}

/** "好的" and "第二个" below a card of its own: the rest is the card's doing. */
const isForCard = ({ question, standing }: Talk): boolean =>
  standing.below === "card" && (FOR_THE_NEXT_STEP.test(question) || placeIn(question) !== undefined)

/** "刘大壮是谁呀", but not "第二个是谁" */
const WHO_IS =
  /(?:^|[\s，,。！!？?])(?:那|这个)?([^\s，,。！!？?你我他她它这那的个位第谁]{2,4})是(?:谁|哪位)|\b[Ww]ho(?: is|['’]s) ([A-Z]\w+ [A-Z]\w+)/
/** "晚晴是谁" asks about 苏晚晴. */
function withWholeName(text: string, people: readonly Member[]): string {
  // Only the first group is read, which holds Chinese names; an English "Who is Mia Chen" leaves
  // it undefined and the text unchanged.
  const asked = WHO_IS.exec(text)?.[1]
  const friend = asked && people.find(({ name }) => name !== asked && calledName(name) === asked)
  return friend ? text.replace(asked, friend.name) : text
}

const NOT_ABOARD = {
  zh: (name: string) => `船上没有叫「${name}」的人。名字再核对一下，或者说说想见什么样的人，我去找。`,
  en: (name: string) =>
    `Nobody aboard is called ${name}. Check the name, or tell me whom you would like to meet.`,
}

/** For whoever wants people, or the next thing of those who were shown. */
function answerWish(want: Want, talk: Talk): Reply | undefined {
  const { question, language, turns } = talk
  // Who is named is asked, or asked about, wherever the talk stands.
  const refused = refusedIn(question, talk.members)
  // Holds the refused as well. They must not become `named`, but they do keep the question from
  // being taken for one about a stranger.
  const everyNamed = everyNamedIn(question, talk)
  const named = everyNamed.find((one) => !refused.includes(one))
  // The pattern has one group for Chinese and one for English; whichever matched is the name.
  const asked = everyNamed.length === 0 && WHO_IS.exec(question)?.slice(1).find(Boolean)
  // "主理人是谁" has a card, and "最厉害的是谁" names nobody.
  if (asked && beginsWithFamilyName(asked) && detectIntent(question) === "match")
    return { text: NOT_ABOARD[language](asked) }
  // There is something to call off only while something stands below the last reply.
  const isOff =
    !!talk.standing.below &&
    callsOff(
      question,
      everyNamed.map(({ name }) => name),
    )
  // A name that is still wanted skips `followTalk` here, so that a new person isn't taken for a
  // remark on those already shown.
  if (!named || want === "other" || isOff) {
    // "我不要邵一鸣，要在读的"
    const isTurnedDown =
      talk.standing.below === "people" && refused.some((one) => talk.standing.list.includes(one))
    // Calling off outweighs turning somebody down, and both outweigh the want that was read from
    // the words.
    const next = followTalk(isOff ? "off" : isTurnedDown ? "other" : want, talk)
    if (next) return next
  }
  const letter = named && writeTo(named, talk)
  if (letter) return letter
  const aboveCard = leadToCard(want, talk)
  if (aboveCard) {
    // Must match the beginning of the card's text to the letter. If that wording changes, the
    // question for a reason silently drops out; a lead in English never gets it.
    const yes = named && `好的，约**${named.name}**。`
    const asks = yes && aboveCard.text.startsWith(yes) ? asksForReason(named, yes, talk) : ""
    return { ...aboveCard, text: aboveCard.text + asks }
  }
  if (want === "table") return aTable(talk)
  // "换成周屿", below somebody else's draft
  if (named && (want === "settle" || want === "plan")) return followTalk("settle", talk)
  // A name with no want isn't introduced yet: `withoutPeople` may still find that a message to
  // them is asked for.
  if (named && want !== "none") return introduceOne(named, talk)
  // After a reply that has a way on, even a message without any want is searched for people, since
  // it may be the field that was asked for.
  const hasAskedForField = wayOnAfter(turns.at(-1)?.content) !== undefined
  if (want === "people" || want === "company" || hasAskedForField)
    return findPeople(talk, { wantsCompany: want === "company" })
  return isForCard(talk) ? { text: ON_THE_CARD[language] } : undefined
}

const IS_MEANT = {
  zh: (names: string) => `你说的是${names}吧。`,
  en: (names: string) => `I take it you mean ${names}.`,
}

/** The captain's reply to the last thing the member said; `subject` stands in where nothing was said yet. */
export function answer(messages: Turn[], situation: Situation, subject = ""): Reply {
  const people = othersIn(situation)
  // Earlier turns are rewritten too, so that handlers looking back find the same whole names as in
  // the question. The captain's own turns stay as they are, because exchanges are continued from
  // their exact words.
  const heardIn = (turn: Turn): Turn => {
    if (turn.role !== "user") return turn
    return { ...turn, content: withPlainAsking(withWholeName(heard(turn.content, people), people), people) }
  }
  const reply = answerTo(messages.map(heardIn), situation, subject)
  // Taken from the untouched messages: in the rewritten ones a misheard name would already be
  // mended, and there would be nothing to confirm.
  const said = messages.findLast(({ role }) => role === "user")?.content ?? ""
  const names = namedAnew(said, people)
  // The guess is confirmed only if the reply speaks of everyone it concerns; otherwise the added
  // line would bring up people out of nowhere.
  if (names.length === 0 || !names.every((name) => reply.text.includes(name))) return reply
  const language = languageOf(said, [], situation.members)
  const told = names.map((name) => `**${name}**`).join(language === "zh" ? "、" : " and ")
  return { ...reply, text: `${reply.text}\n\n${IS_MEANT[language](told)}` }
}

/** Whom a message names only by how they sound. */
const namedAnew = (said: string, people: readonly Member[]): string[] => {
  const meant = heard(said, people)
  return people.flatMap(({ name }) => (meant.includes(name) && !said.includes(name) ? name : []))
}

function answerTo(messages: Turn[], situation: Situation, subject: string): Reply {
  // Gives -1 where the member hasn't spoken. `subject` is then the question, and `Math.max` makes
  // the slice empty; slice(0, -1) would keep all turns but the last.
  const at = messages.findLastIndex(({ role }) => role === "user")
  const question = (messages[at]?.content ?? subject).trim()
  const turns = messages.slice(0, Math.max(at, 0))
  // Counts only what came before the question. Turns after the member's last one are dropped
  // altogether.
  const standing = standingAfter(turns, situation)
  const language = languageOf(question, turns, situation.members)
  const talk: Talk = { question, language, turns, standing, ...situation }

  // The member's bio, which is quoted there, may hold the words of anything else.
  const bio = rewriteBio(talk)
  if (bio) return { text: bio }

  const classmates = findClassmates(question, situation)
  if (classmates) return classmates

  const opening = beginExchange(talk)
  if (opening) return { text: opening }

  // These come before the handlers that take a message as an answer to the captain, as
  // `continueExchange` may do with almost any text.
  const written = answerFollowUp(talk) ?? answerSeed(talk) ?? setTable(talk)
  if (written) return written

  const answered = takeProfileAnswer(talk) ?? continueExchange(talk)
  if (answered) return { text: answered }

  // Worked out once, for `tellNoPlaces` here and `leaveItThere` further down.
  const drafted = draftedFor(talk)
  const planned =
    takeBack(talk) ??
    tellOfSent(talk) ??
    asksWhatFor(talk) ??
    tellNoPlaces(drafted, talk) ??
    followPlan(talk) ??
    tellHowToTellThem(talk)
  if (planned) return planned

  const want = wantOf(question, standing, situation)
  const left = leaveItThere(drafted, talk)
  if (left) return left

  const wish = answerWish(want, talk)
  // What `tellAboutInvited` has to say replaces the reply; it isn't added to it.
  if (wish) return tellAboutInvited(wish, talk) ?? wish

  const text = withoutPeople(talk)
  if (text) return { text }
  const person = personMeant(talk)
  const about = person && introduceOne(person, talk)
  // `chat` has no way to decline, so every message gets a reply.
  return about ? (tellAboutInvited(about, talk) ?? about) : { text: chat(talk) }
}
