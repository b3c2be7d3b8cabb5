/*
 * Drives sendQuestion from the question to its last effects against a fake service and fake
 * timers. A case sets the answers with serve, opens a conversation with openChat, asks, and moves
 * time on with pass until the stream, the repeat and the late toasts have run. Then it compares
 * turns, status, requests, drafts or toasts. Answers have to be set before the question, and an
 * override of one route has to follow serve. Several cases switch the member or ask again while a
 * request is still open, as a late answer must then change nothing.
 */
import { QueryClient } from "@tanstack/react-query"
import { MemberLeftError } from "@/core/api/errors"
import { type HeldIdentity, holdIdentity, session } from "@/core/session/session"
import { asyncStore } from "@/platform/asyncStore"
import { bioDraft } from "@/shell/handOffs"
import {
  type Answer,
  fakeService,
  heldAnswer,
  inTurn,
  lostConnection,
  signInAs,
  silence,
} from "@/testing/fakeService"
import { fillCard, replaceOnCard } from "./cardFromReply"
import { createConversation } from "./conversation"
import { type ChatQuestion, sendQuestion } from "./sendQuestion"

const CARD = { tone: "self", role: "机器人工程师", company: "", tags: ["机器人", "帆船"], kind: null }

/** The service's answer to one question: lines of a reply, then perhaps its sudden end, or a refusal. */
type Reply = { lines?: string[]; breaks?: true; status?: number; body?: string }

/**
 * JSON escapes a line break within the piece, so it can't end the stream's line early.
 */
const text = (delta: string) => `0:${JSON.stringify(delta)}\n`
/**
 * serve compares with this very object: another { breaks: true } would open a stream and break it
 * instead of failing to connect.
 */
const LOST: Reply = { breaks: true }

function respond({ lines = [], breaks, status = 200, body }: Reply): Response {
  if (status !== 200) return new Response(body, { status })
  const stream = new ReadableStream<Uint8Array>({
    async start(controller) {
      for (const line of lines) controller.enqueue(new TextEncoder().encode(line))
      // Erroring a stream drops what is still queued, so the lines get 10 ms to be read first. The
      // gap also lets a case act at 5 ms, while the reply is still open.
      await new Promise((resolve) => setTimeout(resolve, 10))
      if (breaks) controller.error(new Error("connection reset"))
      else controller.close()
    },
  })
  return new Response(stream)
}

function serve(replies: Reply[]): void {
  const answers = replies.map((reply) => (reply === LOST ? lostConnection : () => respond(reply)))
  // ZHOU is declared further down, which works because serve runs inside tests, after the whole
  // module has been evaluated.
  fakeService.answer({
    ...{ "POST /api/chat": inTurn(...answers), "/api/me": {}, "GET /api/profile/me": CARD },
    "/api/members": { items: [ZHOU] },
  })
}

function openChat() {
  const conversation = createConversation()
  const showToast = jest.fn()
  conversation.changeStatus({ isReady: true })
  return {
    conversation,
    showToast,
    // A new QueryClient holds no members, so a question that needs the directory has to fetch it.
    ask: (question: ChatQuestion) =>
      sendQuestion(question, { conversation, cache: new QueryClient(), showToast }),
    reply: () => conversation.getTurns().at(-1),
  }
}

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
const questions = () => fakeService.requests("POST /api/chat")
const profileWrites = () => fakeService.bodies("/api/me")

beforeEach(async () => {
  // nextTick and queueMicrotask stay real, so the work between two timers goes on without being
  // advanced.
  jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask"] })
  await signInAs("lin")
})

const failed = (content: string) => ({ content, failed: true })
/**
 * No status came back, so the code is empty and two blanks meet where one such as 500 would stand
 * between them.
 */
const noConnection = failed("（AI 连接失败 ·  网络连接不稳定，请稍后再试）")
const noWords = failed("（AI 没返回内容 · 意图卡仍可体验）")
/**
 * A 503 by itself would be repeated. "Api-Key" in its body matches the pattern whatever the case
 * of its letters, and rules out both the repeat and the retry.
 */
const noModelKey = failed("（后端未配置 AI 密钥 · 意图卡仍可体验）")

