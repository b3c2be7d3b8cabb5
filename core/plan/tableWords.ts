import { cut } from "../sentences/cut"
import { is, isDoing, isTime } from "../sentences/wordKinds"
import type { Piece } from "./pieces"
import { isMedium } from "./plan"
import { BARE } from "./tellPlan"

/** What follows isn't for the guests any more. */
const STOPS =
  /[这那]半?[句段](?:话)?(?:就|也|都)?(?:去掉|删|不要)|[别不](?:写|说|提)|^(?:语气|然后发|再发|发吧|但(?!不|没)|不然|否则|省得|免得|怕|因为|毕竟|时间|地[点方]|改|换|你|就这|好吗|可以吗|行吗|谢)/
const COUNT = "(?:[几两一二三四五六七八九十\\d]+|一些|些)"
/** "想找几个年轻人…", "拉三个人…", "在上海约几个校友…", "找几个在做AI的…", "凑四五个…" */
const SEEKS = new RegExp(
  `^(?:帮我|给我|我们?|想要?|打算|准备|再|一起|在[^，,。]{2,6}?(?=[找拉约叫请]))*(?:找|拉|约|叫|请|喊|凑|摇|招|邀|带|领|和|跟)[上来着]?${COUNT}?[个位名]?(?:[^，,。]{1,10}?的(?=一起|一块|来|去|[聊吃喝玩打看])|(?:[^，,。]{0,6}?(?:人(?!工)|朋友|同学|学生|校友|[男女]生|学[弟妹长姐]|同事|搭子|同城的))+|(?<=[个位])(?=一起|一块))(?:一起|一块儿?|来(?=[吃喝玩打唱看聊]))*`,
)
/** "想组个…局", "攒一桌…" */
const SETS =
  /^(帮我|给我|我们?|想要?|打算|准备|再)*(组织?|攒|凑|约|张罗|发起|[开拼整搞弄办](?=[一几两三四五六七八\d个场桌次局起出成小]))(起|出|成)?(一?[个场桌次])?(人(?=吃|喝|玩))?([一二两三四五六七八\d]+人(?!制))?(([饭酒]|咖啡)?局(?=.))?/
const LEADS =
  /^(那|还是|就|要不|只(?=[是改换])|改成|换成|改为|改|换一?个(?!人)|换|写成?|主题是|主题|是|想|要|大家(?=去|来|一)|一起|一块儿?|顺便|然后再?|完了再?|[\s：:])+/
const ENDS = /([去来约走]不[去来约走]|就[行好]|也行|[吧了啊呀哈哦呗诶]|[饭酒]局|(?<!结)局|一桌)+$/
/** "山脚地铁站集合" */
const MEETS_THERE = /(集合|碰头|会合|见)$/
const CHANGES = /([改换]成?|改为|就写|[，,。\s]是|就)$/
/** "诶", "桌游呢", "火锅还是要吃的", "我们仨打", "昆明的怎么来": said to the captain. */
const NO_PHRASE =
  /^.?$|[吗呢诶]$|还是要|照[常旧样]|^(?![聊说讲学]).*怎么|为[什啥]|不是|没[^，]?了|[我咱]们?(?:[俩仨]|[两三四几]个)|(?:[跟和]|告诉|通知)(?:大家|[他她]们)/
const BY_TRAIN = /^(坐|打)?(高铁|火车|飞机|打?车|动车)/
/** "本帮菜", "微辣鸳鸯锅" */
const A_DISH =
  /^(?:吃|就|只|是|[改换]成?)*([^来吃喝涮煮改换不没有在去约找，,]{2,5}(?:菜|锅|料理|烤肉|烧烤|海鲜))$/
/** "换个学法律的", "第二个换成会乐器的", "广州的就行" */
const OF_WHOM =
  /(?:[换来加找叫]成?一?[个位]|换成)[^，,。]*的(?:那种)?$|^[^，,。聊谈吃]{2,6}的(?:就行|就好|吧)?$/
/** "走完去吃碗面", on top of what was agreed on */
const COMES_NEXT = /^.完了?(?:再|去|一起|[吃喝])/
/** "来我们实验室玩", of what was agreed on before */
const SAYS_WHERE = /^[去来在到].+[吃喝玩打看]$/
const MARKS = /^[\s，,。.！!？?；;]+|[\s，,。.！!？?；;]+$/g
/** "还差三个你看着找", "最好有个律师", "要能唱的", "三四个人" */
const FOR_THE_CAPTAIN = new RegExp(
  `^(还|就)?[差缺]|^(换|再|来|加|找)*${COUNT}?[个位][^，,。]*的$|你(看着|帮|来|挑)|帮我|^(最好|挑|选|得|要|有|对|爱|喜欢)[^，,。]*的?$|感兴趣的?$|的来$|那种$|^${COUNT}个?人?(左右|就行)?$`,
)

