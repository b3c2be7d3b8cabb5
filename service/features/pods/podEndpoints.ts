/*
 * Lists a member's pods, shows one of them, and takes messages and reveals. Requests for a single
 * pod pass through requirePod; posting and revealing also pass through requireLivingPod, so an
 * archived pod can still be read. Stored pods are changed in place, and the views shape each
 * answer for the asking member.
 */
import * as v from "valibot"
import { type MemberContext, memberRouter, readBody, refusal, requestedLimit } from "../../http/context"
import { requiredText } from "../../http/textFields"
import {
  addPodMessage,
  lastActivityOf,
  messagesSeenBy,
  podStatusOf,
  podsOf,
  type StoredPod,
  storedPods,
} from "./pods"
import { podDetail, podMessageView, podSummary } from "./podViews"

const PAGE_SIZE = 50

const MessageSchema = v.object({ content: requiredText(2_000) })

/** To anybody but its members a pod doesn't exist. */
function requirePod(c: MemberContext): StoredPod {
  const pod = storedPods(c.var.community).get(c.req.param("id") ?? "")
  if (!pod?.memberIds.includes(c.var.member.id)) throw refusal(404, "没有找到这个舱")
  return pod
}

/**
 * A dormant pod passes, since a new message is what wakes it.
 */
function requireLivingPod(c: MemberContext): StoredPod {
  const pod = requirePod(c)
  if (podStatusOf(c.var.community, pod) === "archived") throw refusal(409, "这个舱已归档 · 只读")
  return pod
}

export const podEndpoints = memberRouter()

podEndpoints.get("/api/pod", (c) => {
  const { community, member } = c.var
  const pods = podsOf(community, member.id).sort((one, other) => lastActivityOf(other) - lastActivityOf(one))
  return c.json({ items: pods.map((pod) => podSummary(community, pod, member.id)) })
})

podEndpoints.get("/api/pod/:id", (c) => c.json(podDetail(c.var.community, requirePod(c), c.var.member.id)))

podEndpoints.get("/api/pod/:id/messages", (c) => {
  const { community, member } = c.var
  const pod = requirePod(c)
  // Marks every message read, even those beyond the requested page or hidden from this member.
  for (const { unreadBy } of pod.messages) unreadBy.delete(member.id)
  // messagesSeenBy returns a fresh array, so reversing it leaves the pod's own oldest-first order
  // alone, on which lastActivityOf depends.
  const newest = messagesSeenBy(community, pod, member.id).reverse().slice(0, requestedLimit(c, PAGE_SIZE))
  return c.json({ messages: newest.map((message) => podMessageView(community, pod, message, member.id)) })
})

podEndpoints.post("/api/pod/:id/messages", async (c) => {
  const { community, member } = c.var
  const pod = requireLivingPod(c)
  const { content } = await readBody(c, MessageSchema)
  const message = addPodMessage(pod, {
    kind: "text",
    authorId: member.id,
    content,
    createdAt: community.clock.now(),
  })
  return c.json({ ok: true, message: podMessageView(community, pod, message, member.id) })
})

// Adds no message, so a reveal doesn't count as activity and doesn't put off archiving.
podEndpoints.post("/api/pod/:id/reveal", (c) => {
  requireLivingPod(c).revealedIds.add(c.var.member.id)
  return c.json({ ok: true })
})
