import { useSyncExternalStore } from "react"
import { Dimensions, type ScaledSize } from "react-native"

/** What a page is drawn for when it is prepared before any browser has opened it. */
const RESPONSIVE_WEB_HYDRATION_WIDTH = 390
const RESPONSIVE_WEB_HYDRATION_HEIGHT = 844

const PREPARED = { width: RESPONSIVE_WEB_HYDRATION_WIDTH, height: RESPONSIVE_WEB_HYDRATION_HEIGHT }

type Viewport = Pick<ScaledSize, "width" | "height">

function subscribe(onChange: () => void): () => void {
  const subscription = Dimensions.addEventListener("change", onChange)
  return () => subscription.remove()
}

/** The size of the app's window; the component follows it. */
export const useResponsiveViewport = (): Viewport =>
  useSyncExternalStore<Viewport>(
    subscribe,
    () => Dimensions.get("window"),
    () => PREPARED,
  )

export const useResponsiveWidth = (): number => useResponsiveViewport().width
