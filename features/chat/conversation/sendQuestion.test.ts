import { QueryClient } from "@tanstack/react-query"
import { session } from "@/core/session/session"
import { asyncStore } from "@/platform/asyncStore"
import { bioDraft } from "@/shell/handOffs"
import { fakeService, inTurn, lostConnection, signInAs } from "@/testing/fakeService"
import { createConversation } from "./conversation"
import { type ChatQuestion, sendQuestion } from "./sendQuestion"

/** The service's answer to one question: lines of a reply, then perhaps its sudden end, or a refusal. */
type Reply = { lines?: string[]; breaks?: true; status?: number; body?: string }

const text = (delta: string) => `0:${JSON.stringify(delta)}\n`
const LOST: Reply = { breaks: true }

function respond({ lines = [], breaks, status = 200, body }: Reply): Response {
  if (status !== 200) return new Response(body, { status })
  const stream = new ReadableStream<Uint8Array>({
    async start(controller) {
      for (const line of lines) controller.enqueue(new TextEncoder().encode(line))
      await new Promise((resolve) => setTimeout(resolve, 10))
      if (breaks) controller.error(new Error("connection reset"))
      else controller.close()
    },
  })
  return new Response(stream)
}

function serve(replies: Reply[]): void {
  const answers = replies.map((reply) => (reply === LOST ? lostConnection : () => respond(reply)))
  fakeService.answer({ "POST /api/chat": inTurn(...answers), "/api/me": {} })
}

function openChat() {
  const conversation = createConversation()
  const showToast = jest.fn()
  conversation.changeStatus({ isReady: true })
  return {
    conversation,
    showToast,
    ask: (question: ChatQuestion) =>
      sendQuestion(question, { conversation, cache: new QueryClient(), showToast }),
    reply: () => conversation.getTurns().at(-1),
  }
}

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
const questions = () => fakeService.requests("POST /api/chat")
const profileWrites = () => fakeService.bodies("/api/me")

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask"] })
  await signInAs("lin")
})

const failed = (content: string) => ({ content, failed: true })
const noConnection = failed("（AI 连接失败 ·  网络连接不稳定，请稍后再试）")
const noModelKey = failed("（后端未配置 AI 密钥 · 意图卡仍可体验）")

test.each<[string, Reply[], { attempts: number; offersRetry: boolean; turn: object }]>([
  [
    "a whole reply",
    [{ lines: [text("你"), text("好")] }],
    { attempts: 1, offersRetry: false, turn: { content: "你好" } },
  ],
  [
    "a passing failure",
    [{ status: 502 }, { lines: [text("好")] }],
    { attempts: 2, offersRetry: false, turn: { content: "好" } },
  ],
  ["no connection", [LOST, LOST, {}], { attempts: 2, offersRetry: true, turn: noConnection }],
  [
    "a failure of the service",
    [{ status: 500 }],
    {
      attempts: 1,
      offersRetry: true,
      turn: failed("（AI 连接失败 · 500 服务暂时不可用，请稍后再试）"),
    },
  ],
  [
    "a service without a model key",
    [{ status: 503, body: "missing Api-Key" }],
    { attempts: 1, offersRetry: false, turn: noModelKey },
  ],
  [
    "a reply that breaks off",
    [{ lines: [text("只说到")], breaks: true }],
    { attempts: 1, offersRetry: true, turn: { content: "只说到", interrupted: true } },
  ],
  [
    "a reply without text",
    [{ lines: ["2:[]\n"] }],
    { attempts: 1, offersRetry: false, turn: failed("（AI 没返回内容 · 意图卡仍可体验）") },
  ],
])("%s", async (_name, given, { attempts, offersRetry, turn }) => {
  serve(given)
  const { conversation, ask, reply } = openChat()
  ask({ text: "在吗", isTyped: true })
  await pass(599)
  if (attempts === 2) expect(questions()).toHaveLength(1)
  await pass(1_000)
  expect(questions()).toHaveLength(attempts)
  expect(conversation.getStatus().lastFailure !== null).toBe(offersRetry)
  expect(reply()).toEqual({ id: expect.any(String), role: "assistant", query: "在吗", ...turn })
  // Two cards for one question must not both send an invitation.
  expect(conversation.cardMemoryOf(reply()!.id).isJustTyped()).toBe(!offersRetry)
})

