import { useRef, useState } from "react"
import { Image, StyleSheet, View } from "react-native"
import type Svg from "react-native-svg"
import { PNG_PREFIX } from "@/platform/pngFile"
import { imageSourceOf, pictureKeyOf, pictureNameOf, withStandIns } from "../painters/pictures"
import { exportSizeOf, stepsOfKind, VECTOR_TARGET } from "../scene"
import { VectorPoster } from "../VectorPoster"
import type { Painter, UsePainting } from "./painting"

export const painter: Painter = { sketchTarget: VECTOR_TARGET, capturesItsView: true }

type Loads = Readonly<Record<string, "loaded" | "failed">>

export const usePainting: UsePainting = (job) => {
  const surface = useRef<Svg>(null)
  const [reports, setReports] = useState<{ scope?: string; loads: Loads }>({ scope: job?.scope, loads: {} })
  // Setting state while rendering makes React render again before the children, so the old scope's
  // loads are never shown as the new one's. The scopes are equal afterwards, which ends the
  // repetition.
  if (reports.scope !== job?.scope) setReports({ scope: job?.scope, loads: {} })
  if (!job) return { isReady: false, view: null, capture: async () => undefined }

  const { sketch, scope } = job
  const { loads } = reports
  // An image of an earlier scope may still answer late. Comparing with the scope held in state
  // drops that answer.
  const report = (key: string, outcome: Loads[string]) =>
    setReports((held) => (held.scope === scope ? { scope, loads: { ...held.loads, [key]: outcome } } : held))

  const pictures = stepsOfKind(sketch.steps, "picture")
  // Keyed by picture, so one that is used several times is loaded once. Pictures inside
  // `otherwise` are among them and must report too.
  const sources = new Map(pictures.map(({ source }) => [pictureKeyOf(source), source]))
  const isMissing = (key: string) => loads[key] === "failed"
  // Even an empty `otherwise` makes a picture optional, since an empty array is truthy.
  const missing = pictures.find(({ source, otherwise }) => !otherwise && isMissing(pictureKeyOf(source)))

  // "failed" is truthy as well, so an optional picture that failed counts as settled. A scene
  // without pictures is ready at once.
  return {
    isReady: !missing && [...sources.keys()].every((key) => loads[key]),
    failure: missing && pictureNameOf(missing),
    view: (
      <View key={scope} style={StyleSheet.absoluteFill}>
        <VectorPoster ref={surface} scene={{ ...sketch, steps: withStandIns(sketch.steps, isMissing) }} />
        {/* react-native-svg reports no failure, and no load of a picture that is in memory. These do, and
            unresized they put into memory just what the drawing looks for. */}
        {[...sources].map(([key, source]) => (
          <Image
            key={key}
            testID="poster-picture-probe"
            aria-hidden
            source={imageSourceOf(source)}
            resizeMethod="scale"
            onLoad={() => report(key, "loaded")}
            onError={() => report(key, "failed")}
            style={styles.probe}
          />
        ))}
      </View>
    ),
    capture: () =>
      new Promise((resolve) => {
        // Without a mounted view there is no drawing to read, and the promise must still settle.
        if (!surface.current) return resolve(undefined)
        surface.current.toDataURL(
          (base64) => resolve(base64 ? PNG_PREFIX + base64 : undefined),
          exportSizeOf(sketch),
        )
      }),
  }
}

const styles = StyleSheet.create({ probe: { position: "absolute", width: 2, height: 2, opacity: 0 } })
