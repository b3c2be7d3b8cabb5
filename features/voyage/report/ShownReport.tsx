/*
 * Shows a full quarterly report with its poster controls and tells the service that the quarter
 * was shown. A single call to the poster hook feeds the off-screen poster, the picture overlay and
 * the buttons, so all three work on the same state.
 */
import { useEffect } from "react"
import { api } from "@/core/api/api"
import { OffScreenPoster } from "@/features/posters/OffScreenPoster"
import { PictureToHold } from "@/features/posters/PictureToHold"
import { BRAND } from "@/shell/links/brand"
import { PageScroll } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { PosterControls } from "./PosterControls"
import { HighlightsPanel, MetricPanel, QuarterLines, TitlePanel } from "./ReportPanels"
import { useVoyagePoster } from "./useVoyagePoster"
import { presentMetrics, quarterTitleOf, VOYAGE_REPORT_PATH, type VoyageReport } from "./voyageReport"

export function ShownReport({ report }: { report: VoyageReport }) {
  const { quarterKey } = report
  // `||` lets an empty colour fall back to brass as well as a missing hue. The same accent then
  // colours the headline, the highlights and the save button.
  const accent = report.hue?.color || MARITIME.brassDeep
  const voyagePoster = useVoyagePoster(report)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the service is told of each quarter that is shown.
  useEffect(() => {
    // A failure is swallowed because the page needs nothing from the answer; the report is already
    // at hand.
    api(VOYAGE_REPORT_PATH, { method: "POST" }).catch(() => {})
  }, [quarterKey])

  // The poster and the picture overlay sit outside the scrolling page, so they are not part of its
  // layout.
  return (
    <>
      <OffScreenPoster poster={voyagePoster.poster} />
      <PictureToHold
        png={voyagePoster.pictureToHold}
        label={quarterTitleOf(quarterKey)}
        onClose={voyagePoster.closePicture}
      />
      <PageScroll>
        <TitlePanel title={quarterTitleOf(quarterKey)}>
          <QuarterLines report={report} accent={accent} />
        </TitlePanel>
        {report.narrative.length > 0 && <HighlightsPanel report={report} accent={accent} />}
        <MetricPanel metrics={presentMetrics(report)} />
        <PosterControls {...voyagePoster} accent={accent} />
        <Text variant="meta" tone="dim" centered>
          {BRAND} · 清北校友专属
        </Text>
      </PageScroll>
    </>
  )
}
