import { GalaCopy } from "./GalaCopy"

export type Outcome = { text: string; bad?: boolean }

/** How a form's last action ended: red for a failure, else blue. */
export function OutcomeLine({ outcome }: { outcome: Outcome | undefined }) {
  if (!outcome) return null
  return (
    <GalaCopy role="status" aria-live="polite" variant="small" tone={outcome.bad ? "red" : "blue"}>
      {outcome.text}
    </GalaCopy>
  )
}
