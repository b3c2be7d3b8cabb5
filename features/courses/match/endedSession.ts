import { ApiError } from "@/core/api/errors"
import { type HeldIdentity, session } from "@/core/session/session"

export const isUnauthorized = (error: unknown): boolean =>
  error instanceof ApiError && error.statusCode === 401

/**
 * Ends the session that the service has refused, and no later one. Tells whether the device is left without a
 * member: whoever has signed in meanwhile must not be sent to sign in, nor inherit the task.
 */
export async function leaveRefusedSession({ token }: HeldIdentity): Promise<boolean> {
  if (token) await session.signOutIfCurrent(token).catch(() => {})
  return session.getSnapshot().identity === null
}
