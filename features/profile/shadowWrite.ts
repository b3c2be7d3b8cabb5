import type { QueryClient } from "@tanstack/react-query"
import { postAction } from "@/core/api/actions"
import { presentableServerText } from "@/core/api/errors"
import { isRecord } from "@/core/json"
import { ownProfileQuery, type ProfileView } from "@/core/queries/ownProfile"

const SHADOW_DAYS = 30

/**
 * Hides the member from the circle, or shows them again. It answers the service's words, if any; the caller adds its
 * own: `useWrite({ ...shadowWrite, done: (words) => words ?? t.switched, failed })`.
 */
export const shadowWrite = {
  async send(enable: boolean): Promise<string | undefined> {
    const answer = await postAction("/api/me/shadow", { enable, days: SHADOW_DAYS })
    return isRecord(answer) ? presentableServerText(answer.message) : undefined
  },
  /** The own record is cached once for each way to it, and every switch shows one of them. */
  onDone(_words: string | undefined, shadow: boolean, cache: QueryClient): void {
    cache.setQueriesData<ProfileView>({ queryKey: ["profile"] }, (record) =>
      record?.tone === "self" ? { ...record, shadow } : undefined,
    )
  },
  refreshes: [ownProfileQuery()],
}
