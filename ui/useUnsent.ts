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
import { followForm, forgetRequest, keepForReload, unsentOf } from "@/core/writes/unsentForms"
import { useOwnPage } from "./useOwnPage"

/** What waits here for its member. */
function openingOf<Value>(about: string) {
  const identity = holdIdentity()
  // Nobody's words wait for a visitor, but for those of `useKeptUnsent`.
  const { values } = unsentOf(identity.userId)
  const hasWaited = identity.userId !== null && values.has(about)
  return { identity, hasWaited, waiting: values.get(about) as Value }
}

/**
 * `useState` for what a member writes or chooses in a form. The service may end their session at any time, and a browser
 * the page behind another app, and then all screens are built anew: the same member finds it here again. The write that
 * sends it says so in `unsentAs`.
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
  /** What the member finds again of words that they have left unsent. Without it, a form begins anew. */
  worthLeaving?: (value: Value) => Value | undefined,
): [Value, Dispatch<SetStateAction<Value>>] {
  const [{ identity, hasWaited, waiting }] = useState(() => openingOf<Value>(about))
  const [value, setValue] = useState(hasWaited ? waiting : initial)
  const [first] = useState(value)

  const valueToKeep = useEffectEvent(() => {
    if (worthKeeping) return worthKeeping(value)
    return hasWaited || value !== first ? value : undefined
  })
  const valueToLeave = useEffectEvent(() => worthLeaving?.(value))
  const giveUp = useEffectEvent(() => {
    if (hasWaited && value === waiting) setValue(initial)
  })
  const isLeft = worthLeaving !== undefined
  useEffect(
    () =>
      followForm({
        identity,
        about,
        valueToKeep: () => valueToKeep(),
        valueToLeave: isLeft ? () => valueToLeave() : undefined,
        giveUp: () => giveUp(),
      }),
    [identity, about, isLeft],
  )
  useEffect(keepForReload)

  const page = useOwnPage()
  const forgetWaiting = useEffectEvent(() =>
    // Right after signing in, the form may lie below the sign-in page, and close with it unseen.
    page.whenInFront(() => unsentOf(identity.userId).values.delete(about)),
  )
  useEffect(() => forgetWaiting(), [])

  // Emptied or closed, the form is done with what it has sent: whoever writes the same again means it.
  const isEmpty = value === ""
  useEffect(() => (isEmpty ? undefined : () => forgetRequest(identity, about)), [identity, about, isEmpty])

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
  const [{ values, requests }] = useState(() => {
    const { userId } = holdIdentity()
    const ofVisitor = unsentOf(null)
    if (userId === null) return ofVisitor
    const own = unsentOf(userId)
    const left = ofVisitor.values.get(about) as Value | undefined
    ofVisitor.values.delete(about)
    if (left !== undefined && isForMember(left)) own.values.set(about, left)
    return own
  })
  const read = () => (values.has(about) ? (values.get(about) as Value) : initial)
  function change(next: SetStateAction<Value>): void {
    // Works once the place has closed, too: an answer that comes then may empty the field for good.
    values.set(about, next instanceof Function ? next(read()) : next)
    if (values.get(about) === "") requests.delete(about)
    keepForReload()
    tell()
  }
  return [useSyncExternalStore(subscribe, read), change]
}
