import { calledName } from "../calledName"
import type { Person } from "./names"

/** "我直接约", "你说我要是约", "能不能请"; but not "他上次约" or "不用约" */
const INVITES = /^(.*?)(?:[约请]|(?<=想)[和跟])(?:一?下)?(.+)$/
const BY_ANOTHER = /[他她别没不]|ta|谁|怎么|(上[次回周]|昨|之前)(?!.*想)/i
/** "…合适吗", "…会不会太突然", "…他会答应吗" */
const DOUBT =
  /^(.*?)(?:ta|[他她])?(?:(.)[不没]\2|(?:会|来得及|还来得及|可以|能行|算|合适|行|好|ok)(?=[^吗嘛么不]{0,12}[吗嘛么不]$)).*$/i
const IS_ASKED = /[吗嘛?？]|(?<![什怎这那多要])么|(.)[不没]\1|(合适|行|好)不|[他她]不?会.*吧|不好意思|不敢|怕/
/** "我就是想", "一直想"; but not "我室友想" */
const WISHES = /^(?:上[次回].*后)?[我就是说一直真的很还也只]*(想|直接|是说)$/
/** What somebody else says, and what is given up. */
const NO_WISH = /[“”「」"]|算了|[约请][^，,。]{2,4}的/
const IS_MENDED = /^[^，,。]*(不是|不[要用想必]|别)/

/**
 * What a member would do with somebody, where a whole story or a doubt stands around it: of "辩论赛认识的宋知遥，你说我约她看个
 * 电影合适吗" that is "想约宋知遥看个电影".
 */
export function wishWithin(text: string, members: readonly Person[]): string | undefined {
  if (NO_WISH.test(text)) return undefined
  const clauses = text.split(/[，,。.！!？?；;…\s]+/)
  const names = members.map(({ name }) => name).filter((name) => name.length > 1)
  for (const [at, clause] of clauses.entries()) {
    const [, lead = "", asked = ""] = INVITES.exec(clause) ?? []
    const isWish =
      WISHES.test(lead) || IS_MENDED.test(text) || IS_ASKED.test(text.slice(text.indexOf(clause)))
    if (!isWish || BY_ANOTHER.test(lead.replace(/(.)不\1/g, ""))) continue
    const [they] = /^([他她]|ta)(?!们)/i.exec(asked) ?? []
    const before = clauses.slice(0, at).join() + lead
    const [name, another] = they
      ? names.filter((one) => before.includes(calledName(one)))
      : names.filter((one) => asked.startsWith(one))
    const who = they ?? name
    if (!who || another) continue
    const rest = asked.slice(who.length)
    const deed = (DOUBT.exec(rest)?.[1] ?? rest).replace(/(但|可是|不过|又怕).*$|[吗嘛么呢啊呀]+$/, "")
    if (deed.length > 1 && !/[?？什怎哪几]/.test(deed)) return `想约${name ?? who}${deed}`
  }
  return undefined
}
