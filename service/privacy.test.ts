import { GALA_PASS } from "./features/gala/pass"
import { LIN } from "./members/ids"
import { runServiceForTests } from "./runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

type Person = { id: string; name: string; email: string; phone: string }

const BUSY_SCENES = [["default", "running-expedition"], ["gala-live"], ["gala-before"]]

/** The lists that a query selects. An endpoint that needs one fails the test until it stands here. */
const QUERIES: Record<string, string[]> = {
  "/api/bounty": ["scope=public"],
  "/api/cohorts": ["by=school&value=zu"],
  "/api/context-relay": ["source=tolva", "source=vexo"],
  "/api/courses/peers": ["item=vexo:course:econ"],
  "/api/du/list": ["dir=mentor", "dir=mentee"],
  "/api/events/peers": ["item=tolva:activity:ferry-film"],
  "/api/expedition/lobby": ["campus=zur", "campus=dod"],
  "/api/idea": ["scope=public"],
  "/api/members": ["q=陈"],
  "/api/referrals": ["wall=1"],
  "/api/search": ["q=纪录片"],
  "/api/shouts": ["scope=mine", "scope=claimed-by-me", "scope=settled", "scope=gala"],
  "/api/snapshot": [`year=${new Date().getFullYear()}`],
  "/api/spots/popular": ["school=ZUR&kind=food"],
  "/api/spots/reviews": ["school=ZUR&kind=food"],
}

/** Catalogues and files, the host's tools, and what takes a record's id in its query and is tested with its feature. */
const NOT_READ =
  /^\/api\/(avatars|s\/|schedule|course$|expedition\/points|gala\/.*review|intros\/candidates|opinion\/reveal|probe\/(same-side|resolve|echo))/

const control = async (path: string) => (await send("GET", `/__service/${path}`)).body

/** The answers of all GET endpoints by address. An `:id` is each one that the lists beside it hold, or each member's. */
async function readEverything(token: string, addresses?: string[]) {
  const answers = new Map<string, string>()
  async function read(address: string) {
    const headers = { "x-gala-pass": encodeURIComponent(GALA_PASS) }
    const { status, body } = await send("GET", encodeURI(address), undefined, { token, headers })
    if (status === 200) answers.set(address, JSON.stringify(body))
  }
  if (addresses) {
    for (const address of addresses) await read(address)
    return answers
  }
  const paths = await readablePaths()
  for (const path of paths.filter((one) => !one.includes(":id")))
    for (const query of ["", ...(QUERIES[path] ?? [])]) await read(`${path}?${query}`)
  for (const path of paths.filter((one) => one.includes(":id"))) {
    const base = path.slice(0, path.indexOf("/:id"))
    const lists =
      base === "/api/profile"
        ? JSON.stringify(await control("members"))
        : [...answers].filter(([address]) => address.startsWith(base) && address.includes("?")).join()
    const ids = new Set([...lists.matchAll(/"(?:id|podId)":"([^"]+)"/g)].map(([, id = ""]) => id))
    for (const id of ids) await read(path.replace(":id", id))
  }
  return answers
}

const readablePaths = async (): Promise<string[]> =>
  (await control("endpoints"))
    .flatMap((endpoint: string) => endpoint.match(/^GET (.*)/)?.[1] ?? [])
    .filter((path: string) => !NOT_READ.test(path))

/** What others have written stays as they wrote it, whomever it names. */
const withoutMessages = (text: string) => text.replace(/"content":"(?:[^"\\]|\\.)*"/g, "")

const excerpt = (text: string, trace: string) =>
  text.slice(Math.max(0, text.indexOf(trace) - 120), text.indexOf(trace) + 60)

/** Calls `visit` with each record that has an id, whatever lies around it, and with its text but for its lists. */
function visitRecords(value: unknown, visit: (id: string, ownText: string) => "inside" | "past"): void {
  if (typeof value !== "object" || value === null) return
  const id = "id" in value && typeof value.id === "string" && value.id
  const ownText = JSON.stringify(value, (_key, field) => (Array.isArray(field) ? undefined : field))
  if (id && !Array.isArray(value) && visit(id, ownText) === "past") return
  for (const field of Object.values(value)) visitRecords(field, visit)
}

/** The gala's roster is the same for all: a gap on its wall, or among its messages, would tell of a block. */
const SHOWS_ROSTER = /^\/api\/gala\//

/** Where somebody is named who isn't meant to be. */
const leaksIn = (answers: Map<string, string>, people: Person[]) =>
  [...answers].flatMap(([address, text]) => {
    const traces = people.flatMap(({ id, name }) => (SHOWS_ROSTER.test(address) ? [id] : [id, name]))
    const trace = traces.find((one) => text.includes(one))
    return trace ? `${address}: ${excerpt(text, trace)}` : []
  })

