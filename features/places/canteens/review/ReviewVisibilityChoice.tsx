/*
 * Lets the member choose who can see a review, as a radio group of two cards. The choice lives
 * with the caller, which passes the value and receives the new one.
 */
import { StyleSheet, View } from "react-native"
import { OptionCard } from "@/ui/OptionCard"
import type { MySpotReview } from "../spotRecords"
import { REVIEW_VISIBILITIES } from "./reviewRules"

/**
 * Needs an entry for each member of REVIEW_VISIBILITIES, because the cards look their texts up by
 * it.
 */
const TEXTS = {
  anon: { label: "匿名公开", note: "帮助其他同学" },
  private: { label: "仅自己可见", note: "只留作个人记录" },
}

type ReviewVisibilityChoiceProps = {
  value: MySpotReview["visibility"]
  accent: string
  disabled: boolean
  onChange: (visibility: MySpotReview["visibility"]) => void
}

export function ReviewVisibilityChoice({ value, accent, disabled, onChange }: ReviewVisibilityChoiceProps) {
  return (
    <View role="radiogroup" aria-label="谁能看到" style={styles.options}>
      {REVIEW_VISIBILITIES.map((visibility) => {
        // The chosen card also gets a check mark in its label, so the choice doesn't rest on
        // colour alone.
        const isChosen = visibility === value
        const { label, note } = TEXTS[visibility]
        return (
          <OptionCard
            key={visibility}
            label={isChosen ? `✓ ${label}` : label}
            note={note}
            isChosen={isChosen}
            accent={accent}
            disabled={disabled}
            onPress={() => onChange(visibility)}
            style={styles.option}
          />
        )
      })}
    </View>
  )
}

/**
 * Two cards of 140 and the gap of 8 need 288 pixels to stand side by side; in a narrower row the
 * second wraps, and each grows to fill its line.
 */
const styles = StyleSheet.create({
  options: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  option: { flexGrow: 1, flexBasis: 140 },
})
