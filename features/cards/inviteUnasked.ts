import { type QueryClient, QueryObserver } from "@tanstack/react-query"
import type { ChatMessage } from "@/core/chat/messages"
import { exactMemberRead, type MemberCard, membersRead } from "@/core/queries/members"
import type { Invitation } from "@/core/sentences/invitation"
import { nameInvited } from "@/core/sentences/people"
import type { ToastOptions } from "@/ui/ToastProvider"
import { writeUnseen } from "@/ui/useWrite"
import type { CardMemory } from "./cardMemory"
import type { IntentKind } from "./detectIntent"
import { agrees } from "./directMeetup/agrees"
import { directInvitation, sendingOf } from "./directMeetup/directInvitation"
import { draftInvitation } from "./directMeetup/draftInvitation"
import { invitationStep } from "./directMeetup/invitee"

const INVITES: IntentKind = "direct_meetup"

type Tools = {
  /** Of the reply's turn. */
  memory: CardMemory
  cache: QueryClient
  showToast: (text: string, options?: ToastOptions) => void
  /** Aborted once the member has gone on to something else. */
  signal: AbortSignal
}

/** While it is open whether the invitation goes out by itself, its card must not offer to send it. */
export const isDeciding = (memory: CardMemory) => memory.cell("deciding", false)

/**
 * Called once, at the end of a whole reply to what the member has typed: the only place that invites somebody without a
 * press. It needs no card on screen. What it leaves alone, the card offers.
 */
export async function inviteUnasked(reply: ChatMessage, tools: Tools): Promise<void> {
  const { intent, query = "", content } = reply
  if (intent !== INVITES || !agrees(content)) return
  const { memory, cache, showToast, signal } = tools
  const { askedAt } = memory
  isDeciding(memory).set(true)
  try {
    const due = await findInvitee({ query, aiContent: content, askedAt }, cache, signal)
    if (!due || signal.aborted) return
    const draft = draftInvitation(due.member, due.invitation, Date.now())
    writeUnseen(draft, directInvitation(memory), { state: sendingOf(memory), cache, show: showToast })
  } finally {
    isDeciding(memory).set(false)
  }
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
): Promise<{ member: MemberCard; invitation: Invitation } | undefined> {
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
