/*
 * Reads four queries for the signed-in user and folds them into one state: loading, failed with a
 * retry, or loaded.
 */
import { useQuery } from "@tanstack/react-query"
import { deedCheckinsForCard } from "@/core/deedCheckin"
import { deedCheckinsQuery } from "@/core/queries/deedCheckins"
import { highlightsQuery } from "@/core/queries/highlights"
import { type InviteCodeRecord, inviteCodeQuery } from "@/core/queries/inviteCode"
import { meProfileQuery } from "@/core/queries/me"
import { useUser } from "@/core/session/InviteAuthProvider"
import type { CardRecords } from "../card/cardContent"

export type OwnCardRecords = CardRecords & { invite: InviteCodeRecord }

type CardRead =
  | { status: "loading" }
  | { status: "failed"; retry: () => void }
  | { status: "loaded"; records: OwnCardRecords }

/** A card needs the profile and the invite code. It does without check-ins that fail, and never waits for highlights. */
export function useCardRecords(): CardRead {
  const userId = useUser().user?.id
  const me = useQuery(meProfileQuery(userId))
  const invite = useQuery(inviteCodeQuery(userId))
  const highlights = useQuery(highlightsQuery(userId))
  const deeds = useQuery(deedCheckinsQuery(userId))

  // An invite that was read but has no code counts as lacking, just like a failed one.
  const lacking = [...(me.data ? [] : [me]), ...(invite.data?.code ? [] : [invite])]
  // Failure is checked before loading, so it shows even while check-ins are pending. A read that
  // is being fetched again doesn't count, which turns a retry back into loading.
  if (lacking.some(({ isFetched, isFetching }) => isFetched && !isFetching)) {
    const retry = () => {
      for (const read of [me, invite, highlights, deeds]) void read.refetch()
    }
    return { status: "failed", retry }
  }
  // `isFetched` is true after an error too, so check-ins only have to be answered.
  if (!me.data || !invite.data?.code || !deeds.isFetched) return { status: "loading" }
  const checkins = deedCheckinsForCard(deeds.data?.checkins)
  return {
    status: "loaded",
    records: { me: me.data, invite: invite.data, highlights: highlights.data, checkins },
  }
}
