import type { QueryClient } from "@tanstack/react-query"
import { showSavedFields } from "@/core/queries/cardRecords"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { refreshAll } from "@/ui/useWrite"

/** Shows the avatar that the service now holds, wherever the member's own records are cached. */
export function syncAvatar(cache: QueryClient, avatarUrl: string): void {
  showSavedFields(cache, { avatarUrl })
  refreshAll(cache, [ownProfileQuery()])
}
