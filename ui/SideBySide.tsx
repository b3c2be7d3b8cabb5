import { Children, type ReactNode } from "react"
import { View } from "react-native"

type SideBySideProps = {
  wide: boolean
  gap?: number
  /** The children's shares of the width; equal without. */
  shares?: readonly number[]
  /** A missing one leaves its room to the others. */
  children: ReactNode
}

/** Its children in a row in a wide window, else one below the other. They keep their state when the window changes. */
export function SideBySide({ wide, gap = 14, shares, children }: SideBySideProps) {
  const columns = Children.map(children, (child, place) =>
    child ? <View style={[{ gap }, wide && { flex: shares?.[place] ?? 1 }]}>{child}</View> : null,
  )
  if (!columns?.length) return null
  return <View style={{ flexDirection: wide ? "row" : "column", gap }}>{columns}</View>
}
