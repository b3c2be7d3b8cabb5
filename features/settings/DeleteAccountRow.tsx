/*
 * Deletes the signed-in account after two presses and reports the outcome. The row moves from
 * resting to armed to deleting and back, while `run` does the work without touching the row's
 * state, so it can finish after the row has unmounted.
 */
import type { QueryKey } from "@tanstack/react-query"
import { useEffect, useRef, useState } from "react"
import { deleteAccount } from "@/core/deletion/deleteAccount"
import { holdIdentity, session } from "@/core/session/session"
import { queryClient } from "@/shell/queryClient"
import { reportIdentityChange } from "@/shell/services/IdentityChangeReport"
import { useToast } from "@/ui/ToastProvider"
import { getLocale, useOwnTexts, useText } from "@/ui/texts/locale"
import { deletionResultText } from "./deletionTexts"
import { ActionRow } from "./Section"

const ARMED_MS = 5_000
const OUTCOME_SHOWN_MS = 10_000

const TEXTS = {
  identityChanged: [
    "当前登录身份已变化 · 请重新进入设置后再试",
    "Your signed-in identity changed · reopen settings and try again",
  ],
} as const

/**
 * Searches nested arrays but not objects: for "u1", ["me", ["u1"]] matches and [{ id: "u1" }] does
 * not.
 */
const queryKeyContainsOwner = (key: unknown, ownerUserId: string): boolean =>
  key === ownerUserId || (Array.isArray(key) && key.some((part) => queryKeyContainsOwner(part, ownerUserId)))

/** Takes the deleted member out of what the next one sees. */
function forgetInServerState(ownerUserId: string): void {
  // A mutation without a key never matches and stays in the cache.
  const names = (key: QueryKey | undefined) => queryKeyContainsOwner(key, ownerUserId)
  queryClient.removeQueries({ predicate: ({ queryKey }) => names(queryKey) })
  const mutations = queryClient.getMutationCache()
  for (const mutation of mutations.findAll({ predicate: ({ options }) => names(options.mutationKey) })) {
    mutations.remove(mutation)
  }
}

/** Goes on when the row has gone, since the row goes with its member. */
async function run(identity: { token: string; ownerUserId: string }, signal: AbortSignal): Promise<void> {
  const { ownerUserId } = identity
  const result = await deleteAccount(identity, signal)
  const isAccepted = result.outcome === "accepted"
  // Entries are removed by owner id, so those of whoever is signed in now are kept.
  if (isAccepted && !result.identityMatched) forgetInServerState(ownerUserId)
  // An accepted deletion is still reported after the screen was left, but any other outcome is
  // dropped then.
  if (!isAccepted && signal.aborted) return

  const present = session.getSnapshot().identity
  // Stays silent when another member has signed in meanwhile. With nobody signed in, the message
  // is shown.
  if (present && present.user.id !== ownerUserId) return
  reportIdentityChange(
    deletionResultText(result, getLocale()),
    isAccepted ? { ms: OUTCOME_SHOWN_MS } : undefined,
  )
}

/** The first press arms the row for a moment, the second one deletes the account. */
export function DeleteAccountRow() {
  const t = useText()
  const own = useOwnTexts(TEXTS)
  const toast = useToast()
  const [phase, setPhase] = useState<"resting" | "armed" | "deleting">("resting")
  const leave = useRef(() => {})

  // Leaving "armed" clears the timer. Otherwise a second press at four seconds would be followed
  // by a return to "resting" one second into the deletion.
  useEffect(() => {
    if (phase !== "armed") return
    const timer = setTimeout(() => setPhase("resting"), ARMED_MS)
    return () => clearTimeout(timer)
  }, [phase])
  // Reads the ref at unmount, so it calls the function set by the latest press, or the empty one
  // if no deletion began.
  useEffect(() => () => leave.current(), [])

  const press = async () => {
    if (phase === "resting") return setPhase("armed")
    // Taken at the second press, so the request is tied to whoever is signed in at that moment.
    const identity = session.captureAccountDeletionIdentity()
    if (!identity) {
      toast.show(own.identityChanged)
      return setPhase("resting")
    }
    const held = holdIdentity()
    const request = new AbortController()
    // Leaving the screen calls the request off; a screen that went with its member does not.
    leave.current = () => held.isCurrent() && request.abort()
    setPhase("deleting")
    await run(identity, request.signal)
    setPhase("resting")
  }

  // Endings of the text keys: "armed" gives settings.account.delete_arming.
  const title = { resting: "delete", armed: "delete_arming", deleting: "deleting" } as const
  return (
    <ActionRow
      title={t(`settings.account.${title[phase]}`)}
      hint={t("settings.account.delete_hint")}
      isAlarming={phase === "armed"}
      disabled={phase === "deleting"}
      onPress={press}
    />
  )
}
