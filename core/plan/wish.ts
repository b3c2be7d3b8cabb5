import { cut } from "../sentences/cut"
import { CONFIDED } from "../sentences/keptBack"
import { is, isTime } from "../sentences/wordKinds"

/** "有没有人愿意一起去图书馆", "谁能陪我练一遍", "求一个自习搭子": whom somebody looks for, and what for. */
const LOOKS_FOR: [RegExp, string][] = [
  [/^.*?(想认识.+的)$/, "$1人"],
  [/^.*?(?<!不)(想要?(?:找|请|认识|有个?人).+)$/, "$1"],
  [/^(.*?)(?:有没有|有无|有(?=人))(?:人|谁)((?:会|懂|[^，一]{1,3}过).+)$/, "$1，想找$2的人"],
  [
    /^(.*?)(?:有没有|有无|有(?=人))(?:哪位|什么)?(人|[^，]+?[人友生的辈乡佬])(?:也|就)*(?:愿意|想|可以|能|会)?(.+)$/,
    "$1，想找$2$3",
  ],
  [
    /^(.*?)(?:有没有|有无|有?谁|哪位)((?:会|懂|有|在|做|学|用过|读过|去过|也).+?)的?(?:人|同学|朋友)?$/,
    "$1，想找$2的人",
  ],
  [/^(.*?)(?:谁|哪位)(?:愿意|想|可以|能)(.+)$/, "$1，想找人$2"],
  [/^(?:我是说|帮我|给我)*(?:求|蹲|找)(?!找)(.+)$/, "想找$1"],
]
const LEADS = /^(?:圈子?里|船上|这里|那就?|算了|帮我|给我|问一?[问下]|请问|[，\s])+/
const ENDS = /(?:[吗呢啊呀不么啦哈嘛吧呗哦喔～~！!？?。.…\s]|就行|就好|什么的|55+)+$/
/** "有钱的", "不那么难缠的" */
const JUDGES =
  /(?<=想(?:找|认识|请)(?:一?[个位])?)[^，。的]*(?:那么|有趣|聪明|优秀|厉害|漂亮|好看|靠谱|成熟|温柔|年轻|[得气]好|[很挺太])[^，。的]*的(?=[^，。])/
/** How one feels is for the captain, and whom "她" means is known by now. */
const NOT_FOR_THEM =
  /[哭骂她他您病癌]|我[爸妈]|[男女]朋友|难受|心情|心理|抑郁|孤单|医院|看病|检查|官司|吐槽|冤大头|匿名|公开|船长|聊得来|[女男][生孩]$|[妹汉]子|[帅美][哥女]|有钱/
/** A table's guests read what it is about. */
const SEVERAL = /[两二三四五六七八几][三四五六七八]?[个位]/
const NO_CONTENT = /想?找人?|一起|一块儿?|有人|陪|的人|[这那]个|懂|[个，]/g
const LONGEST = 30
const SHORTEST = 5
const NEEDS_MATTER =
  /(?:看看|看一眼|模拟(?:一[下遍])?|练(?:一遍|练)|改改|帮个?忙|一起去?|教教我|指点(?:一下)?)$/
const A_MATTER = /合同|协议|论文|简历|面试|票|代码|稿|剧本|片子|方案|计划书|设计|申请|PPT|章程/i
const A_TROUBLE = /[挂黄欠吵慌怕拒催]|延毕|倒闭|[吗呢]$/
const SIGHS = /^(?:烦死了|急+|唉|哎呀?)+|(?:好|太)[慌烦累难急]了?$/g

const withoutTimes = (text: string): string =>
  cut(text, [])
    .filter((word) => !isTime(word) || is(word, "loose") || word.plain.startsWith("跨年"))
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
  const clauses = text.split(/[，,。！!？?；;\s～~…]+/).map((one) => withoutTimes(one).replace(LEADS, ""))
  const isForThem = (said: string) => !NOT_FOR_THEM.test(said) && !CONFIDED.test(said) && !SEVERAL.test(said)
  const wishes = clauses.map((clause) => {
    const said = clause.replace(ENDS, "")
    const found = LOOKS_FOR.find(([test]) => test.test(said))
    const wish =
      found &&
      said
        .replace(...found)
        .replace(LEADS, "")
        .replace(JUDGES, "")
        .replace(/[女男][生孩](?=一起|聊|陪|吃|去)/g, "人")
    return wish && isForThem(wish) ? wish : ""
  })
  const wish = wishes.filter(Boolean).join("，")
  // "片子要签个授权合同，完全看不懂，谁能帮我看看"
  const matter = clauses
    .slice(0, wishes.findIndex(Boolean))
    .map((one) => one.replace(SIGHS, ""))
    .find((one) => isForThem(one) && A_MATTER.test(one) && !A_TROUBLE.test(one))
  if (matter && NEEDS_MATTER.test(wish) && matter.length + wish.length < LONGEST + SHORTEST * 3)
    return `${matter}，${wish}。`
  return wish.length <= LONGEST && wish.replace(NO_CONTENT, "").length > 1 ? `${wish}。` : undefined
}

/** What somebody is asked for, and what of theirs one has. */
const ASKS_THEM =
  /(?:能不能|能否|能|可以|可不可以|愿意|愿不愿意)[^，。]{0,4}[带帮教借给陪让]我|[收要招缺][^，。]{0,4}[吗不]$|的[^，。]{1,6}在我(?:这|手)/
const LONGEST_REQUEST = 40

/**
 * What a message would ask the one whom it names, in their eyes: of "苏晚晴学姐能带我进实验室看看吗" that is "能带我进实验室看看吗？", for
 * the "帮我问问她" that follows.
 */
export function saidOf(text: string, name: string): string | undefined {
  const bare = text.trim().replace(/[\s。！!？?]+$/, "")
  const isPrivate = NOT_FOR_THEM.test(bare.replace(/[他她]/g, "")) || CONFIDED.test(bare)
  if (bare.length > LONGEST_REQUEST || !ASKS_THEM.test(bare) || isPrivate) return undefined
  const said = bare
    .replace(new RegExp(`${name}(?:学[姐长]|师[兄姐]|老师|医生|律师|总)?`), "你")
    .replace(/[他她]/g, "你")
    .replace(/^你(?=[能可愿])/, "")
    .replace(/\s+/g, "，")
  return `${said}${/[吗呢不]$/.test(said) ? "？" : "。"}`
}
