import type { QueryClient } from "@tanstack/react-query"
import { bioQuery } from "@/core/queries/bio"
import { changeAhead } from "@/core/queries/changeAhead"
import { meQuery } from "@/core/queries/me"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { refreshAll } from "@/ui/useWrite"

/** What a change of the member's card makes outdated. */
export const cardRecords = () => [meQuery(), bioQuery(), ownProfileQuery(), portraitPctQuery()]

/** Shows the avatar that the service now holds, wherever the member's own records are cached. */
export function syncAvatar(cache: QueryClient, avatarUrl: string): void {
  changeAhead(cache, meQuery(), (me) => me && { ...me, avatarUrl })
  changeAhead(cache, ownProfileQuery(), (profile) => profile && { ...profile, avatarUrl })
  refreshAll(cache, [ownProfileQuery()])
}
