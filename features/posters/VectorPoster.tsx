import { type Ref, useId } from "react"
import Svg from "react-native-svg"
import { VectorSteps } from "./painters/VectorSteps"
import type { Scene } from "./scene"

type VectorPosterProps = {
  /** Drawn for `VECTOR_TARGET`. */
  scene: Scene
  /** The height follows. Without it, the drawing fills its parent. */
  width?: number
  ref?: Ref<Svg>
}

/** A scene as vector graphics: every thumbnail, and on the phone the poster itself. Its parent says what it shows. */
export function VectorPoster({ scene, width, ref }: VectorPosterProps) {
  const id = useId().replace(/\W/g, "")
  return (
    <Svg
      ref={ref}
      aria-hidden
      width={width ?? "100%"}
      height={width === undefined ? "100%" : (width * scene.height) / scene.width}
      viewBox={`0 0 ${scene.width} ${scene.height}`}
    >
      <VectorSteps steps={scene.steps} id={id} />
    </Svg>
  )
}
