/*
 * Draws the row of buttons under a post: open, share, and either the member's own badge or a way
 * to message the publisher. Opening is left to the caller, sharing goes straight to
 * openReferralShare, and messaging runs through the shared card actions.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { useOwnTexts } from "@/ui/texts/locale"
import { type CardSource, openReferralShare } from "../record/openReferral"
import { CARD_TEXTS } from "./cardTexts"
import type { PostCardProps } from "./useReferralCardActions"

type CardButtonsProps = PostCardProps & {
  /**
   * Passed along with both sharing and messaging, to say which place the tap came from.
   */
  source: CardSource
  company: string
  openLabel: string
  onOpen: () => void
  /** On the member's own post, in place of the way to its publisher. */
  ownBadge?: ReactNode
}

export function CardButtons({
  referral,
  actions,
  source,
  company,
  openLabel,
  onOpen,
  ownBadge,
}: CardButtonsProps) {
  const t = useOwnTexts(CARD_TEXTS)
  // Only the card being reached shows the hourglass, but the button is disabled on the others too:
  // they share one reachingId, so a second message can't be started from them meanwhile.
  const isReaching = actions.reachingId === referral.id
  return (
    <View style={styles.line}>
      <Button size="small" look="outline" label={openLabel} onPress={onOpen} style={styles.button} />
      <Button
        size="small"
        look="outline"
        label={t.share}
        description={t.shareOf(company)}
        onPress={() => openReferralShare(referral.id, source)}
        style={styles.button}
      />
      {referral.isMine ? (
        ownBadge
      ) : (
        <Button
          size="small"
          look="secondary"
          icon={isReaching ? "hourglass" : undefined}
          label={isReaching ? t.reaching : t.reach}
          disabled={actions.reachingId !== undefined}
          onPress={() => actions.reach(referral, source)}
          style={styles.button}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
  button: { flexGrow: 1, paddingHorizontal: 8 },
})
