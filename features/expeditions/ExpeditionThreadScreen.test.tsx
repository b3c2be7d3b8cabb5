/*
 * Plays a member's or host's way through one game: joining, rallying, checking in at landmarks,
 * and sharing the position with teammates. The service and the location module are fakes, so a
 * test decides when a fix arrives, which answer a post gets and when a poll comes round. The
 * sharing tests read the order of the presence posts, true for a start or an update and false for
 * a withdrawal, because a position left behind would be the worst outcome. Shared mocks are reset
 * before each test, and answers or fixes changed after the opening apply from then on.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  type LocationObject,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
} from "expo-location"
import { nativeUserActivity } from "@/core/activity/userActivity"
import {
  type Answers,
  fakeService,
  heldAnswer,
  inTurn,
  lostConnection,
  signInAs,
  status,
} from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { openPage } from "@/ui/navigation"
import { ExpeditionThreadScreen } from "./ExpeditionThreadScreen"

const GAME = "GET /api/expedition/g"
const PRESENCE = "POST /api/expedition/g/presence"
const TEAMMATES = "GET /api/expedition/g/presence"
const CHECKIN = "POST /api/expedition/g/checkin"
const SHARE = "同意并开启本局位置共享"
const GATE = { lat: 40, lng: 116.319 }

/**
 * The second point is locked and has no coordinates, as the member hasn't reached it. The tests
 * take its clue's absence or presence as the sign of progress.
 */
const running = {
  id: "g",
  mode: "treasure",
  campus: "zur",
  status: "running",
  me: { role: "scout", roleLabel: "斥候" },
  points: [
    { id: "gate", seq: 0, ...GATE, clueText: "一道门" },
    { id: "hall", seq: 1, clueText: "一顶帽子", isTreasure: true, locked: true },
  ],
}
const [gate, hall] = running.points
/**
 * The same game one check-in later: the gate is done and the hall is open.
 */
const atTheHall = {
  ...running,
  points: [
    { ...gate, checked: true },
    { ...hall, locked: false },
  ],
}
const settled = { ...running, status: "settled" }

/**
 * Moves the fix due north. A degree of latitude is about 111,195 metres, so 200 metres add roughly
 * 0.0018 degrees and the longitude can stay.
 */
const reading = ({ metersOff = 0, accuracy = 10 } = {}) =>
  ({
    coords: { latitude: GATE.lat + metersOff / 111_195, longitude: GATE.lng, accuracy },
    timestamp: Date.now(),
  }) as LocationObject

const readPosition = jest.mocked(getCurrentPositionAsync)
const removeWatch = jest.fn()
/**
 * Calls the listener that was last given to the watch, as the device would for a new fix. It works
 * on even after `remove`, which lets tests send a fix that comes too late.
 */
const move = (metersOff: number) =>
  act(() => jest.mocked(watchPositionAsync).mock.lastCall?.[1](reading({ metersOff })))
/**
 * Bodies of the presence posts in the order they went out, reduced to their `sharing` flag.
 */
const sharingPosts = () => fakeService.bodies(PRESENCE).map(({ sharing }) => sharing)

async function tap(name: string | RegExp, role: "button" | "checkbox" = "button") {
  fireEvent.press(await screen.findByRole(role, { name }))
  await pass(50)
}

/**
 * The activity mark after the render counts the member as present, as the polls depend on
 * activity.
 */
async function open(answers: Answers = {}) {
  const app = await renderScreen(<ExpeditionThreadScreen id="g" />, {
    answers: { [GAME]: running, [PRESENCE]: { ok: true }, [TEAMMATES]: { teammates: [] }, ...answers },
  })
  act(() => void nativeUserActivity.markActivity())
  await pass(50)
  return app
}

beforeEach(() => {
  nativeUserActivity.setAppState("active")
  removeWatch.mockClear()
  // `mockReset` also drops one-time results that an earlier test left unused; the default fix is
  // then exactly at the gate.
  readPosition.mockReset().mockImplementation(async () => reading())
  jest.mocked(watchPositionAsync).mockResolvedValue({ remove: removeWatch })
})

