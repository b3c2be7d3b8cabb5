/*
 * Weighs how well a member belongs to a field that was asked for, and collects what speaks for two
 * people meeting. `fitTo` takes the first part of a member's card that shows the field and lowers
 * the result where the narrower words of the question don't apply. `reasonsBetween` needs no
 * question: it compares two cards and lists reasons with points, unsorted and not added up. Both
 * carry their evidence as a Chinese and an English text, and the time is handed in, so the same
 * input gives the same result.
 */
import type { MatchReason } from "@/core/chat/messages"
import type { Member, Texts } from "../members/member"
import { WEEK_MS } from "../time"
import { CITIES, type City, knownOf, type Topic, topicsIn, tradeOf } from "./topics"

/** Why somebody is worth meeting; every one is true of the two people at hand. */
export type Reason = { kind: MatchReason["kind"]; points: number; text: Texts }

/** How closely somebody belongs to what was asked, from 0 to 1, and what shows it. */
export type Fit = { fit: number; text: Texts }

/**
 * For a tag that belongs to the field but isn't in the question: below the 1 of a tag named there,
 * above the 0.8 of a fitting post.
 */
const RELATED_TAG_FIT = 0.85

const reason = (kind: Reason["kind"], points: number, zh: string, en: string): Reason => ({
  kind,
  points,
  text: { zh, en },
})

/**
 * Splits after 。！？ alone and keeps the mark with its sentence. A text without these marks comes
 * back whole, and so does one where the words match only across two sentences.
 */
const sentenceWith = (text: string, words: RegExp) =>
  text.split(/(?<=[。！？])/).find((sentence) => words.test(sentence)) ?? text

/** Who is in the field, but isn't just what was said. */
const NOT_TO_THE_WORD = 0.8

export function fitTo(member: Member, topic: Topic, question: string): Fit | undefined {
  const found = fitToField(member, topic, question)
  const isMeant = !topic.said || topic.said.test(knownOf(member))
  // A related tag gives 0.85, and 0.85 × 0.8 = 0.68 where `said` isn't met. A topic without `said`
  // keeps its fit, and no fit stays undefined.
  return found && (isMeant ? found : { ...found, fit: found.fit * NOT_TO_THE_WORD })
}

function fitToField(
  member: Member,
  { label, words, voyage, near }: Topic,
  question: string,
): Fit | undefined {
  const { company, role, bio, seeks, tags } = member
  if (voyage && member.voyage?.k === voyage) {
    const text = { zh: `此刻也在这一段航程：${label.zh}`, en: `In the same stretch right now: ${label.en}` }
    return { fit: 1, text }
  }
  // From here on the first source that matches decides, not the highest number, so moving a check
  // changes both the fit and the text that is quoted.
  const related = tags.filter((tag) => words.test(tag))
  const named = related.find((tag) => question.toLowerCase().includes(tag.toLowerCase()))
  const tag = named ?? related[0]
  if (tag) {
    const text = { zh: `标签里写着「${tag}」`, en: `Carries the tag "${tag}"` }
    return { fit: named ? 1 : RELATED_TAG_FIT, text }
  }
  if (words.test(`${company} ${role}`)) {
    const post = [company, role].filter(Boolean).join(" · ")
    return { fit: 0.8, text: { zh: `现在在做：${post}`, en: `Works as: ${post}` } }
  }
  if (words.test(bio)) {
    const sentence = sentenceWith(bio, words)
    return { fit: 0.7, text: { zh: `自己写过：「${sentence}」`, en: `Wrote: "${sentence}"` } }
  }
  // Reached only when tags, post and bio show nothing. Whoever matches in the bio as well gets 0.7
  // and their own sentence, not this 0.75.
  if (words.test(knownOf(member)))
    return {
      fit: 0.75,
      text: { zh: `我知道 TA ${member.portrait.zh}`, en: `I know this one: ${member.portrait.en}` },
    }
  if (words.test(seeks))
    return { fit: 0.5, text: { zh: `也在留意：「${seeks}」`, en: `Is on the lookout too: "${seeks}"` } }
  // A topic without `near` ends here as well, since the missing test counts as a failed one.
  if (!near?.test(knownOf(member))) return undefined
  const text = {
    zh: `和「${label.zh}」挨着：${tags.join("、")}`,
    en: `Close to "${label.en}": ${tags.join(", ")}`,
  }
  return { fit: 0.5, text }
}

