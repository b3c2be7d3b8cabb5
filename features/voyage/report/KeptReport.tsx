import { isoDayOf } from "@/core/localTime"
import { readReportRows, type SpectrumArchiveCard } from "@/core/queries/spectrumArchive"
import { PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { MetricPanel, TitlePanel } from "./ReportPanels"

/** What the album has kept of a quarter that is over: the service reports only the newest one. */
export function KeptReport({ card }: { card: SpectrumArchiveCard }) {
  const metrics = readReportRows(card.rows)
  const day = isoDayOf(card.createdAt)
  return (
    <PageScroll>
      <TitlePanel title={card.title || "航海报告"}>
        <Text variant="meta" tone="dim" centered>
          {day && `${day} `}存进卡册的那张海报
        </Text>
      </TitlePanel>
      {metrics.length > 0 && <MetricPanel metrics={metrics} />}
    </PageScroll>
  )
}
