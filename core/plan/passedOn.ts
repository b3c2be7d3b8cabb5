import { calledName } from "../calledName"

/** "帮我谢谢程牧远", "跟她道个歉", "跟许念安说声新年快乐" */
const PASSES_ON =
  /(?:谢谢|感谢|多谢|谢一?下|恭喜|祝贺|祝)(?![我你您了啦，,。.！!～~…\s]|船长|$)|[跟和向给对][^，,。！!？?]{1,8}?(?:道个?歉|赔个?不是|说一?[声句](?=[^，,。]*(?:谢|快乐|恭喜|抱歉|对不起|不好意思)))/

const ASKS = /想[约请找见问]|约[他她]|[吗呢?？]|能不能|可不可以|\d点|吃个?饭$/

/** Thanks, an apology or good wishes for somebody, in words that they can read; undefined where a message holds none. */
export function passedOn(text: string, name: string): string | undefined {
  if (!PASSES_ON.test(text) || ASKS.test(text)) return undefined
  const said = text
    .replaceAll(name, "你")
    .replaceAll(calledName(name), "你")
    .replace(/(?<!其)(?:他|她|\bta\b)(?!们|人)/gi, "你")
    .replace(/^船长[，,\s]*/, "")
    .replace(/(?:麻烦|请)?(?:你)?[帮替代]我(?=[跟和向给对谢感多恭祝])/g, "")
    .replace(/[跟和向给对]你说一?[声句]/g, "")
  return said.includes("你") || /快乐|恭喜|祝/.test(said) ? said : undefined
}
