/*
 * Backs the lasting store with localStorage, which outlives the tab, and the per-tab one with
 * sessionStorage.
 */
import type { WebStorage } from "./types"

export const webStorage: WebStorage = { lasting: localStorage, perTab: sessionStorage }
