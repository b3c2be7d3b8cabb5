/*
 * Shows one line of outcome text in a polite live region, red for a failure and blue otherwise.
 */
import { GalaCopy } from "../../look/GalaCopy"

/** How the last request ended. */
export function MessageNotice({ text, isFailure }: { text: string | undefined; isFailure?: boolean }) {
  if (!text) return null
  return (
    <GalaCopy role="status" aria-live="polite" variant="small" tone={isFailure ? "red" : "blue"}>
      {text}
    </GalaCopy>
  )
}
