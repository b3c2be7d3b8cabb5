import type { SecureStore } from "@/platform/types"
import { WordedError } from "../api/errors"
import { SECURE_KEYS } from "../stores/keys"
import { type Identity, readAuthUser, readSignedIn, readSignedOut } from "./records"

export const SESSION_KEY = SECURE_KEYS.session
export const SESSION_TOKEN_KEY = SECURE_KEYS.sessionToken
const SESSION_USER_KEY = SECURE_KEYS.sessionUser

const SAVE_FAILED = [
  "无法安全保存登录状态 · 请重试",
  "Your session could not be stored safely · try again",
] as const
const SIGN_OUT_FAILED = [
  "无法安全退出登录 · 请重试",
  "You could not be signed out safely · try again",
] as const

/** The session's records on the device. Whatever can't be read back or trusted ends as signed out. */
export function createSessionStore(deps: {
  secureStore: SecureStore
  now: () => number
  /** Removes what else the device keeps for the member alone. */
  scrubPrivateRecords: () => Promise<unknown>
}) {
  const { secureStore, now, scrubPrivateRecords } = deps

  async function scrubMirrors(): Promise<void> {
    await Promise.allSettled([
      secureStore.deleteItemAsync(SESSION_TOKEN_KEY),
      secureStore.deleteItemAsync(SESSION_USER_KEY),
      scrubPrivateRecords(),
    ])
  }

  async function saveSignedOut(): Promise<void> {
    const marker = { v: 2, state: "signed-out", signedOutAt: now() }
    await secureStore.setItemAsync(SESSION_KEY, JSON.stringify(marker))
    if (!readSignedOut(await secureStore.getItemAsync(SESSION_KEY))) throw new WordedError(...SIGN_OUT_FAILED)
    await scrubMirrors()
  }

  /** Deletes every trace when the signed-out marker can't be written; tells whether none is left. */
  async function erase(): Promise<boolean> {
    const keys = [SESSION_KEY, SESSION_TOKEN_KEY, SESSION_USER_KEY]
    await Promise.allSettled([...keys.map((key) => secureStore.deleteItemAsync(key)), scrubPrivateRecords()])
    const left = await Promise.allSettled(keys.map((key) => secureStore.getItemAsync(key)))
    return left.every((read) => read.status === "fulfilled" && read.value === null)
  }

  const failClosed = () => saveSignedOut().catch(erase)

  async function saveMirrors({ token, user }: Identity): Promise<void> {
    await secureStore.setItemAsync(SESSION_TOKEN_KEY, token)
    await secureStore.setItemAsync(SESSION_USER_KEY, JSON.stringify(user))
  }

  async function saveSignedIn({ token, user }: Identity): Promise<void> {
    try {
      await secureStore.setItemAsync(SESSION_KEY, JSON.stringify({ v: 2, token, user }))
      await saveMirrors({ token, user })
    } catch {
      await failClosed()
      throw new WordedError(...SAVE_FAILED)
    }
  }

  /** Takes back a sign-in that was written too early: the device holds what memory holds. */
  async function revertTo(held: Identity | null): Promise<void> {
    await (held ? saveSignedIn(held).catch(() => {}) : failClosed())
  }

  /** Builds the session from the two mirrors that earlier versions of the app kept. */
  async function restoreFromMirrors(): Promise<Identity | null> {
    const read = (key: string) => secureStore.getItemAsync(key).catch(() => null)
    const [token, userText] = await Promise.all([read(SESSION_TOKEN_KEY), read(SESSION_USER_KEY)])
    const user = readAuthUser(userText)
    if (token && user) {
      return saveSignedIn({ token, user }).then(
        () => ({ token, user }),
        () => null,
      )
    }
    if (token !== null || userText !== null) await failClosed()
    return null
  }

  /** Who the device's record names at present, just as it stands. */
  async function readIdentity(): Promise<Identity | null> {
    const envelope = readSignedIn(await secureStore.getItemAsync(SESSION_KEY))
    return envelope ? { token: envelope.token, user: envelope.user } : null
  }

  /** Who was signed in when the app ended. Never fails. */
  async function restore(): Promise<Identity | null> {
    let text: string | null
    try {
      text = await secureStore.getItemAsync(SESSION_KEY)
    } catch {
      return null // Perhaps readable at the next start: leave everything as it is.
    }
    if (text === null) return restoreFromMirrors()
    if (readSignedOut(text)) {
      await scrubMirrors()
      return null
    }
    try {
      const envelope = readSignedIn(text)
      if (!envelope) throw new Error("Damaged session")
      await saveMirrors(envelope)
      return { token: envelope.token, user: envelope.user }
    } catch {
      await failClosed()
      return null
    }
  }

  return { restore, readIdentity, saveSignedIn, saveSignedOut, revertTo, erase }
}

/** Reads the token without waiting for the session to load; an unreadable store counts as signed out. */
export const readStoredToken = (secureStore: SecureStore): Promise<string | null> =>
  secureStore.getItemAsync(SESSION_TOKEN_KEY).catch(() => null)
