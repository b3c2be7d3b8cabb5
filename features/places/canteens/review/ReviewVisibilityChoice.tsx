import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { MySpotReview } from "../spotRecords"
import { REVIEW_VISIBILITIES } from "./reviewRules"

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
        const isChosen = visibility === value
        return (
          <Pressable
            key={visibility}
            role="radio"
            aria-checked={isChosen}
            disabled={disabled}
            onPress={() => onChange(visibility)}
            style={[styles.option, isChosen && { borderColor: accent }]}
          >
            <Text variant="small" bold style={isChosen && { color: accent }}>
              {isChosen && "✓ "}
              {TEXTS[visibility].label}
            </Text>
            <Text variant="caption" tone="dim">
              {TEXTS[visibility].note}
            </Text>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  options: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  option: {
    flexGrow: 1,
    flexBasis: 140,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
})
