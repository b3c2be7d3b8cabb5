/*
 * Settles two separate flags of the plan from the words of the query: whether the invited are kept
 * apart, and whether they share one table.
 */
import { isWidened } from "./anotherPlan"
import type { Step } from "./question"

const ONE_BY_ONE =
  /不是.{0,3}[局桌](?!游|[，,\s]*而?是)|(?<!不是|不要|不用|别)(一个(一个)?|逐个|分别|分开|单独)(一个|来|约|见|聊)|one by one|separately/i
/** "分别约，别让他们知道" */
const APART =
  /(?<!不是|不要|不用|别)(分别|分开|单独|逐个|一个一个)|各.{0,2}各的|(别|不要|不能)让(他|她)们(俩|两个|互相|彼此)?知道|one by one|separately/i
const TOGETHER =
  /(不是|不要|不用|别)(一个一个|逐个|分别|分开|单独)|[一这]桌|拼桌|组局|[三四五六七八]个(人|都)|大家|all of (us|them)|one table/i

/** Whether they come together, and are told of each other. */
export const apartOrTogether: Step = (next, { asked, before, alone }) => {
  const { query, intent } = asked
  const isApart = APART.test(query) || next.isApart
  // Comes before the signs of a table, so a lone guest or "one by one" clears even a table that
  // stood before; a query that says neither keeps it.
  if (alone || ONE_BY_ONE.test(query)) return { ...next, isApart, isTable: false }
  const isTogether =
    intent === "meetup" || (TOGETHER.test(query) && next.people.length > 1) || isWidened(before, query)
  return { ...next, isApart, isTable: isTogether || next.isTable }
}
