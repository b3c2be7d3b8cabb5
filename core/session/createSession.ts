import type { SecureStore } from "@/platform/types"
import { timedFetch } from "../api/timedFetch"
import { createSerialQueue } from "../serialQueue"
import type { AuthUser, Identity } from "./records"
import { createSessionStore } from "./sessionStore"
import { type PortalSignIn, requestEmailCode, requestIdentity } from "./signInRequests"

const SIGN_OUT_REQUEST_TIMEOUT_MS = 3_000
const SUPERSEDED_MESSAGE = "登录操作已被新的身份操作取代"

export type SessionSnapshot = {
  readonly isLoaded: boolean
  /** Who is signed in. A new object at every sign-in, so it also tells two sign-ins of one member apart. */
  readonly identity: Identity | null
  /** Advances with every change of `identity`, so that two signed-out spells differ too. */
  readonly identityNumber: number
}

/** What the rest of the app does when the identity changes. */
export type AccountTransitions = {
  /** Runs the work in turn with all push registrations, so that neither overtakes the other. */
  inPushQueue<Result>(work: () => Promise<Result>): Promise<Result>
  /** Removes what the device keeps for the member alone. */
  scrubPrivateRecords(): Promise<unknown>
  signedIn(user: AuthUser): void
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
  const listeners = new Set<() => void>()

  let snapshot: SessionSnapshot = { isLoaded: false, identity: null, identityNumber: 0 }
  let starting: Promise<Identity | null> | undefined
  /** Advanced by each sign-in and by the member's own sign-out; a sign-in under way fails once it has. */
  let epoch = 0
  let deletion: Identity | null = null

  function publish(identity: Identity | null): void {
    const identityNumber = snapshot.identityNumber + (identity === snapshot.identity ? 0 : 1)
    snapshot = { isLoaded: true, identity, identityNumber }
    for (const listener of [...listeners]) listener()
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

  async function enter(request: () => Promise<Identity>): Promise<AuthUser> {
    const ownEpoch = ++epoch
    const [identity] = await Promise.all([request(), start()])
    await inWriteChain(async () => {
      if (epoch !== ownEpoch) throw new Error(SUPERSEDED_MESSAGE)
      try {
        await store.saveSignedIn(identity)
        if (epoch !== ownEpoch) throw new Error(SUPERSEDED_MESSAGE)
      } catch (error) {
        // Reported as failed, so it must not be there after a restart either.
        await store.revertTo(snapshot.identity)
        throw error
      }
      publish(identity)
    })
    transitions.signedIn(identity.user)
    return identity.user
  }

  const signIn = ({ email, code }: { email: string; code: string }) =>
    enter(() => requestIdentity(`${apiBase}/api/invite/redeem`, { email, code }, email))

  const signInRivuru = (body: PortalSignIn) =>
    enter(() => requestIdentity(`${apiBase}/api/auth/rivuru`, body))

  const sendEmailOTP = (email: string) => requestEmailCode(`${apiBase}/api/auth/rivuru`, email)

  /** The member leaves whatever becomes of the request. */
  const endTokenAtService = (token: string) =>
    timedFetch(
      `${apiBase}/api/auth/logout`,
      { method: "POST", headers: { Authorization: `Bearer ${token}` } },
      SIGN_OUT_REQUEST_TIMEOUT_MS,
    ).catch(() => {})

  /**
   * Signs out only while the given token is the current one. Without a token it is the member's own wish: it
   * ends whoever is signed in, and any sign-in under way.
   */
  async function signOutIfCurrent(token?: string): Promise<boolean> {
    if (token === undefined) epoch++
    const leaving = snapshot.isLoaded ? snapshot.identity : await start()
    if (token !== undefined && token !== leaving?.token) return false
    return transitions.inPushQueue(async () => {
      if (snapshot.identity !== leaving) return false
      if (leaving) await endTokenAtService(leaving.token)
      return inWriteChain(async () => {
        if (snapshot.identity !== leaving) return false
        await store.saveSignedOut()
        publish(null)
        return true
      })
    })
  }

  async function signOut(): Promise<void> {
    await signOutIfCurrent()
  }

  /** Remembers who is about to be deleted, so that the end of the deletion can't hit anybody else. */
  function captureAccountDeletionIdentity(): { token: string; ownerUserId: string } | null {
    deletion = snapshot.identity
    return deletion && { token: deletion.token, ownerUserId: deletion.user.id }
  }

  /** Ends the local session after the service accepted the deletion. */
  async function finalizeDeletedAccount(token: string, ownerUserId: string): Promise<DeletionOutcome> {
    const leaving = snapshot.identity
    const isCaptured = leaving?.token === token && leaving.user.id === ownerUserId && leaving === deletion
    if (!isCaptured) return NOT_MATCHED
    deletion = null
    return transitions.inPushQueue(() =>
      inWriteChain(async () => {
        // A sign-out may have come first: still nobody else's device.
        const isTakenOver = snapshot.identity !== null && snapshot.identity !== leaving
        if (isTakenOver) return NOT_MATCHED
        const durableLocalSignOut = await store.saveSignedOut().then(() => true, store.erase)
        publish(null)
        return { identityMatched: true, durableLocalSignOut }
      }),
    )
  }

  return {
    getSnapshot: () => snapshot,
    subscribe(listener: () => void): () => void {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    start,
    getToken,
    signIn,
    signInRivuru,
    sendEmailOTP,
    signOut,
    captureAccountDeletionIdentity,
    finalizeDeletedAccount,
    signOutIfCurrent,
  }
}
