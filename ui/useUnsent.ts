import { useEffect, useEffectEvent, useState, useSyncExternalStore } from "react"
import { holdIdentity } from "@/core/session/session"
import type { Keepable } from "@/core/stores/unsentRecord"
import { type FormRules, type UnsentForm, unsentForm } from "@/core/writes/unsentForms"
import { useOwnPage } from "./useOwnPage"

/**
 * What a member writes and chooses in a form, as one record, and the form itself, which its write takes as `form`. The
 * service may end their session at any time, and a browser the page behind another app, and then all screens are built
 * anew: the same member finds it here again.
 */
export function useUnsent<Value extends Keepable<Value>>(
  /** Unique in the app, with the id of whatever the form is about. */
  name: string,
  initial: Value | (() => Value),
  rules: FormRules<NoInfer<Value>> = {},
): [Value, UnsentForm<Value>] {
  function begin() {
    const identity = holdIdentity()
    const form = unsentForm<Value>(identity.userId, name)
    const { isForMember } = rules
    const ofVisitor = isForMember && identity.userId ? unsentForm<Value>(null, name).take() : undefined
    if (ofVisitor !== undefined && isForMember?.(ofVisitor)) form.leave(ofVisitor)
    form.begin(initial)
    return { name, identity, form }
  }
  const [begun, setBegun] = useState(begin)
  let opening = begun
  if (begun.name !== name) {
    opening = begin()
    setBegun(opening)
  }
  const { identity, form } = opening
  const value = useSyncExternalStore(form.subscribe, form.get)
  useEffect(() => form.follow(rules))

  const page = useOwnPage()
  // Right after signing in, the form may lie below the sign-in page, and close with it unseen.
  const see = useEffectEvent(() => page.whenInFront(form.see))
  useEffect(() => {
    const close = form.open(identity)
    see()
    return close
  }, [form, identity])

  return [value, form]
}
