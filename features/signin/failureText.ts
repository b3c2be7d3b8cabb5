/** The words of a failure, or the given ones when it has none. */
export const failureText = (reason: unknown, otherwise: string): string =>
  (reason instanceof Error && reason.message) || otherwise
