/*
 * Sends one course invitation and, once that has an outcome, turns into a link to the sent
 * invitations. The goal's entry in `COURSE_TASKS` supplies label, kind and message, and `useWrite`
 * runs the shared invitation write with some of its parts replaced. A success goes two ways: into
 * local state, which swaps the button, and to the caller as a receipt. A 401 ends the session
 * first and only then reports to the caller.
 */
import { useState } from "react"
import type { Person } from "@/core/chat/suggestedPeople"
import { leaveRefusedSession } from "@/core/session/leaveRefusedSession"
import { events, track } from "@/core/telemetry/track"
import { RETRACT_SECONDS } from "@/core/writes/retractWindow"
import {
  type Invitation,
  type InvitationOutcome,
  invitationWrite,
} from "@/features/invitations/invitationWrite"
import type { CourseTask } from "@/shell/pending/courseTask"
import { Button } from "@/ui/Button"
import { openPage, SENT_INVITATIONS } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useWrite, type WriteCall } from "@/ui/useWrite"
import type { CourseInviteReceipt } from "./ActionReceipt"
import { COURSE_TASKS } from "./courseTasks"
import { isUnauthorized } from "./endedSession"

/**
 * Keyed by the outcome type, so an outcome added there without a toast here fails the type check.
 */
const TOASTS: Record<InvitationOutcome, (name: string) => string> = {
  queued: (name) => `暂时离线 · 联网后自动补发给 ${name}`,
  replayed: (name) => `这条邀请已经发给 ${name} 了 · 没有重复打扰 TA`,
  delivered: (name) => `已送达 ${name} · 可在“我发出”查看进度`,
}

export type CourseInviteProps = {
  person: Person
  task: CourseTask
  courseName: string
  /** Counts from 1. */
  rank: number
  onInvited: (receipt: CourseInviteReceipt) => void
  onAuthExpired: () => void
}

/** Invites once, and from then on leads to the invitation's progress. */
export function CourseInviteButton({ color, ...props }: CourseInviteProps & { color: string }) {
  const { person, task, courseName, rank, onInvited, onAuthExpired } = props
  const { kind, message, invite: label } = COURSE_TASKS[task]
  // Undefined until a send succeeds, so a failed one leaves the button ready for another press. It
  // is not set back, which makes the swap final for as long as the button is mounted.
  const [outcome, setOutcome] = useState<InvitationOutcome>()

  // Not in `onFailed`, which isn't called once a 401 has signed the member out.
  const send = (invitation: Invitation, call: WriteCall) =>
    invitationWrite.send(invitation, call).catch(async (error) => {
      // The session is left under the identity that made the call. The caller hears of it only if
      // that returns true.
      if (isUnauthorized(error) && (await leaveRefusedSession(call.identity))) onAuthExpired()
      // Without the rethrow the promise would resolve to undefined, and a refused send would pass
      // for a finished one.
      throw error
    })

  // `send` and `failed` must stay below the spread, or the shared versions would overwrite them.
  const invite = useWrite({
    ...invitationWrite,
    send,
    failed: (error) =>
      isUnauthorized(error) ? "登录已失效 · 登录后回到这门课继续" : invitationWrite.failed(error),
    done: (sent) => ({ text: TOASTS[sent](person.name), href: SENT_INVITATIONS, ms: 3_000 }),
    onDone(sent) {
      const queued = sent === "queued"
      track(events.meetupSend, { toUserId: person.id, kind, queued, source: "course_workspace" })
      track(events.courseInviteSend, { task, rank, queued })
    },
    // "replayed" is treated like "delivered": only "queued" sets the flag, so a repeated
    // invitation gets the receipt that says it was sent.
    onDoneHere(sent) {
      setOutcome(sent)
      onInvited({ personName: person.name, queued: sent === "queued" })
    },
  })

  // Must stay below the hooks, since React needs them to run in the same order on each render.
  if (outcome) {
    return (
      <Button
        look="secondary"
        label={outcome === "queued" ? "暂时离线 · 看进度" : "✓ 已邀请 · 看进度"}
        description="查看邀请进度"
        onPress={() => openPage(SENT_INVITATIONS, { staysBelow: true })}
      />
    )
  }
  return (
    <>
      <Button
        look={{ box: { backgroundColor: color, borderColor: color }, text: { color: MARITIME.onDark } }}
        label={invite.isRunning ? "正在送达…" : label}
        description={`向${person.name}发出课程邀请`}
        busy={invite.isRunning}
        onPress={() => invite.run({ to: person, kind, message: message(person.name, courseName) })}
      />
      <Text variant="caption" tone="dim" centered>
        点击即发送 · {RETRACT_SECONDS} 秒内可在“我发出”撤回
      </Text>
    </>
  )
}
