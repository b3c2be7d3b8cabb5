/*
 * Runs the whole tab against a fake service with a fake clock. Tests start from a full set of
 * answers, override single requests, and let time pass before they look at the screen. They cover
 * failed reads and their retry, the profile copy kept on the device, and the making of invite
 * posters.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { ANNOUNCED_DINNER_YEAR } from "@/core/dinner"
import { cacheDelete, cacheGet, cacheSet, OWN_PROFILE_COPY } from "@/core/stores/ageLimitedCache"
import { type Answers, fakeService, heldAnswer, status } from "@/testing/fakeService"
import { fakePosterDevice } from "@/testing/posterDevice"
import { pass, renderScreen } from "@/testing/renderScreen"
import { MeScreen } from "./MeScreen"

const PROFILE = { tone: "self", name: "林舟", school: "zu" }

const RECORDS = {
  "GET /api/profile/me": PROFILE,
  "GET /api/me": {},
  "GET /api/me/invite-code": { code: "SAIL42", ownerId: "lin", usedCount: 0 },
  "GET /api/me/invite-chain": {},
  "GET /api/me/deed-checkins": {},
  "GET /api/titles": { title: { pinText: "早班瞭望员", isCurrent: true } },
  "GET /api/badges": { items: [] },
  "GET /api/dinner*": {},
  "GET /api/profile/visitors*": {},
  "GET /api/inbox": {},
  "GET /api/channel*": {},
}

/**
 * Later answers win over RECORDS, so a test names just the requests that should differ.
 */
async function openTab(answers: Answers = {}, tab = <MeScreen />) {
  const app = await renderScreen(tab, { answers: { ...RECORDS, ...answers } })
  // The sections come frame by frame, and a failed read is tried again.
  for (let frame = 0; frame < 20; frame++) await pass(1_000)
  return app
}

/** Signing in deletes the copy, so it is put there afterwards. */
function WithCopy() {
  // The initializer runs once, while this component renders and thus before MeScreen does, so the
  // screen finds the copy on its first read.
  useState(() => cacheSet(OWN_PROFILE_COPY, { ...PROFILE, name: "昨天的林舟" }))
  return <MeScreen />
}

const keptCopy = () => cacheGet(OWN_PROFILE_COPY, Number.POSITIVE_INFINITY)

beforeEach(() => {
  // Not today: the annual dinner is answered only while it is still to come.
  jest.useFakeTimers({ now: new Date(`${ANNOUNCED_DINNER_YEAR}-11-14T12:00:00+08:00`) })
  // The cache outlasts a test, so a copy left by one would otherwise show up in the next.
  cacheDelete(OWN_PROFILE_COPY)
})

// Each row gives the request that fails, the notice expected, and the text of a truly empty
// record, which must stay away until a retry succeeds.
test.each([
  ["GET /api/profile/me", "名片没加载出来 · 资料都还在", /^还没填 · 标签/],
  ["GET /api/badges", "共同回忆没加载出来", /^还没有共同回忆/],
  ["GET /api/dinner*", "晚宴报名情况没加载出来", /^还没表态/],
  ["GET /api/me/invite-code", "邀请码暂时无法加载", /^邀请不限次数/],
] as const)("a failed %s is a notice with a retry, not an empty record", async (request, notice, empty) => {
  await openTab({ [request]: status(500, {}) })
  expect(screen.getByText(notice)).toBeTruthy()
  expect(screen.queryByText(empty)).toBeNull()
  // The profile feeds more than its own section: when it fails, the shadow mode switch is gone and
  // three places say so. The other failures leave those untouched.
  const isProfileUnread = request === "GET /api/profile/me"
  expect(screen.queryByLabelText("影子模式") === null).toBe(isProfileUnread)
  expect(screen.queryAllByText("没读到")).toHaveLength(isProfileUnread ? 3 : 0)

  fakeService.answer(RECORDS)
  fireEvent.press(screen.getByLabelText("重试"))
  await pass(1_000)
  expect(screen.getByText(empty)).toBeTruthy()
})

test("failed titles hide their pin and leave no record", async () => {
  const app = await openTab({ "GET /api/titles": status(500, {}) })
  expect(screen.queryByLabelText(/^头衔/)).toBeNull()
  expect(screen.queryByLabelText("重试")).toBeNull()
  expect(app.queryClient.getQueryData(["titles", "me"])).toBeUndefined()
})

test("the device's copy shows at once and is read anew; a fallback record is not kept", async () => {
  await openTab()
  expect(keptCopy()).toMatchObject({ name: "林舟" })

  // Holding the answer back keeps the request open, so the name on screen can come from the copy
  // alone.
  const profile = heldAnswer()
  await openTab({ "GET /api/profile/me": profile }, <WithCopy />)
  expect(screen.getByText("昨天的林舟")).toBeTruthy()

  profile.release({ ...PROFILE, isFallback: true })
  await pass(1_000)
  expect(screen.getByText("资料没加载出来")).toBeTruthy()
  expect(screen.queryByLabelText("打开出航地图")).toBeNull()
  // The fallback record must also remove yesterday's copy, not just stay out of it.
  expect(keptCopy()).toBeNull()
})

test("a poster is made at each press and none before; without permission nothing is saved", async () => {
  const device = fakePosterDevice()
  await openTab()
  expect(device.capture).not.toHaveBeenCalled()

  // The refusal holds for one request; the second press gets the device's usual answer.
  device.permission.mockResolvedValueOnce({ status: "denied" })
  fireEvent.press(screen.getByText("⬇️ 下载二维码"))
  await pass(500)
  expect(screen.getByText("需要相册权限才能保存 · 请在设置里开启")).toBeTruthy()

  fireEvent.press(screen.getByText("⬇️ 下载二维码"))
  fireEvent.press(screen.getByText("复制二维码"))
  await pass(500)
  // Both buttons are pressed without a pause. One file is delivered, the copy is not made, and no
  // temporary file remains.
  expect(device.delivered).toMatchObject([{ name: expect.stringMatching(/^siltpath-invite-qr-/) }])
  expect(device.copy).not.toHaveBeenCalled()
  expect(device.filesLeft()).toEqual([])
})
