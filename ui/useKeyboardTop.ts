import { useEffect, useState } from "react"
import { Keyboard } from "react-native"

/** Where in the window the phone's keyboard begins; without one, and in a browser, infinitely far down. */
export function useKeyboardTop(): number {
  // A keyboard that is open already sends no event.
  const [top, setTop] = useState(
    () => (Keyboard.isVisible() && Keyboard.metrics()?.screenY) || Number.POSITIVE_INFINITY,
  )

  useEffect(() => {
    const opening = Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) =>
      setTop(endCoordinates.screenY),
    )
    const closing = Keyboard.addListener("keyboardDidHide", () => setTop(Number.POSITIVE_INFINITY))
    return () => {
      opening.remove()
      closing.remove()
    }
  }, [])

  return top
}
