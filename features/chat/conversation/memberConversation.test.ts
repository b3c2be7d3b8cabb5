/*
 * Checks how a member's conversation is tied to the stored transcript: when it is loaded, when it
 * is saved and when it must not be. Each test signs someone in, lets the pending work settle and
 * compares the conversation with what the store holds. The transcript store is shared, so it is
 * cleared before each test.
 */
import * as SecureStore from "expo-secure-store"
import { chatTranscript } from "@/core/chat/transcript"
import { session } from "@/core/session/session"
import { bioDraft } from "@/shell/handOffs"
import { signInAs } from "@/testing/fakeService"
import { memberConversation } from "./memberConversation"

/**
 * The content doubles as the id, so turns within one conversation need different texts.
 */
const turn = (content: string) => ({ id: content, role: "user", content }) as const

/** The stores of the tests answer without a timer, so that nothing is left to do after one. */
const settled = () => new Promise((resolve) => setTimeout(resolve))
const kept = async (userId: string) => (await chatTranscript.load(userId))?.map(({ content }) => content)

beforeEach(() => chatTranscript.clear())

test("the conversation comes back after a start, and one failed read doesn't erase it", async () => {
  await signInAs("lin")
  await chatTranscript.save("lin", [turn("上次说的")])
  // Only the next read fails. The conversation still becomes ready, with no turns, and a single
  // call shows that it didn't try again.
  const read = jest.spyOn(SecureStore, "getItemAsync").mockRejectedValueOnce(new Error("The store is locked"))
  const unread = memberConversation()
  await settled()
  expect(read).toHaveBeenCalledTimes(1)
  expect([unread.getStatus().isReady, unread.getTurns()]).toEqual([true, []])
  read.mockRestore()

  await signInAs("lin")
  const conversation = memberConversation()
  await settled()
  // The earlier turn is still there, so the empty conversation after the failed read was not saved
  // over it.
  expect(conversation.getTurns()).toEqual([turn("上次说的")])
  expect(memberConversation()).toBe(conversation)
  // Emptying the conversation on purpose does reach the store, unlike the failed read above.
  conversation.setTurns([])
  await settled()
  expect(await kept("lin")).toBeUndefined()
})

test("the beginning of a very long reply is kept, and its question doesn't come back as unsent", async () => {
  await signInAs("lin")
  // 4,001 characters come back as 3,999 and an ellipsis, 4,000 in all. The shortened reply still
  // counts as an answer, so no failure is offered for retry.
  const reply = { id: "2", role: "assistant", content: "好".repeat(4_001) } as const
  await chatTranscript.save("lin", [turn("帮我写一份计划"), reply])
  const conversation = memberConversation()
  await settled()
  expect(conversation.getTurns().at(-1)?.content).toBe(`${"好".repeat(3_999)}…`)
  expect(conversation.getStatus().lastFailure).toBeNull()
})

test("nothing is kept while a reply comes, nor once its member has left", async () => {
  await signInAs("lin")
  const conversation = memberConversation()
  await settled()
  conversation.changeStatus({ isReplying: true })
  conversation.addTurns(turn("还没说完"))
  bioDraft.put("林的自我介绍")
  await settled()
  expect(await kept("lin")).toBeUndefined()
  await session.signOut()
  // The end of the reply would normally be a moment to save, but the member has signed out by
  // then, so the turn must not reach the store.
  conversation.changeStatus({ isReplying: false })
  await settled()
  expect(await kept("lin")).toBeUndefined()
  await signInAs("xu")
  // The draft was put there by the previous member and must not pass to the next one.
  expect(bioDraft.take()).toBeUndefined()
})
