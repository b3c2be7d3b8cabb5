/*
 * Renders the match card against a fake service and checks what a member sees and what gets sent.
 * Most cases go through a small host that keeps the card's memory above the card, so a test can
 * swap the block or unmount the card and watch which state survives. The later tests follow an
 * invitation from the press to the service's answer, and from there to the label of the button.
 */
import "@/core/plan/learnt"
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import type { ChatMatches } from "@/core/chat/messages"
import { inboxQuery } from "@/core/queries/inbox"
import { queryClient } from "@/shell/queryClient"
import { fakeService, heldAnswer, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { CardMemoryContext, createCardMemory } from "../cardMemory"
import { MatchCardImpl } from "./MatchCard"

/** A block as the service may send it: with gaps. */
const block = (items: unknown[], { weak = false } = {}) =>
  ({ demandLabel: null, weak, items }) as unknown as ChatMatches

/**
 * The scores 87 and 74 are 13 apart, which is the lead that the marks below expect.
 */
const lin = { id: "lin", name: "林舟", school: "zu", score: 87 }
const xu = { id: "xu", name: "许念安", school: "北大大学", score: 74 }

/**
 * Set whenever the host renders, so it must be on the screen before anything is redrawn.
 */
let setShown: (matches?: ChatMatches) => void

/**
 * The memory is created once per host and outlives the card, which is gone while there are no
 * matches.
 */
function Turn({ first }: { first: ChatMatches }) {
  const [memory] = useState(createCardMemory)
  const [matches, setMatches] = useState<ChatMatches | undefined>(first)
  setShown = setMatches
  return (
    <CardMemoryContext value={memory}>{matches && <MatchCardImpl matches={matches} />}</CardMemoryContext>
  )
}

const showCard = (matches: ChatMatches) => renderScreen(<Turn first={matches} />)
/** With another block, or unmounted without one. */
const redraw = (matches?: ChatMatches) => act(() => setShown(matches))

const texts = ["首荐", "✓ 认证", "领先 13 分", "并列首位", "未计分"] as const
/**
 * Gives the marks in the order of the list above, whatever their place on the screen, so expected
 * marks must follow that order too.
 */
const shown = () => texts.filter((text) => screen.queryAllByText(text).length > 0)

// A first person with 74 before a second with 87 is marked as equal, since the block's order
// stands and nobody is shown as behind. In a weak block both the top pick and the lead go.
test.each([
  ["two people", block([lin, xu]), ["首荐", "✓ 认证", "领先 13 分"]],
  ["one person", block([lin]), ["首荐", "✓ 认证"]],
  ["equals", block([lin, { ...xu, score: 87 }]), ["首荐", "✓ 认证", "并列首位"]],
  ["the first one behind", block([xu, lin]), ["首荐", "✓ 认证", "并列首位"]],
  ["nobody who fits well", block([lin, xu], { weak: true }), ["✓ 认证"]],
  ["a person without a score", block([lin, { ...xu, score: null }]), ["首荐", "✓ 认证", "未计分"]],
])("the marks of a block with %s", async (_case, matches, marks) => {
  await showCard(matches)
  expect(shown()).toEqual(marks)
})

test("one person is open at a time: the first, until the member chooses", async () => {
  const reasonOf = (who: string) => ({ reasons: [{ kind: "odd", text: `因为是${who}` }] })
  const first = { ...lin, ...reasonOf("林") }
  const second = { ...xu, ...reasonOf("许") }
  await showCard(block([first, second]))
  const open = () => screen.queryAllByText(/^因为是/).map((node) => node.props.children)
  expect(open()).toEqual(["因为是林"])

  // Nothing has been chosen so far, so the open row moves along with the first place.
  redraw(block([second, first]))
  expect(open()).toEqual(["因为是许"])

  fireEvent.press(screen.getByText("林舟"))
  expect(open()).toEqual(["因为是林"])
  // Now there is a choice, and it holds by id although a newcomer takes the first place.
  redraw(block([{ id: "new" }, second, first]))
  expect(open()).toEqual(["因为是林"])

  // A press on the open person closes them, and the first one doesn't open in their stead.
  fireEvent.press(screen.getByText("林舟"))
  expect(open()).toEqual([])
})

// The namesake comes first and has a role that the pattern would catch, so the test fails if they
// are drawn. The other suggestion has another name and stays.
test("a button's question about somebody brings no namesake of theirs", async () => {
  const matches = block([{ ...lin, id: "namesake", role: "医生" }, lin, xu])
  await renderScreen(<MatchCardImpl query="帮我了解 林舟 最近在做什么" personId="lin" matches={matches} />)
  expect(screen.getAllByText(/^林舟|^许念安|医生/).map(({ props }) => props.children)).toEqual([
    "林舟",
    "许念安",
  ])
})

// With neither reasons nor an occupation the sentence is a general one; role and company make it a
// specific one.
test("a person without reasons is spoken for by their record", async () => {
  await showCard(block([lin]))
  expect(screen.getByText("「档案和你的方向有重叠」")).toBeVisible()
  redraw(block([{ ...lin, role: "医生", company: "北岸" }]))
  expect(screen.getByText("「北岸医生，圈子里少有的视角」")).toBeVisible()
})

// The answer is held back, so that the card can be away at each moment that matters: while the
// request runs, when it is refused and when it succeeds.
test("an unmounted card keeps its open person, its send under way, its request id and its outcome", async () => {
  const matches = block([lin, xu])
  await showCard(matches)
  const answer = heldAnswer()
  fakeService.answer({ "POST /api/meetup": answer })
  async function scrollAwayAndBack(meanwhile = () => {}) {
    redraw(undefined)
    meanwhile()
    await pass(100)
    redraw(matches)
  }

  fireEvent.press(screen.getByText("许念安"))
  fireEvent.press(screen.getByText("☕ 约咖啡"))
  await scrollAwayAndBack()
  expect(screen.getByRole("button", { name: "发送中" })).toBeDisabled()

  // The refusal arrives while the card is unmounted, and yet the button must be ready for another
  // press afterwards.
  await scrollAwayAndBack(() => answer.release(status(429)))
  fireEvent.press(screen.getByText("☕ 约咖啡"))
  await pass(100)
  await scrollAwayAndBack(() => answer.release({ id: "m1" }))
  expect(screen.getByRole("button", { name: "✓ 已送达" })).toBeDisabled()
  // Exactly one further request is expected, with the same body as the first: a retry has to
  // repeat its request id as well.
  const [first, ...later] = fakeService.bodies("POST /api/meetup")
  expect(first.toUserId).toBe("xu")
  expect(later).toEqual([first])

  // The other person's button is untouched by what was sent from the same card.
  fireEvent.press(screen.getByText("林舟"))
  expect(screen.getByRole("button", { name: "☕ 约咖啡" })).toBeEnabled()
})

// The inbox later lists the invitation under the id that the service gave when it was made, now as
// accepted and with a conversation to open.
test("whoever has answered isn't invited again from the same card, which leads to what they opened", async () => {
  const memory = createCardMemory("1")
  await renderScreen(
    <CardMemoryContext value={memory}>
      <MatchCardImpl matches={block([lin])} />
    </CardMemoryContext>,
    { answers: { "POST /api/meetup": { id: "made" } } },
  )
  fireEvent.press(screen.getByText("☕ 约咖啡"))
  await pass(100)
  const outgoing = [
    { id: "made", toUserId: "lin", status: "accept", convId: "c1", createdAt: new Date().toJSON() },
  ]
  fakeService.answer({ "GET /api/inbox": { outgoing } })
  void queryClient.invalidateQueries(inboxQuery())
  await pass(100)
  expect(screen.getByRole("button", { name: "✓ 已接受" })).toBeDisabled()
  expect(screen.getByText("进私聊 →")).toBeTruthy()
})

// A question with a day and a meal makes a plan, so the row offers to write that; a question
// without one leaves the coffee button.
test.each([
  ["想明天中午跟懂法律的人吃顿饭", "约 TA"],
  ["想认识懂法律的人", "☕ 约咖啡"],
])("whom %s has found, the button invites with 「%s」", async (query, label) => {
  await renderScreen(<MatchCardImpl query={query} matches={block([lin])} />)
  expect(screen.getByText(label)).toBeTruthy()
})
