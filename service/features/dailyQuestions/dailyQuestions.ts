import { shanghaiDayNumber } from "@/core/shanghaiTime"
import { type Community, defineState } from "../../community"
import { crowdWithSigns } from "../../members/crowd"
import { allTagsOf, type Member } from "../../members/member"
import { findableBy } from "../people/findable"
import { QUESTION_BANK, type WrittenQuestion } from "./questionBank"
import { countedAnswers } from "./shares"

export type Answer = {
  optionIndex: number
  at: number
  /** Shows under a masked name to the others who chose alike and have revealed themselves too. */
  isRevealed: boolean
  /** A tag of the member's that somebody who had chosen alike by then bore, too. */
  sharedTag?: string
  /**
   * The members whom this one has asked for their names. Across a block the question is lost, and neither is told: a
   * refusal would say who is behind the mask.
   */
  asked: Map<string, { isLost: boolean }>
}

export type DailyQuestion = Omit<WrittenQuestion, "crowd"> & {
  probeId: string
  probeNo: number
  /** Shanghai's day on which it was asked. */
  day: number
  /** How often each option is chosen in the written shares, which stand for the real ones until enough have answered. */
  writtenCounts: number[]
  /** By member id, in the order in which they came. */
  answers: Map<string, Answer>
}

/** By probe id. */
export const askedQuestions = defineState(() => new Map<string, DailyQuestion>())

const FIRST_ISSUE = 41

/** Asks the next question of the bank, which the made-up members answer at once. */
export function askNextQuestion(community: Community, at: number): DailyQuestion {
  const asked = askedQuestions(community)
  const { crowd, ...written } = QUESTION_BANK[asked.size % QUESTION_BANK.length] as WrittenQuestion
  const answers = crowdWithSigns(community, crowd).map(([id, sign]): [string, Answer] => {
    const optionIndex = "abcd".indexOf(sign.toLowerCase())
    return [id, { optionIndex, at, isRevealed: sign !== sign.toLowerCase(), asked: new Map() }]
  })
  const probeNo = FIRST_ISSUE + asked.size
  const probeId = `probe:${probeNo}`
  const question = {
    ...written,
    probeId,
    probeNo,
    day: shanghaiDayNumber(at),
    writtenCounts: written.options.map(
      (_, index) => [...crowd].filter((sign) => sign.toLowerCase() === "abcd"[index]).length,
    ),
    answers: new Map(answers),
  }
  asked.set(probeId, question)
  return question
}

/** None in a community whose scenes have not begun the ritual. */
export function todaysQuestion(community: Community): DailyQuestion | undefined {
  const asked = [...askedQuestions(community).values()]
  if (asked.length === 0) return undefined
  const now = community.clock.now()
  return asked.find(({ day }) => day === shanghaiDayNumber(now)) ?? askNextQuestion(community, now)
}

/** With fewer, whoever looks them up would learn how one of them chose. */
const LEAST_BEARERS = 3

/** The others whom a search by the tag shows to the member, if they are enough to name it beside an answer. */
export function bearersOf(community: Community, member: Member, tag: string): Member[] {
  const bearers = findableBy(member, community).filter(({ tags }) => tags.includes(tag))
  return bearers.length >= LEAST_BEARERS ? bearers : []
}

/**
 * Only the first such tag counts: to go on to the next would tell that nobody with the first chose alike, which may leave a
 * single one.
 */
function sharedTagOf(
  community: Community,
  { options, answers }: DailyQuestion,
  member: Member,
  picked: number,
) {
  const known = member.tags.find(
    (tag) => tag !== options[picked]?.tag && bearersOf(community, member, tag).length > 0,
  )
  const bearers = known ? bearersOf(community, member, known) : []
  const alike = countedAnswers([...answers]).filter(([, { optionIndex }]) => optionIndex === picked)
  return alike.some(([id]) => bearers.some((bearer) => bearer.id === id)) ? known : undefined
}

/** Stores a first answer and puts its option's tag on the card, for the member alone. False for a second one, or an unknown option. */
export function recordAnswer(
  community: Community,
  question: DailyQuestion,
  member: Member,
  optionIndex: number,
): boolean {
  const option = question.options[optionIndex]
  if (!option || question.answers.has(member.id)) return false
  question.answers.set(member.id, {
    optionIndex,
    at: community.clock.now(),
    isRevealed: false,
    sharedTag: sharedTagOf(community, question, member, optionIndex),
    asked: new Map(),
  })
  if (!allTagsOf(member).includes(option.tag)) member.answerTags = [...(member.answerTags ?? []), option.tag]
  return true
}

/** The questions that the member has answered, the latest issue first. */
export const answersOf = (community: Community, memberId: string) =>
  [...askedQuestions(community).values()].reverse().flatMap((question) => {
    const answer = question.answers.get(memberId)
    const option = answer && question.options[answer.optionIndex]
    return answer && option ? [{ question, answer, option }] : []
  })
