import { secureStore, watchOtherTabs } from "@/platform/secureStore"
import { apiBase } from "../api/origin"
import { chatTranscript } from "../chat/transcript"
import { stopNearMissForAccountTransition } from "../nearMiss/nearMissRun"
import { forgetPushRegistrations, revokePushRegistrations } from "../push/leavePushServices"
import { enqueuePushRegistration } from "../push/pushQueue"
import { identifyUser } from "../telemetry/hooks"
import { createSession } from "./createSession"
import { redeemPendingInvite } from "./redeemPendingInvite"
import { SESSION_KEY } from "./sessionStore"

/** The app's one session. Its functions keep their identity for the life of the process. */
export const session = createSession({
  secureStore,
  apiBase: apiBase(),
  now: Date.now,
  transitions: {
    inPushQueue: enqueuePushRegistration,
    scrubPrivateRecords: () => chatTranscript.clear(),
    makeWayFor: stopNearMissForAccountTransition,
    revokeNotices: revokePushRegistrations,
    forgetNotices: forgetPushRegistrations,
    signedIn: ({ id, name, email, school }) => identifyUser(id, { name, email, school }),
    redeemPendingInvite,
  },
})

watchOtherTabs(SESSION_KEY, session.followStore)

export type HeldIdentity = {
  userId: string | null
  token: string | null
  /** False as soon as somebody else is signed in, or nobody, or the same member anew. */
  isCurrent(): boolean
}

/**
 * Remembers who is signed in at the start of some work. Whatever waits (a reply, an upload, a timer) asks
 * `isCurrent` after each wait and ends without a word once it no longer holds.
 */
export function holdIdentity(): HeldIdentity {
  const { identity, identityNumber } = session.getSnapshot()
  return {
    userId: identity?.user.id ?? null,
    token: identity?.token ?? null,
    isCurrent: () => session.getSnapshot().identityNumber === identityNumber,
  }
}
