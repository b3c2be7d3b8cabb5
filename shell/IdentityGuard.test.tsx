/*
 * Checks that `IdentityGuard` keeps one member's late answers from the next member and from the
 * device's stored cache. `Letter` is a small screen whose query and mutation both wait in
 * `answers` until the test resolves them, so the test chooses when an answer arrives. It hands its
 * `send` and its cache out through module variables that each render overwrites.
 */
import { type QueryClient, useMutation, useQuery, useQueryClient } from "@tanstack/react-query"
import { act, cleanup, render, screen } from "@testing-library/react-native"
import { persistedQueryCacheOwner, queryCachePersister } from "@/core/queryCache/queryCacheStore"
import { session } from "@/core/session/session"
import { signInAs } from "@/testing/fakeService"
import { pass } from "@/testing/renderScreen"
import { Text } from "@/ui/Text"
import { IdentityGuard } from "./IdentityGuard"

let answers: Array<(letter: string) => void>
let send: () => void
let cache: QueryClient

function Letter() {
  const client = useQueryClient()
  cache = client
  // Nothing answers by itself: each call adds one resolver, in the order of the calls.
  const receive = () => new Promise<string>((resolve) => answers.push(resolve))
  const { data } = useQuery({ queryKey: ["letter"], queryFn: receive, meta: { keptOnDevice: true } })
  const write = useMutation({
    mutationFn: receive,
    onSuccess: (letter) => client.setQueryData(["letter"], letter), // Forgets to ask whether its member is there.
  })
  send = write.mutate
  return <Text>{data ?? "nothing"}</Text>
}

const signIn = (userId: string) => act(() => signInAs(userId))

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  cleanup() // While the clock is false: a cache keeps its data for a day.
  jest.useRealTimers()
})

test("answers that arrive after their member has left reach neither the next one nor the device", async () => {
  answers = []
  render(
    <IdentityGuard>
      <Letter />
    </IdentityGuard>,
  )
  // Before a session is known the guard draws nothing, so no query has started.
  expect(screen.toJSON()).toBeNull()

  await signIn("lin")
  act(() => answers[0]?.("for Lin"))
  await pass(3_000)
  expect(screen.getByText("for Lin")).toBeOnTheScreen()
  expect(JSON.stringify(queryCachePersister.restoreClient())).toContain("for Lin")

  // Kept now because the next identity's `Letter` puts its own client into `cache`.
  const formerCache = cache
  act(() => {
    send()
    void cache.refetchQueries()
  })
  await pass(0)
  // Lin's first query is at index 0; the mutation and the refetch fill 1 and 2 and are still open
  // at sign-out.
  expect(answers).toHaveLength(3)
  await act(() => session.signOut())
  expect(screen.getByText("nothing")).toBeOnTheScreen()
  expect(queryCachePersister.restoreClient()).toBeUndefined()
  expect(formerCache.getQueryCache().getAll()).toEqual([])

  await signIn("xu")
  // Only Lin's two open requests are answered. Xu's own query comes later in the list and stays
  // open, so the screen must still say "nothing".
  for (const answer of answers.slice(1, 3)) answer("late, for Lin")
  await pass(3_000)
  expect(screen.getByText("nothing")).toBeOnTheScreen()
  expect(persistedQueryCacheOwner()).toBe("xu")
  expect(JSON.stringify(queryCachePersister.restoreClient())).not.toContain("Lin")
  expect(formerCache.getQueryCache().getAll()).toEqual([])
})
