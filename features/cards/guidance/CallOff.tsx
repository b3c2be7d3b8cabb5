import { StyleSheet, View } from "react-native"
import { calledName } from "@/core/calledName"
import { TakeBackButton, useSecondsToTakeBack } from "@/features/invitations/TakeBackButton"
import { type Unanswered, useSentBelow } from "@/features/invitations/unanswered"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { useCardMemory, useCardWrite } from "../kit/cardState"
import { draftedInvitation } from "../kit/draftedInvitation"
import { Quote } from "../kit/Quote"

const TEXTS = {
  stands: [(name: string) => `给 ${name} 的还在`, (name: string) => `${name} still has your invitation`],
  /** Ends so that their inbox calls it a meeting, and no coffee. */
  message: [
    (name: string) => `${name}你好，之前的邀约先取消了，抱歉。过些天再约你，方便吗？`,
    (name: string) =>
      `Hi ${name}! I have to call off my last invitation, sorry. Would another time suit you?`,
  ],
  tell: ["告诉 TA", "Tell them"],
  told: [(name: string) => `已告诉 ${name}`, (name: string) => `${name} has been told`],
} as const

/** One invitation that the member no longer wants. */
export function CallOff({ invitation }: { invitation: Unanswered }) {
  const t = useOwnTexts(TEXTS)
  const { turnId } = useCardMemory()
  const { toUserId: id, toName: name } = invitation
  const canTakeBack = useSecondsToTakeBack([invitation]) > 0
  const isTold = useSentBelow(turnId).some(({ toUserId }) => toUserId === id)
  const tell = useCardWrite(`tell ${id}`, {
    ...draftedInvitation,
    done: t.told(name),
  })
  const message = t.message(calledName(name))
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text variant="body" bold style={styles.words}>
          {isTold ? t.told(name) : t.stands(name)}
        </Text>
        <TakeBackButton invitations={[invitation]} />
      </View>
      {!canTakeBack && !isTold && (
        <>
          <Quote>{message}</Quote>
          <Btn
            primary
            label={t.tell}
            busy={tell.isRunning}
            onPress={() => tell.run({ to: { id, name }, kind: "喝咖啡", message, turnId, callsOff: true })}
          />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { gap: 8 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  words: { flexShrink: 1 },
})
