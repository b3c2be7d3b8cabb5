import { placeIn } from "@/core/sentences/people"
import { opensCard } from "./cards/leadToCard"
import { A_FIRST_LINE, firstLineTo } from "./cards/openers"
import { withOne } from "./findPeople"
import { FOR_OTHERS, FOR_THE_NEXT_STEP, FOR_THIS_ONE } from "./questions"
import { LISTENING, ON_THE_CARD } from "./sayings"
import { namedIn, personMeant, type Reply, type Talk } from "./talk"
import { isEmptyWish, readWish } from "./wish"

/** The step that the captain has just offered, as far as words go: a first line to somebody. The rest is the cards' doing. */
export function takeNextStep(talk: Talk): Reply | undefined {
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
