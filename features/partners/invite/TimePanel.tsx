/*
 * Lets the user pick a time, add a note, read the exact invitation and send it. Every edit goes to
 * the shared draft, which builds the text again; this panel keeps no state of its own. The preview
 * and the send button both depend on that text, so nothing can be sent that was not shown.
 */
import { Button } from "@/ui/Button"
import { Choices } from "@/ui/Choices"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { openPage, SENT_INVITATIONS } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { filledLook, InvitePanel, Preview } from "./InvitePanel"
import type { InviteDraft } from "./useInviteDraft"

/**
 * Equals the length to which the invitation cuts the note, so what can be typed here fits. A
 * recruit cuts the same note to 70.
 */
const NOTE_MAX_LENGTH = 180

type TimePanelProps = { draft: InviteDraft; accent: string }

export function TimePanel({ draft, accent }: TimePanelProps) {
  // The time label serves as the value of a choice, because the draft stores the label. When the
  // stored time is no longer offered, timeLabel is undefined and no choice matches it.
  const { member, slots, timeLabel, note, isLocked, invitation } = draft
  return (
    <InvitePanel title="把时间说清楚" lead="对方看到的是具体地点和时间，不是泛泛一句“有空吗”。">
      <Choices
        label="把时间说清楚"
        options={slots.map(({ label }) => ({ value: label, label, tone: accent }))}
        value={timeLabel}
        onChange={draft.chooseTime}
        disabled={isLocked}
      />
      <Field
        placeholder="补充一句（可选）：项目、强度、想聊什么…"
        lines={3}
        limit={NOTE_MAX_LENGTH}
        value={note}
        onChangeText={draft.editNote}
        readOnly={isLocked}
      />
      {invitation.text ? (
        <Preview label="对方将收到" text={invitation.text} />
      ) : (
        <Notice text={`${member ? "先选一个时间" : "先从左边选一位同学"}，邀请全文会在发送前显示。`} />
      )}
      <SendControl draft={draft} accent={accent} />
    </InvitePanel>
  )
}

function SendControl({ draft: { member, timeLabel, invitation, recruit }, accent }: TimePanelProps) {
  const { invited, isRunning, failure } = invitation
  // A delivered invitation replaces the button altogether, so this form offers no second sending.
  if (invited) {
    return (
      <Notice tone="success" text={`✓ 邀请已送达 ${invited.name}`}>
        <Text variant="caption" tone="soft">
          现在是“等待回应”，不是“已经约成”。对方接受后，双方会直接进入私信确认。
        </Text>
        <Button
          look={filledLook(MARITIME.success)}
          label="查看我发出的邀请 →"
          onPress={() => openPage(SENT_INVITATIONS, { staysBelow: true })}
        />
      </Notice>
    )
  }

  // The order matters: a published recruit outranks the rest, then a running send, then what is
  // still missing, the person before the time. With a member but no time it asks for a time; with
  // both it names the member.
  function label(): string {
    if (recruit.published) return "校区招募已发布"
    if (isRunning) return "正在送达…"
    if (!member) return "先选一个人"
    return timeLabel ? `发给 ${member.name} →` : "先选一个时间"
  }

  // The invitation text exists only with both member and time, so its absence covers both gaps.
  // The failure text stays empty without a failure, since && then passes the empty value on and
  // adds no hint about retrying.
  return (
    <>
      <Button
        size="large"
        look={filledLook(accent)}
        label={label()}
        busy={isRunning}
        disabled={!invitation.text || !!recruit.published}
        onPress={invitation.send}
      />
      <Notice
        isInToast
        tone="danger"
        text={failure && `${failure} 可直接点按钮重试；同一次操作不会重复发。`}
      />
    </>
  )
}
