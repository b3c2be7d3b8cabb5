import { cut } from "../sentences/cut"
import { is, isTime } from "../sentences/wordKinds"

/** "有没有人愿意一起去图书馆", "谁能陪我练一遍", "求一个自习搭子": whom somebody looks for, and what for. */
const LOOKS_FOR: [RegExp, string][] = [
  [/^.*?(想认识.+的)$/, "$1人"],
  [/^.*?(?<!不)(想要?(?:找|请|认识|有个?人|学|去|看|问|打|玩|爬|练)(?!你).+)$/, "$1"],
  [
    /^(.*?)(?:有没有|有无|有)(?:哪位|什么)?(人|[^，]+?[人友生的辈乡佬])(?:也|就)*(?:愿意|想|可以|能|会)?(.+)$/,
    "$1，想找$2$3",
  ],
  [
    /^(.*?)(?:有没有|有无|有?谁|哪位|有)((?:会|懂|有|在|做|学|用过|读过|去过|也).+?)的?(?:人|同学|朋友)?$/,
    "$1，想找$2的人",
  ],
  [/^(.*?)(?:谁|哪位)(?:愿意|想|可以|能)(.+)$/, "$1，想找人$2"],
  [/^(?:我是说|帮我|给我)*(?:求|蹲|找)(?!找)(.+)$/, "想找$1"],
]
const LEADS = /^(?:圈子?里|船上|这里|[，\s])+/
const ENDS = /(?:[吗呢啊呀不么啦哈嘛吧呗哦喔～~！!？?。.…\s]|就行|就好|什么的|55+)+$/
/** How one feels and whom one loves is for the captain, and whom "她" means is known by now. */
const NOT_FOR_THEM =
  /分手|失恋|脱单|对象|[男女]朋友|暗恋|喜欢|[追裁哭她他您]|裸辞|离婚|借钱|难受|心情|孤单|匿名|公开|船长|聊得来|靠谱|合适|厉害|年轻|好看/
/** A table's guests read what it is about. */
const SEVERAL = /[两二三四五六七八几][三四五六七八]?[个位]/
const NO_CONTENT = /想?找人?|一起|一块儿?|有人|陪|的人|[这那]个|懂|[个，]/g
const LONGEST = 30

const withoutTimes = (text: string): string =>
  cut(text, [])
    .filter((word) => !isTime(word) || word.plain.startsWith("跨年"))
    .map((word) => word.text)
    .join("")

const SOMEBODY = "\\b(?:any|some)(?:one|body)\\b"
const TO_DO = new RegExp(
  `${SOMEBODY}[^.?!,]*?\\b(?:would|could|can|to|who['’]d)(?: like to| want to| love to)? ([a-z][^.?!,]+)|${SOMEBODY}(?: here)? (do an? [^.?!,]+)`,
  "i",
)
const UP_FOR = new RegExp(`${SOMEBODY}(?: here)? up for ([^.?!,]+)`, "i")

/** What is mine, and how I feel, is for the captain. */
const NOT_FOR_THEM_IN_ENGLISH =
  /\b(?:i|my|myself|mine|(?<!\b(?:with|help|teach|show|join|lend) )me|dat(?:e|ing)|marry|love|kiss|cuddle|sleep|hook|cry|vent|comfort|lonel\w+|depress\w+|anxi\w+|divorc\w+|break-?ups?|grief|therapy|debts?|money|sex|drunk)\b/i

function wishInEnglish(text: string): string | undefined {
  const company = UP_FOR.exec(text)?.[1]
  const [, would, does = would] = TO_DO.exec(text) ?? []
  const said = company ? `company for ${company}` : does && `somebody to ${does}`
  const wish =
    said &&
    cut(said, [])
      .filter((word) => !isTime(word) || is(word, "loose"))
      .map((word) => word.text)
      .join("")
      .replace(/(?: (?:on|at|in|for|this|next|before|by|then))+\s*$/i, "")
      .trim()
  return wish && !NOT_FOR_THEM_IN_ENGLISH.test(wish) ? `I'm looking for ${wish}.` : undefined
}

/**
 * What somebody is looked for, in words that whoever is found may read: of "论文写不动了，有没有人愿意明天一起去图书馆" that is
 * "想找人一起去图书馆。"
 */
export function wishIn(text: string): string | undefined {
  if (/只跟你说|保密/.test(text)) return undefined
  if (!/[\u3400-\u9fff]/.test(text)) return wishInEnglish(text)
  const wishes = text.split(/[，,。！!？?；;\s～~…]+/).flatMap((clause) => {
    const said = withoutTimes(clause).replace(LEADS, "").replace(ENDS, "")
    const found = LOOKS_FOR.find(([test]) => test.test(said))
    const wish =
      found &&
      said
        .replace(...found)
        .replace(LEADS, "")
        .replace(/[女男][生孩](?=一起|聊|陪|吃|去)/g, "人")
    return wish && !NOT_FOR_THEM.test(wish) && !SEVERAL.test(wish) ? wish : []
  })
  const wish = wishes.join("，")
  return wish.length <= LONGEST && wish.replace(NO_CONTENT, "").length > 1 ? `${wish}。` : undefined
}
