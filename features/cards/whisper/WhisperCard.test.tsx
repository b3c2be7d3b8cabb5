/*
 * Renders the whisper card against a faked answer and checks the heading and the reveal line for
 * four states of a whisper.
 */
import { screen } from "@testing-library/react-native"
import { renderScreen } from "@/testing/renderScreen"
import { WhisperCardImpl } from "./WhisperCard"

const peer = { userId: "xu", name: "许念安", school: "zu" }

// The first row names a peer with nothing unlocked and still expects the anonymous heading; the
// last is unlocked without a peer and expects "?".
test.each([
  [{ peer }, "来自 · 匿名", "我愿意揭盖"],
  [{ peer, direction: "out", myUnlocked: true }, "你发给 · 许念安 · zu", "等对方揭盖…"],
  [{ peer, unlocked: true }, "来自 · 许念安 · zu", "看档案"],
  [{ unlocked: true }, "来自 · ?", "✓ 已揭盖"],
])("the whisper %j is headed %s", async (whisper, heading, line) => {
  await renderScreen(<WhisperCardImpl />, {
    answers: { "GET /api/whisper": { items: [{ id: "w", ...whisper }] } },
  })
  expect(await screen.findByText(heading)).toBeTruthy()
  expect(screen.getByText(line)).toBeTruthy()
})
