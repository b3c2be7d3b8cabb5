/*
 * Shows the one bridge that was chosen for a target: the chain of who is asked, the evidence for
 * both ties, the draft of the request, and the buttons. The caller decides which bridge that is,
 * so switching only calls back and the card is drawn again with other props. Sending goes through
 * `useIntroRequest`, whose `isSending` and `isSent` decide what the lower half shows. Once the
 * request is sent, the send and switch buttons give way to a notice and a follow-up that starts a
 * memo about this introduction.
 */
import { StyleSheet, View } from "react-native"
import type { MemberCard } from "@/core/queries/members"
import { Notice } from "@/ui/Notice"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { Quote } from "../kit/Quote"
import type { Bridge } from "./bridges"
import { Chain } from "./Chain"
import { followUpSeed, requestDraft } from "./introDrafts"
import { INTRO_TEXTS } from "./introTexts"
import { useIntroRequest } from "./useIntroRequest"

type BridgeFaceProps = {
  bridge: Bridge
  target: MemberCard
  /** Absent where this is the only bridge. */
  onOtherBridge?: () => void
  /**
   * In `WayTo` this also sets the count of switches back to 0, so the next target starts with the
   * first of their bridges.
   */
  onOtherTarget: () => void
}

/** One bridge, why they can be asked, and the request that they would get. */
export function BridgeFace({ bridge, target, onOtherBridge, onOtherTarget }: BridgeFaceProps) {
  const t = useOwnTexts(INTRO_TEXTS)
  // `WayTo` calls the same hook for `askedBridge` and prefers that to its own choice, which keeps
  // the card on the bridge who was asked.
  const { send, isSending, isSent } = useIntroRequest()
  // Shared by both switch buttons. They are disabled while a request is on its way, so neither can
  // swap the bridge or the target under it; the send button shows the same state through `busy`
  // and its label.
  const switching = { disabled: isSending, style: IN_ROW }
  return (
    <Card>
      <Label>{t.label}</Label>
      <Chain bridge={bridge} target={target} />
      <Notice text={t.why(bridge.name, target.name)} />
      <View style={styles.evidence}>
        <Label>{t.evidence}</Label>
        <Tie between={t.withTarget(target.name)} signs={bridge.evidence.withTarget} />
        <Tie between={t.withYou(bridge.name)} signs={bridge.evidence.withRequester} />
      </View>
      <Label>{t.draftLabel(bridge.name)}</Label>
      <Quote>{requestDraft(bridge, target)}</Quote>
      {isSent ? (
        <>
          <Notice tone="success" text={t.sent(bridge.name, target.name)} />
          <FollowUpButton
            personId={target.id}
            byKind={{ curator: { label: t.keepNote, seed: followUpSeed(bridge, target), card: "memo" } }}
          />
        </>
      ) : (
        <>
          <Btn
            primary
            label={isSending ? t.sending : t.send(bridge.name)}
            busy={isSending}
            onPress={() => send({ bridge, target })}
          />
          <ButtonRow>
            {onOtherBridge && (
              <Btn {...switching} label={t.otherBridge} takesFastTaps onPress={onOtherBridge} />
            )}
            <Btn {...switching} label={t.otherTarget} onPress={onOtherTarget} />
          </ButtonRow>
        </>
      )}
      <Text variant="caption" tone="dim">
        {t.footer(target.name)}
      </Text>
    </Card>
  )
}

/**
 * One line of evidence. Two signs "a" and "b" read "a / b". An empty list joins to "", which is
 * falsy, so the general words of `someContact` stand in. That happens when the evidence of a
 * bridge can't be read, as its schema then falls back to two empty lists.
 */
function Tie({ between, signs }: { between: string; signs: string[] }) {
  const t = useOwnTexts(INTRO_TEXTS)
  return (
    <Text variant="small" tone="soft">
      <Text bold>{between}</Text>
      {signs.join(" / ") || t.someContact}
    </Text>
  )
}

const styles = StyleSheet.create({
  evidence: { gap: 4, padding: 12, borderRadius: 6, backgroundColor: MARITIME.paper },
})
