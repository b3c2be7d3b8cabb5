import { QueryClient } from "@tanstack/react-query"
import { personaDimsFlushed, savePersonaSnapshot } from "@/core/persona/personaCache"
import { holdIdentity } from "@/core/session/session"
import { fakeService, inTurn, signInAs, status } from "@/testing/fakeService"
import { flushLocalPortraitDims } from "./flushLocalPortraitDims"

const finish = (test: string) => savePersonaSnapshot("lin", test, { persona: { key: `key of ${test}` } })

test("results are sent one upload at a time, and those that come meanwhile with the next", async () => {
  await signInAs("lin")
  const finishAnother = () => {
    finish("b")
    return { ok: true }
  }
  fakeService.answer({ "*": inTurn(status(400), finishAnother, { ok: true }) })
  const flush = () => flushLocalPortraitDims(holdIdentity(), new QueryClient())

  finish("a")
  await Promise.allSettled([flush(), flush(), flush(), flush()])
  const uploads = fakeService.bodies().map(({ dims }) => dims.map(({ dim }: { dim: string }) => dim))
  expect(uploads).toEqual([["a"], ["a"], ["b"]])
  expect(personaDimsFlushed("lin")).toBe(true)
})
