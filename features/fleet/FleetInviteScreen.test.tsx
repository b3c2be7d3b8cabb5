/*
 * Runs the invitation screen against a fake service and a fake poster device, covering the retries
 * and the ways that saving, copying and sharing can fail. Poster pictures stay unsettled until a
 * test settles them, so that step comes before any use of the poster.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import { flushTrack } from "@/core/telemetry/track"
import { INVITE_BASE } from "@/shell/links/shareLinks"
import { type Answers, fakeService, inTurn, status } from "@/testing/fakeService"
import { fakePosterDevice, settlePosterPictures } from "@/testing/posterDevice"
import { pass, renderScreen } from "@/testing/renderScreen"
import { FleetInviteScreen } from "./FleetInviteScreen"
import { SAVED_DRAFT } from "./parts/testRecords"

/**
 * The plus sign is there to test encoding: in a link it must become `%2B`, since a bare plus in a
 * query is commonly read as a space.
 */
const OWN_CODE = { code: "LIN+1", ownerId: "lin" }

/**
 * The caller's answers are spread last and replace the defaults by route. The cohorts fail by
 * default, so the tests run without class figures.
 */
async function openInvitation(answers: Answers = {}) {
  await renderScreen(<FleetInviteScreen />, {
    answers: {
      "GET /api/fleet": { application: SAVED_DRAFT },
      "GET /api/cohorts": status(404),
      "GET /api/me": { name: "林舟" },
      "GET /api/me/invite-code": OWN_CODE,
      ...answers,
    },
  })
  await pass(100)
}

async function tap(label: string) {
  fireEvent.press(screen.getByLabelText(label))
  await pass(100)
}

test("an empty invite code and a missing background each have their retry; missing figures stop nothing", async () => {
  const device = fakePosterDevice()
  // The first read gives an empty code, which must count as a failure; the retry gets the usable
  // one.
  await openInvitation({ "GET /api/me/invite-code": inTurn({ ...OWN_CODE, code: "" }, OWN_CODE) })
  expect(screen.getByText("班级邀请暂时没有生成")).toBeOnTheScreen()
  await tap("重新读取")
  expect(screen.getByText(/这次没有读到同届聚合/)).toBeOnTheScreen()

  // A background that fails to load blocks saving until it is loaded again and settles well.
  settlePosterPictures("error")
  expect(screen.getByLabelText("保存班级邀请海报")).toBeDisabled()
  await tap("重新装载")
  settlePosterPictures()
  await tap("保存班级邀请海报")
  expect(device.capture).toHaveBeenLastCalledWith({ width: 1620, height: 2160 })
  expect(screen.getByText("班级邀请海报已存入相册")).toBeOnTheScreen()
})

test("without a share sheet the text is copied, and only what went out counts as sent", async () => {
  const device = fakePosterDevice({ hasShareSheet: false })
  await openInvitation()
  settlePosterPictures()
  // Events from opening the screen are sent and forgotten first, so the last check sees only what
  // the taps cause.
  await act(flushTrack)
  fakeService.forgetRequests()

  device.copy.mockRejectedValue(new Error("refused"))
  await tap("复制班级邀请海报")
  expect(screen.getByText("复制图片失败 · 可以先保存图片")).toBeOnTheScreen()
  // Refused just once: this share fails, and the next tap gets the mock's usual answer.
  jest.mocked(setStringAsync).mockResolvedValueOnce(false)
  await tap("分享班级邀请")
  expect(screen.getByText("没有分享出去 · 可以先保存图片")).toBeOnTheScreen()

  await tap("分享班级邀请")
  expect(screen.getByText("系统分享不可用 · 邀请文案已复制")).toBeOnTheScreen()
  expect(setStringAsync).toHaveBeenLastCalledWith(
    `同班的，上船了。\nzu大学 · MBA · P4 班\n我在 SilTPath.|漾 发起了一艘班级船，来和这届同学汇合：${INVITE_BASE}?invite=LIN%2B1`,
  )
  await act(flushTrack)
  // The failed copy and the failed share must leave no event, so one id remains.
  expect(JSON.stringify(fakeService.bodies("POST /api/track")).match(/fleet-invite-[\w-]+/g)).toEqual([
    "fleet-invite-share-link",
  ])
})
