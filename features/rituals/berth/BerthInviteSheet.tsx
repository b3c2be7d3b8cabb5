/*
 * Lets the member word and send an invitation to one picked person. The text is the member's own
 * wording if there is any, and otherwise a draft built from the person and the chosen kind on each
 * render. Editing or changing the kind goes to the invite hook and clears the last failure.
 * Sending hands over the normalized text, after which the hook's running, failure and outcome
 * values decide what is locked, which notice shows and which buttons remain.
 */
import { StyleSheet, View } from "react-native"
import type { BerthPick } from "@/core/queries/captainsPicks"
import { accentLook, Button } from "@/ui/Button"
import { Choices } from "@/ui/Choices"
import { FieldLabel } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { MARITIME } from "@/ui/palette"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { DraftSources } from "./DraftSources"
import {
  BERTH_INVITE_KINDS,
  BERTH_KIND_LABELS,
  type BerthInviteKind,
  buildBerthInviteDraft,
  inviteMessageIsSendable,
  normalizeInviteMessage,
} from "./inviteDraft"
import { MessageField } from "./MessageField"
import { pickFactsOf } from "./PickRow"
import { useBerthInvite } from "./useBerthInvite"

const TITLE = "◷ 正午船位 · 代拟邀约"
const KINDS = BERTH_INVITE_KINDS.map((value) => ({
  value,
  label: BERTH_KIND_LABELS[value],
  tone: MARITIME.purple,
}))

/**
 * Ordered from widest down, because the first step the window reaches wins: 1,100 gives 620, 1,300
 * gives 680, and anything under 768 falls through to 520.
 */
const WIDTHS = [
  { from: 1_280, width: 680 },
  { from: 1_024, width: 620 },
  { from: 768, width: 560 },
]

const berthInviteSheetMaxWidth = (windowWidth: number): number =>
  WIDTHS.find(({ from }) => windowWidth >= from)?.width ?? 520

/** Mounted anew for each opening: draft, request id and result all belong to that one. */
export function BerthInviteSheet({ person, onClose }: { person: BerthPick; onClose: () => void }) {
  const invite = useBerthInvite(person.id)
  const { kind, words: ownWords, outcome, change, run, isRunning, failure, clearFailure } = invite
  const draft = buildBerthInviteDraft(person, kind)
  // Only undefined falls back to the draft. A field the member has cleared counts as edited and
  // stays cleared, instead of filling up again while they type.
  const message = ownWords ?? draft.text
  const isEdited = ownWords !== undefined
  const maxWidth = berthInviteSheetMaxWidth(useResponsiveWidth())
  // The lock stays on after an outcome, so the text on show cannot drift from what was sent.
  const isLocked = isRunning || !!outcome

  // Passes on the kind alone. Without own words the draft is rebuilt for the new kind; an edited
  // text stays as it is.
  function chooseKind(chosen: BerthInviteKind): void {
    change({ kind: chosen })
    clearFailure()
  }

  // Undefined drops the member's words, which brings the draft back. That is how drafting anew
  // works.
  function write(words: string | undefined): void {
    change({ words })
    clearFailure()
  }

  // The message goes out normalized, so a retry that differs only in spaces at its ends still
  // carries the same content.
  const send = () =>
    run({ to: person, kind, kindLabel: BERTH_KIND_LABELS[kind], message: normalizeInviteMessage(message) })
  const sendLabel = failure ? "重试发出" : "确认发出"

  // Before an outcome there are cancel and send; afterwards only the button that closes is left,
  // so the same sheet cannot send again. The note about retrying belongs to the failure notice.
  const footer = (
    <>
      <Notice tone="danger" text={failure && `✕ 没有发出 · ${failure}`}>
        <Text variant="caption" tone="soft">
          可直接重试；同一份内容重试不会重复打扰 TA。
        </Text>
      </Notice>
      <View style={styles.buttons}>
        <Button label={outcome ? "完成" : "取消"} look="outline" onPress={onClose} style={styles.leave} />
        {!outcome && (
          <Button
            label={isRunning ? "发送中…" : sendLabel}
            look={accentLook(MARITIME.purple)}
            busy={isRunning}
            disabled={!inviteMessageIsSendable(message)}
            onPress={send}
            style={styles.send}
          />
        )}
      </View>
    </>
  )

  // A tap on the backdrop does not close the sheet, since closing unmounts it and an edited text
  // would be gone.
  return (
    <Sheet label={TITLE} closesOnBackdrop={false} panelStyle={{ maxWidth }} onClose={onClose}>
      <SheetContent
        kicker={TITLE}
        accent={MARITIME.purple}
        title={`发给 ${person.name}`}
        subtitle={
          <Text variant="small" tone="dim">
            {pickFactsOf(person) || "船员"}
          </Text>
        }
        closeLabel="关闭"
        onClose={onClose}
        // Not in the footer, over which the toast floats.
        header={
          outcome && (
            <View style={styles.outcome}>
              <Notice tone={outcome.tone} text={`${outcome.mark} ${outcome.message}`} />
            </View>
          )
        }
        footer={footer}
      >
        <View style={styles.kinds}>
          <FieldLabel>邀约形式</FieldLabel>
          <Choices label="邀约形式" options={KINDS} value={kind} disabled={isLocked} onChange={chooseKind} />
        </View>
        <MessageField
          message={message}
          isLocked={isLocked}
          onChange={write}
          onRedraft={isEdited && !isLocked ? () => write(undefined) : undefined}
        />
        <DraftSources draft={draft} isEdited={isEdited} />
      </SheetContent>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  outcome: { marginTop: 8, paddingHorizontal: 20 },
  kinds: { gap: 6 },
  buttons: { flexDirection: "row", gap: 10 },
  leave: { flex: 1 },
  send: { flex: 2 },
})
