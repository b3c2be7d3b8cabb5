import { favourFor, saidOf, wishIn } from "@/core/plan/wish"
import { cut } from "@/core/sentences/cut"
import { namedIn } from "@/core/sentences/people"
import { is, isTime } from "@/core/sentences/wordKinds"
import type { Step } from "./question"

/** "下周三到北京出差，晚上想找人吃饭", "周四下午有节空课": the day on which the member is there, or free. */
const IS_FREE = /空(?!调)|没[课事]|放假|休息|不上班|出差|(?:^|[要会得])[到去来回飞在]\p{Script=Han}{2,3}$/u
function dayWhenFree(text: string, wish: string): string | undefined {
  // "周日要拍合影": what is lent is needed on that day.
  if (wish.startsWith("想问你借")) return cut(text, []).find((word) => is(word, "day", "date"))?.text
  for (const clause of text.split(/[，,。！!？?；;\s]+/)) {
    const words = cut(clause, [])
    const rest = words
      .filter((word) => !isTime(word))
      .map((word) => word.text)
      .join("")
    const day = words.find((word) => is(word, "day", "date"))
    if (day && IS_FREE.test(rest)) return day.text
  }
  return undefined
}

/** What somebody is looked for, while nobody is asked yet. */
export const withWish: Step = (next, { asked, members, isEnglish, isOpen, isPointed, isTableAsked }) => {
  if (!isOpen || isPointed) return next
  const { query, askedAt } = asked
  const [one, another] = namedIn(query, members)
  const asksThem = one && !another && !isEnglish ? saidOf(query, one.name) : undefined
  const wish = wishIn(query) ?? asksThem
  const found = one && wish === asksThem ? { found: [one] } : {}
  if (!wish) return { ...next, ...found }
  // "谁能借我帐篷，元旦去露营": nobody is asked along.
  const favour = next.deed && !isTableAsked ? favourFor(wish, next.deed) : undefined
  const day = next.when.day ? undefined : dayWhenFree(query, wish)
  return {
    ...next,
    ...found,
    wish,
    ...(favour && { wish: favour, deed: undefined }),
    ...(day && { when: { ...next.when, day }, saidAt: askedAt }),
  }
}

/** "周四晚上我去拿" is for whoever lends something. */
export const withErrands: Step = (next, { errands }) =>
  errands && !next.sentences.some((one) => one.includes(errands))
    ? { ...next, sentences: [...next.sentences.filter((one) => one !== "借"), errands] }
    : next

/** Where they meet somewhere else, what is wished of them says so, too. */
export const withPlaceInWish: Step = (next, { plan, isEnglish }) =>
  plan.place && next.place && !isEnglish
    ? { ...next, wish: next.wish?.replace(plan.place, next.place) }
    : next
