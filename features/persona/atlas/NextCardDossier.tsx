/*
 * Offers the member's next test with its poster, and below it the share of tests already done. All
 * of it follows from `doneIds`: the first part asks for the test that comes next, the second sets
 * the number of ids against the total. Once no test is left, the same panel changes its wording
 * and leads to a recap instead of a new run.
 */
import { StyleSheet, View } from "react-native"
import { profilePosterWallSource } from "@/features/posters/profilePosterTemplates"
import { Button } from "@/ui/Button"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { nextTestAfter, TESTS, TOTAL_TESTS } from "../personaTests"
import { PosterImage } from "../poster/PosterImage"
import { openTest } from "../runner/testNavigation"
import { DossierTraceLayer } from "./DossierTraceLayer"

const ALL_DONE = {
  label: "所有人格卡已点亮",
  teaser: "可以回看任意结果，也可以重测找回更贴近今天的自己。",
}

/**
 * `isIncomplete` means that the progress could not be fully read. If nothing is known either, a
 * dash replaces the figure, since 0% might be untrue.
 */
type NextCardDossierProps = { doneIds: readonly string[]; isIncomplete: boolean }

/** The test to take next, and how many are done. */
export function NextCardDossier({ doneIds, isIncomplete }: NextCardDossierProps) {
  const next = nextTestAfter(doneIds)
  // With nothing left to take, the first test fills the poster and the button, and `recap: !next`
  // opens its result rather than starting it again.
  const offered = next ?? TESTS[0]
  // `ALL_DONE` stands in for a test here, so it needs the same two fields.
  const { label, teaser } = next ?? ALL_DONE
  // Capped, so more ids than tests still give 100. With 44 tests, one done gives 2 and 43 give 98,
  // so rounding shows neither 0 nor 100 too early.
  const percent = Math.round(Math.min(1, doneIds.length / TOTAL_TESTS) * 100)
  return (
    <PaperPanel>
      <DossierTraceLayer />
      <View testID="profile-top-dossier" style={styles.panel}>
        <View testID="profile-top-next" style={styles.next}>
          <View style={styles.words}>
            <Text variant="kicker" tone="brass">
              NEXT PROFILE CARD
            </Text>
            <Text role="heading" aria-level={2} variant={next ? "display" : "title"}>
              {label}
            </Text>
            <Text variant="body" tone="soft">
              {teaser}
            </Text>
            <Button
              label={next ? "开始这套" : "查看第一张"}
              onPress={() => openTest(offered, { recap: !next })}
              style={styles.start}
            />
          </View>
          <PosterImage source={profilePosterWallSource(offered.id)} style={styles.thumbnail} />
        </View>
        <View style={styles.figures}>
          <Text variant="kicker" tone="brass">
            VOYAGE PROGRESS
          </Text>
          <Text variant="meta" bold>
            {isIncomplete && percent === 0 ? "—" : `${percent}% · ${doneIds.length}`}/{TOTAL_TESTS}
          </Text>
        </View>
        <ProgressBar label="VOYAGE PROGRESS" percent={percent} />
      </View>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 6, padding: 20 },
  next: { flexDirection: "row", alignItems: "center", gap: 14, marginBottom: 8 },
  words: { flex: 1, gap: 4 },
  start: { alignSelf: "flex-start", minWidth: 132, marginTop: 10 },
  thumbnail: { width: 104, borderWidth: 1, borderRadius: 6, borderColor: MARITIME.brass },
  figures: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
})
