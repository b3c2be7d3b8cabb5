import { UnansweredError } from "../api/timedFetch"
import { isRecord } from "../json"

/** The HTTP status of a failed request, 0 for a lost connection; undefined when the error carries none. */
export const statusCodeOf = (error: unknown): number | undefined =>
  isRecord(error) && typeof error.statusCode === "number" ? error.statusCode : undefined

/** No answer at all, or only a gateway's, which had none from the service itself. */
export const isWithoutAnswer = (status: number): boolean => [0, 502, 503, 504].includes(status)

/**
 * The write may have arrived, and only its answer be missing. That holds also for the step at which a write that goes in
 * steps has failed, which is the error's `cause`.
 */
export function mayHaveArrived(error: unknown): boolean {
  if (error instanceof UnansweredError) return true
  const status = statusCodeOf(error)
  if (status !== undefined) return isWithoutAnswer(status)
  return error instanceof Error && error.cause !== undefined && mayHaveArrived(error.cause)
}

/** Only a write that never got through may wait in the offline queue; a refusal belongs before the member. */
export const offlineQueueCanCarry = (error: unknown): boolean => statusCodeOf(error) === 0

/** Refusals that the service may take back by itself. */
const PASSING_REFUSALS = [408, 425, 429]

/** Whether sending the same write again is pointless. A failure with status 200 is a refusal, too. */
export function offlineQueueFailureIsTerminal(error: unknown): boolean {
  const status = statusCodeOf(error) ?? 0
  return status === 200 || (status >= 400 && status <= 499 && !PASSING_REFUSALS.includes(status))
}

const DEAD_REASON_BY_STATUS = new Map([
  [400, "内容不符合要求"],
  [401, "登录已失效 · 重新登录后再发一次"],
  [403, "没有权限发这条"],
  [404, "对方已经不在圈子里了"],
  [409, "内容变过了 · 请重新发一次"],
  [410, "已经过期了"],
  [422, "内容不符合要求"],
])

/** Why the service refused a queued write for good. */
export const offlineQueueDeadReason = (error: unknown): string =>
  DEAD_REASON_BY_STATUS.get(statusCodeOf(error) ?? 0) ?? "被服务端拒绝了"

export type WriteFailure =
  "unknown" | "network" | "auth" | "invalid" | "notfound" | "conflict" | "rate" | "server"

const FAILURE_BY_STATUS = new Map<number | undefined, WriteFailure>([
  [0, "network"],
  [400, "invalid"],
  [401, "auth"],
  [403, "auth"],
  [404, "notfound"],
  [409, "conflict"],
  [429, "rate"],
])

export function classifyWriteFailure(error: unknown): WriteFailure {
  const status = statusCodeOf(error)
  if (status !== undefined && status >= 500) return "server"
  return FAILURE_BY_STATUS.get(status) ?? "unknown"
}
