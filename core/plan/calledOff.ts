import { calledName } from "../calledName"
import type { Person } from "../sentences/names"
import { SOMEBODY_INSTEAD } from "./howMany"
import type { Piece } from "./pieces"
import { type Message, rowsIn } from "./plan"
import { shared } from "./shared"

/** What has gone out to somebody, as they read it. */
type Sent = { toName: string; message: string }

/** "周屿的留着", "唐棣那个别动" */
const STAYS = /留着|别动|不[动变]|照[旧常]|\b(?:keep|leave)\b/i

const namedIn = <S extends Sent>(text: string, sent: readonly S[]): S[] => {
  const said = text.split(/[，,。；;！!\n]/).filter((clause) => !STAYS.test(clause))
  return sent.filter(({ toName }) =>
    said.some((clause) => clause.includes(toName) || clause.includes(calledName(toName))),
  )
}

const SEEKS = /找[个一位]|\bfind me\b/i
/** "取消叶知秋的" */
const CALLS_OFF = /(?:取消|撤[回掉销]?|退掉|不约|\bcancel)(?:掉|了|给|跟|和| the one to)*\s*$/i
const isLeft = ({ label, before }: Piece<Person>): boolean =>
  label === "left" || ((label === "added" || label === "instead") && CALLS_OFF.test(before))

/** "取消周屿的，约程牧远", "算了，帮我找个懂法律的": what ends makes way for something else. */
const goesOn = ({ text, pieces }: Message<Person>): boolean =>
  SEEKS.test(text) ||
  SOMEBODY_INSTEAD.test(text) ||
  pieces.some(
    (piece) =>
      ["time", "place", "deed", "matter", "added", "instead"].includes(piece.label) && !isLeft(piece),
  )

const NOBODY_COMES = /(?:^|[，,。\s])(?:[他她]们[^，,。]{0,3}|大家|[两俩三]个?人?)都(?:[来去]不了|不来|没空)/

/**
 * Of what has gone out, that which a message calls off: "周五取消了", "尹墨那边先别约了". Where the talk is at something else by now,
 * such as a search or a draft for others, "算了" is for that, and only a name reaches further back.
 */
export function calledOff<S extends Sent>(
  message: Message<Person>,
  sent: readonly S[],
  isElsewhere = false,
): S[] {
  if (goesOn(message)) return []
  const left = message.pieces.filter(isLeft).flatMap(rowsIn)
  const ofLeft = sent.filter(({ toName }) => left.some((row) => row.some(({ name }) => name === toName)))
  if (ofLeft.length > 0 || (message.turn !== "off" && !NOBODY_COMES.test(message.text))) return ofLeft
  const named = namedIn(message.text, sent)
  if (named.length > 0 || isElsewhere) return named
  // "咖啡那个取消"
  const described = sent.filter((one) => shared(message.text, one.message).length > 1)
  return described.length > 0 ? described : [...sent]
}

/** What to offer below such a message: the captain's reply names whom it is about. */
export function meantToCallOff<S extends Sent>(
  sent: readonly S[],
  text: string,
  reply: string,
): readonly S[] {
  return [reply, text].map((said) => namedIn(said, sent)).find(({ length }) => length > 0) ?? sent
}

const TELLS =
  /发(?:给|一[句条]|吧|过去|出去)|告诉|通知|转告|[跟和对][^，,。]{1,5}[说讲]|[说讲](?:一?[声下句]|清楚|明白?)|不好意思|抱歉|对不起|就说|[别就]写|道[个一]?歉|\b(?:tell|say|write|send|let \S+ know)\b/i
const ASKS = /[吗没]|[？?]\s*$|怎么/
/** "太生硬了", "换种说法" */
const OF_ITS_WORDS =
  /生硬|冷淡|敷衍|客气|礼貌|委婉|正式|肉麻|啰嗦|语气|措辞|说法|太[^，,。\s]{0,2}(?:冷|硬|短|长|凶|直|干)了?|\b(?:polite|nicer|kinder|softer|blunt|cold|harsh|rude)/i
/** "都过一分钟了，帮我发给他们", "就说我发烧了", below what is called off: how they are to be told of it. */
export const tellsOfIt = (message: Message<Person>): boolean =>
  OF_ITS_WORDS.test(message.text) ||
  (TELLS.test(message.text) && !ASKS.test(message.text) && !goesOn(message))
