/*
 * Lets a member write an anonymous whisper to one chosen person. Recipient and words live together
 * in one unsent draft, which the search, the openers and the field all change through the same
 * form. The send button hands the recipient to the write, which checks it, posts the trimmed words
 * and refreshes the whispers. A successful whisper closes the page, and a failure shows a toast.
 */
import { StyleSheet, View } from "react-native"
import { postAction } from "@/core/api/actions"
import { failureText } from "@/core/failureText"
import type { MemberCard } from "@/core/queries/members"
import { whispersQuery } from "@/core/queries/whispers"
import { Button } from "@/ui/Button"
import { Field, FieldLabel } from "@/ui/Field"
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { Notice } from "@/ui/Notice"
import { goBack } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { LETTER_LIMITS } from "./letterLimits"
import { Openers } from "./parts/Openers"
import { RecipientLine } from "./whisper/RecipientLine"
import { RecipientSearch } from "./whisper/RecipientSearch"

const FAILURE_SHOWN_MS = 3_000

/**
 * The recipient is optional because the words may be written first.
 */
type Whisper = { message: string; recipient?: MemberCard }

const BLANK: Whisper = { message: "" }

export function WhisperComposeScreen() {
  const { show } = useToast()
  // The words are tested untrimmed, so a draft of nothing but spaces still keeps its recipient.
  const [{ message, recipient }, form] = useUnsent<Whisper>("whisper", BLANK, {
    // Without words left for them, the next whisper is for whoever is chosen then.
    keeps: (whisper) => (whisper.message ? whisper : undefined),
  })
  // Changes the words alone and leaves the chosen recipient in place. The openers and the field
  // both go through here.
  const write = (words: string) => form.change({ message: words })
  const body = message.trim()
  // The recipient comes in as the input of run, while the body is taken from the current render.
  const whisper = useWrite({
    form,
    // A missing recipient is named before missing words. The button is disabled in both cases, so
    // this guards the write itself.
    check: (to: MemberCard | undefined) => (!to ? "先选一个收件人" : !body ? "写点什么再发" : undefined),
    // The request id is built from the recipient and the trimmed body. Another recipient or other
    // words give other parts, while a space added at the end does not.
    send: (to, { requestId }) =>
      postAction("/api/whisper", {
        toUserId: to?.id,
        body,
        clientRequestId: requestId(["whisper", to?.id ?? "", body]),
      }),
    refreshes: [whispersQuery()],
    done: "已匿名发出 · 对方看到的是「匿名」",
    // Shows its own toast, to set how long it stays, and so returns no text.
    failed: (error) => void show(failureText(error, "发送失败"), { ms: FAILURE_SHOWN_MS }),
    closesPage: () => goBack(),
  })
  // Without a recipient the button carries the same words as the check, so the disabled button
  // tells what is lacking.
  const sendLabel = recipient ? `匿名发给 ${recipient.name}` : "先选一个收件人"

  return (
    <Page
      membersOnly
      width="narrow"
      header={<ClosingHeader title="● 写一条悄悄话" close={{ label: "取消 ✕", onPress: goBack }} />}
    >
      <PageScroll gap={18}>
        <Notice text="发出后对方只看到「匿名」(ghost_xxxx)。双方都愿意揭盖,才会知道彼此是谁 —— 任一方不愿就一直匿到永远。" />
        <View style={styles.step}>
          <FieldLabel>说给谁</FieldLabel>
          {recipient ? (
            <View style={styles.chosen}>
              <RecipientLine member={recipient}>
                <Button
                  look="link"
                  size="small"
                  label="换一个 ✕"
                  onPress={() => form.change({ recipient: undefined })}
                />
              </RecipientLine>
            </View>
          ) : (
            <RecipientSearch onChoose={(chosen) => form.change({ recipient: chosen })} />
          )}
        </View>
        <View style={styles.step}>
          <FieldLabel>悄悄话</FieldLabel>
          <Openers
            surface="whisper"
            hint="不知道怎么开口？点一句填进去 ↓"
            text={message}
            limit={LETTER_LIMITS.whisper}
            onChange={write}
          />
          <Field
            placeholder="想匿名说的话 —— 一句真心、一个邀约、一份谢意都行"
            lines={6}
            limit={LETTER_LIMITS.whisper}
            counts
            value={message}
            onChangeText={write}
          />
        </View>
        <View style={styles.step}>
          <Button
            size="large"
            label={whisper.isRunning ? "发送中…" : sendLabel}
            busy={whisper.isRunning}
            disabled={!recipient || !body}
            onPress={() => whisper.run(recipient)}
          />
          <Text variant="caption" tone="dim" centered>
            对方收到时只显示「匿名」· 双盲到揭盖那刻
          </Text>
        </View>
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({
  step: { gap: 8 },
  chosen: { borderWidth: 1, borderRadius: 8, borderColor: MARITIME.brass, backgroundColor: MARITIME.picked },
})
