import * as v from "valibot"
import type { AsyncStore, SecureStore } from "@/platform/types"
import { REQUEST_TIMEOUT_MS } from "../api/fetchWithRetry"
import { passOver, withinTime } from "../api/timedFetch"
import { parseJson } from "../json"
import { createSerialQueue } from "../serialQueue"
import { readStoredToken } from "../session/sessionStore"
import { ASYNC_KEYS } from "../stores/keys"
import { forgetTelemetryContext } from "./telemetryContext"
import {
  createTrackEvent,
  type EnvelopeSource,
  type JourneyRequestEnvelope,
  nextEnvelope,
  type TrackEvent,
  type TrackProps,
} from "./trackEvent"

const OUTBOX_KEY = ASYNC_KEYS.trackOutbox
const CAPACITY = 80
const SEND_AT_ONCE_FROM = 10
const SEND_DELAY_MS = 2_500

/** `authEpoch` tells under which session the event happened, without telling the token. */
type QueueItem = { event: TrackEvent; authEpoch: string }

const ANONYMOUS = "anon"

const StoredItemSchema = v.object({
  event: v.object({
    event: v.string(),
    clientEventId: v.string(),
    visitId: v.string(),
    eventSeq: v.number(),
  }),
  authEpoch: v.pipe(v.string(), v.regex(/^(?:anon|auth:[0-9a-f]{24})$/)),
})

const isStoredItem = (value: unknown): value is QueueItem => v.is(StoredItemSchema, value)

/** Keeps usage events until the service has them. Each session's events travel apart from those of others. */
export function createTrackOutbox(
  deps: EnvelopeSource & {
    asyncStore: AsyncStore
    secureStore: SecureStore
    fetch: typeof fetch
    apiBase: string
  },
) {
  const { asyncStore, secureStore, randomness } = deps
  const inTurn = createSerialQueue()

  let queue: readonly QueueItem[] = []
  let hydration: Promise<void> | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  let sending: Promise<void> | undefined
  let upload: AbortController | undefined
  /** Advances when everything is discarded; work begun before then ends without a word. */
  let generation = 0

  async function hydrate(): Promise<void> {
    const stored = parseJson(await asyncStore.getItem(OUTBOX_KEY).catch(() => null))
    const byId = new Map<string, QueueItem>()
    for (const item of Array.isArray(stored) ? stored : []) {
      if (byId.size === CAPACITY) break
      if (isStoredItem(item) && !byId.has(item.event.clientEventId)) byId.set(item.event.clientEventId, item)
    }
    queue = [...byId.values()]
  }

  /** Never wait for a send in here: it takes turns in the same queue. */
  const inQueue = <Result>(operation: () => Promise<Result> | Result): Promise<Result> =>
    inTurn(async () => {
      hydration ??= hydrate()
      await hydration
      return operation()
    })

  async function replaceQueue(items: readonly QueueItem[]): Promise<void> {
    queue = items
    await asyncStore.setItem(OUTBOX_KEY, JSON.stringify(items)).catch(() => {})
  }

  async function authEpochOf(token: string | null): Promise<string> {
    if (!token) return ANONYMOUS
    return randomness.sha256Hex(token).then(
      (digest) => `auth:${digest.slice(0, 24).toLowerCase()}`,
      () => ANONYMOUS,
    )
  }

  function stopTimer(): void {
    clearTimeout(timer)
    timer = undefined
  }

  function startTimer(): void {
    timer ??= setTimeout(() => {
      timer = undefined
      void flushTrack()
    }, SEND_DELAY_MS)
  }

  /** The envelope for a request's body, or null when none can be made. */
  function nextJourneyRequestEnvelope(): JourneyRequestEnvelope | null {
    try {
      return nextEnvelope(deps).envelope
    } catch {
      return null
    }
  }

  async function enqueue(event: TrackEvent, token: Promise<string | null>): Promise<void> {
    if (queue.length >= CAPACITY) {
      startTimer()
      return
    }
    const authEpoch = await authEpochOf(await token)
    await replaceQueue([...queue, { event, authEpoch }])
    if (queue.length >= SEND_AT_ONCE_FROM) void flushTrack()
    else startTimer()
  }

  /** Records one event. Returns at once and never fails; the rest happens in the background. */
  function enqueueTrack(event: string, props?: TrackProps): void {
    try {
      const ownGeneration = generation
      const trackEvent = createTrackEvent(deps, event, props)
      const token = readStoredToken(secureStore)
      inQueue(() => (generation === ownGeneration ? enqueue(trackEvent, token) : undefined)).catch(() => {})
    } catch {
      // This one event is lost.
    }
  }

  /** Whether the service took the events. */
  async function post(
    items: readonly QueueItem[],
    token: string | null,
    keepalive: boolean,
  ): Promise<boolean> {
    const controller = new AbortController()
    upload = controller
    const request: RequestInit = {
      method: "POST",
      headers: {
        "Content-Type": "application/json",
        "x-kq-source": "android",
        ...(token && { Authorization: `Bearer ${token}` }),
      },
      body: JSON.stringify({ events: items.map((item) => item.event) }),
      // No cookies: one that is still there would make a visitor's events the last member's.
      credentials: "omit",
      keepalive,
      signal: controller.signal,
    }
    try {
      const response = await withinTime(REQUEST_TIMEOUT_MS, () =>
        deps.fetch(`${deps.apiBase}/api/track`, request),
      )
      passOver(response)
      return response.ok
    } catch {
      controller.abort()
      return false
    }
  }

  async function send(keepalive: boolean): Promise<void> {
    const ownGeneration = generation
    let offered: readonly QueueItem[] = []
    stopTimer()
    try {
      await inQueue(() => {
        offered = queue
      })
      if (offered.length === 0) return
      const token = await readStoredToken(secureStore)
      const tokenEpoch = await authEpochOf(token)
      for (const authEpoch of new Set(offered.map((item) => item.authEpoch))) {
        if (generation !== ownGeneration) return
        const batch = offered.filter((item) => item.authEpoch === authEpoch)
        const isOwnSession = authEpoch !== ANONYMOUS && authEpoch === tokenEpoch
        const isAccepted = await post(batch, isOwnSession ? token : null, keepalive)
        if (generation !== ownGeneration) return
        if (isAccepted) await inQueue(() => replaceQueue(queue.filter((item) => !batch.includes(item))))
      }
    } finally {
      sending = undefined
      // Events that came meanwhile found this send running and started none of their own.
      if (queue.some((item) => !offered.includes(item))) startTimer()
    }
  }

  /** Sends what is queued; what the service doesn't take stays for the next time. */
  function flushTrack({ keepalive = false } = {}): Promise<void> {
    sending ??= send(keepalive)
    return sending
  }

  function resumeTrackOutbox(): void {
    void inQueue(() => {
      if (queue.length > 0) void flushTrack()
    })
  }

  /** Settles when nothing is left of the events so far, and fails when the device still keeps them. */
  async function discardTrackOutboxForAccountDeletion(): Promise<void> {
    generation++
    stopTimer()
    upload?.abort()
    forgetTelemetryContext(deps.contextStores)
    try {
      await inQueue(() => {
        queue = []
        return asyncStore.removeItem(OUTBOX_KEY)
      })
    } finally {
      await sending
    }
  }

  return {
    enqueueTrack,
    flushTrack,
    resumeTrackOutbox,
    discardTrackOutboxForAccountDeletion,
    nextJourneyRequestEnvelope,
  }
}
