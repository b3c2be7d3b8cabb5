import type { Person } from "../sentences/names"
import { namedIn, refusedIn } from "../sentences/people"

const AND = "(?:和|跟|与)"
/** "就我和学姐两个人", "我们俩去就行" */
const TWO = new RegExp(
  `(?:^|[，,。！!\\s我就只想是])${AND}[^，,。！!？?们]{1,8}(?:[两二2]个|俩)|(?:我们|咱们?)(?:就|只)?(?:[两二2]个|俩)|\\bjust the two of us\\b`,
  "i",
)
/** "单独约她", "只想跟阮青去", but not "就跟阮青说一声" */
const ALONE = new RegExp(
  `单(?:独|约|请)|一对一|(?:就|只)(?:是|有|要|想|我|能)*${AND}(?![^，,。]*(?:说|讲|提|问))|\\b(?:only|just) (?:me|with)\\b`,
  "i",
)
/** "不拼桌了", "不要叫那么多人", but not "不是饭局，是狼人杀" */
const NO_TABLE =
  /([别甭]|不(?!是)(要|用|想)?)(再)?[^，,。！!？?]{0,3}([桌局](?!游)|一群|[这那]么多)|\bno (group|table)\b/i

/**
 * Whom alone a message wants of a table, in a row with those who share the name; where it says "我们俩", that is the only one of the
 * guests whom the member has `asked` for.
 */
export function wantedAlone<P extends Person>(
  text: string,
  members: readonly P[],
  asked: readonly P[][],
): P[] | undefined {
  const isForTwo = TWO.test(text)
  // "我只跟沈知夏熟", "沈知夏说不用这么多人"
  if (!isForTwo && /[说熟]|认识|别[就只]/.test(text)) return undefined
  if (!isForTwo && !ALONE.test(text) && !(NO_TABLE.test(text) && !text.includes("换"))) return undefined
  const refused = refusedIn(text, members)
  const named = namedIn(text, members).filter((one) => !refused.includes(one))
  const [first] = named
  if (first) return named.every(({ name }) => name === first.name) ? named : undefined
  return isForTwo && asked.length === 1 ? asked[0] : undefined
}
