import { type UseQueryResult, useQuery } from "@tanstack/react-query"
import { openPage, useRouteParams } from "@/ui/navigation"
import { activitiesQuery } from "./activitiesQuery"
import type { ActivityScope, CatalogActivity } from "./activity"

const TEXT_FIELDS = [
  "id",
  "title",
  "school",
  "when",
  "location",
  "speaker",
  "org",
  "category",
  "tag",
  "url",
  "startsAt",
  "endsAt",
  "sourceUpdatedAt",
  "sourceObservedAt",
  "entryGuide",
  "transitGuide",
] as const

/** The whole activity travels in the address, so that the detail has its texts before the catalog has been read. */
export function openActivityDetail(activity: CatalogActivity, scope: ActivityScope): void {
  const verification = activity.companionVerification
  const params = {
    ...Object.fromEntries(TEXT_FIELDS.map((name) => [name, activity[name] ?? ""])),
    companionEligible: activity.companionEligible ? "1" : "0",
    companionVerifiedAt: verification?.verifiedAt ?? "",
    companionValidUntil: verification?.validUntil ?? "",
    accessRule: verification?.accessRule ?? "",
    registrationState: verification?.registrationState ?? "",
    scope,
  }
  openPage({ pathname: "/activity-detail", params })
}

export type RoutedActivity = CatalogActivity & {
  scope: ActivityScope
  /** Whether the catalog has been read, without which the address alone speaks. */
  isListed: boolean
}

/** A copy from an earlier visit knows nothing of what was announced since. */
const isOutdated = ({ isFetching, isFetchedAfterMount }: UseQueryResult) => isFetching && !isFetchedAfterMount

/** The catalog's activity with this id. One that has taken place meanwhile is in the archive. */
function useListedActivity(id: string, linkedScope: ActivityScope) {
  const otherScope = linkedScope === "now" ? "past" : "now"
  const linked = useQuery({ ...activitiesQuery(linkedScope), enabled: id !== "" })
  const inLinked = linked.data?.activities.find((activity) => activity.id === id)
  const mayBeInOther = linked.isSuccess && !inLinked
  const other = useQuery({ ...activitiesQuery(otherScope), enabled: mayBeInOther })
  const inOther = mayBeInOther ? other.data?.activities.find((activity) => activity.id === id) : undefined
  return {
    listed: inLinked ?? inOther,
    scope: inOther ? otherScope : linkedScope,
    isUnknown:
      id === "" || (mayBeInOther && other.isSuccess && !inOther && ![linked, other].some(isOutdated)),
  }
}

/**
 * The activity that the detail's address names, or undefined for one that the catalog doesn't have. Anybody can write an
 * address: its texts stand in until the catalog has been read, and its link to a source is never taken.
 */
export function useRoutedActivity(): RoutedActivity | undefined {
  const params = useRouteParams(...TEXT_FIELDS, "companionEligible", "scope")
  const { id = "", title = "", when = "" } = params
  const { listed, scope, isUnknown } = useListedActivity(id, params.scope === "past" ? "past" : "now")
  if (isUnknown) return undefined
  const isEligible = listed?.companionEligible ?? params.companionEligible === "1"
  const activity = listed ?? { ...params, id, title, when, url: undefined }
  return { ...activity, isListed: !!listed, scope, companionEligible: isEligible && scope === "now" }
}
