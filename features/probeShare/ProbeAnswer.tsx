import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import { useEffect, useEffectEvent, useState } from "react"
import { type ProbeArchiveCard, probeArchiveQuery } from "@/core/queries/probeArchive"
import { holdIdentity } from "@/core/session/session"
import { track } from "@/core/telemetry/track"
import { EmptyState } from "@/ui/EmptyState"
import { LoadingLine } from "@/ui/LoadingLine"
import { getProbe } from "./client/probeClient"
import {
  mayBeOwnLink,
  namesSender,
  type ProbeLink,
  type ProbeRecord,
  pageProbeId,
} from "./client/sharedProbe"
import { Frame } from "./page/Frame"
import { OwnAnswer } from "./page/OwnAnswer"
import { ProbeVisit } from "./page/ProbeVisit"

type ProbeAnswerProps = ProbeLink & {
  /** The visitor comes back from signing in, and has answered before. */
  isBack?: boolean
}

/** What a shared daily question's link opens, for anybody. It is in Chinese alone. */
export function ProbeAnswer({ isBack = false, ...link }: ProbeAnswerProps) {
  const [attempt, setAttempt] = useState(0)
  const reportScan = useEffectEvent(() =>
    track("probe_loop_scan", { hasOwner: !!(link.token || link.senderUid), probeId: pageProbeId(link) }),
  )
  useEffect(() => void reportScan(), [])
  return (
    <OpenedLink
      key={JSON.stringify([link, attempt])}
      link={link}
      isBack={isBack}
      onRetry={() => setAttempt(attempt + 1)}
    />
  )
}

/** The signed-in member's own answer, where the link is theirs. */
async function findOwnCard(link: ProbeLink, cache: QueryClient): Promise<ProbeArchiveCard | undefined> {
  const { userId } = holdIdentity()
  if (!userId || !mayBeOwnLink(link, userId)) return undefined
  const read = probeArchiveQuery()
  // A link that names nobody is hardly theirs, and its question can be answered without the archive.
  const archive = namesSender(link)
    ? await cache.fetchQuery(read)
    : await cache.fetchQuery({ ...read, retry: false }).catch(() => undefined)
  return archive?.cards.find(({ probeId }) => probeId === pageProbeId(link))
}

type Opened = { probe: ProbeRecord | null; ownCard?: ProbeArchiveCard }

/** One attempt at one link. Not a cached query: the page leaves nothing on the device. */
function OpenedLink({ link, isBack, onRetry }: { link: ProbeLink; isBack: boolean; onRetry: () => void }) {
  const [opened, setOpened] = useState<Opened>()
  const cache = useQueryClient()
  const open = useEffectEvent(() =>
    Promise.all([getProbe(link), isBack ? undefined : findOwnCard(link, cache)]).then(
      ([probe, ownCard]) => setOpened({ probe, ownCard }),
      () => setOpened({ probe: null }),
    ),
  )
  useEffect(() => void open(), [])

  if (opened?.ownCard) return <OwnAnswer card={opened.ownCard} />
  if (opened?.probe) return <ProbeVisit probe={opened.probe} link={link} isBack={isBack} />
  if (!opened) return <Opening />
  return (
    <Frame>
      <EmptyState
        role="alert"
        level={1}
        title="这道题没能展开"
        note="可能是网络没接上，也可能是链接不完整"
        action={{ label: "重试", onPress: onRetry }}
      />
    </Frame>
  )
}

const Opening = () => (
  <Frame>
    <LoadingLine text="正在展开今日一问…" />
  </Frame>
)
