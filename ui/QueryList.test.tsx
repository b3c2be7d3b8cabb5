import { fireEvent, screen } from "@testing-library/react-native"
import * as v from "valibot"
import { readableList } from "@/core/queries/readableList"
import { serverQuery } from "@/core/queries/serverQuery"
import { type Answer, fakeService, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { QueryList } from "./QueryList"
import { Text } from "./Text"

const schema = v.object({ items: readableList(v.object({ id: v.string() })) })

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

  fakeService.answer({ "/api/boats": { items: [] } })
  fireEvent.press(screen.getByRole("button", { name: "重试" }))
  await pass(10)
  expect(screen.getByText("还没有船")).toBeOnTheScreen()
})

test("a row that throws costs that row", async () => {
  const logged = jest.spyOn(console, "error").mockImplementation(() => {})
  await showList({ items: [{ id: "broken" }, { id: "sloop" }] })
  expect(screen.getByText("sloop")).toBeOnTheScreen()
  logged.mockRestore()
})
