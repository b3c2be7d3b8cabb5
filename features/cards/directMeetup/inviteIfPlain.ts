import { type QueryClient, QueryObserver } from "@tanstack/react-query"
import type { ChatMessage } from "@/core/chat/messages"
import { exactMemberRead, type MemberCard, membersRead } from "@/core/queries/members"
import { nameInvited } from "@/core/sentences/people"
import { holdIdentity } from "@/core/session/session"
import { sentNotes } from "@/features/invitations/sentNotes"
import { unansweredNow } from "@/features/invitations/unanswered"
import type { ToastOptions } from "@/ui/ToastProvider"
import { writeUnseen } from "@/ui/useWrite"
import type { CardMemory } from "../cardMemory"
import { sentToOne } from "../goneOut"
import { AGAIN, agrees } from "./agrees"
import { directInvitation, sendingOf } from "./directInvitation"
import { draftInvitation } from "./draftInvitation"
import { invitationStep } from "./invitee"
import type { Letter } from "./letterOf"

export type InvitingTools = {
  /** Of the reply's turn. */
  memory: CardMemory
  cache: QueryClient
  showToast: (text: string, options?: ToastOptions) => void
  /** Aborted once the member has gone on to something else. */
  signal: AbortSignal
}

/** Sends what a question asks for, if the captain agrees and nothing about it is open. */
export async function inviteIfPlain(reply: ChatMessage, tools: InvitingTools): Promise<void> {
  const { query = "", content } = reply
  if (!agrees(content)) return
  const { memory, cache, showToast, signal } = tools
  const { askedAt, askedBefore } = memory
  const due = await findInvitee({ query, aiContent: content, askedAt, askedBefore }, cache, signal)
  if (!due || signal.aborted) return
  const now = Date.now()
  const { id } = due.member
  const isInvited =
    unansweredNow(cache).some(({ toUserId }) => toUserId === id) ||
    // Whoever has said yes is told what changes.
    sentToOne(id, sentNotes(holdIdentity().userId), { askedBefore, askedAt, now })
  if (isInvited && !AGAIN.test(query)) return
  const draft = draftInvitation(due.member, due.invitation, now)
  writeUnseen(draft, directInvitation(memory), { state: sendingOf(memory), cache, show: showToast })
}

type Talk = Parameters<typeof invitationStep>[0]

/**
 * Whom the question invites so plainly that nobody has to look at it. It is asked anew with all that is known of the
 * members by then, so that a plain name doesn't wait for a long directory.
 */
async function findInvitee(
  talk: Talk,
  cache: QueryClient,
  signal: AbortSignal,
): Promise<{ member: MemberCard; invitation: Letter } | undefined> {
  const directory = new QueryObserver(cache, membersRead())
  const lookup = new QueryObserver(cache, exactMemberRead(nameInvited(talk.query)))
  let wake = () => {}
  const stops = [directory, lookup].map((members) => members.subscribe(() => wake()))
  signal.addEventListener("abort", () => wake())
  try {
    while (!signal.aborted) {
      const known = { directory: directory.getCurrentResult(), lookup: lookup.getCurrentResult() }
      if (known.directory.isError) return undefined
      const next = invitationStep(talk, { ...known, maySend: true })
      if (next.step !== "wait") return next.step === "send" ? next : undefined
      if (!known.directory.isFetching && !known.lookup.isFetching) return undefined
      await new Promise<void>((resolve) => {
        wake = resolve
      })
    }
    return undefined
  } finally {
    for (const stop of stops) stop()
  }
}
