import { useQuery } from "@tanstack/react-query"
import type { MyCohort } from "@/core/queries/cohorts"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { meQuery } from "@/core/queries/me"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { type ClassIdentity, isClassIdentityComplete } from "../application/fleetApplication"
import { FLEET_FRESH_MS, fleetApplicationQuery } from "../parts/fleetRequests"
import { useMyCohort } from "../parts/useMyCohort"

export type FleetInvitation = {
  identity: ClassIdentity
  code: string
  cohort: MyCohort | null | undefined
  inviter: string | undefined
}

type InvitationRead =
  | { status: "loading" | "signedOut" | "noClass" }
  | { status: "failed"; retry: () => void }
  | { status: "ready"; invitation: FleetInvitation }

/** All that the invitation is made of. It can do without the cohort and the member's name, but not without a code. */
export function useFleetInvitation(): InvitationRead {
  const { isSignedIn, user } = useAuth()
  const reading = { enabled: isSignedIn, staleTime: FLEET_FRESH_MS }
  const application = useQuery({ ...fleetApplicationQuery(user?.id), ...reading })
  const inviteCode = useQuery({ ...inviteCodeQuery(user?.id), ...reading })
  const me = useQuery({ ...meQuery(), ...reading })
  const cohort = useMyCohort()

  if (!isSignedIn) return { status: "signedOut" }
  // Not `isPending` alone, which comes back whenever a failed read is tried again, and would take the poster away.
  if (me.isPending && !me.isFetched) return { status: "loading" }

  const identity = application.data
  const code = inviteCode.data?.code
  if (identity && isClassIdentityComplete(identity) && code) {
    const inviter = me.data?.name || me.data?.nickname
    return { status: "ready", invitation: { identity, code, cohort: cohort.data, inviter } }
  }
  if ([application, inviteCode].some((read) => read.isPending || read.isFetching))
    return { status: "loading" }
  if (code && !application.isError) return { status: "noClass" }
  const retry = () => {
    for (const read of [application, inviteCode, me]) void read.refetch()
  }
  return { status: "failed", retry }
}
