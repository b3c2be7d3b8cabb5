/*
 * Checks the mutual aid desk where answers are lost, late or refused, and where members change on
 * one device. The fake service answers the list and the writes, and the tests read the outcome
 * from the screen. Drafts outlive a rendered screen, so tests sign in under names of their own, or
 * use up what they wrote.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { heldAnswer, inTurn, lostConnection, signInAs, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { GalaMutualAid } from "./GalaMutualAid"

const POST = "POST /api/shouts"
const LIST = "GET /api/shouts"
const desk = <GalaMutualAid authed />

/**
 * getByRole throws when two buttons share the name, so a press also proves that there is just one.
 */
const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }))
const field = () => screen.getByLabelText("求拼车要说的那一句")

/**
 * The field exists only while a template is chosen. The same button closes it again, so this must
 * start from a closed form.
 */
function write(text: string): void {
  press("写一条求拼车")
  fireEvent.changeText(field(), text)
}

// The list is empty, so a search for the lost request finds nothing and the failure stands. Each
// case has its own member, as the text that stays would otherwise leave the form open for the next
// case.
test.each([
  ["offline", lostConnection, "没发出去 · 网络没接上，你写的还在"],
  ["busy", status(429), "你还有没收尾的互助 · 先处理那些再发新的"],
  ["broken", status(503), "我们这边出了点问题，稍后重试"],
])("a request that fails (%s) says why and stays in its field", async (as, answer, words) => {
  await renderScreen(desk, { as, answers: { [POST]: answer, [LIST]: { items: [] } } })
  write("南站出发")
  press("发出需求")
  await screen.findByText(words)
  expect(field()).toHaveDisplayValue("南站出发")
})

test("what is typed during a post stays, and the posted case outlives a list that lacks it", async () => {
  const posting = heldAnswer()
  await renderScreen(desk, { answers: { [POST]: posting, [LIST]: { items: [{ id: "b", body: "借把伞" }] } } })
  write("南站出发")
  press("发出需求")
  fireEvent.changeText(field(), "回程也拼")
  await pass(100)
  posting.release({ id: "a" })
  await screen.findByText("已发出 · 等同学接住")
  expect(field()).toHaveDisplayValue("回程也拼")

  // Nobody knows yet what the others need.
  expect(screen.queryByText(/现在可以接住/)).toBeNull()
  // The list answers with case b alone. Case a is the member's own, so the read keeps it in front
  // of b.
  press("刷新")
  await screen.findByText("借把伞")
  expect(screen.getByText("南站出发")).toBeOnTheScreen()
})

test("a request and a promise of help count where their answers alone were lost", async () => {
  // The body carries the template's prefix, as the composer sends it. Without that, the search for
  // the lost request would not match.
  const own = { id: "a", body: "拼车：南站出发", status: "open", mine: true }
  const others = { id: "b", body: "借把伞", status: "open" }
  const taken = { ...others, status: "claimed", viewerRole: "claimer", dmId: "dm-1" }
  const onOpenDm = jest.fn()
  // The three lists are used up in order: the first lets the lost post be found, the second
  // answers the refresh, and the third shows the claim as taken, with the thread to open.
  await renderScreen(<GalaMutualAid authed onOpenDm={onOpenDm} />, {
    as: "helper",
    answers: {
      [POST]: lostConnection,
      "POST /api/shouts/b/claim": lostConnection,
      [LIST]: inTurn({ items: [own, others] }, { items: [own, others] }, { items: [own, taken] }),
    },
  })
  write("南站出发")
  press("发出需求")
  await screen.findByText("已发出 · 等同学接住")
  press("刷新")
  await screen.findByText("借把伞")
  press("接住并私聊")
  await pass(100)
  expect(onOpenDm).toHaveBeenCalledWith({ id: "dm-1", meetupId: "" })
})

test("a request that never arrived isn't taken for the same one for another time", async () => {
  const earlier = { id: "a", body: "拼车：南站出发", whenText: "周五", status: "open", mine: true }
  await renderScreen(desk, { as: "late", answers: { [POST]: lostConnection, [LIST]: { items: [earlier] } } })
  write("南站出发")
  // The body equals that of the earlier case, so the time alone, Saturday against Friday, tells
  // them apart.
  fireEvent.changeText(screen.getByLabelText("求拼车的时间，可以不填"), "周六")
  press("发出需求")
  await screen.findByText("没发出去 · 网络没接上，你写的还在")
})

test("a list that was read before a withdrawal does not bring the case back", async () => {
  // No status is given, so it falls back to open, and an open case of one's own can be withdrawn.
  const list = { items: [{ id: "a", body: "拼车：南站出发", mine: true, viewerRole: "author" }] }
  const late = heldAnswer()
  await renderScreen(desk, { answers: { [LIST]: inTurn(list, late), "DELETE /api/shouts/a": { ok: true } } })
  press("打开互助台")
  await screen.findByText("南站出发")
  press("刷新")
  press("撤回")
  await pass(100)
  // This read began before the withdrawal and still lists the case.
  late.release(list)
  await pass(100)
  expect(screen.queryByText("南站出发")).toBeNull()
})

test("after a lost session the text waits for the same member, also past another's visit", async () => {
  await renderScreen(desk, { as: "zhou", answers: { [POST]: status(401) } })
  write("南站出发")
  press("发出需求")
  await pass(100)

  for (const other of ["xu", "chen"]) {
    await act(() => signInAs(other))
    await pass(100)
    // The others start with no template chosen, so the form has to be opened to see that it is
    // empty.
    press("写一条求拼车")
    expect(field()).toHaveDisplayValue("")
  }
  await act(() => signInAs("zhou"))
  await pass(100)
  // No press is needed first: the chosen template came back with the text, and a press would close
  // the form.
  expect(field()).toHaveDisplayValue("南站出发")
})

test("a visitor's text is there after sign-in, and gone for the next visitor", async () => {
  const forVisitor = <GalaMutualAid authed={false} />
  await renderScreen(forVisitor, { as: null })
  write("南站出发")

  await renderScreen(desk, { as: "newcomer" })
  // The visitor's draft has passed to the member with its template, so the form is already open.
  expect(field()).toHaveDisplayValue("南站出发")
  await renderScreen(forVisitor, { as: null })
  press("写一条求拼车")
  expect(field()).toHaveDisplayValue("")
})