const A_FEW = new RegExp(`^${COUNT}[个位]?(?:人(?!制)|朋友|同学|校友)`)
const withoutLead = (text: string) =>
  text.replace(SEEKS, "").replace(SETS, "").replace(LEADS, "").replace(A_FEW, "")
/** "来", "给" */
const LONGEST_LEAD = 2

/**
 * What a table's guests read in whole clauses: of "找三个人来我家看部老电影" they read "来我家看部老电影", whatever its single words were
 * taken for.
 */
export function inWholeClauses<P>(all: readonly Piece<P>[], isLater: boolean): Piece<P>[] {
  const isWho = ({ label }: Piece<P>) => ["added", "instead", "left"].includes(label)
  const isDish = ({ label, text }: Piece<P>) =>
    ["place", "matter", "deed", "sentence"].includes(label) && A_DISH.test(text)
  const isNewDeed = all.some(({ label, before }) => label === "deed" && CHANGES.test(before))
  const pieces = all.flatMap((piece) => {
    const isInstead = isLater && CHANGES.test(piece.before)
    // "改成云南菌子火锅"
    if (piece.label === "place" && isInstead && isDoing(piece.words.at(-1)))
      return [{ ...piece, label: "deed" } as const]
    // "她吃素，改成云南菌子火锅", "不是桌游，是狼人杀"
    const isReason =
      isLater &&
      (/说(?!一[声下])|怎么|为什么|干嘛/.test(piece.before + piece.after) || /不是$/.test(piece.before)) &&
      !isInstead
    const isRefused = piece.label === "out" && isNewDeed
    // "火锅那桌呢？", "桌游两个字怎么没了", "高铁半个钟头"
    const isAside =
      /^[^，,。]{0,4}(呢|怎么没|又没|没了|不见)/.test(piece.after) ||
      BY_TRAIN.test((piece.before + piece.text).replace(MARKS, ""))
    if (isLater && !isWho(piece) && piece.label !== "time" && isAside) return []
    if (isLater && piece.label === "place" && /的$/.test(piece.text)) return []
    if (isDish(piece))
      return [{ ...piece, label: "deed", text: `吃${A_DISH.exec(piece.text)?.[1]}` } as const]
    return isRefused || (isReason && ["deed", "matter", "place"].includes(piece.label)) ? [] : [piece]
  })
  const clauseOf = ({ words }: Piece<P>) => words[0]?.clause
  const isOfTime = ({ label, words }: Piece<P>) =>
    label === "time" && words.some((word) => isTime(word) || is(word, "length"))
  const speaks = (piece: Piece<P>) =>
    ["deed", "matter"].includes(piece.label) || (piece.label === "time" && !isOfTime(piece))
  let hasDeed = false
  const read = new Set<number | undefined>()
  return pieces.flatMap((piece) => {
    const clause = clauseOf(piece)
    const others = pieces.filter((one) => clauseOf(one) === clause)
    const names = others.some(
      ({ label, words }) => label !== "time" && words.some(({ kind }) => kind === "name"),
    )
    if (piece.label === "place" && MEETS_THERE.test(piece.text))
      return [{ ...piece, label: "matter", text: untimed(piece.text) }]
    if (names || isOfTime(piece) || !others.some(speaks)) return [piece]
    // It stands in the clause, and is kept for when another takes its place.
    const place =
      piece.label === "place" && (isMedium(piece.text) || /[在去来到]$/.test(piece.before)) ? [piece] : []
    if (read.has(clause)) return place
    read.add(clause)
    const whole = others
      .filter(isOfTime)
      .reduce((text, time) => text.replace(time.text, ""), piece.before + piece.text + piece.after)
      .replace(MARKS, "")
    const begins = Math.min(
      ...others.flatMap((one) => (isOfTime(one) ? [] : Math.max(0, whole.indexOf(one.text)))),
    )
    // "刚失恋，想找人喝酒" without its comma tells the captain why.
    const isReason = begins > LONGEST_LEAD && withoutLead(whole) === whole
    const told = withoutLead(isReason ? whole.slice(begins) : whole)
      .replace(ENDS, "")
      .trim()
    // "找几个做AI的聊聊"
    const [, trade = ""] = /[做搞懂学]([^的，,]{1,8})的/.exec(whole) ?? []
    const said = trade && /^聊聊?$/.test(told) ? `聊聊${trade}` : told.replace(/^(?=去[看听玩逛]$)/, "一起")
    if (BARE.test(said)) {
      const rest = others.filter(({ label }) => label === "place")
      return all.some(isDish) ? rest : [...rest, { ...piece, label: "deed", text: said } as const]
    }
    const dish = A_DISH.exec(said)?.[1]
    if (dish)
      return [...place, { ...piece, label: "deed", text: `吃${dish}`, before: "", after: "" } as const]
    const isOfOne = isLater && /[他她](?!们)/.test(said)
    if (isLater && SAYS_WHERE.test(said) && others.some(({ label }) => label === "place"))
      return others.filter(({ label }) => label === "place")
    if (isLater && (OF_WHOM.test(whole) || COMES_NEXT.test(whole))) return []
    if (isOfOne || NO_PHRASE.test(said) || FOR_THE_CAPTAIN.test(said)) return place
    const lead = whole.slice(0, whole.lastIndexOf(said))
    const isDeed = !hasDeed && (/[改换]成?$/.test(lead) || others.some((one) => one.label === "deed"))
    hasDeed ||= isDeed
    const label = isDeed ? "deed" : "matter"
    return [...place, { ...piece, label, text: said, before: "", after: "" } as const]
  })
}

