/*
 * Runs `createSession` on a device store held in memory and against a faked service. A case seeds
 * the store's records, opens an app on them and lets operations run, with chosen store operations
 * failing where it asks for that. Many cases then look twice: at the token in memory, and at the
 * one that a second app finds in the same records, as after a restart. The last group begins one
 * operation at each step of another.
 */
import { type Answer, fakeService } from "@/testing/fakeService"
import { createSerialQueue } from "../serialQueue"
import { createSession, type Session } from "./createSession"

/**
 * The envelope outranks the two mirrors: with a signed-out envelope, or a damaged one, complete
 * mirrors restore nobody. They count only where there is no envelope.
 */
const ENVELOPE = "kq_session_auth_v2"
const TOKEN = "kq_session_token"
const USER = "kq_session_user"

const member = (id: string) => ({ id, name: "", email: `${id}@school.example`, school: "" })
/**
 * The tests compare whole records as strings, so the keys must stand in the order in which the
 * store writes them.
 */
const signedIn = (id: string) => JSON.stringify({ v: 2, token: `token-${id}`, user: member(id) })
const signedOut = (signedOutAt: number) => JSON.stringify({ v: 2, state: "signed-out", signedOutAt })
const mirrors = (id: string) => ({ [TOKEN]: `token-${id}`, [USER]: JSON.stringify(member(id)) })

/** Successes left before a store's operation fails, for example `{ "set kq_session_token": 0 }`. */
type Faults = Record<string, number>

/**
 * Records, faults and the list of operations belong to the device, while each `openApp` begins
 * with an empty memory over the same records. That is what makes a restart.
 */
function createDevice(kept: Record<string, string> = {}) {
  const items = new Map(Object.entries(kept))
  let faults: Faults = {}
  const operations: string[] = []

  // Notes the operation even when it fails, and then leaves the records untouched. With a count of
  // 1 the first call succeeds and leaves 0; the second throws, and so do all later ones, as the
  // count stays at 0. An operation without an entry counts down from infinity and so never fails.
  async function act<Result>(operation: string, result: () => Result): Promise<Result> {
    operations.push(operation)
    const successesLeft = faults[operation] ?? Number.POSITIVE_INFINITY
    if (successesLeft === 0) throw new Error("The store failed")
    faults[operation] = successesLeft - 1
    return result()
  }

  const openApp = () =>
    createSession({
      secureStore: {
        getItemAsync: (key) => act(`get ${key}`, () => items.get(key) ?? null),
        setItemAsync: (key, value) => act(`set ${key}`, () => void items.set(key, value)),
        deleteItemAsync: (key) => act(`delete ${key}`, () => void items.delete(key)),
      },
      apiBase: "",
      // The clock stands still, so a sign-out written during a test reads `signedOut(1_000)` and
      // can be told from a seeded `signedOut(5)` that was left alone.
      now: () => 1_000,
      transitions: {
        inPushQueue: createSerialQueue(),
        // These transitions do nothing. Only the queue above has to work, because sign-outs and
        // the end of an account run inside it.
        scrubPrivateRecords: async () => {},
        makeWayFor: () => {},
        revokeNotices: async () => {},
        forgetNotices: () => {},
        signedIn: () => {},
        redeemPendingInvite: () => {},
      },
    })

  return {
    items,
    operations,
    openApp,
    // Copies the faults, because `act` counts down in the object and the rows of the tables must
    // keep their numbers.
    setFaults(next: Faults): void {
      faults = { ...next }
    },
    /** The token that the app finds at its next start, with the store sound again. */
    tokenAfterRestart() {
      // Restoring can write records itself, so a test that checks `items` has to do so before this
      // call.
      faults = {}
      return openApp().getToken()
    },
  }
}

const json = (value: unknown, status = 200) => new Response(JSON.stringify(value), { status })
/**
 * Never settles, so only a time limit can end a request that is answered with it.
 */
const silence = () => new Promise<never>(() => {})

/** Lets in whoever gives their own id as the code. */
function friendlyService(path: string, { code, email }: Record<string, string>): Response {
  if (path === "/api/auth/logout") return json({ ok: true })
  if (code === "wrong") return json({ ok: false, msg: "邀请码不对" }, 400)
  return json({ ok: true, token: `token-${code}`, userId: code, email })
}

/**
 * A sign-out is sent without a body; the empty object lets an answer take it apart all the same.
 */
const serve = (answer: (path: string, body: Record<string, string>) => Answer | Promise<Answer>) =>
  fakeService.answer({ "*": ({ path, body }) => answer(path, body ?? {}) })
const requests = () => fakeService.requests().map(({ path, token }) => `${path} ${token}`)

