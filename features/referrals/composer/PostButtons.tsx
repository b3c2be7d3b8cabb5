/*
 * Shows one button for each kind of post on offer and reports the kind that was pressed. The order
 * of `kinds` matters, as the first gets the primary look.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { useOwnTexts } from "@/ui/texts/locale"
import { KIND_TEXTS } from "../record/presentation"
import type { ReferralKind } from "../record/referral"

const TEXTS = {
  offer: ["发布内推", "Offer a referral"],
  seek: ["发布求推", "Ask for a referral"],
  broker: KIND_TEXTS.broker,
} as const

const ICONS = { offer: "briefcase", seek: "search", broker: "people" } as const

type PostButtonsProps = {
  kinds: readonly ReferralKind[]
  twoToALine: boolean
  onPress: (kind: ReferralKind) => void
}

export function PostButtons({ kinds, twoToALine, onPress }: PostButtonsProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.line}>
      {kinds.map((kind, index) => (
        <Button
          key={kind}
          look={index === 0 ? "primary" : "secondary"}
          icon={ICONS[kind]}
          label={t[kind]}
          onPress={() => onPress(kind)}
          style={twoToALine ? styles.half : styles.equal}
        />
      ))}
    </View>
  )
}

/**
 * With `half`, two buttons share a line: at a width of 400 each starts at 188, and with the gap of
 * 8 they take 384. A basis of 50% would need 408 and wrap. A third button moves to the next line
 * and grows to fill it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  half: { flexGrow: 1, flexBasis: "47%" },
  equal: { flex: 1 },
})
