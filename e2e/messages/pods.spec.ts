/*
 * Tests group rooms and matches, where it matters who can see whom and whether lost answers do
 * harm. Some data is written straight to the service in a member's name, and the rest happens in
 * the members' own browsers. Faults either refuse a call, hold its answer back or lose the answer
 * after the call took effect. The pages must then neither promise a secrecy that is gone nor show
 * a message twice.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import type { ServiceControls } from "../support/controls"

const HAN = "u-han-mu-yang"
const ROOM = "/api/pod/early-risers"
const SPOKEN = { spokenNames: /举报并屏蔽|^进入/ }

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name })
const messages = (page: Page) => page.getByTestId("pod-messages")

async function say(page: Page, text: string): Promise<void> {
  await page.getByRole("textbox").fill(text)
  await page.getByRole("textbox").press("Enter")
}

/**
 * Calls the service as the given member, past the page, and returns the parsed answer. The status
 * isn't looked at, so a refusal shows up later, as missing data.
 */
async function write(service: ServiceControls, memberId: string, method: string, path: string, body: object) {
  const headers = { Authorization: `Bearer ${(await service.token(memberId)).token}` }
  return (await fetch(service.url + path, { method, headers, body: JSON.stringify(body) })).json()
}

test("a recruit is caught twice, the three talk, and a fourth stays outside", async ({
  openApp,
  service,
}) => {
  // The one who calls counts as a member: with a limit of 3, the first to join makes it 2/3 and
  // the second fills it.
  const { podId } = await write(service, LIN, "POST", "/api/shouts", {
    type: "find",
    body: "周日排三首歌",
    whenText: "周日下午",
    venueId: "zur-arts-rehearsal",
    groupMode: true,
    sceneKey: "music",
    groupTitle: "周日小乐队",
    minMembers: 2,
    maxMembers: 3,
  })
  // Returns the page once the group is confirmed, so the next member joins a group whose number is
  // settled.
  async function join(memberId: string) {
    const page = await openApp({ as: memberId, path: "channel?seg=shouts" })
    await button(page, "接住并进私聊群 →").click()
    await expect(page.getByText("私聊群已建立 · 先确认玩法和最终人数吧")).toBeVisible()
    return page
  }
  const xu = await join(XU)
  await expect(xu.getByText("私聊群 · 2/3 人 · 招募中")).toBeVisible()
  await expect(xu.getByText(/^⏱ 周日下午（\d+月\d+日发布）$/)).toBeVisible()
  const han = await join(HAN)
  await expect(han.getByText("私聊群 · 3/3 人 · 已满员")).toBeVisible()

  // The message is stored but its answer is lost. Whatever the page does to make up for it, the
  // message must appear once, for the others as well as for the sender.
  await service.fail({ method: "POST", path: `/api/pod/${podId}/messages`, drop: "after" })
  await say(xu, "我带口琴")
  await expect(xu.getByRole("textbox")).toHaveValue("")
  await say(han, "我来唱")
  await expect(han.getByRole("textbox")).toHaveValue("")

  // Opened after both messages were sent, so the row starts with 2 unread ones, one from each of
  // the others.
  const lin = await openApp({ as: LIN, path: "inbox?tab=pod" })
  const row = button(lin, "进入周日小乐队")
  await expect(row.getByText("2", { exact: true })).toBeVisible()
  await expectAccessible(lin, "groups", SPOKEN)
  await row.click()
  await expect(messages(lin).getByText("我带口琴")).toHaveCount(1)
  await expect(messages(lin).getByText("许念安 · zu")).toBeVisible()
  await say(lin, "三点见")
  await expectAccessible(lin, "a group", SPOKEN)
  await button(lin, "返回").click()
  await expect(row).toBeVisible()
  // Being in the room has cleared the count, and her own message adds nothing to it.
  await expect(row.getByText("2", { exact: true })).toHaveCount(0)

  const stranger = await openApp({ as: "u-zhou-yu", path: `pod/${podId}` })
  await expect(stranger.getByTestId("pod-load-failed")).toBeVisible()
  // Neither the messages nor the note for an empty room may show: even the latter would tell an
  // outsider something about the group.
  await expect(stranger.getByText(/我带口琴|还没人说话/)).toHaveCount(0)
  await button(stranger, "返回").click()
  await expect(stranger).toHaveURL(/inbox\?tab=pod/)

  // No reload here, so the message may take a while to arrive; the longer limit allows for that.
  await expect(messages(xu).getByText("三点见")).toBeVisible({ timeout: 12_000 })
  await expect(messages(xu).getByText("我带口琴")).toHaveCount(1)
})

