/** What a message asks for in so many words, whatever else it says. */
export type Dictated = {
  /** "写成：…": the wording as a whole. */
  wording?: string
  /** "加一句：…" */
  added?: string
  /** "“你俩”改成“你”" */
  swapped?: { from: string; to: string }
  /** "把「你俩」去掉" */
  removed?: string
  /** "时间你定", "不要写时间" */
  leavesTime?: boolean
}

const QUOTED = '[“"「『‘\']([^”"」』’]+)[”"」』’]'
const WORDING =
  /(?:写成?|改成|改为|就写|就说|重新写|由头(?:写上?|是)?|内容(?:是|写)?|\b(?:say|write|make it say|change it to))\s*[:：]\s*([\s\S]+)$/i
const ADDED =
  /(?:(?:加|补|写|添)(?:上|充)?一?(?:句|条)|写上|加上|提一句|告诉\S{1,3}|\b(?:add|mention|tell (?:him|her|them)))\s*[:：]\s*([\s\S]+)$/i
const SWAPPED = new RegExp(
  `${QUOTED}\\s*(?:这[几两]?个字)?(?:要|应该)?(?:改成?|换成?|改为|→|->|to)\\s*${QUOTED}`,
  "i",
)
const REMOVED = new RegExp(
  `(?:把|take out|remove|delete|drop|去掉|删掉|删了|别写|不要写)\\s*${QUOTED}|${QUOTED}[^，,。]{0,6}(?:去掉|删掉|删了|删除|不要了|别写|不用写)`,
  "i",
)
const LEAVES_TIME =
  /时间[^，,。]{0,4}(?:让|由|请|看)?(?:ta|他|她|对方|您|你|他们|大家)(?:来|自己)?(?:定|挑|选|说)|(?:不用|不要|别|先不)(?:写|约|定|说|提)?时间|时间(?:就|先|也)?(?:别|不用|不要|不)写|让(?:ta|他|她|对方)(?:来|自己)?(?:挑|选|定)(?:个)?时间|whenever suits|(?:no|without a) time/i

const unquoted = (text: string) => text.trim().replace(/^[“"「『]|[”"」』]$/g, "")

export function readDictated(text: string): Dictated {
  const [, from, to] = SWAPPED.exec(text) ?? []
  const swapped = from && to ? { from, to } : undefined
  const [, wording] = (!swapped && WORDING.exec(text)) || []
  const [, added] = (!swapped && !wording && ADDED.exec(text)) || []
  const [, one, other] = (!swapped && REMOVED.exec(text)) || []
  return {
    ...(wording && { wording: unquoted(wording) }),
    ...(added && { added: unquoted(added) }),
    ...(swapped && { swapped }),
    ...((one ?? other) && { removed: one ?? other }),
    ...(LEAVES_TIME.test(text) && { leavesTime: true }),
  }
}
