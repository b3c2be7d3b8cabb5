import { type ReactNode, useLayoutEffect, useRef, useState } from "react"
import { useUser } from "@/core/session/InviteAuthProvider"
import { holdIdentity } from "@/core/session/session"
import { imageDelivery } from "@/platform/imageDelivery"
import { qrMatrixOf } from "./painters/qrCode"
import { type DrawScene, stepsOfKind } from "./scene"
import { exportPoster, type UseImage } from "./session/exportPoster"
import { painter, usePainting } from "./session/usePainting"

export type { ExportedPoster } from "./session/exportPoster"

type PosterOptions = {
  /** Left out while something is still awaited, such as the link, and while the poster's sheet is closed. */
  draw: DrawScene | undefined
  /** The file's name, without an ending. */
  name: string
  /** In a browser, where the member reads it. */
  downloadName?: string
  /** What the screen itself could not get for the poster: it becomes the poster's `failure`. */
  missing?: string
  /** Told of every retry, with the failure that led to it, if any. */
  onRetry?: (failure: string | undefined) => void
  /** Lets exports run beside each other. Without it, a tap during one does nothing. */
  sideBySide?: boolean
  /** How often an export asks the painter, for 8 s each. */
  tries?: number
}

/** "busy" and "stale" call for no word to the member. */
type ExportOutcome = "done" | "notReady" | "busy" | "failed" | "stale"

export type Poster = {
  /** "waiting" has no scene yet; "loading" has one, and waits for its pictures and fonts. */
  status: "waiting" | "loading" | "failed" | "ready"
  /** A picture's name, "qr" for a link that can't be encoded, "painting", or what the screen named as `missing`. */
  failure: string | undefined
  /** Of the scene's grid. */
  size: { width: number; height: number } | undefined
  /** For `PosterPreview` or `OffScreenPoster`, one of which must be mounted. */
  view: ReactNode
  /** Loads everything anew. */
  retry(): void
  /** `onBegin` is told only when the export really starts. */
  export(work: UseImage, onBegin?: () => void): Promise<ExportOutcome>
}

/**
 * One poster from its scene to its file. Whatever changes the scene or the member begins it anew, and an export that
 * is under way then ends without a word.
 */
export function usePoster(options: PosterOptions): Poster {
  const { draw, name, downloadName = name, missing, onRetry, sideBySide = false, tries = 1 } = options
  const { user } = useUser()
  const [retries, setRetries] = useState(0)

  const sketch = draw?.(painter.sketchTarget)
  const scope = JSON.stringify([user?.id, retries, sketch])
  const hasBadLink = stepsOfKind(sketch?.steps ?? [], "qr").some(({ link }) => !qrMatrixOf(link))
  const lack = missing ?? (hasBadLink ? "qr" : undefined)
  const painting = usePainting(draw && sketch && !lack ? { draw, sketch, scope } : undefined)
  const failure = lack ?? painting.failure

  // A new record for every scope, so that a poster that changes and changes back still ends its earlier exports.
  const current = useRef<{ scope: string; isExporting: boolean }>(undefined)
  useLayoutEffect(() => {
    current.current = { scope, isExporting: false }
    return () => {
      current.current = undefined
    }
  }, [scope])

  return {
    status: failure ? "failed" : painting.isReady ? "ready" : sketch ? "loading" : "waiting",
    failure,
    size: sketch && { width: sketch.width, height: sketch.height },
    view: painting.view,
    retry: () => {
      onRetry?.(failure)
      setRetries((count) => count + 1)
    },
    export: async (work, onBegin) => {
      const begun = current.current
      if (begun?.scope !== scope) return "stale"
      if (!painting.isReady) return "notReady"
      if (begun.isExporting && !sideBySide) return "busy"
      const identity = holdIdentity()
      begun.isExporting = true
      onBegin?.()
      const outcome = await exportPoster(
        {
          capture: painting.capture,
          tries,
          name: imageDelivery.savesTo === "downloads" ? downloadName : name,
          isCurrent: () => current.current === begun && identity.isCurrent(),
        },
        work,
      )
      begun.isExporting = false
      return outcome
    },
  }
}
