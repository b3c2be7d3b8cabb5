import { asksAbout } from "../sentences/asksAbout"
import { cut } from "../sentences/cut"
import type { Person } from "../sentences/names"
import { saysWho } from "../sentences/saysWho"
import { inPieces } from "../sentences/tagger"
import { type AnyWord, isTime, mayBeName } from "../sentences/wordKinds"
import { deniesCallingOff } from "./calledOff"
import { writesItself } from "./dictated"
import { type KeptModel, type LabelModel, labelWords, readModel } from "./labeller"
import type { Label } from "./labels"
import { type Piece, piecesOf } from "./pieces"
import type { Message } from "./plan"
import { shared } from "./shared"

let model: LabelModel | undefined

/** What is learnt comes as a script of its own; until it is given here, no message says anything of a plan. */
export function takeWeights(learnt: KeptModel): void {
  model = readModel(learnt)
  known.clear()
}

/** Whatever else a message looks like, nothing is called off without one of these. */
const CALLS_OFF =
  /[算罢免][了啦]|[不别莫唔][^，,。！!？?]{0,5}[了喇]|不(用|必|[想要]?再?(约|去|见|发))|别(约|发|问)|取消|作[废罢]|[终停]止|停|[撤删推清]掉|撤[回销]|散|黄了|放一放|下次|改[天日]|never ?mind|forget|\boff\b|cancel|scrap|drop (it|this)|leave it|no need|stop|don['’]?t/i

export const mayCallOff = (text: string): boolean => CALLS_OFF.test(text)

const IT = "(?:(?:[这那整][个条封份]?|全)?(?:邀[请约]|信|草稿|消息)?)"
/** "这个不要了，删了吧", "整封撤了", but not "这句删了" */
const DROPS_ALL = new RegExp(
  `^(?:船长|等等|[唉哎啊嗯，,\\s]|那(?!个)|我看|还是|帮我|请|就|先|把|我)*${IT}(?:都|就|也|给我)*(?:不要|删|撤|丢|扔)[了掉]*${IT}[吧啊呗]*(?:$|[，,。.！!\\s])`,
)
/** "我还没想好，先不发" */
const HOLDS_BACK = /(?:^|[，,。\s])(?:[唉那]|等等|还是|暂时|就|先|我)*[别不]发了?[吧啊]?(?:$|[，,。.！!\s])/
const ASKS_FOR_MORE = /[写改换加说问字句]/
const dropsAll = (said: string) =>
  (DROPS_ALL.test(said) || HOLDS_BACK.test(said)) && !ASKS_FOR_MORE.test(said)

type Read = { turn: Message<Person>["turn"]; labels: Label[] }
/** Each card goes through the whole talk anew. */
const known = new Map<string, Read>()
const MOST_KNOWN = 200

function read(words: readonly AnyWord[]): Read {
  const key = words.map((word) => (mayBeName(word) ? "@" : word.plain)).join("\0")
  const before = known.get(key)
  if (before) return before
  const none = { labels: words.map((): Label => "none"), turn: "none" } as const
  const { labels, turn: best } = model && words.length > 0 ? labelWords(words, model) : none
  const said = words.map(({ plain }) => plain).join("")
  const isKept = !CALLS_OFF.test(said) || writesItself(said)
  const isAll = dropsAll(said) && labels.every((label) => label === "none" || label === "out")
  const turn = deniesCallingOff(said) ? "on" : isAll ? "off" : best === "off" && isKept ? "none" : best
  if (known.size > MOST_KNOWN) known.clear()
  known.set(key, { turn, labels })
  return { turn, labels }
}

/** "这顿往后挪一周" */
const BY_WEEKS =
  /(?:推迟?|延后?|顺延|往[前后][推挪延]?|挪|提前|晚|早)[后了]?[一两二三]个?(?:周|星期|礼拜)(?![一二三四五六日天])/

/** Of "下周要出差，往后挪一周" the first is the reason. */
function withWeeksMoved<P extends Person>(text: string, pieces: Piece<P>[]): Piece<P>[] {
  const [move] = BY_WEEKS.exec(text) ?? []
  if (!move || pieces.some((piece) => piece.label === "time" && piece.text.includes(move))) return pieces
  const others = pieces.filter((piece) => piece.label !== "time" && shared(piece.text, move).length < 2)
  return [...others, { label: "time", text: move, words: cut<P>(move, []), before: "", after: "" }]
}

/** "是周日要用": of what is lent that is the time. */
function withTimeOfUse<P extends Person>(text: string, pieces: Piece<P>[]): Piece<P>[] {
  if (pieces.some(({ label, after }) => label === "time" && !after.startsWith("还"))) return pieces
  for (const clause of text.split(/[，,。！!？?；;\s]+/)) {
    const [, said] = /^(?:我|就|是|其实)*(.{2,}?)(?:要|才|就|得)*(?:用|借)[的啊呀呢]*$/.exec(clause) ?? []
    const words = cut<P>(said ?? "", [])
    if (words.length > 0 && words.every(isTime))
      return [...pieces, { label: "time", text: said ?? "", words, before: "", after: "" }]
  }
  return pieces
}

/** What a message says of a plan, whoever is asked. */
export function readMessage<P extends Person>(
  text: string,
  saidAt: number,
  members: readonly P[],
): Message<P> {
  if (asksAbout(text, members)) return { text, saidAt, turn: "none", pieces: [] }
  const words = inPieces(cut(text, members))
  const { turn, labels } = read(words)
  const isWho = saysWho(words)
  const own = labels.map((label, at) => {
    if (isWho[at]) return "none"
    // "周末呀" names nobody.
    const isOfPeople = label === "added" || label === "instead" || label === "left"
    return isOfPeople && isTime(words[at]) && !mayBeName(words[at]) ? "time" : label
  })
  const pieces = writesItself(text) ? [] : withTimeOfUse(text, withWeeksMoved(text, piecesOf(words, own)))
  return { text, saidAt, turn, pieces }
}
