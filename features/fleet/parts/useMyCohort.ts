import { useQuery } from "@tanstack/react-query"
import { cohortOverviewQuery } from "@/core/queries/cohorts"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { FLEET_FRESH_MS } from "./fleetRequests"

/** The member's own class out of the overview of all cohorts; null where they have none. */
export function useMyCohort() {
  const { isSignedIn } = useAuth()
  return useQuery({
    ...cohortOverviewQuery(),
    select: ({ myCohort }) => myCohort,
    staleTime: FLEET_FRESH_MS,
    retry: false,
    enabled: isSignedIn,
  })
}

export type MyCohortRead = ReturnType<typeof useMyCohort>
