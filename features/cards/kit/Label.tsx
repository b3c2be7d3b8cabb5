import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type LabelProps = {
  children: ReactNode
  /** Stands on a dark card. */
  dark?: boolean
}

/** The caption at the head of a card or of a part of it. */
export function Label({ children, dark }: LabelProps) {
  return <Text style={[styles.label, dark && styles.onDark]}>{children}</Text>
}

const styles = StyleSheet.create({
  label: { fontFamily: FONT.mono, fontSize: 10, lineHeight: 16, letterSpacing: 1.6, color: MARITIME.dim },
  onDark: { color: "rgba(255,255,255,0.6)" },
})
