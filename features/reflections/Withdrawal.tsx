/*
 * Draws a link that offers the withdrawal and, once it is pressed, a notice with the question in
 * its place. The caller holds both the step, through `isConfirming`, and the write, which starts
 * in `onConfirm`; this component only shows how that write stands. A failure leaves the question
 * open, so that it can be answered again.
 */
import { StyleSheet, View } from "react-native"
import { BUTTON_LOOKS, Button, type ButtonLook } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useWebFocusWhenActive } from "@/ui/useWebFocusWhenActive"
import type { Write } from "@/ui/useWrite"

/**
 * The link's own text style is replaced as a whole, not merged with the colour.
 */
const RED_LINK: ButtonLook = { ...BUTTON_LOOKS.link, text: { color: MARITIME.red } }

/** What ends in "Spoken" is what screen readers hear. */
export type WithdrawalTexts = Record<
  | "offer"
  | "offerSpoken"
  | "question"
  | "consequence"
  | "keepSpoken"
  | "confirm"
  | "confirmSpoken"
  | "running",
  string
> & { retry?: string }

type WithdrawalProps = {
  texts: WithdrawalTexts
  write: Pick<Write<never>, "isRunning" | "failure" | "clearFailure">
  isConfirming: boolean
  onConfirming: (isConfirming: boolean) => void
  onConfirm: () => void
  disabled: boolean
  /** The question may be asked, but not yet answered with yes. */
  isHeldBack?: boolean
}

/** The way to take a reflection or a check-in back, and in its place the question whether that is meant. */
export function Withdrawal(props: WithdrawalProps) {
  const { texts, write, isConfirming, onConfirming, onConfirm, disabled, isHeldBack } = props
  // Stands before the early return because hooks must run in every render. The ref goes to the
  // button that keeps the reflection, so the focus never lands on the one that withdraws it.
  const keepRef = useWebFocusWhenActive(isConfirming)
  if (!isConfirming) {
    return (
      <Button
        look={RED_LINK}
        size="small"
        label={texts.offer}
        description={texts.offerSpoken}
        disabled={disabled}
        onPress={() => onConfirming(true)}
      />
    )
  }

  // The retry text needs both a failure and a caller that gave one; otherwise the button keeps its
  // first label.
  const restingLabel = (write.failure && texts.retry) || texts.confirm
  return (
    <Notice tone="danger" text={texts.question}>
      <Text variant="caption" tone="soft">
        {texts.consequence}
      </Text>
      <Notice tone="danger" text={write.failure} />
      <View style={styles.buttons}>
        <Button
          ref={keepRef}
          look="secondary"
          label="保留"
          description={texts.keepSpoken}
          disabled={disabled}
          onPress={() => {
            // Without this the old failure and the retry label would be back as soon as the
            // question is asked again.
            write.clearFailure()
            onConfirming(false)
          }}
          style={styles.button}
        />
        <Button
          look="danger"
          label={write.isRunning ? texts.running : restingLabel}
          description={texts.confirmSpoken}
          busy={write.isRunning}
          disabled={disabled || isHeldBack}
          onPress={onConfirm}
          style={styles.button}
        />
      </View>
    </Notice>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 10, marginTop: 4 },
  button: { flex: 1 },
})
