/*
 * Ties the daily questions into the service: their endpoints, a sample week, and what a profile,
 * trajectory, export or erasure takes from them. Answers lie on the questions, in a map by member
 * id, so the trajectory and the export collect one member's answers through answersOf, while
 * erasure has to walk over the asked questions.
 */
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { LIN, XU } from "../../members/ids"
import { DAY_MS, isoTime } from "../../time"
import { answersOf, askedQuestions, askNextQuestion } from "./dailyQuestions"
import { probeEndpoints } from "./probeEndpoints"

/** Issues 41 to 47, so that today's is 48. The first two members have answered the oldest two, and differed. */
export function weekOfQuestions(community: Community) {
  for (let daysAgo = 7; daysAgo >= 1; daysAgo--) {
    const at = community.clock.now() - daysAgo * DAY_MS
    const { answers } = askNextQuestion(community, at)
    // Days 7 and 6 go on to the answers below; from day 5 on, questions are asked but left
    // unanswered.
    if (daysAgo < 6) continue
    for (const [optionIndex, id] of [LIN, XU].entries())
      answers.set(id, { optionIndex, at, isRevealed: false, asked: new Map() })
  }
}

export const dailyQuestions: Feature = {
  endpoints: [probeEndpoints],
  scenes: { "daily-questions": { steps: [weekOfQuestions] } },
  defaultSteps: [weekOfQuestions],
  // The tags go to nobody but the member looking at their own profile; another viewer gets no
  // field at all.
  profileFields: (_community, member, viewer) =>
    member === viewer ? { probeTags: member.answerTags ?? [] } : {},
  trajectory: (community, { id }) =>
    answersOf(community, id).map(({ question, answer, option }) => ({
      kind: "probe",
      at: answer.at,
      title: `答了「${question.question}」`,
      detail: option.t,
    })),
  exportMember: (community, { id }) => ({
    dailyAnswers: answersOf(community, id).map(({ question: { probeId, question }, answer, option }) => ({
      probeId,
      question,
      choice: option.t,
      revealed: answer.isRevealed,
      answeredAt: isoTime(answer.at),
    })),
  }),
  forgetMember: (community, { id }) => {
    // Counted before the loop, which deletes the very answers that are counted.
    const { length } = answersOf(community, id)
    for (const { answers } of askedQuestions(community).values()) {
      answers.delete(id)
      // Others may have asked to connect with this member; those entries carry the id too.
      for (const { asked } of answers.values()) asked.delete(id)
    }
    return length
  },
}
