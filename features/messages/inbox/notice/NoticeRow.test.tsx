/*
 * Renders NoticeRow with parsed notices and checks what a member sees and where each press leads.
 * The helpers open, buttons and press carry most tests: render one notice, list its button names,
 * press one by name. The tables cover destinations, adoption answers and report targets; the
 * single tests cover the two-step person buttons, the English texts and the unread count of the
 * tab bar. Requests go to a fake service, so each answer is set by the test itself.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import * as v from "valibot"
import { InboxNoticeSchema } from "@/core/queries/inbox"
import { questionAbout } from "@/shell/handOffs"
import { TabBar } from "@/shell/TabBar"
import { type Answer, fakeService, heldAnswer, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { NoticeRow } from "./NoticeRow"

/**
 * Parses the fields through the real schema, so a row may leave out what the schema fills in. The
 * fields are spread last and can replace the default id and title. The returned onReadOne mock
 * shows whether the notice was marked as read.
 */
async function open(fields: object, language: "zh" | "en" = "zh") {
  const item = v.parse(InboxNoticeSchema, { id: "n", title: "标题", ...fields })
  const onReadOne = jest.fn()
  const row = <NoticeRow item={item} userKind="scout" onDrawn={() => () => {}} onReadOne={onReadOne} />
  return { ...(await renderScreen(row, { language })), onReadOne }
}

/**
 * Names in the order of the rendered tree; the tests compare whole lists, so a moved or extra
 * button fails them.
 */
const buttons = () =>
  screen.queryAllByRole("button").map(({ props }) => props["aria-label"] ?? props.accessibilityLabel)

async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }))
  await pass(10)
}

const DM = "进私聊 →"
const VIEW = "查看 →"
/**
 * Ends in the default title from open, because the mark-as-read label includes the title.
 */
const MARK_READ = "确认已读：标题"
const ANSWER = { dmId: "d", sourceId: "s", fromUserId: "xu" }
/**
 * Both the kind and introId are needed for offerOf to yield an intro; either alone would give
 * another form.
 */
const INTRO = { kind: "intro_request", payload: { introId: "i", fromUserId: "xu", peerId: "han" } }

// With a relayCaseId the notice leads to its thread although a peerId is there. An href that would
// leave the app counts as absent: with a seed the chat opens instead, without one only marking as
// read remains. The kind "constructor" must find no inherited entry in a lookup, and an object as
// href or a number as dmId must count as absent too.
test.each([
  ["meetup_accept", { convId: "c", dmId: "d", seed: "问" }, [DM], "/dm/c"],
  ["meetup_receipt", { dmId: "d", relayCaseId: "m", peerId: "xu" }, [DM], "/dm/d?relayCaseId=m"],
  ["bounty_response", ANSWER, ["采纳 · 给 TA ☕️ →", DM], "/dm/d"],
  ["bounty_response", { dmId: "d", sourceId: "s" }, [DM], "/dm/d"],
  ["bottle_reply", { dmId: "d", bottleId: "b" }, ["这封回信很好 · 记一笔 →", DM], "/dm/d"],
  ["referral_new", { href: "/referrals" }, ["看内推 →"], "/referrals"],
  ["memo_remind", { seed: "问" }, [VIEW], "/chat?seed=问&autoSend=1"],
  ["memo_remind", { seed: "问", href: "/channel?seg=idea" }, [VIEW], "/channel?seg=idea&seed=问&autoSend=1"],
  ["memo_remind", { seed: "问", href: "//evil.example" }, [VIEW], "/chat?seed=问&autoSend=1"],
  ["weekly_recap", null, [VIEW], "/chat?seed=帮我看看这周圈子里有哪些我可能错过的人&autoSend=1"],
  ["idea_response", { sourceId: "s", fromUserId: "xu" }, [MARK_READ], "/"],
  ["idea", { href: "/\t/evil.example" }, [MARK_READ], "/"],
  ["idea", { href: "https://evil.example" }, [MARK_READ], "/"],
  ["idea", { href: "/\\evil.example" }, [MARK_READ], "/"],
  ["idea", { href: "javascript:alert(1)" }, [MARK_READ], "/"],
  ["constructor", { href: { pathname: "/channel" }, dmId: 7 }, [MARK_READ], "/"],
])(
  "%s with %j has the buttons %j, of which the last reads it and leads to %s",
  async (kind, payload, labels, address) => {
    const app = await open({ kind, payload })
    expect(buttons()).toEqual(labels)
    // The last button is the one that leads on; an adoption button stands before it.
    await press(labels.at(-1) ?? "")
    // The requestId is cut off because the rows do not state one.
    expect(app.address().replace(/&requestId=.*/, "")).toBe(address)
    expect(app.onReadOne.mock.calls).toEqual([["n"]])
  },
)

// The peerId makes this a person offer, so the adoption button that the same answer would
// otherwise bring is gone. The item stays unread as a prop throughout, so a single onReadOne call
// proves that the profile press does not report it again.
test("a notice about a person shows the ways to them in a second step", async () => {
  const app = await open({ kind: "idea_response", payload: { ...ANSWER, peerId: "han" } })
  expect(buttons()).toEqual(["看 TA ↓"])
  await press("看 TA ↓")
  expect(buttons()).toEqual(["看 TA 的画像 →", "让漾帮我写开场白 →"])
  await press("看 TA 的画像 →")
  expect(app.address()).toBe("/profile/han")
  expect(app.onReadOne).toHaveBeenCalledTimes(1)
})

