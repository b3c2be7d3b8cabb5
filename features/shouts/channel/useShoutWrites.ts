/*
 * Bundles the four writes on a shout: catching or joining, restoring its thread, withdrawing it
 * and closing its recruitment. Each takes the shout's id, names the cached lists it makes stale
 * and brings its own toasts. Only the first two lead to another page. A catch is the most
 * involved, since it may end in a group, in a thread or in neither, and has a second way to learn
 * its outcome.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { deleteAction, patchAction, postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { isRecord } from "@/core/json"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { podListQuery } from "@/core/queries/pods"
import { looseFlag, looseText, numberOrNull } from "@/core/queries/recordFields"
import { ALL_SHOUTS, shoutsQuery } from "@/core/queries/shouts"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { openPod, openThread } from "@/ui/navigation"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { openedThread } from "./openedThread"

const TEXTS = {
  caught: ["已接住 · 进入私聊", "Caught · opening DM"],
  joined: [
    (headcount: string) => `已加入私聊群 · ${headcount} 人`,
    (headcount: string) => `Joined group chat · ${headcount}`,
  ],
  catchFailed: ["接不上，可能已经被人抢先了", "Could not catch it · someone may have got there first"],
  restored: ["私聊已恢复", "DM restored"],
  restoreFailed: ["私聊暂时无法恢复，请稍后重试", "The DM could not be restored · try again later"],
  withdrawn: ["已撤回", "Withdrawn"],
  withdrawFailed: ["撤不了", "Could not withdraw"],
  closed: ["已结束公开招募 · 私聊群继续保留", "Public recruitment closed · group chat remains available"],
  closeFailed: ["暂时结束不了招募", "Recruitment could not be closed yet"],
} as const

/**
 * Reads two sources, the reply to a claim and a shout from the member's own list, into one shape.
 * Outside group mode `podId` is emptied, so that later steps need only test whether it is filled.
 * With 3 members of at most 5 the headcount is `3/5`; a null joins as nothing, which leaves `3/`.
 */
const CatchSchema = v.pipe(
  v.object({
    groupMode: looseFlag,
    podId: looseText,
    memberCount: numberOrNull,
    maxMembers: numberOrNull,
    dmId: looseText,
    meetupId: looseText,
  }),
  v.transform(({ groupMode, podId, memberCount, maxMembers, dmId, meetupId }) => ({
    podId: groupMode ? podId : "",
    headcount: [memberCount, maxMembers].join("/"),
    dmId,
    meetupId,
  })),
)

const catchShout = (id: string, queries: QueryClient) =>
  sendOrFind(
    async () => {
      const answer = await postAction(apiPath`/api/shouts/${id}/claim`)
      // A reply that is no record is read as an empty object, so the schema's fields decide what
      // comes of it.
      return v.parse(CatchSchema, isRecord(answer) ? answer : {})
    },
    // The shout has left the open ones, and its author waits in the thread.
    async () => {
      // A `staleTime` of 0 forces a fresh read, as a cached list may date from before the claim
      // and would lack the shout. It is tried once.
      const mine = await queries.fetchQuery({ ...shoutsQuery("claimed-by-me"), staleTime: 0, retry: false })
      const caught = mine.items.find((shout) => shout.id === id)
      // Gives undefined when the shout is not among those the member has caught. One that is found
      // goes through the same schema as a direct reply, so the steps after it see no difference.
      return caught && v.parse(CatchSchema, caught)
    },
  )

/** What a member does with a shout, each by its id. `showCaught` follows a catch that has opened no thread. */
export function useShoutWrites({ showCaught }: { showCaught: () => void }) {
  const t = useOwnTexts(TEXTS)
  const queries = useQueryClient()
  const claim = useWrite({
    send: (id: string) => catchShout(id, queries),
    refreshes: [ALL_SHOUTS, podListQuery(), ALL_CURRENT_ACTIONS],
    refreshesOnFailure: true,
    // A filled `podId` means a group was joined, and the toast then shows the headcount.
    done: ({ podId, headcount }) => ({ text: podId ? t.joined(headcount) : t.caught, ms: 1_600 }),
    failed: t.catchFailed,
    // The chain stops at the first filled id, so `showCaught` runs only when there is neither a
    // group nor a thread to open.
    onDoneHere: ({ podId, dmId }) => podId || dmId || showCaught(),
    // The group goes first, in step with the toast above. With neither id nothing is opened here.
    opensPage({ podId, dmId, meetupId }) {
      if (podId) openPod(podId)
      else if (dmId) openThread({ id: dmId, meetupId })
    },
  })
  // The reply must name a thread: without one `openedThread` throws and the write ends in
  // `restoreFailed`, not in a toast of success.
  const restore = useWrite({
    send: async (id: string) =>
      openedThread(await postAction(apiPath`/api/shouts/${id}/conversation/repair`)),
    refreshes: [ALL_SHOUTS],
    refreshesOnFailure: true,
    done: { text: t.restored, ms: 1_600 },
    failed: t.restoreFailed,
    opensPage: openThread,
  })
  // Deletes the shout, whereas `close` patches it. `shoutControls` offers this one for an open
  // shout unless it is a group of more than one member.
  const withdraw = useWrite({
    send: (id: string) => deleteAction(apiPath`/api/shouts/${id}`),
    refreshes: [ALL_SHOUTS, ALL_CURRENT_ACTIONS],
    refreshesOnFailure: true,
    done: { text: t.withdrawn, ms: 1_800 },
    failed: t.withdrawFailed,
  })
  const close = useWrite({
    send: (id: string) => patchAction(apiPath`/api/shouts/${id}`, { action: "close_recruitment" }),
    refreshes: [ALL_SHOUTS, podListQuery()],
    done: { text: t.closed, ms: 2_200 },
    failed: t.closeFailed,
  })
  return { claim, restore, withdraw, close }
}

/**
 * Derived from the hook, so that lists and cards follow whatever it returns.
 */
export type ShoutWrites = ReturnType<typeof useShoutWrites>
