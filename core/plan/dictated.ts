/*
 * Reads from one message the text that is dictated word for word, and whether time or place is to
 * be left out or open. readDictated asks writesItself first, since whoever takes over the writing
 * dictates nothing. Then it sets just the keys it has found, so an ordinary message gives {}.
 */
import { cut } from "../sentences/cut"
import { isTime } from "../sentences/wordKinds"

/** What a message asks for in so many words. */
export type Dictated = {
  /** "写成：…": all of the text, word for word. */
  wording?: string
  /** "时间你定", "不要写时间" */
  leavesTime?: boolean
  /** "地点别写" */
  leavesPlace?: boolean
}

/**
 * Each alternative has a capturing group of its own, so wordingIn takes the first that is filled.
 */
const IN_CHINESE =
  /(?:写成?|[改换]成|改为|重写|就说|就问|由头|内容|文案|原话)(?:是|写|吧|上|一[遍下])*\s*[:：]\s*(?=\S{2})([\s\S]+)$|(?:写成|改成|就写|就说|重新?写)\s*[“"「『]([^”"」』]{4,})[”"」』]|由头(?:写成|改成|换成)(?=[^：:“"「\s])(.{3,})$|(?:就|直接|只)写(?=.{8,}(?:吗|要不要一起|好不好|行不行|来不来|去不去)[？?。]?$)(.+)$/
const IN_ENGLISH =
  /\b(?:it for|occasion|topic|(?:re)?write|say|put|send|ask|tell|text|message|letter|words|wording|version)\b[^:：]{0,20}[:：]\s*["“]?(?=[a-z])([\s\S]+?)["”]?$|\b(?:write|text to|message to|change it to)\s+["“]([^"”]{8,})["”][\s.!]*$/i
/** "再加一句话：…", "别写成：…", "时间改成：…", "could you make the text shorter: it's too long" */
const ISNT_ALL =
  /[再加补]|别|不要|不用|后|最后|时间|地[点方]|[”"」]\s*(?:这?.{0,3}字)?(?:应该|要)?[改换]|\b(?:add|also|more|end|n['’]?t|not|never|too|about|shorter|longer|better|less)\b/i

const LEAVES_TIME =
  /(?<!别的|其他|其它)时间[^，,。]{0,3}(?:去掉|删|不要(?!紧))|时间[^，,。]{0,4}(?:看|让|由|请)?(?:ta|他|她|对方|您|你|大家)们?(?:来|自己)?(?:定|挑|选|方便|安排|说(?=了算|$|[，,。吧]))|(?:不用|不要|别|先不|不(?=写))(?:写|约|定|说|提)?时间|时间(?:就|先|也)?(?:别|不用|不要|不)写|让(?:ta|他|她|对方)(?:来|自己)?(?:挑|选|定)(?:个)?时间|whenever suits|(?:with|say|name|write|without) (?:no |a |any )?time\b|\b(?:he|she|they)(?: can| could| should)? (?:pick|choose|name|suggest) (?:the |a )?(?:time|day|date)\b/i
const LEAVES_PLACE = /地[点方](?:就|先|也)?(?:别|不用|不要|不)写|(?:别|不要|不用|先不)写地[点方]/

/** "算了我自己写" leaves the draft there. */
const WRITES_IT =
  /我(还是)?(自己|来)(来|动手|重新|再|去|慢慢)?(写|改(?!天|日)|编辑|润|打字)|(不用|不劳|别)(麻烦)?你(来|再)?写(?![得成的])|你别写(?=了|$|[，,。！!])|\b(write|edit|word|type) (it|this|that) myself/i
/**
 * "你别写了" counts, while "你别写时间" doesn't and goes on to LEAVES_TIME.
 */
export const writesItself = (text: string): boolean => WRITES_IT.test(text)

function wordingIn(text: string): string | undefined {
  const found = IN_CHINESE.exec(text) ?? IN_ENGLISH.exec(text)
  // The end of the match less the length of the dictated words is where the lead-in stops:
  // "别写成：你好呀" is cut at 1 + 6 - 3 = 4, and the 别 in "别写成：" rules it out.
  if (
    !found ||
    ISNT_ALL.test(text.slice(0, found.index + found[0].length - (found.slice(1).find(Boolean) ?? "").length))
  )
    return undefined
  const said = (found.slice(1).find(Boolean) ?? "").trim().replace(/^[“"「『]([^”"」』]+)[”"」』].*$/, "$1")
  // A text of nothing but times is no wording; an empty list of words passes every() and ends here
  // too.
  return cut(said, []).every(isTime) ? undefined : said
}

export function readDictated(text: string): Dictated {
  if (writesItself(text)) return {}
  const wording = wordingIn(text)
  return {
    ...(wording && { wording }),
    ...(LEAVES_TIME.test(text) && { leavesTime: true }),
    ...(LEAVES_PLACE.test(text) && { leavesPlace: true }),
  }
}
