import { useEffect, useState } from "react"
import { isRecord } from "@/core/json"
import { DAY_MS } from "@/core/shanghaiTime"
import { cacheGet, cacheSet } from "@/core/stores/ageLimitedCache"
import { COPY_KEYS } from "@/core/stores/keys"
import { useAreReflectionsRead } from "@/features/reflections/useAreReflectionsRead"
import { useTimeout } from "@/ui/useTimeout"
import { ENTRY_PIECES } from "./entryPieces"

const LASTS_MS = 30 * DAY_MS

/** Their sections are drawn one after the other. */
const LAID_OUT_MS = 50

function heightOf(userId: string | undefined): number | undefined {
  const kept = cacheGet(COPY_KEYS.reflectionsHeight, LASTS_MS)
  return isRecord(kept) && kept.userId === userId && typeof kept.height === "number" ? kept.height : undefined
}

/**
 * The room that the reflections get while they are being read: as much as they took the last time, so that the entries
 * below stand still when they arrive.
 */
export function useReflectionsRoom(userId: string | undefined, height: number) {
  const [lastHeight] = useState(() => heightOf(userId))
  const [isLoaded, setIsLoaded] = useState(false)
  useEffect(() => {
    void ENTRY_PIECES.pendingReflections.preload().then(() => setIsLoaded(true))
  }, [])
  const areRead = useAreReflectionsRead() && isLoaded
  const [areThere, setAreThere] = useState(false)
  useTimeout(() => setAreThere(true), { ms: LAID_OUT_MS, after: areRead })
  useEffect(() => {
    if (areThere && userId) cacheSet(COPY_KEYS.reflectionsHeight, { userId, height })
  }, [areThere, userId, height])
  return { isKnown: areThere || lastHeight !== undefined, room: areThere ? undefined : lastHeight }
}
