import {
  type InvalidateQueryFilters,
  onlineManager,
  type Query,
  type QueryClient,
  type QueryKey,
  useQueryClient,
} from "@tanstack/react-query"
import { useState, useSyncExternalStore } from "react"
import { ApiError, isRefusal, refusalOf } from "@/core/api/errors"
import { failureText } from "@/core/failureText"
import { type HeldIdentity, holdIdentity } from "@/core/session/session"
import { captureError } from "@/core/telemetry/hooks"
import { type RememberedRequest, rememberRequest } from "@/core/writes/clientRequestId"
import { keepForReload, type UnsentForm } from "@/core/writes/unsentForms"
import { mayHaveArrived } from "@/core/writes/writeFailures"
import { createWriteState, type WriteState } from "@/core/writes/writeState"
import { reportIdentityChange } from "./IdentityChangeReport"
import { watchForSheets } from "./navigation"
import { type ToastOptions, useToast } from "./ToastProvider"
import { useIsMounted } from "./useIsMounted"
import { type OwnPage, useOwnPage } from "./useOwnPage"

/** Long enough to be read while the sign-in page opens. */
const SESSION_ENDED_MS = 4_000

/** A query, or the beginning of several queries' keys. */
export type Refreshed = { queryKey: QueryKey } & Pick<InvalidateQueryFilters, "predicate" | "refetchType">

export type WriteCall = {
  /** The write's `clientRequestId`: the same while its parts are, until it has succeeded, or for so long. */
  requestId: (parts: readonly string[], lastsMs?: number) => string
  /** Who pressed; for the requests of a write that follow a wait. */
  identity: HeldIdentity
  /** For a write that must not go out late, after the member has left its screen. */
  isMounted: () => boolean
}

type DoneToast = string | ({ text: string } & ToastOptions) | undefined

export type WriteOptions<Input, Answer> = {
  /** Says what is wrong with the form, if anything. That is shown like a failure, and nothing is sent. */
  check?: (input: Input) => string | undefined
  /** Makes the request and throws for a failure. With `postOrQueue` it waits for the network. */
  send: (input: Input, call: WriteCall) => Promise<Answer>
  /** Changes the cache ahead of the answer, and returns what takes the change back. */
  ahead?: (input: Input, cache: QueryClient) => (() => void) | undefined
  /** Read anew after a success, and after a failure that leaves open whether the service has taken the write. */
  refreshes?: readonly Refreshed[] | ((input: Input) => readonly Refreshed[])
  /** Reads `refreshes` anew after a refusal too, where the service knows better than the screen. */
  refreshesOnFailure?: boolean
  /** The write counts as running until what it refreshes has arrived. */
  waitsForRefresh?: boolean
  /** The toast for a success. */
  done?: DoneToast | ((answer: Answer, input: Input) => DoneToast)
  /**
   * The words for a failure. A text stands in where the failure has no words of its own; a function decides alone,
   * and says nothing by returning undefined.
   */
  failed: string | ((error: unknown, input: Input) => string | undefined)
  /** In a toast, or as `failure` for the form to draw. */
  showsFailure?: "toast" | "inline"
  /** Runs also when the component is gone: for the cache, stores and telemetry. What it throws fails no write. */
  onDone?: (answer: Answer, input: Input, cache: QueryClient) => unknown
  /** Runs only while the component is there, also below another page: for closing its sheet, emptying its field. */
  onDoneHere?: (answer: Answer, input: Input) => void
  /** Goes on to another page, unless the member has left this one, gone elsewhere or opened a sheet meanwhile. */
  opensPage?: (answer: Answer, input: Input) => void
  /** Closes this page, or gives its place to another; not before the member has left what they have opened over it. */
  closesPage?: (answer: Answer, input: Input) => void
  onFailed?: (error: unknown, input: Input, cache: QueryClient) => void
  /** Lets writes about different things run side by side, each once at a time. */
  laneOf?: (input: Input) => string
  /** For a write that must be remembered longer than its component. */
  state?: WriteState<Input>
  /**
   * What `useUnsent` holds of it. It then waits until it has arrived, also once it was closed, and with it the request's
   * id, so that the same words are the same write. Opened again meanwhile, it says that it is on its way.
   */
  form?: SentForm
}

