/*
 * Frames the current question with a header, a way to skip and the progress panel. The step picks
 * the probe and its answer from the run's arrays, and both callbacks lead back up to the run, so
 * what the page itself decides is the layout.
 */
import { StyleSheet, View } from "react-native"
import { BrandWordmark } from "@/ui/BrandWordmark"
import { CloseLink } from "@/ui/headers/CloseLink"
import { HEADER_LOOKS } from "@/ui/headers/headerLooks"
import { Page, PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { BrandBands } from "../parts/BrandBands"
import { HeaderBar } from "../parts/HeaderBar"
import type { PersonaTest } from "../scoring/persona"
import { Question } from "./Question"
import { RunnerProgress } from "./RunnerProgress"

/**
 * From 860 on, the question takes the free width beside a progress column of 300; below that, the
 * progress follows underneath.
 */
const SIDE_BY_SIDE_FROM = 860

type QuestionPageProps = {
  test: PersonaTest
  step: number
  /** One more than `step` while the pause after an answer runs. */
  answers: readonly string[]
  onAnswer: (tag: string) => void
  onSkip: () => void
}

export function QuestionPage({ test, step, answers, onAnswer, onSkip }: QuestionPageProps) {
  const isWide = useResponsiveWidth() >= SIDE_BY_SIDE_FROM
  // Undefined if the step lies past the last probe; the question is then left out, while the
  // header and the progress remain.
  const probe = test.probes[step]
  // The answer at this step is undefined until the question is answered, and again as soon as the
  // step moves on, which unlocks the next options.
  return (
    <Page
      width={980}
      header={
        <HeaderBar action={<CloseLink label="跳过 ✕" onPress={onSkip} />}>
          <BrandWordmark variant="meta" bold numberOfLines={1} suffix=" · PROFILE VOYAGE" />
          <Text role="heading" numberOfLines={1} style={HEADER_LOOKS.title}>
            {test.label}
          </Text>
        </HeaderBar>
      }
    >
      {/* Keyed, so that each question begins at the top. */}
      <PageScroll key={step} contentContainerStyle={isWide && styles.sideBySide}>
        <View style={isWide && styles.main}>
          {probe && (
            <Question
              probe={probe}
              number={step + 1}
              total={test.probes.length}
              chosen={answers[step]}
              onAnswer={onAnswer}
            />
          )}
        </View>
        <View style={isWide && styles.side}>
          <RunnerProgress test={test} step={step} answered={answers.length} />
        </View>
      </PageScroll>
      <BrandBands />
    </Page>
  )
}

const styles = StyleSheet.create({
  sideBySide: { flexDirection: "row", alignItems: "flex-start", gap: 20, paddingTop: 32 },
  main: { flex: 1 },
  side: { width: 300 },
})
