import { useQuery } from "@tanstack/react-query"
import { isRefusal } from "@/core/api/errors"
import { referralItemQuery } from "./queries"
import type { Referral } from "./referral"

export type ReferralItem =
  | { state: "loading" }
  | { state: "shown"; referral: Referral }
  /** `reload` is there when the read has failed on its way, so that the post may well exist. */
  | { state: "unavailable"; reload?: () => void }

/** One post, for a signed-in member. It stays through a refresh that fails, unless the service has refused it. */
export function useReferralItem(id: string): ReferralItem {
  const { data, error, isError, isFetching, isPending, refetch } = useQuery(referralItemQuery(id))
  if (!id || isRefusal(error)) return { state: "unavailable" }
  if (data?.referral) return { state: "shown", referral: data.referral }
  if (isPending || isFetching) return { state: "loading" }
  return { state: "unavailable", reload: isError ? () => void refetch() : undefined }
}
