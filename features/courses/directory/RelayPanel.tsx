/*
 * Tells a visitor from a relay link whether the named course was found, and offers a button to
 * open it. The landing hook supplies the target and the opener, and the state of the directory's
 * read decides how an unfound course is explained.
 */
import type { UseQueryResult } from "@tanstack/react-query"
import { BRAND, VEXO_BRAND } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { useCoursePeopleCount } from "../record/queries"
import type { RelayLanding } from "./useRelayLanding"

const FOUND = "选好一个明确目标后，可以直接找修过的人或同课伙伴。"
const UNKNOWN = `系统不会用课程名猜 ID，也不会把你带到另一门同名课。请回 ${VEXO_BRAND} 选择带精确课程编号的入口。`

const LOOKING = ["正在找这门课…", "课程目录还在读。"] as const
const UNREAD = ["还不知道这门课在不在关系目录", "课程目录这次没读到，重试后再看。"] as const
const MISSING = ["这门课尚未同步到关系目录", UNKNOWN] as const

type RelayPanelProps = RelayLanding & {
  /** Until the directory has been read, a built-in list stands in, which proves nothing. */
  read: Pick<UseQueryResult, "isFetching" | "isError">
}

export function RelayPanel({ target, courseId, isBrowsing, open, read }: RelayPanelProps) {
  // The target's own id is preferred, because courseId has been lowercased for matching.
  const count = useCoursePeopleCount(target?.id ?? courseId)
  const name = target?.name ?? ""
  // Fetching is tested before the error, so a retry after a failure reads as looking again.
  const openQuestion = read.isFetching ? LOOKING : read.isError ? UNREAD : MISSING
  // Without a courseId no read could settle the matter, so the answer is MISSING at once.
  const [title, note] = target ? [`已为你定位《${name}》`, FOUND] : courseId ? openQuestion : MISSING
  return (
    <EmptyState
      kicker={`${VEXO_BRAND} → ${BRAND}`}
      title={isBrowsing ? "正在浏览其他课程" : title}
      note={count ? `${count} 位清北同学看过这门课；随时可以回到目标课程继续。` : note}
    >
      {target && (
        <Button
          label={isBrowsing ? "回到目标课程 →" : "打开目标课程 →"}
          description={`打开${name}`}
          onPress={() => open(target)}
        />
      )}
    </EmptyState>
  )
}