/**
 * The id doubles as the code: "mei" comes back with `token-mei`, while "wrong" is refused with a
 * 400.
 */
const enter = (session: Session, id: string) => session.signIn({ email: `${id}@school.example`, code: id })

beforeEach(() => serve(friendlyService))
afterEach(() => jest.useRealTimers())

describe("the session of the last time", () => {
  // `token` is what the app answers and also what the token mirror holds afterwards; without it,
  // nobody is signed in and the mirror is gone. `left` is the envelope afterwards; without it, the
  // envelope has been erased.
  test.each<[string, { kept: Record<string, string>; faults?: Faults; token?: string; left?: string }]>([
    ["is restored", { kept: { [ENVELOPE]: signedIn("lin") }, token: "token-lin", left: signedIn("lin") }],
    ["is built from its mirrors", { kept: mirrors("lin"), token: "token-lin", left: signedIn("lin") }],
    ["ends with half of its mirrors", { kept: { [TOKEN]: "token-lin" }, left: signedOut(1_000) }],
    ["stays ended", { kept: { ...mirrors("lin"), [ENVELOPE]: signedOut(5) }, left: signedOut(5) }],
    ["ends when damaged", { kept: { ...mirrors("lin"), [ENVELOPE]: "{" }, left: signedOut(1_000) }],
    ["ends with an undated end", { kept: { [ENVELOPE]: signedOut(0) }, left: signedOut(1_000) }],
    ["ends with an endless id", { kept: { [ENVELOPE]: signedIn("x".repeat(257)) }, left: signedOut(1_000) }],
    [
      "is left alone while unreadable",
      { kept: { [ENVELOPE]: signedIn("lin") }, faults: { [`get ${ENVELOPE}`]: 0 }, left: signedIn("lin") },
    ],
    [
      "ends when a mirror can't be written",
      { kept: { [ENVELOPE]: signedIn("lin") }, faults: { [`set ${USER}`]: 0 }, left: signedOut(1_000) },
    ],
    [
      "is erased when its end can't be written",
      { kept: { [ENVELOPE]: signedIn("lin") }, faults: { [`set ${USER}`]: 0, [`set ${ENVELOPE}`]: 0 } },
    ],
  ])("%s", async (_name, { kept, faults = {}, token, left }) => {
    const device = createDevice(kept)
    device.setFaults(faults)
    expect(await device.openApp().getToken()).toBe(token ?? null)
    expect(device.items.get(ENVELOPE)).toBe(left)
    expect(device.items.get(TOKEN)).toBe(token)
  })

  test("is read once, whoever asks first", async () => {
    const device = createDevice({ [ENVELOPE]: signedIn("lin") })
    const session = device.openApp()
    // All three calls come before the first read has ended, so they have to share one restore.
    const [first, , second] = await Promise.all([session.getToken(), session.start(), session.getToken()])
    expect([first, second]).toEqual(["token-lin", "token-lin"])
    expect(device.operations.filter((operation) => operation === `get ${ENVELOPE}`)).toHaveLength(1)
  })
})

describe("signing in", () => {
  test("keeps the session and its mirrors", async () => {
    const device = createDevice()
    expect(await enter(device.openApp(), "lin")).toEqual(member("lin"))
    // Compares the whole store, so a stray record would fail the test too.
    expect(Object.fromEntries(device.items)).toEqual({ [ENVELOPE]: signedIn("lin"), ...mirrors("lin") })
  })

  test.each<[string, () => Response | Promise<Response>, string]>([
    ["the service's reason", () => json({ ok: false, msg: "名单里没有你" }, 403), "名单里没有你"],
    ["the status when no reason is given", () => new Response("<html>", { status: 502 }), "登录失败 (502)"],
    ["a reply without a token", () => json({ ok: true, userId: "lin" }), "后端响应缺 token/userId"],
    ["a lost connection", () => Promise.reject(new TypeError()), "网络连接失败 · 请检查网络后重试"],
    ["25 s of silence", silence, "连接超时 · 请检查网络或开启代理"],
  ])("fails with %s", async (_name, answer, message) => {
    // The fake clock must be in place before the request sets its time limit.
    jest.useFakeTimers()
    serve(answer)
    const signIn = createDevice().openApp().signInRivuru({ method: "roster", last4: "1234", name: "林" })
    // The expectation is attached before time moves; otherwise the rejection could arrive while
    // nothing handles it.
    const outcome = expect(signIn).rejects.toThrow(message)
    await jest.advanceTimersByTimeAsync(25_000)
    await outcome
  })

  // In the last row the envelope can be written once and no more, so taking the sign-in back can't
  // rely on writing it again.
  test.each<Faults>([
    { [`set ${ENVELOPE}`]: 0 },
    { [`set ${TOKEN}`]: 0 },
    { [`set ${USER}`]: 0 },
    { [`set ${USER}`]: 0, [`set ${ENVELOPE}`]: 1 },
  ])("leaves nothing behind when the device fails: %j", async (faults) => {
    const device = createDevice()
    const session = device.openApp()
    device.setFaults(faults)
    await expect(enter(session, "lin")).rejects.toThrow("无法安全保存登录状态 · 请重试")
    // The token in memory alone would not reveal a record left behind, which shows only at the
    // next start.
    expect(await session.getToken()).toBeNull()
    expect(await device.tokenAfterRestart()).toBeNull()
  })
})

