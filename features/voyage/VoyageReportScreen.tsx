import { useQuery } from "@tanstack/react-query"
import { useUser } from "@/core/session/InviteAuthProvider"
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { NotLoaded } from "@/ui/Loaded"
import { openChat } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { CLOSE_VOYAGE } from "./brass/closeVoyage"
import { ShownReport } from "./report/ShownReport"
import { voyageReportQuery } from "./report/voyageReport"

const COLUMN_WIDTH = 560
const FAILED = {
  title: "航海报告没读出来。",
  note: "这不代表这一季没有报告 · 只是这次没取到数据。",
  retry: "重新读取 →",
}

/** The member's quarter in counts and sentences, and its poster. */
export function VoyageReportScreen() {
  const { user } = useUser()
  const read = useQuery(voyageReportQuery(user?.id))
  const report = read.isError ? undefined : read.data?.report

  const header = <ClosingHeader title="⚓ 季度航海报告" close={CLOSE_VOYAGE} />
  return (
    <Page header={header} width={COLUMN_WIDTH}>
      {report ? (
        <ShownReport report={report} />
      ) : (
        <PageScroll>
          {report === null || !user ? <NoReport /> : <NotLoaded read={read} failed={FAILED} />}
        </PageScroll>
      )}
    </Page>
  )
}

function NoReport() {
  return (
    <EmptyState
      title="这一季的航海报告还没生成。"
      note="等你在漾里留下足够的航迹——开对话、约局、接瓶、出航——季度结束时，这里会浮出你走过的路。"
    >
      <Button label="去留下航迹 →" description="回去留下航迹" onPress={() => openChat()} />
    </EmptyState>
  )
}
