/*
 * Renders the text element and checks the styles that reach the screen: first how sizes follow the
 * chosen scale, then how blanks between Chinese words are narrowed. Both tests flatten the styles,
 * since these arrive as nested lists.
 */
import { act, render, screen } from "@testing-library/react-native"
import { StyleSheet, type TextStyle } from "react-native"
import { kv } from "@/core/stores/kv"
import { Text } from "./Text"
import { FixedTextSize, setTextScale, TextScaleProvider } from "./textScale"

/**
 * In nested styles the later entry wins, so "sized" starts from 20, not 8.
 */
const sizesOf = (text: string) => {
  const { fontSize, lineHeight }: TextStyle = StyleSheet.flatten(screen.getByText(text).props.style) ?? {}
  return [fontSize, lineHeight]
}

test("a text follows the member's size at once, unless it belongs to a drawing", () => {
  render(
    <TextScaleProvider>
      <Text style={[{ fontSize: 8 }, null, [{ fontSize: 20, lineHeight: 16 }]]}>sized</Text>
      <Text style={{ lineHeight: 16 }}>unsized</Text>
      <Text allowFontScaling={false} style={{ fontSize: 20 }}>
        glyph
      </Text>
      <FixedTextSize>
        <Text style={{ fontSize: 20 }}>poster</Text>
      </FixedTextSize>
    </TextScaleProvider>,
  )
  expect(sizesOf("sized")).toEqual([20, 16])
  act(() => setTextScale("large"))
  // Both grow by 1.15: 20 to 23, and 16 to 18.4.
  expect(sizesOf("sized")).toEqual([23, 18.4])
  expect(kv.getString("kq_text_scale_v1")).toBe("large")
  act(() => setTextScale("xl"))
  expect(sizesOf("sized")).toEqual([26, 20.8])
  // Without a font size of its own, a text keeps its line height too.
  expect(sizesOf("unsized")).toEqual([undefined, 16])
  expect([sizesOf("glyph"), sizesOf("poster")]).toEqual([
    [20, undefined],
    [20, undefined],
  ])
})

test("the mono face's wide blanks are narrowed beside Chinese, in a text that is still found as it is written", () => {
  render(
    <>
      <Text variant="meta">28 分钟前</Text>
      <Text variant="kicker">
        第 {2} 站 · <Text>LIVE</Text>
      </Text>
      <Text variant="meta">2 / 5</Text>
      <Text variant="caption">28 人</Text>
    </>,
  )
  const blanksOf = (text: string) =>
    screen
      .getByText(text)
      .children.filter((child) => typeof child !== "string" && child.props.children === " ")
      .map((blank) => typeof blank !== "string" && StyleSheet.flatten(blank.props.style).letterSpacing)
  // Letter spacing less 0.3 of the font size: 0 - 3.3 for meta at 11, 1.5 - 3 for the kicker at
  // 10. "2 / 5" has no Chinese and the caption isn't in the mono face, so neither is split.
  expect(["28 分钟前", "第 2 站 · LIVE", "2 / 5", "28 人"].map(blanksOf)).toEqual([
    [-3.3],
    [-1.5, -1.5, -1.5, -1.5],
    [],
    [],
  ])
})
