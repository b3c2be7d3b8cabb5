import { REQUEST_TIMEOUT_MS } from "../api/fetchWithRetry"
import { apiBase } from "../api/origin"
import { timedFetch } from "../api/timedFetch"
import { consumePendingInvite } from "../stores/pendingInvites"
import type { AuthUser } from "./records"

/** Redeems the invite code of a link that the member has opened before signing in. Nobody waits for it. */
export async function redeemPendingInvite({ email }: AuthUser): Promise<void> {
  const code = await consumePendingInvite()
  if (!code) return
  const init = {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify({ email, code }),
  }
  await timedFetch(`${apiBase()}/api/invite/redeem`, init, REQUEST_TIMEOUT_MS).catch(() => {})
}
