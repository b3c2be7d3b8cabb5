import { Platform, type TextInputKeyPressEvent } from "react-native"

type Held = { shiftKey?: boolean; altKey?: boolean }

/** What a key press carries in the browser. */
type BrowserKeyPress = Held & {
  nativeEvent: Held & { key: string; isComposing?: boolean; keyCode?: number }
  target: { selectionStart?: number | null; selectionEnd?: number | null }
  preventDefault(): void
}

/** Some browsers tell only by this code that an input method takes the key. */
const COMPOSING_KEY_CODE = 229

/**
 * The key handler of a message field: Enter sends, Shift+Enter and Alt+Enter begin a new line. There is none on the
 * phone, where the keyboard's return key always begins a new line.
 */
export function useComposerKeys(value: string, setValue: (text: string) => void, send: () => void) {
  if (Platform.OS !== "web") return undefined
  return (event: TextInputKeyPressEvent) => {
    const press = event as unknown as BrowserKeyPress
    const { key, isComposing, keyCode, shiftKey = press.shiftKey, altKey = press.altKey } = press.nativeEvent
    if (key !== "Enter" || isComposing || keyCode === COMPOSING_KEY_CODE || shiftKey) return
    press.preventDefault()
    if (!altKey) return send()
    const { selectionStart, selectionEnd } = press.target
    const end = value.length
    setValue(`${value.slice(0, selectionStart ?? end)}\n${value.slice(selectionEnd ?? end)}`)
  }
}
