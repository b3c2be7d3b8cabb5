/*
 * Draws one message of a pod. Its kind and its sender decide the form: a centered pill for a
 * notice, otherwise a bubble with text and time, styled as the member's own or as another's.
 * Another's bubble has a signature above it and the content actions below, which are given the
 * pod's queries to refresh. `speakerOf` names the sender as plain text.
 */
import { memo } from "react"
import { StyleSheet, View } from "react-native"
import { clockOf } from "@/core/localTime"
import { joinFacts } from "@/core/textLine"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { SpokenOnly } from "@/ui/SpokenOnly"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { bubbleStyles } from "../talk/bubbleStyles"
import { type PodMessage, podAndMessages } from "./pod"

/** Whoever wrote a message: a revealed member's name, or a code. Nobody signs the pod's own notices. */
export const speakerOf = ({ kind, author, ref }: PodMessage): string =>
  kind === "system" ? "" : author?.name || ref

/** One message of a pod: its own notice, the member's, or another's, which can be reported. */
export const PodBubble = memo(function PodBubble({ podId, msg }: { podId: string; msg: PodMessage }) {
  // Drawn again only when `podId` or the `msg` object itself changes, so a changed message must
  // come as a new object.
  const { id, kind, content, fromMe } = msg
  // A message from another with neither author nor code has nobody to sign it, so it is drawn as a
  // notice whatever its kind.
  if (kind === "system" || !(fromMe || msg.author || msg.ref)) {
    return (
      <Text variant="caption" tone="brass" centered style={styles.pill}>
        {content}
      </Text>
    )
  }
  const isOutcome = kind === "outcome"
  // An outcome has a light ground even when it is the member's own, so it keeps the ink tone.
  const isDark = fromMe && !isOutcome
  return (
    <>
      {!fromMe && <Signature msg={msg} />}
      <View
        style={[
          bubbleStyles.bubble,
          fromMe ? bubbleStyles.own : bubbleStyles.peers,
          isOutcome && styles.outcome,
        ]}
      >
        {fromMe && <SpokenOnly text="你: " />}
        {isOutcome && (
          <Text variant="caption" tone="brass" bold>
            ★ 舱的收成
          </Text>
        )}
        <Text variant="reading" tone={isDark ? "onDark" : "ink"}>
          {content}
        </Text>
        <Text variant="meta" tone={isDark ? "onDarkDim" : "dim"} style={bubbleStyles.time}>
          {clockOf(msg.createdAt)}
        </Text>
      </View>
      {!fromMe && (
        <UgcContentActions
          targetType="pod_message"
          targetId={id}
          testIDPrefix={`pod-message-${id}`}
          refreshes={podAndMessages(podId)}
          style={bubbleStyles.safety}
        />
      )}
    </>
  )
})

function Signature({ msg }: { msg: PodMessage }) {
  const { author } = msg
  // An author whose name is empty is signed by code like a hidden one; dots stand in where the
  // code is empty too.
  if (!author?.name) {
    return (
      <Text variant="caption" tone="dim" style={styles.signature}>
        {msg.ref || "●●"}
      </Text>
    )
  }
  // Schools missing from the table share one tone.
  const color = SCHOOL_TONE.get(author.school) ?? MARITIME.brassDeep
  return (
    <Text variant="caption" bold style={[styles.signature, { color }]}>
      {joinFacts(author.name, author.school)}
    </Text>
  )
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: "center",
    maxWidth: "88%",
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: MARITIME.hairline,
    borderRadius: 14,
    backgroundColor: MARITIME.notice,
  },
  outcome: { borderWidth: 1.5, borderColor: MARITIME.brass, backgroundColor: "#fff7e2" },
  signature: { marginBottom: 3, marginLeft: 8 },
})
