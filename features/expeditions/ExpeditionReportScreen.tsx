/*
 * Reads one game's report for the signed-in member and hands it to the content. Without a report
 * it tells three cases apart: a read under way or failed, a visitor, and a game that has none yet.
 */
import { useQuery } from "@tanstack/react-query"
import { useEffect } from "react"
import { useUser } from "@/core/session/InviteAuthProvider"
import { track } from "@/core/telemetry/track"
import { EmptyState } from "@/ui/EmptyState"
import { NotLoaded } from "@/ui/Loaded"
import { Page, PageScroll } from "@/ui/Page"
import { expeditionReportQuery } from "./report/expeditionReport"
import { ReportContent } from "./report/ReportContent"
import { expeditionReportPresentation } from "./rules/report"

const FAILED = { title: "战报这次没有读出来 · 不能据此判断尚未生成", retry: "重新读取 →" }

/** The member's private report of one settled game, with its poster. */
export function ExpeditionReportScreen({ id = "" }: { id?: string }) {
  const { user } = useUser()
  const read = useQuery(expeditionReportQuery(user?.id, id))
  // Data from an earlier read outlasts a failed one, so a report once shown isn't replaced by the
  // failure notice.
  const report = read.data
  useEffect(() => {
    track("expedition_report_open")
  }, [])

  if (report) {
    return (
      <Page title={expeditionReportPresentation(report).title} backTo="/expedition" width="wide">
        <ReportContent report={report} />
      </Page>
    )
  }
  // The fetching and failed states are asked first. "Not generated yet" is thus said to a member
  // only when no read is open or has failed.
  return (
    <Page title="战报" backTo="/expedition">
      <PageScroll>
        {read.isFetching || read.isError ? (
          <NotLoaded read={read} failed={FAILED} />
        ) : (
          <EmptyState title={user ? "战报还没生成 · 结算后再来看" : "登录后才能读取你在这局的私人战报"} />
        )}
      </PageScroll>
    </Page>
  )
}
