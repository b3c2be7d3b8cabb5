import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Avatar } from "@/ui/Avatar"
import { initialOf, personTone } from "@/ui/person"
import { Text } from "@/ui/Text"

const BADGE_SIZE = 40

type PersonLineProps = {
  person: { name: string; school?: string; initials?: string }
  /** The person's name without it. */
  title?: string
  note: string
  /** Stands at the right end. */
  children?: ReactNode
}

/** Somebody in a card: a round badge with their initials, and two lines beside it. */
export function PersonLine({
  person: { name, school = "", initials },
  title = name,
  note,
  children,
}: PersonLineProps) {
  const avatar = { glyph: initials || initialOf(name), bg: personTone(name, school), isEmoji: false }
  return (
    <View style={styles.line}>
      <Avatar avatar={avatar} size={BADGE_SIZE} radius={BADGE_SIZE / 2} />
      <View style={styles.words}>
        <Text variant="heading">{title}</Text>
        <Text variant="caption" tone="dim">
          {note}
        </Text>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  words: { flex: 1 },
})
