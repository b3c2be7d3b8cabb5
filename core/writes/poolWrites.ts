/*
 * Sends ideas and bounties whose people are already ids: the caller's fields become the body as
 * they are, joined by a request id asked for with their values.
 */
import { postAction } from "../api/actions"
import type { HeldIdentity } from "../session/session"

type Call = { requestId: (parts: readonly string[]) => string; identity: HeldIdentity }

export const postIdea = (idea: { text: string; peerIds: string[] }, { requestId, identity }: Call) =>
  postAction(
    "/api/idea",
    { ...idea, clientRequestId: requestId(["idea", idea.text, ...idea.peerIds]) },
    identity,
  )

export function postBounty(
  bounty: { question: string; peerIds: string[]; reward: number },
  { requestId, identity }: Call,
) {
  // The order of `peerIds` counts: "a", "b" and "b", "a" are different parts.
  const clientRequestId = requestId(["bounty", bounty.question, String(bounty.reward), ...bounty.peerIds])
  return postAction("/api/bounty", { ...bounty, clientRequestId }, identity)
}
