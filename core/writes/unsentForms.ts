import { followView } from "@/platform/page"
import { type HeldIdentity, session } from "../session/session"
import { clearUnsentRecord, keepUnsentRecord, takeUnsentRecord, type Unsent } from "../stores/unsentRecord"

/**
 * By member: a form may keep its words once the next one is signed in. It lives in memory, and in a browser's
 * storage while the page is out of view. Drafts that are to outlast the app have stores of their own.
 */
const unsent = new Map<string | null, Unsent>()
const beforeReload = takeUnsentRecord()
if (beforeReload) unsent.set(beforeReload.ownerUserId, beforeReload)

export function unsentOf(userId: string | null): Unsent {
  const own = unsent.get(userId) ?? { values: new Map(), requests: new Map(), sent: new Set() }
  unsent.set(userId, own)
  return own
}

/** For work without a component; `useUnsent` under the same name finds it. */
export const keepUnsent = (userId: string, about: string, value: unknown): void =>
  void unsentOf(userId).values.set(about, value)

type OpenForm = {
  identity: HeldIdentity
  about: string
  /** Undefined where nothing is worth keeping. */
  valueToKeep: () => unknown
  /** What stays for the next opening, whether it was sent or not. Without it, only what was sent and hasn't arrived. */
  valueToLeave?: () => unknown
  /** Lets go of words that were given back to it. */
  giveUp: () => void
}

const openForms = new Set<OpenForm>()
let isInView = true

/** Whom a reload is to give their words back: also a member whose session the service has ended. */
function writerId(): string | undefined {
  const { identity, identityNumber, refusedUserId } = session.getSnapshot()
  if (identity) return identity.user.id
  return identityNumber === 0 ? beforeReload?.ownerUserId : refusedUserId
}

/**
 * Keeps what is being written while the page is out of view, since a browser may end it then and load it
 * anew. Repeated after every change: a message may arrive meanwhile, and its member sign out in another tab.
 */
export function keepForReload(): void {
  if (isInView) return
  const userId = writerId()
  if (userId === undefined) {
    clearUnsentRecord()
    return
  }
  const { values, requests } = unsentOf(userId)
  const kept = new Map(values)
  const forms = [...openForms].filter(({ identity }) => identity.userId === userId)
  for (const { about } of forms) kept.delete(about)
  for (const { about, valueToKeep } of forms) {
    const value = valueToKeep()
    if (value !== undefined) kept.set(about, value)
  }
  if (kept.size + requests.size > 0) keepUnsentRecord(userId, { values: kept, requests })
  else clearUnsentRecord()
}

followView((isNow) => {
  isInView = isNow
  if (isNow) clearUnsentRecord()
  else keepForReload()
})
session.subscribe(keepForReload)

/** What of a form waits for its next opening. */
function leftBy({ identity: { userId, isCurrent }, about, valueToKeep, valueToLeave }: OpenForm): unknown {
  // Its member's session has ended.
  if (!isCurrent()) return valueToKeep()
  if (valueToLeave) return valueToLeave()
  return unsentOf(userId).sent.has(about) ? valueToKeep() : undefined
}

/** Follows a form until it closes. */
export function followForm(form: OpenForm): () => void {
  openForms.add(form)
  return () => {
    const { identity, about } = form
    openForms.delete(form)
    const value = identity.userId === null ? undefined : leftBy(form)
    if (identity.userId !== null && value !== undefined) keepUnsent(identity.userId, about, value)
    keepForReload()
  }
}

/** From now on the same words are a new write, unless they still wait, since their form has closed unseen. */
export function forgetRequest({ userId, isCurrent }: HeldIdentity, about: string): void {
  const { values, requests, sent } = unsentOf(userId)
  if (!isCurrent() || values.has(about)) return
  requests.delete(about)
  sent.delete(about)
}

/** What is sent from a form waits for its member from now on, should they close it before it has arrived. */
export function holdSent(userId: string | null, about: string): void {
  for (const form of openForms)
    if (form.about === about && !form.valueToLeave) unsentOf(userId).sent.add(about)
}

/** What has arrived doesn't come back. A form that was opened anew meanwhile, by `isOpenedAnew`, lets go of it too. */
export function forgetSent(userId: string | null, about: string, isOpenedAnew: boolean): void {
  const { values, sent } = unsentOf(userId)
  if (!sent.delete(about)) return
  values.delete(about)
  if (isOpenedAnew) for (const form of openForms) if (form.about === about) form.giveUp()
}
