/*
 * Renders the three list screens against a fake service and checks what a member is told when
 * reads or writes go wrong. Answers are keyed by method and path, taps go through one helper that
 * lets time pass afterwards, and the request bodies that were recorded show what was really sent.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { fakeService, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { BlocklistScreen } from "./BlocklistScreen"
import { EchoScreen } from "./EchoScreen"
import { VisitorsScreen } from "./VisitorsScreen"

/**
 * Spread into the answers of every test here, for the requests of the bar above the lists.
 */
const TOP_BAR = { "GET /api/me": {}, "GET /api/channel*": {} }

async function press(name: string | RegExp, { waitMs = 100 } = {}) {
  fireEvent.press(screen.getByRole("button", { name }))
  await pass(waitMs)
}

test.each([
  ["/api/echo", EchoScreen, "回声没读出来", "还没有人轻触过你"],
  ["/api/profile/visitors", VisitorsScreen, "访客记录没读出来", "还没有人看过你的画像"],
  ["/api/block", BlocklistScreen, "黑名单没读出来", "你还没有拉黑任何人"],
])("a failed read of %s is no empty list, and can be tried again", async (path, Screen, failed, empty) => {
  await renderScreen(<Screen />, {
    answers: { ...TOP_BAR, [`GET ${path}`]: status(500, {}), "POST /api/echo": {} },
  })
  // Ten seconds leave room for repeated reads before the failure is expected on screen.
  await pass(10_000)
  expect(screen.getByText(failed)).toBeTruthy()
  expect(screen.queryByText(empty)).toBeNull()

  // An empty object counts as a good answer without items, so the empty text is now right.
  fakeService.answer({ [`GET ${path}`]: {} })
  await press("重新读取 →")
  expect(screen.getByText(empty)).toBeTruthy()
})

test("the echo is marked as seen only after it was read, and once", async () => {
  const app = await renderScreen(<EchoScreen />, {
    answers: { ...TOP_BAR, "GET /api/echo": status(500, {}), "POST /api/echo": {} },
  })
  await pass(10_000)
  expect(fakeService.bodies("POST /api/echo")).toHaveLength(0)

  fakeService.answer({ "GET /api/echo": { echoes: { unseen: 5, post: { snippet: "凌晨三点的实验室" } } } })
  await press("重新读取 →")
  expect(screen.getByText("+5 共鸣 ·「凌晨三点的实验室…」")).toBeTruthy()
  // Causes another read while the screen stays up. A mark tied to each read would show as a second
  // POST below.
  void app.queryClient.invalidateQueries({ queryKey: ["echo"] })
  await pass(100)
  expect(fakeService.bodies("POST /api/echo")).toHaveLength(1)
})

test("lifting a block takes a second tap within four seconds; after a failure, one more is enough", async () => {
  await renderScreen(<BlocklistScreen />, {
    answers: {
      ...TOP_BAR,
      "GET /api/block": inTurn({ items: [{ id: "xu", name: "许念安" }] }, {}),
      "POST /api/block": inTurn({ ok: false }, { ok: true }),
    },
  })
  await pass(100)
  // The wait of 4.1 seconds outlasts the armed time, so the next tap arms again instead of
  // confirming, and nothing has been sent yet.
  await press(/^解除拉黑/, { waitMs: 4_100 })
  await press(/^解除拉黑/, { waitMs: 1_000 })
  expect(fakeService.bodies("POST /api/block")).toEqual([])

  // This tap comes one second after the last and sends; the first answer refuses it.
  await press(/^解除拉黑/, { waitMs: 1_000 })
  expect(screen.getByText("没成功 · 稍后再试")).toBeTruthy()
  // Still armed after the failure, the button sends at once. The second read has no items, which
  // brings up the empty text.
  await press(/^解除拉黑/)
  expect(screen.getByText("你还没有拉黑任何人")).toBeTruthy()
})

test("a block that was lifted while the connection broke is told as lifted", async () => {
  await renderScreen(<BlocklistScreen />, {
    answers: {
      ...TOP_BAR,
      "GET /api/block": inTurn({ items: [{ id: "xu", name: "许念安" }] }, {}),
      "POST /api/block": lostConnection,
    },
  })
  await pass(100)
  await press(/^解除拉黑/, { waitMs: 1_000 })
  // The POST gets no answer, but the list read next no longer holds the member, and that counts as
  // success.
  await press(/^解除拉黑/)
  expect(screen.getByText("已解除拉黑 · 你们重新可见")).toBeTruthy()
})
