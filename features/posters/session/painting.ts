import type { ReactNode } from "react"
import type { DrawScene, PosterTarget, Scene } from "../scene"

type PaintingJob = {
  draw: DrawScene
  /** The scene as drawn for the painter's `sketchTarget`. */
  sketch: Scene
  /** Differs whenever the picture must be made anew. */
  scope: string
}

type Painting = {
  isReady: boolean
  /** The name of a required picture that did not load, or "painting". */
  failure?: string
  /** Fills its parent. */
  view: ReactNode
  /** The PNG as a data address; undefined where the painter gave none. */
  capture(): Promise<string | undefined>
}

/** What the phone's painter and its browser twin offer to `usePoster`. */
export type Painter = {
  /** What a scene can be drawn for at once, without fonts or a canvas. */
  sketchTarget: PosterTarget
  /** Whether `view` must be mounted for `capture` to answer. */
  capturesItsView: boolean
}

export type UsePainting = (job: PaintingJob | undefined) => Painting
