import { useState } from "react"
import { Button } from "@/ui/Button"
import { canGoBack } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { nextTestAfter, TOTAL_TESTS } from "../personaTests"
import { leaveTests, openTest } from "../runner/testNavigation"

type FreshResultActionsProps = { doneIds: readonly string[]; isSubmitting: boolean }

/** Where a test that was just finished leads. */
export function FreshResultActions({ doneIds, isSubmitting }: FreshResultActionsProps) {
  const next = nextTestAfter(doneIds)
  const [hasWayBack] = useState(canGoBack)
  return (
    <>
      {next ? (
        <Button
          size="large"
          label={`下一测 · ${next.label} →`}
          note={`${next.teaser} · 画像还差 ${TOTAL_TESTS - doneIds.length} 块拼图`}
          // In place of this one: the way out of the next test isn't back to its result.
          onPress={() => openTest(next, { replace: true })}
        />
      ) : (
        <Text variant="heading" tone="brass" centered>
          ✦ 全部测评已集齐 · 画像完整
        </Text>
      )}
      <Button
        look={next ? "quiet" : "primary"}
        label={hasWayBack ? "完成 ✓" : "进入圈子 →"}
        onPress={leaveTests}
      />
      <Text aria-live="polite" variant="caption" tone="dim" centered>
        {isSubmitting ? "画像记录中…" : "✦ 已记入你的画像"}
      </Text>
    </>
  )
}
