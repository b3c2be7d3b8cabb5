import { type Community, defineState } from "../../community"

export type DailyQuestion = {
  probeId: string
  probeNo: number
  /** A question is answered on its own day. */
  askedAt: number
  question: string
  options: string[]
  /** The chosen option's words, by member id. */
  choices: Map<string, string>
}

export const askedQuestions = defineState(() => new Map<string, DailyQuestion>())

/** The questions that the member has answered, the latest issue first. */
export const answersOf = (community: Community, memberId: string) =>
  [...askedQuestions(community).values()]
    .flatMap(({ probeId, probeNo, question, choices }) => {
      const senderChoice = choices.get(memberId)
      return senderChoice === undefined ? [] : [{ probeId, probeNo, question, senderChoice }]
    })
    .sort((one, other) => other.probeNo - one.probeNo)
