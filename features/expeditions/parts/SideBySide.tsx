import type { ReactNode } from "react"
import { View } from "react-native"

type SideBySideProps = {
  wide: boolean
  gap: number
  /** A missing block leaves its room to the others. */
  blocks: readonly ReactNode[]
  /** The blocks' shares of the width; equal without. */
  shares?: readonly number[]
}

/** Blocks in a row in a wide window, else one below the other. They keep their state when the window changes. */
export function SideBySide({ wide, gap, blocks, shares }: SideBySideProps) {
  if (!blocks.some(Boolean)) return null
  return (
    <View style={{ flexDirection: wide ? "row" : "column", gap }}>
      {blocks.map(
        (block, place) =>
          !!block && (
            <View key={place} style={[{ gap }, wide && { flex: shares?.[place] ?? 1 }]}>
              {block}
            </View>
          ),
      )}
    </View>
  )
}
