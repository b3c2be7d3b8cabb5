import { StyleSheet } from "react-native"
import type { IntentKind } from "@/core/chat/intentKinds"
import { dinnerAt } from "@/core/dinner"
import { guidanceFor } from "@/core/guidance/guidanceFor"
import type { UserKind } from "@/core/queries/portraitPct"
import type { AskText, QuestionAbout } from "@/shell/handOffs"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { useNow } from "@/ui/useNow"

type SuggestedRepliesProps = {
  intent: IntentKind | undefined
  userKind: UserKind | null
  userPct: number | null
  onChipPress: AskText
}

/** A word in each of these would bring a card that has nothing to do with it. */
const ANSWERED_IN_WORDS = ["悄悄看就好", "帮我找认识的人", "帮我分析是渠道问题还是时机", "练引荐开场白"]
const aboutChip = (text: string): QuestionAbout | undefined =>
  ANSWERED_IN_WORDS.includes(text) ? { card: "match" } : undefined

/** Three answers that one tap sends as the member's own. */
export function SuggestedReplies({ intent, userKind, userPct, onChipPress }: SuggestedRepliesProps) {
  const { stage } = dinnerAt(useNow())
  // "我去" is no answer to a dinner that is over, or has no date yet.
  const isMoot = intent === "annual_dinner" && stage !== "open"
  return (
    <ChipRow scrolls style={styles.line}>
      {guidanceFor({ pct: userPct, kind: userKind, intent: isMoot ? undefined : intent }).map((text) => (
        <Chip key={text} label={text} onPress={() => onChipPress(text, aboutChip(text))} />
      ))}
    </ChipRow>
  )
}

const styles = StyleSheet.create({
  line: { paddingVertical: 6 },
})
