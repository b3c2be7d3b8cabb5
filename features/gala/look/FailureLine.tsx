import { GalaCopy } from "./GalaCopy"

/** Why a form's last try failed, if it did. */
export function FailureLine({ children }: { children: string | null | undefined }) {
  if (!children) return null
  return (
    <GalaCopy role="status" aria-live="polite" variant="small" tone="red">
      {children}
    </GalaCopy>
  )
}
