/*
 * Drives the boost sheet through its buttons, with a fake service for the invite code and a fake
 * device for capture, files, album and sharing. Most tests open the sheet, wait until code and
 * pictures have settled, tap a button by its visible name, and then compare the toast, the
 * device's calls and the tracked events. The first tests stop earlier, to check a sheet that must
 * not open and one that is still waiting.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import { type ComponentProps, useState } from "react"
import { flushTrack } from "@/core/telemetry/track"
import { CAMPAIGN_CODE, shareRelayLink } from "@/shell/links/shareLinks"
import { fakeService, heldAnswer, status } from "@/testing/fakeService"
import { CAPTURED_PNG, fakePosterDevice, settlePosterPictures } from "@/testing/posterDevice"
import { pass, renderScreen } from "@/testing/renderScreen"
import { ShoutBoostSheet } from "./ShoutBoostSheet"

const SHOUT = { id: "3f2a9c1e-77", type: "coffee", body: "想找学长聊聊实习", whenText: "周六" }
const INVITE_CODE = "GET /api/me/invite-code"
const OWN_CODE = { code: "LIN2026", ownerId: "lin" }

type Props = Partial<ComponentProps<typeof ShoutBoostSheet>>

/**
 * Holds `visible` itself, so that closing really takes the sheet away. The props are spread last
 * and can replace any of the defaults.
 */
function Host(props: Props) {
  const [visible, setVisible] = useState(true)
  return (
    <ShoutBoostSheet
      visible={visible}
      shout={SHOUT}
      surface="card"
      onClose={() => setVisible(false)}
      {...props}
    />
  )
}

/**
 * Leaves the sheet ready for a tap: the wait lets the invite code settle, even when its read
 * fails, and then the pictures are settled. `options` is spread last, so its `answers` replace the
 * default ones whole and aren't merged with them.
 */
async function open(props: Props = {}, options: Parameters<typeof renderScreen>[1] = {}) {
  await renderScreen(<Host {...props} />, { answers: { [INVITE_CODE]: OWN_CODE }, ...options })
  await pass(10_000)
  settlePosterPictures()
}

async function tap(name: string) {
  fireEvent.press(screen.getByText(name))
  await pass(0)
}

/** The sheet's events so far, each as the values of its properties. */
async function reported(): Promise<string[]> {
  // Tracked events are queued, so they have to be flushed before the request bodies hold them all.
  await act(flushTrack)
  type Event = { event: string; props: Record<string, string> }
  // Properties that an event lacks are dropped: an opening gives "card", a finished save "saved
  // poster".
  return (fakeService.bodies("POST /api/track") as { events: Event[] }[])
    .flatMap(({ events }) => events)
    .filter(({ event }) => event.startsWith("shout_boost"))
    .map(({ props: { surface, outcome, kind, action } }) =>
      [surface, outcome, kind, action].filter(Boolean).join(" "),
    )
}

let device: ReturnType<typeof fakePosterDevice>
beforeEach(() => {
  device = fakePosterDevice()
})
// Sends what is still queued after a test, so that it isn't counted in the next one.
afterEach(reported)

test.each<Props>([{ visible: false }, { shout: null }, { shout: { ...SHOUT, type: "campus" } }])(
  "with %j nothing is shown, asked or recorded",
  async (props) => {
    await open(props, { answers: {} })
    expect(screen.queryByText("帮推这一声")).toBeNull()
    // Opening is recorded on mount, so an empty list also shows that the inner sheet was never
    // mounted.
    expect(await reported()).toEqual([])
  },
)

