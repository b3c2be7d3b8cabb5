import { assertDone } from "@/core/api/actions"
import { api } from "@/core/api/api"
import { apiPath } from "@/core/apiPath"
import type { HeldIdentity } from "@/core/session/session"
import { fixFields } from "../location/readFix"
import type { PresenceUpdate } from "../records/presence"
import type { Fix } from "../rules/gates"

/** One member's posts about their position in one game. None goes out once that member has signed out. */
export function createPresencePosts(expeditionId: string, identity: HeldIdentity) {
  const sharesUnderWay = new Set<Promise<unknown>>()

  async function postPresence(update: PresenceUpdate): Promise<void> {
    const path = apiPath`/api/expedition/${expeditionId}/presence`
    // A stop must outlive the page that is being closed.
    const keepalive = !update.sharing
    assertDone(await api(path, { method: "POST", body: JSON.stringify(update), identity, keepalive }))
  }

  const stop = () => postPresence({ sharing: false, capturedAt: new Date().toISOString() })
  /** If it fails, the point lapses by itself. */
  const stopQuietly = () => void stop().catch(() => {})

  return {
    stop,

    share(fix: Fix): Promise<void> {
      const post = postPresence({ sharing: true, ...fixFields(fix) })
      sharesUnderWay.add(post)
      return post.finally(() => sharesUnderWay.delete(post))
    },

    isShareUnderWay: () => sharesUnderWay.size > 0,

    /** A share that is still under way may arrive after the stop, so another stop follows once it has settled. */
    withdraw({ unless }: { unless: () => boolean }): void {
      stopQuietly()
      if (sharesUnderWay.size > 0)
        void Promise.allSettled([...sharesUnderWay]).then(() => unless() || stopQuietly())
    },
  }
}
