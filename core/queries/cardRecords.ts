import type { QueryClient } from "@tanstack/react-query"
import type { VoyageStatus } from "../voyageStatus"
import { bioQuery } from "./bio"
import { changeAhead } from "./changeAhead"
import { type Me, meQuery } from "./me"
import { ownProfileQuery } from "./ownProfile"
import { portraitPctQuery } from "./portraitPct"

/** What a change of the member's card makes outdated. */
export const cardRecords = () => [meQuery(), bioQuery(), ownProfileQuery(), portraitPctQuery()]

type SavedFields = Partial<Omit<Me, "tags" | "voyage">> & { tags?: string[]; voyage?: VoyageStatus | null }

/** Shows what the service has just taken wherever the member's own card is cached, ahead of the next read. */
export function showSavedFields(cache: QueryClient, { voyage, ...fields }: SavedFields): void {
  changeAhead(cache, meQuery(), (me) => me && { ...me, ...fields, ...(voyage !== undefined && { voyage }) })
  changeAhead(
    cache,
    ownProfileQuery(),
    (profile) =>
      profile && { ...profile, ...fields, ...(voyage !== undefined && { voyage: voyage ?? undefined }) },
  )
}
