import { Button } from "@/ui/Button"
import { Redirect } from "@/ui/Redirect"
import { Text } from "@/ui/Text"
import { TOTAL_TESTS } from "../personaTests"
import { leaveTests, openTest, testPage } from "../runner/testNavigation"
import type { PersonaTest } from "../scoring/persona"
import type { OwnPersonas } from "../useOwnPersonas"
import { ownResultOf } from "./ownResult"
import { RecapPending } from "./RecapPending"
import { ResultCard } from "./ResultCard"

/** Certain only once the service's list is there. A visitor's results may lie on another device. */
const isUntaken = (test: PersonaTest, { scope, isSyncing, retrySync, doneIds }: OwnPersonas) =>
  Boolean(scope) && !isSyncing && !retrySync && !doneIds.includes(test.id)

/** A finished test's result, once more. */
export function Recap({ test, own }: { test: PersonaTest; own: OwnPersonas }) {
  const result = ownResultOf(test.id, own)
  const retest = () => openTest(test, { replace: true })
  // Any link to a test leads a member here, also to one that they have yet to take.
  if (!result && isUntaken(test, own)) return <Redirect href={testPage(test)} />
  if (!result) return <RecapPending test={test} isSyncing={own.isSyncing} onRetest={retest} />

  const doneCount = own.doneIds.length
  return (
    <ResultCard test={test} result={result} doneCount={doneCount}>
      <Button size="large" label="↻ 重测一次" note="变了就重新点亮 · 旧结果会被覆盖" onPress={retest} />
      <Button look="quiet" label="关闭" onPress={leaveTests} />
      <Text variant="caption" tone="dim" centered>
        ✦ 已记入画像 · 第 {doneCount} / {TOTAL_TESTS} 项
      </Text>
    </ResultCard>
  )
}
