import {
  type Dispatch,
  type SetStateAction,
  useEffect,
  useEffectEvent,
  useState,
  useSyncExternalStore,
} from "react"
import { createListeners } from "@/core/listeners"
import { holdIdentity } from "@/core/session/session"
import { useOwnPage } from "./useOwnPage"

/**
 * What each member was writing, by what it is about: a form may keep its words once the next member is signed in. In
 * memory alone: a draft that is to outlast the app has a store.
 */
const unsent = new Map<string | null, Map<string, unknown>>()

function valuesOf(userId: string | null): Map<string, unknown> {
  const values = unsent.get(userId) ?? new Map<string, unknown>()
  unsent.set(userId, values)
  return values
}

/** For work without a component; `useUnsent` under the same name finds it. */
export const keepUnsent = (userId: string, about: string, value: unknown): void =>
  void valuesOf(userId).set(about, value)

/**
 * `useState` for what a member writes or chooses in a form. The service may end their session at any time, and then all
 * screens are built anew: the same member finds it here again after signing in.
 */
export function useUnsent<Value>(
  /** Unique in the app, with the id of whatever the form is about. */
  about: string,
  initial: Value | (() => Value),
  /**
   * Takes out what must go with the form, such as an ID number; undefined where nothing is worth keeping. Without it, all
   * that the member has changed is kept.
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

  const keep = useEffectEvent(() => {
    if (identity.userId === null || identity.isCurrent()) return
    const changed = kept || value !== first ? value : undefined
    const own = worthKeeping ? worthKeeping(value) : changed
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

  return [value, setValue]
}

/** For a field whose first words may be gone from where they came: they are worth keeping although nobody changed them. */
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
    // Also from an answer that comes once the place has closed: what it has taken must not come back.
    values.set(about, next instanceof Function ? next(read()) : next)
    tell()
  }
  return [useSyncExternalStore(subscribe, read), change]
}