describe("signing out", () => {
  test("takes 3 s at most when the service is silent", async () => {
    jest.useFakeTimers()
    serve(silence)
    const device = createDevice({ [ENVELOPE]: signedIn("lin") })
    const session = device.openApp()
    const signOut = session.signOut()
    // Revoking notices resolves at once here, so the silent sign-out request uses up the whole
    // limit.
    await jest.advanceTimersByTimeAsync(3_000)
    await signOut
    expect(requests()).toEqual(["/api/auth/logout token-lin"])
    expect(device.items.get(ENVELOPE)).toBe(signedOut(1_000))
    expect([await session.getToken(), await device.tokenAfterRestart()]).toEqual([null, null])
  })

  test("happens once, however many requests find the session at its end", async () => {
    const session = createDevice({ [ENVELOPE]: signedIn("lin") }).openApp()
    // Once the session is loaded, each call below runs without a pause until it sets or finds the
    // sign-out under way. The second and third therefore get the first one's promise, and the
    // service hears of it once.
    await session.start()
    const ends = ["token-lin", undefined, "token-lin"].map((token) => session.signOutIfCurrent(token))
    expect(await Promise.all(ends)).toEqual([true, true, true])
    expect(requests()).toEqual(["/api/auth/logout token-lin"])
  })

  // The second device reports success but keeps nothing, which can be noticed only by reading the
  // record back.
  test.each<[string, (device: ReturnType<typeof createDevice>) => unknown, string]>([
    ["says so", ({ setFaults }) => setFaults({ [`set ${ENVELOPE}`]: 0 }), "The store failed"],
    [
      "says nothing",
      ({ items }) => jest.spyOn(items, "set").mockReturnValue(items),
      "无法安全退出登录 · 请重试",
    ],
  ])("fails as a whole when the device can't keep it and %s", async (_name, spoil, message) => {
    const device = createDevice({ [ENVELOPE]: signedIn("lin") })
    const session = device.openApp()
    // Restoring writes the mirrors, so the device is spoilt only afterwards; the failure then
    // belongs to the sign-out.
    await session.start()
    spoil(device)
    await expect(session.signOut()).rejects.toThrow(message)
    // The session publishes the sign-out only after the record is saved, so a failed one leaves
    // the member signed in both in memory and on the device.
    expect([await session.getToken(), await device.tokenAfterRestart()]).toEqual(["token-lin", "token-lin"])
  })
})

describe("the end of a deleted account", () => {
  // When the signed-out record can't be written, the records are erased instead, which lasts just
  // as well. In the third row the token can't be deleted either, so the sign-out holds in memory
  // only and the outcome says so.
  test.each<[Faults, boolean]>([
    [{}, true],
    [{ [`set ${ENVELOPE}`]: 0 }, true],
    [{ [`set ${ENVELOPE}`]: 0, [`delete ${TOKEN}`]: 0 }, false],
  ])("signs out whatever the device does: faults %j, lasting %s", async (faults, durableLocalSignOut) => {
    const device = createDevice({ [ENVELOPE]: signedIn("lin") })
    const session = device.openApp()
    await session.start()
    // The capture is a precondition: without it `finalizeDeletedAccount` has nobody to compare
    // with and reports no match.
    expect(session.captureAccountDeletionIdentity()).toEqual({ token: "token-lin", ownerUserId: "lin" })
    device.setFaults(faults)
    const outcome = await session.finalizeDeletedAccount("token-lin", "lin")
    expect(outcome).toEqual({ identityMatched: true, durableLocalSignOut })
    expect(await session.getToken()).toBeNull()
  })

  // The identity number decides. Restoring lin makes it 1, which is captured. A refusal makes it 2
  // with nobody signed in, which still matches, as 1 + 1. With mei signed in it is 2 where 1 is
  // needed, and after she has left it is 3 where 2 is needed.
  test.each<
    [string, (session: Session) => Promise<unknown>, { identityMatched: boolean; token: string | null }]
  >([
    [
      "their dead token",
      (session) => session.signOutIfCurrent("token-lin"),
      { identityMatched: true, token: null },
    ],
    ["the next member", (session) => enter(session, "mei"), { identityMatched: false, token: "token-mei" }],
    [
      "a member who has left again",
      (session) => enter(session, "mei").then(session.signOut),
      { identityMatched: false, token: null },
    ],
  ])("comes after %s", async (_name, happen, { identityMatched, token }) => {
    const session = createDevice({ [ENVELOPE]: signedIn("lin") }).openApp()
    await session.start()
    session.captureAccountDeletionIdentity()
    await happen(session)
    const outcome = await session.finalizeDeletedAccount("token-lin", "lin")
    // No fault is set here, so an end that matches also lasts, and one that doesn't match reports
    // false for both.
    expect(outcome).toEqual({ identityMatched, durableLocalSignOut: identityMatched })
    expect(await session.getToken()).toBe(token)
  })
})

