import type { QueryClient } from "@tanstack/react-query"
import { changeAhead } from "@/core/queries/changeAhead"
import { meQuery } from "@/core/queries/me"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { refreshAll } from "@/ui/useWrite"

/** Shows the avatar that the service now holds, wherever the member's own records are cached. */
export function syncAvatar(cache: QueryClient, avatarUrl: string): void {
  changeAhead(cache, meQuery(), (me) => me && { ...me, avatarUrl })
  changeAhead(cache, ownProfileQuery(), (profile) => profile && { ...profile, avatarUrl })
  refreshAll(cache, [ownProfileQuery()])
}
