/*
 * Presents the suggested person with a reason to write, a drafted line and three ways on. The
 * draft depends on the peer, the member's own kind and the times on offer. Rewriting sends the
 * assistant a request built from the peer, not the draft shown. Greeting opens the profile without
 * the draft, which can be selected for copying, and skipping is left to the parent.
 */
import { StyleSheet, View } from "react-native"
import { useUserKind } from "@/core/queries/portraitPct"
import { joinFacts } from "@/core/textLine"
import { askCaptain } from "@/shell/askCaptain"
import { openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { FIELD_BG, FIELD_LINE, MBtn } from "../kit/maritime"
import { PersonLine } from "../kit/PersonLine"
import { useOfferedTimes } from "../kit/useOfferedTimes"
import { buildDraft, fateRewriteSeed } from "./fateDrafts"
import type { FatePeer } from "./fateQuery"

/**
 * A first meeting names the peer's first tag, or speaks of the profiles in general when there is
 * none. The drafted text continues the sentence about the silence, so it begins with punctuation
 * and can't stand alone.
 */
const TEXTS = {
  firstMeet: [
    (tag?: string) => `第一次推 TA——${tag ? `做 ${tag}` : "档案有共鸣"}，值得认识一下。`,
    (tag?: string) => `New to you: ${tag ? `works on ${tag}` : "your profiles chime"}, and worth meeting.`,
  ],
  lastTime: [(days: number) => `上次互动是 ${days} 天前`, (days: number) => `Last in touch ${days} days ago`],
  aWhile: ["有一阵没联系了", "It has been a while"],
  drafted: ["——我替你草了一句话，不硬，可以改。", ". I drafted a line; change it as you like."],
  rewrite: ["AI 改写", "AI rewrite"],
  greet: ["打个招呼", "Say hello"],
  skip: ["暂时跳过", "Skip for now"],
} as const

export function FatePerson({ peer, onSkip }: { peer: FatePeer; onSkip: (userId: string) => void }) {
  const t = useOwnTexts(TEXTS)
  // The member's own kind, not the peer's: it sets the tone of both the draft and the rewrite
  // request.
  const kind = useUserKind()
  const times = useOfferedTimes()
  const { userId, grade, company, tags, firstMeet, daysSince } = peer
  // Null means that the number of days isn't known, and the large counter is then left out too.
  // Zero is a real value and is shown as 0 days, hence the comparison with null instead of a test
  // for truth.
  const silence = daysSince === null ? t.aWhile : t.lastTime(daysSince)
  return (
    <View style={styles.person}>
      <PersonLine person={peer} note={joinFacts(grade, company)}>
        {daysSince !== null && (
          <View style={styles.days}>
            <Text variant="display" tone="danger">
              {daysSince}
            </Text>
            <Text variant="kicker" tone="dim">
              DAYS SINCE
            </Text>
          </View>
        )}
      </PersonLine>
      <Text variant="small" tone="dim" style={styles.note}>
        {firstMeet ? t.firstMeet(tags[0]) : silence + t.drafted}
      </Text>
      <Text selectable variant="body" style={styles.draft}>
        {buildDraft(peer, kind, times)}
      </Text>
      <ButtonRow>
        <MBtn
          style={IN_ROW}
          primary
          label={t.rewrite}
          onPress={() => askCaptain(fateRewriteSeed(peer, kind), { personId: userId, card: "opener" })}
        />
        <MBtn style={IN_ROW} label={t.greet} onPress={() => openProfile(userId)} />
        <MBtn style={IN_ROW} label={t.skip} onPress={() => onSkip(userId)} />
      </ButtonRow>
    </View>
  )
}

const styles = StyleSheet.create({
  person: { gap: 10, marginTop: 8 },
  days: { alignItems: "flex-end" },
  note: { fontStyle: "italic" },
  draft: { padding: 12, borderWidth: 1, borderRadius: 8, borderColor: FIELD_LINE, backgroundColor: FIELD_BG },
})
