import { useState } from "react"
import type { ReportTargetType } from "@/core/ugc"

/** What the member has reported on a screen. It leaves at once, and stays away while the screen is open. */
export function useHiddenItems() {
  const [hidden, setHidden] = useState<ReadonlySet<string>>(new Set())
  return {
    isHidden: (type: ReportTargetType, id: string) => hidden.has(`${type}:${id}`),
    hide: (type: ReportTargetType, id: string) => setHidden((others) => new Set(others).add(`${type}:${id}`)),
  }
}

export type HiddenItems = ReturnType<typeof useHiddenItems>
