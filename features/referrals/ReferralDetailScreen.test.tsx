/*
 * Drives the page of a single referral through a faked service: what it offers when the post can't
 * be read, how an edit is saved, how a post is closed and listed again, and how its pictures are
 * paged. The tests open the page with `openPost`, tap with `press`, and read the outcome from the
 * screen, the request bodies or the address.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { type Answer, type Answers, fakeService, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { ReferralDetailScreen } from "./ReferralDetailScreen"

const PATCH = "PATCH /api/referrals"
const GONE = "这条内推已下架或暂不可见"
const referral = {
  id: "a",
  kind: "offer",
  company: "远帆",
  status: "open",
  isMine: true,
  imageUrls: ["/1.png", "/2.png"],
}

/**
 * `item` answers the read of the post; `answers` is spread last, so a test can add to the defaults
 * or replace them.
 */
async function openPost(item: Answer, answers: Answers = {}) {
  const app = await renderScreen(<ReferralDetailScreen id="a" />, {
    answers: {
      "GET /api/channel/pulse": {},
      "GET /api/me": {},
      "GET /api/me/invite-code": { code: "ABC123", ownerId: "lin" },
      "GET /api/referrals": item,
      ...answers,
    },
  })
  // Long enough for a failing read to be given up, which the cases with a lost connection rely on.
  await pass(10_000)
  return app
}

/** Sooner, no second tap is taken for a meant one. */
const READ_MS = 1_000

async function press(name: string, waitMs = 50) {
  // A control is looked up by its label, then by its text; with neither, `getByText` fails the
  // test.
  fireEvent.press(screen.queryByLabelText(name) ?? screen.getByText(name))
  await pass(waitMs)
}

test.each([
  ["no post in the answer", {}, false],
  ["a refusal", status(404, {}), false],
  ["a failing service", status(503, {}), true],
  ["a lost connection", lostConnection, true],
])("after %s, a reload is offered only where it can help", async (_cause, answer, canReload) => {
  await openPost(answer)
  expect(screen.getByText(canReload ? /它可能还在/ : GONE)).toBeOnTheScreen()
  expect(screen.queryByText("重新加载") !== null).toBe(canReload)
})

test("an edit outlasts a failed refresh and a refused save, and shows although it can't be read back", async () => {
  const ITEM = "GET /api/referrals"
  // The first read brings the post and the next is lost; the first save is refused and the second
  // taken.
  const app = await openPost(inTurn({ referral }, lostConnection), {
    [PATCH]: inTurn(status(403, {}), () => {
      // From the accepted save on, reads fail, so the new name on the page has to come from the
      // edit itself.
      fakeService.answer({ [ITEM]: lostConnection })
      return { ok: true }
    }),
  })
  await press("编辑发布")
  fireEvent.changeText(screen.getByLabelText("公司"), " 远帆科技 ")
  // Forces another read while the form is open; its failure mustn't close the form or reset what
  // was typed.
  act(() => void app.queryClient.invalidateQueries({ queryKey: ["referrals"] }))
  await pass(10_000)
  // The note has been changed on another device meanwhile.
  fakeService.answer({ [ITEM]: { referral: { ...referral, note: "算法岗" } } })
  await press("保存修改")
  expect(screen.getAllByText("当前账号无权修改这条内推")).toHaveLength(2)

  await press("移除全部已有图片（2）")
  await press("保存修改", 10_000)
  const words = { id: "a", company: "远帆科技", note: "算法岗" }
  // The company goes out trimmed, and the untouched note as the service now has it, though the
  // post had none when the form opened. `images` is missing from the first body and becomes an
  // empty list once the pictures are removed.
  expect(fakeService.bodies(PATCH)).toEqual([words, { ...words, images: [] }])
  expect(screen.getByRole("heading", { name: "远帆科技" })).toBeOnTheScreen()
  expect(screen.queryByText(/点图查看|保存修改/)).toBeNull()
})

test("an edit that takes the post out of the directory says so, and leads to the board", async () => {
  // In a save's answer, `publiclyListed: false` without `ownerOnly` is taken to mean that only the
  // owner can open the post.
  const app = await openPost({ referral }, { [PATCH]: { ok: true, publiclyListed: false } })
  await press("编辑发布")
  await press("保存修改", 200)
  expect(screen.getByText("已更新并转为仅自己可见 · 公司不在公开目录")).toBeOnTheScreen()
  expect(app.address()).toBe("/referrals")
})

test("an edit that leaves the post open to others stays on its page", async () => {
  await openPost({ referral }, { [PATCH]: { ok: true, publiclyListed: false, ownerOnly: false } })
  await press("编辑发布")
  await press("保存修改", 200)
  expect(screen.getByText("内推信息已更新")).toBeOnTheScreen()
  expect(screen.getByText("编辑发布")).toBeOnTheScreen()
})

test("a closed post opens as closed, and changes only once the service has agreed", async () => {
  // `ok: false` arrives as an ordinary answer and still has to count as a failure.
  await openPost(
    { referral: { ...referral, status: "closed" } },
    { "POST /api/referrals/status": inTurn({ ok: false }, { ok: true }) },
  )
  await press("重新挂出", READ_MS)
  await press("再点一次确认重新挂出")
  expect(screen.getByText("重新挂出没成功 · 请稍后再试")).toBeOnTheScreen()
  expect(screen.queryByText(/复制链接|编辑发布/)).toBeNull()
  await press("重新挂出", READ_MS)
  await press("再点一次确认重新挂出")
  expect(screen.getByText("已发布 · 其他校友可见")).toBeOnTheScreen()
})

test("a post outside the directory doesn't claim to be on the wall, and still offers its link", async () => {
  // On the post itself a missing `ownerOnly` leaves the link open to others.
  await openPost({ referral: { ...referral, publiclyListed: false } })
  expect(screen.getByText(/拿到链接的校友可见$/)).toBeOnTheScreen()
  expect(screen.getByText("复制链接")).toBeOnTheScreen()
})

test("a post that only its owner can open says so, and offers nothing to pass on", async () => {
  await openPost({ referral: { ...referral, ownerOnly: true } })
  expect(screen.getByText("仅自己可见 · 公司不在公开目录")).toBeOnTheScreen()
  expect(screen.queryByText(/其他校友可见|复制链接|生成分享图/)).toBeNull()
})

test("an own request neither claims to be seen by others nor offers a link for them", async () => {
  await openPost(
    { referral: { ...referral, kind: "seek" } },
    { "POST /api/referrals/status": { ok: true, status: "closed" } },
  )
  expect(screen.getByText(/^仅你能看到这条记录/)).toBeOnTheScreen()
  expect(screen.queryByText(/其他校友|复制链接|分享给同学|招满/)).toBeNull()
  await press("不求了 · 结束这条求推", READ_MS)
  await press("再点一次确认结束")
  expect(screen.getByText(/^求推已结束 · 不再计入匿名人数 · /)).toBeOnTheScreen()
  expect(screen.getByText("重新求推")).toBeOnTheScreen()
  // A request has words of its own; those for an offer's listing mustn't slip in.
  expect(screen.queryByText(/下架|挂出|招满/)).toBeNull()
})

test("the viewer opens at the tapped picture and stops at both ends", async () => {
  await openPost({ referral })
  await press("查看第 2 张内推图片")
  expect(screen.getByLabelText("查看下一张")).toBeDisabled()
  await press("查看上一张")
  expect(screen.getByText("1 / 2")).toBeOnTheScreen()
  expect(screen.getByLabelText("查看上一张")).toBeDisabled()
})
