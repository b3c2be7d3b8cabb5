import { DONT } from "../sentences/keptBack"
import { shared } from "./shared"

const TELLS =
  "(?:跟(?:他|她|ta|人家))?(?:说|提|讲|写|告诉(?:他|她|ta|人家|别人)?|让[^，,。]{1,4}(?:知道|看出|发现))"
const KEEPS = DONT
/** "退学这个先别说" */
const SECRET = new RegExp(
  `([^，,。！!？?\\s]{2,10}?)(?:这个|这事|这件事|的事|那事|那件事)?(?:也|就|先|千万|可以)*${KEEPS}${TELLS}`,
  "i",
)
/** "别提老同学" */
const SECRET_BEHIND = new RegExp(`${KEEPS}${TELLS}(?:是)?([^，,。！!？?\\s]{2,12})`, "i")
/** "我怀孕了，先别说" */
const SECRET_BEFORE = new RegExp(
  `^(?:不过|但是?|只是|这个|这事|先|可|千万)*${KEEPS}${TELLS}[了啊哈呀吧]*$|^这句(?:话)?(?:别|不要|不用)发`,
  "i",
)
/** "周六约她吃饭" is what she reads; what went before is kept from her. */
const INVITES_THEM =
  /[约请叫喊](?:上|出)?(?:[他她]|出来)|(?<![大预节])约(?![了定束会])|想[跟和][^，]{1,4}[喝吃去看打见聊逛]/
/** "周六晚上给许念安过生日" */
const FOR_THEM = /^.*给[^，]{1,4}(?=过|准备|办|庆)/
const SILENT = /^(?:这|那|的|是|在|他|她|哪|什么|了|太|得|话|出来|出去|上)/

/** "Our factory let us down but he doesn't need to know that" */
const SECRET_IN_ENGLISH =
  /([^.!?;]{6,}?),?(?: but| and)? (?:he|she|they) (?:does|do|need|should)(?: not|n['’]?t) (?:(?:need|have) to )?know(?: (?:about )?(?:that|it|this))?\s*(?:[.!?;]|$)/i

/** What the other isn't to hear of. */
export function secretsIn(text: string): string[] {
  const [, secret] = SECRET_IN_ENGLISH.exec(text) ?? []
  if (secret) return [secret.trim()]
  const clauses = text.split(/[，,。！!？?；;\s]+/)
  const found = clauses.flatMap((clause, at) => {
    const words = SECRET_BEFORE.test(clause)
      ? (clauses.slice(0, at).findLast((one) => one && !INVITES_THEM.test(one)) ?? clauses[at - 1])?.replace(
          FOR_THEM,
          "",
        )
      : (SECRET.exec(clause)?.[1] ?? SECRET_BEHIND.exec(clause)?.[1])
    return (
      words
        ?.replace(/^(?:不过|但是?|只是|还有|就是|其实)+|(?:的事|了|啊|呀|吧)$/g, "")
        // "我请客" is more than a treat of anybody's.
        .replace(/^我(?=.{3})/, "") ?? []
    )
  })
  return found.filter((words) => words.length > 1 && !SILENT.test(words))
}

const DATED =
  /^(.*）(?:早上|上午|中午|下午|傍晚|晚上?)?(?:[\d一二三四五六七八九十两]+点半?)?)(.*?)([，。？！]?)$/

/** "先别告诉你" */
const ORDERS_SILENCE = new RegExp(
  `^(?:这个|这事|先|可|千万)*${KEEPS}(?:告诉你|跟你[说讲提]|让你知道)[了啊哈呀吧]*[，。]?$`,
)

const SENTENCES = /(?<=[，。？！]|[.?!](?= ))/

/** A text without each clause that speaks of them; its day stays. */
export function withoutSecrets(text: string, secrets: readonly string[] = []): string {
  // "想挖他来我公司" reads "想挖你来我公司".
  const asRead = (said: string) => said.replace(/[他她]/g, "你")
  const isTold = (clause: string) =>
    ORDERS_SILENCE.test(clause) ||
    secrets.some((words) => {
      const same = shared(asRead(clause), asRead(words)).trim()
      return same.length >= Math.max(2, words.length * 0.6)
    })
  if (!isTold(text) && !text.split(SENTENCES).some(isTold)) return text
  const [hello = "", rest = ""] = /^([^，。]{1,8}你好，)?([\s\S]*)$/.exec(text)?.slice(1) ?? []
  const kept = rest.split(SENTENCES).map((clause) => {
    if (!isTold(clause) || /方便/.test(clause)) return clause
    const [, day = "", , mark = ""] = DATED.exec(clause) ?? []
    return day && day + mark
  })
  return (
    hello +
    kept
      .join("")
      .replace(/^[，。]/, "")
      .replace(/，$/, "。")
  )
}

/** A text without those words, wherever they come from; of what it says twice the later goes. */
export const withoutStruck = (text: string, struck: readonly string[] = []): string =>
  struck.reduce((rest, words) => {
    const at = rest.lastIndexOf(words)
    return at < 0 ? rest : whole(rest.slice(0, at), rest.slice(at + words.length))
  }, text)

/** What stood on both sides of the words that are gone. */
function whole(before: string, after: string): string {
  const isClause = /(?:^|[，。？！,.?!]\s*)$/.test(before)
  // "，方便吗？" has lost its first half, and "看展，？" its second.
  const rest = isClause ? after.replace(/^[，。？！,.?!]\s*/, "") : after
  if (rest !== after && rest === "") return before.replace(/[，,]\s*$/, "。")
  return before.replace(/在$/, /^[，。]/.test(rest) ? "" : "$&") + rest
}