describe("entering", () => {
  test("a join needs the tick before a position is read, and a refusal with status 200 is no success", async () => {
    await open({
      [GAME]: { ...running, me: null, status: "filling", timeMode: "realtime" },
      "POST /api/expedition/g/join": { ok: false, msg: "这局已经满了" },
    })
    await tap("到校定位并补位")
    // Without the tick for the age the press must not even ask the device for a position.
    expect(readPosition).not.toHaveBeenCalled()
    await tap(/18\+/, "checkbox")
    await tap("到校定位并补位")
    expect(fakeService.bodies("POST /api/expedition/g/join")).toMatchObject([
      { ...GATE, accuracy: 10, age18: true },
    ])
    screen.getByText("这局已经满了")
    // The tick survives the refusal, so the member can try again without giving it anew.
    screen.getByRole("checkbox", { checked: true })
  })

  test("a rally that called nobody can be tried again under its id; one that did is done", async () => {
    // The first rally reaches 0 players and leaves the button usable, the second reaches 3 and
    // disables it.
    await open({
      [GAME]: { ...running, status: "open", needMore: 2 },
      "POST /api/expedition/g/rally": inTurn({ rallied: 0 }, { rallied: 3 }),
    })
    await tap("喊老队友补位 · 还差 2 人")
    screen.getByText(/暂时没有可召集的老队友/)
    await tap("喊老队友补位 · 还差 2 人")
    screen.getByRole("button", { name: "已召集老队友", disabled: true })
    const [first, second] = fakeService.bodies("POST /api/expedition/g/rally")
    // Equal bodies mean that the retry went out under the first one's ID.
    expect(second).toEqual(first)
  })

  test("a failed poll takes the game away until a read succeeds, and an ended game is not polled", async () => {
    await open({ [GAME]: inTurn(running, status(404)) })
    await pass(20_000)
    expect(screen.queryByText("点位线索")).toBeNull()
    fakeService.answer({ [GAME]: settled })
    await tap("重新读取 →")
    screen.getByText("看战报 · 出海报拉人")
    fakeService.forgetRequests()
    // A minute without a single read shows that the settled state has stopped the polling, not
    // merely slowed it.
    await pass(60_000)
    expect(fakeService.requests(GAME)).toEqual([])
  })
})

test("a game that found too few players says one thing, and names no start", async () => {
  const expired = { ...running, status: "expired", theme: "水边", startAt: "2026-01-01T06:00:00.000Z" }
  await open({ [GAME]: { ...expired, timeMode: "scheduled" } })
  screen.getByText("到约定时间人数不足，本局没有开成。")
  expect(screen.queryByText(/^开局|60 秒|还没队友/)).toBeNull()
  await open({ [GAME]: { ...expired, timeMode: "realtime" } })
  screen.getByText(/^60 秒内人数不足/)
})

test("a host who doesn't play gets to the report of a game that others have ended", async () => {
  const hosted = { ...running, me: null, isHost: true }
  // The host has no `me`, so no check-in of their own can reveal the end; the poll within the 13
  // seconds has to bring it.
  const app = await open({ [GAME]: inTurn(hosted, { ...hosted, status: "settled" }) })
  screen.getByRole("button", { name: /主理人收局/ })
  await pass(13_000)
  fireEvent.press(screen.getByText("看战报 · 出海报拉人"))
  await pass(50)
  expect(app.address()).toBe("/expedition/report?id=g")
})

