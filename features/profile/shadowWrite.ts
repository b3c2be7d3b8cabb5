import type { QueryClient } from "@tanstack/react-query"
import { postAction } from "@/core/api/actions"
import { presentableServerText } from "@/core/api/errors"
import { isRecord } from "@/core/json"
import type { ProfileView } from "@/core/queries/ownProfile"

const SHADOW_DAYS = 30

const EVERY_PROFILE = { queryKey: ["profile"] }

/** What the service says to it, and when the shadow ends: 0 when it is off. */
type ShadowAnswer = { words: string | undefined; until: number }

/**
 * Hides the member from the circle, or shows them again. The caller adds its own words:
 * `useWrite({ ...shadowWrite, done: ({ words }) => words ?? t.switched, failed })`.
 */
export const shadowWrite = {
  async send(enable: boolean): Promise<ShadowAnswer> {
    const answer = await postAction("/api/me/shadow", { enable, days: SHADOW_DAYS })
    const { message, shadowUntil } = isRecord(answer) ? answer : {}
    return { words: presentableServerText(message), until: Date.parse(String(shadowUntil)) || 0 }
  },
  /** The own record is cached once for each way to it, and every switch shows one of them. */
  onDone(_answer: ShadowAnswer, shadow: boolean, cache: QueryClient): void {
    cache.setQueriesData<ProfileView>(EVERY_PROFILE, (record) =>
      record?.tone === "self" ? { ...record, shadow } : undefined,
    )
  },
  refreshes: [EVERY_PROFILE],
  // A switch that was refused shows what still holds.
  refreshesOnFailure: true,
}