// With a seed and no page of its own the notice points to the chat, and offerOf then builds a
// question with the person's id and the opener card. Taking it from questionAbout shows what was
// handed over.
test("what the captain is asked about a person names them, and promises an opener", async () => {
  await open({ kind: "touch", payload: { peerId: "han", seed: "帮我回韩牧" } })
  await press("看 TA ↓")
  await press("让漾帮我写开场白 →")
  expect(questionAbout.take()).toMatchObject({ personId: "han", card: "opener" })
})

// A coffee count of 5 shows three cups, and -1 gives the wording without cups. A refusal with a
// msg shows that msg in place of the general failure text, and neither failure marks the notice as
// read.
test.each<[Answer, string, boolean]>([
  [{ ok: true, coffee: 5 }, "已采纳 · ☕☕☕ 记进 TA 的档案", true],
  [{ ok: true, coffee: -1 }, "已记一笔 · 进了 TA 的档案", true],
  [{ ok: false }, "采纳失败 · 稍后再试", false],
  [status(409, { msg: "已经采纳过了" }), "已经采纳过了", false],
])("adopting, answered %j, says %s", async (answer, toast, isAdopted) => {
  const { onReadOne } = await open({ kind: "bounty_response", payload: ANSWER })
  // Holding the answer keeps the request under way, so the button can be pressed again while it
  // says 采纳中….
  const held = heldAnswer()
  fakeService.answer({ "POST /api/bounty/s/adopt": held })
  await press("采纳 · 给 TA ☕️ →")
  await press("采纳中…")
  held.release(answer)
  await screen.findByText(toast)
  await pass(10)
  // One body for two presses: the second press must not send another request.
  expect(fakeService.bodies("POST /api/bounty/s/adopt")).toEqual([{ actorId: "xu" }])
  expect(!!screen.queryByText("✓ 已采纳")).toBe(isAdopted)
  expect(onReadOne).toHaveBeenCalledTimes(Number(isAdopted))
})

// A target needs viewerIsAuthor to be exactly false, so the fourth row, which leaves it out, has
// no report button. The bottle row has none because its type is not among the reportable ones.
test.each([
  [INTRO, "inbox-intro-i"],
  [{ ugcTargetType: "deed_thanks", ugcTargetId: "t", viewerIsAuthor: false }, "inbox-deed_thanks-t"],
  [{ kind: "secretary_invite", payload: { proposalId: "p" } }, "inbox-secretary-p"],
  [{ ugcTargetType: "deed_thanks", ugcTargetId: "t" }, undefined],
  [{ ugcTargetType: "bottle", ugcTargetId: "t", viewerIsAuthor: false }, undefined],
])("%j can be reported as %s", async (fields, prefix) => {
  await open(fields)
  const ids = screen.queryAllByTestId(/-report$/).map(({ props }) => props.testID)
  expect(ids).toEqual(prefix ? [`${prefix}-report`] : [])
})

// An unknown kind gets the general title, and one Chinese character is enough to replace a service
// body as a whole. An English body stays as it is, and an intro keeps its original title and body
// beside the English heading.
test("in English the kind gives the title, and only the service's own Chinese is replaced, no member's letter", async () => {
  await open({ kind: "unheard_of", body: "See 你 there" }, "en")
  screen.getByText("You have a new update. Open it for details.")
  expect(buttons()).toEqual(["Mark as read: Activity update"])

  await open({ kind: "capsule", body: "From last year" }, "en")
  screen.getByText("Time capsule delivered")
  screen.getByText("From last year")

  await open({ ...INTRO, title: "许念安 想请你引荐 韩牧", body: "我在拍早市，想请教他" }, "en")
  for (const text of ["Introduction relay request", "许念安 想请你引荐 韩牧", "我在拍早市，想请教他"])
    screen.getByText(text)
})

test("a reported notice leaves the tab's count, since nobody can mark it as read any more", async () => {
  // The same item goes to the row and into the inbox answer that the tab bar counts. An intro is
  // used because it has a report target, and onReadOne does nothing here, so the count can fall
  // only through the report.
  const item = v.parse(InboxNoticeSchema, { id: "n", title: "标题", ...INTRO })
  await renderScreen(
    <>
      <NoticeRow item={item} userKind="scout" onDrawn={() => () => {}} onReadOne={() => {}} />
      <TabBar selected="inbox" onTouch={() => {}} onSelect={() => {}} />
    </>,
    { answers: { "GET /api/inbox": { sys: [item] }, "*": { ok: true } } },
  )
  await pass(10)
  expect(screen.getByLabelText("1 条未读")).toBeOnTheScreen()
  await press("举报这条内容")
  fireEvent.press(screen.getByText("确认举报"))
  await pass(10)
  expect(screen.queryByLabelText("1 条未读")).toBeNull()
})
