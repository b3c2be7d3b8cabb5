import { WordedError } from "@/core/api/errors"
import { UnansweredError } from "@/core/api/timedFetch"
import { failureText } from "@/core/failureText"
import { isWithoutAnswer } from "@/core/writes/writeFailures"
import { uiAlert } from "@/ui/dialogs"
import { wallErrorCopy } from "../request/errorCopy"
import { type GalaAnswer, type GalaRequest, galaRequest } from "../request/galaRequest"

type Ending = Pick<GalaAnswer, "ok" | "status"> & Partial<Pick<GalaAnswer, "body">>

type GalaWrite = GalaRequest & {
  /** For telemetry: hears how it ended, with status 0 where no answer came. */
  report?: (ending: Ending) => void
  /** Only an answer that says `ok: true` counts as done. */
  needsOk?: boolean
  /** The words for a refusal. */
  refused: (answer: GalaAnswer) => string | Promise<string>
}

/** Throws for a refusal as for a lost request; `failureCopy` has the words for both. */
export async function galaWrite(path: string, write: GalaWrite): Promise<GalaAnswer> {
  const { report, refused, needsOk, ...request } = write
  const answer = await galaRequest(path, request).catch((error) => {
    report?.({ ok: false, status: 0 })
    throw error
  })
  const ok = answer.ok && (!needsOk || answer.body?.ok === true)
  report?.({ ...answer, ok })
  if (ok) return answer
  const refusal = new WordedError(await refused(answer))
  // So that `sendOrFind` looks for the write's outcome.
  if (isWithoutAnswer(answer.status)) refusal.cause = new UnansweredError(false)
  throw refusal
}

export const failureCopy = (error: unknown): string => failureText(error, wallErrorCopy(error))

/** As `useWrite`'s `failed`: a dialog in place of the toast. */
export const alertFailure = (error: unknown): undefined => void uiAlert(failureCopy(error))