test("a code room promises anonymity only by its record, until the member reveals", async ({
  openApp,
  service,
}) => {
  await service.reset("pods")
  // Without its record the page can't know whether the member is still hidden, so neither the
  // promise nor the field for writing under a code may show.
  await service.fail({ path: ROOM, status: 404, times: 2 })
  const lin = await openApp({ as: LIN, path: "pod/early-risers" })
  await expect(lin.getByTestId("pod-load-failed")).toBeVisible()
  await expect(lin.getByText(/你还潜着|亮身份 →/)).toHaveCount(0)
  await expect(lin.getByPlaceholder(/代号/)).toHaveCount(0)

  await button(lin, "重试").click()
  await expect(lin.getByPlaceholder("潜水发言 · 署名仍是你的代号…")).toBeVisible()
  await expect(lin.getByText("2 人同款")).toHaveCount(4)
  await expectAccessible(lin, "a code room", SPOKEN)

  async function reveal() {
    await button(lin, "向这个舱亮身份 →").click()
    await lin.getByRole("dialog").getByRole("button", { name: "亮身份" }).click()
  }
  // Refused in the body despite the successful status. The member stays hidden, so the offer to
  // reveal has to remain for the second try.
  await service.fail({ path: `${ROOM}/reveal`, status: 200, body: { ok: false } })
  await reveal()
  await expect(lin.getByText("暂时亮不出来 · 稍后再试")).toBeVisible()
  await reveal()
  await expect(lin.getByText("你已向全舱亮身份 · 已亮的同伴也对你显真身")).toBeVisible()
  await expect(lin.getByPlaceholder("在舱里说点什么…")).toBeVisible()

  // Seen from another member's side: the name is there and leads to the profile, so the reveal
  // reached the room and not just the page of the one who did it.
  const song = await openApp({ as: "u-song-zhi-yao", path: "pod/early-risers" })
  await button(song, /林舟/).click()
  await expect(song).toHaveURL(new RegExp(`/profile/${LIN}`))
})

test("one reveals, the other passes and then reveals, and both reach one thread", async ({
  openApp,
  service,
}) => {
  // Sets the tag before the list of matches is opened, since the match between the two has to
  // exist by then.
  await write(service, XU, "PATCH", "/api/me", { tags: ["早起"] })
  const lin = await openApp({ as: LIN, path: "inbox?tab=match" })
  await button(lin, "亮个身份 →").click()
  await expect(lin.getByText("已亮身份 · 等对方也亮")).toBeVisible()
  await expect(lin.getByText("你已亮 · 等对方")).toBeVisible()

  const xu = await openApp({ as: XU, path: "inbox?tab=match" })
  await expect(xu.getByText("对方已亮 · 等你")).toBeVisible()
  await expectAccessible(xu, "matches")
  await service.untilListening(XU)
  // Applies to this member's calls alone and holds the answer back until the faults are ended.
  // That leaves time to see the skip shown in advance, and then taken back when the empty answer
  // turns out to be a failure.
  await service.fail({ path: "/api/match/*", memberId: XU, status: 200, body: {}, isHeld: true })
  await button(xu, "跳过").click()
  await expect(xu.getByText("林 · 已跳过")).toBeVisible()
  await service.endFaults()
  await expect(xu.getByText("跳过失败 · 稍后再试")).toBeVisible()
  await button(xu, "跳过").click()
  // A skip isn't final: the member can still reveal herself afterwards, which completes the pair.
  await button(xu, "亮身份 →").click()
  await expect(xu.getByText("双方都亮了 · 可以去私聊")).toBeVisible()
  await button(xu, "去私聊 →").click()
  await expect(xu).toHaveURL(/\/dm\//)

  // The other page was opened before the second reveal, so it is refreshed to offer the way to the
  // thread.
  await button(lin, /刷新/).click()
  await button(lin, "去私聊 →").click()
  await expect(lin).toHaveURL(xu.url())
})

test("a reveal whose answer was lost doesn't leave the member believing that they are hidden", async ({
  openApp,
  service,
}) => {
  await write(service, XU, "PATCH", "/api/me", { tags: ["早起"] })
  const lin = await openApp({ as: LIN, path: "inbox?tab=match" })
  // The reveal takes effect while up to nine answers are lost, so repeating the call doesn't help.
  // The page has to show the member as revealed even without a confirmation, because the other
  // side can already see it.
  await service.fail({ method: "POST", path: "/api/match/*", drop: "after", times: 9 })
  await button(lin, "亮个身份 →").click()
  await expect(lin.getByText("你已亮 · 等对方")).toBeVisible()
})
