/*
 * Drives the highlights editor through its labels and buttons against a fake service, and checks
 * both what is shown and which bodies are sent. `open` renders the screen with prepared answers,
 * and `press` gives what a button starts some time to settle. A save must not go out while the
 * record can't be read, and a record that arrives late must not replace a draft.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { type Answers, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { HighlightsEditScreen } from "./HighlightsEditScreen"

const READ = "GET /api/me/highlights"
const WRITE = "POST /api/me/highlights"
const STORED = { headline: "教机械臂叠衣服", points: ["研究生会部长"], interests: ["帆船"] }

async function open(answers: Answers) {
  const app = await renderScreen(<HighlightsEditScreen />, { answers })
  await pass(20_000)
  return app
}

async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }))
  await pass(100)
}

test("without the record there is no form to save; with it, what is saved fits the card", async () => {
  const { queryClient } = await open({ [READ]: status(500), [WRITE]: { headline: "已存的" } })
  expect(screen.getByRole("button", { name: "存为我的亮点" })).toBeDisabled()
  fakeService.answer({ [READ]: STORED })
  await press("重试 →")

  // Of the eight lines typed the blank one isn't counted, and 七 is one more than the six allowed.
  // The 30 characters of the first are cut to 24 in the body.
  fireEvent.changeText(screen.getByLabelText(/^经历亮点（/), `${"长".repeat(30)}\n \n二\n三\n四\n五\n六\n七`)
  expect(screen.getByText("6/6")).toBeTruthy()
  // The headline has been saved on another device since; what is typed here outlasts a read that fails.
  const latest = { ...STORED, headline: "教机械臂熨衣服" }
  // Each save reads the record first: the 404 stops the first press before it writes, and the
  // second sends the headline just read with the points typed here.
  fakeService.answer({ [READ]: inTurn(status(404), latest) })
  await press("存为我的亮点")
  expect(fakeService.bodies(WRITE)).toEqual([])
  await press("存为我的亮点")
  expect(fakeService.bodies(WRITE)).toEqual([{ ...latest, points: ["长".repeat(24), ..."二三四五六"] }])
  expect(queryClient.getQueryData(["me", "lin", "highlights"])).toMatchObject({ headline: "已存的" })
})

test("a thin draft fills nothing, and a good one isn't replaced by the record that comes after it", async () => {
  const record = heldAnswer()
  await open({ [READ]: record, [WRITE]: inTurn({ interests: ["摄影"] }, { headline: "草稿的标题" }) })
  await press("✨ AI 重新抓取")
  expect(screen.getByText(/资料还太薄/)).toBeTruthy()
  expect(screen.queryByDisplayValue("摄影")).toBeNull()

  await press("✨ AI 重新抓取")
  // Released only after the second draft has filled the form, so that the record is the later of
  // the two.
  record.release(STORED)
  await pass(100)
  expect(screen.getByDisplayValue("草稿的标题")).toBeTruthy()
  expect(fakeService.bodies(WRITE).at(-1)).toEqual({ regenerate: true, preview: true })
})
