import { cut } from "../sentences/cut"
import { isTime } from "../sentences/wordKinds"
import { dictatedInEnglish } from "./dictatedInEnglish"
import { shared } from "./shared"
import { secretsIn } from "./struck"
import { type ToldToWrite, toldToKeepBack, toldToWrite } from "./toldToWrite"

/** What a message asks for in so many words, whatever else it says. */
export type Dictated = {
  /** "写成：…": the wording as a whole. */
  wording?: string
  /** "问她明天能不能通个电话": how the letter asks, in place of a time and "方便吗？". */
  question?: string
  /** "加一句：…" */
  added?: string
  /** "就说想叙叙旧", in place of what was to be talked about */
  instead?: string
  /** "后半句改成你自己带拍子": in place of what was added last. */
  last?: string
  /** "把押金的事写上" */
  named?: string
  /** "“你俩”改成“你”" */
  swapped?: { from: string; to: string }
  /** "把「你俩」去掉" */
  removed?: string
  /** "走得慢那句删掉", "怎么把膝盖写进去了": whatever says it goes as a whole. */
  dropped?: string
  /** "时间你定", "不要写时间" */
  leavesTime?: boolean
  /** "地点别写" */
  leavesPlace?: boolean
  /** "别写了", "最后一句删掉" */
  leavesLast?: boolean
  /** "吃饭哪有30分钟的" */
  leavesLength?: boolean
}

const QUOTED = '[“"「『‘\']([^”"」』’]+)[”"」』’]'
const WORDING =
  /(?:写成?|改成|改为|就写|就说|就问|重新写|由头(?:写上?|是)?|内容(?:是|写)?)\s*[:：]\s*([\s\S]+)$|^(?:改成|写成)\s+(?=[^。]*[你吗])([\s\S]{6,})$/i
const LAST =
  /(?:后半句|后一句|最后(?:那|一|这)?句?|刚才那句|那句话?)[^：:]{0,8}?(?:改成|换成|写成|改为|就说|就写)[：:，,\s]*(?=.{3})([^。！!？?]+)/
