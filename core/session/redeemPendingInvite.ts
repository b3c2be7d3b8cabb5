import { REQUEST_TIMEOUT_MS } from "../api/fetchWithRetry"
import { apiBase } from "../api/origin"
import { passOver, timedFetch } from "../api/timedFetch"
import { consumePendingInvite } from "../stores/pendingInvites"
import type { Identity } from "./records"

/**
 * Redeems the invite code of a link that the member has opened before signing in. Nobody waits for it. The token proves
 * who was invited: an address alone could be anybody's.
 */
export async function redeemPendingInvite({ token, user: { email } }: Identity): Promise<void> {
  const code = await consumePendingInvite()
  if (!code) return
  const init = {
    method: "POST",
    headers: { "Content-Type": "application/json", Authorization: `Bearer ${token}` },
    body: JSON.stringify({ email, code }),
  }
  await timedFetch(`${apiBase()}/api/invite/redeem`, init, REQUEST_TIMEOUT_MS)
    .then(passOver)
    .catch(() => {})
}
