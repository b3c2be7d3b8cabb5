import { cut } from "../sentences/cut"
import { CONFIDED } from "../sentences/keptBack"
import { is, isPlan, isTime } from "../sentences/wordKinds"

const PERSON =
  "(?:(?:或者?|一?[个位名些]|什么|哪位)*(?:好心人|人(?![力工类文事际像民家])|谁|大佬|高手|搭子|伙伴|[校朋好]友|同[学乡行]|学[姐长妹弟生]|师[兄姐傅]|老师|律师|医生|博士生?|前辈|志愿者))+"
/** "有没有人愿意一起去图书馆", "谁能陪我练一遍", "想找个懂法律的校友问问竞业条款": whom somebody looks for, and what for. */
const SEEKS =
  /(?<!不)(?:想要?(?:找|认识|请(?!你)|有)|有没有(?!空|时间|兴趣)|有无|有(?=人)|有?(?=谁|哪位)|^(?:我是说|帮我|给我|能不能)*(?:求|蹲|找(?!找)))(.+)$/
const WHO = [
  new RegExp(`^([^的]*?)${PERSON}(.*)$`),
  new RegExp(`^(?:一?[个位名些])?(.+?)的(?:${PERSON})?(.*)$`),
]
const WOULD = /^(?:也|就|都|愿意|想|可以|能不能|能|肯|有空|来)+/
const LEADS = /^(?:圈子?里|船上|这里|那就?|算了|帮我|给我|问一?[问下]|请问|[，\s])+/
const ENDS = /(?:[吗呢啊呀不么啦哈嘛吧呗哦喔～~！!？?。.…\s]|就行|就好|什么的|55+)+$/
/** How one feels is for the captain, and whom "她" means is known by now. */
const NOT_FOR_THEM =
  /[哭骂她他您病癌]|我[爸妈]|[男女]朋友|难受|心情|心理|抑郁|孤单|医院|看病|检查|官司|吐槽|冤大头|匿名|公开|船长|聊得来|[女男][生孩]$|[妹汉]子|[帅美][哥女]|有钱/
/** A table's guests read what it is about. */
const SEVERAL = /[两二三四五六七八几][三四五六七八]?[个位]/
const LONGEST = 45
const A_MATTER = /合同|协议|论文|简历|面试|票|代码|稿|剧本|片子|方案|计划书|设计|申请|PPT|章程/i
const A_TROUBLE = /[挂黄欠吵慌怕拒催]|延毕|倒闭|[吗呢]$/
const SIGHS = /^(?:烦死了|急+|唉|哎呀?)+|(?:好|太)[慌烦累难急]了?$/g

/** "做新能源", "读过博", "从咨询转去实业", but not "还在读书" or "上海": what one can be asked about. */
const EXPERTISE =
  /^(?:真正?|也|自己)*(?:((?:从.+[转去到来]|把).+)|(?:做|搞|学|懂|会|研究|从事|了解)过?点?(.{2,})|([读拍写画养玩练考创开卖用去当转])过?(.+))$/
const JUDGES = /[很太好多这那]|一点|那么|成功/
function topicOf(who: string): string | undefined {
  const [, way, field, verb = "", object = ""] = EXPERTISE.exec(who.split(/[、和]/)[0] ?? "") ?? []
  const topic = way?.replace(/过$/, "") ?? field ?? verb + object
  return topic && !JUDGES.test(topic) ? topic : undefined
}

const MEDIUM = /^(?:线上|当面|远程|电话)+/
const TALKS = /^(?:一起)?(?:聊|谈|讨论|交流|请教|咨询|取经|打听)/
const ASKS = /^问(?:一?[问下])?/
/** "聊聊", "问问", "聊二十分钟", "打听一下情况" */
const SAYS_NO_MORE =
  /^(?:一起|认识|让我|[几两]句|聊|谈|讨论|交流|请教|咨询|取经|打听|情况|问|点?事|指点|帮忙?|个|一?[聊谈问下]|天|会儿?|[\d一二三四五十两半几]+个?(?:分钟|小时))*$/
