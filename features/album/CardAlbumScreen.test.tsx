/*
 * Runs the whole album screen against a fake service and checks what a member can see and press.
 * Each test opens the screen through one helper, which fills in empty answers for the requests the
 * test doesn't care about. It then looks buttons up by their spoken names, and reads the requests
 * made or the address reached.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { type Answers, fakeService, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { CardAlbumScreen } from "./CardAlbumScreen"

const NOTHING_YET: Answers = {
  "GET /api/me": {},
  "GET /api/me/invite-code": { code: "LIN1", ownerId: "lin" },
  "GET /api/opinion/spectrum": {},
  "GET /api/spectrum/archive": {},
  "GET /api/probe/archive": {},
  "GET /api/expedition/me": {},
}

/**
 * A test's answers are spread last, so they replace the empty ones for the same request. Answers
 * put into `options` would be overwritten.
 */
async function open(answers: Answers, options: Parameters<typeof renderScreen>[1] = {}) {
  const app = await renderScreen(<CardAlbumScreen />, { ...options, answers: { ...NOTHING_YET, ...answers } })
  await pass(100)
  return app
}

/**
 * Gives an empty list when nothing matches, so absence can be tested too. `press` throws instead
 * when there is no such button or more than one.
 */
const buttons = (name: string | RegExp) => screen.queryAllByRole("button", { name })
const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }))
/**
 * The comma in `<Card,>` makes a .tsx file read it as a type parameter and not as a tag. Counting
 * starts at 0.
 */
const several = <Card,>(length: number, card: (n: number) => Card) =>
  Array.from({ length }, (_, n) => card(n))

test("a visitor's album asks the service nothing, and every shelf says how to begin", async () => {
  await open({}, { as: null })
  for (const text of [
    "0 / 44 已点亮",
    "去测立场 ›",
    "去答立场题",
    "去完成一局",
    "打开航海报告",
    "去回答今日一问",
    "见习水手 · 地标 0/24",
  ])
    expect(screen.getByText(text)).toBeOnTheScreen()
  expect(fakeService.requests("GET /api/*")).toEqual([])
})

test("answers without their rows are told as incomplete, and no invite code is read without a poster", async () => {
  // Five answers are counted but no `spectrum` rows come with them.
  await open({ "GET /api/opinion/spectrum": { answered: 5 } }, { language: "en" })
  expect(screen.getByText(/^5 answers are recorded, but/)).toBeOnTheScreen()
  expect(buttons("Generate poster")).toHaveLength(1)
  expect(fakeService.requests("GET /api/me/invite-code")).toEqual([])
})

test("long archives show their first cards and count all, and a report reopens where it was made", async () => {
  const app = await open({
    "GET /api/spectrum/archive": {
      cards: [
        { id: "medal", kind: "medal", title: "勋章" },
        ...several(12, (n) => ({ id: `e${n}`, kind: "expedition", title: `第${n}局`, personaKey: `e ${n}` })),
      ],
    },
    "GET /api/probe/archive": { cards: several(7, (n) => ({ probeId: `p${n}`, probeNo: n })) },
  })
  // Twelve reports came and eight are drawn, while the count below still says 12. The medal is not
  // among them.
  expect(buttons(/^重开战报/)).toHaveLength(8)
  expect(screen.getByText("12 张")).toBeOnTheScreen()
  expect(buttons(/^打开今日一问/)).toHaveLength(6)
  expect(buttons(/勋章|^打开立场海报/)).toEqual([])

  press("重开战报 第1局")
  // The address carries the card's `personaKey`, "e 1", and not its id, "e1". The space may come
  // back as a blank or a plus.
  expect(app.address()).toMatch(/^\/expedition\/report\?id=e[ +]1$/)
})

test("a failed refresh keeps the posters and reports, while stances and daily questions say so", async () => {
  const app = await open({
    "GET /api/opinion/spectrum": {
      answered: 1,
      spectrum: [{ text: "早八应该取消", stance: "maybe", minority: "true" }],
    },
    "GET /api/spectrum/archive": {
      cards: [
        { id: "s", title: "旧海报" },
        { id: "v", kind: "voyage" },
      ],
    },
    "GET /api/probe/archive": { cards: [{ probeId: "p", probeNo: 3 }] },
  })
  // The stance "maybe" is none that the album knows, and is told as an abstention. The minority
  // mark, here a string, puts it on no side.
  expect(buttons("立场卡 01，早八应该取消，我的选择 保留意见，保留判断")).toHaveLength(1)

  const refused = status(403, {})
  fakeService.answer({
    "GET /api/opinion/spectrum": refused,
    "GET /api/spectrum/archive": refused,
    "GET /api/probe/archive": refused,
  })
  // `void` drops the promise, so that `act` doesn't wait for the refetches. The time passed below
  // lets them fail.
  act(() => void app.queryClient.invalidateQueries())
  await pass(10_000)
  expect(screen.getByText("读取失败 · 档案未清零")).toBeOnTheScreen()
  expect(screen.getByText("今日一问历史暂时没读出来")).toBeOnTheScreen()
  expect(buttons("重开航海报告 航海报告")).toHaveLength(1)

  press("打开立场海报 旧海报")
  // The poster's card held only an id and a title. The address still names these fields, with 0
  // for the counts, nothing for the percentages and an empty list for the rows.
  expect(app.address()).toContain("rareCount=0&answered=0&samePct=&rarestPct=&srows=[]")
})
