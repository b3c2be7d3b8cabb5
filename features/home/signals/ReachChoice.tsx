import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const REACHES = ["bottle", "idea"] as const
type Reach = (typeof REACHES)[number]

const TEXTS = {
  bottle: {
    label: ["漂流瓶 · 给 1 人", "Bottle · To 1 person"],
    sub: ["24h · 回应后互见", "24h · reveal after reply"],
  },
  idea: {
    label: ["想法窄播 · 给 3-5 人", "Narrowcast · To 3–5"],
    sub: ["多人收到 · 等回响", "Wait for replies"],
  },
} as const

type ReachChoiceProps = { value: Reach; onChange: (reach: Reach) => void; disabled: boolean }

/** Whether a thought goes to one reader or to a few. */
export function ReachChoice({ value, onChange, disabled }: ReachChoiceProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <View role="radiogroup" style={styles.row}>
      {REACHES.map((reach) => {
        const { label, sub } = t[reach]
        const isChosen = reach === value
        return (
          <Pressable
            key={reach}
            role="radio"
            aria-label={`${label} · ${sub}`}
            aria-checked={isChosen}
            disabled={disabled}
            onPress={() => onChange(reach)}
            style={[styles.option, isChosen && styles.chosen]}
          >
            <Text variant="small" bold style={isChosen && styles.chosenLabel}>
              {label}
            </Text>
            <Text variant="caption" tone={isChosen ? "soft" : "dim"}>
              {sub}
            </Text>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  option: {
    flex: 1,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  chosen: { borderColor: MARITIME.purple, backgroundColor: withAlpha(MARITIME.purple, 0.06) },
  chosenLabel: { color: MARITIME.purple },
})
