/*
 * Resolves an observer's reads by hand to show that a record invalidated during its first read is
 * read a second time.
 */
import { QueryObserver } from "@tanstack/react-query"
import { FreshQueryClient } from "./FreshQueryClient"

test("a change during a record's first read is not hidden by the older answer", async () => {
  const cache = new FreshQueryClient()
  const answers: Array<(answer: string) => void> = []
  const queryKey = ["inbox"]
  const queryFn = () => new Promise<string>((resolve) => answers.push(resolve))
  const stop = new QueryObserver(cache, { queryKey, queryFn }).subscribe(() => {})

  const isRefreshed = cache.invalidateQueries({ queryKey: ["inbox"] })
  expect(answers).toHaveLength(1)
  answers[0]?.("before")
  // Lets the first answer settle and the second read start; before that, `answers[1]?.` would skip
  // silently and `isRefreshed` would never resolve.
  await new Promise(process.nextTick)
  expect(cache.getQueryData(queryKey)).toBe("before")
  answers[1]?.("after")
  await isRefreshed
  expect(cache.getQueryData(queryKey)).toBe("after")
  expect(answers).toHaveLength(2)
  stop()
  cache.clear()
})
