/*
 * Composes the whole result page: a heading, the poster, then the captain, the reading, the share
 * text, a footer with the count of finished tests, and the caller's buttons. TestRun uses it for a
 * fresh result and Recap for an earlier one; they differ in the buttons passed as children and in
 * the match, which Recap leaves out. One width check switches the page between a single column and
 * two.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { BRAND_TAGLINE } from "@/shell/links/brand"
import { BrandWordmark } from "@/ui/BrandWordmark"
import { Page, PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { TOTAL_TESTS, testSerialForDim } from "../personaTests"
import type { InviterMatch } from "../scoring/compat"
import type { PersonaResult, PersonaTest } from "../scoring/persona"
import { CaptainLog } from "./CaptainLog"
import { Reading } from "./Reading"
import { ResultPoster } from "./ResultPoster"
import { ShareSignal } from "./ShareSignal"

/**
 * The width at which the poster and the texts get a column each: 899 still stacks them, 900 sets
 * them side by side.
 */
const SIDE_BY_SIDE_FROM = 900

type ResultCardProps = {
  test: PersonaTest
  result: PersonaResult
  /**
   * Counted by the caller, as TestRun has to add the test that was just finished.
   */
  doneCount: number
  match?: InviterMatch
  /** The buttons at its end. */
  children: ReactNode
}

/** A result as its poster, with its reading. */
export function ResultCard({ test, result, doneCount, match, children }: ResultCardProps) {
  const isWide = useResponsiveWidth() >= SIDE_BY_SIDE_FROM
  const { persona } = result
  // The insets hook is called inside the JSX, so no condition or early return may come before it.
  return (
    <Page width={isWide ? 980 : 520}>
      <PageScroll contentContainerStyle={{ paddingTop: useSafeAreaInsets().top + 20 }}>
        <View>
          <Text variant="kicker" tone="brass" centered>
            PROFILE RECAP · {testSerialForDim(test.id)}
          </Text>
          <Text role="heading" aria-level={1} variant="title" centered>
            {persona.title} · 人格航图
          </Text>
        </View>
        <View style={[styles.stack, isWide && styles.sideBySide]}>
          <ResultPoster test={test} result={result} />
          <View style={[styles.stack, isWide && styles.side]}>
            <CaptainLog testId={test.id} persona={persona} />
            <Reading test={test} result={result} />
            <ShareSignal persona={persona} match={match} />
            <View style={styles.footer}>
              <BrandWordmark variant="heading" />
              <Text variant="caption" tone="dim">
                {doneCount} / {TOTAL_TESTS} 已点亮 · {BRAND_TAGLINE}
              </Text>
            </View>
            {children}
          </View>
        </View>
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({
  stack: { gap: 14 },
  sideBySide: { flexDirection: "row", alignItems: "flex-start", gap: 28 },
  side: { flex: 1 },
  footer: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
})
