/*
 * Shows the member's places: a notice about the read, a card for each place and the form for a new
 * one. All of them rest on one query, which a deletion names as its read to refresh. Unlike the
 * courses there are no suggestions, so the section is empty as soon as the list is.
 */
import { useQuery } from "@tanstack/react-query"
import { mySpotsQuery, removeMySpot } from "@/core/queries/mySpots"
import { MARITIME } from "@/ui/palette"
import { Rows } from "@/ui/Rows"
import { HistoryPanel } from "./HistoryPanel"
import { ATTRIBUTION_LABELS, KIND_LABELS, SCHOOL_LABELS } from "./historyRules"
import { RecordCard } from "./RecordCard"
import { useRemoval } from "./recordWrites"
import { SectionNotice } from "./SectionNotice"
import { SpotForm } from "./SpotForm"

const NOTICES = {
  reading: "正在打捞你的点位…",
  failed: "常去点位没读出来 · 已有记录不会被当成空白",
  retry: "重试点位 →",
  emptyEyebrow: "EMPTY · 等你落点",
  empty: "还没记过点位。自习、溜达、吃饭常去哪，记一笔进画像。",
}

export function SpotSection() {
  const read = useQuery(mySpotsQuery())
  const spots = read.data?.spots ?? []
  // Each deletion runs in a lane of its own, keyed by the id, so removing one place does not wait
  // for another.
  const removal = useRemoval(removeMySpot, [mySpotsQuery()])
  // The count is undefined without data, but a list that was read and is empty does give 0. A card
  // without a tip names no attribution, since there is no text for it to apply to.
  return (
    <HistoryPanel
      num="02"
      title="常去点位"
      count={read.data && `${spots.length} 个`}
      intro="自习、溜达、吃饭常去哪，能让一次匹配拥有真实的校园落点。"
      accent={MARITIME.red}
    >
      <SectionNotice read={read} isEmpty={!spots.length} accent={MARITIME.red} texts={NOTICES} />
      <Rows items={spots} keyOf={({ id }) => id}>
        {({ id, name, school, kind, tip, tipVisibility }) => (
          <RecordCard
            title={name}
            meta={`${SCHOOL_LABELS[school]} · ${KIND_LABELS[kind]}`}
            quote={tip}
            footer={tip ? `tip · ${ATTRIBUTION_LABELS[tipVisibility]}` : "未写 tip"}
            accent={MARITIME.red}
            onDelete={() => removal.run(id)}
          />
        )}
      </Rows>
      <SpotForm />
    </HistoryPanel>
  )
}
