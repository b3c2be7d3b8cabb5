import { calledName } from "../calledName"
import { shared } from "./shared"

/** What has gone out to somebody, as they read it. */
type Sent = { toName: string; message: string }

const CLAUSES = /[，,。.！!；;\n]+|\s+(?=\p{Script=Han})/u

const TAKES_BACK =
  /取消|撤(?![退离])|收回|作废|[推退]掉|推了|散了|黄了|算了|不要了|放一放|鸽了|[反后]悔|[发约点]错|手滑|误发|别发|不用了$|\b(cancel|scrap|unsend|undo|retract|withdraw|never ?mind|forget|call(ing)? .{0,20}off|(take|pull|get) .{0,12}back|changed my mind|can['’]?t make it|(can['’]?t|don['’]?t want to|won['’]?t) \w+( it)?( any ?more| after all))\b/i
/** "不去了", "先别约了", "大家都别来了"; "…不画了" where they were to draw */
const GIVES_UP =
  /(?:[不别甭]|没法|懒得)(?:[用要想能再跟和与先]|一起)*(\p{Script=Han}{1,5}?)(?:成|不)?[了啦吧](?:[吧啊呀哈]*)$|(\p{Script=Han})不(?:成|了)[了啦吧]*$/u
const MEETING = "约去来见聚办搞组叫请"
/** "他说不来了" */
const SAID_OF_THEM =
  /(@|[他她]们?|ta)(刚?[才刚]?说|告诉我)?(也|都|可能|应该|周.|[今明]天)*(不|没法)(能|想)?[来去]/

/** "我没说不约啊", "不是取消" */
const DENIES =
  /(没|不是|别|谁|何时|时候)(有|说|想|要|打算|让|叫|准|你|我|给)*(不(再|用)?(约|办|去|见|要|发|聚|组)|取消|算了|停|撤|作废|散)|\b(not|never|didn['’]?t|don['’]?t)( say| mean| want)?( to| we)? (cancel|call(ing)? (it )?off)/i
export const deniesCallingOff = (text: string): boolean => DENIES.test(text)

/** "要是他取消了呢", "取消最后那句", "别忘了": it stands. */
const STAYS =
  /要是|如果|万一|会不会|怎么办|别忘|[句字]|文案|留着|照旧|不变|\b(if|(don['’]?t|not to) forget|sentence|word|line|still)\b/i
const MOVES =
  /(改|换|挪|推迟|推|延|提前)(到|成|在|去|喝|吃|约|周|星期|下|明|后|个)|再约.{0,8}(行不行|行吗|可以吗|好吗)|不如|\b(instead|move|rather|let['’]?s|how about)\b/i

/**
 * Of what has gone out, that which a message calls off: "周五取消了", "尹墨那边先别约了", "咖啡那个取消". Where a draft for others
 * stands there, "算了" is for that, and only a name reaches further back.
 */
export function calledOff<S extends Sent>(text: string, sent: readonly S[], isDrafted = false): S[] {
  const names = sent.flatMap(({ toName }) => [toName, calledName(toName)])
  const bare = (clause: string) => names.reduce((said, name) => said.replaceAll(name, "@"), clause)
  const isOff = (clause: string) => {
    const said = bare(clause)
    if (STAYS.test(said) || SAID_OF_THEM.test(said)) return false
    if (TAKES_BACK.test(said)) return true
    const [, verb, left = verb] = GIVES_UP.exec(said.replace(/@|[他她]们?|ta|大家/g, "")) ?? []
    return (
      !!left &&
      [...left].every((one) => MEETING.includes(one) || sent.some(({ message }) => message.includes(one)))
    )
  }
  const clauses = MOVES.test(text) || DENIES.test(text) ? [] : text.split(CLAUSES).filter(isOff)
  if (clauses.length === 0) return []
  const isNamed = (said: string) => (one: S) =>
    said.includes(one.toName) || said.includes(calledName(one.toName))
  const said = clauses.join("，")
  const named = [isNamed(said), isNamed(text)]
    .map((fits) => sent.filter(fits))
    .find(({ length }) => length > 0)
  if (named || isDrafted) return named ?? []
  const described = sent.filter(({ message }) => shared(bare(said), message).length > 1)
  return described.length > 0 ? described : [...sent]
}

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
