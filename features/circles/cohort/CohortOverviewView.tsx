/*
 * Shows the cohort overview: the member's own class progress, then chips grouped by grade, school,
 * company and city. One query feeds both parts, and the progress panel stands outside the loading
 * wrapper, so it shows whenever its data is there. Picking a chip builds a bucket and hands it to
 * the parent through onPick.
 */
import { useQuery } from "@tanstack/react-query"
import { ALL_COHORTS, cohortOverviewQuery } from "@/core/queries/cohorts"
import { EmptyState } from "@/ui/EmptyState"
import { Loaded } from "@/ui/Loaded"
import { openPage } from "@/ui/navigation"
import { PageScroll } from "@/ui/Page"
import { ListHero } from "@/ui/panels/ListHero"
import { RefreshButton } from "@/ui/RefreshButton"
import { useRefresh } from "@/ui/useRefresh"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import type { Bucket } from "./BucketList"
import { CohortProgress } from "./CohortProgress"
import { CohortQueryError } from "./CohortQueryError"
import { FacetGroup } from "./FacetGroup"

/** In a narrower window the title would break inside a word. */
const TITLE_WINDOW = 520

/**
 * Groups appear in this order. The list names the field of facets to read, while by is the kind
 * put into the bucket. The literal types keep both checked.
 */
const GROUPS = [
  { title: "按届", list: "grades", by: "grade", suffix: "级" },
  { title: "按院系 / 学校", list: "schools", by: "school", suffix: "" },
  { title: "按公司", list: "companies", by: "company", suffix: "" },
  { title: "按城市 · 找同城校友", list: "cities", by: "city", suffix: "" },
] as const

export function CohortOverviewView({ onPick }: { onPick: (bucket: Bucket) => void }) {
  const read = useQuery(cohortOverviewQuery())
  const refresh = useRefresh([ALL_COHORTS])
  const fitsOneLine = useResponsiveWidth() >= TITLE_WINDOW
  const failure = <CohortQueryError title="同学分组暂时没加载出来" onRetry={() => read.refetch()} />
  return (
    <PageScroll refresh={refresh}>
      <ListHero
        plate="找回同学 · COHORT"
        title={`按届 / 院系 / 公司 ·${fitsOneLine ? " " : "\n"}找回你认识的人`}
        line="都是真实填了画像的清北校友 · 挑一个桶,看看有没有你认识的"
        refreshButton={<RefreshButton {...refresh} />}
      />
      {read.data?.myCohort && <CohortProgress mc={read.data.myCohort} />}
      <Loaded read={read} failed={failure}>
        {({ facets }) => {
          // TanStack Query keeps earlier data when a refetch fails, so an error can arrive
          // together with facets. The failure then replaces the groups.
          if (read.isError) return failure
          if (!facets) return null
          // FacetGroup draws nothing for an empty list, so without this four empty lists would
          // leave a blank page.
          if (GROUPS.every(({ list }) => facets[list].length === 0)) return <EarlyDays />
          // The value stays the bare key. For key 2019 and count 12 the label reads "2019 级 · 12
          // 人"; without a suffix no extra space is left.
          return GROUPS.map(({ title, list, by, suffix }) => (
            <FacetGroup
              key={by}
              title={title}
              facets={facets[list]}
              suffix={suffix}
              onPick={({ key, count }) =>
                onPick({ by, value: key, label: `${key}${suffix && ` ${suffix}`} · ${count} 人` })
              }
            />
          ))
        }}
      </Loaded>
    </PageScroll>
  )
}

function EarlyDays() {
  return (
    <EmptyState
      title="圈子还在早期 · 填好画像的同学还不多"
      note="拉你认识的清北人进来,这里就热闹了"
      action={{ label: "生成班级邀请 →", onPress: () => openPage("/fleet-invite") }}
    />
  )
}
