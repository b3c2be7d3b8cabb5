import { alike } from "./alike"
import type { Word } from "./cut"
import type { Person } from "./names"
import { is } from "./wordKinds"

/** How the usual ones end; 阳 stands for 欧阳. */
const FAMILY_NAMES =
  "王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗梁宋郑谢韩唐冯董萧肖程曹袁邓许傅沈曾彭吕苏卢蒋蔡贾丁魏薛叶阎余潘杜戴夏钟汪田任姜范方石姚谭廖邹熊金陆郝孔白崔康毛邱秦江史顾侯邵孟龙万段雷钱汤尹黎易常武乔贺赖龚文施陶洪严温阳"

/** "刘大壮", but not "船长"; a name in Latin letters may be anybody's. */
export const beginsWithFamilyName = (name: string): boolean =>
  /^[a-z]/i.test(name) || FAMILY_NAMES.includes(name.charAt(0))

/** "王念安" isn't 许念安, whom friends call 念安, nor is "Anna Chen" Mia Chen. */
export function isOfOtherFamily(words: readonly Word<Person>[], at: number): boolean {
  const [beforeLast, before, word] = [words[at - 2], words[at - 1], words[at]]
  if (!is(word, "name") || !word?.bearers || word.bearers.isWhole) return false
  if (is(before, "unknown")) return FAMILY_NAMES.includes(before?.plain.slice(-1) ?? " ")
  const isFamilyName = word.bearers.people.every(
    ({ name }) => /^[a-z].* /.test(alike(name)) && alike(name).endsWith(` ${word.plain}`),
  )
  return (
    isFamilyName && is(before, "space") && is(beforeLast, "latin") && /^[A-Z]/.test(beforeLast?.text ?? "")
  )
}
