const FIGURES = ["零", "一", "二", "三", "四", "五", "六", "七", "八", "九", "十"]
const IN_ENGLISH = ["zero", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"]

/** "五个人", and "五个" where nothing else is counted, as in "一个半小时" and "两个项目"; "两个能聊的" are people, too. */
const IN_CHINESE =
  /(\d{1,2}|[一二两俩仨三四五六七八九十]{1,2}|几)(?:[个位名]?(?:人|朋友|同学|校友|[男女]生|学[长姐弟妹])|(?:[个位]|(?<=[俩仨]))(?=$|一起|[\s，,。！!～~？?；;、啊呀吧哦哈了的就才来凑帮做在会懂你]|[^\s，,。！!？?；;]{1,8}的(?:$|[\s，,。！!？?凑顶补])))/g
const PEOPLE = new RegExp(
  `(\\d|\\b(?:${IN_ENGLISH.slice(1).join("|")}))(?= (?:more|people|others|guests|friends|of us|in total|is|are|will do)\\b)|(?<=\\b(?:for|need) )(${IN_ENGLISH.slice(1).join("|")})\\b(?! (?:hour|min|day|week|thing))`,
  "gi",
)

/** "还差几个"; "找几个人" leaves it open. */
const A_FEW = 2

/** "三四个" is three or four, of which three are enough, but "四五个" wants a full table. */
function figureOf(said: string): number {
  if (said === "几") return A_FEW
  if (/^\d+$/.test(said)) return Number(said)
  const [first = 0, second] = [...said.replace(/[俩两]/g, "二").replace("仨", "三")].map((one) =>
    FIGURES.indexOf(one),
  )
  if (first < 0) return IN_ENGLISH.indexOf(said.toLowerCase())
  return second === undefined ? first : first === 10 ? 10 + second : Math.max(first, Math.min(3, second))
}

/** "这才三个" and "跟他说一声多一个人" tell how many there are, and "第三个" and "换一个" count no seats. */
const NO_WISH =
  /[说讲]一?[声下][^，,。]{0,2}$|(才|现在|还是|只有|怎么|变成)(就|只|才|是|有)*$|\b(that['’]?s|there are|only) $|第$|换[^，,。]{0,2}$/
/** "多了一个" is one too many. */
const MORE = /(再|补|多(?!了)|另外|还要)[^，,。\d]{0,3}$/
const MISSING = /([差缺少]|need)\s*(了|个)?$/i
/** "找三个人", against "三个人吃饭", which counts the one who says so. */
const OTHERS = /(找|叫|请|喊|约|邀|摇|来|要|with|get|find|invite)( me)?\s*$/i
const IN_ALL = /(make it |凑|(?<!不)够|一共|总共|一桌)[^，,。]{0,2}$/
const ENOUGH = /^[^，,。]{0,2}(就[行够好可]|够|(is|are) (enough|fine|ok|plenty)|will do)/i
const WITH_ME = /连我|算我|加我|[算加]上我|包括我|我们|of us|in total|including me/i
/** "我说加我四个", but not "我们三个都爱吃辣" */
const COUNTS_ME = /([连算加]|[算加]上|包括)我[^，,。]{0,2}$/

/** How many guests a message asks for, where so many are `seated`; undefined where it doesn't say. */
export function guestsAskedFor(asked: string, seated = 0): number | undefined {
  // "再加个学法律的"
  const text = seated > 1 ? asked.replace(/([再多][加来找叫喊拉添])(?=[个位])/g, "$1一") : asked
  const counts = [...text.matchAll(IN_CHINESE), ...text.matchAll(PEOPLE)].map((match) => ({
    before: text.slice(0, match.index),
    behind: text.slice(match.index + match[0].length).trim(),
    figure: match[1],
    count: figureOf(match[1] ?? match[2] ?? ""),
  }))
  const wishes = counts.filter(({ before, behind }) => !NO_WISH.test(before) || ENOUGH.test(behind))
  const isMore = ({ before, behind }: (typeof counts)[number]) =>
    MORE.test(before) || /^(more|others(?! (?:plus|and|besides) me))/.test(behind)
  // Of "不想一个人待着，不如凑几个人，加我四个人吧" the last
  const said = wishes.find(isMore) ?? wishes.find((one) => one.figure !== "几" && one.count > 1) ?? wishes[0]
  if (!said) return undefined
  const { before, behind, figure, count } = said
  const isMissing = MISSING.test(before)
  if (isMore(said) || (isMissing && (count <= seated || figure === "几"))) return seated + count
  if (figure === "几") return undefined
  // "五六个人吧"
  const isAll = /^[那就\s]*$/.test(before) && /^(左右)?[吧啊呀哈。！!\s]*$/.test(behind)
  const isOfOthers = isMissing || isAll || OTHERS.test(before) || /^(others|guests)/.test(behind)
  // "他们三个人都做 AI" asks for nobody.
  if (
    seated > 0 &&
    !(count < seated && !/make it $/i.test(before)
      ? ENOUGH.test(behind)
      : isOfOthers || IN_ALL.test(before) || /^in total/.test(behind) || COUNTS_ME.test(before))
  )
    return undefined
  const withoutMe =
    WITH_ME.test(text) ||
    /一桌[^，,。]?$/.test(before) ||
    (seated === 0 && !isOfOthers && !ENOUGH.test(behind))
  // "四五个人" are five at most.
  const [, most = count] = [...(figure ?? "")].map((one) => FIGURES.indexOf(one))
  return withoutMe ? Math.max(count, count < 10 ? most : 0) - 1 : count
}

/** "别的你看着办", "其他人你来挑", "人不够你再找几个" */
const THE_OTHERS = /(别的|其他|其余|剩下)的?(人|几[个位])?(都|就)?[你帮]|再[找叫喊约拉来]([几两三]个|俩)/
/** "周屿来，还差一个", but not "差一个，叫周屿来". */
const COME =
  /(^|[，,。、\s])(?![^，,。]*[叫约问喊让请])[^，,。\s]{2,8}(来|去|在|答应了?|\bis in|\bare in)(?=[，,。]|$)/
const MISSES = /[差缺少]|不够/
/** "约几个人去爬山，许念安一定要来" */
const SEVERAL = /[约找叫喊拉凑请][上来]?(几个|一些|一?[帮群伙])(人|朋友|同学|校友)/
/** "叶知秋想打双打，还缺两个", but not "还缺一个，问问叶知秋". */
const STILL_MISSES = /还(差|缺|少)/

/** Whether others than those who are `named` are to be found for it, so that all of them share a table. */
export function asksForOthers(text: string, named: readonly string[]): boolean {
  const last = Math.max(...named.map((name) => text.lastIndexOf(name)))
  const behind = last < 0 ? "" : text.slice(last)
  if (THE_OTHERS.test(text) || SEVERAL.test(text) || STILL_MISSES.test(behind)) return true
  if (MISSES.test(text)) return COME.test(text)
  return (guestsAskedFor(text, named.length) ?? 0) > named.length
}

const A_TABLE = /[组凑攒拼]一?[个大小]*[桌局]|[改换]成?[^，,。]{0,4}(?<!结)局/
const COMES_TOO = /[叫喊拉凑摇加]|多(?!少)|一起|热闹/

/** "再叫俩一起", "人多热闹，凑一桌": who was to come alone shares a table with others, who are still to be found. */
export const widens = (text: string, invited: number): boolean =>
  (A_TABLE.test(text) && !/别|(?<!要)不/.test(text)) ||
  (COMES_TOO.test(text) && (guestsAskedFor(text, invited) ?? 0) > invited)

/** "他来不了，换一个人", "再补一个人进来" */
export const SOMEBODY_INSTEAD =
  /(?<!别|不用?)(?:换(?:一?[个位]|人|成?近)|[补顶]上|补[一两]?[个位]|(?:另外?|再|重新)找)|someone else|somebody else|another (?:person|guest|one)|replace/i

const SOMEBODY =
  /(?:找|约|求|认识|陪|[跟和]|有没有)一?(?:[个位](?!地方|时间|机会)|人)|\b(?:find|for|with|know) (?:someone|somebody)\b/i
const SEVERAL_COME =
  /[局桌聚缺]|(?<!出)差|大家|一[帮群伙起]人|们|[几两二三四五六七八九十\d][个位名]|\b(?:people|ppl|group|few)\b/i

/** "想找个人吃顿饭" wants somebody for it, and no table, whatever a meal sounds like. */
export const wantsSomebody = (text: string): boolean => SOMEBODY.test(text) && !SEVERAL_COME.test(text)
