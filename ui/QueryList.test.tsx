/*
 * Puts `QueryList` and `PagedList` on the screen over a faked service and checks what can be seen
 * or pressed there: rows, the empty text, the failed text with its retry. `showList` and
 * `showPages` render a list, then let time pass so that the first answer can arrive. Both turn the
 * query's retries off, so a failed answer shows without further attempts.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { FlatList } from "react-native"
import * as v from "valibot"
import { readableList } from "@/core/queries/recordFields"
import { pagedQuery, serverQuery } from "@/core/queries/serverQuery"
import { type Answer, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { PagedList } from "./PagedList"
import { QueryList } from "./QueryList"
import { Text } from "./Text"

const schema = v.object({ items: readableList(v.object({ id: v.string() })) })

/**
 * Draws the id as text, so that tests can find a row by it; the id "broken" throws instead, for
 * the test of a failing row.
 */
function row({ id }: { id: string }) {
  if (id === "broken") throw new Error("a record that can't be drawn")
  return <Text>{id}</Text>
}

async function showList(answer: Answer) {
  const query = serverQuery({ key: ["boats"], path: "/api/boats", schema, retry: false })
  await renderScreen(
    <QueryList
      query={query}
      items={({ items }) => items}
      renderItem={row}
      empty="还没有船"
      failed="没读出来"
    />,
    { answers: { "/api/boats": answer } },
  )
  await pass(10)
}

test.each([
  ["an error", status(404)],
  ["a refusal with status 200", { ok: false }],
  ["a list of unreadable records", { items: [{ id: 1 }] }],
])("%s is a failure with a retry, never an empty list", async (_case, answer) => {
  await showList(answer)
  expect(screen.getByText("没读出来")).toBeOnTheScreen()
  expect(screen.queryByText("还没有船")).toBeNull()

  // The retry reads anew and now succeeds with no records, which is the one state in which the
  // empty text may appear.
  fakeService.answer({ "/api/boats": { items: [] } })
  fireEvent.press(screen.getByRole("button", { name: "重试" }))
  await pass(10)
  expect(screen.getByText("还没有船")).toBeOnTheScreen()
})

test("a row that throws costs that row", async () => {
  // React reports a caught drawing error to the console, which would clutter the test's output.
  const logged = jest.spyOn(console, "error").mockImplementation(() => {})
  const warned = jest.spyOn(console, "warn").mockImplementation(() => {})
  await showList({ items: [{ id: "broken" }, { id: "sloop" }] })
  expect(screen.getByText("sloop")).toBeOnTheScreen()
  logged.mockRestore()
  warned.mockRestore()
})

describe("a list that comes page by page", () => {
  const page = (ids: string[], next: string | null) => ({ items: ids.map((id) => ({ id })), next })
  // Calls the list's handler directly, since nothing scrolls here. `PagedList` passes none while a
  // page loads or after one has failed, and then this does nothing.
  const reachEnd = () => act(() => screen.UNSAFE_getByType(FlatList).props.onEndReached?.())

  async function showPages(answer: Answer) {
    const query = pagedQuery({
      key: ["boats"],
      path: (cursor) => `/api/boats?after=${cursor ?? ""}`,
      schema: v.object({ ...schema.entries, next: v.nullable(v.string()) }),
      nextCursor: ({ next }) => next,
      retry: false,
    })
    const app = await renderScreen(
      <PagedList
        query={query}
        items={(pages) => pages.flatMap(({ items }) => items)}
        renderItem={row}
        empty="还没有船"
        failed="没读出来"
      />,
      { answers: { "/api/boats": answer } },
    )
    await pass(10)
    return app
  }

  test("reads on past pages with nothing to show", async () => {
    // Two blank pages with a cursor make `PagedList` fetch on by itself; no end is reached here.
    // The third has a row.
    await showPages(inTurn(page([], "1"), page([], "2"), page(["sloop"], null)))
    await pass(10)
    await pass(10)
    expect(screen.getByText("sloop")).toBeOnTheScreen()
  })

  test("an end that was reached during a refresh is followed up; a failed page waits for its retry", async () => {
    const refresh = heldAnswer()
    const first = page(["sloop"], "1")
    // Answers in order: first page, held refresh, failed second page, second page on retry.
    const { queryClient } = await showPages(inTurn(first, refresh, status(404), page(["ketch"], null)))
    void queryClient.invalidateQueries()
    await pass(10)
    // The refresh is still held, so `PagedList` only remembers the end and asks for the second
    // page after the release.
    void reachEnd()
    refresh.release(first)
    await pass(10)
    await pass(10)
    expect(screen.getByText("后面的没有加载出来")).toBeOnTheScreen()

    // Reaching the end again must not repeat the failed request; only the button does.
    void reachEnd()
    await pass(10)
    expect(screen.queryByText("ketch")).toBeNull()
    fireEvent.press(screen.getByRole("button", { name: "重试" }))
    await pass(10)
    expect(screen.getByText("ketch")).toBeOnTheScreen()
  })
})
