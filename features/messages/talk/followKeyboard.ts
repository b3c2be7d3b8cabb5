import { Dimensions, Keyboard, Platform } from "react-native"

/** More than a browser's own bars take, and less than any keyboard. */
const KEYBOARD_LEAST_HEIGHT = 150

/** A browser tells nothing of its keyboard but that the page has become lower. Where there is a mouse, that is the window. */
function followPageHeight(onChange: (isOpen: boolean) => void): () => void {
  if (matchMedia("(pointer: fine)").matches) return () => {}
  let whole = Dimensions.get("window")
  const subscription = Dimensions.addEventListener("change", ({ window }) => {
    if (window.width !== whole.width || window.height > whole.height) whole = window
    onChange(window.height < whole.height - KEYBOARD_LEAST_HEIGHT)
  })
  return () => subscription.remove()
}

/** Tells when the keyboard opens and closes. Returns what unsubscribes. */
export function followKeyboard(onChange: (isOpen: boolean) => void): () => void {
  if (Platform.OS === "web") return followPageHeight(onChange)
  const opening = Keyboard.addListener("keyboardDidShow", () => onChange(true))
  const closing = Keyboard.addListener("keyboardDidHide", () => onChange(false))
  return () => {
    opening.remove()
    closing.remove()
  }
}
