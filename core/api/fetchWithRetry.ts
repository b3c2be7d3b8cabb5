import { API_NETWORK_MESSAGE, API_TIMEOUT_MESSAGE, ApiError, apiErrorUserMessage } from "./errors"

export const REQUEST_TIMEOUT_MS = 30_000
export const MAX_RETRIES = 2

const FIRST_WAIT_MS = 500
const LONGEST_WAIT_MS = 5_000

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** A POST may be repeated only when the service can recognise the repetition. */
function retryBudget({ method = "GET", body }: RequestInit): number {
  const isRepeatable =
    method.toUpperCase() !== "POST" || (typeof body === "string" && body.includes('"clientRequestId"'))
  return isRepeatable ? MAX_RETRIES : 0
}

/** Waits for the response head. The phone does not name its aborts, so an own flag tells a time-out. */
async function sendOnce(url: string, init: RequestInit): Promise<Response> {
  const controller = new AbortController()
  let timedOut = false
  const timer = setTimeout(() => {
    timedOut = true
    controller.abort()
  }, REQUEST_TIMEOUT_MS)
  try {
    return await fetch(url, { ...init, signal: controller.signal })
  } catch {
    if (timedOut) throw new ApiError(API_TIMEOUT_MESSAGE, 0, false)
    throw new ApiError(API_NETWORK_MESSAGE, 0, true)
  } finally {
    clearTimeout(timer)
  }
}

async function refusal(response: Response): Promise<ApiError> {
  const body = await response.text().catch(() => "")
  const { status } = response
  return new ApiError(apiErrorUserMessage(status, body), status, status >= 500 && status <= 599, body)
}

export async function fetchWithRetry(url: string, init: RequestInit = {}): Promise<Response> {
  const budget = retryBudget(init)
  for (let attempt = 0; ; attempt++) {
    const mayRepeat = attempt < budget
    try {
      const response = await sendOnce(url, init)
      if (response.ok) return response
      const isServerFailure = response.status >= 500 && response.status <= 599
      if (!isServerFailure || !mayRepeat) throw await refusal(response)
    } catch (error) {
      const isLostConnection = error instanceof ApiError && error.statusCode === 0 && error.retryable
      if (!isLostConnection || !mayRepeat) throw error
    }
    await pause(Math.min(FIRST_WAIT_MS * 2 ** attempt, LONGEST_WAIT_MS))
  }
}
