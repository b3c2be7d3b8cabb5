/*
 * Lists a guest's messages under a heading and puts a withdraw button on those that are pending or
 * approved. It keeps no state of its own: a press goes up through `onWithdraw` with the message
 * id, and the list changes only when new `messages` come in as props.
 */
import { StyleSheet, View } from "react-native"
import { Rows } from "@/ui/Rows"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import type { GalaBroadcastMessage } from "../../records/wallMessages"
import { MessageEntry, messageStage } from "./MessageEntry"
import { trackMessagePress } from "./messageRequests"
import { useMessageText } from "./useMessageText"

type OwnMessageListProps = {
  messages: GalaBroadcastMessage[]
  disabled: boolean
  onWithdraw: (messageId: string) => void
}

export function OwnMessageList({ messages, disabled, onWithdraw }: OwnMessageListProps) {
  const t = useMessageText()
  // Without messages the heading goes too, so no empty section is left on the page.
  if (messages.length === 0) return null
  return (
    <>
      <GalaCopy role="heading" aria-level={4} variant="small" tone="blue" bold>
        {t("gala.messageWall.mine")}
      </GalaCopy>
      <View role="list" style={styles.list}>
        <Rows items={messages} keyOf={messageStage}>
          {(message) => (
            <MessageEntry message={message}>
              {["pending", "approved"].includes(message.status) && (
                <GalaPillButton
                  tone="danger"
                  size="small"
                  label={t("gala.messageWall.withdraw")}
                  description={t("gala.messageWall.withdrawA11y")}
                  disabled={disabled}
                  onPress={() => {
                    // Counted at the press, before the outcome is known, so a withdrawal that
                    // fails is counted as well.
                    trackMessagePress("withdraw")
                    onWithdraw(message.id)
                  }}
                />
              )}
            </MessageEntry>
          )}
        </Rows>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  list: { gap: 8 },
})
