import type { ViewStyle } from "react-native"

/** Keeps lines readable on a wide window. */
export const COLUMN: ViewStyle = { width: "100%", maxWidth: 760, alignSelf: "center" }
