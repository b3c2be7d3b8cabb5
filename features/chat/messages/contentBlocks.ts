type TextBlock = { type: "text"; content: string }
export type EventBlock = { type: "event"; num: string; title: string; bullets: string[] }
export type ContentBlock = TextBlock | EventBlock

const ANNOUNCES_EVENT = /\*\*\d+\.\s*"[^"]+"/
const EVENT_HEADER = /^\*\*(\d+)\.\s*"([^"]+)"\*\*/
const BULLET = /^-\s*(.+)/

/**
 * Cuts a reply into its texts and its events. An event is a line like `**1. "Tea by the lake"**` with the
 * `- ` lines below it. Null when the reply announces none.
 */
export function parseContentBlocks(text: string): ContentBlock[] | null {
  if (!ANNOUNCES_EVENT.test(text)) return null

  const blocks: ContentBlock[] = []
  let event: EventBlock | null = null
  let textLines: string[] = []
  const endText = () => {
    const content = textLines.join("\n").trim()
    if (content) blocks.push({ type: "text", content })
    textLines = []
  }

  for (const line of text.split("\n")) {
    const trimmed = line.trim()
    const [, num, title] = EVENT_HEADER.exec(trimmed) ?? []
    if (num && title) {
      endText()
      event = { type: "event", num, title, bullets: [] }
      blocks.push(event)
      continue
    }
    if (event) {
      if (!trimmed) continue
      const bullet = BULLET.exec(trimmed)?.[1]
      if (bullet) {
        event.bullets.push(bullet)
        continue
      }
      event = null
    }
    textLines.push(line)
  }
  endText()
  return blocks.length > 0 ? blocks : null
}
