import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { MCard, MKicker } from "../kit/maritime"

type NearMissFaceProps = { kicker?: string; children: ReactNode }

export function NearMissFace({ kicker = "◐ NEAR-MISS · 擦肩", children }: NearMissFaceProps) {
  return (
    <MCard contentStyle={styles.content}>
      <MKicker>{kicker}</MKicker>
      {children}
    </MCard>
  )
}

const styles = StyleSheet.create({ content: { gap: 10 } })
