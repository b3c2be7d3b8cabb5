import type { ReactNode } from "react"
import { Text } from "@/ui/Text"

/** The caption at the head of a card or of a part of it. */
export function Label({ children }: { children: ReactNode }) {
  return (
    <Text variant="kicker" tone="dim">
      {children}
    </Text>
  )
}
