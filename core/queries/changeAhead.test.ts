/*
 * Checks both ways of taking back a change shown ahead, and that a change with nothing to work on
 * leaves a running first read alone.
 */
import { QueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { changeAhead } from "./changeAhead"
import { serverQuery } from "./serverQuery"

const boats = serverQuery({ key: ["boats"], path: "/api/boats", schema: v.array(v.string()) })
const without = (name: string) => (names?: string[]) => names?.filter((other) => other !== name)

let cache: QueryClient
beforeEach(() => {
  cache = new QueryClient()
})
afterEach(() => cache.clear())

test("taking one change back has the record read anew when that undoes another", () => {
  cache.setQueryData(boats.queryKey, ["sloop", "ketch"])
  changeAhead(cache, boats, without("sloop"))()
  expect(cache.getQueryState(boats.queryKey)).toMatchObject({
    data: ["sloop", "ketch"],
    isInvalidated: false,
  })

  const takeBack = changeAhead(cache, boats, without("sloop"))
  // This leaves an empty list, so `takeBack` brings back ketch along with sloop, and only a new
  // read can settle which is right.
  changeAhead(cache, boats, without("ketch"))
  takeBack()
  expect(cache.getQueryState(boats.queryKey)?.isInvalidated).toBe(true)
})

test("the first read goes on when there is nothing to change yet", async () => {
  // Nothing is cached yet, so the change gives undefined and the fetch must not be cancelled.
  const read = cache.fetchQuery({ ...boats, queryFn: async () => ["sloop"] })
  changeAhead(cache, boats, without("ketch"))
  expect(await read).toEqual(["sloop"])
})
