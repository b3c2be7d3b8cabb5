import { QueryClient } from "@tanstack/react-query"
import { personaDimsFlushed, savePersonaSnapshot } from "@/core/persona/personaCache"
import { holdIdentity, session } from "@/core/session/session"
import { flushLocalPortraitDims } from "./flushLocalPortraitDims"

const finish = (test: string) => savePersonaSnapshot("lin", test, { persona: { key: `key of ${test}` } })

test("results are sent one upload at a time, and those that come meanwhile with the next", async () => {
  globalThis.fetch = async () => Response.json({ ok: true, token: "token", userId: "lin" })
  await session.signIn({ email: "lin@school.example", code: "1234" })
  const uploads: string[][] = []
  globalThis.fetch = async (_url, init) => {
    const { dims } = JSON.parse(String(init?.body))
    uploads.push(dims.map(({ dim }: { dim: string }) => dim))
    if (uploads.length === 1) return new Response("", { status: 400 })
    if (uploads.length === 2) finish("b")
    return Response.json({ ok: true })
  }
  const flush = () => flushLocalPortraitDims(holdIdentity(), new QueryClient())

  finish("a")
  await Promise.allSettled([flush(), flush(), flush(), flush()])
  expect(uploads).toEqual([["a"], ["a"], ["a", "b"]])
  expect(personaDimsFlushed("lin")).toBe(true)
})
