/*
 * Gives the steps of the invitation page a common frame: a paper panel with a heading block above
 * whatever the caller puts inside. Beside it stand a solid button look in a colour of the caller's
 * choice and a box that shows an outgoing text before it is sent.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import type { ButtonLook } from "@/ui/Button"
import { BUTTON_LOOKS } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

/**
 * Uses one colour for fill and border, so no edge shows. The label takes the palette's colour for
 * dark grounds, so the given colour must be dark enough to carry it. The disabled look is that of
 * the primary button and ignores the given colour.
 */
export const filledLook = (color: string): ButtonLook => ({
  box: { backgroundColor: color, borderColor: color },
  text: { color: MARITIME.onDark },
  disabled: BUTTON_LOOKS.primary.disabled,
})

type InvitePanelProps = { kicker?: string; title: string; lead: string; children: ReactNode }

export function InvitePanel({ kicker, title, lead, children }: InvitePanelProps) {
  // The double negation matters for an empty kicker: React Native accepts no bare string inside a
  // View, not even an empty one, whereas false renders nothing.
  return (
    <PaperPanel screws={false} texture={false} style={styles.panel} contentStyle={styles.content}>
      <View style={styles.head}>
        {!!kicker && (
          <Text variant="kicker" tone="brass" bold>
            {kicker}
          </Text>
        )}
        <Text role="heading" aria-level={2} variant="title">
          {title}
        </Text>
        <Text variant="caption" tone="dim">
          {lead}
        </Text>
      </View>
      {children}
    </PaperPanel>
  )
}

/** A text exactly as it will go out. */
export function Preview({ label, text }: { label: string; text: string }) {
  return (
    <View style={styles.preview}>
      <Text variant="caption" tone="brass" bold>
        {label}
      </Text>
      <Text variant="small" tone="soft">
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1 },
  content: { gap: 12, padding: 18 },
  head: { gap: 3 },
  preview: {
    gap: 4,
    padding: 12,
    borderLeftWidth: 3,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paper,
  },
})
