import { useEffect, useState } from "react"
import { COPY_KEYS } from "@/core/stores/keys"
import { keepHeight, lastHeightOf } from "@/core/stores/lastHeight"
import { useAreReflectionsRead } from "@/features/reflections/useAreReflectionsRead"
import { useTimeout } from "@/ui/useTimeout"
import { ENTRY_PIECES } from "./entryPieces"

/** Their sections are drawn one after the other. */
const LAID_OUT_MS = 50

/**
 * The room that the reflections get while they are being read: as much as they took the last time, so that the entries
 * below stand still when they arrive.
 */
export function useReflectionsRoom(userId: string | undefined, height: number) {
  const [lastHeight] = useState(() => lastHeightOf(COPY_KEYS.reflectionsHeight, userId))
  const [isLoaded, setIsLoaded] = useState(false)
  useEffect(() => {
    void ENTRY_PIECES.pendingReflections.preload().then(() => setIsLoaded(true))
  }, [])
  const areRead = useAreReflectionsRead() && isLoaded
  const [areThere, setAreThere] = useState(false)
  useTimeout(() => setAreThere(true), { ms: LAID_OUT_MS, after: areRead })
  useEffect(() => {
    if (areThere && userId) keepHeight(COPY_KEYS.reflectionsHeight, userId, height)
  }, [areThere, userId, height])
  // The first time they come in one piece, and the list alone says that something is on its way.
  return { isKnown: areThere || lastHeight !== undefined, room: areThere ? undefined : (lastHeight ?? 0) }
}