const JOINT = /^(?:一起|一块儿?|去|来|出来)+/
/** "谁是物理系的", "谁不认识": nobody is asked for anything. */
const NO_DEED = /^(?:[是没不都当在有加]|去?[^，]?$)|[的得]$|得[很有]/
/** "打一场", "合一首", "教教我" */
const OF_THEIRS = /^(?:.?[打来下玩唱合]一?[场局盘首]|教教?([我他她]))$/

/** What they lend is told before: "我的投影仪刚刚坏了", "没人有三脚架" */
const LACKS =
  /我的?(.{2,5}?)(?:刚刚?|刚才|突然|忽然|昨天|今天|又)*(?:[坏丢摔忘]了?|没电|没带)|(?:没人?有|没带|缺|少|差)(?:一?[个台部把])?(.{2,5})$/
const LENDS = /^借(?:给?我)?(?:一?[个台部把辆下])?/

function lentFor(deed: string, before: readonly string[]): string | undefined {
  const [, owned, lent = ""] = /^有(.+?)(?:可以|能)借我?(.*)$/.exec(deed) ?? []
  const rest = owned ? lent : deed.replace(LENDS, "")
  const isTerm = /^(?:用|[\d一二两三几半]+个?(?:天|晚|周|小时|会|下)|$)/.test(rest)
  const [, broken, missing = broken] = before.flatMap((one) => LACKS.exec(one) ?? [])
  const thing = owned ?? (isTerm ? missing : rest)
  return thing && `想问你借${thing}${isTerm && rest ? `用${rest.replace(/^用/, "")}` : ""}`
}

/** "想借台相机，周末拍毕业照，谁有" */
const WANTS_TO_BORROW = /^(?:我|们|就|急|很|想|要|需要|求|得)*借(?![口鉴此])(.{1,10})$/
const borrowed = (clauses: readonly string[]): string | undefined =>
  clauses.flatMap((one) => WANTS_TO_BORROW.exec(one.replace(LEADS, ""))?.[1] ?? [])[0]

const IS_FAVOUR = /想(?:请你|问你借)/
/** "想请你教我", of what was said before */
const LACKS_DEED = /[教陪带帮]+[我他她]们?(?:一起)?去?。$/
/** A favour with what it is for, where that isn't a thing to do together: "想问你借帐篷露营。" Undefined where it is none. */
export function favourFor(wish: string, deed: string): string | undefined {
  // "谁陪我看电影" asks for company, and "谁陪我看房" for help.
  const isCompany = wish.includes("陪") && cut(deed, []).some(isPlan)
  if (!IS_FAVOUR.test(wish) || isCompany) return undefined
  const bare = deed.replace(/^[去来]/, "")
  if (wish.includes(bare)) return wish
  if (LACKS_DEED.test(wish)) return wish.replace("。", `${bare}。`)
  return wish.startsWith("想问你借")
    ? wish.replace("。", `${wish.includes("用") ? "，" : ""}${bare}。`)
    : undefined
}

/** What whoever was found is asked for: "帮我看简历" is "想请你帮我看简历". */
function askedOf(does: string, who: string, before: readonly string[], isAble: boolean): string | undefined {
  const deed = does.replace(MEDIUM, "")
  if (/^(?:有.+)?借/.test(deed)) return lentFor(deed, before)
  const topic = topicOf(who)
  if (SAYS_NO_MORE.test(deed) && /^会(?:修|翻译|剪|装|拍)./.test(who)) return `想请你帮我${who.slice(1)}`
  if (SAYS_NO_MORE.test(deed)) return topic && `想找你聊聊${topic}的事`
  if (TALKS.test(deed)) return `${/^(?:请教|咨询|取经)/.test(deed) ? "想向你" : "想找你"}${deed}`
  if (ASKS.test(deed)) return deed.replace(ASKS, (asks) => `想${asks}你`)
  const bare = deed.replace(JOINT, "")
  const [isOfTheirs, whom] = OF_THEIRS.exec(bare) ?? []
  if (isOfTheirs && topic) return whom ? `想请你教${whom}${topic}` : `想约你一起${topic}`
  if (NO_DEED.test(bare)) return undefined
  const isJoint = !/我|^[给帮陪教]/.test(bare) && (/^一[起块]/.test(deed) || cut(deed, []).some(isPlan))
  return `${isJoint ? "想约你" : /我|^[给帮陪教]/.test(bare) || isAble ? "想请你" : "想找你"}${deed}`
}