test("what is posted: all turns but the failed ones, and one question at a time", async () => {
  serve([{ status: 500 }, { lines: [text("在。")] }, { lines: [text("有。")] }])
  const { conversation, ask } = openChat()
  expect(ask({ text: "  " })).toBe(false)
  expect([ask({ text: " 在吗 " }), ask({ text: "抢着问" })]).toEqual([true, false])
  await pass(1_000)
  ask({ text: "替我问一句", hiddenUser: true })
  await pass(1_000)
  ask({ text: "有人吗" })
  await pass(1_000)
  const messages = questions().map(({ body }) => body.messages)
  const first = { role: "user", content: "在吗" }
  const hidden = { role: "assistant", content: "在。" }
  expect(messages).toEqual([[first], [first], [first, hidden, { role: "user", content: "有人吗" }]])
  expect(
    conversation
      .getTurns()
      .map(({ role }) => role)
      .join(" "),
  ).toBe("user assistant assistant user assistant")
  const kept = JSON.parse((await asyncStore.getItem("kq_hist_today")) ?? "[]") as Array<{ q: string }>
  expect(kept.slice(-2).map(({ q }) => q)).toEqual(["在吗", "有人吗"])
})

test("only the answer to a request for an introduction becomes one, at a second try too", async () => {
  serve([
    { lines: [text("我是")], breaks: true },
    { lines: [text("我做硬件。")] },
    { lines: [text("别的。")] },
  ])
  const { conversation, showToast, ask } = openChat()
  ask({ text: "帮我起草自我介绍", draftsBio: true })
  await pass(1_000)
  expect(bioDraft.take()).toBeUndefined()
  const { lastFailure } = conversation.getStatus()
  if (lastFailure) ask(lastFailure)
  await pass(1_000)
  expect(bioDraft.take()).toBe("我做硬件。")
  expect(showToast.mock.calls).toEqual([[expect.stringMatching(/起草/), { href: "/bio-edit", ms: 3_500 }]])
  ask({ text: "帮我起草一封约饭邀请" })
  await pass(1_000)
  expect(bioDraft.take()).toBeUndefined()
})

test.each([
  ['{"role":"PM","tags":[]}', { role: "PM" }, 1],
  ['{"kind":"wizard"}', {}, 0],
])("what the assistant learnt is saved out of sight: %s", async (block, saved, toasts) => {
  serve([{ lines: [text("记下了。\n<save_profile>"), text(`${block}</save_profile>`)] }])
  const { showToast, ask, reply } = openChat()
  ask({ text: "我是产品经理" })
  await pass(1_000)
  expect(reply()?.content).toBe("记下了。")
  expect(profileWrites()).toEqual([saved])
  expect(showToast).toHaveBeenCalledTimes(toasts)
})

test("a reply that outlives its member changes nothing", async () => {
  serve([{ lines: [text('好。<save_profile>{"role":"PM"}</save_profile>')] }, { status: 401 }])
  const { conversation, showToast, ask } = openChat()
  ask({ text: "起草", draftsBio: true })
  await pass(5)
  await signInAs("xu")
  await pass(1_000)
  expect(conversation.getStatus()).toMatchObject({ isReplying: false, lastFailure: null })
  expect(profileWrites()).toEqual([])
  expect(bioDraft.take()).toBeUndefined()
  expect(showToast).not.toHaveBeenCalled()

  ask({ text: "在吗" })
  await pass(5)
  await signInAs("mei")
  await pass(1_000)
  expect(session.getSnapshot().identity?.user.id).toBe("mei")
})
