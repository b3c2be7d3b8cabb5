/** "不拼桌了", "不要叫那么多人", but not "不是饭局，是狼人杀" */
const NO_TABLE =
  /([别甭]|不(?!是)(要|用|想)?)(再)?[^，,。！!？?]{0,3}([桌局](?!游)|一群|[这那]么多)|\bno (group|table)\b/i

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

/** Two have no "饭局", but a meal. */
export const forTwo = (deed?: string): string | undefined =>
  deed
    ?.replace(/^酒局$/, "喝一杯")
    .replace(/^饭局$/, "吃饭")
    .replace(/(?<!结)局$/, "")