/** Whatever it holds. */
export type SentForm = Pick<
  UnsentForm<never>,
  "writeState" | "isOpen" | "requests" | "request" | "send" | "arrive" | "letGo"
>

export type Write<Input> = {
  /** Does nothing while the same write is under way. */
  run: (input: Input) => void
  /** The same for a caller that goes on once the write has ended, however it ends. Never rejects. */
  runToEnd: (input: Input) => Promise<void>
  isRunning: boolean
  underWay: readonly Input[]
  failure: string | undefined
  clearFailure: () => void
}

/**
 * The one way to have the service do something. Once its member is no longer signed in, it ends without a word, unless
 * it was this very write that found their session ended. What was written then waits in `useUnsent`.
 */
export function useWrite<Input = void, Answer = unknown>(options: WriteOptions<Input, Answer>): Write<Input> {
  const cache = useQueryClient()
  const { show } = useToast()
  const isMounted = useIsMounted()
  const page = useOwnPage()
  const [ownState] = useState(() => createWriteState<Input>())
  const state = options.state ?? options.form?.writeState<Input>() ?? ownState
  const { underWay, failure } = useSyncExternalStore(state.subscribe, state.getSnapshot)
  const runToEnd = (input: Input) => runWrite(input, options, { state, cache, show, isMounted, page })
  return {
    run: (input) => void runToEnd(input),
    runToEnd,
    isRunning: underWay.length > 0,
    underWay,
    failure,
    clearFailure: state.clearFailure,
  }
}

type Surroundings<Input> = {
  state: WriteState<Input>
  cache: QueryClient
  show: (text: string, options?: ToastOptions) => void
  isMounted: () => boolean
  page?: OwnPage
}

/** A write that no component makes, so that none has to be on screen for it. What is for a page or component is skipped. */
export const writeUnseen = <Input, Answer>(
  input: Input,
  options: WriteOptions<Input, Answer>,
  surroundings: Pick<Surroundings<Input>, "state" | "cache" | "show">,
): void => void runWrite(input, options, { ...surroundings, isMounted: () => false })

