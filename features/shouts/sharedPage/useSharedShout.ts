import { events, track } from "@/core/telemetry/track"
import { pageOrigin } from "@/platform/page"
import { useReadOnce } from "@/ui/useReadOnce"
import { readSharedShout } from "./sharedShout"

/** `shout` is undefined while it is read. */
export function useSharedShout({ id, hasInvite }: { id: string; hasInvite: boolean }) {
  const { data, isFetching, refetch } = useReadOnce(["shared-shout", id], async ({ signal }) => {
    const shout = await readSharedShout(id)
    // Only a web address counts as carrying an invite.
    const props = { status: shout.status, hasInvite: hasInvite && pageOrigin !== undefined }
    if (!signal.aborted) track(events.shoutViewOpen, props)
    return shout
  })
  return { shout: isFetching ? undefined : data, retry: () => void refetch() }
}
