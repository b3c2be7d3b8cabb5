import { correctsText, meantToCallOff } from "@/core/plan/calledOff"
import type { Message } from "@/core/plan/plan"
import { readMessage } from "@/core/plan/readMessage"
import { wishIn } from "@/core/plan/wish"
import type { Person } from "@/core/sentences/names"
import type { AskedBefore } from "../askedBefore"
import { undoes } from "./afterQuestion"
import { BEGINS_A_TABLE, isDictation } from "./anotherPlan"
import { invitedBy, NOTHING, type TalkPlan } from "./talkPlan"

/** Of several, whose invitation was called off is out; for the only one, "那就下周五" still names another day. */
export function afterRegret<P extends Person>(
  plan: TalkPlan<P>,
  { query, reply = "" }: AskedBefore,
): TalkPlan<P> {
  const message = [plan.deed, plan.place, plan.wording, ...plan.matters].join("，")
  const sent = plan.people.flatMap((row) => (row[0] ? [{ row, toName: row[0].name, message }] : []))
  const left = meantToCallOff(sent, query, reply).map(({ row }) => row)
  if (left.length === sent.length) return { ...plan, isCalledOff: true }
  const people = plan.people.filter((row) => !left.includes(row))
  return { ...plan, people, formerly: [...plan.formerly, ...left] }
}

/** What stands beside another time that is offered: "看周日行不行", "周日晚上我都可以", but not "周日要考试" or "周日也不行". */
const OFFERS =
  /^(?:那|就|还是|要不|不如|要么|要是|如果|改成?|换成?|到|去|吧|呢|[看问]+一?下?|[我你他她]们?|ta|大?家|都|也|再|只|约|请|见面?|来得及吗?|来|了|[吃喝][个顿]?饭?|一起|(?:能|可以|行|可|方便|有空|有时间|好|成)(?:不|吗|么|了|啊|的?话|的)?|能不能|[可行]不[可行]以?|方不方便|有没有(?:空|时间)|好不好|怎么样|如何|同一个?(?:地方|时间|点)|老(?:地方|时间)|[\s，,。！!？?])*$/i
/** "周六去不了周日呢": what ends stands before it. */
const GIVEN_UP = /^.*(?:不[了成行]|取消)[了的]*/

/** "后天呢", "散步吧", "看周日行不行" */
export const offersOther = <P extends Person>({ pieces }: Message<P>): boolean =>
  pieces.some(
    (piece) =>
      ["time", "deed", "place"].includes(piece.label) &&
      [piece.before.replace(GIVEN_UP, ""), piece.after].every((beside) =>
        OFFERS.test(beside.replaceAll(piece.text, "")),
      ),
  )

const TAKES_UP =
  /照[旧常]|(?:重新|还是|接着|继续)(?:去|约|见|来|吃|办)|再约(?!吧)|不取消|(?:改|换|挪|推迟?|延后?|提前)(?:[到成在]|周|星期|下|明|后|个)/
const LATER = /改天|下次|以后|回头|有空再/
const SEEKS = /有人|谁|有没有|凑|找/

/** What a message finds there once all was called off: that again where it takes it up, and else nothing of it. */
export function afterCalledOff<P extends Person>(
  plan: TalkPlan<P>,
  asked: AskedBefore,
  members: readonly P[],
): TalkPlan<P> | undefined {
  const { query, askedAt } = asked
  const message = readMessage(query, askedAt, members)
  const isSought = SEEKS.test(query) || BEGINS_A_TABLE.test(query)
  const isTakenUp =
    !LATER.test(query) &&
    !isSought &&
    (TAKES_UP.test(query) ||
      (message.pieces.length > 0 && correctsText(query)) ||
      isDictation(query) ||
      undoes(query) ||
      message.turn === "on" ||
      offersOther(message))
  const saysPlan = message.pieces.some(({ label }) => ["time", "deed", "matter"].includes(label))
  const isInvited = !!invitedBy(query, members)?.length
  // "换苏晚晴吧" is for the same, "约苏晚晴周六喝咖啡" isn't.
  if (isTakenUp || (isInvited && !saysPlan)) return { ...plan, isCalledOff: false }
  const isOther = isSought || isInvited || saysPlan || !!wishIn(query) || !!asked.matches
  return isOther ? { ...NOTHING, formerly: plan.people, beganAt: askedAt, said: plan.said } : undefined
}
