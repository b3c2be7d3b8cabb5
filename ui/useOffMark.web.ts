import { useImperativeHandle, useLayoutEffect, useRef } from "react"
import type { View } from "react-native"
import type * as Phone from "./useOffMark"

/** Tells screen readers that the button is off; from `aria-disabled`, react-native-web makes `disabled` as well. */
export const useOffMark: typeof Phone.useOffMark = (ref, isOff) => {
  const control = useRef<View>(null)
  useImperativeHandle(ref, () => control.current as View)
  useLayoutEffect(() => {
    if (!isOff) return
    const button = control.current as unknown as HTMLElement
    button.setAttribute("aria-disabled", "true")
    return () => button.removeAttribute("aria-disabled")
  }, [isOff])
  return control
}
