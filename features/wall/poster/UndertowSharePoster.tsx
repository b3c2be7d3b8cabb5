import { useState } from "react"
import { StyleSheet } from "react-native"
import { track } from "@/core/telemetry/track"
import { Icon } from "@/ui/Icon"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import type { UndertowPost } from "../record/undertowPost"

const PosterSheet = loadOnDemand(async () => (await import("./PosterSheet")).PosterSheet, {
  placeholder: <Spinner />,
})

type UndertowSharePosterProps = {
  post: UndertowPost
  /** As it is shown, with the member's own "me too" that is still under way. */
  reactionCount: number
}

/** Stands on every post, so the poster's code comes only with the first press. */
export function UndertowSharePoster({
  post: { id, kind, topic, body },
  reactionCount,
}: UndertowSharePosterProps) {
  const [isOpen, setIsOpen] = useState(false)
  function open() {
    track("undertow_share_open", { topic, kind })
    setIsOpen(true)
  }
  return (
    <>
      <Pressable aria-label="制成分享卡" onPress={open} style={styles.button}>
        <Icon name="image" size={14} color={MARITIME.brassDeep} />
        <Text variant="caption" tone="brass">
          制成分享卡 ↗
        </Text>
      </Pressable>
      {isOpen && (
        <PosterSheet
          post={{ postId: id, kind, topic, body, reactionCount }}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ button: { flexDirection: "row", alignItems: "center", gap: 4 } })