/** Something that one looks for and the other does. */
export const soughtAndFound = (seeker: Member, other: Member): Topic | undefined =>
  topicsIn(seeker.seeks).find(({ words }) => words.test(tradeOf(other)))

export const livesIn = ({ name, english }: City) => reason("hit", 0, `常住${name}`, `Lives in ${english}`)

function complements(asker: Member, member: Member): Reason[] {
  // The arguments are swapped between the two calls: first what the member seeks and the asker
  // has, then the reverse. Both can hold, which gives two reasons, 9 and 7 points.
  const offered = soughtAndFound(member, asker)?.label
  const wanted = soughtAndFound(asker, member)?.label
  const said = member.seeks
  return [
    offered &&
      reason(
        "complement",
        9,
        `TA 说过：「${said}」。你的方向里正有「${offered.zh}」`,
        `Said: "${said}". Your card has ${offered.en} on it`,
      ),
    wanted &&
      reason(
        "complement",
        7,
        `你一直在找懂${wanted.zh}的人`,
        `You have been looking for someone in ${wanted.en}`,
      ),
  ].filter((one) => one !== undefined)
}

/** For a member who has not said what they look for, the card's tags are all there is to go by. */
function sharedTag({ seeks, tags }: Member, member: Member): Reason[] {
  const tag = seeks ? undefined : tags.find((one) => member.tags.includes(one))
  // Tags must be equal to the letter here, so "AI" and "ai" share nothing, though `fitToField`
  // ignores case when it looks for a tag in the question.
  return tag ? [reason("hit", 9, `你们的名片上都有「${tag}」`, `Both your cards say "${tag}"`)] : []
}

function recentDoings({ lately, joinedAt }: Member, now: number): Reason[] {
  if (lately) return [reason("behavior", 4, lately.zh, lately.en)]
  const isNew = now - joinedAt < WEEK_MS
  return isNew ? [reason("behavior", 3, "这周刚上船", "Came aboard this week")] : []
}

const yearOf = (grade: string) => Number.parseInt(grade, 10)

function commonGround(asker: Member, { hometown, city, school, grade }: Member): Reason[] {
  // At most one ground is given, the strongest first: hometown 5, city 4, school 3. The checks for
  // empty values keep two blank fields from passing as something in common.
  if (hometown && hometown === asker.hometown) {
    return [reason("context", 5, `你们都是${hometown}人`, `You both come from ${hometown}`)]
  }
  if (city && city === asker.city) {
    const english = CITIES.find(({ name }) => name === city)?.english ?? city
    return [reason("context", 4, `你们都在${city}`, `You both live in ${english}`)]
  }
  const yearsApart = Math.abs(yearOf(asker.grade) - yearOf(grade))
  // Written as `!(… <= 2)` because a grade without leading digits makes the difference NaN, and
  // NaN > 2 would be false and let it through. 2021 and 2023 pass; 2021 and 2024 don't.
  if (!school || school !== asker.school || !(yearsApart <= 2)) return []
  return [
    reason("context", 3, "你们同校，入学前后不过两年", "Same school, entered within two years of each other"),
  ]
}

/** What speaks for two people meeting, whatever was asked. */
export const reasonsBetween = (asker: Member, member: Member, now: number): Reason[] => [
  ...sharedTag(asker, member),
  ...complements(asker, member),
  ...recentDoings(member, now),
  ...commonGround(asker, member),
]