/** "把押金的事写上" */
const NAMED =
  /把(?!这|那|它|刚才|上面)([^，,。！!？?“"「』」”]{2,20}?)(?:也|都)?(?:写上|写进去|加上|加进去|提一下)/
/** "先别告诉他：…" */
const KEPT_BACK = /(?:别|不要|不用|不能|不许|don['’]?t|never)[^，,。]{0,6}$/i
/** "怎么把我被裁写进去了" */
const UNWANTED = /(?:怎么|为[什啥]么?|干嘛|谁让你?|别|不要|不许)[^，,。！!？?]{0,3}$/
const SWAPPED = new RegExp(
  `${QUOTED}\\s*(?:这[几两]?个字)?(?:要|应该)?(?:改成?|换成?|改为|→|->|to)\\s*${QUOTED}`,
  "i",
)
/** "别写我妈，写家里人" */
const IN_PLACE_OF =
  /(?:别|不要)写[“"「]?([^，,。“”"「」]{1,10}?)[”"」]?[，,](?:要|就|改)?写(?:成|上)?(?![喝吃看打去])([^，,。]{1,6}?)[吧啊呀]?$/
const REMOVED = new RegExp(
  `(?:把|take out|remove|delete|drop|去掉|删掉|删了|别写|不要写)\\s*${QUOTED}|${QUOTED}[^，,。]{0,6}[，,？?\\s]{0,2}(?:去掉|删掉|删了|删除|不要了|别写|不用写)`,
  "i",
)
/** "去掉 让你多带一把拍子", as he says how to */
const REMOVED_PLAINLY = /^(?:再|请|那|把)?(?:去掉|删掉|take out:?)\s*([^，,。！!？?“「]{2,}?)[吧。.！!]?$/i
const LEAVES_TIME =
  /(?<!别的|其他|其它)时间[^，,。]{0,3}(?:去掉|删掉|删了|不要(?!紧))|时间[^，,。]{0,2}看(?:他|她|ta|TA|对方)(?:方便|安排)?|时间[^，,。]{0,4}(?:让|由|请|看)?(?:ta|他|她|对方|您|你|他们|大家)(?:来|自己)?(?:定|挑|选|说(?=了算|$|[，,。吧]))|(?:不用|不要|别|先不|不(?=写))(?:写|约|定|说|提)?时间|时间(?:就|先|也)?(?:别|不用|不要|不)写|让(?:ta|他|她|对方)(?:来|自己)?(?:挑|选|定)(?:个)?时间|whenever suits|(?:with|say|name|write|without) (?:no |a |any )?time\b/i

const DROPPED =
  /(?:去掉|删掉|删了|不要)([^，,。！!？?“「]{2,12}?)[那这]半?(?:句|段|条)|([^，,。！!？?”」]{2,12}?)[那这]半?(?:句|段|条)话?(?:就|也|还是)?(?:去掉|删掉|删了|不要|别写)/
const LEAVES_LENGTH =
  /(?:分钟|小时|钟头)[能够]?[^，。]{0,2}(?:什么|啥|哪[够来])|不是(?:\d+|[一二两三四五十半]+)个? ?(?:分钟|小时|钟头)|哪有(30|三十|半个?)|(30|三十) ?分钟.{0,8}(删|去掉|不要|别写|不用写)|(删|去掉|不要|别写).{0,6}(30|三十) ?分钟/
const LEAVES_LAST =
  /^(?:还是|那|算了)?[，,\s]*(?:别写了|(?:别|不要)(?:说|写)(?:这个|这句|那句|这些))[吧啊呀。！!]*$|(?:最后|上|后|刚才|后面)(?:那|这)?一?句(?:话)?(?:[^，,。]{0,5}[，,])?(?:就|也|还是)?(?:删掉?|去掉|删了|不要了?(?![删改动紧换太那这])|别写)|^(?:算了|哎呀?|你|请|把|给我|中间|最后|后面|[，,\s])*(?:这|那)(?:[一二两三四五六七八几]个字|[一几]?句话?|段)(?:[^，,。]{0,5}[，,\s])?(?:去掉|删掉?|不要(?![删改动紧换]))/
const KEEPS_IT = /留着|保留|挺好|很好|不错|(?<!不)喜欢/
const LEAVES_PLACE = /地[点方](?:就|先|也)?(?:别|不用|不要|不)写|(?:别|不要|不用|先不)写地[点方]/
const unquoted = (text: string) => text.trim().replace(/^[“"「『]|[”"」』]$/g, "")

/** "算了我自己写" leaves the draft there. */
const WRITES_IT =
  /我(还是)?(自己|来)(来|动手|重新|再|去|慢慢)?(写|改(?!天|日)|编辑|润|打字)|(不用|不劳|别)(麻烦)?你(来|再)?写|你别写|\b(write|edit|word|type) (it|this|that) myself/i
export const writesItself = (text: string): boolean => WRITES_IT.test(text)

/** "mention the hutongs" */
const A_THING = /^(?=(?:the|my|our) (?:(?!(?:is|are|was|has|can|will)\b)[a-z]+ ?){1,3}$)/i

export function readDictated(text: string): Dictated {
  if (writesItself(text)) return {}
  const [, from, to] = SWAPPED.exec(text) ?? IN_PLACE_OF.exec(text) ?? []
  // "别写周五，写周六" moves the day.
  const isDay = !!from && cut(from, []).some(isTime)
  const swapped = from && to && !isDay ? { from, to } : undefined
  const isKeptBack = (found: RegExpExecArray | null) => !!found && KEPT_BACK.test(text.slice(0, found.index))
  const isSaid = (found: RegExpExecArray | null) => (!swapped && found && !isKeptBack(found) ? found : [])
  const inEnglish = dictatedInEnglish(text)
  const last = LAST.exec(text)?.[1]?.replace(/[吧哈啊呀]+$/, "") ?? inEnglish.last
  const [, afterColon, plainly = afterColon] = last ? [] : isSaid(WORDING.exec(text))
  const wording = plainly ?? (last ? undefined : inEnglish.wording)
  const found = NAMED.exec(text)
  const isUnwanted = !!found && UNWANTED.test(text.slice(0, found.index))
  const isMatter = !!found?.[1]?.endsWith("的事")
  const [, named] = wording || isUnwanted || !isMatter ? [] : isSaid(found)
  const more: ToldToWrite | undefined = inEnglish.added ? { words: inEnglish.added } : undefined
  const order = last || swapped || wording || named || isUnwanted ? undefined : more || toldToWrite(text)
  // "想让他投资我，先别提"
  const isSecret = !!order && secretsIn(text).some((one) => shared(one, order.words).length > one.length / 2)
  const told = isSecret ? undefined : order
  const worded = WORDING.exec(text)
  const keptBack = isKeptBack(worded) ? worded?.[1] : toldToKeepBack(text)
  const [, one, other] = (!swapped && REMOVED.exec(text)) || []
  const [, drop = inEnglish.dropped, dropped = isUnwanted ? found[1] : drop] = DROPPED.exec(text) ?? []
  const [, plain] = REMOVED_PLAINLY.exec(text) ?? []
  const removed = one ?? other ?? (dropped ? undefined : plain)
  return {
    ...(wording && { wording: unquoted(wording) }),
    ...(told?.isProposal
      ? { question: told.words }
      : told?.isInstead
        ? { instead: told.words }
        : told && { added: told.words.replace(A_THING, "about ") }),
    ...(last && { last }),
    ...(named && { named }),
    ...(swapped && { swapped }),
    ...(removed && { removed }),
    ...(dropped && { dropped: dropped.replace(/^(我是说|再|还有|把|就)+/, "") }),
    ...(!dropped && keptBack && { dropped: keptBack }),
    ...((inEnglish.leavesTime || LEAVES_TIME.test(text)) && { leavesTime: true }),
    ...((inEnglish.leavesPlace || LEAVES_PLACE.test(text)) && { leavesPlace: true }),
    ...((inEnglish.leavesLast || (LEAVES_LAST.test(text) && !KEEPS_IT.test(text))) && { leavesLast: true }),
    ...(LEAVES_LENGTH.test(text) && { leavesLength: true }),
  }
}
