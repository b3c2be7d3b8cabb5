import { createContext, use } from "react"
import { View, type ViewProps, type ViewStyle } from "react-native"
import { useResponsiveWidth } from "./useResponsiveViewport"

/** How wide a page's content grows: a form, a list, a board of several columns. */
const COLUMN_WIDTHS = { narrow: 620, regular: 760, wide: 1_120 }
const ROOMY_WINDOW = 520

export type ColumnWidth = keyof typeof COLUMN_WIDTHS | number

/** Set by `Page`, so that all its columns line up. */
export const ColumnWidthContext = createContext<ColumnWidth>("regular")

/** The style of the page's centred column, for the content of a list or scroll view. */
export function useColumnStyle(): ViewStyle {
  const width = use(ColumnWidthContext)
  const paddingHorizontal = useResponsiveWidth() >= ROOMY_WINDOW ? 20 : 16
  const maxWidth = typeof width === "number" ? width : COLUMN_WIDTHS[width]
  return { width: "100%", maxWidth, alignSelf: "center", paddingHorizontal }
}

/** The page's centred column, for what doesn't scroll. */
export function Column({ style, ...props }: ViewProps) {
  return <View {...props} style={[useColumnStyle(), style]} />
}
