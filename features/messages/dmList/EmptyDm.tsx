/*
 * Fills the place of an empty conversation list with an explanation and one action, which hands a
 * ready-made request to `askCaptain`.
 */
import { askCaptain } from "@/shell/askCaptain"
import { EmptyState } from "@/ui/EmptyState"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  title: ["还没有私聊", "No direct messages yet"],
  line: [
    "暗投、约咖啡或漂流瓶被接受后，会在这里开一场对话。",
    "A conversation appears here after an introduction, coffee invite, or drift bottle is accepted.",
  ],
  arrange: ["发起一次约见 →", "Arrange a meetup →"],
  seed: ["帮我发起一次约见", "Help me arrange a meetup"],
} as const

/** Tells a member without conversations how one begins. */
export function EmptyDm() {
  const t = useOwnTexts(TEXTS)
  // The button shows `arrange`, but `seed` is what gets passed on, in the language the member
  // reads.
  return (
    <EmptyState
      kicker="NO PRIVATE CHANNEL"
      title={t.title}
      note={t.line}
      action={{ label: t.arrange, onPress: () => askCaptain(t.seed, { card: "match" }) }}
    />
  )
}
