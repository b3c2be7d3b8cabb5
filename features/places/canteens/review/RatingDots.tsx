/*
 * Shows a row of numbered dots for giving one rating, built as a radio group. It holds no state:
 * the caller passes the value and gets the tapped rating through onChange.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { RATINGS } from "./reviewRules"

type RatingDotsProps = {
  /** For screen readers: what is being rated. */
  label: string
  /** 0 before the first tap. */
  value: number
  accent: string
  /**
   * Stops taps on all the dots at once; their colours don't change.
   */
  disabled: boolean
  /**
   * Takes only a member of RATINGS, so a tap can't bring a rating back to 0.
   */
  onChange: (rating: (typeof RATINGS)[number]) => void
}

/**
 * The dots fill up to the value, but just one counts as checked: with 3, dots 1 to 3 have the
 * accent colour and only 3 is announced as chosen. With 0 none is filled or checked.
 */
export function RatingDots({ label, value, accent, disabled, onChange }: RatingDotsProps) {
  return (
    <View role="radiogroup" aria-label={label} style={styles.dots}>
      {RATINGS.map((rating) => (
        <Pressable
          key={rating}
          role="radio"
          aria-label={`${rating} 分`}
          aria-checked={rating === value}
          disabled={disabled}
          onPress={() => onChange(rating)}
          style={styles.centered}
        >
          <View
            style={[
              styles.centered,
              styles.dot,
              rating <= value && { borderColor: accent, backgroundColor: accent },
            ]}
          >
            <Text variant="meta" bold tone={rating <= value ? "onDark" : "dim"} allowFontScaling={false}>
              {rating}
            </Text>
          </View>
        </Pressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  dots: { flexDirection: "row" },
  centered: { alignItems: "center", justifyContent: "center" },
  dot: {
    width: 28,
    height: 28,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
})
