import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { GalaCopy, type GalaTone } from "../../look/GalaCopy"
import { GOLD_DIM } from "../../look/palette"

type LedgerBlockProps = {
  kicker?: string
  tone?: GalaTone
  title?: string
  sub: string
  children?: ReactNode
}

export function LedgerBlock({ kicker, tone = "gold", title, sub, children }: LedgerBlockProps) {
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        {!!kicker && (
          <GalaCopy variant="kicker" tone={tone}>
            {kicker}
          </GalaCopy>
        )}
        {!!title && <GalaCopy variant="heading">{title}</GalaCopy>}
        <GalaCopy variant="small" tone="dim">
          {sub}
        </GalaCopy>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 10, paddingTop: 14, borderTopWidth: 1, borderColor: GOLD_DIM },
  head: { gap: 3 },
})
