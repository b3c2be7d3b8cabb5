/*
 * Shows what one invited person still has from the member, and lets the member take it back or
 * tell them that it is off. The row is in one of three states: still standing, told or taken back.
 * None of them is stored here: taken back follows from the status of the invitations, told from
 * what was sent under this turn. Only while the invitation stands untold can the message be edited
 * and sent. Its wording follows the member's own messages until it is edited by hand.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { calledName } from "@/core/calledName"
import { TakeBackButton } from "@/features/invitations/TakeBackButton"
import { type Unanswered, useSentBelow } from "@/features/invitations/unanswered"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { useCardMemory, useCardText, useCardWrite } from "../kit/cardState"
import { draftedInvitation } from "../kit/draftedInvitation"
import { Quote } from "../kit/Quote"
import { calledOffText } from "./calledOffText"

const TEXTS = {
  stands: [(name: string) => `给 ${name} 的还在`, (name: string) => `${name} still has your invitation`],
  takenBack: [
    (name: string) => `给 ${name} 的撤回了`,
    (name: string) => `The one to ${name} has been taken back`,
  ],
  field: ["给 TA 的话", "What they will read"],
  tell: ["告诉 TA", "Tell them"],
  edit: ["改文案", "Edit"],
  closeEditor: ["收起", "Done"],
  told: [(name: string) => `已告诉 ${name}`, (name: string) => `${name} has been told`],
} as const

/**
 * The status is optional because RegretCard mixes invitations found as "recalled" with those from
 * useUnanswered.
 */
export type GoneOut = Unanswered & { status?: string }

type CallOffProps = {
  /** Its first wording and what was changed since: they go together. */
  invitations: readonly GoneOut[]
  to: Pick<GoneOut, "toUserId" | "toName">
  /** "周五（1月1日）晚上火锅", where it is known. */
  what?: string
  /** What the member has said of it, the last first. */
  said: readonly string[]
}

/** What one of the invited has that the member no longer wants. */
export function CallOff({ invitations, to, what, said }: CallOffProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { turnId } = useCardMemory()
  const { toUserId: id, toName: name } = to
  // Each version has to be recalled, since one that is left still invites them. For an empty list
  // `every` is true, so the caller must pass at least one invitation.
  const isTakenBack = invitations.every(({ status }) => status === "recalled")
  // The message below goes out with this same turnId, so its place in the sent list is what closes
  // the editor and the buttons.
  const isTold = useSentBelow(turnId).some(({ toUserId }) => toUserId === id)
  // Null means untouched. A field that was cleared holds an empty text, which `??` keeps: the
  // draft doesn't jump back, and the send button is disabled. The id in the key keeps the words
  // for several people on one card apart.
  const [edited, setEdited] = useCardText<string | null>(`words for ${id}`, null)
  const [isEditing, setIsEditing] = useState(false)
  // The id in the key gives each person a write of their own, so one row can be busy while the
  // others aren't.
  const tell = useCardWrite(`tell ${id}`, {
    ...draftedInvitation,
    done: t.told(name),
  })
  // For 晚晴, 周五晚上火锅 and "帮我跟她说我发烧了" the draft is "晚晴你好，之前约的周五晚上火锅先取消了，抱歉，我发烧了。".
  const message = edited ?? calledOffText(calledName(name), said, { language, what })
  // Taken back is checked before told, so it wins where both hold. `callsOff` marks the message as
  // no invitation: RegretCard skips such messages when it looks for invitations that were
  // recalled.
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text variant="body" bold style={styles.words}>
          {isTakenBack ? t.takenBack(name) : isTold ? t.told(name) : t.stands(name)}
        </Text>
        {!isTakenBack && <TakeBackButton invitations={invitations} />}
      </View>
      {!isTakenBack && !isTold && (
        <>
          {isEditing ? (
            <Field aria-label={t.field} lines={3} value={message} onChangeText={setEdited} />
          ) : (
            <Quote>{message}</Quote>
          )}
          <ButtonRow>
            <Btn
              primary
              label={t.tell}
              busy={tell.isRunning}
              disabled={!message.trim()}
              onPress={() =>
                tell.run({
                  to: { id, name },
                  kind: "喝咖啡",
                  message: message.trim(),
                  turnId,
                  callsOff: true,
                })
              }
              style={IN_ROW}
            />
            <Btn
              label={isEditing ? t.closeEditor : t.edit}
              onPress={() => setIsEditing(!isEditing)}
              style={IN_ROW}
            />
          </ButtonRow>
        </>
      )}
    </View>
  )
}

/**
 * A long name wraps instead of pushing the button out of the line.
 */
const styles = StyleSheet.create({
  row: { gap: 8 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  words: { flexShrink: 1 },
})