/** "周末问问冬天能不能自驾" asks about the winter. */
const withoutTimes = (text: string): string => {
  const [said = ""] = /^.*?(?:聊|问|请教|$)/.exec(text) ?? []
  return timeless(said) + text.slice(said.length)
}

const timeless = (text: string): string =>
  cut(text, [])
    .filter((word) => !isTime(word) || is(word, "loose") || word.plain.startsWith("跨年"))
    .map((word) => word.text)
    .join("")

const SOMEBODY = "\\b(?:any|some)(?:one|body)\\b"
const TO_DO = new RegExp(
  `${SOMEBODY}[^.?!,]*?\\b(?:would|could|can|to|who['’]d)(?: like to| want to| love to)? ([a-z][^.?!,]+)|${SOMEBODY}(?: here)? (do an? [^.?!,]+)|\\b(?:could|can|would) (?:any|some)(?:one|body) ([a-z][^.?!,]+)`,
  "i",
)
const PRIVATE_IN_ENGLISH =
  "dat(?:e|ing)|marry|love|kiss|cuddle|sleep|hook|cry|vent|comfort|lonel\\w+|depress\\w+|anxi\\w+|divorc\\w+|break-?ups?|grief|therap\\w+|debts?|money|sex|drunk|crush|my (?:wife|husband|boss|ex) (?:is|has|was|won['’]t)|(?:got|was|been) (?:fired|laid off|dumped)"
const IS_PRIVATE = new RegExp(`\\b(?:${PRIVATE_IN_ENGLISH})\\b`, "i")
export const isPrivateInEnglish = (text: string): boolean => IS_PRIVATE.test(text)

/** What is mine, and how I feel, is for the captain. */
const NOT_FOR_THEM_IN_ENGLISH = new RegExp(
  `\\b(?:i|my|myself|mine|(?<!\\b(?:with|help|teach|show|join|lend) )me|${PRIVATE_IN_ENGLISH})\\b`,
  "i",
)

/** "I wrote a cover letter in Chinese", "first investor pitch next wednesday": what "it" is */
const OF_MINE =
  /(?:\b(?:my|(?:wrote|made|have|got|finished|shot|built|drew|recorded) an?)|^) ?((?:(?!(?:i|im|hi|hey|hello|so|is|was|are|has|any|some|anyone|who|does|in|on|at|for|with|and|but|that|to|about|next|this|before|by|of|tomorrow|today|tonight)\b)[a-z-]+\b ?){1,4})/i

const timelessInEnglish = (text: string): string =>
  cut(text, [])
    .filter((word) => !isTime(word) || is(word, "loose"))
    .map((word) => word.text)
    .join("")
    .replace(/(?: (?:on|at|in|for|this|next|before|by|then))+\s*$/i, "")
    .trim()

