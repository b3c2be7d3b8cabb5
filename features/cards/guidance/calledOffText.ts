import type { Plan } from "@/core/plan/plan"
import { readMessage } from "@/core/plan/readMessage"
import { tellTime } from "@/core/plan/tellPlan"
import { tellWhen } from "@/core/plan/when"

/** "发一句：修好了，不用借啦，谢谢" */
const QUOTED = /[：:]\s*([^：:]{3,})$/
const COURTESY =
  /^(?:真的?|很|非常|实在)*(?:谢谢|多谢|感谢|不好意思|抱歉|对不起)(?:[他她你]们?|大家|了|啦|啊|哈)*$|^(?:so |very )*(?:sorry|thanks|thank you)$/i
/** "不吃了", "去不成了": that it is off, and nothing of why. */
const ENDS_IT =
  /^(?:[我就都先也]|[周这那]\S)*(?:[不没]\p{Script=Han}{1,3}|\p{Script=Han}{1,2}不[了成]|取消|算)了?[吧啦]?$/u
/** Without such words they would wait all the same. */
const SAYS_SO = /取消|作罢|[不没][^，。]*了|不用|\b(?:off|cancel\w*|not|no|can['’]?t|won['’]?t)\b/i

/** Of a message that has gone out: it asks nothing, and tells that a meeting is off. */
export const tellsItIsOff = (message: string): boolean => !/[?？]/.test(message) && SAYS_SO.test(message)

const TEXTS = {
  zh: {
    hello: (name: string) => `${name}你好`,
    off: (what: string) => (what ? `之前约的${what}先取消了` : "之前的邀约先取消了"),
    sorry: "抱歉",
    comma: "，",
    ends: "。",
  },
  en: {
    hello: (name: string) => `Hi ${name}!`,
    off: () => "I have to call off my last invitation",
    sorry: "sorry",
    comma: ", ",
    ends: ".",
  },
}

/** What the member wants them to know. */
const toldIn = (text: string): string =>
  readMessage(text, 0, [])
    .pieces.flatMap(({ label, text: said }) => (label === "sentence" || label === "matter" ? said : []))
    .join("，")

/**
 * What somebody reads whose invitation to `what` is called off: that it is, with a word of regret and what the member wants to
 * have told. `said` has the member's messages, the last first.
 */
export function calledOffText(
  name: string,
  said: readonly string[],
  { language, what = "" }: { language: "zh" | "en"; what?: string },
): string {
  const { hello, off, sorry, comma, ends } = TEXTS[language]
  const greeting = hello(name) + (language === "zh" ? comma : " ")
  const own = said
    .map((text) => QUOTED.exec(text)?.[1] ?? toldIn(text))
    .find(Boolean)
    ?.replace(/^一?声/, "")
    .replace(/(?<!其)[他她](?!们)/g, "你")
    .replace(/[。.！!\s]+$/, "")
  const clauses = own?.split(/[，,]\s*/) ?? []
  const isOfWhat = (clause: string) =>
    what !== "" && [...clause.replace(/^是|[的那顿场个]/g, "")].every((letter) => what.includes(letter))
  const news = clauses.filter((one) => !ENDS_IT.test(one) && !isOfWhat(one) && !COURTESY.test(one))
  if (own && news.length > 0 && clauses.some((one) => SAYS_SO.test(one))) return greeting + own + ends
  // "跟她说一声谢谢"
  const [thanks] = said.flatMap((text) => /谢谢|多谢|感谢/.exec(text)?.[0] ?? [])
  const courtesy = clauses.find((one) => COURTESY.test(one)) ?? thanks ?? sorry
  return greeting + [off(what), courtesy, ...news].join(comma) + ends
}

/** "周五（1月1日）晚上火锅"; undefined where no day was agreed on. */
export function whatIsOff(plan: Plan<unknown>, time?: string): string | undefined {
  const told = time ?? (tellWhen(plan.when) && tellTime(plan, plan.saidAt))
  return told ? told + (plan.deed ?? "").replace(/^想?请你/, "") : undefined
}
