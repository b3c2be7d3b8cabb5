import type { SecureStore } from "@/platform/types"
import { createSerialQueue } from "../serialQueue"
import type { AuthUser } from "./records"
import { createSessionStore } from "./sessionStore"
import { type Identity, type PortalSignIn, requestEmailCode, requestIdentity } from "./signInRequests"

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
 * Knows who is signed in. Every identity operation advances the epoch and looks at it again after each wait, so
 * the latest operation decides, whatever an earlier one still waits for.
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
  let epoch = 0
  let starting: Promise<void> | undefined
  let deletion: (Identity & { epoch: number }) | undefined

  function publish(change: { isLoaded?: true; identity?: Identity | null }): void {
    const identityNumber = snapshot.identityNumber + ("identity" in change ? 1 : 0)
    snapshot = { ...snapshot, ...change, identityNumber }
    for (const listener of [...listeners]) listener()
  }

  /** Restores the session once per process; everybody who needs it before waits for the same run. */
  function start(): Promise<void> {
    starting ??= (async () => {
      const startEpoch = epoch
      const restored = await inWriteChain(store.restore)
      const isOvertaken = epoch !== startEpoch
      const identity = restored ? { token: restored.token, user: restored.user } : null
      publish(isOvertaken ? { isLoaded: true } : { isLoaded: true, identity })
    })()
    return starting
  }

  async function getToken(): Promise<string | null> {
    if (!snapshot.isLoaded && !snapshot.identity) await start()
    return snapshot.identity?.token ?? null
  }

  async function enter(request: () => Promise<Identity>): Promise<AuthUser> {
    const ownEpoch = ++epoch
    const identity = await request()
    await inWriteChain(async () => {
      if (epoch !== ownEpoch) throw new Error(SUPERSEDED_MESSAGE)
      await store.saveSignedIn(identity)
      if (epoch !== ownEpoch) {
        // Reported as failed, so it must not be there after a restart either.
        const held = snapshot.identity
        await (held ? store.saveSignedIn(held) : store.saveSignedOut())
        throw new Error(SUPERSEDED_MESSAGE)
      }
      publish({ identity })
    })
    transitions.signedIn(identity.user)
    return identity.user
  }

  const signIn = ({ email, code }: { email: string; code: string }) =>
    enter(() => requestIdentity(`${apiBase}/api/invite/redeem`, { email, code }, email))

  const signInRivuru = (body: PortalSignIn) =>
    enter(() => requestIdentity(`${apiBase}/api/auth/rivuru`, body))

  const sendEmailOTP = (email: string) => requestEmailCode(`${apiBase}/api/auth/rivuru`, email)

  async function endTokenAtService(token: string): Promise<void> {
    const controller = new AbortController()
    const timer = setTimeout(() => controller.abort(), SIGN_OUT_REQUEST_TIMEOUT_MS)
    try {
      await fetch(`${apiBase}/api/auth/logout`, {
        method: "POST",
        headers: { Authorization: `Bearer ${token}` },
        signal: controller.signal,
      })
    } catch {
      // The member leaves all the same.
    } finally {
      clearTimeout(timer)
    }
  }

  /** Signs out only while the given token is the current one; without a token, whoever is signed in. */
  async function signOutIfCurrent(token?: string): Promise<boolean> {
    if (!snapshot.isLoaded) await start()
    const leaving = snapshot.identity
    if (token !== undefined && token !== leaving?.token) return false
    const ownEpoch = ++epoch
    const isCurrent = () => epoch === ownEpoch && snapshot.identity === leaving
    return transitions.inPushQueue(async () => {
      if (!isCurrent()) return false
      if (leaving) await endTokenAtService(leaving.token)
      return inWriteChain(async () => {
        if (!isCurrent()) return false
        await store.saveSignedOut()
        if (!isCurrent()) return false
        publish({ identity: null })
        return true
      })
    })
  }

  async function signOut(): Promise<void> {
    await signOutIfCurrent()
  }

  /** Remembers who is about to be deleted, so that the end of the deletion can't hit anybody else. */
  function captureAccountDeletionIdentity(): { token: string; ownerUserId: string } | null {
    const { identity } = snapshot
    deletion = identity ? { ...identity, epoch } : undefined
    return identity ? { token: identity.token, ownerUserId: identity.user.id } : null
  }

  /** Ends the local session after the service accepted the deletion. */
  async function finalizeDeletedAccount(token: string, ownerUserId: string): Promise<DeletionOutcome> {
    const leaving = snapshot.identity
    const isCaptured =
      deletion?.token === token && deletion.user.id === ownerUserId && deletion.epoch === epoch
    if (!isCaptured || leaving?.token !== token || leaving.user.id !== ownerUserId) return NOT_MATCHED
    deletion = undefined
    const ownEpoch = ++epoch
    const isOwned = () => epoch === ownEpoch && snapshot.identity === leaving
    try {
      return await transitions.inPushQueue(async () => {
        if (!isOwned()) return NOT_MATCHED
        const durableLocalSignOut = await inWriteChain(async () => {
          if (!isOwned()) return false
          return store.saveSignedOut().then(() => true, store.erase)
        })
        if (!isOwned()) return NOT_MATCHED
        publish({ identity: null })
        return { identityMatched: true, durableLocalSignOut }
      })
    } catch {
      if (!isOwned()) return NOT_MATCHED
      publish({ identity: null })
      return { identityMatched: true, durableLocalSignOut: false }
    }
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