test("a visitor reads of no member, whosever link has brought them", async () => {
  await reset("default", "running-expedition")
  const answers = await readEverything("")
  expect(JSON.parse(answers.get(`/api/profile/${LIN}`) ?? "")).toMatchObject({
    tone: "member",
    isFallback: true,
  })
  expect(answers.size).toBeGreaterThan(100)
  expect(leaksIn(answers, await control("members"))).toEqual([])
})

test("nothing of a member's card stands where they go without their name", async () => {
  await reset("default", "running-expedition")
  const people: Person[] = await control("members")
  const marked = new Map<string, Person>()
  for (const [index, person] of people.entries()) {
    const mark = `~${index}~`
    marked.set(mark, person)
    const card = { grade: `2020${mark}`, city: mark, company: mark, role: mark }
    await send("PATCH", "/api/me", card, await signedIn(person.id))
  }

  const lin = await signedIn()
  const { probe } = (await send("GET", "/api/probe", undefined, lin)).body
  await send("POST", "/api/probe", { probeId: probe.id, optionIndex: 0 }, lin)

  const leaks: string[] = []
  const answers = await readEverything(lin)
  // The directory's own headings.
  answers.delete("/api/cohorts?")
  for (const [address, text] of answers)
    JSON.parse(text, (_key, value) => {
      if (typeof value !== "object" || value === null) return value
      const fields = Object.values(value).filter((field) => typeof field !== "object")
      for (const [mark] of fields.join("\n").matchAll(/~\d+~/g)) {
        const { id = "", name = "" } = marked.get(mark) ?? {}
        if (![id, name].some((one) => JSON.stringify(value).includes(one)))
          leaks.push(`${address}: ${fields}`)
      }
      return value
    })
  expect(leaks).toEqual([])
})

describe("a block", () => {
  const STILL_NAMES = [
    /^\/api\/block\?/,
    // A thread stays, closed.
    /^\/api\/dm\//,
    // The member's own records, and the recipients whom they chose.
    /^\/api\/(me\/export|idea|bounty|whisper)\?/,
  ]
  /** Whoever answers a shout, an idea or a bounty meets its author, so they go with a block by name. */
  const ENDS_IN_NAMES = /"kind":"(idea|bounty)"|deed_shout/
  /** What names nobody is the same as before, to the last figure. */
  const UNTOUCHED = /^\/api\/(glow\/|proximity|spots\/|expedition\/list)/

  function unsignedRecords(text: string, others: Person[]): string[] {
    const ids: string[] = []
    visitRecords(JSON.parse(text), (id, ownText) => {
      if (others.some((one) => ownText.includes(one.id) || ownText.includes(one.name))) return "past"
      if (!ENDS_IN_NAMES.test(ownText)) ids.push(id)
      return "inside"
    })
    return ids
  }

  test.each(["made", "met"])(
    "by name hides everybody from a member who has %s one with each of them, and nothing unsigned",
    async (side) => {
      await reset("default", "running-expedition")
      const token = await signedIn()
      const before = await readEverything(token)
      const isRead = (path: string) =>
        [...before.keys()].some((address) =>
          new RegExp(`^${path.replace(":id", "[^/]+")}(\\?|$)`).test(address),
        )
      expect((await readablePaths()).filter((path) => !isRead(path))).toEqual([])

      const others: Person[] = (await control("members")).filter(({ id }: Person) => id !== LIN)
      for (const { id } of others) {
        const [by, targetUserId] = side === "made" ? [token, id] : [await signedIn(id), LIN]
        await send("POST", "/api/block", { action: "block", targetUserId }, by)
      }

      const after = await readEverything(token, [...before.keys()])
      const nameless = [...after].filter(([address]) => !STILL_NAMES.some((pattern) => pattern.test(address)))
      expect(leaksIn(new Map(nameless), others)).toEqual([])

      const unsigned = [...before].filter(([address]) => !/^\/api\/(shouts|idea|bounty|gala)\b/.test(address))
      const missing = unsigned.flatMap(([address, text]) => {
        const now = after.get(address) ?? ""
        const isChanged = UNTOUCHED.test(address) && now !== text
        const gone = unsignedRecords(text, others).filter((id) => !now.includes(id))
        return [...(isChanged ? [address] : []), ...gone.map((id) => `${address}: ${excerpt(text, id)}`)]
      })
      expect(missing).toEqual([])
    },
  )

  /** By the type under which it is blocked: the lists with what others have written unsigned, or under a code. */
  const UNSIGNED: Record<string, RegExp> = {
    undertow_post: /^\/api\/undertow\/posts\?/,
    undertow_reply: /^\/api\/undertow\/posts\/[^/]+$/,
    shout: /^\/api\/shouts\?/,
    idea: /^\/api\/idea\?scope/,
    bounty: /^\/api\/bounty\?scope/,
    bottle: /^\/api\/bottle\/inbox\?/,
    whisper: /^\/api\/whisper\?/,
    pod_message: /^\/api\/pod\/[^/]+\/messages$/,
    spot_tip: /^\/api\/spots\/popular\?/,
    spot_review: /^\/api\/spots\/reviews\?/,
    expedition: /^\/api\/expedition\/list\?/,
  }

  /** But for authors whom the reader knows all the same, by an answer or from the gala: they are blocked by name. */
  async function blockAllUnsigned(by: string, answers: Map<string, string>, others: Person[]) {
    const block = (body: object) => send("POST", "/api/block", body, by)
    for (const [targetType, list] of Object.entries(UNSIGNED))
      for (const [, text] of [...answers].filter(([address]) => list.test(address)))
        for (const targetId of unsignedRecords(text, others))
          await block({ action: "block", targetType, targetId })
    const { items } = (await send("GET", "/api/block", undefined, by)).body
    for (const { id } of others)
      if (items.some((one: Person) => one.id === id)) await block({ action: "unblock", targetUserId: id })
  }

  test.each(["made", "met"])(
    "of everything unsigned takes nobody's name away from a member who has %s it",
    async (side) => {
      await reset("default", "running-expedition")
      const token = await signedIn()
      const before = await readEverything(token)
      const members: Person[] = await control("members")
      const others = members.filter(({ id }) => id !== LIN)
      if (side === "made") await blockAllUnsigned(token, before, others)
      else {
        const lists = [...before.keys()].filter((one) =>
          Object.values(UNSIGNED).some((list) => list.test(one)),
        )
        for (const { id } of others.slice(0, 8)) {
          const by = await signedIn(id)
          await blockAllUnsigned(by, await readEverything(by, lists), members)
        }
      }
      const maker = side === "made" ? token : await signedIn(others[0]?.id)
      const { items } = (await send("GET", "/api/block", undefined, maker)).body
      expect(items.length).toBeGreaterThan(20)
      expect(JSON.stringify(items)).not.toMatch(
        new RegExp(members.map(({ id, name }) => `${id}|${name}`).join("|")),
      )

      const after = await readEverything(token, [...before.keys()])
      // A post takes the signed answers below it along.
      const pages = [...before].filter(([address]) => !address.startsWith("/api/undertow/posts/"))
      const missing = pages.flatMap(([address, text]) =>
        others
          .filter(({ id, name }) =>
            [id, name].some((one) => text.includes(one) && !after.get(address)?.includes(one)),
          )
          .map(({ name }) => `${address}: ${excerpt(text, name)}`),
      )
      expect(missing).toEqual([])
    },
  )
})

