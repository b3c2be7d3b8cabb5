import * as v from "valibot"

/** The words of a failure, or the given ones when it has none for the member. */
export const failureText = (reason: unknown, otherwise: string): string =>
  (reason instanceof Error && !(reason instanceof v.ValiError) && reason.message) || otherwise
