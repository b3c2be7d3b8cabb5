/*
 * Picks from the labelled pieces of a message the times that are for the meeting. Counts of guests
 * and turned-down times go first, then times that belong to another event; last, a time is dropped
 * if a rival of the same kind stands in a clause with clearly less beside it. The pieces are
 * filtered and not altered, so the result keeps their order and may be empty.
 */
import type { Piece } from "./pieces"
import { type When, whenSaid } from "./when"

type AnyPiece = Piece<unknown>

/** "不是周五", "周五不行" */
const isTurnedDown = ({ before, after }: AnyPiece) =>
  /((?<!是)不是|不要|别)$/.test(before) ||
  /^(晚上|下午|上午|中午)?(也|都)?(不行|不可以|不方便|没空|有事|[来去约见吃]不[了成])/.test(after)

/** "3 is fine", "make it 4 guests" */
const isCount = ({ text, after }: AnyPiece, isOfGuests: boolean) =>
  /^\d$/.test(text) &&
  (/^ (?:guests|people|others|friends|of us)/i.test(after) ||
    (isOfGuests && /^ (?:is|are) (?:fine|enough|plenty|ok)/i.test(after)))

/** "客户两点到", "晚上就还", "展览五点关门" */
const isOfSomethingElse = ({ before, after }: AnyPiece) =>
  (/^到了?$/.test(after) && /[^我们]$/.test(before)) ||
  // "今晚得加班", "周六得带孩子看病"
  /^我?(?:还|又|也)?(?:得|要|有)(?:加班|开?会|出差|上课|考试|值班|交|赶|陪|带(?:孩子|我))/.test(after) ||
  /^[我就再会要得才]*(还(?![是有行可能得])|归还|交(?!流)|(开场|散场|结束|[关开]门|打烊|起飞|[上下][班课])(?![的前后之以]))/.test(
    after,
  )

const FILLS = /能不能|可不可以|改[到成]?|换[到成]?|还是|[那就定在到吧的了啊呀哈，,。！!\s]/g

const competes = (one: When, other: When) =>
  (one.day && other.day) || (one.hour && other.hour) || (one.part && other.part)

/** Of "周日吧，周五嘉禾在改作业" and "客户两点到，三点半见" the times to meet: whose clauses say little else, or tell the plan. */
export function timesToMeet<P>(pieces: readonly Piece<P>[], isFirst: boolean): readonly Piece<P>[] {
  const isOfGuests = pieces.some(({ label }) => label === "out" || label === "left")
  const all = pieces.filter((one) => one.label === "time" && !isCount(one, isOfGuests))
  // "不是两点，两点是客户来"
  const denied = all.filter(isTurnedDown).map(({ text }) => text)
  const own = all.filter((one) => !denied.includes(one.text))
  // "约他明天还给他"
  const isHandedOver = own.length === 1 && /^还给[他她你]/.test(own[0]?.after ?? "")
  // "两点是客户来"
  const isNamed = ({ after }: AnyPiece) => !isFirst && /^是(?!不是|吧|吗|的)./.test(after)
  const times = isHandedOver ? own : own.filter((one) => !isOfSomethingElse(one) && !isNamed(one))
  const others = pieces.flatMap(({ label, text }) => (label === "time" ? [] : text))
  const restOf = ({ before, after }: AnyPiece) => {
    const clause = before + after
    const rest = others.reduce((left, text) => left.replace(text, ""), clause)
    // Measures what a clause says beyond the time: of "嘉禾在改作业" FILLS takes "在" and "改", and 4
    // characters remain. In a first message a clause that held another labelled piece scores 0, as
    // one that tells the plan.
    return isFirst && rest !== clause ? 0 : rest.replace(FILLS, "").length
  }
  // A rival must be shorter by 2 or more: 0 beats 4 but not 1, so near ties keep both times.
  return times.filter(
    (one) =>
      !times.some(
        (other) => restOf(other) + 1 < restOf(one) && competes(whenSaid(one.words), whenSaid(other.words)),
      ),
  )
}
