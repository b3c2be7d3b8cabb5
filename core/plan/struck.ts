import { shared } from "./shared"

const OUT = "(?:去掉|删掉|删了?|拿掉|划掉|不要了?|别写(?:了|进去|上)?|不用写了?|不写了?)"
/** "谈完事三个字去掉", "后面那个图书馆门口不要" */
const BEFORE = new RegExp(
  `^(.{2,}?)(?:这|那)?(?:[一二两三四五六七八几]个字|句话?|段|个)?(?:也|都|就|还是|给我|请|可以)*${OUT}[吧啊呀嘛！!]*$`,
)
const BEHIND =
  /^(?:那|再|请|你|把|就)*(?:去掉|删掉|删了?|拿掉|划掉|别(?:再)?写|take out|remove|delete)(?: the (?:bit|part|line) about)?\s*(.{2,}?)(?:这|那)?(?:[一二两三四五六七八几]个字|句话?|段)?[吧啊呀嘛！!]*$/i
const LEADS =
  /^(?:把|将|什么|还有|那个?|这个?|[前后上下]面(?:那个?|的)?|最后那?个?|再|所以|就是|里的?|由头里的?)+/
const QUOTES = /["“”「」『』]/g

/** The words that a message wants out of the text, whatever they say of the plan. */
export function toldToStrike(text: string): string | undefined {
  for (const clause of text.split(/[，,。！!？?；;…\n]+/)) {
    const said = clause.trim()
    const [, words] = BEFORE.exec(said) ?? BEHIND.exec(said) ?? []
    const bare = words?.replace(QUOTES, "").replace(LEADS, "").trim()
    if (bare && bare.length > 1 && !/时间|地[点方]|^我|^你/.test(bare)) return bare
  }
  return undefined
}

/** A text without those words; a clause that says hardly more goes with them. */
export function withoutStruck(text: string, struck: readonly string[] = []): string {
  return struck.reduce((rest, words) => {
    const found = shared(rest, words).trim()
    if (found.length < Math.max(2, words.length * 0.6)) return rest
    // Of what stands there twice only the second.
    const at = rest.lastIndexOf(found)
    const from = Math.max(...[..."，。？！"].map((mark) => rest.lastIndexOf(mark, at - 1))) + 1
    const to = rest.slice(at + found.length).search(/[，。？！]|$/) + at + found.length
    const isAll = to - from <= found.length + 2
    const [head, tail] = isAll
      ? [rest.slice(0, from), rest.slice(to + 1)]
      : [rest.slice(0, at), rest.slice(at + found.length)]
    return head + tail
  }, text)
}