test("the link waits for the member's code, the poster for its picture, and a double tap saves once", async () => {
  const code = heldAnswer()
  await renderScreen(<Host surface="composer" />, { answers: { [INVITE_CODE]: code } })
  expect(screen.getByText("喊出去了 ⚓")).toBeTruthy()
  expect(screen.getByTestId("shout-boost-invite-pending")).toBeTruthy()
  expect(screen.queryByText("复制链接")).toBeNull()

  await pass(0)
  code.release(OWN_CODE)
  await screen.findByTestId("shout-boost-poster-assets-pending")
  expect(screen.queryByText("保存海报")).toBeNull()
  await tap("复制链接")
  const copied = jest.mocked(setStringAsync).mock.lastCall?.[0]
  // The shout has no `createdAt`, so the pattern takes any day of publication.
  expect(copied).toMatch(
    /^喊一声 · 约咖啡\n想找学长聊聊实习\n⏱ 周六（\d+月\d+日发布）\n.*shout\/3f2a9c1e-77\?invite=LIN2026$/,
  )

  settlePosterPictures()
  // The first press isn't waited for, so the second one lands while the save is still running. A
  // single capture and a single attempt below show that it was ignored.
  fireEvent.press(screen.getByText("保存海报"))
  await tap("保存海报")
  expect(screen.getByText("海报已保存到相册 · 发到群里让更多人看到")).toBeTruthy()
  expect(device.capture.mock.calls).toEqual([[{ width: 688, height: 1032 }]])
  expect(device.delivered).toMatchObject([
    { name: expect.stringMatching(/^siltpath-shout-3f2a9c1e-\d+-\d+\.png$/) },
  ])
  expect(await reported()).toEqual([
    "composer",
    "attempted link copy",
    "copied link",
    "attempted poster save",
    "saved poster",
  ])
})

test.each([
  ["a visitor", { as: null, answers: {} }, false],
  ["a member whose code can't be read", { answers: { [INVITE_CODE]: status(500, {}) } }, true],
])("%s shares with the campaign's code", async (_, options, isTold) => {
  await open({}, options)
  await tap("复制链接")
  expect(jest.mocked(setStringAsync).mock.lastCall?.[0]).toContain(
    shareRelayLink("shout", SHOUT.id, { code: CAMPAIGN_CODE }),
  )
  // Both fall back to the campaign's code, but only the member is told, since a visitor has no
  // code of their own to miss.
  expect(screen.queryByTestId("shout-boost-invite-fallback") !== null).toBe(isTold)
})

test("without a share sheet the poster is copied", async () => {
  // Replaces the device from `beforeEach`, and has to do so before the sheet is rendered.
  device = fakePosterDevice({ hasShareSheet: false })
  await open({}, { language: "en" })
  await tap("Share poster")
  expect(device.copy).toHaveBeenCalledWith(CAPTURED_PNG)
  expect(screen.getByText("Poster copied · paste it into your chat app")).toBeTruthy()
  expect(await reported()).toEqual(["card", "attempted poster share", "copied poster"])
})

test.each<[button: string, toast: string, spoil: () => unknown]>([
  [
    "保存海报",
    "需要相册权限才能保存 · 请在设置里开启",
    () => device.permission.mockResolvedValue({ status: "denied" }),
  ],
  ["保存海报", "海报还没生成好 · 稍后再试", () => device.save.mockRejectedValue(new Error("full"))],
  ["发到微信", "没有分享出去 · 可以先保存海报", () => device.share.mockRejectedValue(new Error("gone"))],
  ["复制链接", "没复制上 · 请手动复制链接", () => jest.mocked(setStringAsync).mockResolvedValueOnce(false)],
])("%s fails with %s", async (button, toast, spoil) => {
  await open()
  // Spoiled only after opening, so that the sheet gets ready as usual and just the tapped step
  // fails.
  spoil()
  await tap(button)
  expect(screen.getByText(toast)).toBeTruthy()
  expect(device.copy).not.toHaveBeenCalled()
  // The poster's temporary file is removed after a failure too.
  expect(device.filesLeft()).toEqual([])
})

test("a link that was not copied can be read and copied by hand, until it is copied", async () => {
  await open()
  // Only the first copy fails; the second succeeds and takes the written link away again.
  jest.mocked(setStringAsync).mockResolvedValueOnce(false)
  await tap("复制链接")
  expect(screen.getByText(/^\S+shout\/3f2a9c1e-77\?invite=LIN2026$/)).toBeTruthy()
  await tap("复制链接")
  expect(screen.queryByText(/invite=/)).toBeNull()
})

test("closed during a save, it says nothing, leaves no file and records only the attempt", async () => {
  // Keeps the save unfinished until `finish` is called, which happens after the sheet was closed.
  // The file has to exist until then and be gone afterwards.
  let finish = () => {}
  device.save.mockReturnValue(new Promise((resolve) => (finish = resolve)))
  await open()
  await tap("保存海报")
  expect(device.filesLeft()).toHaveLength(1)
  fireEvent.press(screen.getByRole("button", { name: "关闭" }))
  finish()
  await pass(0)
  expect(screen.queryByText(/海报/)).toBeNull()
  expect(device.filesLeft()).toEqual([])
  expect(await reported()).toEqual(["card", "attempted poster save"])
})
