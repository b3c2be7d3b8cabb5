export const ms = (value) => `${value.toFixed(0)} ms`.padStart(9)

export const kb = (value) => `${value.toFixed(0)} KB`.padStart(9)

export const percent = (share) => `${(share * 100).toFixed(1)} %`

/** A desk's processor, and about that of a modest phone. */
export const SLOWDOWNS = [1, 4]
