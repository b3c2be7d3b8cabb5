import type { ReactNode } from "react"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

type LabelProps = {
  children: ReactNode
  /** Stands on a dark card. */
  dark?: boolean
}

const ON_DARK = { color: withAlpha(MARITIME.onDark, 0.6) }

/** The caption at the head of a card or of a part of it. */
export function Label({ children, dark }: LabelProps) {
  return (
    <Text variant="kicker" tone="dim" style={dark && ON_DARK}>
      {children}
    </Text>
  )
}