const LENT = /\b(?:have|has|got|with) (an? [^.?!,]+?) (?:that )?i (?:could|can) borrow\b/i
/** "I need a photographer for my sister's graduation" */
const A_PERSON = /\b(?:i need|(?:i['’]?m )?looking for) (an? (?!(?:few|lot|bit|person|friend)\b)[^.?!,]{4,})/i

function wishInEnglish(text: string): string | undefined {
  const [, lent] = LENT.exec(text) ?? []
  if (lent) return `borrow ${lent}`
  const [, whom] = A_PERSON.exec(text) ?? []
  if (whom && !IS_PRIVATE.test(text)) return `I'm looking for ${timelessInEnglish(whom)}`
  const [, ...found] = TO_DO.exec(text) ?? []
  const wish = timelessInEnglish(found.find(Boolean) ?? "")
  if (!wish || NOT_FOR_THEM_IN_ENGLISH.test(wish)) return undefined
  const [, mine] = OF_MINE.exec(text) ?? []
  const whole = mine ? wish.replace(/\bit\b/i, `my ${mine.trim()}`) : wish
  return /\bit\b/i.test(whole) ? undefined : `could you ${whole}`
}

/** "想找个学姐，问问保研的事", but not "…，帮我问问" */
const GOES_ON =
  /^(?:一起|聊|问(?!一?[问下]?[他她])|请教|[教陪带借]我|帮我(?!问|约|找|留意|介绍|推荐|安排|看看有))/
/** "想知道读博是什么体验，有没有博士可以聊聊" */
const WONDERS = /^我?(?:很|特别|一直|就)*想(?:知道|了解|搞清楚)/
/** "谁会拍照", "谁去过冰岛", "有没有人认识律师", but not "谁陪我过年" */
const IS_LIKE = /^(?:会|懂|认识|知道|住|[^我起]{1,2}过(?![来去年节生]))/
/** "帮我瞅一眼", "教教他": what or whom, is said before. */
const NEEDS_MATTER =
  /^(?:[帮陪教]我?)?(?:看看|看一眼|瞅一?[眼瞅]|模拟(?:一[下遍])?|练(?:一遍|练)|改改|忙|指点(?:一下)?)$/
const A_CHILD = /儿子|女儿|孩子|[表堂]?[弟妹]|侄|外甥/

/**
 * What whoever is found is asked for, in words for them: of "论文写不动了，有没有人愿意明天一起去图书馆" that is "想约你一起去图书馆。"
 * Undefined where only what they should be like is said.
 */
export function wishIn(text: string): string | undefined {
  if (/只跟你说|保密|[“”「」"]/.test(text)) return undefined
  if (!/[\u3400-\u9fff]/.test(text)) return wishInEnglish(text)
  const clauses = text.split(/[，,。！!？?；;\s～~…]+/).map((one) => withoutTimes(one).replace(ENDS, ""))
  const isForThem = (said: string) =>
    !NOT_FOR_THEM.test(said.replace(/[吉其]他/g, "")) && !CONFIDED.test(said) && !SEVERAL.test(said)
  const thing = borrowed(clauses)
  if (thing && isForThem(thing) && /谁|有没有|有人|求/.test(text)) return `想问你借${thing}。`
  for (const [at, clause] of clauses.entries()) {
    const [, sought = ""] = SEEKS.exec(clause.replace(LEADS, "")) ?? []
    const [, who = "", does = ""] = WHO.map((test) => test.exec(sought)).find(Boolean) ?? []
    const before = clauses
      .slice(0, at)
      .map((one) => one.replace(LEADS, "").replace(SIGHS, ""))
      .filter(isForThem)
    const next = (clauses[at + 1] ?? "").replace(/^我?想(?:[约打]个)?(?:电话|咖啡)?/, "")
    const isLike = IS_LIKE.test(does)
    const deed = (isLike ? "" : does.replace(WOULD, "")) || (GOES_ON.test(next) ? next : "")
    const child = /[他她]/.test(deed) ? before.find((one) => A_CHILD.test(one)) : undefined
    if (!sought || !isForThem(child ? clause.replace(/[他她]/g, "") : clause + deed)) continue
    const wonders = SAYS_NO_MORE.test(deed) ? before.find((one) => WONDERS.test(one)) : undefined
    // "片子要签个授权合同，完全看不懂，谁能帮我看看"
    const matter = NEEDS_MATTER.test(deed) && before.find((one) => A_MATTER.test(one) && !A_TROUBLE.test(one))
    const asked = wonders
      ? "想找你聊聊"
      : askedOf(deed, isLike ? does : who, before, /^(?:可以|能)/.test(does))
    const said = [child || wonders || matter, asked].filter(Boolean).join("，")
    if (asked && said.length <= LONGEST) return `${said}。`
  }
  return undefined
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
