import { followView } from "@/platform/page"
import { isRecord } from "../json"
import { createListeners } from "../listeners"
import { type HeldIdentity, session } from "../session/session"
import { clearUnsentRecord, type KeptForm, keepUnsentRecord, takeUnsentRecord } from "../stores/unsentRecord"
import { type RememberedRequests, rememberRequest, requestKeyFrom } from "./clientRequestId"
import { createWriteState, type WriteState } from "./writeState"

export type FormRules<Value> = {
  /**
   * What of the form waits for its member after a reload, the end of their session, or a close before it has arrived.
   * Takes out what must go with the form, such as an ID number. Undefined for an empty form: its choices and its request
   * go, too. Without it, all is kept that the member has changed.
   */
  keeps?: (value: Value) => Value | undefined
  /** What the next visit finds of what was never sent. Without it, a form begins anew. */
  leaves?: (value: Value) => Value | undefined
  /**
   * What stands in a form after a write from an earlier opening has arrived. Without it, the form begins anew, unless the
   * member has written on.
   */
  leftOver?: (value: Value, sent: Value) => Value
  /** Whether what a visitor has left goes to whoever signs in. */
  isForMember?: (ofVisitor: Value) => boolean
}

/** For a form that can close by itself while the member writes: they find it as it was. */
export const LASTING = { leaves: <Value>(value: Value) => value }

/** Whether at most a tick has changed: that alone is nothing to be sent once more. */
const hasSameWords = (one: unknown, other: unknown): boolean =>
  one === other ||
  (isRecord(one) &&
    isRecord(other) &&
    Object.entries(one).every(([field, value]) => typeof value === "boolean" || value === other[field]))

/** One form of one member: what they have entered, the requests that were to send it, and the writes that are at it. */
export type UnsentForm<Value> = ReturnType<typeof createForm<Value>>

function createForm<Value>(userId: string | null, { value: found, requests: sentBefore }: KeptForm) {
  const { subscribe, tell } = createListeners()
  const requests: RememberedRequests = new Map(sentBefore.map((request) => [request.key, request]))
  const states = new Map<string, WriteState<never>>()
  let rules: FormRules<Value> = {}
  let value = found as Value
  let initial: Value
  /** What the last write took along. */
  let sent: Value
  /** "sent" also where it was in vain; "arrived" until something is changed. */
  let progress: "typed" | "sent" | "arrived" = "typed"
  /** It was left for the next opening, which the member hasn't seen yet. */
  let isWaiting = found !== undefined
  let wasEmpty = true
  let openings = 0

  function kept(): Value | undefined {
    if (progress === "arrived") return undefined
    if (rules.keeps) return rules.keeps(value)
    return (value === initial && progress === "typed") || value === "" ? undefined : value
  }

  function lasting(): Value | undefined {
    const words = rules.leaves?.(value)
    return words === initial ? undefined : words
  }

  /** What waits for the next opening. Nobody's words wait for a visitor, unless the form says so. */
  function left(identity: HeldIdentity): Value | undefined {
    if (isWaiting) return value
    if (userId !== null && !identity.isCurrent()) return kept()
    if (rules.leaves) return progress === "arrived" ? undefined : lasting()
    return userId !== null && progress === "sent" ? kept() : undefined
  }

  const waiting = () => (openings > 0 ? kept() : isWaiting ? value : undefined)

  function set(next: Value | ((now: Value) => Value)): void {
    value = next instanceof Function ? next(value) : next
    if (progress === "arrived") progress = "typed"
    // An answer may come once the form has closed.
    isWaiting = openings === 0 && lasting() !== undefined
    keepForReload()
    tell()
  }

  return {
    subscribe,
    get: () => value,
    set,
    /** Some fields of a record. */
    change: (part: Partial<Value>): void => set((now) => ({ ...now, ...part })),
    /** Empties a form that has arrived, unless the member has written on. */
    clearSent: (emptied = initial): void => void (value === sent && set(emptied)),
    /** The same after a write whose own component is gone. */
    letGo(): void {
      const wasWaiting = isWaiting
      if (rules.leftOver) set(rules.leftOver(value, sent))
      else if (value === sent) set(initial)
      else return
      isWaiting = wasWaiting
    },
    /** Says in the form itself what has come of it. */
    conclude(outcome: Partial<Value>): void {
      set((now) => ({ ...now, ...outcome }))
      progress = "arrived"
    },
    /** The member wants none of it. */
    discard(): void {
      requests.clear()
      progress = "typed"
      set(initial)
    },
    /** For work without a component: the next opening finds it. */
    leave(words: Value): void {
      value = words
      isWaiting = true
      keepForReload()
    },
    /** What the next opening would find, which then finds nothing. */
    take(): Value | undefined {
      const words = waiting()
      value = initial
      isWaiting = false
      keepForReload()
      return words
    },

    /** Before the form is drawn for the first time. */
    begin(first: Value | (() => Value)): void {
      // It may still be on screen for the moment in which its page closes.
      if (openings > 0 && progress !== "arrived") return
      initial = first instanceof Function ? first() : first
      wasEmpty = true
      for (const state of states.values()) state.clearFailure()
      // A text that an earlier version of the app has kept may be a record by now.
      if (isWaiting && (typeof value === typeof initial || initial == null)) return
      value = initial
      if (progress === "arrived") progress = "typed"
    },
    /** Once it is drawn. Returns what closes it. */
    open(identity: HeldIdentity): () => void {
      openings += 1
      return () => {
        openings -= 1
        if (openings > 0) return
        const words = left(identity)
        isWaiting = words !== undefined
        const isAsSent = value === sent
        value = words ?? initial
        if (isAsSent) sent = value
        if (!isWaiting && progress !== "sent") requests.clear()
        keepForReload()
      }
    },
    isOpen: () => openings > 0,
    see(): void {
      if (openings > 0) isWaiting = false
    },
    /** After every change of the form, or of what its rules go by. */
    follow(latest: FormRules<Value>): void {
      rules = latest
      const isEmpty = kept() === undefined
      // Whoever empties a form, and writes the same again, means it.
      if (isEmpty && !wasEmpty && progress !== "arrived") {
        progress = "typed"
        requests.clear()
      }
      wasEmpty = isEmpty
      keepForReload()
    },
    kept: (): KeptForm => ({
      value: waiting(),
      requests: [...requests.values()],
    }),

    /** Of one of its writes, so that a form that is opened again knows what is on its way. */
    writeState<Input>(name = ""): WriteState<Input> {
      const state = (states.get(name) as WriteState<Input> | undefined) ?? createWriteState<Input>()
      states.set(name, state as WriteState<never>)
      return state
    },
    requests,
    request: (parts: readonly string[], lastsMs?: number) =>
      rememberRequest(requests, requestKeyFrom(parts), parts, lastsMs),
    send(): void {
      sent = value
      progress = "sent"
    },
    arrive(): void {
      requests.clear()
      if (!rules.leaves && hasSameWords(value, sent)) sent = value
      progress = value === sent ? "arrived" : "typed"
      if (value === sent) isWaiting = false
    },
  }
}

