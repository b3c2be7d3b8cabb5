/*
 * Sends a coffee invitation to one person and tells the button which step it is at. A tap takes a
 * lock, moves the step to "sending" and posts the invitation, or queues it. The answer is turned
 * into an outcome that sets both the step and the toast, while a failure gives the lock back.
 * Either result is dropped if the member who tapped is no longer the current one.
 */
import { useRef, useState } from "react"
import { armWebPushNudge } from "@/core/push/webPushNudge"
import { inboxQuery } from "@/core/queries/inbox"
import { type HeldIdentity, holdIdentity } from "@/core/session/session"
import { localOutbox } from "@/core/writes/localOutbox"
import { meetupFailureMessage, useMeetupRequestId } from "@/core/writes/meetupInvite"
import { isFreshSend, postOrQueue, type WriteAnswer } from "@/core/writes/postOrQueue"
import { queryClient } from "@/shell/queryClient"
import { useToast } from "@/ui/ToastProvider"
import { useMatchTexts } from "./matchTexts"
import type { Person } from "./people"

const KIND = "喝咖啡"
const TOAST_MS = 2_800

/**
 * Also the keys of the "sent" texts, so a new outcome needs a text there.
 */
type Outcome = "queued" | "replayed" | "delivered"
export type InviteStep = "ready" | "sending" | Outcome

const messageTo = ({ name }: Person) => `${name}你好，想约你喝杯咖啡聊聊。`

/**
 * Queued is tested first, so an answer that carries both flags counts as queued.
 */
function outcomeOf({ queued, replayed }: WriteAnswer): Outcome {
  if (queued) return "queued"
  return replayed ? "replayed" : "delivered"
}

/** Keeps a new invitation in sight until the service lists it. */
function remember(answer: WriteAnswer, person: Person, { userId }: HeldIdentity): void {
  // Without an owner, an id or a fresh send there is nothing new to list; a replayed invitation
  // would otherwise risk a second entry.
  if (!userId || !answer.id || !isFreshSend(answer)) return
  localOutbox.add({
    ownerUserId: userId,
    id: answer.id,
    toUserId: person.id,
    toName: person.name,
    toSchool: person.school || null,
    toGrade: person.grade || null,
    toCompany: person.company || null,
    kind: KIND,
    message: messageTo(person),
    status: "pending",
    createdAt: new Date().toISOString(),
  })
}

/** An invitation to coffee that leaves once, however often it is asked for; only a failed one can be sent again. */
export function useCoffeeInvite(person: Person): { step: InviteStep; invite: () => void } {
  const t = useMatchTexts()
  const { show } = useToast()
  const requestId = useMeetupRequestId()
  const [step, setStep] = useState<InviteStep>("ready")
  const isTaken = useRef(false) // A second tap can come before the button is drawn anew.

  function invite(): void {
    if (isTaken.current) return
    isTaken.current = true
    setStep("sending")

    // Taken before the request leaves, so that the answer can be checked against whoever tapped.
    const member = holdIdentity()
    // The request id is derived from this same object that goes into the body, so the two cannot
    // drift apart.
    const invitation = { toUserId: person.id, kind: KIND, message: messageTo(person) } as const
    postOrQueue({
      queueKey: "meetup",
      label: `约 ${person.name} · ${KIND}`,
      path: "/api/meetup",
      body: { ...invitation, clientRequestId: requestId(invitation) },
    }).then(
      (answer) => {
        if (!member.isCurrent()) return
        const outcome = outcomeOf(answer)
        remember(answer, person, member)
        queryClient.invalidateQueries({ queryKey: inboxQuery().queryKey })
        setStep(outcome)
        show(t.sent[outcome](person.name), { href: "/(tabs)/inbox", ms: TOAST_MS })
        if (outcome !== "queued") armWebPushNudge("meetup")
      },
      (error) => {
        if (!member.isCurrent()) return
        // Released on failure only; after any other outcome the lock stays taken and further taps
        // return at once.
        isTaken.current = false
        setStep("ready")
        show(meetupFailureMessage(error))
      },
    )
  }

  return { step, invite }
}
