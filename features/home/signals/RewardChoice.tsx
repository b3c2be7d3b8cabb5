/*
 * Lets the member pick how many coffees a bounty pays, as a row of boxes with cups in them. The
 * chosen value lives in the parent.
 */
import { StyleSheet, View } from "react-native"
import { Choices } from "@/ui/Choices"
import { CHOICES_LOOKS, type ChoicesLook } from "@/ui/choicesLooks"
import { FieldLabel } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { useOwnTexts } from "@/ui/texts/locale"

/**
 * The composer starts a draft at 1, which has to stay in this list for a box to be chosen at
 * first.
 */
const REWARDS = [1, 2, 3]

const TEXTS = {
  label: ["悬赏额度", "Bounty amount"],
  coffees: [(count: number) => `悬赏 ${count} 杯咖啡`, (count: number) => `${count}-coffee bounty`],
} as const

const { bar, option } = CHOICES_LOOKS.boxes
/**
 * Builds on the shared boxes look. The zero flexBasis keeps three cups from starting out wider
 * than one.
 */
const CUPS: ChoicesLook = {
  bar,
  option: { ...option, flexBasis: 0, minHeight: 46 },
  chosen: { borderWidth: 2, borderColor: MARITIME.brassDeep, backgroundColor: MARITIME.picked },
  text: { color: MARITIME.brassDeep, fontSize: 18, lineHeight: 26 },
  chosenText: {},
}

type RewardChoiceProps = { value: number; onChange: (coffees: number) => void; disabled: boolean }

export function RewardChoice(props: RewardChoiceProps) {
  const t = useOwnTexts(TEXTS)
  // A value of 2 shows two cups and is described as "2-coffee bounty", so the number is also there
  // in words.
  const options = REWARDS.map((value) => ({
    value,
    label: "☕".repeat(value),
    description: t.coffees(value),
  }))
  return (
    <View style={styles.group}>
      <FieldLabel>{t.label}</FieldLabel>
      <Choices {...props} look={CUPS} label={t.label} options={options} />
    </View>
  )
}

const styles = StyleSheet.create({ group: { gap: 6 } })
