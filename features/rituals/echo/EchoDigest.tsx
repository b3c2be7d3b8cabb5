/*
 * Draws a card that sums up the member's unseen signals as lines to tap. The query's data goes
 * through digestLines, and the result decides both what is drawn and whether useWakeCard is told
 * that there is content. A tap is tracked first and then leads to a page or, for a line that
 * carries a watch, to the caller's handler.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { type EchoWatch, echoDigestQuery } from "@/core/queries/echo"
import { track } from "@/core/telemetry/track"
import { Icon } from "@/ui/Icon"
import { type Href, openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { WakePanel } from "../wake/WakePanel"
import { type DigestLine, digestLines } from "./digestLines"

const BRICK = "#9a3324"

type EchoDigestProps = WakeCardProps & { onProbeWatchPress: (watch: EchoWatch) => void }

/** What has pointed at the member while they were away, in three lines at most. It marks nothing as seen. */
export function EchoDigest({ onProbeWatchPress, onStatusChange }: EchoDigestProps) {
  const read = useQuery(echoDigestQuery())
  // While nothing has been read, or when hasAny is false, there are no lines whatever the single
  // counts say. hasAny can also be true without a line to show, which is why content is judged by
  // lines.length.
  const lines = read.data?.hasAny ? digestLines(read.data) : []
  // This hook has to run on every render, so the early return comes after it and no other hook may
  // follow below.
  if (!useWakeCard(read, { hasContent: lines.length > 0, onStatusChange })) return null

  function openAll(): void {
    track("echo_open", { from: "chat_hero", unseen: read.data?.unseen ?? 0 })
    openPage("/echo")
  }

  // A line with a watch does not open its route here: the callback takes over, though the route is
  // still tracked. The cast is needed because DigestLine types the route as a plain string.
  function openLine({ route, watch }: DigestLine): void {
    track("echo_line", { route })
    if (watch) onProbeWatchPress(watch)
    else openPage(route as Href)
  }

  return (
    <WakePanel
      eyebrow="≈ 回声 · 你不在的时候"
      accent={BRICK}
      aside={<TextLink label="看全部 →" variant="meta" bold color={BRICK} hitSlop={12} onPress={openAll} />}
    >
      <View style={styles.lines}>
        {lines.map((line) => (
          <Pressable key={line.text} onPress={() => openLine(line)} style={styles.line}>
            <View style={styles.dot} />
            <Text variant="small" tone="soft" numberOfLines={1} style={styles.words}>
              {line.text}
            </Text>
            <Icon name="chevron-forward" size={14} color={BRICK} />
          </Pressable>
        ))}
      </View>
      <Text variant="meta" tone="dim">
        都是真实指向你的信号 · 点哪行进哪
      </Text>
    </WakePanel>
  )
}

const styles = StyleSheet.create({
  lines: { gap: 6, marginTop: 2 },
  line: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: withAlpha(BRICK, 0.06),
  },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: BRICK },
  words: { flex: 1 },
})
