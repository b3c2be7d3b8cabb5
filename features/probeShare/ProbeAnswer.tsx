import { useEffect, useEffectEvent, useState } from "react"
import { track } from "@/core/telemetry/track"
import { EmptyState } from "@/ui/EmptyState"
import { LoadingLine } from "@/ui/LoadingLine"
import { getProbe } from "./client/probeClient"
import { type ProbeLink, type ProbeRecord, pageProbeId } from "./client/sharedProbe"
import { Frame } from "./page/Frame"
import { ProbeVisit } from "./page/ProbeVisit"

/** What a shared daily question's link opens, for anybody. It is in Chinese alone. */
export function ProbeAnswer(link: ProbeLink) {
  const [attempt, setAttempt] = useState(0)
  const reportScan = useEffectEvent(() =>
    track("probe_loop_scan", { hasOwner: !!(link.token || link.senderUid), probeId: pageProbeId(link) }),
  )
  useEffect(() => void reportScan(), [])
  return (
    <OpenedLink key={JSON.stringify([link, attempt])} link={link} onRetry={() => setAttempt(attempt + 1)} />
  )
}

/** One attempt at one link. Not a cached query: the page leaves nothing on the device. */
function OpenedLink({ link, onRetry }: { link: ProbeLink; onRetry: () => void }) {
  const [probe, setProbe] = useState<ProbeRecord | null>()
  const { token, probeId } = link
  useEffect(() => {
    getProbe({ token, probeId }).then(setProbe)
  }, [token, probeId])

  if (probe) return <ProbeVisit probe={probe} link={link} />
  return (
    <Frame>
      {probe === undefined ? (
        <LoadingLine text="正在展开今日一问…" />
      ) : (
        <EmptyState
          role="alert"
          title="这道题没能展开"
          note="可能是网络没接上，也可能是链接不完整"
          action={{ label: "重试", onPress: onRetry }}
        />
      )}
    </Frame>
  )
}
