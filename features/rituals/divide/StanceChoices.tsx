/*
 * Draws the two steps in which a member takes a side on a proposition and then guesses which side
 * holds the majority. Neither component keeps state: taps leave through callbacks, and isSending
 * comes in from the caller to put the strips on "waiting". Both steps build their strips from
 * SIDES, so the sides stand in the same order each time and each side needs its own text under
 * take, plainHint and guess.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ChoiceStrip } from "../daily/ChoiceStrip"
import { SIDES, type Side, type StanceProposition } from "./divideRecords"
import { DIVIDE_TEXTS } from "./divideTexts"

type SideChoiceProps = {
  prop: StanceProposition
  isSending: boolean
  onSide: (side: Side) => void
  onAbstain: () => void
}

export function SideChoice({ prop, isSending, onSide, onAbstain }: SideChoiceProps) {
  const t = useOwnTexts(DIVIDE_TEXTS)
  // A tag replaces the plain hint only when it has text: "x" is shown as "#x", while a missing or
  // empty tag falls back to t.plainHint for that side.
  const tags = { accept: prop.axisAcceptTag, reject: prop.axisRejectTag }
  return (
    <View style={styles.choices}>
      {SIDES.map((side) => (
        <ChoiceStrip
          key={side}
          label={t.take[side]}
          hint={tags[side] ? `#${tags[side]}` : t.plainHint[side]}
          state={isSending ? "waiting" : "open"}
          onPress={() => onSide(side)}
        />
      ))}
      <Button look="link" size="small" label={t.abstain} disabled={isSending} onPress={onAbstain} />
    </View>
  )
}

type MajorityGuessProps = { side: Side; isSending: boolean; onGuess: (majority: Side) => void }

/**
 * The type of `side` leaves out "note", so a member who abstained has no place here. The guess may
 * name either side, the member's own included.
 */
export function MajorityGuess({ side, isSending, onGuess }: MajorityGuessProps) {
  const t = useOwnTexts(DIVIDE_TEXTS)
  return (
    <View style={styles.choices}>
      <Text variant="small" tone="soft" style={styles.taken}>
        {t.yourSide} <Text bold>{t.stances[side]}</Text> {t.guessNext}
      </Text>
      {SIDES.map((majority) => (
        <ChoiceStrip
          key={majority}
          label={t.guess[majority]}
          hint={t.guessHint}
          state={isSending ? "waiting" : "open"}
          onPress={() => onGuess(majority)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  choices: { gap: 8 },
  // As high as a choice, so that a double tap on the first side lands here and not on a guess.
  taken: { paddingHorizontal: 12, paddingVertical: 13, borderRadius: 6, backgroundColor: MARITIME.picked },
})
