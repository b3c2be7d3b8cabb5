/*
 * Checks how the timetable screen chooses a school, drops what it can't read, and falls back on
 * the last good answer. Each test opens the screen with one answer and may then have it read again
 * with another. The kept copy outlives a single test, so it is deleted before each one; left in
 * place, it could hide a failure that the next test expects to see.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { cacheDelete, cacheGet } from "@/core/stores/ageLimitedCache"
import { type Answer, fakeService, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { ScheduleScreen } from "./ScheduleScreen"
import { SCHEDULE_COPY } from "./schedule/scheduleQuery"

/**
 * Time enough for a failing read to use up its repetitions, so that the final state is what gets
 * checked.
 */
const PAST_RETRIES_MS = 10_000
const HOUR_MS = 3_600_000

/**
 * Makes one department for each course: "光学" gives the department "光学系" with a count of 1, hence
 * the radio button named "光学系 1".
 */
const school = (key: string, ...courseNames: string[]) => ({
  key,
  name: key,
  kind: "courses",
  total: courseNames.length,
  units: courseNames.map((name) => ({ key: name, name: `${name}系`, count: 1, courses: [{ name }] })),
})
/**
 * The default is the second school, so a screen that simply took the first would be caught.
 */
const CATALOG = { schools: [school("dod", "诗学", "考古"), school("zur", "力学", "光学")], default: "zur" }

async function open(answer: Answer) {
  const app = await renderScreen(<ScheduleScreen />, { answers: { "GET /api/schedule": answer } })
  await pass(PAST_RETRIES_MS)
  async function readAgain(next: Answer) {
    fakeService.answer({ "GET /api/schedule": next })
    // The promise is not awaited: a failing read repeats after delays, and those pass in the next
    // line.
    await act(async () => void app.queryClient.refetchQueries({ queryKey: ["schedule"] }))
    await pass(PAST_RETRIES_MS)
  }
  return { ...app, readAgain }
}

beforeEach(() => cacheDelete(SCHEDULE_COPY))

test("only the first answer chooses the school, and another school begins at its first department", async () => {
  const { readAgain } = await open(CATALOG)
  fireEvent.press(screen.getByRole("radio", { name: "光学系 1" }))
  // The new default names the other school, yet the chosen school and department have to stay.
  await readAgain({ ...CATALOG, default: "dod" })
  expect(screen.getByText("光学")).toBeOnTheScreen()

  fireEvent.press(screen.getByRole("tab", { name: /dod/ }))
  // The second department was open in the first school; this shows the first one of the new
  // school, so the position is not carried over.
  expect(screen.getByText("诗学")).toBeOnTheScreen()
  expect(screen.queryByText(/2018-2019/)).toBeNull()
})

test("a single school's lines open with all their fields, but for what cannot be read", async () => {
  // The first two entries have no readable name and are dropped. In the third, the credits of 0
  // must survive although falsy, the slots are left out, and the school is replaced by the one
  // that the list belongs to.
  const courses = [null, { name: {} }, { name: "诗学", credits: 0, slots: {}, code: "A7", school: "别处" }]
  const { address } = await open({ total: 1, units: [{ name: "中文系", count: 1, courses }, 7] })
  expect(screen.queryByRole("tab")).toBeNull()
  expect(screen.getByTestId("schedule-course")).toHaveTextContent("诗学", { exact: true })

  fireEvent.press(screen.getByText("诗学"))
  const parameters = new URLSearchParams(address().replace("/course-detail?", ""))
  expect(parameters.get("from")).toBe("schedule")
  expect(JSON.parse(parameters.get("data") ?? "")).toEqual({
    name: "诗学",
    credits: 0,
    code: "A7",
    school: "北大",
  })
})

test.each<[string, Answer]>([
  ["an error", status(500)],
  ["an answer without a list", { schools: "soon" }],
  ["a list of which nothing can be read", { schools: [7] }],
])("%s is offered a retry, and never replaces what is kept", async (_, failure) => {
  const { readAgain } = await open(failure)
  expect(screen.getByText("课表没加载出来")).toBeOnTheScreen()
  fakeService.answer({ "GET /api/schedule": CATALOG })
  fireEvent.press(screen.getByRole("button", { name: "重试 →" }))
  await pass(50)
  expect(screen.getByText("力学")).toBeOnTheScreen()

  // A failure after a good answer must change neither the screen nor the kept copy.
  await readAgain(failure)
  expect(screen.getByText("力学")).toBeOnTheScreen()
  expect(cacheGet(SCHEDULE_COPY, HOUR_MS)).toMatchObject(CATALOG)
})

// The two cases lie on either side of the age limit: at 23 hours the kept copy is still shown, at
// 25 it is not.
test.each([
  [23, "力学"],
  [25, "课表没加载出来"],
])("without a network, %i hours after the last answer, it shows %s", async (hours, shown) => {
  await open(CATALOG)
  jest.setSystemTime(Date.now() + hours * HOUR_MS)
  await open(lostConnection)
  expect(screen.getByText(shown)).toBeOnTheScreen()
})
