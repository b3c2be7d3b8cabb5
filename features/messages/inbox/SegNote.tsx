import { useRouter } from "expo-router"
import { Pressable, StyleSheet } from "react-native"
import { FONT } from "@/ui/fonts"
import { LoadingLine } from "@/ui/LoadingLine"
import { PanelButton } from "@/ui/PanelButton"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { EmptyPanel } from "./EmptyPanel"
import type { InboxListEntry, NotedSegment } from "./inboxEntries"

const TEXTS = {
  loading: ["加载中…", "Loading…"],
  failed: ["加载失败 · 点此重试", "Load failed · tap to retry"],
  reloading: ["重新加载中…", "Reloading…"],
  profile: ["补画像 · 更容易被对上 →", "Complete profile · improve your matches →"],
} as const

const EMPTY = {
  match: [
    ["还没有匹配。", "同频线索对上，会先出现在这里。"],
    ["No matches yet.", "When signals align, they will appear here first."],
  ],
  pod: [["还没有搭子私聊群或暗号舱。"], ["No companion groups or code rooms yet."]],
  sys: [
    ["还没有通知。", "很好，说明一切顺利。"],
    ["No notifications.", "That is good news — everything is running smoothly."],
  ],
} as const

const CAPTIONS = {
  match: ["双方都亮才互见", "You meet only after both sides reveal"],
  pod: [
    "接住棋牌桌游 / 音乐搭子招募会直接进私聊群；\n标一个稀有暗号，也会自动成舱。",
    "Accept a board-game or music companion call to enter a group chat;\na shared rare code can also form a room.",
  ],
  sys: ["", ""],
} as const

type SegNoteProps = Pick<Extract<InboxListEntry, { kind: "note" }>, "seg" | "variant"> & {
  isReloading: boolean
  onRetry: () => void
}

/** What a segment without entries says in their place. */
export function SegNote({ seg, variant, isReloading, onRetry }: SegNoteProps) {
  const t = useOwnTexts(TEXTS)
  if (variant === "empty") return <NothingHere seg={seg} />
  if (variant === "loading") return <LoadingLine text={t.loading} />
  return (
    <Pressable
      role="button"
      disabled={isReloading}
      onPress={onRetry}
      style={[styles.failed, isReloading && styles.reloading]}
    >
      <Text style={styles.failedLabel}>{isReloading ? t.reloading : t.failed}</Text>
    </Pressable>
  )
}

function NothingHere({ seg }: { seg: NotedSegment }) {
  const t = useOwnTexts(TEXTS)
  const lines = useOwnTexts(EMPTY)[seg]
  const caption = useOwnTexts(CAPTIONS)[seg]
  const router = useRouter()
  return (
    <EmptyPanel lines={lines} caption={caption}>
      {seg === "match" && <PanelButton label={t.profile} onPress={() => router.navigate("/(tabs)/me")} />}
    </EmptyPanel>
  )
}

const styles = StyleSheet.create({
  failed: {
    minHeight: 52,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 8,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  reloading: { opacity: 0.6 },
  failedLabel: { color: MARITIME.red, fontFamily: FONT.mono, fontSize: 13, fontWeight: "700" },
})
