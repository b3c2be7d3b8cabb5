import { type AnyWord, is, mayBeName } from "./wordKinds"

/** "云岭中学那个物理老师", "在佛山开厂的那位"; not "学校东门那个咖啡店" */
const WHO = /^(?!聊|谈|带|给|送|看).+(的那[个位]|那位|那[个位].{0,6}[生师人员友长姐哥大夫])[吧呀啊哈]?$/

/** For each word whether its clause only tells who the one is that was named before it. */
export function saysWho(words: readonly AnyWord[]): boolean[] {
  const clauses: string[] = []
  for (const { clause, kind, plain } of words)
    if (kind !== "mark" && kind !== "space") clauses[clause] = (clauses[clause] ?? "") + plain
  const name = words.find(mayBeName)
  const isWho = clauses.map(
    (text, at) =>
      name !== undefined &&
      at > name.clause &&
      WHO.test(text) &&
      !words.some((word) => word.clause === at && (mayBeName(word) || is(word, "day", "date"))),
  )
  return words.map(({ clause }) => isWho[clause] === true)
}