// In the row without a connection, a third attempt would get an empty reply and end as noWords, so
// the row also proves that the repeat happens once. A break after some text is not repeated by
// itself: the member keeps the words that came and is offered the retry.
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
  ["a reply without text", [{ lines: ["2:[]\n"] }], { attempts: 1, offersRetry: false, turn: noWords }],
  ["blanks", [{ lines: [text(" \n")] }], { attempts: 1, offersRetry: false, turn: noWords }],
  [
    "a reply that breaks off in what it saves",
    [{ lines: [text('记下了。<save_profile>{"role":')], breaks: true }],
    { attempts: 1, offersRetry: true, turn: { content: "记下了。", interrupted: true } },
  ],
])("%s", async (_name, given, { attempts, offersRetry, turn }) => {
  serve(given)
  const { conversation, ask, reply } = openChat()
  ask({ text: "在吗" })
  // The repeat comes 600 ms after the failure, so 1 ms earlier there must be one request. The next
  // second covers the repeat and its 10 ms stream.
  await pass(599)
  if (attempts === 2) expect(questions()).toHaveLength(1)
  await pass(1_000)
  expect(questions()).toHaveLength(attempts)
  expect(conversation.getStatus().lastFailure !== null).toBe(offersRetry)
  // toEqual passes over keys that hold undefined, such as personId for a question about nobody.
  expect(reply()).toEqual({ id: expect.any(String), role: "assistant", query: "在吗", ...turn })
})

test("what is posted: all turns but the failed ones, and one question at a time", async () => {
  serve([{ status: 500 }, { lines: [text("在。")] }, { lines: [text("有。")] }])
  const { conversation, ask } = openChat()
  expect(ask({ text: "  " })).toBe(false)
  // The first call sets isReplying before it returns, so the second is refused at once and is
  // neither posted nor noted.
  expect([ask({ text: " 在吗 " }), ask({ text: "抢着问" })]).toEqual([true, false])
  await pass(1_000)
  // A hidden question is left out of the turns, the noted history and the post itself, so this
  // request sends [first] again. Its reply does join the later posts.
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
  // Earlier cases may have left notes in the store, so the last two are compared.
  const kept = JSON.parse((await asyncStore.getItem("kq_hist_today")) ?? "[]") as Array<{ q: string }>
  expect(kept.slice(-2).map(({ q }) => q)).toEqual(["在吗", "有人吗"])
})

test("only the answer to a request for an introduction becomes one, at a second try too", async () => {
  serve([
    { lines: [text("我是")], breaks: true },
    { lines: [text('我做硬件。<save_profile>{"role":"硬件"}</save_profile>')] },
    { lines: [text("别的。")] },
  ])
  const { conversation, showToast, ask } = openChat()
  ask({ text: "帮我起草自我介绍", draftsBio: true })
  await pass(1_000)
  expect(bioDraft.take()).toBeUndefined()
  const { lastFailure } = conversation.getStatus()
  // lastFailure carries draftsBio along, so the retry still counts as a request for an
  // introduction.
  if (lastFailure) ask(lastFailure)
  await pass(1_000)
  expect(bioDraft.take()).toBe("我做硬件。")
  // There is one toast although the reply has a block too: saveLearnt withholds its own while an
  // introduction is drafted.
  expect(showToast.mock.calls).toEqual([[expect.stringMatching(/起草/), { href: "/bio-edit", ms: 3_500 }]])
  // The wording asks for a draft, but without draftsBio nothing is put into bioDraft.
  ask({ text: "帮我起草一封约饭邀请" })
  await pass(1_000)
  expect(bioDraft.take()).toBeUndefined()
})

