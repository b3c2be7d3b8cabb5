import type { BackKey } from "./types"

// A browser's Back belongs to its history, and React Native Web's BackHandler logs an error.
export const backKey: BackKey = { take: () => () => {} }
