import { meantToCallOff } from "@/core/plan/calledOff"
import { readMessage } from "@/core/plan/readMessage"
import type { Person } from "@/core/sentences/names"
import type { AskedBefore } from "../askedBefore"
import { undoes } from "./afterQuestion"
import { BEGINS_A_TABLE, isDictation } from "./anotherPlan"
import { invitedBy, isSame, NOTHING, type TalkPlan } from "./talkPlan"

/** Of several, whose invitation was called off is out; for the only one, "那就下周五" still names another day. */
export function afterRegret<P extends Person>(
  plan: TalkPlan<P>,
  { query, reply = "" }: AskedBefore,
): TalkPlan<P> {
  const message = [plan.deed, plan.place, plan.wording, ...plan.matters].join("，")
  const sent = plan.people.flatMap((row) => (row[0] ? [{ row, toName: row[0].name, message }] : []))
  const left = meantToCallOff(sent, query, reply).map(({ row }) => row)
  if (left.length === sent.length) return { ...plan, isCalledOff: true, beforeRegret: plan }
  const people = plan.people.filter((row) => !left.includes(row))
  return { ...plan, people, formerly: [...plan.formerly, ...left], beforeRegret: plan }
}

const SEEKS = /有人|谁|有没有|凑|找/

/** What a message finds there once all was called off: that again where it takes it up, and else nothing of it. */
export function afterCalledOff<P extends Person>(
  plan: TalkPlan<P>,
  { query, askedAt, matches }: AskedBefore,
  members: readonly P[],
): TalkPlan<P> | undefined {
  const { pieces, turn } = readMessage(query, askedAt, members)
  const invited = invitedBy(query, members) ?? []
  const isForOthers = invited.some((row) => !plan.people.some((one) => isSame(one, row)))
  const saysPlan = pieces.some(({ label }) => ["time", "deed", "matter"].includes(label))
  // "换苏晚晴吧" is for the same, "约苏晚晴周六喝咖啡" isn't.
  const isOther = SEEKS.test(query) || BEGINS_A_TABLE.test(query) || (isForOthers && saysPlan)
  if (isOther || (matches && pieces.length === 0))
    return { ...NOTHING, formerly: plan.people, beganAt: askedAt, said: plan.said }
  const isTakenUp =
    turn === "on" || pieces.length > 0 || invited.length > 0 || isDictation(query) || undoes(query)
  return isTakenUp && turn !== "off" ? { ...plan, isCalledOff: false, state: "open" } : undefined
}