// An unknown kind leaves an empty change, not an absent block, so one request with {} goes out and
// no toast follows. Tags keep the card's order and gain what is new: 机器人, 帆船 joined by 播客, 帆船
// gives 机器人, 帆船, 播客.
test.each<[string, object, { saved?: object; asked?: string[]; toasts?: number; card?: Answer }]>([
  ["what is empty is filled", { company: "远帆", tags: [] }, { saved: { company: "远帆" } }],
  ["tags join the card's own", { tags: ["播客", "帆船"] }, { saved: { tags: ["机器人", "帆船", "播客"] } }],
  [
    "the member's own words wait for a press",
    { role: "产品经理", kind: "scout" },
    { saved: { kind: "scout" }, asked: ["机器人工程师 > 产品经理"] },
  ],
  ["an unknown kind", { kind: "wizard" }, { saved: {}, toasts: 0 }],
  [
    "nothing where a sample stands in for the card: its tags would replace the member's own",
    { tags: ["播客"] },
    { toasts: 0, card: { ...CARD, isFallback: true } },
  ],
])("what the assistant learnt is saved out of sight: %s", async (_name, block, expected) => {
  const { saved, asked = [], toasts = 1, card = CARD } = expected
  // The block is cut after its opening mark, so it can be read only once the pieces are joined.
  serve([{ lines: [text("记下了。\n<save_profile>"), text(`${JSON.stringify(block)}</save_profile>`)] }])
  // This has to follow serve, which sets CARD for the same route.
  fakeService.answer({ "GET /api/profile/me": card })
  const { conversation, showToast, ask, reply } = openChat()
  ask({ text: "说说我自己" })
  await pass(1_000)
  expect(reply()?.content).toBe("记下了。")
  expect(profileWrites()).toEqual(saved ? [saved] : [])
  expect(conversation.getStatus().replacements.map(({ from, to }) => `${from} > ${to}`)).toEqual(asked)
  expect(showToast).toHaveBeenCalledTimes(toasts)
})

// Added tags change the card, so the turn says they are saved. A role that differs from the card's
// changes nothing yet, so the turn asks. Either text then belongs to the history, from which an
// empty turn would be dropped.
test.each([
  [{ tags: ["播客"] }, "已更新到你的档案 ✓"],
  [{ role: "产品经理" }, "把「机器人工程师」改成「产品经理」？"],
])(
  "a reply without words says what has come of it, and the next question sends no empty turn: %j",
  async (block, says) => {
    const lines = [text(`<save_profile>${JSON.stringify(block)}</save_profile>`)]
    serve([{ lines }, { lines: [text("在。")] }])
    const { ask, reply } = openChat()
    ask({ text: "说说我自己" })
    await pass(1_000)
    expect(reply()?.content).toBe(says)
    ask({ text: "在吗" })
    await pass(1_000)
    expect(questions()[1]?.body.messages.map(({ content }: { content: string }) => content)).toEqual([
      "说说我自己",
      says,
      "在吗",
    ])
  },
)

test("a reply that outlives its member changes nothing", async () => {
  serve([{ lines: [text('好。<save_profile>{"role":"PM"}</save_profile>')] }, { status: 401 }])
  const { conversation, showToast, ask } = openChat()
  ask({ text: "起草", draftsBio: true })
  // The stream closes at 10 ms, so it is still open when the member changes.
  await pass(5)
  await signInAs("xu")
  await pass(1_000)
  // isReplying is reset for a departed member too; otherwise the conversation would refuse the
  // question below.
  expect(conversation.getStatus()).toMatchObject({ isReplying: false, lastFailure: null })
  expect(profileWrites()).toEqual([])
  expect(bioDraft.take()).toBeUndefined()
  expect(showToast).not.toHaveBeenCalled()

  ask({ text: "在吗" })
  await pass(5)
  await signInAs("mei")
  await pass(1_000)
  // The 401 answers xu's question; acting on it now would end mei's session.
  expect(session.getSnapshot().identity?.user.id).toBe("mei")
})

test.each<[string, (held: HeldIdentity) => Promise<unknown>]>([
  ["fills in", (held) => fillCard({ company: "远帆" }, held)],
  ["replaces", (held) => replaceOnCard({ field: "role", from: CARD.role, to: "产品经理", held })],
])("what a reply %s on one member's card is never written on the next one's", async (_name, write) => {
  serve([])
  const card = heldAnswer()
  fakeService.answer({ "GET /api/profile/me": card })
  // The handler is attached before the promise can reject, so the rejection never counts as
  // unhandled.
  const written = expect(write(holdIdentity())).rejects.toThrow(MemberLeftError)
  // Lets the request for the card go out under the first member; its answer is released after the
  // second has signed in.
  await pass(1)
  await signInAs("xu")
  card.release(CARD)
  await written
  expect(profileWrites()).toEqual([])
})

