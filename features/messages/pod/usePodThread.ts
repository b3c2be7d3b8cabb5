import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef } from "react"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { podListQuery } from "@/core/queries/pods"
import { track } from "@/core/telemetry/track"
import { useIsHidden } from "@/ui/hiddenItems"
import { useIsInFront } from "@/ui/useIsInFront"
import { refreshAll } from "@/ui/useWrite"
import { podAndMessages, podMessagesQuery, podQuery } from "./pod"

const POLL_MS = 8_000

/** A pod and its messages, as this visit shows them. */
export function usePodThread(id: string) {
  const cache = useQueryClient()
  const isHidden = useIsHidden()
  // A poll marks the messages as read, so there is none while another page covers them.
  const refetchInterval = useIdlePolling(POLL_MS, { enabled: useIsInFront() })
  const { data: pod, isError: hasRecordFailed } = useQuery(podQuery(id))
  const { data: page, isError: hasPageFailed } = useQuery({ ...podMessagesQuery(id), refetchInterval })

  const wasViewed = useRef(false)
  useEffect(() => {
    if (!pod || wasViewed.current) return
    wasViewed.current = true
    track("pod_view", { podId: pod.id, kind: pod.kind, myRevealed: pod.myRevealed })
  }, [pod])

  useEffect(() => {
    if (page) refreshAll(cache, [podListQuery()])
  }, [page, cache])

  return {
    pod,
    /** A promise of anonymity: never made without the record, nor by an old one that could not be read again. */
    isSubmerged: pod !== undefined && !hasRecordFailed && pod.kind !== "meetup" && !pod.myRevealed,
    messages: page?.messages.filter((message) => !isHidden("pod_message", message.id)),
    hasFailed: hasRecordFailed || hasPageFailed,
    reload: () => refreshAll(cache, podAndMessages(id)),
  }
}