describe("two operations at once", () => {
  // Each entry starts its operation when called. Those for lin name lin's token, so they must not
  // touch a session that mei or wu has begun.
  const operations = {
    "sign-in of mei": (session: Session) => enter(session, "mei"),
    "sign-in of wu": (session: Session) => enter(session, "wu"),
    "refused sign-in": (session: Session) => enter(session, "wrong"),
    "sign-out": (session: Session) => session.signOut(),
    "401 for lin": (session: Session) => session.signOutIfCurrent("token-lin"),
    "end of lin's account": (session: Session) => session.finalizeDeletedAccount("token-lin", "lin"),
  }
  type Operation = keyof typeof operations

  // lin is signed in at first. The second one begins at every moment of the first, from its call to its end.
  test.each<[Operation, Operation, { token: string | null; tokenIfFirstFailed?: string | null }]>([
    ["sign-in of mei", "sign-in of wu", { token: "token-wu" }],
    ["sign-in of mei", "refused sign-in", { token: "token-mei", tokenIfFirstFailed: "token-lin" }],
    ["sign-in of mei", "sign-out", { token: null }],
    ["sign-in of mei", "401 for lin", { token: "token-mei" }],
    ["sign-in of mei", "end of lin's account", { token: "token-mei" }],
    ["sign-out", "sign-in of mei", { token: "token-mei" }],
    ["sign-out", "refused sign-in", { token: null }],
    ["sign-out", "401 for lin", { token: null }],
    ["sign-out", "end of lin's account", { token: null }],
    ["401 for lin", "sign-in of mei", { token: "token-mei" }],
    ["401 for lin", "end of lin's account", { token: null }],
    ["end of lin's account", "sign-in of mei", { token: "token-mei" }],
    ["end of lin's account", "401 for lin", { token: null }],
  ])("%s, then %s", async (first, second, { token, tokenIfFirstFailed = token }) => {
    // Not loaded, the operations also have to wait for the restore. The capture below then finds
    // nobody, so the end of lin's account matches nothing and the other operation alone decides
    // the outcome.
    for (const isLoaded of [true, false]) {
      let hasFirstEnded = false
      // `lead` is the number of microtask turns that the first operation gets before the second
      // begins. The loop ends after the first run in which it was already over, so nobody has to
      // know its length. The fakes must settle within microtasks: one that waited for a timer
      // would keep the loop from ending.
      for (let lead = 0; !hasFirstEnded; lead++) {
        const device = createDevice({ [ENVELOPE]: signedIn("lin") })
        const session = device.openApp()
        if (isLoaded) await session.start()
        session.captureAccountDeletionIdentity()

        let isOver = false
        // The outcome can depend on whether the first operation succeeded. A refused sign-in that
        // begins early still supersedes mei's, which fails and leaves `token-lin`; once hers has
        // gone through, `token-mei` stays. Rows without a second token expect the same either way.
        const expected = operations[first](session)
          .then(
            () => token,
            () => tokenIfFirstFailed,
          )
          .finally(() => {
            isOver = true
          })
        for (let step = 0; step < lead; step++) await Promise.resolve()
        // Read before the second operation begins, since waiting for that one would give the first
        // time to end as well.
        hasFirstEnded = isOver
        // A refused or superseded sign-in rejects as it should; only the tokens left at the end
        // are judged.
        await operations[second](session).catch(() => {})

        // Awaiting `expected` makes sure that both operations are over before the tokens are read.
        // `isLoaded` and `lead` are compared along with them so that a failure shows the moment at
        // which it happened.
        const moment = { isLoaded, lead, inMemory: await expected, afterRestart: await expected }
        const inMemory = await session.getToken()
        expect({ isLoaded, lead, inMemory, afterRestart: await device.tokenAfterRestart() }).toEqual(moment)
      }
    }
  })
})
