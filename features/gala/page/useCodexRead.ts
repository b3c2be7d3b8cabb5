/*
 * Keeps the ids of opened codex cards: the stored list seeds the hook's state, and each new id
 * goes to both state and storage.
 */
import { useState } from "react"
import { parseJson } from "@/core/json"
import { PAGE_KEYS } from "@/core/stores/keys"
import { pageRecord } from "../records/pageRecord"

const MOST_KEPT = 400
const stored = pageRecord(PAGE_KEYS.galaCardsRead)

function readCodexRead(): string[] {
  const ids = parseJson(stored.read())
  return Array.isArray(ids) ? ids.filter((id) => typeof id === "string") : []
}

/** The tickets whose codex cards have been opened in this browser. */
export function useCodexRead() {
  const [codexRead, setCodexRead] = useState(readCodexRead)
  function markCodexRead(id: string): void {
    if (codexRead.includes(id)) return
    const ids = [...codexRead, id]
    setCodexRead(ids)
    // Slicing from the end drops the oldest: of 401 ids the first is not stored, though the state
    // keeps it.
    stored.write(JSON.stringify(ids.slice(-MOST_KEPT)))
  }
  return { codexRead, markCodexRead }
}
