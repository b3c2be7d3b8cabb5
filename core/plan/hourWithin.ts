import { cut } from "../sentences/cut"
import { type When, whenSaid } from "./when"
import { timesIn } from "./wording"

const clausesOf = (text: string) => text.split(/[，,。！!？?；;\s]+/)
const hoursIn = (text: string) => timesIn(cut(text, [])).flatMap((time) => whenSaid(time).hour ?? [])
const MOVES = /[改换挪推延提][到成为前迟]/
/** What says nothing of which hour is meant. */
const FILLS =
  /(?:改|换|挪|推迟?|延后?|提前)[到成为]?|时间|[早晚]上|[上中下]午|[我你他她们是要去来到把在吧了啊呀就得再的会能]/g

type Written = { sentences: readonly string[]; wording?: string; when: When; deed?: string }

/**
 * Of a text that says "七点半去你家楼下接", which isn't when the two meet, the hour and what "把七点半改成九点" or "九点去接他" puts
 * in its place.
 */
export function hourWithin(plan: Written, text: string): { from: string; to: string } | undefined {
  const written = [...plan.sentences, plan.wording ?? ""].flatMap(clausesOf)
  const own = written.flatMap((clause) => {
    const [hour, another] = hoursIn(clause)
    return hour && !another && hour !== plan.when.hour ? { clause, hour } : []
  })
  if (own.length === 0) return undefined
  for (const clause of clausesOf(text)) {
    const [hour, to] = hoursIn(clause)
    if (!hour) continue
    if (to && MOVES.test(clause) && own.some((one) => one.hour === hour || one.hour === to))
      return { from: hour, to }
    const about = clause.replace(hour, "").replace(FILLS, "")
    const meant = own.find(
      (one) =>
        about !== "" &&
        !plan.deed?.includes(about) &&
        [...about].every((letter) => one.clause.includes(letter)),
    )
    if (meant && !to && meant.hour !== hour) return { from: meant.hour, to: hour }
  }
  return undefined
}
