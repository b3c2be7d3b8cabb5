/*
 * Gives the near-miss views a common frame: a card with a kicker on top and evenly spaced content.
 */
import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { useOwnTexts } from "@/ui/texts/locale"
import { MCard, MKicker } from "../kit/maritime"

const TEXTS = {
  kicker: ["◐ NEAR-MISS · 擦肩", "◐ NEAR-MISS"],
} as const

type NearMissFaceProps = { kicker?: string; children: ReactNode }

/**
 * A caller's kicker replaces the general one; only a missing one falls back to it.
 */
export function NearMissFace({ kicker, children }: NearMissFaceProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <MCard contentStyle={styles.content}>
      <MKicker>{kicker ?? t.kicker}</MKicker>
      {children}
    </MCard>
  )
}

const styles = StyleSheet.create({ content: { gap: 10 } })
