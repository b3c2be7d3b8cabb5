import { createContext, use } from "react"
import { View, type ViewProps, type ViewStyle } from "react-native"
import { sizeClassFor } from "./TopBar/sizeClass"
import { useResponsiveWidth } from "./useResponsiveViewport"

/** How wide a page's content grows: a form, a list, a board of several columns, a tab that fills the window. */
const COLUMN_WIDTHS = { narrow: 620, regular: 760, wide: 1_120, full: 1_760 }
const ROOMY_WINDOW = 520

export type ColumnWidth = keyof typeof COLUMN_WIDTHS | number

/** Set by `Page`, so that all its columns line up. */
export const ColumnWidthContext = createContext<ColumnWidth>("regular")

/** The style of the page's centred column, for the content of a list or scroll view. */
export function useColumnStyle(): ViewStyle {
  const width = use(ColumnWidthContext)
  const windowWidth = useResponsiveWidth()
  const usualMargin = windowWidth >= ROOMY_WINDOW ? 20 : 16
  const paddingHorizontal = width === "full" && sizeClassFor(windowWidth) === "wide" ? 32 : usualMargin
  const maxWidth = typeof width === "number" ? width : COLUMN_WIDTHS[width]
  return { width: "100%", maxWidth, alignSelf: "center", paddingHorizontal }
}

/**
 * How far the column's content is from the edge of a phone's window, to which a row that scrolls sideways runs. A wide window
 * has none to run to: there the row ends with the column.
 */
export function useColumnMargin(): number {
  const { paddingHorizontal } = useColumnStyle()
  return sizeClassFor(useResponsiveWidth()) === "wide" ? 0 : Number(paddingHorizontal)
}

/** The page's centred column, for what doesn't scroll. */
export function Column({ style, ...props }: ViewProps) {
  return <View {...props} style={[useColumnStyle(), style]} />
}
