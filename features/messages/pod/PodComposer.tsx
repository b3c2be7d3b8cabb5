/*
 * Puts the writing line below a pod's messages, or a notice in its place once the pod is archived.
 * `useMessageComposer` is told here where to post, how to read the answer and which message page
 * and list belong to the pod, and it returns the props of the line. The pod's details may still be
 * on their way, so `pod` can be undefined.
 */
import { StyleSheet } from "react-native"
import { apiPath } from "@/core/apiPath"
import { podListQuery } from "@/core/queries/pods"
import { track } from "@/core/telemetry/track"
import { Column } from "@/ui/Column"
import { MessageLine } from "@/ui/MessageLine"
import { Text } from "@/ui/Text"
import { type ComposerEvents, useMessageComposer } from "../talk/useMessageComposer"
import { type PodDetail, PodMessageSchema, podMessagesQuery } from "./pod"

type PodComposerProps = ComposerEvents & { id: string; pod: PodDetail | undefined; isSubmerged: boolean }

function placeholderFor({ pod, isSubmerged }: PodComposerProps): string {
  // Comes first because a group has its own wording, whether or not the member is submerged.
  if (pod?.kind === "meetup") return "在私聊群里确认细节…"
  return isSubmerged ? "潜水发言 · 署名仍是你的代号…" : "在舱里说点什么…"
}

export function PodComposer(props: PodComposerProps) {
  const { id, pod, onSent, onTyping } = props
  // A pod that hasn't loaded counts as not archived, so the line shows until the status is known.
  const isArchived = pod?.status === "archived"
  const { line } = useMessageComposer(
    {
      id: `pod/${id}`,
      path: () => apiPath`/api/pod/${id}/messages`,
      schema: PodMessageSchema,
      page: podMessagesQuery(id),
      list: podListQuery(),
      failed: isArchived ? "这个舱已归档 · 只读" : "发送失败 · 稍后再试",
      onDelivered: () => track("pod_message", { podId: id, kind: pod?.kind, revealed: pod?.myRevealed }),
    },
    { onSent, onTyping },
  )
  return (
    <Column style={styles.footer}>
      {isArchived ? (
        <Text variant="small" tone="dim" centered style={styles.archived}>
          这个舱已归档 · 成了你航迹里的一段 · 只读
        </Text>
      ) : (
        <MessageLine {...line} placeholder={placeholderFor(props)} sendLabel="发送" />
      )}
    </Column>
  )
}

const styles = StyleSheet.create({
  footer: { paddingTop: 8, paddingBottom: 10 },
  archived: { paddingVertical: 10 },
})
