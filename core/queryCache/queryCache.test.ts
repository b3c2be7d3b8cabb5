/*
 * Runs `keepQueryCache` on fake timers, playing one start of the app after another. A test fills a
 * client through `read`, lets the pause before a save pass and looks at what `restart` brings
 * back. The clients share nothing but the device's copy and its owner's name.
 */
import { type QueryClient as Client, QueryClient } from "@tanstack/react-query"
import { dmListQuery } from "../queries/dmList"
import { inboxQuery } from "../queries/inbox"
import { meQuery } from "../queries/me"
import { keepQueryCache } from "./keepQueryCache"
import { dropQueryCacheCopy, queryCachePersister, setPersistedQueryCacheOwner } from "./queryCacheStore"

const HOUR_MS = 3_600_000

describe("the copy on the device", () => {
  const keysOf = (client: Client) =>
    client
      .getQueryCache()
      .getAll()
      .map(({ queryKey }) => queryKey)

  /** As a screen has read it. */
  const read = <Data>(
    client: Client,
    { queryKey, meta }: { queryKey: readonly unknown[]; meta?: object },
    data: Data,
  ) => client.query({ queryKey, meta, queryFn: () => data })

  /** What a later start of the app finds. */
  function restart(owner: string): Client {
    const client = new QueryClient()
    // Stopped at once: the restore has already run, and the save it scheduled is cancelled, so
    // looking at the copy doesn't rewrite it.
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
    // With a finite `gcTime`, a query that nobody observes could be dropped while the 23 hours
    // pass.
    const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } })
    const stop = keepQueryCache(client, "lin")
    await read(client, inboxQuery(), ["an invitation"])
    await read(client, meQuery(), "private")
    jest.advanceTimersByTime(23 * HOUR_MS)
    await read(client, dmListQuery(), ["a thread"])
    // The phone loses the network: what it knows must outlive the failed refresh.
    await client.query({ ...dmListQuery(), queryFn: () => Promise.reject(), retry: false }).catch(() => {})
    jest.advanceTimersByTime(3_000)
    stop()

    const next = restart("lin")
    expect(keysOf(next)).toEqual([["inbox"], ["dm-list"]])
    expect(next.getQueryState(["dm-list"])).toMatchObject({ status: "success", isInvalidated: true })
    // The inbox is now 24 hours and 3 seconds old, just past the limit, and the threads 1 hour and
    // 3 seconds.
    jest.advanceTimersByTime(HOUR_MS)
    expect(keysOf(restart("lin"))).toEqual([["dm-list"]])

    // The restored client now saves in its turn, which keeps the threads only because the restore
    // gave their query its `meta`.
    const stopNext = keepQueryCache(next, "lin")
    jest.advanceTimersByTime(3_000)
    stopNext()
    // No screen has read it since the start.
    expect(keysOf(restart("lin"))).toEqual([["dm-list"]])
  })

  test("keeps what was changed here, before the service lists it so", async () => {
    const client = new QueryClient()
    const stop = keepQueryCache(client, "lin")
    await read(client, inboxQuery(), ["unread"])
    jest.advanceTimersByTime(3_000)
    const query = client.getQueryCache().find({ queryKey: ["inbox"] })
    // Raises a `setState` event instead of `success`; if `changesCopy` ignored it, the copy would
    // still say "unread".
    query?.setState({ data: ["read"] })
    jest.advanceTimersByTime(3_000)
    stop()
    expect(restart("lin").getQueryData(["inbox"])).toEqual(["read"])
  })

  test("isn't written again for a record that it leaves out", async () => {
    const client = new QueryClient()
    const stop = keepQueryCache(client, "lin")
    await read(client, inboxQuery(), ["an invitation"])
    jest.advanceTimersByTime(3_000)
    dropQueryCacheCopy()
    await read(client, meQuery(), "private")
    jest.advanceTimersByTime(3_000)
    expect(keysOf(restart("lin"))).toEqual([])
    await read(client, dmListQuery(), ["a thread"])
    jest.advanceTimersByTime(3_000)
    stop()
    expect(keysOf(restart("lin"))).toEqual([["inbox"], ["dm-list"]])
  })

  test("leaves out a list that would fill the device, and that alone", async () => {
    const client = new QueryClient()
    const stop = keepQueryCache(client, "lin")
    // With its quotes, key and state this entry exceeds `MAX_LENGTH`. It takes up no room, so the
    // inbox after it still fits.
    await read(client, dmListQuery(), "x".repeat(2_000_000))
    await read(client, inboxQuery(), ["an invitation"])
    jest.advanceTimersByTime(3_000)
    stop()
    expect(keysOf(restart("lin"))).toEqual([["inbox"]])
  })

  test("is neither read nor written under another name, nor after its end", async () => {
    const client = new QueryClient()
    const stop = keepQueryCache(client, "lin")
    await read(client, inboxQuery(), ["for Lin"])
    jest.advanceTimersByTime(3_000)
    expect(keysOf(restart("xu"))).toEqual([])

    queryCachePersister.removeClient()
    setPersistedQueryCacheOwner("xu") // In another tab.
    // The timer still runs out, but `saveNow` finds another owner's name and writes nothing.
    client.setQueryData(["inbox"], ["more for Lin"])
    jest.advanceTimersByTime(3_000)
    expect(keysOf(restart("xu"))).toEqual([])

    setPersistedQueryCacheOwner("lin")
    client.setQueryData(["inbox"], ["still more"])
    // Comes within the pause, so it has to cancel the pending save even though the name fits
    // again.
    stop()
    jest.advanceTimersByTime(3_000)
    expect(keysOf(restart("lin"))).toEqual([])
  })
})
