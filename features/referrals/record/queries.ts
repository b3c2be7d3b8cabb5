import type { QueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import type { OwnerUserId } from "@/core/stores/owner"
import { CompanyDetailSchema, CompanyTallySchema, type Referral, ReferralSchema } from "./referral"

export const REFERRALS_PATH = "/api/referrals"

const OVERVIEW_FRESH_MS = 30_000
const DETAIL_FRESH_MS = 20_000

export const referralWallQuery = () =>
  serverQuery({
    key: ["referrals", "wall"],
    path: `${REFERRALS_PATH}?wall=1`,
    schema: v.object({ wall: readableList(ReferralSchema) }),
    staleTime: OVERVIEW_FRESH_MS,
    keptOnDevice: true,
  })

export const referralBoardQuery = () =>
  serverQuery({
    key: ["referrals", "board"],
    path: REFERRALS_PATH,
    schema: v.object({ companies: readableList(CompanyTallySchema) }),
    staleTime: OVERVIEW_FRESH_MS,
    keptOnDevice: true,
  })

export const ownReferralsQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["referrals", "mine", userId || "signed-out"],
    path: `${REFERRALS_PATH}?mine=1`,
    schema: v.object({ mine: readableList(ReferralSchema) }),
    staleTime: DETAIL_FRESH_MS,
    enabled: Boolean(userId),
    keptOnDevice: true,
  })

export const companyReferralsQuery = (company: string) =>
  serverQuery({
    key: ["referrals", "company", company],
    path: () => `${REFERRALS_PATH}?company=${encodeURIComponent(company)}`,
    schema: CompanyDetailSchema,
    staleTime: DETAIL_FRESH_MS,
    keptOnDevice: true,
  })

/** The answer has no `referral` where the member may not see it. */
export const referralItemQuery = (id: string) =>
  serverQuery({
    key: ["referrals", "item", id],
    path: () => `${REFERRALS_PATH}?id=${encodeURIComponent(id)}`,
    schema: v.object({ referral: v.nullish(ReferralSchema) }),
    staleTime: DETAIL_FRESH_MS,
    enabled: Boolean(id),
    keptOnDevice: true,
  })

/** The member's own post as the device knows it, from its page or from their list. */
export const cachedOwnReferral = (
  cache: QueryClient,
  userId: OwnerUserId,
  id: string,
): Referral | undefined =>
  cache.getQueryData(referralItemQuery(id).queryKey)?.referral ??
  cache.getQueryData(ownReferralsQuery(userId).queryKey)?.mine.find((own) => own.id === id)

/** Writes what the service has just taken into the cached post. */
export function changeCachedReferral(cache: QueryClient, id: string, changes: Partial<Referral>): void {
  const { queryKey } = referralItemQuery(id)
  // A read that began before the write would bring the former post back.
  void cache.cancelQueries({ queryKey })
  cache.setQueryData(queryKey, (item) =>
    item?.referral ? { referral: { ...item.referral, ...changes } } : undefined,
  )
}

/** Everything but the single posts. */
export const REFERRAL_LISTS = ["wall", "board", "mine", "company"].map((list) => ({
  queryKey: ["referrals", list],
}))
