/*
 * Opens the share page with a post, another member's invite code and a summary that is refused,
 * and checks that a poster still comes out of it. Further cases cover posts without a poster and
 * the address a signed-out visitor returns to.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import { fakeService, status } from "@/testing/fakeService"
import { fakePosterDevice, settlePosterPictures } from "@/testing/posterDevice"
import { renderScreen } from "@/testing/renderScreen"
import { ReferralShareScreen } from "./ReferralShareScreen"

const SUMMARY = "POST /api/referrals/material-summary"
const POST = { id: "r-1", kind: "offer", company: "某科技", note: "算法实习", isMine: true }

const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }))

/** The invite code that comes back is another member's. */
const open = (fields: object) =>
  renderScreen(<ReferralShareScreen id="r-1" />, {
    answers: {
      "GET /api/referrals": { referral: { ...POST, ...fields } },
      "GET /api/me/invite-code": { code: "THEIRS", ownerId: "somebody-else" },
      "GET /api/me": {},
      "GET /api/channel/pulse": {},
      [SUMMARY]: status(422, {}),
    },
  })

test("without summary, own code or share sheet, the poster is still saved and its bare link copied", async () => {
  // With no share sheet, sharing falls back to copying the link.
  const device = fakePosterDevice({ hasShareSheet: false })
  const warn = jest.spyOn(console, "warn").mockImplementation(() => {})
  await open({ imageUrl: "https://a.example/sheet.png" })
  await screen.findByText(/^专属邀请码这次没能确认/)
  settlePosterPictures()

  press("分享内推海报")
  await screen.findByText("系统分享不可用 · 内推链接已复制")
  // The pattern ends at the id, as a code owned by somebody else mustn't be attached.
  expect(setStringAsync).toHaveBeenLastCalledWith(expect.stringMatching(/\/api\/s\/referral\/r-1$/))
  press("保存内推分享图")
  await screen.findByText("内推分享图已保存到相册 ✓")
  expect(device.capture).toHaveBeenLastCalledWith({ width: 1560, height: 2340 })
  // One request for the whole visit: neither the 422 nor the two taps make it ask again.
  expect(fakeService.bodies(SUMMARY)).toEqual([{ id: "r-1" }])
  warn.mockRestore()
})

test.each([{ kind: "seek" }, { status: "closed" }, { ownerOnly: true }])(
  "what others can't open has no poster: %j",
  async (fields) => {
    // The fields override those of `POST`, so each case has a single thing that rules the poster
    // out.
    await open(fields)
    await screen.findByText("这条内推已下架、不可见，或不支持生成分享图")
    expect(screen.queryByText("重新加载")).toBeNull()
  },
)

test.each([
  ["r-1", "/referrals/r-1"],
  ["a/b", "/referrals"],
])("a visitor with the id %s returns from sign-in to %s", async (id, returnTo) => {
  const app = await renderScreen(<ReferralShareScreen id={id} />, { as: null })
  // The address is decoded first, so that `returnTo` can be compared as a plain path.
  await waitFor(() => expect(decodeURIComponent(app.address())).toBe(`/sign-in?returnTo=${returnTo}`))
})
