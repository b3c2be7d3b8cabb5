import { useRef, useState } from "react"
import type { View } from "react-native"
import { type ExplorationReflectionSource, reflectionSourceKey } from "./records/reflectionRecords"
import { useExplorationReflectionEnabled } from "./useExplorationReflectionEnabled"
import { useExplorationReflectionEntry } from "./useExplorationReflectionEntry"

/**
 * For a screen with one button into a reflection: drawn while `canOpen`, with `openerRef` and `open`. While there is a
 * `sheet`, it is spread on an `ExplorationReflectionSheet`. Without a source nothing is read.
 */
export function useReflectionOffer(source: ExplorationReflectionSource | undefined) {
  const isEnabled = useExplorationReflectionEnabled({ isNeeded: !!source })
  const { canOpen, userId } = useExplorationReflectionEntry(source, isEnabled)
  const openerRef = useRef<View>(null)

  // An open sheet outlasts `canOpen`, which each of its own writes turns off for a moment.
  const scope = source && isEnabled ? `${userId}:${reflectionSourceKey(source)}` : undefined
  const [openedScope, setOpenedScope] = useState<string>()
  if (openedScope && openedScope !== scope) setOpenedScope(undefined)

  const onClose = () => setOpenedScope(undefined)
  return {
    canOpen,
    openerRef,
    open: () => setOpenedScope(scope),
    sheet: source && openedScope ? { source, onClose, returnFocusRef: openerRef } : undefined,
  }
}
