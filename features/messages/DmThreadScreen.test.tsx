/*
 * Drives the conversation screen through a fake service, from opening a thread to a failed read, a
 * deleted account and a slow send. Answers are keyed by method and path, and `*` stands for any
 * ending. A held answer keeps a request open until the test releases it, which lets a test look at
 * the screen in between. Time is moved on with `pass` before the screen is checked.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { dmListQuery } from "@/core/queries/dmList"
import { queryClient } from "@/shell/queryClient"
import { fakeService, heldAnswer, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { DmThreadScreen } from "./DmThreadScreen"

const THREAD = "/api/dm/lin-xu"

/**
 * Opens a thread that can be read but has no messages yet, with a draft waiting, so a test can
 * send at once or swap the answers later.
 */
const openThread = () =>
  renderScreen(<DmThreadScreen id="lin-xu" draft="周三见" />, {
    answers: {
      [`GET ${THREAD}`]: { peer: { id: "xu", name: "许念安" } },
      [`GET ${THREAD}/messages*`]: { messages: [] },
      [`POST ${THREAD}/read`]: { ok: true },
    },
  })

/** Signing in empties the cache, so the list is put there afterwards. */
function PressedInList() {
  // The initializer runs during the first render, before the screen below is rendered, so the
  // thread finds the list in the cache when it looks there.
  useState(() => {
    const peer = { id: "xu", name: "许念安", school: "", grade: "", company: "", avatarUrl: "" }
    const talk = { id: "lin-xu", peer, lastMsgPreview: "", lastMsgFromMe: false, lastMsgAt: "", unread: 0 }
    queryClient.setQueryData(dmListQuery().queryKey, { conversations: [talk] })
  })
  return <DmThreadScreen id="lin-xu" />
}

test("an id that no request can name is a failed read, not a crash", async () => {
  await renderScreen(<DmThreadScreen id=".." />)
  await pass(30_000)
  expect(screen.getByTestId("dm-msgs-load-failed")).toBeOnTheScreen()
  // The id `..` would change the path it is put into, so no read may go out at all.
  expect(fakeService.requests("GET /api/*")).toEqual([])
})

test("a thread begins with whom the list has named, whose profile waits for the thread's own record", async () => {
  // Held back so that the first press falls in the time when the name is known from the list
  // alone.
  const record = heldAnswer()
  const app = await renderScreen(<PressedInList />, {
    answers: {
      [`GET ${THREAD}`]: record,
      [`GET ${THREAD}/messages*`]: { messages: [] },
      [`POST ${THREAD}/read`]: { ok: true },
    },
  })
  fireEvent.press(screen.getByText("许念安"))
  await pass(1_000)
  // The listed peer comes without an id, so the press has no profile to open and the address
  // stays. After the release the same press leads to the profile.
  expect(app.address()).toBe("/")

  record.release({ peer: { id: "xu", name: "许念安" } })
  await pass(100)
  fireEvent.press(screen.getByText("许念安"))
  await pass(100)
  expect(app.address()).toBe("/profile/xu")
})

test("a thread whose record couldn't be read offers it again, and takes a message meanwhile", async () => {
  await renderScreen(<DmThreadScreen id="lin-xu" />, {
    answers: {
      [`GET ${THREAD}`]: lostConnection,
      [`GET ${THREAD}/messages*`]: { messages: [{ id: "m1", content: "明天见" }] },
      [`POST ${THREAD}/read`]: { ok: true },
    },
  })
  await pass(30_000)
  expect(screen.getByText("明天见")).toBeVisible()
  expect(screen.getByLabelText("写一条消息…")).toBeVisible()
  // The new answer must be in place before the press, since the retry asks at once.
  fakeService.answer({ [`GET ${THREAD}`]: { peer: { id: "xu", name: "许念安" } } })
  fireEvent.press(screen.getByRole("button", { name: "重试" }))
  await pass(100)
  // `getByText` throws when nothing matches, so the bare call is a check in itself.
  screen.getByText("许念安")
  expect(screen.queryByTestId("dm-meta-load-failed")).toBeNull()
})

test("once the other member's account is deleted, neither their words nor the agreed meetup stay", async () => {
  await openThread()
  // The meetup lies an hour ahead of the current time, so the test doesn't depend on the day it
  // runs.
  const plan = {
    kind: "喝咖啡",
    agreedAt: new Date(Date.now() + 3_600_000).toISOString(),
    agreedLocation: "大讲堂",
  }
  fakeService.answer({
    [`GET ${THREAD}`]: { peer: { id: "xu", name: "许念安" }, origin: plan },
    [`GET ${THREAD}/messages*`]: { messages: [{ id: "m1", content: "明天见" }] },
  })
  // Marks all cached reads as stale, which makes the open screen fetch again and pick up the
  // answers just set.
  await act(async () => void queryClient.invalidateQueries())
  await pass(100)
  screen.getByText("明天见")
  screen.getByText(/大讲堂/)

  // The ending `*` covers the record and the messages alike, so both reads are refused with the
  // same 404.
  fakeService.answer({ [`GET ${THREAD}*`]: status(404, { msg: "没有找到这场对话" }) })
  await act(async () => void queryClient.invalidateQueries())
  await pass(5_000)
  screen.getByText("没有找到这场对话")
  // The name has to go too, although both earlier answers are still known to the cache.
  for (const words of ["明天见", /大讲堂/, "许念安"]) expect(screen.queryByText(words)).toBeNull()
})

test("a message on its way is sent once, and holds up no other conversation", async () => {
  await openThread()
  await pass(100)
  const sending = heldAnswer()
  fakeService.answer({ [`POST ${THREAD}/messages`]: sending })
  const send = screen.getByRole("button", { name: "发送" })
  // Both presses share one `act`, so no new render comes between them, and a button disabled by
  // rendering would come too late to stop the second.
  await act(async () => {
    fireEvent.press(send)
    fireEvent.press(send)
  })
  expect(fakeService.bodies(`POST ${THREAD}/messages`)).toHaveLength(1)

  // A second thread is opened while the first one's message is still held, and its button must not
  // be blocked by that.
  await renderScreen(<DmThreadScreen id="lin-he" draft="在吗" />, {
    answers: { "GET /api/dm/lin-he*": {}, "POST /api/dm/lin-he/read": { ok: true } },
  })
  await pass(100)
  expect(screen.getByRole("button", { name: "发送" })).toBeEnabled()
  // Releases the held send before the test ends, so its effects fall within the test.
  await act(async () => sending.release({ message: { id: "m1" } }))
  await pass(100)
})
