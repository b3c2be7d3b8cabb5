import { KEYS } from "../stores/keys"
import { kv } from "../stores/kv"

const ANON_ID_KEY = KEYS.probeVisitor

/** Only an id that the store has refused. A stored one is read each time, so that emptying the store ends it. */
let unstoredId: string | null = null

/** Under what name a visitor has answered daily questions on this device, or null when none has. */
export function peekRecipientAnonId(): string | null {
  try {
    return kv.getString(ANON_ID_KEY) || unstoredId
  } catch {
    return unstoredId
  }
}

/** The same, made at the first answer. */
export function getRecipientAnonId(): string {
  const known = peekRecipientAnonId()
  if (known) return known
  const id = `n_${Date.now().toString(36)}_${Math.random().toString(36).slice(2, 10)}`
  try {
    kv.setOrThrow(ANON_ID_KEY, id)
  } catch {
    unstoredId = id
  }
  return id
}
