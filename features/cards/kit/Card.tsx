/*
 * Draws the padded, rounded box around a card's contents. `accent` picks an entry of `accents`,
 * whose keys are also the values that the prop allows, so a new look needs just a new entry there.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"

/** The ambers of a warm card. */
export const WARM = { ground: "#fef3c7", label: "#78350f", text: "#451a03" } as const

type CardProps = { children: ReactNode; accent?: keyof typeof accents }

/** The box of a card below a reply. */
export function Card({ children, accent = "white" }: CardProps) {
  return <View style={[styles.card, accents[accent]]}>{children}</View>
}

const styles = StyleSheet.create({
  card: { gap: 10, marginTop: 8, padding: 16, borderRadius: 12 },
})

/**
 * White has the border.
 */
const accents = StyleSheet.create({
  white: { borderWidth: 1, borderColor: MARITIME.line, backgroundColor: MARITIME.surface },
  warm: { backgroundColor: WARM.ground },
  dark: { backgroundColor: MARITIME.ink },
})
