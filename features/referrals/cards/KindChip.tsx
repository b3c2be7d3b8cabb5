import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { KIND_ACCENTS } from "../record/presentation"
import type { Referral } from "../record/referral"

const TEXTS = { offer: ["可内推", "Can refer"], broker: ["帮牵线", "Can introduce"] } as const

export function KindChip({ referral }: { referral: Referral }) {
  const t = useOwnTexts(TEXTS)
  const kind = referral.kind === "broker" ? "broker" : "offer"
  return (
    <View style={[styles.chip, { backgroundColor: KIND_ACCENTS[kind] }]}>
      <Text variant="caption" bold style={styles.text}>
        {t[kind]}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 4 },
  text: { color: MARITIME.onDark },
})
