import { Children, type ReactNode, useState } from "react"
import { Pressable, StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** The frame of every card of the meetup plan. A tap on its title folds it away, which leaves the messages room. */
export function PlanPanel({ title, children }: { title: string; children: ReactNode }) {
  const [isFolded, setIsFolded] = useState(false)
  const hasBody = Children.toArray(children).length > 0

  return (
    <View style={styles.panel}>
      <Pressable
        role={hasBody ? "button" : undefined}
        aria-label={title}
        aria-expanded={hasBody ? !isFolded : undefined}
        disabled={!hasBody}
        onPress={() => setIsFolded(!isFolded)}
        style={styles.head}
      >
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {hasBody && <Text style={styles.chevron}>{isFolded ? "▾" : "▴"}</Text>}
      </Pressable>
      {hasBody && (
        // Folded, it keeps what the member has written.
        <View style={[styles.body, isFolded && styles.folded]}>{children}</View>
      )}
    </View>
  )
}

export function PlanHint({ children }: { children: string }) {
  return <Text style={styles.hint}>{children}</Text>
}

/** A time and place, or a note. */
export function PlanLine({ children, maxLines = 6 }: { children: string; maxLines?: number }) {
  return (
    <Text numberOfLines={maxLines} style={styles.line}>
      {children}
    </Text>
  )
}

/** Buttons or choices side by side, and below one another where they don't fit. */
export function PlanButtons({ children }: { children: ReactNode }) {
  return <View style={styles.buttons}>{children}</View>
}

const styles = StyleSheet.create({
  panel: {
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderLeftWidth: 3,
    borderLeftColor: MARITIME.brass,
    borderRadius: 8,
    backgroundColor: MARITIME.paperSoft,
  },
  head: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 40, paddingHorizontal: 12 },
  title: {
    flex: 1,
    color: MARITIME.ink,
    fontFamily: FONT.serif,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: "700",
  },
  chevron: { color: MARITIME.brassDeep, fontSize: 12 },
  body: { gap: 8, paddingHorizontal: 12, paddingBottom: 10 },
  folded: { display: "none" },
  hint: { color: MARITIME.dim, fontSize: 12, lineHeight: 17 },
  line: { color: MARITIME.inkSoft, fontSize: 14, lineHeight: 20 },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
})
