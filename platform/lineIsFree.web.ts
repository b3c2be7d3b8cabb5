import type { WhenLineIsFree } from "./types"

declare global {
  interface Window {
    /** From public/index.html, where the fonts wait in the same way. */
    whenLineIsFree: WhenLineIsFree
  }
}

export const whenLineIsFree: WhenLineIsFree = (use) => window.whenLineIsFree(use)
