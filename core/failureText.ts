import { WordedError } from "./api/errors"

/** The words of a failure, or the given ones when it has none for the member. */
export const failureText = (reason: unknown, otherwise: string): string =>
  (reason instanceof WordedError && reason.message) || otherwise
