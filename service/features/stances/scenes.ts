import type { Community } from "../../community"
import { DAY_MS } from "../../time"
import { propositions, type Take } from "./stances"

/** A capital letter guessed that the majority is for, a small one that it is against. */
const TAKES: Record<string, Omit<Take, "at">> = {
  Y: { stance: "accept", predictSide: "accept" },
  y: { stance: "accept", predictSide: "reject" },
  N: { stance: "reject", predictSide: "accept" },
  n: { stance: "reject", predictSide: "reject" },
  "?": { stance: "note" },
}

/** A sign of `TAKES` for each member in their order, Lin first; "-" didn't answer. */
const DIVIDES = [
  { daysAgo: 12, takes: "?nYnNnYn-nnyNn-n", text: "最好的朋友，不适合一起创业。" },
  { daysAgo: 11, takes: "nNnYn-nnYNnn-ynN", text: "导师深夜发来的消息，应该当晚就回。" },
  { daysAgo: 10, takes: "ynnNn?nnNnYnn-nn", text: "毕业后先间隔一年，再决定去哪里。" },
  { daysAgo: 7, takes: "YYyN-YnYY?yYNY-Y", text: "异地恋如果定不下结束异地的日期，就不该开始。" },
  { daysAgo: 5, takes: "?YnNyY-nYNy?YnY-", text: "父母出了首付，就有权对你住在哪座城市发表意见。" },
  { daysAgo: 3, takes: "NYYyY-NYyYnY-YYN", text: "三十岁以前，收入比喜欢更要紧。" },
  { daysAgo: 1, takes: "Y-YnYyNY-YYn?YyY", text: "工作五年以后，自我介绍里就不必再提学校。" },
]

function addProposition(
  community: Community,
  id: string,
  { daysAgo, takes, text }: (typeof DIVIDES)[number],
) {
  const at = community.clock.now() - daysAgo * DAY_MS
  const given = [...community.members.keys()].flatMap((memberId, place) => {
    const take = TAKES[takes.charAt(place)]
    return take ? [[memberId, { ...take, at }] as const] : []
  })
  propositions(community).set(id, { id, text, takes: new Map(given) })
}

export function sevenDivides(community: Community) {
  for (const [index, divide] of DIVIDES.entries()) addProposition(community, `divide-${index + 1}`, divide)
}

/** For measuring: the same questions, asked again and again for 200 days. */
export function twoHundredDivides(community: Community) {
  for (let daysAgo = 1; daysAgo <= 200; daysAgo++) {
    const divide = DIVIDES[daysAgo % DIVIDES.length]
    if (divide) addProposition(community, `repeat-${daysAgo}`, { ...divide, daysAgo })
  }
}
