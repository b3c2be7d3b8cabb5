/*
 * Runs the filters of a block through a real query client and tells apart the records that are
 * read again from those only marked outdated.
 */
import { QueryClient, QueryObserver } from "@tanstack/react-query"
import { changedByBlock } from "./changedByBlock"

test("a block reads anew all that is on screen, but for the page that closes with it", async () => {
  const client = new QueryClient()
  const reads: string[] = []
  for (const name of ["any list", "closing page", "left before"]) client.setQueryData([name, 1], "somebody")
  for (const name of ["any list", "closing page"]) {
    const queryFn = () => reads.push(name)
    // Data set just now is fresh for a minute, so subscribing reads nothing and `reads` holds only
    // what the invalidation causes.
    const observer = new QueryObserver(client, { queryKey: [name, 1], queryFn, staleTime: 60_000 })
    observer.subscribe(() => {})
  }
  const closing = { queryKey: ["closing page"] }
  await Promise.all(changedByBlock(closing).map((filters) => client.invalidateQueries(filters)))
  expect(reads).toEqual(["any list"])
  for (const name of ["closing page", "left before"])
    expect(client.getQueryState([name, 1])?.isInvalidated).toBe(true)
  client.clear()
})
