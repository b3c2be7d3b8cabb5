import type { ReactNode } from "react"
import type { CellRendererProps } from "react-native"

/** What a FlatList wraps each row in. On the phone its own view serves; see the browser's twin. */
export const ListCell: ((props: CellRendererProps<unknown>) => ReactNode) | undefined = undefined
