import { presentableServerText } from "@/core/api/errors"
import { UnansweredError } from "@/core/api/timedFetch"
import { galaText } from "../texts/galaText"
import { HttpError } from "./galaRequest"

/** What a member reads for any failure of a gala call. */
export function wallErrorCopy(error: unknown, otherwise = galaText("gala.err.unknown")): string {
  if (error instanceof UnansweredError)
    return galaText(error.timedOut ? "gala.err.timeout" : "gala.err.network")
  if (error instanceof HttpError)
    return galaText(error.status >= 500 ? "gala.err.server" : "gala.err.rejected")
  return otherwise
}

/** What a member reads when an invitation or a secretary's proposal was refused. */
export function meetupPostErrorCopy(status: number, body: Record<string, unknown> = {}): string {
  const words = presentableServerText(body.msg)
  if (words) return words
  if (status === 401 || status === 409 || status === 429) return galaText(`gala.err.meetup${status}`)
  if (body.formErrors || body.fieldErrors) return galaText("gala.err.meetupBadRequest")
  return galaText(status >= 500 ? "gala.err.server" : "gala.err.meetupFailed")
}
