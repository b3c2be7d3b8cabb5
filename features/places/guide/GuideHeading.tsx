import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Text, type TextProps } from "@/ui/Text"
import { Titles } from "@/ui/Titles"
import { useGuide } from "./useGuide"

/** The small spaced line in the school's colour. */
export function GuideEyebrow({ style, ...props }: TextProps) {
  const { accent } = useGuide()
  return <Text variant="kicker" bold {...props} style={[{ color: accent }, style]} />
}

type GuideHeadingProps = {
  eyebrow: string
  title: string
  note?: string
  /** At the right, such as a count; below where there is no room. */
  children?: ReactNode
}

/** What stands above a section of a guide. */
export function GuideHeading({ eyebrow, title, note, children }: GuideHeadingProps) {
  const { accent } = useGuide()
  return (
    <View style={styles.line}>
      <Titles
        kicker={eyebrow}
        title={title}
        lead={note}
        accent={accent}
        level={2}
        style={note ? styles.texts : styles.title}
      />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-end", columnGap: 12, rowGap: 6 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 220 },
  /** Breaks only where it has the line to itself. */
  title: { flexGrow: 1, flexShrink: 1 },
})
