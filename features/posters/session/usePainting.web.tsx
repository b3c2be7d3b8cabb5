/*
 * Paints the poster on a canvas in the browser and keeps the PNG, which serves both as the view
 * and as the capture. An effect runs once for each scope: it waits for a frame, paints, and stores
 * either the picture or the name of what failed.
 */
import { useEffect, useEffectEvent, useState } from "react"
import { afterFrame } from "@/core/afterFrame"
import { MissingPictureError, paintOnCanvas } from "../painters/paintOnCanvas"
import { estimateTextWidth } from "../posterText"
import type { Painter, UsePainting } from "./painting"

export const painter: Painter = {
  sketchTarget: { painter: "canvas", measure: estimateTextWidth },
  capturesItsView: false,
}

type Painted = { scope: string; png?: string; failure?: string }

export const usePainting: UsePainting = (job) => {
  const scope = job?.scope
  const [painted, setPainted] = useState<Painted>()
  // Reads the latest job without being a dependency, so a new `job` object with the same scope
  // doesn't paint again.
  const paint = useEffectEvent(async () => job && paintOnCanvas(job.draw, job.sketch))

  useEffect(() => {
    if (scope === undefined) return
    let isCurrent = true
    // The screen that shows the poster comes first.
    void afterFrame()
      .then(() => (isCurrent ? paint() : undefined))
      .then(
        (png) => ({ png }),
        (error) => ({ failure: error instanceof MissingPictureError ? error.pictureName : "painting" }),
      )
      .then((outcome) => isCurrent && setPainted({ scope, ...outcome }))
    return () => {
      isCurrent = false
      setPainted(undefined)
    }
  }, [scope])

  // In the first render after a scope change the state still holds the old picture. This
  // comparison hides it until the cleanup has cleared it.
  const { png, failure }: Partial<Painted> = painted && painted.scope === scope ? painted : {}
  return {
    isReady: png !== undefined,
    failure,
    // A real <img> of the export itself, which a long press saves also where a browser allows no download.
    view: png && <img src={png} alt="" style={FILL} />,
    capture: async () => png,
  }
}

const FILL = { position: "absolute", width: "100%", height: "100%" } as const
