/** In UTF-16 units, of the trimmed text. A field takes a little more than is sent, so that the overrun can be seen. */
export const LETTER_LIMITS = { leastLetter: 4, leastReply: 2, sent: 500, typed: 520, whisper: 1_000 } as const
