import { Platform } from "react-native"

type KeyPress = { key: string; preventDefault(): void }

/** Props for a tab or a checkbox: in the browser the toolkit lets the space bar press plain buttons only. */
export function pressedBySpaceBar(press: () => void) {
  if (Platform.OS !== "web") return {}
  return {
    onKeyDown(event: KeyPress) {
      if (event.key !== " ") return
      event.preventDefault()
      press()
    },
  }
}
