/*
 * Chooses between the report that was read, a kept card from the archive, an empty state and a
 * read that is pending or failed. The archive is read only for a signed-in user with a `keptId`.
 * `content` tests the cases in order, and each relies on those before it.
 */
import { useQuery } from "@tanstack/react-query"
import { spectrumArchiveQuery } from "@/core/queries/spectrumArchive"
import { useUser } from "@/core/session/InviteAuthProvider"
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { NotLoaded, type Read } from "@/ui/Loaded"
import { openChat } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { CLOSE_VOYAGE } from "./brass/closeVoyage"
import { KeptReport } from "./report/KeptReport"
import { ShownReport } from "./report/ShownReport"
import { voyageReportQuery } from "./report/voyageReport"

const COLUMN_WIDTH = 560
const FAILED = {
  title: "航海报告没读出来。",
  note: "这不代表这一季没有报告 · 只是这次没取到数据。",
  retry: "重新读取 →",
}

/**
 * The member's quarter in counts and sentences, and its poster. `keptId` names one in the card album, whose quarter may
 * be over.
 */
export function VoyageReportScreen({ keptId }: { keptId?: string }) {
  const { user } = useUser()
  const read = useQuery(voyageReportQuery(user?.id))
  const archive = useQuery({ ...spectrumArchiveQuery(), enabled: !!user && !!keptId })
  const kept = archive.data?.cards.find(({ id }) => id === keptId)
  // Undefined means not read yet or failed, null means read but absent. Only null may claim that
  // there is no report.
  const report = read.isError ? undefined : read.data?.report

  function content() {
    if (!user) return <NoReport />
    // An id that the loaded archive lacks passes on to the report below.
    if (keptId && !archive.data) return <Missing read={archive} />
    // Waits for the report to settle, or a card of the same quarter would appear briefly before
    // the full report replaces it. If that read fails, the kept card is still shown.
    if (kept && !read.isLoading && kept.personaKey !== report?.quarterKey) return <KeptReport card={kept} />
    if (report) return <ShownReport report={report} />
    return report === null ? <NoReport /> : <Missing read={read} />
  }

  const header = <ClosingHeader title="⚓ 季度航海报告" close={CLOSE_VOYAGE} />
  return (
    <Page header={header} width={COLUMN_WIDTH}>
      {content()}
    </Page>
  )
}

const Missing = ({ read }: { read: Read<unknown> }) => (
  <PageScroll>
    <NotLoaded read={read} failed={FAILED} />
  </PageScroll>
)

function NoReport() {
  return (
    <PageScroll>
      <EmptyState
        title="这一季的航海报告还没生成。"
        note="等你在漾里留下足够的航迹——开对话、约局、接瓶、出航——季度结束时，这里会浮出你走过的路。"
      >
        <Button label="去留下航迹 →" description="回去留下航迹" onPress={() => openChat()} />
      </EmptyState>
    </PageScroll>
  )
}
