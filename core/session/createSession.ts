import type { SecureStore } from "@/platform/types"
import { WordedError } from "../api/errors"
import { passOver, withinTime } from "../api/timedFetch"
import { createListeners } from "../listeners"
import { createSerialQueue } from "../serialQueue"
import { captureError } from "../telemetry/hooks"
import type { AuthUser, Identity } from "./records"
import { createSessionStore } from "./sessionStore"
import { type PortalSignIn, requestEmailCode, requestIdentity } from "./signInRequests"

const SIGN_OUT_REQUESTS_TIMEOUT_MS = 3_000
const SUPERSEDED = [
  "登录操作已被新的身份操作取代",
  "Another sign-in or sign-out has come in between",
] as const

type SessionSnapshot = {
  readonly isLoaded: boolean
  /** Who is signed in. A new object at every sign-in, so it also tells two sign-ins of one member apart. */
  readonly identity: Identity | null
  /** Advances with every change of `identity`, so that two signed-out spells differ too. */
  readonly identityNumber: number
  /** Whose session the service has ended, while nobody is signed in; not after a sign-out of their own. */
  readonly refusedUserId?: string
}

/** What the rest of the app does when the identity changes. */
export type AccountTransitions = {
  /** Runs the work in turn with all push registrations, so that neither overtakes the other. */
  inPushQueue<Result>(work: () => Promise<Result>): Promise<Result>
  /** Removes what the device keeps for the member alone. */
  scrubPrivateRecords(): Promise<unknown>
  /** Ends what runs for anybody else than this member, before they take over; null when nobody does. */
  makeWayFor(userId: string | null): void
  /** Has the service send no more notices to this device for a member who is signing out. */
  revokeNotices(leaving: { token: string; ownerUserId: string }, signal: AbortSignal): Promise<void>
  /** Forgets the notices of a member whose account is gone. */
  forgetNotices(userId: string): void
  signedIn(user: AuthUser): void
  /** After signing in by other means than an invite code. */
  redeemPendingInvite(identity: Identity): void
}

/** Catches what a step throws: nothing that follows a change of identity may keep it from happening. */
function attempt(step: () => void): void {
  try {
    step()
  } catch (error) {
    captureError(error)
  }
}

export type DeletionOutcome = { identityMatched: boolean; durableLocalSignOut: boolean }

const NOT_MATCHED: DeletionOutcome = { identityMatched: false, durableLocalSignOut: false }

export type Session = ReturnType<typeof createSession>

/**
 * Knows who is signed in. `identity` changes only inside the write chain, together with the device's records,
 * so the two agree whenever the chain rests. An operation that ends a session holds that session's identity
 * and does nothing once another one has taken its place.
 */