/** Never rejects. */
async function runWrite<Input, Answer>(
  input: Input,
  options: WriteOptions<Input, Answer>,
  { state, cache, show, isMounted, page }: Surroundings<Input>,
): Promise<void> {
  const { send, refreshes = [], done, failed } = options
  const lane = options.laneOf?.(input) ?? ""
  if (!state.begin(lane, input)) return
  const identity = holdIdentity()
  const hasNewSheet = watchForSheets()
  const wordsFor = (error: unknown) =>
    typeof failed === "string" ? failureText(error, failed) : failed(error, input)
  const refreshed = () => (typeof refreshes === "function" ? refreshes(input) : refreshes)

  const { form } = options
  let request: RememberedRequest | undefined

  /** Once the service has taken the write, nothing may end it in silence, or the member would send it again. */
  function goOn(step: () => unknown): unknown {
    const report = (error: unknown) => void (identity.isCurrent() && captureError(error))
    try {
      const result = step()
      return result instanceof Promise ? result.catch(report) : result
    } catch (error) {
      return report(error)
    }
  }

  let takeBack: (() => void) | undefined
  let failure: string | undefined
  try {
    failure = options.check?.(input)
    if (failure) return
    form?.send()
    takeBack = options.ahead?.(input, cache)
    const answer = await send(input, {
      identity,
      isMounted,
      requestId(parts, lastsMs) {
        request = form?.request(parts, lastsMs) ?? rememberRequest(state.requests, lane, parts, lastsMs)
        keepForReload()
        return request.id
      },
    })
    // Whose session has ended meanwhile finds the words again, and may send them once more.
    if (!identity.isCurrent()) return
    if (form) form.arrive()
    else state.endRequestId(lane)
    await goOn(() => options.onDone?.(answer, input, cache))
    if (!identity.isCurrent()) return
    // What has arrived doesn't stand in a form that was opened anew.
    if (!isMounted()) form?.letGo()

    goOn(() => {
      const toast = typeof done === "function" ? done(answer, input) : done
      if (typeof toast === "string") show(toast)
      else if (toast) show(toast.text, toast)
    })
    const refresh = allRefreshed(cache, refreshed())
    if (options.waitsForRefresh) await refresh
    if (!identity.isCurrent() || !isMounted()) return
    const { onDoneHere, opensPage, closesPage } = options
    goOn(() => onDoneHere?.(answer, input))
    if (opensPage && !hasNewSheet()) page?.ifInFront(() => opensPage(answer, input))
    if (closesPage) page?.whenUncovered(() => closesPage(answer, input))
  } catch (error) {
    if (!identity.isCurrent()) {
      if (metEndOfSession(error, identity))
        reportIdentityChange(wordsFor(error) ?? failureText(error, ""), { ms: SESSION_ENDED_MS })
      return
    }
    if (form && request) {
      // Told of a failure, the member may write the same once more, also in a form that they have opened anew. Where
      // the service has other words under the id, only a new one gets them through.
      if (refusalOf(error).error === "idempotency_conflict") form.requests.delete(request.key)
      else form.requests.set(request.key, request)
    }
    takeBack?.()
    options.onFailed?.(error, input, cache)
    if (options.refreshesOnFailure || mayHaveArrived(error)) refreshAfterFailure(cache, refreshed())
    failure = wordsFor(error)
  } finally {
    // A form that was closed meanwhile can't draw its failure.
    const isDrawn = options.showsFailure === "inline" && (isMounted() || form?.isOpen())
    if (failure && !isDrawn) show(failure)
    keepForReload()
    state.end(lane, failure)
  }
}

/** Whether the service refused the session. A write that goes in steps has that error as its `cause`. */
const isRefusedSession = (error: unknown): boolean =>
  error instanceof ApiError
    ? error.statusCode === 401
    : error instanceof Error && isRefusedSession(error.cause)

/** The service has refused the member's session, and nobody else has signed in since. */
const metEndOfSession = (error: unknown, { userId }: HeldIdentity): boolean =>
  isRefusedSession(error) && userId !== null && holdIdentity().userId === null

/** Reads anew those of the queries that are in use, and marks the others as outdated. */
export const refreshAll = (cache: QueryClient, queries: readonly Refreshed[]): void =>
  void allRefreshed(cache, queries)

/** The same for a caller that waits until they have arrived or failed. Never rejects. */
export const allRefreshed = (cache: QueryClient, queries: readonly Refreshed[]): Promise<unknown> =>
  Promise.allSettled(
    queries.map(({ queryKey, predicate, refetchType }) =>
      cache.invalidateQueries({ queryKey, predicate, refetchType }),
    ),
  )

/**
 * The same after a failed write, which often means that the network is gone: some screens draw a failed read in place of
 * what they show. So offline the queries wait for the network, and a read that fails leaves the record as it was.
 */
export function refreshAfterFailure(cache: QueryClient, queries: readonly Refreshed[]): void {
  if (!onlineManager.isOnline()) {
    refreshAll(
      cache,
      queries.map((query) => ({ ...query, refetchType: "none" })),
    )
    return
  }
  refreshAll(cache, queries)
  for (const { queryKey, predicate } of queries)
    cache.getQueryCache().findAll({ queryKey, predicate, fetchStatus: "fetching" }).forEach(keepShown)
}

/** Undoes a failed read, and so keeps the record on screen, unless the service has refused the read. */
async function keepShown(query: Query): Promise<void> {
  const { data, status, error, errorUpdateCount, errorUpdatedAt } = query.state
  if (data === undefined) return
  await query.promise?.catch(() => {})
  if (query.state.status === "error" && !isRefusal(query.state.error))
    query.setState({ status, error, errorUpdateCount, errorUpdatedAt })
}
