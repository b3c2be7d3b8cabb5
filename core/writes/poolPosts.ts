/*
 * Sends an idea or a bounty under the caller's identity, with its people reduced to their ids. The
 * request id is asked for with the kind and all that the body says, so other words, people or
 * another reward make other parts.
 */
import { postAction } from "../api/actions"
import type { HeldIdentity } from "../session/session"

export const POOL_TEXT_LIMIT = 2_000

export type Idea<Person = { id: string }> = { text: string; people: readonly Person[] }
export type Bounty<Person = { id: string }> = Idea<Person> & { reward: number }

type Call = { requestId: (parts: readonly string[]) => string; identity: HeldIdentity }

/** An idea's request, for a sender that may leave it to the offline queue. */
export function ideaRequest({ text, people }: Idea, { requestId }: Call) {
  const peerIds = people.map(({ id }) => id)
  return {
    path: "/api/idea",
    body: { text, peerIds, clientRequestId: requestId(["idea", text, ...peerIds]) },
  }
}

export function postIdea(idea: Idea, call: Call) {
  const { path, body } = ideaRequest(idea, call)
  return postAction(path, body, call.identity)
}

/**
 * The body carries the text as `question`. A reward of 50 for a and b makes the parts "bounty",
 * the text, "50", "a", "b".
 */
export function postBounty({ text: question, people, reward }: Bounty, { requestId, identity }: Call) {
  const peerIds = people.map(({ id }) => id)
  const clientRequestId = requestId(["bounty", question, String(reward), ...peerIds])
  return postAction("/api/bounty", { question, peerIds, reward, clientRequestId }, identity)
}
