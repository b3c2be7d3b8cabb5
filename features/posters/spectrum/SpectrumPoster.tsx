import { View } from "react-native"
import { PROFILE_POSTER_WIDTH } from "../profilePosterLayout"
import { VECTOR_TARGET } from "../scene"
import type { SpectrumPosterModel } from "../spectrumPosterModel"
import { VectorPoster } from "../VectorPoster"
import { spectrumPosterScene } from "./spectrumPosterScene"

type SpectrumPosterProps = { model: SpectrumPosterModel; link?: string; width?: number }

/** A stance poster to look at; one to export goes through `usePoster`. Without `link` it has no QR code. */
export function SpectrumPoster({ model, link, width = PROFILE_POSTER_WIDTH }: SpectrumPosterProps) {
  return (
    <View role="img" aria-label={`${model.title}立场海报`}>
      <VectorPoster scene={spectrumPosterScene(model, link, VECTOR_TARGET)} width={width} />
    </View>
  )
}
