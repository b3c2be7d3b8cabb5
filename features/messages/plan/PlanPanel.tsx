import { Children, type ReactNode, useState } from "react"
import { StyleSheet, View, type ViewStyle } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type PlanPanelProps = {
  title: string
  /** A small line above the title. */
  kicker?: string
  /** Stands to the right of the title. */
  aside?: ReactNode
  testID?: string
  children: ReactNode
}

/** The frame of every card above the messages. A tap on its title folds it away, which leaves them room. */
export function PlanPanel({ title, kicker, aside, testID, children }: PlanPanelProps) {
  const [isFolded, setIsFolded] = useState(false)
  const hasBody = Children.toArray(children).length > 0

  return (
    <View testID={testID} style={styles.panel}>
      {!!kicker && (
        <Text variant="kicker" tone="brass" style={styles.kicker}>
          {kicker}
        </Text>
      )}
      <Pressable
        aria-label={aside ? undefined : title}
        aria-expanded={hasBody ? !isFolded : undefined}
        disabled={!hasBody}
        onPress={hasBody ? () => setIsFolded(!isFolded) : undefined}
        style={styles.head}
      >
        <Text variant="heading" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {aside}
        {hasBody && (
          <Text aria-hidden variant="caption" tone="brass">
            {isFolded ? "▾" : "▴"}
          </Text>
        )}
      </Pressable>
      {hasBody && (
        // Folded, it keeps what the member has written.
        <View style={[styles.body, isFolded && styles.folded]}>{children}</View>
      )}
    </View>
  )
}

export function PlanHint({ children }: { children: string }) {
  return (
    <Text variant="caption" tone="dim">
      {children}
    </Text>
  )
}

/** A time and place, or a note. */
export function PlanLine({ children, maxLines = 6 }: { children: string; maxLines?: number }) {
  return (
    <Text variant="body" tone="soft" numberOfLines={maxLines}>
      {children}
    </Text>
  )
}

/** Buttons side by side, and below one another where they don't fit. */
export function PlanButtons({ children }: { children: ReactNode }) {
  return <View style={styles.buttons}>{children}</View>
}

/** For a button that takes the room its neighbours leave. */
export const FILLS_ROW: ViewStyle = { flexGrow: 1 }

const styles = StyleSheet.create({
  panel: {
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderLeftWidth: 3,
    borderLeftColor: MARITIME.brass,
    borderRadius: 8,
    backgroundColor: MARITIME.paperSoft,
  },
  kicker: { marginTop: 10, marginBottom: -6, paddingHorizontal: 12 },
  head: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 12 },
  title: { flex: 1 },
  body: { gap: 8, paddingHorizontal: 12, paddingBottom: 10 },
  folded: { display: "none" },
  buttons: { flexDirection: "row", flexWrap: "wrap", columnGap: 12, rowGap: 6 },
})