export function createSession(deps: {
  secureStore: SecureStore
  apiBase: string
  now: () => number
  transitions: AccountTransitions
}) {
  const { secureStore, apiBase, now, transitions } = deps
  const store = createSessionStore({
    secureStore,
    now,
    scrubPrivateRecords: transitions.scrubPrivateRecords,
  })
  const inWriteChain = createSerialQueue()
  const changes = createListeners()

  let snapshot: SessionSnapshot = { isLoaded: false, identity: null, identityNumber: 0 }
  let starting: Promise<Identity | null> | undefined
  /** Advanced by each sign-in and by the member's own sign-out; a sign-in under way fails once it has. */
  let epoch = 0
  let signOutUnderWay: { leaving: Identity | null; done: Promise<boolean> } | undefined
  let deletion: { identity: Identity; identityNumber: number } | null = null

  function publish(identity: Identity | null, refusedUserId?: string): void {
    const identityNumber = snapshot.identityNumber + (identity === snapshot.identity ? 0 : 1)
    snapshot = { isLoaded: true, identity, identityNumber, refusedUserId }
    changes.tell()
  }

  /** Restores the session once per process; everybody who needs it before waits for the same run. */
  function start(): Promise<Identity | null> {
    starting ??= inWriteChain(async () => {
      const restored = await store.restore()
      publish(restored)
      return restored
    })
    return starting
  }

  async function getToken(): Promise<string | null> {
    await start()
    return snapshot.identity?.token ?? null
  }

  async function enter(request: () => Promise<Identity>): Promise<Identity> {
    const ownEpoch = ++epoch
    const [identity] = await Promise.all([request(), start()])
    await inWriteChain(async () => {
      if (epoch !== ownEpoch) throw new WordedError(...SUPERSEDED)
      try {
        await store.saveSignedIn(identity)
        if (epoch !== ownEpoch) throw new WordedError(...SUPERSEDED)
      } catch (error) {
        // The sign-in is reported as failed, so it must not be there after a restart either.
        await store.revertTo(snapshot.identity)
        throw error
      }
      attempt(() => transitions.makeWayFor(identity.user.id))
      publish(identity)
    })
    attempt(() => transitions.signedIn(identity.user))
    return identity
  }

  async function signIn({ email, code }: { email: string; code: string }): Promise<AuthUser> {
    const { user } = await enter(() =>
      requestIdentity(`${apiBase}/api/invite/redeem`, { email, code }, email),
    )
    return user
  }

  async function signInRivuru(body: PortalSignIn): Promise<AuthUser> {
    const identity = await enter(() => requestIdentity(`${apiBase}/api/auth/rivuru`, body))
    attempt(() => transitions.redeemPendingInvite(identity))
    return identity.user
  }

  const sendEmailOTP = (email: string) => requestEmailCode(`${apiBase}/api/auth/rivuru`, email)

  /** Tells the service of the sign-out. Whatever becomes of these requests, the member is signed out here. */
  const leaveService = ({ token, user }: Identity) =>
    withinTime(SIGN_OUT_REQUESTS_TIMEOUT_MS, async (signal) => {
      await transitions.revokeNotices({ token, ownerUserId: user.id }, signal).catch(() => {})
      if (signal.aborted) return
      const headers = { Authorization: `Bearer ${token}` }
      passOver(await fetch(`${apiBase}/api/auth/logout`, { method: "POST", headers, signal }))
    }).catch(() => {})

  /** `isWished` tells whether the member has asked for it by the time that they are signed out. */
  const leave = (leaving: Identity | null, isWished: () => boolean) =>
    transitions.inPushQueue(async () => {
      if (snapshot.identity !== leaving) return false
      if (leaving) await leaveService(leaving)
      return inWriteChain(async () => {
        if (snapshot.identity !== leaving) return false
        await store.saveSignedOut()
        publish(null, isWished() ? undefined : leaving?.user.id)
        return true
      })
    })

  /**
   * Signs out only while the given token is the current one. Without a token it is the member's own wish: it
   * ends whoever is signed in, and any sign-in under way.
   */
  async function signOutIfCurrent(token?: string): Promise<boolean> {
    if (token === undefined) epoch++
    const leaving = snapshot.isLoaded ? snapshot.identity : await start()
    if (token !== undefined && token !== leaving?.token) return false
    if (signOutUnderWay?.leaving === leaving) return signOutUnderWay.done
    attempt(() => transitions.makeWayFor(null))
    const ownEpoch = epoch
    const done = leave(leaving, () => token === undefined || epoch !== ownEpoch).finally(() => {
      if (signOutUnderWay?.done === done) signOutUnderWay = undefined
    })
    signOutUnderWay = { leaving, done }
    return done
  }

  async function signOut(): Promise<void> {
    await signOutIfCurrent()
  }

  /**
   * Takes over whom another tab has signed in or out. It writes nothing: the records are that tab's, and a tab that
   * stayed with the former member would end the next one's session together with its own. Out of view it only lets
   * go of the former member: what waits for the next one is to open where they sign in.
   */
  async function followStore(isInView: boolean): Promise<void> {
    await start()
    await inWriteChain(async () => {
      const stored = await store.readIdentity()
      if (stored?.token === snapshot.identity?.token) return
      const next = isInView ? stored : null
      attempt(() => transitions.makeWayFor(next?.user.id ?? null))
      publish(next)
    })
  }

  /** Remembers who is about to be deleted, so that the end of the deletion can't hit anybody else. */
  function captureAccountDeletionIdentity(): { token: string; ownerUserId: string } | null {
    const { identity, identityNumber } = snapshot
    deletion = identity && { identity, identityNumber }
    return identity && { token: identity.token, ownerUserId: identity.user.id }
  }

  /** Ends the local session after the service accepted the deletion. */
  async function finalizeDeletedAccount(token: string, ownerUserId: string): Promise<DeletionOutcome> {
    const captured = deletion
    if (captured?.identity.token !== token || captured.identity.user.id !== ownerUserId) return NOT_MATCHED
    // Also when their session has ended meanwhile, say by a refusal, and nobody has signed in since.
    const isStillTheirs = () =>
      snapshot.identityNumber === captured.identityNumber + (snapshot.identity ? 0 : 1)
    if (!isStillTheirs()) return NOT_MATCHED
    deletion = null
    attempt(() => transitions.makeWayFor(null))
    return transitions.inPushQueue(() =>
      inWriteChain(async () => {
        if (!isStillTheirs()) return NOT_MATCHED
        const durableLocalSignOut = await store.saveSignedOut().then(() => true, store.erase)
        publish(null)
        attempt(() => transitions.forgetNotices(ownerUserId))
        return { identityMatched: true, durableLocalSignOut }
      }),
    )
  }

  return {
    getSnapshot: () => snapshot,
    subscribe: changes.subscribe,
    start,
    getToken,
    signIn,
    signInRivuru,
    sendEmailOTP,
    signOut,
    captureAccountDeletionIdentity,
    finalizeDeletedAccount,
    signOutIfCurrent,
    followStore,
  }
}
