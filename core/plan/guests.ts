import { cut } from "../sentences/cut"
import type { Person } from "../sentences/names"
import { peopleAt } from "../sentences/whoIsAsked"
import { mayBeName } from "../sentences/wordKinds"

type Row<P> = readonly P[]
/** Somebody who is named, with what their clause says before and behind, up to the next name. */
type Named<P> = {
  row: P[]
  before: string
  behind: string
  /** What follows without a name. */
  next: string
}

/** In place of a name that several share with what is said of them: "林舟和周屿不来了". */
const JOINS = /^(\s|、|和|跟|与|还有|以及|\band\b|&)*$/i

/** "林舟去掉", "周六来不了", "林舟谁加的" */
const LEAVES =
  /去掉|[换删拿划踢撤]掉|删了|^换|换(成|个|人|走)|[来去赶到]不了|[赶过]不(过?来|上)|不(能|想|会|用|可以|方便)?(再)?(来|去|叫|约|请|参加|算)了?($|[^不])|^(也|都|就|先)*不用了?(吧|啦)?$|没(空|时间|法来)|有事|太忙|算了|不要|[别甭](再)?(叫|来|约|请|加|带|算)|不认识|不熟|谁(加|叫|请|让|约|拉)|鸽|^都?(工作|毕业)了|\b(is out|can['’]?t|cannot|won['’]?t)\b/i
const LEFT_OUT =
  /([别甭不](要|用|想|再|能|该|可以)?(叫|约|请|带|加|喊|拉|算|让)?|除了|除去|[去换删拿踢撤]掉|没(说)?(要)?(叫|请|让|约|说)?(过|要)?|\b(drop|remove|without|not|no|skip|swap|replace))\s*$/i
/** "阮青是我太太的咨询师，去掉" */
const LEAVES_AFTER_ALL =
  /(^|[，,。\s])(那|就|先|还是|这[次回桌]|不合适|把?[他她])*([来去赶到]不了|去掉|[换删]掉|(别|不|不用|不要)(再)?(叫|约|请|加|带|要)([他她])?了?|算了|换人|换个?人|换一?[个位][^，,。！!]{1,8})(吧|了|啊)*($|[，,。！!])/
/** "别漏了阮青", "怎么没有阮青" */
const MISSED = /(别|不要|不能|怎么|咋)[^，,。]{0,2}([漏忘少落]|没)/
const JOINS_TABLE =
  /^(怎么样|咋样|如何|(行|可以|合适)[吗不])[^，,。]{0,2}$|^也?([加拉叫算放请]|带)[到进上入回]|^(应该|挺|很|蛮)+[^，,。]{0,4}(会|能|合适|懂|行|可以)|^(他|她|ta|也|一定|肯定|必须|都|还|再|说|跟我说|答应|想|要|会|可以|能|就|来|叫|喊|请|约|算|加|留|顶|参加|带|上|进来|一个|行|不错|合适|好|吧|呢|啊|呀|的|了|is|in|too|also|as well|instead|\s)*($|[!！?？])/i
const ASKED_FOR =
  /(叫|喊|约|请|带|拉|算|加|留|剩|补|要|换|换成|换上|改成|改叫|有|找|让|就|只|再|还有|添|\b(add|invite|include|with|and|for|ask|get|bring))[上来了]?(个|一个)?\s*$/i
/** "许念安怎么样？不行就白宁" */
const OR_ELSE = /不行|不然|要不/
const ONLY =
  /^(那|还是|行|好|嗯)*(就|只|只要|就要)(留|叫|请|要|剩|约)?$|\b(just|only)\s*$|^(那|还是)?[两三四二]个人?就?[够行好]/i
/** "沈知夏叫回来，其他人都不要" */
const NOBODY_ELSE = /(其他|其余|别的|剩下)的?人?(都|就|先)?(不要|不叫|不用|不请|算了|去掉)/
const ENOUGH = /[两三四二]个?人?就?[够行]|(two|three|four) (is|are) enough/i

/** "第二个不要", "最后那位换掉": by their places at the table. */
const PLACES: readonly (readonly [RegExp, number])[] = [
  [/(第一|头一|最前面那?|最上面那?)[个位]|\bthe first( one)?\b/gi, 0],
  [/第二[个位]|\bthe second( one)?\b/gi, 1],
  [/第三[个位]|\bthe third( one)?\b/gi, 2],
  [/第四[个位]|\bthe fourth( one)?\b/gi, 3],
  [/最后(面)?[那一]?[个位]|\bthe last( one)?\b/gi, -1],
]

const nameOf = (row?: Row<Person>) => row?.[0]?.name
const isSame = (one: Row<Person>, other: Row<Person>) => one.some(({ id }) => other.some((o) => o.id === id))