/** What all guests may know: "我请客", "自带零食", "新手也行". */
export const FOR_ALL =
  /新手|零基础|没[^，,。]{1,2}过(也|都)|不会[^，,。]{0,3}也|都(可以|欢迎)|我(来)?(买单|请([客吃喝]|大家|各位|你们|$)[^，,。]{0,4}$)|^AA|[,，]AA|^不喝酒|每人|人均|自带|我(来)?(带|出)(?!差|国|门|院|了|不|娃|孩子)[^，,。]{1,5}$|beginners|my treat/i

/** Its clauses that are for every guest, also where they were taken for something else. */
export const toldAll = (text: string, isLater = false): string[] =>
  text
    .split(/[，,。.！!？?；;\n]+|(?<=[\u3400-\u9fff])\s+/)
    .map((clause) =>
      clause
        .trim()
        .replace(/^(还有|对了|再|由头里?|写上?|加上)+|((?:也|都|得|要)*写(?:上|进)去?|哈|啊|哦|吧)+$/g, ""),
    )
    .filter(
      (clause) =>
        clause.length < 12 &&
        (FOR_ALL.test(clause) || (isLater && COMES_NEXT.test(clause))) &&
        !/别|不用|吗$/.test(clause),
    )

/** "由头写成 跨年火锅局，输的人洗碗", "那句话有点怪，写元旦校友一起吃本帮菜", "就留 吃本帮菜" */
const TOLD_IN_FULL =
  /(?:^|[，,。！!？?\s])(?:那|就|只|直接|重新|还是|你|帮我|请|把|由头[里上]?|[那这上]句话?)*(?:写成?|留|改成(?=[：:\s]))(?![上下进得给错着的了清什完])[：:，,\s]*(?:[“"「『]([^”"」』]+)[”"」』]|([^。！!？?\n]{4,}))/
const OF_THE_TEXT = /[那这上]句|由头|重复|怪|不通|别扭|啰嗦/
const CLAUSES = /(?<=[，,。！!？?\n])/

/** What a message dictates for all guests of a table to read in place of all else, and what else it says. */
export function toldInFull(text: string): { words: string; rest: string } | undefined {
  const found = TOLD_IN_FULL.exec(text)
  const [all = "", quoted, plain = ""] = found ?? []
  const clauses = plain.split(CLAUSES)
  const end = clauses.findIndex(
    (one, at) => at > 0 && (STOPS.test(one) || /[改换]成|改到|[加叫]上/.test(one)),
  )
  const own = end < 0 ? plain : clauses.slice(0, end).join("")
  const words = (quoted ?? own).trim().replace(/(?:就[行好]|[吧哈呗，,\s])+$/, "")
  // "写我请客" adds to it.
  if (!found || words.length < 4 || (!words.includes("，") && FOR_ALL.test(words))) return undefined
  const others =
    text.slice(0, found.index) +
    (quoted ? "" : plain.slice(own.length)) +
    text.slice(found.index + all.length)
  const rest = others.split(CLAUSES).filter((one) => !OF_THE_TEXT.test(one))
  return { words, rest: rest.join("").replace(MARKS, "") }
}

/** "桌游，来我们实验室" of "周五桌游，八点半，来我们实验室" */
export const untimed = (text: string): string =>
  cut(text, [])
    .flatMap((word) => (isTime(word) ? [] : word.text))
    .join("")
    .replace(/[，,\s]*[，,]/g, "，")
    .replace(MARKS, "")

const GATHERING =
  /(?:组织?|攒|凑|整|弄|搞|约|开|张罗|发起|拼)[起出成]?一?[个场]([^，,。！!？?\s的了]{1,5}(?<!结)局)(?!面|限|部|长|势)/

/** "来我这儿看" and "涮一顿" leave open what. */
const LACKS_OBJECT = /(?:[看听读尝吃喝玩试]|[吃涮喝]一?顿)$/

/**
 * What a table is for by the words that ask for it: "火锅局" of "组个火锅局", and "去胡同画速写" of "周日想带几个人去胡同画速写",
 * whatever its single words were taken for.
 */
export function gatheringIn<P>(text: string, pieces: readonly Piece<P>[] = []): string | undefined {
  const [, gathering] = GATHERING.exec(text) ?? []
  if (gathering) return gathering
  const times = pieces.filter(({ label }) => label === "time")
  const untimed = times.reduce((rest, time) => rest.replace(time.text, ""), text)
  const clauses = untimed
    .split(/[，,。.！!？?；;\n]+|(?<=\p{Script=Han})\s+/u)
    .map((clause) => clause.trim().replace(/[哈啊呀啦]+$/, ""))
  return clauses.flatMap((clause, at) => {
    const sought = clause.replace(SEEKS, "")
    const asked = sought.replace(SETS, "")
    // "组个局去胡同画速写" and "凑一桌麻将", but not "组织一场这周的主题饭局"
    const isAsked = sought !== clause || (asked !== clause && /^[去来到一]|^[^的局饭]{2,4}$/.test(asked))
    const said = withoutLead(asked).replace(ENDS, "")
    if (!isAsked || said.length < 2 || /[你我他她](?!们|这|家)/.test(said) || FOR_THE_CAPTAIN.test(said))
      return []
    const dish = BARE.test(said) && clauses.flatMap((one) => A_DISH.exec(one)?.[1] ?? [])[0]
    if (dish) return `吃${dish}`
    // "单位楼下新开了家铜锅涮肉，我一个人吃不了，找几个人去涮一顿"
    const about = clauses
      .slice(0, at)
      .reverse()
      .find((one) => !/我|[不没]/.test(one) && cut(one, []).some(isDoing))
    return LACKS_OBJECT.test(said) && about ? `${about}，${said.replace(/^(?=去)/, "一起")}` : said
  })[0]
}

const IT_IS =
  /(?:^|[，,。！!\s]|主要|其实|明明|我?说了?|没写)(?:就|算|应该|我说的)*是(?:一?个|想)?(?!不|否|[他她谁吗这那])([^，,。！!？?\s]{2,}?)(?:，?[而可]?不是[^，,。]*|[吧啊呀啦喂哦嘛的])*(?=$|[，,。！!？?\s])/u

/** "画画" of "是画画不是吃饭啊，他们看得出来吗", and "看片子" of "主要是看片子啊喂" */
export function saidToBeFor(text: string): string | undefined {
  const [, said = ""] = IT_IS.exec(text) ?? []
  const words = cut(said, [])
  return /[会局赛]$/.test(said) || (words.some(isDoing) && !words.some(isTime))
    ? said.replace(/局$/, "")
    : undefined
}

/** "其实是想喝酒忘掉前任" tells the captain why. */
export const isReason = (text: string, said: string): boolean =>
  /是想/.test(text) && cut(said, []).some((word) => is(word, "somebody", "theirs", "ask"))

/** Two have no "饭局", but a meal. */
export const forTwo = (deed?: string): string | undefined =>
  deed
    ?.replace(/^酒局$/, "喝一杯")
    .replace(/^饭局$/, "吃饭")
    .replace(/(?<!结)局$/, "")

/** "再加两个" is for the captain. */
export const isCount = (text: string): boolean => new RegExp(`^${COUNT}[个位]?人?$`).test(text)
