import type { WhenLineIsFree } from "./types"

// A phone has all of the app's code.
export const whenLineIsFree: WhenLineIsFree = (use) => use()