const ZHOU = { id: "zhou", name: "周屿" }
const INVITATION = "约周屿喝咖啡"

/** The app learns from the reply's people that the question names a member. */
test.each([
  ["typed", undefined, "direct_meetup"],
  ["quoted by a button that promises a talk", { card: "match" }, "match"],
] as const)("the card below a request for a meetup that is %s", async (_name, about, card) => {
  // The line marked 2 brings people, on which readReply looks for the card again. Where a button
  // has named one, findCard does nothing and "match" stays.
  const people = `2:${JSON.stringify([{ type: "matches", items: [ZHOU] }])}\n`
  serve([{ lines: [people, text("好。")] }])
  const { ask, reply } = openChat()
  ask({ text: "周屿，明天一起去爬山吗", about })
  await pass(100)
  expect(reply()?.intent).toBe(card)
})

const YES: Reply = { lines: [text("好的，约周屿。")] }

type Chat = ReturnType<typeof openChat>

/** What happens between the end of the reply and the arrival of the members, and how many invitations go out. */
test.each<[string, number, Reply[], (chat: Chat) => unknown, { text?: string; directory?: Answer }?]>([
  ["the member waits", 1, [YES], () => {}],
  ["the reply is no yes", 0, [{ lines: [text("周屿不想被打扰。")] }], () => {}],
  ["the member asks something else", 0, [YES, YES], ({ ask }) => ask({ text: "算了", isTyped: true })],
  ["the member begins a new chat", 0, [YES], ({ conversation }) => conversation.setTurns([])],
  ["the member signs out", 0, [YES], () => session.signOut()],
  [
    "the reply broke off, and is asked for again",
    0,
    [{ lines: [text("好的，")], breaks: true }, YES],
    async ({ ask, conversation }) => {
      // lastFailure has no isTyped, so the second reply invites nobody, though it is a yes.
      ask(conversation.getStatus().lastFailure!)
      await pass(100)
    },
  ],
  ["the reply has another card", 0, [YES], () => {}, { text: "我想约周屿喝咖啡" }],
  ["the reply sets a table, which has its own card", 0, [{ lines: [text("好！这一桌有周屿。")] }], () => {}],
  [
    "it may be for 周屿来, and nobody knows who is aboard",
    0,
    [YES],
    () => {},
    { text: "约周屿来喝咖啡", directory: { ok: false } },
  ],
])("an invitation that is typed in full: %s", async (_name, sent, replies, meanwhile, given = {}) => {
  // The list of everybody is long, and a plain name doesn't wait for it.
  const { text: question = INVITATION, directory = silence } = given
  serve(replies)
  // Holds the lookups by exact name, so that meanwhile runs before they are answered.
  const lookup = heldAnswer()
  fakeService.answer({
    "/api/members": (request) => (request.query.exact ? lookup : directory),
    "/api/meetup": { id: "made" },
  })
  const chat = openChat()
  chat.ask({ text: question, isTyped: true })
  await pass(100)
  await meanwhile(chat)
  // keys() yields the position of each request so far; a second question may have added to them.
  for (const request of fakeService.requests("/api/members").keys())
    lookup.release({ items: [ZHOU] }, request)
  await pass(100)
  // toMatchObject compares the lengths of arrays too, so with sent at 0 a single invitation would
  // fail the case.
  expect(fakeService.bodies("/api/meetup")).toMatchObject(Array(sent).fill({ toUserId: "zhou" }))
  expect(chat.showToast).toHaveBeenCalledTimes(sent)
})

test("on a page just opened, too, a request with a plan is an invitation", async () => {
  const asked = ["帮我约周屿周五打羽毛球", "约周屿听讲座", "好久没见周屿了，约他吃饭"]
  // Each question gets new answers, a new conversation and an empty cache, so no card or member
  // carries over.
  for (const question of asked) {
    serve([YES])
    const directory = heldAnswer()
    fakeService.answer({ "/api/members": directory })
    const { ask, reply } = openChat()
    ask({ text: question })
    await pass(100)
    // The stream has closed by now, but receiveReply waits up to 5,000 ms for the card, so the
    // directory still comes in time.
    directory.release({ items: [ZHOU] })
    await pass(100)
    expect([question, reply()?.intent]).toEqual([question, "direct_meetup"])
  }
})
