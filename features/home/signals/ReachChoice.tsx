/*
 * Offers the bottle and the idea as two cards in a radio group. It holds no choice itself: the
 * parent passes the current value and hears of a press through onChange.
 */
import { StyleSheet, View } from "react-native"
import { OptionCard } from "@/ui/OptionCard"
import { MARITIME } from "@/ui/palette"
import { useOwnTexts } from "@/ui/texts/locale"

/**
 * The order here is the order on screen, and Reach is derived from the list, so a new entry also
 * needs its texts. A bounty is left out because it opens from its own row.
 */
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
      {REACHES.map((reach) => (
        <OptionCard
          key={reach}
          label={t[reach].label}
          note={t[reach].sub}
          description={`${t[reach].label} · ${t[reach].sub}`}
          isChosen={reach === value}
          accent={MARITIME.purple}
          disabled={disabled}
          onPress={() => onChange(reach)}
          style={styles.option}
        />
      ))}
    </View>
  )
}

/**
 * Equal flex gives both cards the same width, whatever the length of their labels.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  option: { flex: 1, alignItems: "flex-start", paddingHorizontal: 10, borderLeftWidth: 4 },
})
