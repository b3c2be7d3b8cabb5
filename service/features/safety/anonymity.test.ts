/*
 * Checks through the endpoints that what is meant to be unsigned gives nobody away. The first test
 * lets one member act in many places and then searches everything another can read for the first
 * one's id or name. The second watches school labels while members of one school leave, since a
 * label can point to a person when few share it. Both first make sure there is something to find,
 * so that silence means something.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

/**
 * Read by the second member after all the writing is done; a new list that can show another's
 * doings belongs here.
 */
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
    // Each write must succeed, for one that failed would leave nothing to leak and the test would
    // pass for no reason. The path stands in the comparison so that a failure names it.
    const answer = await send("POST", `/api/${path}`, body, token)
    expect([path, answer.body.ok]).toEqual([path, true])
    return answer.body
  }
  // The reader writes a post and a reply first, so that the author has something to react to,
  // answer and connect with.
  const writing = { kind: "ask", topic: "life", body: "有人吗", anonymous: true, connectable: true }
  const post = `undertow/posts/${(await write(reader, "undertow/posts", writing)).id}`
  const answer = await write(reader, `${post}/reply`, writing)
  await write(reader, `${post}/follow`)

  await write(author, "undertow/posts", writing)
  await write(author, `${post}/react`, { kind: "metoo" })
  await write(author, `${post}/reply`, writing)
  // Connecting to the reader's reply opens a conversation, whose id the following writes and reads
  // need.
  const thread = `dm/${(await write(author, `undertow/replies/${answer.id}/connect`)).convId}`
  await write(author, `${thread}/messages`, { content: "你好" })
  // The agreed time is long past when both sides send their reviews.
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
    // The path is part of the text searched, so an address that held the author's id would fail as
    // well.
    expect(`${path}: ${JSON.stringify(body)}`).not.toMatch(new RegExp(`${LIN}|林舟`))
  }
})

type Entry = Record<string, unknown>

/** Where a school stands beside somebody unsigned. */
const SCHOOL_LINES: Record<string, (body: Record<string, Entry[]> & { answered?: Entry }) => unknown> = {
  "events/peers?item=tolva:activity:ferry-film": ({ items }) => items,
  "expedition/list": ({ items }) => items?.map(({ hostLabel }) => hostLabel),
  "glow/pool": ({ pool }) => pool?.map(({ school }) => school),
  // Echoes are read from under an answer, which is why the test answers the probe before looking.
  probe: ({ answered }) => answered?.echoes,
  "profile/visitors": ({ items }) => items,
  "undertow/posts": ({ items }) => items?.map(({ anonymous, authorLabel }) => anonymous && authorLabel),
}

test("a school stands beside nothing unsigned while only three of it are aboard", async () => {
  await reset("daily-questions", "event-goers", "expeditions", "glow-pool", "visitors", "wall")
  const lin = await signedIn(LIN)
  const { id: probeId } = (await send("GET", "/api/probe", undefined, lin)).body.probe
  await send("POST", "/api/probe", { probeId, optionIndex: 0 }, lin)
  // Returns the paths whose picked lines name a school or say that it is the same or a
  // neighbouring one. Requests run together, and each body is matched to its path by position. A
  // picker that finds nothing gives undefined, which is searched as an empty text.
  async function tellingPaths() {
    const paths = Object.keys(SCHOOL_LINES)
    const bodies = await Promise.all(paths.map((path) => send("GET", `/api/${path}`, undefined, lin)))
    return paths.filter((path, place) =>
      /zu|北大|同校|邻校/.test(JSON.stringify(SCHOOL_LINES[path]?.(bodies[place]?.body)) ?? ""),
    )
  }
  const members: Record<"id" | "school", string>[] = (await send("GET", "/__service/members")).body
  // Three members of the school are set aside to stay. Of six, the fourth is the leaver and the
  // last two are the others. LIN must not be among those who go, as the final reads still use that
  // session.
  const [leaver, ...others] = members.filter(({ school }) => school === "北大").slice(3)
  const leave = async ({ id }: { id: string }) =>
    send("DELETE", "/api/me/delete", undefined, await signedIn(id))
  for (const one of others) await leave(one)
  // With four left, each path still shows a school. This proves that the pickers and the pattern
  // work, without which the empty result below would mean little.
  expect(await tellingPaths()).toEqual(Object.keys(SCHOOL_LINES))
  if (leaver) await leave(leaver)
  // One departure takes the school from four to three, and all the labels must go at once.
  expect(await tellingPaths()).toEqual([])
})
