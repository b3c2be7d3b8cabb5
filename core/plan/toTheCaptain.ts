/*
 * Takes out of a message the clauses that talk about the text itself or deny something, and hands
 * back the rest. withoutProtests splits the text into clauses with their closing punctuation, lets
 * withoutDenied remove denials, then drops clauses that match TOLD_TO_HIM and cuts openings such
 * as "我是说". If nothing remains, the whole text comes back.
 */
import { cut } from "../sentences/cut"
import { findTime } from "../sentences/times"

const SIGHS = "(?:咦|哎呀?|唉|诶|欸|啊|嗯|哦|喂|天哪|拜托|等等|不对|不是(?=我)|说错了|哈|服了|无语|晕)"
/** What one tells the captain of his text: "你在写什么", "写得好怪", "语气客气点", "其他不动", "然后发吧". */
const TOLD_TO_HIM = new RegExp(
  `^(?:${SIGHS}+|${SIGHS}*(?:${[
    "你(?!写我|[^，]*(?:[改换][成到回]|[加写叫]上|去掉|删))(?:[这又还都也老每到写说改加听搞弄重再]|怎么|在(?=[写说干])|干嘛|是不是|能不能好好)[^，]*(?:[写说改加听搞弄懂][^，]{0,4}|啰嗦|[啥烦错乱])",
    "(?:写|说|读|念|看|听|感觉)(?:得|起来|着|上去)?(?:也|太|好|真|很|有点|怪|不)+[^，]{0,4}",
    "(?:也|太|好|真|很|有点)+(?:生硬|奇?怪|乱|正式|啰嗦|长|肉麻|客套|官方|死板)",
    "(?:语气|口气|说话|措辞)?(?:再|更|要)?(?:客气|自然|随意|随便|正式|简短|活泼|热情|委婉|礼貌|温柔|轻松)(?:一?点儿?|一?些)",
    "(?:其他|别的|其余|剩下|[^，]{1,6}(?:的|那[个份封条边]))的?(?:都|就|先|也)?(?:不[变动改用]|照旧|别动|保留|留着|一样)[^，]{0,2}",
    "(?:又|我)*不是(?:(?:让|叫|要)你)?[写发约找][^，]*",
    "(?:然后|就|再|这样)+(?:可以)?发(?:送|出去?|给[他她])?",
    "(?![^，]*[句段])[^，]{0,8}(?:怪怪的|好怪|很怪|太怪)|什么鬼|什么意思|乱了|太乱",
  ].join("|")}))[吧了啊呀呢吗嘛的哈]*$`,
)
/** "咦我说的是", "哎呀说错了，是" */
const LEADS = new RegExp(
  `^${SIGHS}*(?:我(?:刚才|都)?(?:是说|[说要]的是)|我(?:的)?意思(?:是|就是)|我是指)(?=[^，]{1,5}$)`,
)
/** "不是周五", "国贸不对" */
const DENIED = /^(?:而|并|又|我)*不是(?![吧吗说我])(.+)$|^([^份封条]{2,8}?)(?:是?不对|错了)$/

/** "是周六晚上，不是周五" means Saturday, and "在望京，国贸不对" Wangjing. */
function withoutDenied(clauses: readonly string[]): string[] {
  // "不是" counts as a denial when findTime finds a time behind it, while "国贸不对" counts by its form
  // alone.
  const isDenied = (clause: string) => {
    const [, time = "", wrong] = DENIED.exec(bare(clause)) ?? []
    return wrong !== undefined || findTime(cut(time, [])) !== undefined
  }
  const rest = clauses.filter((clause) => !isDenied(clause))
  // Denials go if a clause longer than one character is left; otherwise the clauses are returned
  // untouched.
  const isTold = rest.length < clauses.length && rest.some((one) => bare(one).length > 1)
  return isTold ? rest.map((one) => one.replace(/^(?:就|应该)?是(?=[^，]{2,8}$)/, "")) : [...clauses]
}
const bare = (clause: string) => clause.replace(/[吧呀啊呢嘛哦哈，,。！!？?；;\s…]+$/, "")

const ANYTHING_QUOTED = /[“"「『：:]/

/** A message without what is said to the captain about his text, as long as something else is left. */
export function withoutProtests(text: string): string {
  if (ANYTHING_QUOTED.test(text)) return text
  const all = text.match(/[^，,。！!？?；;\s…]+[，,。！!？?；;\s…]*/g) ?? []
  const clauses = withoutDenied(all)
  // A clause with "重写" or "重新写" stays though it matches, as "你重写吧" does.
  const kept = clauses.flatMap((clause) => {
    const said = clause.replace(/[，,。！!？?；;\s…]+$/, "")
    return TOLD_TO_HIM.test(said) && !/重新?写/.test(said)
      ? []
      : clause.replace(said, said.replace(LEADS, ""))
  })
  // Of "是周六晚上，不是周五" the first clause remains as "是周六晚上，". Its comma goes here and, since a clause
  // fell out, the leading "是" goes next: "周六晚上".
  const rest = kept.join("").replace(/[，,\s]+$/, "")
  // "哎呀说错了，是乒乓球"
  return (kept.length < all.length ? rest.replace(/^是(?!不是)/, "") : rest) || text
}
