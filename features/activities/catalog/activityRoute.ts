import { openPage, useRouteParams } from "@/ui/navigation"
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

/** The detail reads nothing from the service: the whole activity travels in its address. */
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

export type RoutedActivity = CatalogActivity & { scope: ActivityScope }

/** The activity in the detail's address, where any field may be missing, also its id. */
export function useRoutedActivity(): RoutedActivity {
  const params = useRouteParams(...TEXT_FIELDS, "companionEligible", "scope")
  const { id = "", title = "", when = "" } = params
  const scope = params.scope === "past" ? "past" : "now"
  const companionEligible = params.companionEligible === "1" && scope === "now"
  return { ...params, id, title, when, scope, companionEligible }
}
