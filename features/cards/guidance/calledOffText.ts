import { toldToWrite } from "@/core/plan/toldToWrite"

/** "发一句：修好了，不用借啦，谢谢" */
const QUOTED = /[：:]\s*([^：:]{3,})$/
const COURTESY = /^(?:真的?|很|非常|实在)?(?:谢谢|多谢|感谢|不好意思|抱歉|对不起)/
const SHORTEST_NEWS = 8
/** Without such words they would wait all the same. */
const SAYS_SO = /取消|作罢|[不没][^，。]*了|不用|改天|下次|\b(?:off|cancel\w*|not|no|can['’]?t|won['’]?t)\b/i

const OPENING = {
  zh: ["你好，", "之前的邀约先取消了", "抱歉", "，", "。"],
  en: ["! ", "I have to call off my last invitation", "sorry", ", ", "."],
} as const

/** What somebody reads whose invitation is called off, in the member's own words where `said`, the last first, has some. */
export function calledOffText(name: string, said: readonly string[], language: "zh" | "en"): string {
  const own = said
    .map((text) => QUOTED.exec(text)?.[1] ?? toldToWrite(text)?.words)
    .find(Boolean)
    ?.replace(/(?<!其)[他她](?!们)/g, "你")
    .replace(/[。.！!\s]+$/, "")
  const [greets, off, sorry, joins, ends] = OPENING[language]
  const hello = (language === "en" ? "Hi " : "") + name + greets
  if (!own) return hello + off + joins + sorry + ends
  if (COURTESY.test(own) && own.length < SHORTEST_NEWS) return hello + off + joins + own + ends
  return hello + (SAYS_SO.test(own) ? "" : off + joins + sorry + joins) + own + ends
}
