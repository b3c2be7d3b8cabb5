import { Fragment, type ReactNode, useSyncExternalStore } from "react"
import { session } from "@/core/session/session"

/** Shows nothing before the session is known, and builds everything below afresh for each identity. */
export function IdentityGuard({ children }: { children: ReactNode }) {
  const { isLoaded, identityNumber } = useSyncExternalStore(session.subscribe, session.getSnapshot)
  return isLoaded ? <Fragment key={identityNumber}>{children}</Fragment> : null
}
