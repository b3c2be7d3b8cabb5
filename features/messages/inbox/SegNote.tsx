/*
 * Shows one of three things for a segment without entries: a loading line, a retry button or an
 * empty state. The variant is checked first, so seg matters just for the empty state, where it
 * selects the texts.
 */
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { LoadingLine } from "@/ui/LoadingLine"
import { openPage } from "@/ui/navigation"
import { useOwnTexts } from "@/ui/texts/locale"
import type { InboxListEntry } from "./inboxEntries"

/**
 * The keys match, pod and sys have to equal the values of seg, because t[seg] is spread into
 * EmptyState. Their inner names, title and note, are therefore prop names; sys has no note.
 */
const TEXTS = {
  loading: ["加载中…", "Loading…"],
  failed: ["加载失败 · 点此重试", "Load failed · tap to retry"],
  reloading: ["重新加载中…", "Reloading…"],
  profile: ["补画像 · 更容易被对上 →", "Complete profile · improve your matches →"],
  match: {
    title: [
      "还没有匹配。\n同频线索对上，会先出现在这里。",
      "No matches yet.\nWhen signals align, they will appear here first.",
    ],
    note: ["双方都亮才互见", "You meet only after both sides reveal"],
  },
  pod: {
    title: ["还没有搭子私聊群或暗号舱。", "No companion groups or code rooms yet."],
    note: [
      "接住棋牌桌游 / 音乐搭子招募会直接进私聊群；\n标一个稀有暗号，也会自动成舱。",
      "Accept a board-game or music companion call to enter a group chat;\na shared rare code can also form a room.",
    ],
  },
  sys: {
    title: [
      "还没有通知。\n很好，说明一切顺利。",
      "No notifications.\nThat is good news — everything is running smoothly.",
    ],
  },
} as const

/**
 * Taken from the "note" entry of the list, so a segment or variant added there reaches this
 * component's types too.
 */
type SegNoteProps = Pick<Extract<InboxListEntry, { kind: "note" }>, "seg" | "variant"> & {
  isReloading: boolean
  onRetry: () => void
}

/** What a segment without entries says in their place. */
export function SegNote({ seg, variant, isReloading, onRetry }: SegNoteProps) {
  const t = useOwnTexts(TEXTS)
  if (variant === "loading") return <LoadingLine text={t.loading} />
  if (variant === "error") {
    // During a reload the button stays in place but is disabled, so further taps don't call
    // onRetry again.
    const label = isReloading ? t.reloading : t.failed
    return <Button look="secondary" label={label} disabled={isReloading} onPress={onRetry} />
  }
  const toProfile = { label: t.profile, onPress: () => openPage("/(tabs)/me") }
  // The link to the profile is offered for matches alone.
  return <EmptyState {...t[seg]} action={seg === "match" ? toProfile : undefined} />
}
