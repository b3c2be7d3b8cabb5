/*
 * Sends a request, repeats it after a lost connection or a server failure while its budget lasts,
 * and turns every final failure into an `ApiError`. The budget is fixed before the first attempt
 * from the method and body; each attempt has its own time limit.
 */
import { pause } from "../pause"
import { API_NETWORK, API_TIMEOUT, ApiError, apiErrorUserMessage } from "./errors"
import { passOver, timedFetch, type UnansweredError } from "./timedFetch"

/** The longest wait for a response head. */
export const REQUEST_TIMEOUT_MS = 30_000
/**
 * Repetitions after the first attempt, so three requests at most.
 */
const MAX_RETRIES = 2

const FIRST_PAUSE_MS = 500

/** A POST may be repeated only when the service can recognise the repetition. */
function retryBudget({ method = "GET", body }: RequestInit): number {
  const isRepeatable =
    method.toUpperCase() !== "POST" || (typeof body === "string" && body.includes('"clientRequestId"'))
  return isRepeatable ? MAX_RETRIES : 0
}

const isServerFailure = ({ status }: Response) => status >= 500 && status <= 599

async function refusal(response: Response): Promise<ApiError> {
  // A body that can't be read must not hide the status, so it counts as empty.
  const body = await response.text().catch(() => "")
  const words = apiErrorUserMessage(response.status, body)
  return new ApiError(words, response.status, isServerFailure(response), body)
}

/** The first successful response; every failure is an `ApiError`. */
export async function fetchWithRetry(url: string, init: RequestInit = {}): Promise<Response> {
  const budget = retryBudget(init)
  for (let attempt = 0; ; attempt++) {
    const isLast = attempt === budget
    const response = await timedFetch(url, init, REQUEST_TIMEOUT_MS).catch((error: UnansweredError) => {
      // Thrown on any attempt: a silent service isn't asked again.
      if (error.timedOut) throw new ApiError(API_TIMEOUT, 0, false)
      if (isLast) throw new ApiError(API_NETWORK, 0, true)
      return undefined
    })
    if (response?.ok) return response
    if (response && (isLast || !isServerFailure(response))) throw await refusal(response)
    if (response) passOver(response)
    // Doubles each time: 500 ms after the first attempt, 1,000 ms after the second.
    await pause(FIRST_PAUSE_MS * 2 ** attempt)
  }
}
