import * as v from "valibot"

/** An answer that can't be read says so in a programmer's words. */
const isUnreadable = (reason: unknown): boolean =>
  reason instanceof SyntaxError || reason instanceof v.ValiError

/** The words of a failure, or the given ones when it has none for the member. */
export const failureText = (reason: unknown, otherwise: string): string =>
  (reason instanceof Error && !isUnreadable(reason) && reason.message) || otherwise
