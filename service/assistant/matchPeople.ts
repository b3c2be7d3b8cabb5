import type { MatchItem } from "@/core/chat/messages"
import type { Member, Texts } from "../members/member"
import { memberCard } from "../members/memberCard"
import { fitTo, livesIn, type Reason, reasonsBetween } from "./reasons"
import type { Wish } from "./wish"

export type Language = keyof Texts

export type Match = { member: Member; fit: number; score: number; reasons: Reason[] }

const MOST_PEOPLE = 3
const MOST_FIT_POINTS = 70
const BEST_SCORE = 97
/** Below this the wish is only touched upon in passing. */
export const STRONG_FIT = 0.56
const isStrong = ({ fit }: Match) => fit >= STRONG_FIT
/** Whoever fits much less than the best is left out. */
const WORTH_NAMING = 0.7
/** How well anybody fits when nothing in particular is asked. */
const UNASKED_FIT = 0.8
/** What is left of a fit in another city than the one asked for. */
const ELSEWHERE = 0.5

/** The best fit counts most, the others tell apart who covers more of the wish. */
function overallFit(fits: number[], topicCount: number): number {
  if (!topicCount) return UNASKED_FIT
  return 0.55 * Math.max(...fits) + (0.45 * fits.reduce((sum, fit) => sum + fit, 0)) / topicCount
}

function matchOne(asker: Member, member: Member, wish: Wish, now: number): Match | undefined {
  const { topics, city, school, circle } = wish
  const isElsewhere = city !== undefined && member.city !== city.name
  const found = topics.flatMap((topic) => fitTo(member, topic, wish.text) ?? [])
  if (school && member.school !== school) return undefined
  if (circle && !circle.includes(member)) return undefined
  if (topics.length ? !found.length : isElsewhere) return undefined

  const fits = found.map(({ fit }) => fit)
  const fit = overallFit(fits, topics.length) * (isElsewhere ? ELSEWHERE : 1)
  const between = reasonsBetween(asker, member, now)
  const points = between.reduce((sum, reason) => sum + reason.points, fit * MOST_FIT_POINTS)
  const hits: Reason[] = [...found.map(({ text }) => text), ...(circle ? [circle.label] : [])].map(
    (text) => ({
      kind: "hit",
      points: 0,
      text,
    }),
  )
  const place = city && !isElsewhere ? [livesIn(city)] : []
  return {
    member,
    fit,
    score: Math.min(BEST_SCORE, Math.round(points)),
    reasons: [...hits, ...place, ...between],
  }
}

/** Everybody who fits at all, best first. */
export const rankPeople = (asker: Member, members: Iterable<Member>, wish: Wish, now: number): Match[] =>
  [...members]
    .filter((member) => member.id !== asker.id && member.name)
    .flatMap((member) => matchOne(asker, member, wish, now) ?? [])
    .sort((one, other) => Number(isStrong(other)) - Number(isStrong(one)) || other.score - one.score)

/**
 * The same for words that needn't be a request, such as a letter's. Where nobody of the year or the town that they speak of
 * fits them, their subject still finds its people.
 */
export function rankByWish(asker: Member, members: Iterable<Member>, wish: Wish, now: number): Match[] {
  const ranked = rankPeople(asker, members, wish, now)
  if (ranked.length || !wish.circle || !wish.topics.length) return ranked
  return rankPeople(asker, members, { ...wish, circle: undefined }, now)
}

/** The people to name, best first. */
export function matchPeople(asker: Member, members: Iterable<Member>, wish: Wish, now: number): Match[] {
  const ranked = rankPeople(asker, members, wish, now)
  // "founders in Shenzhen" are those there, where there are any.
  const there = ranked.filter((match) => isStrong(match) && match.member.city === wish.city?.name)
  const matches = there.length > 0 ? there : ranked
  const bestFit = Math.max(0, ...matches.map(({ fit }) => fit))
  const fitting = matches.filter(({ fit }) => fit >= bestFit * WORTH_NAMING)
  // "做投资或者做 AI 的": one of each before a second of a kind.
  const [best] = fitting
  const ofEach = wish.topics.flatMap(
    (topic) => fitting.find(({ member }) => (fitTo(member, topic, wish.text)?.fit ?? 0) >= STRONG_FIT) ?? [],
  )
  const named = [...new Set([...(best ? [best] : []), ...ofEach, ...fitting])].slice(0, MOST_PEOPLE)
  return fitting.filter((match) => named.includes(match))
}

export const matchItem = ({ member, score, reasons }: Match, language: Language): MatchItem => ({
  ...memberCard(member),
  score,
  reasons: reasons.map(({ kind, text }) => ({ kind, text: text[language] })),
})
