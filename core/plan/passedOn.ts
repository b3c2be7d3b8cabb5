import { calledName } from "../calledName"
import { CONFIDED } from "../sentences/keptBack"

const OTHER = "(?:他|她|ta)"
/** "帮我谢谢程牧远", "我想跟她道个歉", "跟许念安说声新年快乐", but not "我该怎么跟她道歉" */
const PASSES_ON = new RegExp(
  `^(?:船长|麻烦|请?你?[帮替代]我|我|想|要|得|先|也|再|好好)*((?:谢谢|感谢|多谢|谢一?下|恭喜|祝贺|祝)(?:一下)?${OTHER}.*|[跟和向给对]${OTHER}(?:道个?歉|赔个?不是|说一?[声句].*(?:谢|快乐|恭喜|抱歉|对不起|不好意思).*))$`,
  "i",
)
const ASKS = /想[约请找见问]|约[他她]|[吗呢?？]|能不能|可不可以|\d点|吃个?饭$/
const TITLE = "(?:老师|学[姐长]|师[兄姐])?"

/** What both know of: "昨天放了他鸽子", "他上次介绍的工厂谈成了". */
const BETWEEN_THEM = new RegExp(`^${OTHER}|${OTHER}.*[了过]|[了过].*${OTHER}`, "i")
/** "昨天迟到了", of an apology */
const AMISS = /^我?(?:昨|前天|上[次周回]|今天|那天|刚才).*了$/
const FOR_THE_CAPTAIN = /[你您]|船长|其实|但是?|别|不要|怎么|觉得|好像|[想爱恨怕烦][他她]|讨厌/

/** Thanks, an apology or good wishes for somebody, in words that they can read; undefined where a message holds none. */
export function passedOn(text: string, name: string): string | undefined {
  if (ASKS.test(text)) return undefined
  const clauses = text
    .replace(new RegExp(`(?:${name}|${calledName(name)})${TITLE}`, "g"), "他")
    .split(/[，,。！!～~…\s]+/)
  const at = clauses.findIndex((one) => PASSES_ON.test(one))
  const [, said = ""] = PASSES_ON.exec(clauses[at] ?? "") ?? []
  if (!said) return undefined
  const isApology = /歉|不是$|对不起|不好意思/.test(said)
  const tells = (one: string, place: number) =>
    !/快乐|^祝/.test(said) &&
    !FOR_THE_CAPTAIN.test(one) &&
    !CONFIDED.test(one) &&
    (BETWEEN_THEM.test(one) || (isApology && place > at && AMISS.test(one)))
  return clauses
    .flatMap((one, place) => (place === at ? said : tells(one, place) ? one : []))
    .join("，")
    .replace(/(?<!其)(?:他|她|ta)(?!们|人)/gi, "你")
    .replace(/[跟和向给对]你说一?[声句]/g, "")
}
