import type { Ref } from "react"
import type { View } from "react-native"

/** Only a browser needs a mark on a button that is off: the phone's ref goes through as it is. */
export const useOffMark = (ref: Ref<View> | undefined, _isOff: boolean): Ref<View> | undefined => ref
