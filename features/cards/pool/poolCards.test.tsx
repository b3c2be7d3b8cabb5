/*
 * Renders the three pool cards against a fake service and checks the request bodies and the
 * Chinese words on screen. `inTurn` gives successive answers to the same call, which is how a
 * failure followed by a retry is played. Much depends on `DIRECTORY`: its two members have
 * different tags, so the order of `peerIds` shows what the ranking went by.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { fakeService, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { wordsOf } from "@/testing/wordsOf"
import { BountyCardImpl } from "./BountyCard"
import { IdeaBrowseCardImpl } from "./IdeaBrowseCard"
import { IdeaCardImpl } from "./IdeaCard"

const DIRECTORY = {
  items: [
    { id: "su", name: "苏晚晴", tags: ["脑机接口"] },
    { id: "zhou", name: "周屿", tags: ["储能"] },
  ],
}
const ANSWERS = { "GET /api/portrait-pct": { pct: 80 }, "GET /api/members": DIRECTORY }

/**
 * Waits for the text to appear before pressing, then gives the card time to react before the test
 * goes on.
 */
async function press(text: string | RegExp) {
  fireEvent.press(await screen.findByText(text))
  await pass(100)
}

test.each([
  ["idea", <IdeaCardImpl key="card" query="储能" />, "投出"],
  ["bounty", <BountyCardImpl key="card" query="储能" />, "发出悬赏 · ☕×1"],
])("no %s goes out until a failed directory is read again", async (kind, card, button) => {
  const post = `POST /api/${kind}`
  await renderScreen(card, {
    answers: { ...ANSWERS, "GET /api/members": inTurn(status(404), DIRECTORY), [post]: { ok: true } },
  })
  await pass(100)
  await press(button)
  // Without a directory there are no recipients, so the button is disabled and the press sends
  // nothing.
  expect(fakeService.bodies(post)).toEqual([])
  await press("名单加载失败 · 点这里重试")
  await press(button)
  // "储能" is a tag of zhou, who therefore comes first. su shares nothing with it but still fills
  // one of the three places.
  expect(fakeService.bodies(post)).toMatchObject([{ peerIds: ["zhou", "su"] }])
})

// One case for each source of the toast: the general words, the words for a class of failure, and
// the service's own message for a gated refusal.
test.each([
  [{ ok: false }, "没有投出 · 请稍后重试"],
  [status(404), "选中的人已不在圈子里 · 请换一批"],
  [status(403, { gated: "pct", msg: "画像达到 30% 后才能发出" }), "画像达到 30% 后才能发出"],
])("a refused idea keeps its text, tone and recipient for the retry: %j", async (refusal, toast) => {
  await renderScreen(<IdeaCardImpl query="储能" />, {
    answers: { ...ANSWERS, "POST /api/idea": inTurn(refusal, { ok: true }) },
  })
  fireEvent.changeText(await screen.findByDisplayValue("储能"), "脑机接口能睡着用。")
  // Three changes of tone lead to the question form, which is why the full stop typed above
  // arrives as a question mark.
  for (const button of ["换语气", "换语气", "换语气", "只投给 1 人", "投出"]) await press(button)
  expect(screen.getByText(toast)).toBeTruthy()
  await press("投出")
  expect(screen.getByText(/^✓ 已投出/)).toBeTruthy()
  const [first, second] = fakeService.bodies("POST /api/idea")
  expect(first).toMatchObject({ text: "脑机接口能睡着用？", peerIds: ["su"] })
  // The whole body must match, not just the fields named above, so the retry is the same cast as
  // the first attempt.
  expect(second).toEqual(first)
})

test.each(["把这个想法投进想法池", "Toss this idea into the pool", "帮我想一个有意思的问题扔进想法池"])(
  "what asks for the card is no idea itself: %s",
  async (query) => {
    await renderScreen(<IdeaCardImpl query={query} />, { answers: ANSWERS })
    // Waiting for a member's name makes sure that recipients are there, so only the empty text can
    // be what holds the cast back.
    await screen.findByText("周屿")
    await press("投出")
    expect(fakeService.bodies("POST /api/idea")).toEqual([])
    expect(screen.queryByDisplayValue(query)).toBeNull()
  },
)

test("another reward makes another bounty", async () => {
  const answers = { ...ANSWERS, "POST /api/bounty": inTurn({ ok: false }, { replayed: true }) }
  await renderScreen(<BountyCardImpl query="储能" />, { answers })
  await screen.findByText("周屿")
  for (const button of ["发出悬赏 · ☕×1", "☕×3", "发出悬赏 · ☕×3"]) await press(button)
  const [first, second] = fakeService.bodies("POST /api/bounty")
  expect(second).toMatchObject({ reward: 3 })
  // With the reward set back to 1 the bodies must still differ, so something besides the reward
  // marks the second post as another bounty.
  expect({ ...(second as object), reward: 1 }).not.toEqual(first)
  expect(screen.getByText("这条悬赏已经发过了 · 没有重复打扰这批人")).toBeTruthy()
})

test("an unreadable pool is not an empty one, and its retry brings the ideas with their ages", async () => {
  // The half days keep each age away from a boundary, so the time the test takes can't tip it into
  // the next day. 13.5 and 14.5 lie on either side of two weeks.
  const pool = () => ({
    received: [0.5, 1.5, 6.5, 13.5, 14.5].map((days) => ({
      id: `${days}`,
      body: "想法",
      createdAt: new Date(Date.now() - days * 86_400_000).toISOString(),
    })),
  })
  await renderScreen(<IdeaBrowseCardImpl />, {
    answers: { ...ANSWERS, "GET /api/idea": inTurn(status(404), pool) },
  })
  await press("重试 →")
  const ages = screen.getAllByText(/^.天$|前$/).map(wordsOf)
  expect(ages).toEqual(["今天", "昨天", "6 天前", "1 周前", "2 周前"])
})
