/*
 * Replaces a plan for one guest when a message states the whole request once more. `requestAnew`
 * recasts the message as a request that opens with the guest's name and a comma, or gives
 * undefined where it is no restatement. `sayAnew` reads that request as if no plan stood and then
 * brings back what has to survive from the old one, such as the guests and a time that isn't said
 * again.
 */
import { readDictated } from "@/core/plan/dictated"
import { NO_PLAN, planAfter } from "@/core/plan/plan"
import { readMessage } from "@/core/plan/readMessage"
import { restated } from "@/core/plan/restated"
import { addressed } from "@/core/plan/tellPlan"
import { tellWhen } from "@/core/plan/when"
import { readAsking } from "@/core/sentences/asking"
import { cut } from "@/core/sentences/cut"
import type { Person } from "@/core/sentences/names"
import { findTime } from "@/core/sentences/times"
import type { AskedBefore } from "../askedBefore"
import type { Step } from "./question"
import type { TalkPlan } from "./talkPlan"

/** The day that ends with "周六约她", but not that of "今天好累，约她". */
function dayBefore(text: string): string {
  // Only what follows the last punctuation mark counts: "周六" is kept, while "今天好累，" leaves nothing
  // after its comma and so gives no day.
  const words = cut(/[^，,。！!？?；;\s]*$/.exec(text)?.[0] ?? "", [])
  const [from, to = 0] = findTime(words) ?? []
  const day = from === undefined ? [] : words.slice(from, to + 1)
  return day.map((word) => word.text).join("")
}

/** "我说的是周日上午一起写论文", "我要约周屿周六去攀岩，我是新手": all of it is said once more, for the same one. */
function requestAnew<P extends Person>(
  { people }: TalkPlan<P>,
  asked: AskedBefore,
  members: readonly P[],
): AskedBefore | undefined {
  const [[to] = [], others] = people
  const { instead, wording, last } = readDictated(asked.query)
  if (!to || others || (instead && !REWRITES.test(asked.query)) || wording || last) return undefined
  // "我想约许念安周日上午去攀岩，我是新手", "不约她打球了，约她喝咖啡"
  const parts = asked.query.split(new RegExp(`[约请叫]一?下?${to.name}|约[他她]一?[下次]?[，,]?`))
  // The last part is what is wanted now: "不约她打球了，约她喝咖啡" gives "喝咖啡". Without any split there is no
  // wish.
  const said = parts.length > 1 ? (parts.at(-1) ?? "") : ""
  const wish = said && !findTime(cut(said, [])) ? dayBefore(parts.slice(0, -1).join("")) + said : said
  const message = readMessage(wish, asked.askedAt, members)
  // Times are taken out before the length is measured, so that a long date can't make a short wish
  // look like a full request.
  const besides = message.pieces.reduce(
    (rest, { label, text }) => (label === "time" ? rest.replace(text, "") : rest),
    wish,
  )
  const hasPlan = message.pieces.some(({ label }) => label === "deed" || label === "matter")
  const anew = restated(asked.query)
    ?.replace(new RegExp(`^我?想?[约请叫]一?下?(?=${to.name})`), "")
    .replace(to.name, "")
  // A restatement that `restated` finds counts at any length. Otherwise "喝咖啡", with three
  // characters, is too short to replace the plan.
  const words = anew ?? (hasPlan && besides.length >= SHORTEST_WISH ? wish : undefined)
  return words ? { ...asked, query: `约${to.name}，${words}` } : undefined
}
const SHORTEST_WISH = 6
/** "重新写！就说…": nothing of the old text stays. */
const REWRITES = /重新?写/

/** What was said anew stands in place of the old request; a time that it leaves out is kept, and lines that were added. */
function sayAnew<P extends Person>(
  plan: TalkPlan<P>,
  request: AskedBefore,
  { members, isAnew }: { members: readonly P[]; isAnew: boolean },
): Partial<TalkPlan<P>> {
  const message = readMessage(request.query, request.askedAt, members)
  const said = { ...planAfter<P>(NO_PLAN, message), people: plan.people }
  const isTimed = tellWhen(said.when) !== ""
  // Lines that weren't in the plan as first begun were added later, and they stay unless
  // everything is to be rewritten.
  const added = isAnew ? [] : plan.sentences.filter((one) => !plan.begun?.plan.sentences.includes(one))
  const own =
    readAsking(request.query, members)
      ?.ownWords.map(({ text }) => text)
      .join("") ?? ""
  // This relies on the form that `requestAnew` builds, where the first full-width comma ends the
  // name.
  const words = request.query.slice(request.query.indexOf("，") + 1)
  // The request's own words must hold every matter and make up over three quarters of it: of 20
  // characters, at least 16. Otherwise the words themselves become the wording, so that nothing is
  // lost.
  const isWhole =
    said.matters.every((one) => own.includes(addressed(one))) && own.length > 0.75 * words.length
  // "谢她帮我修打印机" would lose its thanks.
  return {
    ...said,
    state: plan.state === "sent" ? "sent" : "open",
    formerly: plan.formerly,
    wish: undefined,
    opening: undefined,
    deed: said.deed,
    // Where one plays isn't where one eats.
    place: said.place ?? (plan.deed ? undefined : plan.place),
    meetingPoint: said.meetingPoint,
    length: said.length,
    wording: isWhole ? undefined : addressed(words),
    ...(!isTimed && { when: plan.when, saidAt: plan.saidAt }),
    sentences: [...new Set([...said.sentences, ...added])].filter(
      (one) => isWhole || !addressed(words).includes(addressed(one)),
    ),
    begun: { request, plan: said },
    request: undefined,
  }
}

export const withAllSaidAnew: Step = (next, { asked, members, plan, isNew }) => {
  if (isNew || next.isInEnglish || next.isTable || next.state === "off") return next
  const again = requestAnew(plan, asked, members)
  // The spread comes last, so fields that `sayAnew` sets to undefined clear the old ones in
  // `next`.
  return again ? { ...next, ...sayAnew(plan, again, { members, isAnew: REWRITES.test(asked.query) }) } : next
}
