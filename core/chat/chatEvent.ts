import type { FailureWords } from "../api/errors"
import { isRecord, parseJson } from "../json"
import type { ChatMatches } from "./messages"

/** What a reply tells while it arrives. `done` or `error` comes last. */
export type ChatEvent =
  | { type: "text"; delta: string }
  /** Takes the place of an earlier block. Its people come unchecked, as the service sent them. */
  | { type: "matches"; matches: ChatMatches }
  /** `message` may be shown; `code` and `rawBody` exist only when the service answered. */
  | ({ type: "error"; code?: number; rawBody?: string } & FailureWords)
  | { type: "done" }

/** Reads one line of a reply; undefined for a line that says nothing to the app. */
export function readChatLine(line: string): ChatEvent | undefined {
  if (line.endsWith("\r")) return undefined
  const value = parseJson(line.slice(2))
  if (line.startsWith("0:")) return typeof value === "string" ? { type: "text", delta: value } : undefined
  if (line.startsWith("2:")) return readMatches(Array.isArray(value) ? value[0] : value)
  return undefined
}

function readMatches(record: unknown): ChatEvent | undefined {
  if (!isRecord(record) || record.type !== "matches" || !Array.isArray(record.items)) return undefined
  const { demandLabel = null, weak, items } = record
  return { type: "matches", matches: { demandLabel, weak: Boolean(weak), items } as ChatMatches }
}
