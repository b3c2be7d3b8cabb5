/*
 * Renders replies through the real message components and checks what a member sees and what a tap
 * sends. The first tests take the Markdown text alone, the later ones a whole turn inside the
 * providers it needs. They share one `send` mock and one query cache, so the calls are cleared
 * before each test, while cached data stays for the tests that follow.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query"
import { fireEvent, render, screen } from "@testing-library/react-native"
import { StyleSheet, View } from "react-native"
import { SafeAreaProvider } from "react-native-safe-area-context"
import type { ReactTestRendererJSON, ReactTestRendererNode } from "react-test-renderer"
import type { ChatMessage } from "@/core/chat/messages"
import { MarkdownText } from "./MarkdownText"
import { MessageItem } from "./MessageItem"

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
}
const send = jest.fn()
/**
 * With an infinite `gcTime` the query library sets no timer for unused data, so none is left
 * running when the tests are done.
 */
const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } })

const turn = (msg: ChatMessage, { loading, userPct }: { loading: boolean; userPct?: number }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <QueryClientProvider client={cache}>
      <MessageItem
        msg={msg}
        isLast
        loading={loading}
        onChipPress={send}
        userKind={null}
        userPct={userPct ?? null}
      />
    </QueryClientProvider>
  </SafeAreaProvider>
)

beforeEach(() => send.mockClear())

// "****" has nothing between its marks and stays plain, while "*****" is just long enough to leave
// one star. In the last row the run starts at character 199 and has to survive the cut that is due
// after 200.
test.each([
  ["做 **AI** 的**同学**", ["AI", "同学"]],
  ["**** and *one* and **open", []],
  ["*****", ["*"]],
  ["**两\n行**", ["两\n行"]],
  [`${"长".repeat(198)}**一句。又一句**`, ["一句。又一句"]],
])("the bold runs of %s", (text, bold) => {
  render(<MarkdownText>{text}</MarkdownText>)
  // Host elements have the string "Text" as their type. The components that wrap them don't, so a
  // run isn't counted twice.
  const runs = screen.UNSAFE_root.findAll(
    (node) => String(node.type) === "Text" && StyleSheet.flatten(node.props.style)?.fontWeight === "700",
  ).map((node) => node.props.children)
  expect(runs).toEqual(bold)
})

test("cutting a long text into paragraphs loses no character and no empty line", () => {
  // The middle line repeats 16 UTF-16 units 60 times, 960 in all, so it is also cut into several
  // stretches.
  const text = `\n开头\n\n\n${"一句话🐺。 and more ".repeat(60)}\n- 结尾`
  render(
    <View>
      <MarkdownText>{text}</MarkdownText>
    </View>,
  )
  const textOf = (node: ReactTestRendererNode): string =>
    typeof node === "string" ? node : (node.children ?? []).map(textOf).join("")
  // `MarkdownText` returns an array; the `View` around it gives the tree a single root whose
  // children are the paragraphs.
  const paragraphs = (screen.toJSON() as ReactTestRendererJSON).children!.map(textOf)
  expect(paragraphs).toHaveLength(3)
  // Each paragraph but the first gives up one leading line break, which the join puts back. The
  // first keeps its own, and further empty lines stay at the head of the paragraph below them.
  expect(paragraphs.join("\n")).toBe(text)
})

test("a reply offers answers from its first text on", () => {
  const reply = (content: string): ChatMessage => ({
    id: "reply",
    role: "assistant",
    content,
    intent: "match",
  })
  // An empty reply returns early with the dots, before any suggestions are drawn.
  const { rerender } = render(turn(reply(""), { loading: true }))
  expect(screen.queryByLabelText("只要北京的")).toBeNull()

  rerender(turn(reply("有三位"), { loading: true }))
  fireEvent.press(screen.getByLabelText("只要北京的"))
  expect(send.mock.calls).toEqual([["只要北京的"]])
})

test("an event's sheet shows its details and asks for help with taking part", () => {
  // One bullet with a caption, one whose colon comes first, and one without a colon.
  const content = '**1. "湖边喝茶"**\n- 时间：周五 19:30\n- ：带上杯子\n- 人人可来'
  render(turn({ id: "reply", role: "assistant", content }, { loading: false }))
  // A string has to match a whole text, so "时间" is found only once the sheet has split it from its
  // bullet.
  expect(screen.queryByText("时间")).toBeNull()

  fireEvent.press(screen.getByLabelText("感兴趣 →"))
  for (const text of ["时间", "周五 19:30", "带上杯子", "人人可来"])
    expect(screen.getByText(text)).toBeVisible()

  fireEvent.press(screen.getByText("✦ 我感兴趣 · 帮我参与"))
  const prompt = "我对「湖边喝茶」感兴趣，帮我了解如何参与"
  expect(send.mock.calls).toEqual([[prompt, { card: "match" }]])
  expect(screen.queryByText("时间")).toBeNull()
})

test("only below a reply that names somebody is there a TA to have coffee with", () => {
  // Filled by hand because the suggestions read the directory from the cache without fetching it.
  cache.setQueryData(["members"], [{ id: "su", name: "苏晚晴" }])
  const below = (content: string) => {
    const msg: ChatMessage = { id: "reply", role: "assistant", content }
    const { unmount } = render(turn(msg, { loading: false, userPct: 50 }))
    const chips = ["谁和我互补", "约 TA 喝杯咖啡"].map((text) => screen.queryAllByLabelText(text).length)
    unmount()
    return chips
  }
  expect(below("写给一年后的自己，一件事就够。")).toEqual([1, 0])
  expect(below("最爱追问的是**苏晚晴**。")).toEqual([1, 1])
})
