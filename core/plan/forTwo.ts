import type { Person } from "../sentences/names"
import { namedIn, refusedIn } from "../sentences/people"

const AND = "(?:和|跟|与)"
const ENDS = "(?=$|[，,。！!？?\\s吧了啊呀哈呗])"
/** "两个人去就行", "俩吃", but not "俩都不吃辣", "两个同学" */
const PAIR = `(?:[两二2]个人?|俩)(?:${ENDS}|就(?!不|没)|单独|自己|[去来吃喝聊见玩看](?:${ENDS}|就|[个顿杯饭]|一[顿杯场])|去[吃喝聊看玩爬打])`
/** "就我和学姐两个人", "我们俩去就行" */
const TWO = new RegExp(
  `(?:^|[，,。！!\\s我就只想是])${AND}[^，,。！!？?们]{1,8}${PAIR}|(?:我们?|咱们?)(?:就|只)?${PAIR}|\\bjust the two of us\\b`,
  "i",
)
/** "单独约她", "只想跟阮青去", but not "就跟阮青说一声" */
const ALONE = new RegExp(
  `单(?:独(?!给)|约|请)|我自己(?:约|请|找|跟)|一对一|(?:就|只)(?:是|有|要|想|我|能)*${AND}(?![^，,。]*(?:说|讲|提|问|见过))|\\b(?:only|just) (?:me|with)\\b`,
  "i",
)
/** "不拼桌了", "不要叫那么多人", but not "不是饭局，是狼人杀" */
const NO_TABLE =
  /([别甭]|不(?!是)(要|用|想)?)(再)?[^，,。！!？?]{0,3}([桌局](?!游)|一群|[这那]么多)|\bno (group|table)\b/i

/** "沈知夏一个人就行", "沈知夏就行", "just 林舟", with the name for "@"; but not "再叫上林舟就行", "地址发给林舟就行" */
const ONE_NAMED =
  /^(?!.*[再也加].*@).*((^|[\s，,。！!？?])[那就只还是要想我约叫请找喊跟和有]*@(一[个位]人?(?=$|[\s，,。！!就吧来吃聊去])|(陪我|跟我去?)?就(行|好|够|可以)(?=$|[\s，,。！!了啦吧]))|(其他|其余|剩下|别)的?人[^@]{0,3}(不要|不用|别|算了)[^@]*@|\b(just|only) @)/i

/** "一个", "一位懂电影的", "一个聊得来的人", but not "一个小时", "一个大点的包间" */
const ONE_PERSON =
  "一(?:位|个(?=人(?!不|没|都|也)|$|[，,。！!？?\\s吧就]|[^，,。！!？?\\s]{1,8}(?:(?<!点)的|[人友学生姐妹长弟])(?:$|[，,。！!？?\\s吧就])))"
/** "就一个人", "我只想跟一个人聊", "一个人就够了", "一对一", but not "就加一个" */
const JUST_ONE = new RegExp(
  `(?:就|只|要的是|[换改]成)(?:想|要|能|约|找|请|叫|跟|和|见|有)*${ONE_PERSON}|(?:^|[，,。\\s])一个人?就?(?:够|行|好|可以)|一对一|\\b(?:just|only) one(?=[.,!?]|$| (?:person|guest|of|who|is|will|please)\\b)|\\bone[- ]on[- ]one\\b`,
  "i",
)
const TOO_MANY = /太多人|人太多|不是[^，,。]{0,3}[桌局]/
/** "别整一桌啊，找个懂硬件的就行" */
const ONE = /(?:找|约|请|要|换)[^，,。]{0,2}个(?!人?来)|一[个位]|[两二2]个人|俩/
const NOT_ONE = /[去删踢换]掉|少一|再|多一|加|[进过]来|补|换一[个桌]|一个(?:人都|也)/

/** Whether somebody is to be found for the member alone, in place of a whole table. */
export const wantsJustOne = (text: string): boolean =>
  !NOT_ONE.test(text) &&
  (JUST_ONE.test(text) || ((TOO_MANY.test(text) || NO_TABLE.test(text)) && ONE.test(text)))

/**
 * Whom alone a message wants of a table, in a row with those who share the name; where it says "我们俩", that is the only one of the
 * guests whom the member has `asked` for.
 */
export function wantedAlone<P extends Person>(
  text: string,
  members: readonly P[],
  asked: readonly P[][],
): P[] | undefined {
  const called = members.reduce((said, { name }) => said.replaceAll(name, "@"), text)
  const isForTwo = TWO.test(text) || ONE_NAMED.test(called)
  // "我只跟沈知夏熟", "沈知夏说不用这么多人"
  if (!isForTwo && /[说熟]|认识|别[就只]/.test(text)) return undefined
  if (!isForTwo && !ALONE.test(text) && !(NO_TABLE.test(text) && !text.includes("换"))) return undefined
  const refused = refusedIn(text, members)
  const named = namedIn(text, members).filter((one) => !refused.includes(one))
  const [first] = named
  if (first) return named.every(({ name }) => name === first.name) ? named : undefined
  return isForTwo && asked.length === 1 ? asked[0] : undefined
}