/**
 * By member: a form may keep its words once the next one is signed in. It lives in memory, and in a browser's
 * storage while the page is out of view. Drafts that are to outlast the app have stores of their own.
 */
const forms = new Map<string | null, Map<string, UnsentForm<unknown>>>()

/** The name is unique in the app, and holds the id of whatever the form is about. */
export function unsentForm<Value>(
  userId: string | null,
  name: string,
  found: KeptForm = { requests: [] },
): UnsentForm<Value> {
  const own = forms.get(userId) ?? new Map<string, UnsentForm<unknown>>()
  const form = (own.get(name) as UnsentForm<Value> | undefined) ?? createForm<Value>(userId, found)
  forms.set(userId, own.set(name, form as UnsentForm<unknown>))
  return form
}

/** What stands in those whose names begin so, by the rest of the name. */
export const unsentValues = (userId: string | null, prefix: string): [rest: string, value: unknown][] =>
  [...(forms.get(userId) ?? [])].flatMap(([name, form]) =>
    name.startsWith(prefix) ? [[name.slice(prefix.length), form.get()]] : [],
  )

/** For a member whose account is deleted. */
export const forgetForms = (userId: string | null): void => void forms.delete(userId)

const beforeReload = takeUnsentRecord()
beforeReload?.forms.forEach((found, name) => void unsentForm(beforeReload.ownerUserId, name, found))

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
  const all = [...((userId !== undefined && forms.get(userId)) || [])].map(
    ([name, form]) => [name, form.kept()] as const,
  )
  const kept = new Map(all.filter(([, { value, requests }]) => value !== undefined || requests.length > 0))
  if (userId !== undefined && kept.size > 0) keepUnsentRecord(userId, kept)
  else clearUnsentRecord()
}

followView((isNow) => {
  isInView = isNow
  if (isNow) clearUnsentRecord()
  else keepForReload()
})
session.subscribe(keepForReload)
