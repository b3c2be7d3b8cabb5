import { postAction } from "@/core/api/actions"
import { ApiError } from "@/core/api/errors"
import { refetchInbox, restartFetch } from "@/core/queries/inboxChanges"
import { useWrite, type WriteCall } from "@/ui/useWrite"
import { showAsRead } from "./inbox/inboxRecords"

const isRefusal = (error: unknown) =>
  error instanceof ApiError && error.statusCode > 0 && error.statusCode < 500

/** Tries a second time, unless the service has refused. */
function postReadMarks(ids: readonly string[], { identity }: WriteCall): Promise<unknown> {
  const post = () => postAction("/api/inbox/read", { ids }, identity)
  return post().catch((error) => (isRefusal(error) ? Promise.reject(error) : post()))
}

/** Marks entries as read, here at once and then at the service; after a failure its own view comes back, silently. */
export function useMarkInboxRead() {
  return useWrite({
    send: postReadMarks,
    laneOf: (ids) => ids.join(),
    ahead: (ids, cache) => showAsRead(cache, ids),
    onDone(_answer, ids, cache) {
      // A list that was asked for before the mark may have brought the entries back as unread.
      showAsRead(cache, ids)
      restartFetch(cache)
    },
    onFailed: (_error, _ids, cache) => refetchInbox(cache),
    failed: () => undefined,
  }).run
}
