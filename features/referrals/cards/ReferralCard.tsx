import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME } from "@/ui/palette"
import type { Referral } from "../record/referral"

/** The strip of a post that others see. */
export const stripOf = ({ kind }: Referral): string => (kind === "broker" ? "#9a6a2a" : "#5b783c")

type ReferralCardProps = {
  strip?: string
  style?: StyleProp<ViewStyle>
  testID?: string
  children: ReactNode
}

/** The frame of every card on the board, with a strip of colour along its top. It grows to the height of its row. */
export function ReferralCard({ strip, style, testID, children }: ReferralCardProps) {
  return (
    <View testID={testID} style={[styles.card, style]}>
      {!!strip && <View style={[styles.strip, { backgroundColor: strip }]} />}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    gap: 10,
    padding: 14,
    paddingTop: 17,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
    overflow: "hidden",
  },
  strip: { position: "absolute", top: 0, right: 0, left: 0, height: 4 },
})
