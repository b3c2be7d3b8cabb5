import { cutText } from "@/core/cutText"
import { onOneLine } from "@/core/textLine"

const CITATIONS_AND_BULLETS = /\[\d{1,3}\]|[◆◇▪■●]+/g
const CUT_MARKS = ["。", "；", "，", " "]
/** A mark before this share of the limit would leave too little of the text. */
const EARLIEST_CUT = 0.58

/** A text for a card: without the remains of a pasted document, and cut at a pause where it is too long. */
export function galaCodexExcerpt(text = "", limit = 72): string {
  if (limit < 1) return ""
  const plain = onOneLine(text.replace(CITATIONS_AND_BULLETS, " "))
  if (plain.length <= limit) return plain
  const head = cutText(plain, limit)
  const cut = Math.max(...CUT_MARKS.map((mark) => head.lastIndexOf(mark)))
  const kept = cut >= Math.floor(limit * EARLIEST_CUT) ? head.slice(0, cut) : head
  return `${kept.replace(/[，；、\s]+$/, "")}…`
}
