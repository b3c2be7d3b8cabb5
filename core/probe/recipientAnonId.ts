import { kv } from "../stores/kv"

const ANON_ID_KEY = "kq_probe_recipient_anon"

/** Under what name a visitor has answered daily questions on this device, or null when none has. */
export const peekRecipientAnonId = (): string | null => kv.getString(ANON_ID_KEY) || null
