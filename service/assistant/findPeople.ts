import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import type { Member, Texts } from "../members/member"
import { ANGLES } from "./angles"
import { somePeople } from "./cards/company"
import { draftOpener } from "./drafts"
import { describeInFull, describeOne, introducePeople } from "./introducePeople"
import { type Match, matchItem, matchPeople } from "./matchPeople"
import { askAgain } from "./profileTalk"
import { FOR_A_MESSAGE, FOR_ANYBODY, FOR_COMPANY, FOR_OTHERS, FOR_SOMEBODY } from "./questions"
import {
  FURTHER_ON,
  MISSED,
  NOBODY_ELSE,
  NOBODY_FITS,
  NOT_UNDERSTOOD,
  offerOf,
  WHO_IS_MEANT,
  wayOnAfter,
} from "./sayings"
import { namedIn, personMeant, pointedAt, pointsAtSomebody, type Reply, type Talk } from "./talk"
import { ANYBODY, isEmptyWish, readWish, type Wish } from "./wish"

/** Where nobody is found: the way on that belongs to what the captain has just asked, or else these words. */
const atALoss = ({ turns, language }: Talk, words: Texts): Reply => ({
  text: (wayOnAfter(turns.at(-1)?.content) ?? words)[language],
})

/** Words that he can't place: the captain holds out once more what he has last asked or offered. */
function offerAgain(talk: Talk): Reply {
  const { turns, language } = talk
  const named = namedIn(turns.at(-1)?.content ?? "", talk)
  const again = askAgain(talk) ?? (named && offerOf(named.name)[language])
  return again ? { text: MISSED[language] + again } : atALoss(talk, NOT_UNDERSTOOD)
}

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
export function withOne(member: Member, text: string, { asker, language, now }: Talk): Reply {
  const items = matchPeople(asker, [member], ANYBODY, now).map((match) => matchItem(match, language))
  return { text, people: { demandLabel: member.name, weak: false, items } }
}

export function introduceOne(member: Member, talk: Talk): Reply {
  const { asker, language, turns } = talk
  const isIntroduced = turns.some(({ content }) => content.includes(member.portrait[language]))
  return withOne(
    member,
    isIntroduced ? describeInFull(member, language) : describeOne(asker, member, language),
    talk,
  )
}

const A_NARROWING = /只|其中|里面?有|only/i

/** A question about a field, or for anybody, begins a search; "Only in Beijing" and "anybody else?" go on with it. */
function wishSoFar({ question, turns, asker, members }: Talk): Wish {
  const asked = [...turns.filter(({ role }) => role === "user").map(({ content }) => content), question]
  const wishes = asked.map((text) => readWish(text, asker, members))
  const begun = wishes.findLastIndex(
    ({ text, topics, circle }) =>
      topics.length ||
      (circle && !A_NARROWING.test(text)) ||
      (FOR_ANYBODY.test(text) && !FOR_OTHERS.test(text)),
  )
  const since = wishes.slice(Math.max(begun, 0))
  return {
    ...(since[0] ?? ANYBODY),
    city: since.findLast(({ city }) => city)?.city,
    school: since.findLast(({ school }) => school)?.school,
    circle: since.findLast(({ circle }) => circle)?.circle,
  }
}

/** Where the question asks for nobody that the captain knows of. */
function withoutAnybody(talk: Talk): Reply {
  const { question, language } = talk
  if (pointsAtSomebody(question)) return { text: WHO_IS_MEANT[language] }
  const asksForPeople = FOR_COMPANY.test(question) || FOR_SOMEBODY.test(question)
  return asksForPeople ? atALoss(talk, NOBODY_FITS) : offerAgain(talk)
}

export function findPeople(talk: Talk): Reply {
  const { question, language, turns, asker, members } = talk
  const wantsOthers = FOR_OTHERS.test(question)
  const ownWish = readWish(question, asker, members)
  const asksAnew = isEmptyWish(ownWish) && !wantsOthers
  if (asksAnew) {
    const isForAnybody = FOR_ANYBODY.test(question)
    const person = isForAnybody ? pointedAt(talk) : personMeant(talk)
    if (person) return introduceOne(person, talk)
    if (!isForAnybody) return withoutAnybody(talk)
    const angle = ANGLES.find(({ asked }) => asked.test(question))
    const seen = angle && somePeople(talk, angle.opening[language], (member) => angle.fits(member, asker))
    if (seen?.people) return seen
  }
  if (ownWish.unclear) return { text: ownWish.unclear[language] }
  const wish = asksAnew ? ownWish : wishSoFar(talk)
  const named = turns.filter(({ role }) => role === "assistant").map(({ content }) => content)
  const isNew = ({ name }: Member) => !named.some((text) => text.includes(name))
  const findable = members.filter((member) => isSelfDiscoverable(member) && (!wantsOthers || isNew(member)))
  const matches = matchPeople(asker, findable, wish, talk.now)
  if (!wantsOthers || (matches.length && !isEmptyWish(wish))) return withPeople(matches, wish, talk)
  const opening = isEmptyWish(wish) ? FURTHER_ON : NOBODY_ELSE
  return somePeople({ ...talk, question: "" }, opening[language], isNew)
}
