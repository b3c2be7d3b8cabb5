import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"

type LockedCardProps = {
  feature: string
  /** The completeness of the profile that the feature asks for, and what there is, in percent. */
  threshold: number
  current: number
  hint: string
}

const TEXTS = {
  soon: ["漾快会了", "ALMOST READY"],
  nearly: ["就快了", "Nearly"],
} as const

/** A locked feature never looks complete. */
const FULLEST = 99

/** Stands in for a card that opens once the member has told more of themselves. */
export function LockedCardImpl({ feature, threshold, current, hint }: LockedCardProps) {
  const t = useOwnTexts(TEXTS)
  const caption = `✦ ${feature.toUpperCase()} · ${t.soon}`
  const filled = Math.min(FULLEST, Math.round((current / threshold) * 100))
  return (
    <Card>
      <Label>{caption}</Label>
      <View style={styles.progress}>
        <ProgressBar
          testID="unlocked"
          percent={filled}
          color={MARITIME.ink}
          track={MARITIME.line}
          height={4}
          style={styles.bar}
        />
        <Text variant="meta" tone="dim">
          {t.nearly}
        </Text>
      </View>
      <Text variant="small">{hint}</Text>
    </Card>
  )
}

const styles = StyleSheet.create({
  progress: { flexDirection: "row", alignItems: "center", gap: 10 },
  bar: { flex: 1 },
})