describe("checking in", () => {
  test.each<[RegExp, () => unknown]>([
    [
      /未获得定位权限/,
      () => jest.mocked(requestForegroundPermissionsAsync).mockResolvedValueOnce({ granted: false } as never),
    ],
    [/误差约 51 米/, () => readPosition.mockResolvedValue(reading({ accuracy: 51 }))],
    [
      /只允许了大致位置/,
      () => {
        // The wide error alone would be reported as a poor fix. The permission says coarse, so the
        // member is told about the setting instead, which waiting outdoors wouldn't cure.
        readPosition.mockResolvedValue(reading({ accuracy: 2_000 }))
        jest
          .mocked(getForegroundPermissionsAsync)
          .mockResolvedValueOnce({ granted: true, android: { accuracy: "coarse" } } as never)
      },
    ],
    [/距当前地标约 200 米/, () => readPosition.mockResolvedValue(reading({ metersOff: 200 }))],
    [/没能读取当前位置/, () => readPosition.mockRejectedValue(new Error("Location is unavailable"))],
  ])("%s posts nothing", async (words, arrange) => {
    await open()
    // Arranged after the opening, so that the one-time results are left for the press and not used
    // up on arrival.
    arrange()
    await tap("定位并打卡当前地标")
    screen.getByText(words)
    expect(fakeService.requests(CHECKIN)).toEqual([])
  })

  test.each([6_000, -21_000])(
    "one goes out although its satellites' time is %i ms off the phone's",
    async (ms) => {
      await open({ [CHECKIN]: { ok: true } })
      // The fix may lie 6 seconds ahead of the phone's clock or 21 behind it. It is sent all the
      // same, and `capturedAt` carries the fix's own time, not the phone's.
      const timestamp = Date.now() + ms
      readPosition.mockResolvedValue({ ...reading(), timestamp })
      await tap("定位并打卡当前地标")
      screen.getByText("打卡成功 · 下一线索已解锁")
      expect(fakeService.bodies(CHECKIN)).toMatchObject([{ capturedAt: new Date(timestamp).toISOString() }])
    },
  )

  test("a refused one brings what had counted before, and the last opens the report although its card has gone", async () => {
    // The reads pair up with the posts: `running` on opening, `atTheHall` after the refusal,
    // `settled` after the last check-in. The refusal therefore has to trigger a read, or the
    // hall's clue would never appear.
    const app = await open({
      [GAME]: inTurn(running, atTheHall, settled),
      [CHECKIN]: inTurn(
        { ok: false, reason: "checkin_conflict" },
        { reachedTreasure: true, first: true, settled: true },
      ),
    })
    expect(screen.queryByText("一顶帽子")).toBeNull()
    await tap("定位并打卡当前地标")
    screen.getByText(/打卡状态刚刚变化/)
    screen.getByText("一顶帽子")
    await tap("定位并打卡当前地标")
    screen.getByText("你先到宝藏点 · 通关！🏆")
    expect(app.address()).toBe("/expedition/report?id=g")
  })
})

test.each<[string, Answers, string]>([
  ["join", { [GAME]: { ...running, me: null, status: "filling", timeMode: "realtime" } }, "到校定位并补位"],
  ["check-in", {}, "定位并打卡当前地标"],
  ["start of sharing", {}, SHARE],
])("a %s whose fix comes after the member has left posts no position", async (kind, answers, button) => {
  const JOIN = "POST /api/expedition/g/join"
  await open({ ...answers, [JOIN]: { ok: true }, [CHECKIN]: { ok: true } })
  // Set after the opening, so the fix of the press is the slow one: it comes after 5 seconds, when
  // the member has long left.
  readPosition.mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve(reading()), 5_000)))
  if (kind === "join") await tap(/18\+/, "checkbox")
  await tap(button)
  expect(readPosition).toHaveBeenCalled()
  // Replacing takes the screen away, whereas a plain push would leave it underneath.
  act(() => openPage("/expedition", { replace: true }))
  await pass(6_000)
  expect(
    [JOIN, CHECKIN, PRESENCE].flatMap((post) => fakeService.bodies(post)).filter(({ lat }) => lat),
  ).toEqual([])
})

