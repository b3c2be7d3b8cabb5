import { GalaCopy } from "./GalaCopy"
import { InSight } from "./InSight"

type FailureLineProps = {
  children: string | null | undefined
  /** It stands apart from the buttons that it answers. */
  isFar?: boolean
}

/** Why a form's last try failed, if it did. */
export function FailureLine({ children, isFar }: FailureLineProps) {
  if (!children) return null
  const line = (
    <GalaCopy role="status" aria-live="polite" variant="small" tone="red">
      {children}
    </GalaCopy>
  )
  return isFar ? <InSight failure={children}>{line}</InSight> : line
}
