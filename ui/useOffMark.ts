import type { Ref } from "react"
import type { View } from "react-native"

/** The ref for a button that `Pressable` switches off by itself, which only a browser asks for. */
export const useOffMark = (ref: Ref<View> | undefined, _isOff: boolean): Ref<View> | undefined => ref
