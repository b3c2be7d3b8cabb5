import { type QueryClient as Client, QueryClient } from "@tanstack/react-query"
import { keepQueryCache } from "./keepQueryCache"
import { filterPersistedQueryClient, privateOutcomeKeyOwner } from "./privateKeys"
import { queryCachePersister, setPersistedQueryCacheOwner } from "./queryCacheStore"

const HOUR_MS = 3_600_000

test.each<[key: unknown, owner: string | null | undefined]>([
  [["exploration-reflection", "lin", "saved", 3], "lin"],
  [["exploration-reflection", "lin", "draft"], null],
  [["exploration-reflection", 7, "saved"], null],
  [["expedition-report", "lin"], "lin"],
  [["voyage-report", "lin", "2025Q4"], "lin"],
  [["expedition", "e1", "report"], null],
  [["expedition", "e1", "thread"], undefined],
  [["me"], null],
  [["me", "lin"], undefined],
  [["me", "lin", "actions"], undefined],
  [["me", "highlights"], null],
  [["me", "lin", "profile"], "lin"],
  [["me", "lin", "highlights", 2], "lin"],
  [["me", "invite-code", "lin"], "lin"],
  [["me", "invite-code"], null],
  [["me", "__signed-out__", "invite-code"], "__signed-out__"],
  [["me", "deed-checkins", "lin"], null],
  [["me", "lin", "deed-checkins"], "lin"],
  [["inbox"], undefined],
  ["me", undefined],
])("%j belongs to %j", (key, owner) => {
  expect(privateOutcomeKeyOwner(key)).toBe(owner)
})

test("private entries are left out wherever they carry their key", () => {
  const entries = [
    { queryKey: ["inbox"] },
    { state: { queryKey: ["me", "lin", "profile"] } },
    { queryKey: ["dm-shout", "s1"] },
    { queryKey: ["expedition", "e1", "presence"] },
    { queryKey: ["expedition", "lobby-ambient", "zur", 40, 116] },
    { queryKey: ["capabilities", "exploration-reflection"] },
  ]
  const mutations = [{ mutationKey: ["voyage-report", "lin"] }, { state: {} }]
  expect(
    filterPersistedQueryClient({ timestamp: 1, clientState: { queries: entries, mutations, more: 2 } }),
  ).toEqual({
    timestamp: 1,
    clientState: { queries: [{ queryKey: ["inbox"] }], mutations: [{ state: {} }], more: 2 },
  })
  const strange = { clientState: "?" }
  expect(filterPersistedQueryClient(strange)).toBe(strange)
})

describe("the copy on the device", () => {
  const keysOf = (client: Client) =>
    client
      .getQueryCache()
      .getAll()
      .map(({ queryKey }) => queryKey)

  /** What a later start of the app finds. */
  function restart(owner: string): Client {
    const client = new QueryClient()
    keepQueryCache(client, owner)()
    return client
  }

  beforeEach(() => {
    jest.useFakeTimers()
    queryCachePersister.removeClient()
    setPersistedQueryCacheOwner("lin")
  })
  afterEach(() => jest.useRealTimers())

  test("brings the last data back, as stale and without what is a day old", async () => {
    const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } })
    const stop = keepQueryCache(client, "lin")
    client.setQueryData(["inbox"], ["an invitation"])
    client.setQueryData(["me"], "private")
    jest.advanceTimersByTime(23 * HOUR_MS)
    client.setQueryData(["dm-list"], ["a thread"])
    // The phone loses the network: what it knows must outlive the failed refresh.
    await client
      .query({ queryKey: ["dm-list"], queryFn: () => Promise.reject(), retry: false })
      .catch(() => {})
    jest.advanceTimersByTime(3_000)
    stop()

    const next = restart("lin")
    expect(keysOf(next)).toEqual([["inbox"], ["dm-list"]])
    expect(next.getQueryState(["dm-list"])).toMatchObject({ status: "success", isInvalidated: true })
    jest.advanceTimersByTime(HOUR_MS)
    expect(keysOf(restart("lin"))).toEqual([["dm-list"]])
  })

  test("keeps what was changed here, before the service lists it so", () => {
    const client = new QueryClient()
    const stop = keepQueryCache(client, "lin")
    client.setQueryData(["inbox"], ["unread"])
    jest.advanceTimersByTime(3_000)
    const query = client.getQueryCache().find({ queryKey: ["inbox"] })
    query?.setState({ data: ["read"] })
    jest.advanceTimersByTime(3_000)
    stop()
    expect(restart("lin").getQueryData(["inbox"])).toEqual(["read"])
  })

  test("is neither read nor written under another name, nor after its end", () => {
    const client = new QueryClient()
    const stop = keepQueryCache(client, "lin")
    client.setQueryData(["inbox"], ["for Lin"])
    jest.advanceTimersByTime(3_000)
    expect(keysOf(restart("xu"))).toEqual([])

    queryCachePersister.removeClient()
    setPersistedQueryCacheOwner("xu") // In another tab.
    client.setQueryData(["inbox"], ["more for Lin"])
    jest.advanceTimersByTime(3_000)
    expect(keysOf(restart("xu"))).toEqual([])

    setPersistedQueryCacheOwner("lin")
    client.setQueryData(["inbox"], ["still more"])
    stop()
    jest.advanceTimersByTime(3_000)
    expect(keysOf(restart("lin"))).toEqual([])
  })
})
