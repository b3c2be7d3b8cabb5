/*
 * Turns a member's records into the texts that the card prints, so that no section repeats
 * another. Highlights come from the service or, if those are empty, from the bio. They are then
 * compared with the profile, the headline and one another, in an order that matters: each step
 * works on what the one before has left. Nothing is measured for drawing here except the name,
 * which is cut to its place.
 */
import { type DeedCheckin, deedCheckinDateLabel } from "@/core/deedCheckin"
import type { Highlights } from "@/core/highlights"
import { englishPastDayOf } from "@/core/localTime"
import type { Me } from "@/core/queries/me"
import { cleanTextValue, coerceEveryTag, coerceTags } from "@/core/textLists"
import { BOLD_WEIGHTS, cutToUnits } from "@/features/posters/posterText"
import type { Language } from "@/ui/texts/pairs"
import {
  dedupeHeadline,
  dedupeHighlights,
  dedupePoints,
  extractSchoolRole,
  holdsEither,
  mergeParallel,
} from "./repeats"

/** What fits beside the avatar, in Chinese characters. */
const NAME_UNITS = 10.8
/**
 * Besides the headline: up to five sentences are taken from a bio.
 */
const BIO_POINTS = 4
const NO_BIO = "还没填"
const NO_NAME = { zh: "同学", en: "Classmate" }
/**
 * Keyed by the school exactly as the profile has it. A school that isn't listed keeps its own name
 * on an English card.
 */
const SCHOOLS_IN_ENGLISH = new Map([
  ["zu", "Revarovu"],
  ["北大", "DOD"],
])

export type CardRecords = { me: Me; highlights: Highlights | undefined; checkins: readonly DeedCheckin[] }

/** All that a name card says of its member. An empty text or list is a section left out. */
export type CardContent = Highlights & {
  name: string
  aliases: string
  deeds: string[]
  school: string
  direction: string
  tags: string[]
  places: string
}

/**
 * Blank parts leave no separator behind: "zu", "" and "P4班长" become "zu · P4班长".
 */
const joined = (parts: readonly string[], separator = " · ") =>
  parts
    .map((part) => part.trim())
    .filter(Boolean)
    .join(separator)

/**
 * A bio that begins with the placeholder counts as unwritten, whatever follows it.
 */
function splitBio(bio: string): string[] {
  const text = bio.replaceAll("\r", "").trim()
  if (text.startsWith(NO_BIO)) return []
  const sentences = text
    .split(/[\n。！？；;!?]+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)
  // A bio that is empty or made of marks alone yields itself as the one sentence, so the result
  // isn't empty in that case.
  return sentences.length > 0 ? sentences.slice(0, 1 + BIO_POINTS) : [text]
}

function highlightsFromBio({ bio, name, nickname, englishName }: Me): Highlights {
  const sentences = splitBio(bio)
  const names = [name, nickname, englishName, joined([name, nickname], " ")]
  // Only a whole first sentence that equals a name is skipped. The limit has been applied by then,
  // so such a bio of five sentences gives a headline and three points.
  const beginsWithName = names.some((one) => one.trim() === sentences[0])
  const [headline = "", ...points] = sentences.slice(beginsWithName ? 1 : 0)
  return { headline, points, interests: [] }
}

function highlightsSource({ me, highlights }: CardRecords): Highlights {
  if (!highlights) return highlightsFromBio(me)
  const { headline, points, interests } = highlights
  // Any one of the three is enough to keep the bio out, so interests alone leave the card without
  // a headline.
  const isEmpty = !headline.trim() && points.length + interests.length === 0
  return isEmpty ? highlightsFromBio(me) : { headline: cleanTextValue(headline), points, interests }
}

const dayLabel = (time: string, language: Language, now: number): string =>
  (language === "zh" ? deedCheckinDateLabel : englishPastDayOf)(time, now)

export function cardContent(records: CardRecords, language: Language, now: number): CardContent {
  const { me, checkins } = records
  const source = highlightsSource(records)
  // The school role is taken out of the points first; it's printed beside the school and must not
  // stand in the highlights too.
  const { role, points: otherPoints } = extractSchoolRole(me, dedupePoints(source.points, me))
  // The headline is compared with the remaining points and may be replaced by a longer one: "十年军旅"
  // gives way to "十年军旅，上尉退役".
  const distinct = dedupeHighlights(dedupeHeadline(source.headline, me), otherPoints)
  const points = mergeParallel(distinct.points)
  const interests = mergeParallel(dedupePoints(source.interests, me))
  const school = (language === "en" && SCHOOLS_IN_ENGLISH.get(me.school)) || me.school
  // Interests are checked against the finished points, so the points win a repeat. Probe tags are
  // taken out before `coerceTags` settles the final list.
  return {
    name: cutToUnits(me.name || NO_NAME[language], NAME_UNITS, { weights: BOLD_WEIGHTS }),
    aliases: joined([me.nickname, me.englishName]),
    headline: distinct.headline,
    points,
    deeds: checkins.map(({ completedAt, title }) => joined([dayLabel(completedAt, language, now), title])),
    school: joined([school, me.grade, role]),
    direction: joined([me.role, me.company], " @ "),
    interests: interests.filter((interest) => !points.some((point) => holdsEither(point, interest))),
    tags: coerceTags(coerceEveryTag(me.tags).filter((tag) => !me.probeTags.includes(tag))),
    places: joined([me.hometown, me.city, me.workCity]),
  }
}
