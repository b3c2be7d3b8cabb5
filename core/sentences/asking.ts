import { cut, type Word } from "./cut"
import type { Person } from "./names"
import { readPlainly } from "./plainAsking"
import {
  askingScore,
  bestTags,
  featuresOf,
  INVITED,
  inPieces,
  REPEATED,
  type Weights,
  withoutOthers,
} from "./tagger"
import learnt from "./weights.json"
import { isItself, mayGoOn, peopleAt } from "./whoIsAsked"
import { is, isTime, mayBeName } from "./wordKinds"

const WEIGHTS: Weights = learnt.weights

/** Nobody asks for a meetup at greater length. */
const LONGEST_REQUEST = 300

/** The more of it, the fewer messages count as an asking. */
const DOUBT = 45

export type Asking<P> = {
  /** Who is asked, in the sentence's order: several in one place share the name. Empty where "她" was named before. */
  invited: P[][]
  /** They are named, or pointed at as "她" and "第二位"; "约个人" may mean anybody. */
  isForSomebody: boolean
  /** What the invitation repeats. */
  ownWords: Word<P>[]
  /** "约周屿…" with nobody else and nothing unknown in it. */
  isPlain: boolean
  /** Nothing that was said can belong to a longer name, of somebody who isn't known yet. */
  isSettled: boolean
}

const isMark = (word?: Word<unknown>) => is(word, "mark", "space")
const isPronoun = (word?: Word<unknown>) => is(word, "they", "you")

/** Whom a sentence asks for a meetup, and for what; undefined where it asks nobody. Where several can be meant, `meant` is. */
export function readAsking<P extends Person>(
  text: string,
  members: readonly P[],
  meant?: P,
): Asking<P> | undefined {
  if (text.length > LONGEST_REQUEST) return undefined
  const whole = cut(text, members, meant)
  const plain = readPlainly(whole)
  if (plain) {
    const { person, who, ownWords } = plain
    return {
      invited: [[person]],
      isForSomebody: true,
      ownWords,
      isPlain: true,
      isSettled: !mayGoOn(whole, who),
    }
  }
  const words = inPieces(whole)
  const [ofMessage = [], ...ofWords] = featuresOf(words)
  if (askingScore(ofMessage, WEIGHTS) <= DOUBT) return undefined
  const tags = withoutOthers(words, bestTags(ofWords, WEIGHTS))
  const isInvited = (at: number) => tags[at] === INVITED
  if (!tags.includes(INVITED)) return undefined

  const named = words.filter((word, at) => isInvited(at) && mayBeName(word) && isItself(words, at))
  const isRepeated = (at: number) => tags[at] === REPEATED
  /** To its reader "请他吃饭" is "请你吃饭", and "他挑地方" "你挑地方". */
  const isAddressed = (at: number) => {
    const [before, after] = [words[at - 1], words[at + 1]]
    if (isInvited(at - 1)) return false
    if (isRepeated(at - 1) && !isMark(before)) return !isTime(before)
    return isPronoun(words[at]) && (!before || isMark(before)) && isRepeated(at + 1) && !isMark(after)
  }
  const ownWords: Word<P>[] = []
  let isParted = false
  for (const [at, word] of words.entries()) {
    const said = isRepeated(at)
      ? word
      : isInvited(at) && isAddressed(at)
        ? { ...word, text: "你" }
        : undefined
    if (!said) {
      isParted ||= isMark(word)
      continue
    }
    if (isParted && ownWords.length > 0)
      ownWords.push({ kind: "mark", text: "，", plain: "，", clause: word.clause })
    isParted = false
    const last = ownWords.at(-1)
    if (last?.kind === "unknown" && word.kind === "unknown" && isRepeated(at - 1))
      ownWords[ownWords.length - 1] = { ...last, text: last.text + word.text, plain: last.plain + word.plain }
    else ownWords.push(said)
  }
  const isForSomebody =
    named.length > 0 || words.some((word, at) => isInvited(at) && is(word, "they", "ordinal", "theirs"))
  const invited = named.map(peopleAt)
  // "张伟David", "约刘远，就刘远"
  const isNew = (people: P[], at: number) =>
    !invited.slice(0, at).some((others) => others.some((one) => people.includes(one)))
  return { invited: invited.filter(isNew), isForSomebody, ownWords, isPlain: false, isSettled: false }
}
