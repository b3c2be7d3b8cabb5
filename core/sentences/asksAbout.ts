import { calledName } from "../calledName"
import type { Person } from "./names"

/** "周屿周五有空一起打球吗" asks him, and not about him. */
const ASKS_THEM =
  /[约请叫喊邀拉加写发改换来去见]|告诉|帮我|问(问|一?下|ta|[他她])|一起|有空|有时间|方便|今[天晚]|明[天晚]|后天|周[一二三四五六日天末]|(可以|行|好)[吗嘛么]|\b(tonight|tomorrow|next|\w+day|invite|ask|tell|set up|book|write|add|send|let['’]?s|free|available|join|come|up for|together|want|like to)\b|\b(can|could|would|will) (he|she|ta)\b[^.?!]*\b(me|us|my|our)\b/i
const IN_CHINESE =
  /(^|[\s，,。.！!？?；;])(那|不过|话说|所以|对了)*(他|她|ta)(?![们俩])(?=[^，?？]*[\u3400-\u9fff])[^，,。.！!？?；;\n]*([吗嘛么]|吧?[？?]|是不是|是谁|是哪位|会不会|怎么?样|多[大快高]|几[岁级])/i
const IN_ENGLISH = /\b(is|are|was|does|do|did|has|have|can|will|would|how \w+ is) (he|she|ta)\b[^.!?\n]*\?/i

/** "那她知道改到周五了吗" */
const WHAT_THEY_KNOW = /(?<![问约告诉])(?:他|她|ta)们?(?:现在|已经|都|还)*知道[^，,。！!?？]*[吗没不]/i

/** "顾思源跑得快吗？我膝盖不好", "Is she patient? I'm new to this": a question about somebody, by which nobody is invited. */
export function asksAbout(text: string, members: readonly Person[]): boolean {
  const named = members.filter(({ name }) => name.length > 1 && text.includes(calledName(name)))
  const said = named.reduce(
    (rest, { name }) => rest.replaceAll(name, "ta").replaceAll(calledName(name), "ta"),
    text,
  )
  return (
    WHAT_THEY_KNOW.test(said) || (!ASKS_THEM.test(said) && (IN_CHINESE.test(said) || IN_ENGLISH.test(said)))
  )
}
