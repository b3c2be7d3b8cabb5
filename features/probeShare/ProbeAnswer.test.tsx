/*
 * Renders the shared question's page against a fake service and walks it from the opened link to
 * the last step. The tests script each endpoint's replies, press buttons by their names, and then
 * look at the words on screen and the bodies that were sent. Between them they cover a live
 * question with failures along the way, the built-in sample, and an album that can't be read.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { peekRecipientAnonId } from "@/core/probe/recipientAnonId"
import { fakeService, inTurn, lostConnection, silence, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { ProbeAnswer } from "./ProbeAnswer"

const RESOLVED = {
  ok: true,
  probe: { probeId: "probe:9", question: "走还是留？", options: [{ label: "走" }, { value: "留" }] },
}

async function tap(name: string) {
  fireEvent.press(await screen.findByRole("button", { name }))
  await pass(100)
}

async function goOnToTheWall() {
  for (const name of ["看看漾里和你同岸的清北人 →", "这是你今天的立场 →", "生成我的立场卡"]) await tap(name)
  await screen.findByText("题目 · 已免费看见")
}

test("a link's question is never replaced by the sample, a lost answer can be sent again, and a member goes on to the home", async () => {
  // A reply with one option fails the schema's minimum of two, so it counts as no question at all
  // and leads to the retry screen.
  const oneOption = { ...RESOLVED, probe: { ...RESOLVED.probe, options: [{ label: "走" }] } }
  const app = await renderScreen(<ProbeAnswer probeId="old-9" senderUid="u~1" senderChoice="留" />, {
    answers: {
      "GET /api/probe/resolve": inTurn(silence, oneOption, RESOLVED),
      "POST /api/probe/answer": inTurn(status(401, {}), { ok: true }),
      "GET /api/probe/echo": { ok: true, status: "cohort" },
      "POST /api/probe/mint": lostConnection,
    },
  })
  await screen.findByText("正在展开今日一问…")
  expect(screen.queryByText(/第 .* 期/)).toBeNull()
  // The first request gets no reply, so only its 12-second limit ends it. The first retry then
  // meets the one-option reply, and the second the good one.
  await pass(12_000)
  await tap("重试")
  await tap("重试")
  // The reply carries no number, so 9 is read out of the id "probe:9".
  await screen.findByText("第 9 期")

  await tap("留")
  // The 401 brings no relation, so the page compares the words itself: option 1 is "留", as is the
  // sender's choice.
  await screen.findByText("你俩想到一块了")
  expect(screen.getByText(/你的一票还没记上/)).toBeOnTheScreen()
  await tap("再发一次")
  expect(screen.queryByText(/你的一票还没记上/)).toBeNull()
  // The id is the service's "probe:9", not the link's "old-9". The sender "u~1" would add a field
  // to the token, so "_" stands in its place.
  const sent = {
    t: "p1~probe:9~_~0~unsigned",
    choiceIdx: 1,
    recipientAnonId: peekRecipientAnonId(),
    consentReveal: true,
  }
  expect(fakeService.bodies("POST /api/probe/answer")).toEqual([sent, sent])

  await goOnToTheWall()
  expect(fakeService.bodies("POST /api/probe/mint")).toEqual([{ probeId: "probe:9", choiceIdx: 1 }])
  expect(screen.queryByText("你的立场卡 · 已免费生成")).toBeNull()
  await tap("去今日一问 · 连接同岸的清北人")
  expect(app.address()).toBe("/chat?focus=probe")
})

// The fake service fails the test for any request but the one that it answers.
test("the sample says what it is, shows nobody's choice and sends nothing", async () => {
  // Without a token or question id the failed read falls back to the sample, where the link's "会"
  // is ignored.
  await renderScreen(<ProbeAnswer senderChoice="会" />, {
    answers: { "GET /api/probe/resolve": lostConnection },
  })
  await screen.findByText("示例")
  expect(screen.queryByText(/发你这张的人/)).toBeNull()
  await tap("会")
  await screen.findByText("你已亮出今天的一票")
  await goOnToTheWall()
})

test("a question without a sender can be answered while the member's album can't be read", async () => {
  await renderScreen(<ProbeAnswer probeId="probe:9" />, {
    answers: { "GET /api/probe/resolve": RESOLVED, "GET /api/probe/archive": status(404) },
  })
  await screen.findByRole("button", { name: "留" })
})
