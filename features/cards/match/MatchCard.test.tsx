import { fireEvent, render, screen } from "@testing-library/react-native"
import type { ChatMatches } from "@/core/chat/messages"
import { MatchCardImpl } from "./MatchCard"

/** A block as the service may send it: with gaps. */
const block = (items: unknown[], { weak = false } = {}) =>
  ({ demandLabel: null, weak, items }) as unknown as ChatMatches

const lin = { id: "lin", name: "林舟", school: "zu", score: 87 }
const xu = { id: "xu", name: "许念安", school: "北大大学", score: 74 }

const texts = ["首荐", "✓ 认证", "领先 13 分", "并列首位", "未计分"] as const
const shown = () => texts.filter((text) => screen.queryAllByText(text).length > 0)

test.each([
  ["two people", block([lin, xu]), ["首荐", "✓ 认证", "领先 13 分"]],
  ["one person", block([lin]), ["首荐", "✓ 认证"]],
  ["equals", block([lin, { ...xu, score: 87 }]), ["首荐", "✓ 认证", "并列首位"]],
  ["the first one behind", block([xu, lin]), ["首荐", "✓ 认证", "并列首位"]],
  ["nobody who fits well", block([lin, xu], { weak: true }), ["✓ 认证"]],
  ["a person without a score", block([lin, { ...xu, score: null }]), ["首荐", "✓ 认证", "未计分"]],
])("the marks of a block with %s", (_case, matches, marks) => {
  render(<MatchCardImpl matches={matches} />)
  expect(shown()).toEqual(marks)
})

test("one person is open at a time: the first, until the member chooses", () => {
  const reasonOf = (who: string) => ({ reasons: [{ kind: "odd", text: `因为是${who}` }] })
  const first = { ...lin, ...reasonOf("林") }
  const second = { ...xu, ...reasonOf("许") }
  const { rerender } = render(<MatchCardImpl matches={block([first, second])} />)
  const open = () => screen.queryAllByText(/^因为是/).map((node) => node.props.children)
  expect(open()).toEqual(["因为是林"])

  rerender(<MatchCardImpl matches={block([second, first])} />)
  expect(open()).toEqual(["因为是许"])

  fireEvent.press(screen.getByText("林舟"))
  expect(open()).toEqual(["因为是林"])
  rerender(<MatchCardImpl matches={block([{ id: "new" }, second, first])} />)
  expect(open()).toEqual(["因为是林"])

  fireEvent.press(screen.getByText("林舟"))
  expect(open()).toEqual([])
})

test("a person without reasons is spoken for by their record", () => {
  const { rerender } = render(<MatchCardImpl matches={block([lin])} />)
  expect(screen.getByText("「档案和你的方向有重叠」")).toBeVisible()
  rerender(<MatchCardImpl matches={block([{ ...lin, role: "医生", company: "北岸" }])} />)
  expect(screen.getByText("「北岸医生，圈子里少有的视角」")).toBeVisible()
})
