import {
  type Dispatch,
  type SetStateAction,
  useEffect,
  useEffectEvent,
  useState,
  useSyncExternalStore,
} from "react"
import { createListeners } from "@/core/listeners"
import { type HeldIdentity, holdIdentity, session } from "@/core/session/session"
import { clearUnsentRecord, keepUnsentRecord, takeUnsentRecord } from "@/core/stores/unsentRecord"
import { followView } from "@/platform/page"
import { useOwnPage } from "./useOwnPage"

/**
 * What each member was writing, by what it is about: a form may keep its words once the next member is signed
 * in. It lives in memory, and in a browser's storage while the page is out of view. Drafts that are to
 * outlast the app have stores of their own.
 */
const unsent = new Map<string | null, Map<string, unknown>>()
const beforeReload = takeUnsentRecord()
if (beforeReload) unsent.set(beforeReload.ownerUserId, beforeReload.values)

function valuesOf(userId: string | null): Map<string, unknown> {
  const values = unsent.get(userId) ?? new Map<string, unknown>()
  unsent.set(userId, values)
  return values
}

type OpenForm = { identity: HeldIdentity; about: string; worth: () => unknown }

const openForms = new Set<OpenForm>()
let isInView = true

/**
 * Keeps what is being written while the page is out of view, since a browser may end it then and load it
 * anew. Repeated after every change: a message may arrive meanwhile, and its member sign out in another tab.
 */
function keepForReload(): void {
  if (isInView) return
  const { userId } = holdIdentity()
  if (userId === null) {
    clearUnsentRecord()
    return
  }
  const values = new Map(valuesOf(userId))
  const forms = [...openForms].filter(({ identity }) => identity.isCurrent())
  for (const { about } of forms) values.delete(about)
  for (const { about, worth } of forms) {
    const value = worth()
    if (value !== undefined) values.set(about, value)
  }
  if (values.size > 0) keepUnsentRecord(userId, values)
  else clearUnsentRecord()
}

followView((isNow) => {
  isInView = isNow
  if (isNow) clearUnsentRecord()
  else keepForReload()
})
session.subscribe(keepForReload)

/** For work without a component; `useUnsent` under the same name finds it. */
export const keepUnsent = (userId: string, about: string, value: unknown): void =>
  void valuesOf(userId).set(about, value)

/**
 * `useState` for what a member writes or chooses in a form. The service may end their session at any time, and a browser
 * the page behind another app, and then all screens are built anew: the same member finds it here again.
 */
export function useUnsent<Value>(
  /** Unique in the app, with the id of whatever the form is about. */
  about: string,
  initial: Value | (() => Value),
  /**
   * Takes out what must go with the form, such as an ID number; undefined where nothing is worth keeping. Without it, all
   * that the member has changed is kept. A form that stays open with what it has sent keeps nothing from then on.
   */
  worthKeeping?: (value: Value) => Value | undefined,
): [Value, Dispatch<SetStateAction<Value>>] {
  const [{ identity, kept }] = useState(() => {
    const held = holdIdentity()
    const values = held.userId === null ? undefined : valuesOf(held.userId)
    return { identity: held, kept: values?.has(about) ? { value: values.get(about) as Value } : undefined }
  })
  const [value, setValue] = useState(kept ? kept.value : initial)
  const [first] = useState(value)

  const worth = useEffectEvent(() => {
    const changed = kept || value !== first ? value : undefined
    return worthKeeping ? worthKeeping(value) : changed
  })
  const keep = useEffectEvent(() => {
    if (identity.userId === null || identity.isCurrent()) return
    const own = worth()
    if (own !== undefined) keepUnsent(identity.userId, about, own)
  })
  const page = useOwnPage()
  const take = useEffectEvent(() => {
    const { userId } = identity
    // Right after signing in, the form may lie below the sign-in page, and close with it unseen.
    if (userId !== null) page.whenInFront(() => valuesOf(userId).delete(about))
  })
  useEffect(() => {
    take()
    return () => keep()
  }, [])
  useEffect(() => {
    const form = { identity, about, worth: () => worth() }
    openForms.add(form)
    return () => {
      openForms.delete(form)
      keepForReload()
    }
  }, [identity, about])
  useEffect(keepForReload)

  return [value, setValue]
}

/** Keeps a field's first words, unchanged too, since they may be gone from where they came. */
export const anyWords = (text: string): string | undefined => text || undefined

const { subscribe, tell } = createListeners()

/** The same for a place that can close by itself while the member writes: they find the value there again in any case. */
export function useKeptUnsent<Value>(
  about: string,
  initial: Value,
  /** Whether what a visitor has left here goes to whoever signs in. */
  isForMember: (ofVisitor: Value) => boolean = () => false,
): [Value, Dispatch<SetStateAction<Value>>] {
  const [values] = useState(() => {
    const { userId } = holdIdentity()
    const ofVisitor = valuesOf(null)
    if (userId === null) return ofVisitor
    const own = valuesOf(userId)
    const left = ofVisitor.get(about) as Value | undefined
    ofVisitor.delete(about)
    if (left !== undefined && isForMember(left)) own.set(about, left)
    return own
  })
  const read = () => (values.has(about) ? (values.get(about) as Value) : initial)
  function change(next: SetStateAction<Value>): void {
    // Works once the place has closed, too: an answer that comes then may empty the field for good.
    values.set(about, next instanceof Function ? next(read()) : next)
    keepForReload()
    tell()
  }
  return [useSyncExternalStore(subscribe, read), change]
}
