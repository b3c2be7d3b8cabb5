// A shout is one free text, often a run of short clauses. These rules lay it out so that it reads at a glance.

const CLAUSE_ENDS = /[，。；！？,;!?\n]+/
const JOINER = "，"
/** A clause no longer than this gets no line of its own. */
const SHORT_CLAUSE = 4

const PLACE_PREFIX = /^(?:地点|位置|地址|坐标)[：:]?\s*/
const DEMAND_WORDS = /有偿|无偿|求|寻|找|需要|想请|想约|招|帮忙/

/** A row without a label continues the one above. The labels are Chinese in both languages. */
export type ShoutRow = { label: "地点" | "需求" | "事由" | "时间" | null; text: string }

/** The body's clauses as lines. Nothing is dropped: what is left over gathers in the last line. */
export function layeredShoutBody(body: unknown, maxLines = 4): string[] {
  const lines: string[][] = []
  for (const piece of String(body ?? "").split(CLAUSE_ENDS)) {
    const clause = piece.trim()
    if (!clause) continue
    const last = lines.at(-1)
    if (last && (clause.length <= SHORT_CLAUSE || lines.length >= maxLines)) last.push(clause)
    else lines.push([clause])
  }
  return lines.map((clauses) => clauses.join(JOINER))
}

/** The lines with what each tells of, and last the time. */
export function labeledShoutRows(body: unknown, whenText?: string | null, maxLines = 4): ShoutRow[] {
  const rows: ShoutRow[] = []
  for (const line of layeredShoutBody(body, maxLines)) {
    const isFirstDemand = DEMAND_WORDS.test(line) && !rows.some(({ label }) => label === "需求")
    if (PLACE_PREFIX.test(line)) rows.push({ label: "地点", text: line.replace(PLACE_PREFIX, "") || line })
    else if (isFirstDemand) rows.push({ label: "需求", text: line })
    else rows.push({ label: rows.length === 0 ? "事由" : null, text: line })
  }
  const when = whenText?.trim()
  return when ? [...rows, { label: "时间", text: when }] : rows
}