/** The text with names for "第二个" and, behind a verb, for "他". */
function withNames(
  text: string,
  names: readonly string[],
  seated: readonly Row<Person>[],
  about?: Row<Person>,
): string {
  const placed = PLACES.reduce(
    (said, [words, at]) => said.replace(words, (found) => nameOf(seated.at(at)) ?? found),
    text
      // "用方既明换许念安"
      .replace(/[用拿]([^，,。换]{2,4})换(?!成|掉)([^，,。]{2,4})/, "$2换成$1")
      // "把她也叫上"
      .replace(/把([他她])(?:也|都|再)?([叫拉带请约加喊算])[上进来]*/g, "$2上$1"),
  )
  return placed.replace(
    /(叫|喊|约|请|带|拉|算|加|要|换|换掉|去掉|让|留)([上掉]?)[他她](?![们的])/g,
    (found, verb: string, end: string, at: number) => {
      const clauses = placed.slice(0, at).split(/[，,。.！!？?；;]/)
      // Of "周屿比林舟合适，换他" that is 周屿.
      const said = clauses
        .reverse()
        .flatMap((clause) =>
          names
            .filter((name) => clause.includes(name))
            .sort((one, other) => clause.indexOf(one) - clause.indexOf(other)),
        )
      const name = said[0] ?? nameOf(about)
      return name ? verb + end + name : found
    },
  )
}

function everyNamed<P extends Person>(text: string, members: readonly P[]): Named<P>[] {
  const words = cut(text, members)
  const places = words.flatMap((word, at) => (mayBeName(word) && peopleAt(word).length > 0 ? [at] : []))
  const said = (from: number, to: number, clause?: number) =>
    words
      .slice(Math.max(0, from), to)
      .filter((word) => word.clause === clause && word.kind !== "mark")
      .map((word) => word.text)
      .join("")
  const found = places.map((at, index) => ({
    row: words[at] ? peopleAt(words[at]) : [],
    before: said((places[index - 1] ?? -1) + 1, at, words[at]?.clause),
    behind: said(at + 1, places[index + 1] ?? words.length, words[at]?.clause),
    clause: words[at]?.clause,
    next: words
      .slice(at + 1, places[index + 1])
      .filter(
        ({ clause }) => clause !== words[at]?.clause && clause !== words[places[index + 1] ?? -1]?.clause,
      )
      .map(({ text: one }) => one)
      .join(""),
  }))
  return found.map((one, index) => {
    let [first, last] = [index, index]
    const isJoined = (before: number) =>
      JOINS.test(found[before]?.behind ?? "x") && found[before]?.clause === found[before + 1]?.clause
    while (first > 0 && isJoined(first - 1)) first--
    while (last < found.length - 1 && isJoined(last)) last++
    const { behind = "", next = "" } = found[last] ?? {}
    return { row: one.row, before: found[first]?.before ?? "", behind, next }
  })
}

/**
 * Who sits at a table after a message. Who is only spoken of ("许念安认识周屿吗") neither comes nor goes; `about` is whom the talk has
 * just been about.
 */
export function guestsAfter<P extends Person>(
  seated: readonly P[][],
  text: string,
  members: readonly P[],
  about?: P[],
): P[][] {
  const names = members.flatMap(({ name }) => (text.includes(name) ? name : []))
  const named = everyNamed(withNames(text, names, seated, about), members)
  const isIn = (row: Row<P>, rows: readonly Row<P>[]) => rows.some((one) => isSame(one, row))
  const isLeftOut = ({ before, behind }: Named<P>) =>
    !MISSED.test(before + behind) && (LEFT_OUT.test(before) || LEAVES.test(behind))
  const comes = (one: Named<P>) =>
    !isLeftOut(one) &&
    !OR_ELSE.test(one.before) &&
    (MISSED.test(one.before) ||
      ASKED_FOR.test(one.before) ||
      // "我昨天见过周屿"
      (JOINS_TABLE.test(one.behind) && (one.behind !== "" || one.before.length < 2)))
  const leaves = (one: Named<P>) => isLeftOut(one) || (!comes(one) && LEAVES_AFTER_ALL.test(one.next))
  const isNew = ({ row }: Named<P>) => !isIn(row, seated)
  const isInstead = named.some((one) => isNew(one) && comes(one) && /换成?(叫|上)?$/.test(one.before))
  const spokenOf = named.filter((one) => !isNew(one) && !comes(one))
  // "我跟许念安闹翻了，换成叶知秋"
  const isReplaced =
    isInstead &&
    !named.some(leaves) &&
    spokenOf.length === 1 &&
    !/^说(?!.*(?:[他她]|在外地|出差|没空|有事|忙|[来去]不))/.test(spokenOf[0]?.behind ?? "")
  const left = (isReplaced ? spokenOf : named.filter(leaves)).map(({ row }) => row)
  const come = named
    .filter(comes)
    .map(({ row }) => row)
    .filter((row, at, all) => !isIn(row, all.slice(0, at)))
  const isOnly =
    named.some((one) => comes(one) && ONLY.test(one.before)) ||
    (ENOUGH.test(text) && come.length > 1) ||
    (NOBODY_ELSE.test(text) && come.length > 0)
  if (isOnly) return come
  const stay = seated.filter((row) => !isIn(row, left) || isIn(row, come))
  return [...stay, ...come.filter((row) => !isIn(row, stay))]
}
