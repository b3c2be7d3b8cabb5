import { useEffect, useRef } from "react"
import { Platform, type View } from "react-native"

/**
 * The ref of a control that takes a browser's focus when `isActive` turns true: the one that was pressed is gone by
 * then. The focus on opening and closing a sheet needs no help; react-native-web's Modal moves it.
 */
export function useWebFocusWhenActive(isActive: boolean) {
  const target = useRef<View>(null)
  useEffect(() => {
    if (isActive && Platform.OS === "web") target.current?.focus()
  }, [isActive])
  return target
}