describe("sharing", () => {
  test("a failed withdrawal on arrival blocks it until the retry succeeds", async () => {
    // Opening the game posts a withdrawal by itself, in case an older session left a position. The
    // first answer fails that one, the second is for the retry.
    await open({ [PRESENCE]: inTurn({ ok: false }, { ok: true }) })
    screen.getByText(/旧点撤销请求暂未送达；不会开启新共享/)
    screen.getByRole("button", { name: "撤销未成功 · 请先重试", disabled: true })
    await tap("重试撤销位置共享 →")
    await tap(SHARE)
    // The start comes last; the blocked button has sent nothing in between.
    expect(sharingPosts()).toEqual([false, false, true])
  })

  test("every fix moves the member, at most one in four seconds is posted, and failures are told", async () => {
    await open({ [TEAMMATES]: status(404) })
    await tap(SHARE)
    await move(300)
    screen.getByText("距当前任务点约 300 米")
    // The distance has changed to 300 metres, but the start was posted less than four seconds ago,
    // so this fix reaches the screen and not the service.
    expect(sharingPosts()).toEqual([false, true])
    await pass(4_000)
    screen.getByText(/队友当前点暂未读到/)
    // A failed read of the teammates must not pass for a count of them.
    expect(screen.queryByText(/名队友在线/)).toBeNull()

    fakeService.answer({ [PRESENCE]: lostConnection })
    // The four seconds are over, so this fix is posted and meets the lost connection. The range is
    // judged on the phone and is announced regardless.
    await move(100)
    await pass(50)
    screen.getByText("✓ 已进入当前任务点打卡范围")
    screen.getByText(/当前点暂未同步/)
  })

  test("a start whose fix comes after the game has ended posts nothing", async () => {
    await open({ [GAME]: inTurn(running, settled) })
    // The fix needs 15 seconds and the waits below add up to 16, while the poll that finds the
    // game settled falls within the first 13. The one post left is the withdrawal on arrival.
    readPosition.mockImplementation(
      () => new Promise((resolve) => setTimeout(() => resolve(reading()), 15_000)),
    )
    await tap(SHARE)
    await pass(13_000)
    await pass(3_000)
    expect(sharingPosts()).toEqual([false])
  })

  test("a share that is under way when sharing ends is followed by a stop once it has settled", async () => {
    await open()
    await tap(SHARE)
    // Gets past the four-second gap, so that the next move is posted at once.
    await pass(4_000)
    // Holds the share's answer back. A stop sent meanwhile could reach the service before the
    // share and leave the position visible, so a stop has to follow once the share has settled.
    const slow = heldAnswer()
    fakeService.answer({ [PRESENCE]: inTurn(slow, { ok: true }) })
    await move(20)
    await tap("关闭本局位置共享")
    // The watch ends at once and doesn't wait for the answer that is still held.
    expect(removeWatch).toHaveBeenCalledTimes(1)
    fakeService.forgetRequests()
    slow.release({ ok: true })
    await pass(50)
    expect(sharingPosts()).toEqual([false])
  })

  test("it can be ended while a failed poll has taken the map away", async () => {
    await open({ [GAME]: inTurn(running, status(404)) })
    await tap(SHARE)
    // Long enough for the poll that fails. The control for ending has to remain although the map
    // has gone, or the member couldn't withdraw.
    await pass(20_000)
    screen.getByText(/这局没有读出来/)
    await tap("关闭本局位置共享")
    expect(sharingPosts().at(-1)).toBe(false)
    expect(screen.queryByText(SHARE)).toBeNull()
  })

  test("it ends with the first post that the ended game refuses, without waiting for a poll", async () => {
    await open()
    await tap(SHARE)
    await pass(4_000)
    // The 50 ms that follow the move are too short to count on a poll, so the refused post itself
    // must end the watch and bring the settled game.
    fakeService.answer({
      [GAME]: settled,
      [PRESENCE]: inTurn({ ok: false, code: "not_running" }, { ok: true }),
    })
    await move(20)
    await pass(50)
    expect(removeWatch).toHaveBeenCalled()
    screen.getByText("看战报 · 出海报拉人")
  })

  test("opening the game once more ends the sharing of the screen below", async () => {
    await open()
    await tap(SHARE)
    await pass(4_000)
    // The screen under test stands at this address, so pushing it puts a second copy on top. The
    // share button shows that the new copy isn't sharing.
    act(() => openPage("/"))
    await pass(50)
    screen.getByRole("button", { name: SHARE })
    fakeService.forgetRequests()
    // Reaches the listener of the covered screen, the last watch to be started; it must not post
    // any more.
    await move(20)
    await pass(50)
    expect(sharingPosts()).toEqual([])
  })

  test("a start whose answer is lost is withdrawn", async () => {
    // The service may have taken the start although its answer was lost, so a withdrawal follows
    // instead of assuming that nothing is shared.
    await open({ [PRESENCE]: inTurn({ ok: true }, lostConnection, { ok: true }) })
    await tap(SHARE)
    expect(sharingPosts()).toEqual([false, true, false])
  })

  test("nothing of one member's sharing goes out under the next one's token", async () => {
    await open()
    await tap(SHARE)
    await pass(4_000)
    fakeService.forgetRequests()
    fakeService.answer({ [GAME]: { ...running, me: null } })
    // Posts go out under the token of whoever is signed in. Even a withdrawal would now speak for
    // xu, hence the expectation of no post at all, while the watch still has to end.
    await act(() => signInAs("xu"))
    await move(20)
    await pass(50)
    expect(removeWatch).toHaveBeenCalled()
    expect(sharingPosts()).toEqual([])
  })
})
