import { StyleSheet } from "react-native"
import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMessage } from "@/core/chat/messages"
import { dinnerAt } from "@/core/dinner"
import { guidanceFor } from "@/core/guidance/guidanceFor"
import { ownValue } from "@/core/ownValue"
import { useMembersQuery } from "@/core/queries/members"
import type { UserKind } from "@/core/queries/portraitPct"
import type { AskText, QuestionAbout } from "@/shell/handOffs"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { useNow } from "@/ui/useNow"

type SuggestedRepliesProps = {
  reply: ChatMessage
  userKind: UserKind | null
  userPct: number | null
  onChipPress: AskText
}

/** The cards that some of them promise. A word in those of "match" would bring one that has nothing to do with it. */
const CARDS: Readonly<Record<string, IntentKind>> = {
  悄悄看就好: "match",
  帮我找认识的人: "match",
  帮我分析是渠道问题还是时机: "match",
  练引荐开场白: "match",
  "帮我找 3 个值得认识的人": "match",
  帮我写条开场白: "opener",
  直接给我开场白: "opener",
  帮我引荐给更远的圈子: "intro",
  我想发起一个局: "meetup",
  看今天的圈子简报: "briefing",
  记下我改变的原因: "memo",
  看我的徽章墙: "badges",
  我想当下月主理人: "curator",
  "帮我静音 30 天": "shadow",
}

function aboutChip(text: string): QuestionAbout | undefined {
  const card = ownValue(CARDS, text)
  return card && { card }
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
  const texts = guidanceFor({ pct: userPct, kind: userKind, intent: isMoot ? undefined : intent })
  return (
    <ChipRow scrolls style={styles.line}>
      {texts
        .filter((text) => namesSomebody || text !== ABOUT_THE_NAMED)
        .map((text) => (
          <Chip key={text} label={text} onPress={() => onChipPress(text, aboutChip(text))} />
        ))}
    </ChipRow>
  )
}

const styles = StyleSheet.create({
  line: { paddingVertical: 6 },
})
