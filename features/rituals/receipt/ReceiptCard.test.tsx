/*
 * Runs the receipt card against a fake service and checks what it sends, which notice it asks
 * about next and where its follow-up leads. Each test opens the card with two notices unless it
 * overrides the answers, then taps by visible text. The cases centre on state kept by notice:
 * answers mustn't leak from one to another, and an answered one mustn't come back.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { type Answers, fakeService, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { ReceiptCard } from "./ReceiptCard"

const notice = (id: string, peerName: string, hoursAgo: number) => ({
  id,
  kind: "meetup_receipt",
  createdAt: new Date(Date.now() - hoursAgo * 3_600_000).toISOString(),
  payload: { outboxId: `out-${id}`, peerId: id, peerName },
})

/**
 * 顾思源 is the newer by 48 hours and is asked about first, although the inbox lists 丁序 before it.
 */
const [GU, DING] = [notice("gu", "顾思源", 2), notice("ding", "丁序", 50)]

async function open(answers: Answers = {}) {
  const app = await renderScreen(<ReceiptCard />, {
    answers: {
      "GET /api/inbox": { sys: [DING, GU] },
      "POST /api/meetup/out-gu/receipt": { ok: true },
      "POST /api/inbox/read": { ok: true },
      ...answers,
    },
  })
  await pass(50)
  return app
}

/**
 * Each press gets its own wait, so the next text is looked up only after the card has redrawn.
 */
async function tap(...texts: string[]) {
  for (const text of texts) {
    fireEvent.press(screen.getByText(text))
    await pass(50)
  }
}

const chosen = () => screen.queryAllByRole("radio", { checked: true })

test("the next meetup is asked with nothing chosen, even where the read mark was lost", async () => {
  await open({ "POST /api/inbox/read": status(403) })
  await tap("没约上")
  // One of the two answers is still missing, so nothing can be sent yet.
  expect(screen.getByRole("button", { name: "回给船长 →" })).toBeDisabled()
  await tap("不用了", "回给船长 →")
  expect(fakeService.bodies("POST /api/meetup/out-gu/receipt")).toEqual([
    { outcome: "noshow", wantMore: false },
  ])
  // The second read still brings the answered notice as unread, because the mark was refused; the
  // card has to skip it on its own and go on to 丁序.
  expect(fakeService.paths("GET /api/inbox")).toHaveLength(2)
  expect(screen.getByText("你和 丁序 的约局，见上了吗？")).toBeVisible()
  expect(chosen()).toEqual([])
  expect(screen.queryByText("✦ 已回给船长")).toBeNull()
})

test("choices don't pass to a notice that arrives meanwhile", async () => {
  // The first read holds 丁序 alone; the read after the invalidation adds the newer 顾思源, which takes
  // over the card while both choices for 丁序 are already made.
  const { queryClient } = await open({ "GET /api/inbox": inTurn({ sys: [DING] }, { sys: [DING, GU] }) })
  await tap("见上了", "想")
  await act(() => queryClient.invalidateQueries())
  await pass(50)
  expect(screen.getByText(/你和 顾思源/)).toBeVisible()
  expect(chosen()).toEqual([])
})

// One case for each way on: the wish for more leads to the chat with a seed, and a meetup that
// took place without that wish leads to the profile.
test.each([
  ["改天再约", "想", "再帮我找几个像 顾思源 这样的人 →", /^\/chat\?seed=.*顾思源.*&autoSend=1/],
  ["见上了", "不用了", "记一笔 · 沉淀成共同回忆 →", /^\/profile\/gu$/],
])(
  "after a failure, %s and %s are sent again and lead on to the same peer",
  async (outcome, wish, link, to) => {
    const app = await open({ "POST /api/meetup/out-gu/receipt": inTurn({ ok: false }, { ok: true }) })
    await tap(outcome, wish, "回给船长 →")
    expect(screen.getByText("没记上 · 再点一次试试")).toBeOnTheScreen()
    // The choices have survived the failure, so a single press is enough to send them again.
    await tap("回给船长 →")
    // The list keeps its order, 丁序 then 顾思源, so only the second entry may turn read.
    expect(app.queryClient.getQueryData(["inbox"])).toMatchObject({ sys: [{ read: false }, { read: true }] })
    await tap(link)
    expect(app.address()).toMatch(to)
  },
)
