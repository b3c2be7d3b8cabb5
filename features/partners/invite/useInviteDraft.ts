/*
 * Holds the draft of one invitation and derives the rest from it on each render: the times on
 * offer, the chosen member, both texts and whether editing is locked. Edits pass through functions
 * that respect the lock and clear outdated failures. Either write concludes the form with its
 * result, which then locks the draft for good. The panels get it all as one object and need no
 * state of their own.
 */
import { type MemberCard, useMembersQuery } from "@/core/queries/members"
import type { Invitation } from "@/features/invitations/invitationWrite"
import type { PartnerInviteContext } from "@/shell/pending/partnerInvite"
import { useNow } from "@/ui/useNow"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { PARTNER_SCENE_COPY } from "../partnerScenes"
import { buildPartnerInviteMessage, buildPartnerRecruitMessage } from "./partnerMessages"
import { partnerTimeSlots } from "./partnerTimeSlots"
import { directInvitationWrite, type PublishedRecruit, type Recruit, recruitWrite } from "./partnerWrites"

type Draft = {
  /**
   * The label of the chosen time, not its instant, so it is matched by text against the times on
   * offer.
   */
  at: string
  /**
   * Just the id; the member is looked up in the directory again on each render.
   */
  to?: string
  note: string
  /** What has come of it. */
  invited?: Invitation["to"]
  published?: PublishedRecruit
}

export type InviteDraft = ReturnType<typeof useInviteDraft>

/** Who, when and with which words, and the two ways to send that. */
export function useInviteDraft(context: PartnerInviteContext) {
  const directory = useMembersQuery()
  const slots = partnerTimeSlots(context.scene, new Date(useNow()))
  // The key holds scene and place, so each such pair has its own draft. A new one starts with the
  // first, likeliest time already chosen.
  const [{ at: chosenTime, to: memberId, note, invited, published }, form] = useUnsent<Draft>(
    `partner invitation ${context.scene} ${context.place}`,
    () => ({ at: slots[0]?.label ?? "", note: "" }),
  )
  const direct = useWrite<Invitation, void>({
    ...directInvitationWrite,
    form,
    onDone: (_answer, { to }) => form.conclude({ invited: to }),
  })
  // Shares the form with the direct invitation but names a write state of its own, so progress and
  // failure of the two are told apart.
  const recruit = useWrite<Recruit, PublishedRecruit>({
    ...recruitWrite,
    form,
    state: form.writeState("recruit"),
    onDone: (answer) => form.conclude({ published: answer }),
  })

  /** What is being sent, or has been, can't be changed: other words would be a second invitation. */
  const isLocked = direct.isRunning || recruit.isRunning || !!invited || !!published

  // A time that is no longer offered, after a night in the background, counts as not chosen.
  const isOffered = slots.some(({ label }) => label === chosenTime)
  // A locked draft keeps its time even after the slots have moved on, so the text shown still
  // matches what was sent.
  const timeLabel = isLocked || isOffered ? chosenTime : undefined

  // Undefined while the directory has no data or no longer lists the id; there is then no
  // invitation text, and sending does nothing.
  const member = directory.data?.find(({ id }) => id === memberId)
  const invitationText =
    member && timeLabel && buildPartnerInviteMessage({ peerName: member.name, context, timeLabel, note })
  const recruitText = timeLabel && buildPartnerRecruitMessage({ context, timeLabel, note })

  // Clears only the failure of the direct invitation, because the recruit's text does not mention
  // the member.
  function chooseMember(chosen: MemberCard | undefined): void {
    if (isLocked) return
    form.change({ to: chosen?.id })
    direct.clearFailure()
  }

  // Time and note appear in both texts, so a change makes the failures of both writes outdated.
  function reword(part: Partial<Draft>): void {
    if (isLocked) return
    form.change(part)
    direct.clearFailure()
    recruit.clearFailure()
  }

  function sendInvitation(): void {
    const kind = PARTNER_SCENE_COPY[context.scene].meetupKind
    // Sends the very string shown in the preview. The check repeats the button's condition, so a
    // call without member or time has no effect.
    if (member && invitationText) direct.run({ to: member, kind, message: invitationText })
  }

  function sendRecruit(): void {
    if (timeLabel && recruitText) recruit.run({ context, whenText: timeLabel, text: recruitText })
  }

  return {
    directory,
    isLocked,
    member,
    chooseMember,
    slots,
    timeLabel,
    chooseTime: (at: string) => reword({ at }),
    note,
    editNote: (text: string) => reword({ note: text }),
    invitation: {
      text: invitationText,
      send: sendInvitation,
      isRunning: direct.isRunning,
      failure: direct.failure,
      invited,
    },
    recruit: {
      text: recruitText,
      send: sendRecruit,
      isRunning: recruit.isRunning,
      failure: recruit.failure,
      published,
    },
  }
}
