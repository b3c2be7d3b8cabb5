import { useEffect, useEffectEvent, useRef, useState } from "react"
import { useIdlePolling } from "../activity/useIdlePolling"
import { readJson } from "../api/answerBody"
import { REQUEST_TIMEOUT_MS } from "../api/fetchWithRetry"
import { apiBase } from "../api/origin"
import { withinTime } from "../api/timedFetch"
import { HOUR_MS } from "../shanghaiTime"
import {
  type AccountDeletionProgress,
  type AccountDeletionStatus,
  accountDeletionStatusResponse,
  storedAccountDeletionProgress,
} from "./accountDeletion"
import {
  loadAccountDeletionProgress,
  onDeletionAccepted,
  rememberAccountDeletionStatus,
} from "./progressStore"

const MAX_FAILURES = 3

/** How often a deletion is checked while the app is in use; the others don't go on by themselves. */
const PAUSE_MS: Partial<Record<AccountDeletionProgress["status"], number>> = {
  pending: HOUR_MS / 2,
  unverified: HOUR_MS / 2,
  delayed: 2 * HOUR_MS,
}

/** Whoever holds the receipt may ask, signed in or not. Null for anything but a clear answer. */
async function fetchDeletionStatus(receipt: string): Promise<AccountDeletionStatus | null> {
  const request = {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify({ receipt }),
  }
  try {
    return await withinTime(REQUEST_TIMEOUT_MS, async (signal) => {
      const response = await fetch(`${apiBase()}/api/me/delete/status`, { ...request, signal })
      const status = accountDeletionStatusResponse(await readJson(response))
      return response.status === 200 ? status : null
    })
  } catch {
    return null
  }
}

/** The last deletion that this device has seen, kept up to date with the service. */
export function useDeletionProgress() {
  const [progress, setProgress] = useState<AccountDeletionProgress>()
  const [isChecking, setIsChecking] = useState(false)
  const [failures, setFailures] = useState(0)
  const latestCheck = useRef(0)

  /** Null when the service gave no clear answer, undefined when a later check has taken over. */
  async function run(record: AccountDeletionProgress): Promise<AccountDeletionStatus | null | undefined> {
    const ownCheck = ++latestCheck.current
    const status = await fetchDeletionStatus(record.receipt)
    if (status) await rememberAccountDeletionStatus(record.receipt, status).catch(() => {})
    if (latestCheck.current !== ownCheck) return undefined
    if (status) setProgress(storedAccountDeletionProgress(record.receipt, status, record.savedAt))
    setFailures((count) => (status ? 0 : count + 1))
    setIsChecking(false)
    return status
  }

  const load = useEffectEvent(async (isWanted: () => boolean) => {
    const [newest] = await loadAccountDeletionProgress()
    if (!newest || !isWanted()) return
    latestCheck.current++ // One that is under way may be of an earlier deletion.
    setIsChecking(false)
    setProgress(newest)
    if (newest.status !== "completed") void run(newest)
  })
  useEffect(() => {
    let isHere = true
    const loadNow = () => void load(() => isHere)
    loadNow()
    const stopListening = onDeletionAccepted(loadNow)
    return () => {
      isHere = false
      stopListening()
      latestCheck.current++
    }
  }, [])

  const pauseMs = progress && PAUSE_MS[progress.status]
  const pollingMs = useIdlePolling(pauseMs ?? 0, {
    enabled: pauseMs !== undefined && failures < MAX_FAILURES,
    idleAfterMs: HOUR_MS,
  })
  const poll = useEffectEvent(() => progress && run(progress))
  useEffect(() => {
    if (pollingMs === false) return
    const timer = setInterval(poll, pollingMs)
    return () => clearInterval(timer)
  }, [pollingMs])

  return {
    progress,
    /** Whether a check runs that the member has asked for. */
    isChecking,
    hasFailed: failures > 0,
    check: async () => {
      if (!progress) return undefined
      setIsChecking(true)
      return run(progress)
    },
  }
}
