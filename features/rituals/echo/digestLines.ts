/*
 * Turns an echo summary into at most three lines, each with the page it leads to. Four functions
 * each give a line or undefined; digestLines runs them in a fixed order, drops the undefined ones
 * and cuts the rest. That order is therefore the priority: resonance appears only if one of the
 * other three has nothing to say.
 */
import type { EchoSummary, EchoWatch } from "@/core/queries/echo"

const MOST_LINES = 3

export type DigestLine = { text: string; route: string; watch?: EchoWatch }

function touchLine({ touches: { unseen, items } }: EchoSummary): DigestLine | undefined {
  // The first unseen touch lends its name to the line, or else the first of all. The count
  // includes that person: with 3 unseen the line ends in "等 3 人". A count without items gives no
  // line, as there is no name to show.
  const touch = items.find((item) => item.unseen) ?? items[0]
  if (unseen <= 0 || !touch) return undefined
  const cause = touch.anchor ? `（因为你的「${touch.anchor}」）` : ""
  const others = unseen > 1 ? ` 等 ${unseen} 人` : ""
  return { text: `${touch.name} ${touch.kindLabel}${cause}${others}`, route: "/echo" }
}

function watchLine({ watches }: EchoSummary): DigestLine | undefined {
  const [watch] = watches.items
  if (watches.unseen <= 0 || !watch) return undefined
  return { text: `⚓ ${watch.snippet}多了 ${watch.delta} 条回应`, route: watch.route, watch }
}

const visitorsLine = ({ visitors: { unseen } }: EchoSummary): DigestLine | undefined =>
  unseen > 0 ? { text: `${unseen} 人看过你的画像`, route: "/visitors" } : undefined

function resonanceLine({ echoes: { unseen, post } }: EchoSummary): DigestLine | undefined {
  if (unseen <= 0) return undefined
  return { text: `你的潮下帖多了 ${unseen} 共鸣${post ? `「${post.snippet}…」` : ""}`, route: "/undertow" }
}

export const digestLines = (summary: EchoSummary): DigestLine[] =>
  [touchLine, watchLine, visitorsLine, resonanceLine]
    .flatMap((lineOf) => lineOf(summary) ?? [])
    .slice(0, MOST_LINES)
