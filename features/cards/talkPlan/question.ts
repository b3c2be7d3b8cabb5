import type { Message } from "@/core/plan/plan"
import { readAsking } from "@/core/sentences/asking"
import type { Word } from "@/core/sentences/cut"
import { isInEnglish } from "@/core/sentences/english"
import type { Person } from "@/core/sentences/names"
import type { AskedBefore } from "../askedBefore"
import { BEGINS_A_TABLE, isNewPlan, planToChange } from "./anotherPlan"
import type { TalkPlan } from "./talkPlan"
import { asWished, asWishedInEnglish } from "./whatIsWished"

/** What is read in a question before it changes anything. */
type Reading<P> = {
  asked: AskedBefore
  members: readonly P[]
  message: Message<P>
  /** The plan before the question. */
  before: TalkPlan<P>
  /** The one that it changes: another where it begins one. */
  plan: TalkPlan<P>
  isNew: boolean
  /** It begins one and names who is asked. */
  isRequest: boolean
  /** Whom it asks, in a row for each name. */
  invited: P[][]
  /** Who is to come alone, in place of several. */
  alone?: P[]
  /** Those words of it that an invitation may repeat. */
  ownWords: readonly Word<P>[]
  /** Nothing stands beside them but words of the vocabulary. */
  isPlain: boolean
  isEnglish: boolean
  /** Nobody is asked yet. */
  isOpen: boolean
  /** "约第一位聊聊储能", "问她能不能模拟面试": whoever it is, the reply says. */
  isPointed: boolean
  isTableAsked: boolean
}

export type Question<P> = Reading<P> & {
  /** Those parts of the message that are for whoever is asked. */
  pieces: Message<P>["pieces"]
}

/** One change that a question makes to a plan. */
export type Step = <P extends Person>(next: TalkPlan<P>, question: Question<P>) => TalkPlan<P>

const TELLS_THEM =
  /(问|跟|告诉|和|对)(一?下)?(他|她|ta)|加一?句|写上|\b(ask|tell) (him|her|them|if|whether)\b/i

/** "感谢他们上次帮我搬家" */
const THANKS = /(?:感谢|多谢|谢谢?)(?:[他她]们?|你们)(?![了啊呀吧])[^，,。！!？?；;\s”」]{2,}/

/** Thanks are for whoever is asked, whatever else a message says. */
function withThanks<P extends Person>(pieces: Message<P>["pieces"], { asked, invited }: Reading<P>) {
  const query = invited.flat().reduce((text, { name }) => text.replaceAll(name, "他"), asked.query)
  const [thanks] = THANKS.exec(query) ?? []
  if (!thanks || pieces.some(({ text }) => text.includes("谢"))) return pieces
  const others = pieces.filter(({ text }) => !thanks.includes(text))
  return [...others, { label: "sentence" as const, text: thanks, words: [], before: "", after: "" }]
}

function forWhoeverIsAsked<P extends Person>(reading: Reading<P>): Question<P> {
  const { asked, message, isEnglish, isOpen, isPointed, isTableAsked } = reading
  const said = message.pieces
  const isSought = isOpen && !isPointed && !isTableAsked
  const pieces = isSought
    ? (isEnglish ? asWishedInEnglish : asWished)(asked.query, said)
    : withThanks(said, reading)
  // "约周屿的师妹" isn't for him.
  return { ...reading, pieces: pieces.filter(({ label }) => !isOpen || label !== "added") }
}

export function readQuestion<P extends Person>(
  before: TalkPlan<P>,
  asked: AskedBefore,
  { members, message, invited, alone }: Pick<Reading<P>, "members" | "message" | "invited" | "alone">,
): Question<P> {
  const { query, askedAt } = asked
  const isNew = !alone && isNewPlan(before, message, members)
  const plan = alone ? before : planToChange(before, message, { invited, askedAt, isNew })
  const { ownWords = [], isPlain = false, isForSomebody = false } = readAsking(query, members) ?? {}
  const isEnglish = isInEnglish(query, members)
  const isOpen = invited.length === 0 && plan.people.length === 0
  const isTableAsked = asked.intent === "meetup" || BEGINS_A_TABLE.test(query)
  return forWhoeverIsAsked({
    asked,
    members,
    message,
    before,
    plan,
    isNew,
    isRequest: isNew && invited.length > 0,
    invited,
    alone,
    ownWords,
    isPlain,
    isEnglish,
    isOpen,
    isPointed: isOpen && (isForSomebody || TELLS_THEM.test(query)),
    isTableAsked,
  })
}
