/*
 * Turns a failed aid request into the sentence shown to the guest. One builder takes a table from
 * status to text name and a fallback name, and the three exported functions for posting, claiming
 * and listing differ in those two inputs alone.
 */
import { ApiError } from "@/core/api/errors"
import { lookUpTextWith } from "@/ui/texts/locale"
import { aidTable } from "./aidTexts"

const text = lookUpTextWith(aidTable)

type TextName = keyof typeof aidTable.gala.aid

/** Status 0 is a time-out or a lost connection. */
const copyByStatus =
  (names: Partial<Record<number, TextName>>, otherwise: TextName) =>
  (error: unknown): string => {
    // Anything that is not an `ApiError` carries no status to look up, so it gets the fallback
    // text.
    if (!(error instanceof ApiError)) return text(`gala.aid.${otherwise}`)
    const { statusCode } = error
    // 500 and above is decided before the table is read; a 418, which no table names, ends at
    // `otherwise`.
    return statusCode >= 500 ? text("gala.err.server") : text(`gala.aid.${names[statusCode] ?? otherwise}`)
  }

export const galaAidPostErrorCopy = copyByStatus(
  { 0: "errOffline", 400: "err400", 401: "err401", 403: "err403", 429: "err429" },
  "errFailed",
)

export const galaAidClaimErrorCopy = copyByStatus(
  { 0: "claimErrOffline", 401: "claimErr401", 404: "claimErr404", 409: "claimErr409", 410: "claimErr410" },
  "claimErrFailed",
)

export const galaAidListErrorCopy = copyByStatus({ 0: "listErrOffline", 401: "listErr401" }, "listErrFailed")
