import { useState, useSyncExternalStore } from "react"
import { createListeners } from "@/core/listeners"
import { holdIdentity } from "@/core/session/session"
import type { GalaAidKey } from "./aidRules"

export type AidDraft = { template: GalaAidKey | null; text: string; whenText: string }

function createDraft() {
  const { subscribe, tell } = createListeners()
  let draft: AidDraft = { template: null, text: "", whenText: "" }

  function change(changed: Partial<AidDraft>): void {
    draft = { ...draft, ...changed }
    tell()
  }

  /** What has been typed since stays, and keeps the form open. */
  function clearSent(sent: AidDraft): void {
    const left = (field: "text" | "whenText") => (draft[field] === sent[field] ? "" : draft[field])
    const [text, whenText] = [left("text"), left("whenText")]
    change({ text, whenText, template: text || whenText ? draft.template : null })
  }

  return { subscribe, read: () => draft, change, clearSent }
}

/** A lost session builds the page afresh. The texts wait here for the same member, and go when another comes. */
let waiting: { memberId: string; store: ReturnType<typeof createDraft> } | undefined
/** A visitor's texts go to whoever signs in: "登录后发出" has promised to post them. */
let ofVisitor = createDraft()

function draftOfMember() {
  const memberId = holdIdentity().userId
  if (!memberId) return ofVisitor
  if (waiting?.memberId !== memberId || ofVisitor.read().text) waiting = { memberId, store: ofVisitor }
  ofVisitor = createDraft()
  return waiting.store
}

export function useAidDraft() {
  const [{ subscribe, read, change, clearSent }] = useState(draftOfMember)
  return { draft: useSyncExternalStore(subscribe, read), change, clearSent }
}
