/*
 * Renders the shared page against a fake service and checks what a visitor reads, what is
 * requested and which status is tracked. The table takes one answer per row through the whole
 * page, and the last test changes the link while its first answer is still held back.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { flushTrack } from "@/core/telemetry/track"
import { type Answer, fakeService, heldAnswer, inTurn, silence, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Button } from "@/ui/Button"
import { ShoutView } from "./ShoutView"

const ID = "3F2A9C1E-0000-4000-8000-00000000000A"
/**
 * The expiry lies in the past, so the time left reads 0 hours on whatever day the test runs.
 */
const ITEM = { type: "campus", targetCampus: "dod", body: "求带进校", expiresAt: "2020-01-01" }

// "open" without its item counts as an error, as does a 401, while a 404 means the link is gone.
test.each<[answer: Answer, shown: string, reported: string]>([
  [{ status: "open", item: ITEM }, "等接 · 还剩约 0 小时", "open"],
  [{ status: "expired" }, "这声喊已过期", "expired"],
  [{ status: "open" }, "读取失败", "error"],
  [status(404), "这条链接打不开了", "gone"],
  [status(401), "读取失败", "error"],
  [silence, "读取失败", "error"],
])("answer %# is asked for once, without the member's token, and shown", async (answer, shown, reported) => {
  await renderScreen(<ShoutView id={ID} hasInvite />, { answers: { "GET /api/shouts/*": answer } })
  // Long enough for the silent answer to end as an error, and for a second request to show up if
  // one were made.
  await pass(8_100)
  expect(screen.getByText(shown)).toBeTruthy()
  expect(screen.queryByText(/约进校/)).toBeNull()
  expect(fakeService.requests("GET /api/shouts/*")).toMatchObject([
    { path: `/api/shouts/${ID}/public`, token: null },
  ])
  await act(flushTrack)
  const sent = fakeService.bodies("POST /api/track").flatMap(({ events }) => events)
  expect(sent.filter(({ event }) => event === "shout_view_open")).toMatchObject([
    { props: { status: reported, hasInvite: false } },
  ])
})

function Host() {
  const [id, setId] = useState(ID)
  return (
    <>
      <Button label="next link" onPress={() => setId(ID.replace(/A$/, "B"))} />
      <ShoutView id={id} hasInvite={false} />
    </>
  )
}

test("a late answer for the link before doesn't replace the newer one", async () => {
  const late = heldAnswer()
  await renderScreen(<Host />, { answers: { "GET /api/shouts/*": inTurn(late, { status: "done" }) } })
  await pass(100)
  fireEvent.press(screen.getByText("next link"))
  await pass(100)
  // Released after the second link was asked for; if it won, the page would say the shout was
  // withdrawn.
  late.release({ status: "cancelled" })
  await pass(100)
  expect(screen.getByText("这件事已经办成了 ⚓")).toBeTruthy()
  expect(fakeService.requests("GET /api/shouts/*")).toHaveLength(2)
})
