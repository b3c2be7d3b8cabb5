import { createContext, type ReactNode, use } from "react"
import { type ComposerOptions, type ReferralComposerState, useComposerState } from "./useComposerState"

const ComposerContext = createContext<ReferralComposerState | undefined>(undefined)

/** Holds the form above the lists, whose headers come and go. A key that is typed redraws the header, and no card. */
export function ComposerProvider({ children, onPosted }: ComposerOptions & { children: ReactNode }) {
  return <ComposerContext value={useComposerState({ onPosted })}>{children}</ComposerContext>
}

export function useReferralComposer(): ReferralComposerState {
  const composer = use(ComposerContext)
  if (!composer) throw new Error("useReferralComposer must be used inside ComposerProvider")
  return composer
}
