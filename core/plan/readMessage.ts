/*
 * Reads one chat message into a turn ("on", "off", "none" or whatever else the model gives) and a
 * list of labelled pieces. The text is cut into words, the learnt model labels them, and fixed
 * patterns may overrule the model's turn. The labels are then corrected word by word and gathered
 * into pieces, after which a chain of steps adds what the labels missed. The model and the cache
 * of readings are shared by all calls. Until weights are given the labels are all "none", though
 * the patterns can still set a turn or add a piece.
 */
import { asksAbout } from "../sentences/asksAbout"
import { cut } from "../sentences/cut"
import type { Person } from "../sentences/names"
import { saysWho } from "../sentences/saysWho"
import { inPieces } from "../sentences/tagger"
import { type AnyWord, isTime, mayBeName } from "../sentences/wordKinds"
import { writesItself } from "./dictated"
import { SOMEBODY_INSTEAD } from "./howMany"
import { type KeptModel, type LabelModel, labelWords, readModel } from "./labeller"
import type { Label } from "./labels"
import { type Piece, piecesOf } from "./pieces"
import type { Message } from "./plan"
import { shared } from "./shared"
import { isPrivateInEnglish } from "./wish"

let model: LabelModel | undefined

/** What is learnt comes as a script of its own; until it is given here, no message says anything of a plan. */
export function takeWeights(learnt: KeptModel): void {
  model = readModel(learnt)
  // Readings kept from the earlier weights, or from before there were any, would otherwise still
  // be returned for the same words.
  known.clear()
}

