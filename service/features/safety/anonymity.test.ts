import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

const READS = [
  "whisper",
  "undertow/posts",
  "bottle/inbox",
  "shouts?scope=open",
  "idea?scope=public",
  "idea",
  "bounty?scope=public",
  "bounty",
  "dm/list",
  "pod",
  "inbox",
  "echo",
  "badges",
  "me/actions",
  "me/trajectory",
  "me/export",
  "voyage-report",
]

test("nothing that a member does anonymously brings their name or id into another's lists", async () => {
  const [author, reader] = [await signedIn(LIN), await signedIn(XU)]
  async function write(
    token: string,
    path: string,
    body: object = {},
  ): Promise<{ id: string; convId: string }> {
    const answer = await send("POST", `/api/${path}`, body, token)
    expect([path, answer.body.ok]).toEqual([path, true])
    return answer.body
  }
  const writing = { kind: "ask", topic: "life", body: "有人吗", anonymous: true, connectable: true }
  const post = `undertow/posts/${(await write(reader, "undertow/posts", writing)).id}`
  const answer = await write(reader, `${post}/reply`, writing)
  await write(reader, `${post}/follow`)

  await write(author, "undertow/posts", writing)
  await write(author, `${post}/react`, { kind: "metoo" })
  await write(author, `${post}/reply`, writing)
  const thread = `dm/${(await write(author, `undertow/replies/${answer.id}/connect`)).convId}`
  await write(author, `${thread}/messages`, { content: "你好" })
  await write(author, `${thread}/plan`, { agreedAt: "2020-01-01T10:00:00Z", agreedLocation: "东门" })
  for (const token of [author, reader]) await write(token, `${thread}/review`, { sentiment: "great" })
  await write(author, "bottle/send", { content: "想找一位拍纪录片的同学聊聊" })
  await write(author, "whisper", { toUserId: XU, body: "谢谢你" })
  await write(author, "shouts", { type: "coffee", body: "喝一杯吗" })
  await write(author, "idea", { text: "一起办个夜校", peerIds: [XU] })
  await write(author, "bounty", { question: "胶片哪里洗", peerIds: [XU], reward: 1 })

  for (const path of [...READS, post, thread, `${thread}/messages`]) {
    const { status, body } = await send("GET", `/api/${path}`, undefined, reader)
    expect([path, status]).toEqual([path, 200])
    expect(`${path}: ${JSON.stringify(body)}`).not.toMatch(new RegExp(`${LIN}|林舟`))
  }
})
