import { calledName } from "../calledName"
import { shared } from "./shared"

/** What has gone out to somebody, as they read it. */
type Sent = { toName: string; message: string }

const CLAUSES = /[，,。.！!；;\n]+|\s+(?=\p{Script=Han})/u

/** Said of invitations alone. */
const TAKES_BACK =
  /撤[回销]|收回|反悔|[发约]错|手滑|误发|别发(?=[了吧给出]|$)|取消吧|\b(unsend|undo|retract|withdraw|call(ing)?( \w+){0,2} off|(take|pull|get) (it|that|this|the \w+) back|changed my mind|can['’]?t make it|(can['’]?t|don['’]?t want to|won['’]?t) (go|come|do|meet|see)( it)?( any ?more| after all))\b|\b(?:no (?:longer )?need(?:ed)?|don['’]?t need (?:it|that|this|him|her|them|one|help))(?: any ?more| after all| now)?$/i
/** Said of anything: "周五取消了", but also "周五的组会取消了". */
const ENDS =
  /取消|撤(?![退离])|作废|[推退回]掉|回绝|婉拒|谢绝|推了|散了|黄了|算了|不要了|放一放|鸽了?|后悔|不用了$|\b(cancel|scrap|never ?mind|forget)\b/gi
/** What may stand beside that: whom, when, "帮我把那份邀请", "吧". */
const BESIDE =
  /@|干净|(周|星期|礼拜)[一二三四五六日天末]|[今明后][天晚]|[早晚]上|[上下中]午|刚[才刚]|邀请|约会|见面|聚会|饭局|客气|礼貌|委婉|帮我|给我|可以|还是|要不|突然|干脆|麻烦|怎么|船长|谢谢|大家|所有|全部|一下|[我你他她它们俩的地了吧呗啦呢啊呀哈嘛唉哎哦嗯吗把跟和给对那这边份个顿次桌场封条两三几先还就都也全整再要想能请来掉局约发]|\b(i|we|you|it|this|that|the|one|to|with|for|on|my|our|please|just|can|could|let['’]?s|want|have|about|him|her|them|all|both|ok|so|then|now|sorry|actually|invit\w+|meeting|dinner|lunch|coffee|plans?|today|tonight|tomorrow|\w+day)\b|['’]s\b|[\s?？~～…]/gi
/** "不去了", "先别约了", "大家都别来了"; "…不画了" where they were to draw */
const GIVES_UP =
  /(?:[不别甭]|没法|懒得)(?:[用要想能再跟和与先]|一起)*(\p{Script=Han}{1,5}?)(?:成|不)?(?:[了啦吧][吧啊呀哈]*|(?<=先.+))$|(\p{Script=Han})不(?:成|了)[了啦吧]*$/u
const MEETING = "约去来见聚办搞组叫请找借帮忙麻烦爬跑打踢游骑滑跳练"
/** Every invitation has these, whatever it is for. */
const USUAL = /^.{1,12}你好|看你在做.+?踩过的坑|方便|[吗？]|\d+ ?分钟就行/g
/** "他说不来了" */
const SAID_OF_THEM =
  /(@|[他她]们?|ta)(刚?[才刚]?说|告诉我)?(也|都|可能|应该|周.|[今明]天)*(不|没法)(能|想)?[来去]/

/** "我没说不约啊", "不是取消", "不见不散" */
const DENIES =
  /不见不散|不(?:想|要)?取消|(没|不是|别|谁|何时|时候)(有|说|想|要|打算|让|叫|准|你|我|给)*(不(再|用)?(约|办|去|见|要|发|聚|组)|取消|算了|停|撤|作废|散)|\b(not|never|didn['’]?t|don['’]?t)( say| mean| want)?( to| we)? (cancel|call(ing)? (it )?off)/i
export const deniesCallingOff = (text: string): boolean => DENIES.test(text)

/** "要是他取消了呢", "取消最后那句", "别忘了": it stands. */
const STAYS =
  /要是|如果|万一|会不会|怎么办|别忘|[句字]|文案|留着|照旧|不变|\b(if|(don['’]?t|not to) forget|sentence|word|line|still)\b/i
/** "周五取消，改周日", "算了，换苏晚晴吧", "谢谢，不用了" */
const MOVES =
  /(?:^|[，,。！!；;\s])(?:那|就|还是|帮我|给我|再|我|想|先)*(?:换(?!个?[时日])|约(?![^，,。！!]*(?:[的了错]|取消|撤))|找(?!个?[时机])|看看|问问|认识)|\S[，,。！!\s]+不用了|(改|换|挪|推迟|推|延|提前)(到|成|在|去|喝|吃|约|周|星期|下|明|后|个)|再约.{0,8}(行不行|行吗|可以吗|好吗)|不如|\b(instead|move|rather|let['’]?s|how about)\b|(?:^|[,.!] ?|and )(find|show|ask|invite|look)\b/i

/** "地址不用发微信了，那句删掉" */
const OF_TEXT = /[那这]半?句|文案/

/** Whether each Chinese character and each English word stands there. */
const isIn = (text: string, words: string): boolean =>
  (words.toLowerCase().match(/[a-z]+|[^\sa-z]/g) ?? []).every((word) => text.includes(word))

const ANYTHING_ENDS = /不要(?=[^，]{1,6}了$)|取消|作废|[推退]掉|推了|散了|黄了/g
const ANY_MEETING = "咖啡吃饭喝茶酒活动计划行程安排邀约"
/** "今天的课取消了", "我实习黄了", "不要律师了": something else than the meeting for which a draft stands there. */
export function endsSomethingElse(text: string, plan: string): boolean {
  const clauses = text.split(CLAUSES).flatMap((said) => {
    // "取消吧我那天有事"
    const clause = said.replace(/(?<=取消吧).*/, "")
    const rest = clause.replace(ANYTHING_ENDS, "")
    return rest === clause ? [] : rest.replace(BESIDE, " ")
  })
  return clauses.length > 0 && !clauses.some((rest) => isIn(ANY_MEETING + MEETING + plan.toLowerCase(), rest))
}

/**
 * Of what has gone out, that which a message calls off: "周五取消了", "尹墨那边先别约了", "咖啡那个取消". Where the talk is at
 * something else by now, such as a search or a draft for others, "算了" is for that, and only a name reaches further back.
 */
export function calledOff<S extends Sent>(text: string, sent: readonly S[], isElsewhere = false): S[] {
  const names = sent.flatMap(({ toName }) => [toName, calledName(toName)])
  const bare = (clause: string) => names.reduce((said, name) => said.replaceAll(name, "@"), clause)
  const plans = sent.map(({ message }) => message.replace(USUAL, "").toLowerCase()).join()
  const isOff = (clause: string) => {
    // "不跑了不跑了"
    const said = bare(clause).replace(/^(.{2,6}?)\1+$/, "$1")
    if (STAYS.test(said) || SAID_OF_THEM.test(said)) return false
    if (TAKES_BACK.test(said)) return true
    const rest = said.replace(ENDS, "")
    if (rest !== said && isIn(plans, rest.replace(BESIDE, " "))) return true
    const [, verb, left = verb] = GIVES_UP.exec(said.replace(/@|[他她]们?|ta|大家/g, "")) ?? []
    return !!left && isIn(MEETING + plans, left)
  }
  const goesOn = MOVES.test(text) || DENIES.test(text) || OF_TEXT.test(text)
  const clauses = goesOn ? [] : text.split(CLAUSES).filter(isOff)
  if (clauses.length === 0) return []
  const isNamed = (said: string) => (one: S) =>
    said.includes(one.toName) || said.includes(calledName(one.toName))
  const said = clauses.join("，")
  const named = [isNamed(said), isNamed(text)]
    .map((fits) => sent.filter(fits))
    .find(({ length }) => length > 0)
  if (named || isElsewhere) return named ?? []
  const described = sent.filter(({ message }) => shared(bare(said), message).length > 1)
  return described.length > 0 ? described : [...sent]
}

const TELLS =
  /发(?:给|一[句条]|吧|过去|出去)|告诉|通知|转告|[跟和对][^，,。]{1,5}[说讲]|[说讲](?:一?[声下句]|清楚|明白?)|不好意思|抱歉|对不起|就说|[别就]写|道[个一]?歉|\b(?:tell|say|write|send|let \S+ know)\b/i
const ASKS = /[吗没]|[？?]\s*$|怎么/
/** "太生硬了", "换种说法" */
const OF_ITS_WORDS =
  /生硬|冷淡|敷衍|客气|礼貌|委婉|正式|肉麻|啰嗦|语气|措辞|说法|太[^，,。\s]{0,2}(?:冷|硬|短|长|凶|直|干)了?|\b(?:polite|nicer|kinder|softer|blunt|cold|harsh|rude)/i
/** "都过一分钟了，帮我发给他们", "就说我发烧了", below what is called off: how they are to be told of it. */
export const tellsOfIt = (text: string): boolean =>
  OF_ITS_WORDS.test(text) || (TELLS.test(text) && !ASKS.test(text) && !MOVES.test(text))

const CORRECTS =
  /^是|[写说打填选弄搞]错|^(?:时间|地[点方]|日期)(?!你)|重新?发|应该是|不是[^，,。我]+[，,\s]*而?是|是[^，,。]+[，,\s]*不是|(?:忘了?|漏了?|少)(?:写|说|加)|\bI (?:meant|forgot)\b|\bshould (?:be|have been|say)\b/i
/** "应该是周六", "I meant Saturday": why an invitation was taken back, which is to go out again with that. */
export const correctsText = (text: string): boolean => CORRECTS.test(text)

/** What to offer below such a message. Of "cancel the one to Yin Mo" the reply has the name. */
export function meantToCallOff<S extends Sent>(
  sent: readonly S[],
  text: string,
  reply: string,
): readonly S[] {
  const off = calledOff(text, sent)
  if (off.length > 0 && off.length < sent.length) return off
  const named = sent.filter(({ toName }) => reply.includes(toName))
  return named.length > 0 ? named : sent
}