/** "不用麻烦他了", "去不成了", "先不发了": it calls the meeting off where no label says what else it is about. */
const ENDS_IT =
  /不用(?:再|去|来|你)*(?:(?:约|见|麻烦|打扰|劳烦|找|叫|请|喊|发|送|安排|组|给我)[^，,。！!]{0,8})?了(?!解)|(?:^|[个份封的])不要了|(?:不|别)(?:想|要|再)*(?:[跟和][^，,。你]{1,4}(?=[吃喝聊打看玩去约见聚])|约|见|聚|麻烦|打扰|联系|去(?=了|[吃喝打看玩他她]))[^，,。！!]{0,6}了|(?<![不别没被会])取消(?!过|的话)|撤(?:[回掉销]|了)(?!来?[改重])|先[不别]发|去不[了成]|悔了|(?:改天|下次再)(?![^，,。]{0,3}你|请教|问|放)|\b(?:no need(?=[\s.!]*$| any ?more| to (?:meet|ask|invite|send|bother|go))|(?:doesn|don)['’]?t (?:need|have) to (?:call|come|help|meet|bother)\b|call (?:it|this|that) off|take (?:it|this|that) back|(?:can['’]?t|won['’]?t) make it(?! to (?!(?:the |our )?(?:coffee|lunch|dinner|meet|drink|walk|call))))/i
/** "人太少了吧" is a remark, whatever it looks like. */
const SAYS_NO = /[不没别算撤停散黄废]|取消|改天|下次|悔|[a-z]{3}/i
/** "组会取消了，我可以早点到" */
const ELSEWHERE = /(?:会|课|班|行程|实习|考试|面试)[^，,。]{0,2}(?:取消|黄|推|停|散)[掉了]*/g
/** "不跟你说了，上课了", "不想上班了" */
const ENDS_SOMETHING_ELSE =
  /[跟和]你[说聊讲]|^先?不聊了|不用(?:谢|担心|客气|加班|[改换写])|不想(?:干|努力)|(?:改天|下次再?)[^，,。]{0,3}你|别再?提(?!前)|上班了|说了$|\b(?:class|shift|exam|interview|flight) (?:got |was |is )?cancel/
/** "那句不用了", "别发那么正式" */
const OF_ITS_TEXT = /[句字词写]|\b(?:line|word|sentence)s?\b/i
/** "周五不能去了", "I can't make it on Friday" */
const CANT_COME =
  /(?:不能|没法|没办法)[^，,。你]{0,6}[去来吃喝见打看玩][^，,。]{0,3}了(?:$|[，,。！!])|\bi (?:can['’]?t|cannot|won['’]?t) (?:make it|be able to (?:come|make it))(?: (?:on )?\w+day| tonight| tomorrow)?[\s.!]*$/i
/**
 * CANT_COME is enough alone unless the text also proposes a change. ENDS_IT is tried only after
 * ELSEWHERE is cut out: "组会取消了，我可以早点到" loses "会取消了" and nothing is left to match. It also gives
 * way to any label that shows the message is about something more.
 */
const endsIt = (said: string, labels: readonly Label[]): boolean =>
  (CANT_COME.test(said) && !/[改换呢]|行不行|instead/.test(said)) ||
  (ENDS_IT.test(said.replace(ELSEWHERE, "")) &&
    !OF_ITS_TEXT.test(said) &&
    labels.every((label) => ["none", "sentence", "left"].includes(label)))

/** "我没说不约啊", "不是取消", "不见不散" */
const DENIES =
  /不见不散|不(?:想|要)?取消|(没|不是|别|谁|何时|时候)(有|说|想|要|打算|让|叫|准|你|我|给)*(不(再|用)?(约|办|去|见|要|发|聚|组)|取消|算了|停|撤|作废|散)|\b(not|never|didn['’]?t|don['’]?t)( say| mean| want)?( to| we)? (cancel|call(ing)? (it )?off)|\b(?:leave|keep) (?:it|that|the (?:first|old|original) \w+)\b/i

type Read = { turn: Message<Person>["turn"]; labels: Label[] }
/** Each card goes through the whole talk anew. */
const known = new Map<string, Read>()
/**
 * The size is tested before adding, so the map can reach 201 entries; the next new reading empties
 * it whole.
 */
const MOST_KNOWN = 200

function read(words: readonly AnyWord[]): Read {
  // Names all become "@", so one entry serves the same sentence about different people. The "\0"
  // keeps word boundaries in the key, as labels belong to word positions.
  const key = words.map((word) => (mayBeName(word) ? "@" : word.plain)).join("\0")
  const before = known.get(key)
  // The same labels array goes to every caller with this key, so it must not be changed in place.
  if (before) return before
  const none = { labels: words.map((): Label => "none"), turn: "none" } as const
  const { labels, turn: best } = model && words.length > 0 ? labelWords(words, model) : none
  const said = words.map(({ plain }) => plain).join("")
  // A learnt "off" dropped here still goes through endsIt below, which can bring it back.
  const learnt =
    best === "off" && (ENDS_SOMETHING_ELSE.test(said) || !SAYS_NO.test(said.replace(ELSEWHERE, "")))
      ? "none"
      : best
  // The order matters: "不是取消" also matches ENDS_IT, so DENIES has to be asked first. endsIt only
  // fills in where the model found no turn.
  const turn = writesItself(said)
    ? "none"
    : DENIES.test(said)
      ? "on"
      : learnt === "none" && endsIt(said, labels)
        ? "off"
        : learnt
  if (known.size > MOST_KNOWN) known.clear()
  known.set(key, { turn, labels })
  return { turn, labels }
}

/** "这顿往后挪一周" */
const BY_WEEKS =
  /(?:推迟?|延后?|顺延|往[前后][推挪延]?|挪|提前|晚|早)[后了]?[一两二三](?:天|个?(?:周|星期|礼拜)(?![一二三四五六日天]))(?![^，,。！!？?]{0,3}[预订约说到回告交])/

/** Of "下周要出差，往后挪一周" the first is the reason. */
function withWeeksMoved<P extends Person>(text: string, pieces: Piece<P>[]): Piece<P>[] {
  const [move] = BY_WEEKS.exec(text) ?? []
  if (!move || pieces.some((piece) => piece.label === "time" && piece.text.includes(move))) return pieces
  // The phrase replaces every time piece, so "下周" goes and "往后挪一周" stays. Other pieces overlapping
  // the phrase by two or more go too, or the same words would count twice.
  const others = pieces.filter((piece) => piece.label !== "time" && shared(piece.text, move).length < 2)
  return [...others, { label: "time", text: move, words: cut<P>(move, []), before: "", after: "" }]
}

/** "是周日要用": of what is lent that is the time. */
function withTimeOfUse<P extends Person>(text: string, pieces: Piece<P>[]): Piece<P>[] {
  // A time followed by "还" does not count as the time of use, so the search goes on.
  if (pieces.some(({ label, after }) => label === "time" && !after.startsWith("还"))) return pieces
  for (const clause of text.split(/[，,。！!？?；;\s]+/)) {
    const [, said] = /^(?:我|就|是|其实)*(.{2,}?)(?:要|才|就|得)*(?:用|借)[的啊呀呢]*$/.exec(clause) ?? []
    const words = cut<P>(said ?? "", [])
    // The length test is needed because every() is true of an empty list, and a clause that does
    // not match gives no words. In "是周日要用" the pattern strips "是" and "要用", leaving "周日".
    if (words.length > 0 && words.every(isTime))
      return [...pieces, { label: "time", text: said ?? "", words, before: "", after: "" }]
  }
  return pieces
}

const I_WANT =
  /^((?:no|wait|sorry|actually|not that)\b.*[.!?,] )i (?:just |really )?(?:want|need|['’]?d like) to (?!(?:add|change|cancel|invite|meet|write|say|tell|know|see|be|go)\b)(?:ask (?:him|her) (?=if |whether |how |what ))?([^.?!,]+)/i

/** "I want to thank 林舟 for the intro, maybe dinner?" */
const THANKS_FOR = /\bto thank (?:(?!me\b|you\b)\S+ ){1,2}for ([^.?!,]+)/i

/** "no, I want to return his umbrella", where nothing else says what it is about */
function withWant<P extends Person>(text: string, pieces: Piece<P>[]): Piece<P>[] {
  // Thanks are tried first and need no lead-in: "for the intro, maybe dinner?" stops at the comma
  // and gives "thank him for the intro".
  const [, thanks] = pieces.some(({ label }) => label === "matter") ? [] : (THANKS_FOR.exec(text) ?? [])
  if (thanks)
    return [...pieces, { label: "matter", text: `thank him for ${thanks}`, words: [], before: "", after: "" }]
  const [, before = "", want] = I_WANT.exec(text) ?? []
  const isTold = pieces.some(({ label }) => label === "deed" || label === "matter" || label === "sentence")
  // A deed, a matter or a sentence already found wins over this guess, and a private wish is never
  // added.
  if (!want || isTold || isPrivateInEnglish(want)) return pieces
  return [...pieces, { label: "matter", text: want, words: [], before, after: "" }]
}

const MEAL_INSTEAD =
  /\b(breakfast|brunch|lunch|dinner|coffee|drinks),? (?:not|instead of|rather than) [a-z]+/i

/** "no I mean saturday lunch not dinner" */
function withMealInstead<P extends Person>(text: string, pieces: Piece<P>[]): Piece<P>[] {
  // Only the meal before "not" is captured, so "saturday lunch not dinner" gives "lunch".
  const [, meal] = MEAL_INSTEAD.exec(text) ?? []
  if (!meal || pieces.some(({ label }) => label === "deed" || label === "sentence")) return pieces
  return [...pieces, { label: "deed", text: meal, words: cut<P>(meal, []), before: "", after: "" }]
}

/** "许念安和乔安然都来不了": what follows a name. */
const NONE_OF_THEM = /^(?:[^，,。！!？?；;\n说问告]{0,12})都(?:来不了|去不了|不[来去约叫]|没空|有事|取消|撤)/

/** "周屿太能说了" leaves nobody out. */
const LEAVES_OUT =
  /[不别没删换掉退撤走踢改替除只就忙病]|算了|取消|空|出差|有[事课]|加班|感冒|发烧|回(?:家|老家|国)|开会|鸽|孩子|怎么还|谁|[a-z]{3}/i

/** What a message says of a plan, whoever is asked. */
export function readMessage<P extends Person>(
  text: string,
  saidAt: number,
  members: readonly P[],
): Message<P> {
  // "阮青呢？怎么没看到" wants her to come.
  if (asksAbout(text, members) && !/怎么没(?:看[到见]|有|叫)/.test(text))
    return { text, saidAt, turn: "none", pieces: [] }
  const words = inPieces(cut(text, members))
  const { turn: said, labels } = read(words)
  // "他来不了，再补一个人" goes on.
  const turn = said === "off" && SOMEBODY_INSTEAD.test(text) ? "none" : said
  const isWho = saysWho(words)
  // Joins everything after a word, so that a name can be judged by what follows it.
  const textAfter = (at: number) =>
    words
      .slice(at + 1)
      .map((word) => word.text)
      .join("")
  const own = labels.map((label, at) => {
    // isWho runs parallel to the words; a word it marks loses its label, whatever the model said.
    if (isWho[at]) return "none"
    // In "许念安和乔安然都来不了" both names see "都来不了" within twelve characters and without punctuation
    // between, so both are left out even if the model caught only one.
    if (mayBeName(words[at]) && NONE_OF_THEM.test(textAfter(at))) return "left"
    // "周末呀" names nobody.
    const isOfPeople = label === "added" || label === "instead" || label === "left"
    // A word that is both a time and a possible name keeps its label of people.
    return isOfPeople && isTime(words[at]) && !mayBeName(words[at]) ? "time" : label
  })
  const found = piecesOf(words, own).filter(({ label }) => label !== "left" || LEAVES_OUT.test(text))
  // The innermost step runs first: a moved date is settled before a time of use is looked for, and
  // a meal added as a deed keeps withWant from adding a want as the matter.
  const pieces = writesItself(text)
    ? []
    : withWant(text, withMealInstead(text, withTimeOfUse(text, withWeeksMoved(text, found))))
  return { text, saidAt, turn, pieces }
}
