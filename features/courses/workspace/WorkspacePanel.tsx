/*
 * Frames content under a headline, with a coloured top edge and an optional footer. The headline
 * is a component of its own and can also stand without the frame. Inside the panel it takes the
 * accent as its colour and the larger title style.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME, maritimeShadow } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * Shared by both components' props, so the panel can hand everything it doesn't use itself on to
 * the headline.
 */
type Headline = { eyebrow: string; title?: string; line: string }

type WorkspacePanelProps = Headline & { accent: string; footer?: string; children?: ReactNode }

/** The frame of both ways from a course to people. */
export function WorkspacePanel({ accent, footer, children, ...headline }: WorkspacePanelProps) {
  return (
    <View style={[styles.panel, { borderTopColor: accent }]}>
      <WorkspaceHeadline {...headline} color={accent} variant="title" />
      {children}
      {!!footer && (
        <Text variant="caption" tone="dim" style={styles.footer}>
          {footer}
        </Text>
      )}
    </View>
  )
}

type WorkspaceHeadlineProps = Headline & { color: string; variant?: "title" | "heading" }

/**
 * Without a variant the title gets the smaller heading style, which suits a headline inside other
 * content.
 */
export function WorkspaceHeadline({
  eyebrow,
  title,
  line,
  color,
  variant = "heading",
}: WorkspaceHeadlineProps) {
  // As a polite live region, the headline is read out when its words change, once the screen
  // reader has finished speaking. A missing or empty title leaves no empty heading behind.
  return (
    <View aria-live="polite" style={styles.headline}>
      <Text variant="kicker" bold style={{ color }}>
        {eyebrow}
      </Text>
      {!!title && (
        <Text role="heading" variant={variant}>
          {title}
        </Text>
      )}
      <Text variant="small" tone="dim">
        {line}
      </Text>
    </View>
  )
}

/**
 * The accent set on the panel overrides borderColor at the top edge only, which is also the
 * thicker one, 4 against 1.
 */
const styles = StyleSheet.create({
  panel: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderTopWidth: 4,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
    ...maritimeShadow(0.08),
  },
  headline: { gap: 4 },
  footer: { paddingTop: 10, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
})
