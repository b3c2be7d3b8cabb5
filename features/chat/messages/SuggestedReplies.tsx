import { StyleSheet } from "react-native"
import type { ChatMessage } from "@/core/chat/messages"
import { dinnerAt } from "@/core/dinner"
import { guidanceFor, isEnglish } from "@/core/guidance/guidanceFor"
import { ENGLISH_CHAT_GUIDANCE, textOfReply } from "@/core/guidance/tierTexts"
import { useMembersQuery } from "@/core/queries/members"
import type { UserKind } from "@/core/queries/portraitPct"
import type { AskText } from "@/shell/handOffs"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { useNow } from "@/ui/useNow"

type SuggestedRepliesProps = {
  reply: ChatMessage
  userKind: UserKind | null
  userPct: number | null
  onChipPress: AskText
}

const ABOUT_THE_NAMED = "约 TA 喝杯咖啡"

/** As far as the directory has been read: no reply fetches it for a chip. */
function useNamesSomebody({ content, matches, personId }: ChatMessage): boolean {
  const { data: members = [] } = useMembersQuery("", false)
  return (
    !!personId ||
    !!matches?.items?.length ||
    members.some(({ name }) => name.length > 1 && content.includes(name))
  )
}

/** Up to three answers that one tap sends as the member's own. */
export function SuggestedReplies({ reply, userKind, userPct, onChipPress }: SuggestedRepliesProps) {
  const { intent } = reply
  const { stage } = dinnerAt(useNow())
  const namesSomebody = useNamesSomebody(reply)
  // "我去" is no answer to a dinner that is over, or has no date yet.
  const isMoot = intent === "annual_dinner" && stage !== "open"
  const replies = isEnglish(reply.content)
    ? ENGLISH_CHAT_GUIDANCE[namesSomebody ? "named" : "nobody"]
    : guidanceFor({ pct: userPct, kind: userKind, intent: isMoot ? undefined : intent })
  return (
    <ChipRow scrolls style={styles.line}>
      {replies
        .filter((line) => namesSomebody || line !== ABOUT_THE_NAMED)
        .map((line) => {
          const text = textOfReply(line)
          const about = typeof line === "string" ? undefined : { card: line.card }
          return <Chip key={text} label={text} onPress={() => onChipPress(text, about)} />
        })}
    </ChipRow>
  )
}

const styles = StyleSheet.create({
  line: { paddingVertical: 6 },
})
