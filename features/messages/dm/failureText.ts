import * as v from "valibot"

/** The words of a failure, or the given ones when it has none for the member. */
export const failureText = (error: unknown, otherwise: string): string =>
  (error instanceof Error && !(error instanceof v.ValiError) && error.message) || otherwise