describe("a deleted account", () => {
  /** The class roster was there before any account, and a round that was drawn from it stays drawn. */
  const isRosterLine = (record: string) => record.includes('"serial"')

  // In both orders, since a record of two members goes with whichever leaves first.
  test.each(BUSY_SCENES.flatMap((scenes) => ["first", "last"].map((from) => ({ scenes, from }))))(
    "leaves nothing in $scenes, from the $from member on",
    async ({ scenes, from }) => {
      await reset(...scenes)
      // Some records come into being only when they are asked for.
      const lin = await signedIn()
      await readEverything(lin)
      await send("GET", "/api/gala/wall", undefined, lin)
      await send("POST", "/api/echo", { clientRequestId: "seen" }, lin)

      const members: Person[] = await control("members")
      const leftovers: string[] = []
      for (const { id, name, email, phone } of from === "first" ? members : members.reverse()) {
        await send("DELETE", "/api/me/delete", undefined, await signedIn(id))
        await send("DELETE", "/__service/log")
        for (const record of (await control("records")).map((one: unknown) => JSON.stringify(one))) {
          const traces = isRosterLine(record) ? [id, email, phone] : [id, name, email, phone]
          const trace = traces.find((one) => one && withoutMessages(record).includes(one))
          if (trace) leftovers.push(excerpt(record, trace))
        }
      }
      expect(leftovers).toEqual([])
    },
  )
})

test("an export holds the words of every record that its member has made", async () => {
  const MAKER_FIELDS = ["authorId", "fromUserId", "memberId", "requesterId", "writerId"]
  await reset("default")
  const made = new Map<unknown, string[]>()
  JSON.parse(JSON.stringify(await control("records")), (_key, record) => {
    const makerId = MAKER_FIELDS.map((field) => record?.[field]).find(Boolean)
    const words = Object.values(makerId ? record : {}).filter(
      (value): value is string => typeof value === "string" && /\p{Script=Han}/u.test(value),
    )
    if (words.length > 0) made.set(makerId, [...(made.get(makerId) ?? []), ...words])
    return record
  })
  expect(made.get(LIN)?.length).toBeGreaterThan(30)

  for (const [memberId, words] of made) {
    const { body } = await send("GET", "/api/me/export", undefined, await signedIn(String(memberId)))
    const missing = words.filter((one) => !JSON.stringify(body).includes(JSON.stringify(one)))
    expect([memberId, missing]).toEqual([memberId, []])
  }
})
