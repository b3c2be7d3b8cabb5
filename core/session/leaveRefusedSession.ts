import { type HeldIdentity, session } from "./session"

/**
 * Ends the session that the service has refused, and no later one. Tells whether the device is left without a
 * member: whoever has signed in meanwhile must not be sent to sign in, nor inherit what was under way.
 */
export async function leaveRefusedSession({ token }: HeldIdentity): Promise<boolean> {
  if (token) await session.signOutIfCurrent(token).catch(() => {})
  return session.getSnapshot().identity === null
}
