/** The marks and tags of a person's line, which must leave room for the name on a phone. */
export const FINE_PRINT = { fontSize: 10, lineHeight: 14 } as const
