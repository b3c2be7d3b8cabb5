import type { ViewStyle } from "react-native"

/** Keeps a conversation readable on a wide window. */
export const THREAD_COLUMN: ViewStyle = { width: "100%", maxWidth: 760, alignSelf: "center" }
