/*
 * Lays out a finished recap from top to bottom: day and number of guests, who came, the key line,
 * the topics and the next steps. It computes nothing about the notes itself and takes the order of
 * guests and topics as recapOf gives it. Sections without content are left out, while the headline
 * and the next steps stay in place.
 */
import { StyleSheet, View } from "react-native"
import { chineseDayOf } from "@/core/localTime"
import { ChipRow } from "@/ui/ChipRow"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Label } from "../kit/Label"
import { MemberAvatar } from "../kit/MemberAvatar"
import { Ruled } from "../kit/Ruled"
import { NextSteps } from "./NextSteps"
import type { EventRecap } from "./recapOf"

/**
 * The headline counts people and the basis counts notes, so the two may differ: three notes about
 * two guests read as 2 attended, from 3 notes.
 */
const TEXTS = {
  headline: [
    (day: string, count: number) => `${day} · ${count} 人到场`,
    (day: string, count: number) => `${day} · ${count} attended`,
  ],
  basis: [
    (count: number) => `基于最近 72h 落库的 ${count} 条笔记`,
    (count: number) => `From your notes of the last 72 h: ${count}`,
  ],
  localOnly: [" · 仅本地", " · this device only"],
  attendees: ["● 到场", "● WHO CAME"],
  keySentence: ["● 关键一句", "● THE KEY LINE"],
  source: [
    (name: string) => `—— 来自关于 ${name} 的笔记`,
    (name: string) => `— from your note about ${name}`,
  ],
  topics: ["● 聊了什么", "● WHAT CAME UP"],
} as const

/**
 * Limits the chips, not the count in the headline: with eleven guests the headline says 11 and
 * eight can be pressed.
 */
const SHOWN_ATTENDEES = 8

export function RecapSections({ recap }: { recap: EventRecap }) {
  const t = useOwnTexts(TEXTS)
  // Attendees can be empty although there are notes, when the directory knows none of the people
  // in them. For the same reason keySource can be undefined, and the key line then stands without
  // its source. The sentence is empty when its note held nothing but tags. The double negation
  // below turns such an empty string into false, since React Native accepts no bare string outside
  // a Text.
  const { at, noteCount, isLocalOnly, attendees, keySentence, keySource, topics } = recap
  return (
    <>
      <View>
        <Text variant="title">
          {t.headline(chineseDayOf(at), attendees.length)}
          <Text tone="danger">。</Text>
        </Text>
        <Text variant="caption" tone="dim">
          {t.basis(noteCount) + (isLocalOnly ? t.localOnly : "")}
        </Text>
      </View>
      {attendees.length > 0 && (
        <Ruled>
          <Label>{t.attendees}</Label>
          <ChipRow>
            {attendees.slice(0, SHOWN_ATTENDEES).map((member) => (
              <Pressable key={member.id} onPress={() => openProfile(member.id)} style={styles.attendee}>
                <MemberAvatar member={member} size={28} round />
                <Text variant="small">{member.name}</Text>
              </Pressable>
            ))}
          </ChipRow>
        </Ruled>
      )}
      {!!keySentence && (
        <Ruled>
          <Label>{t.keySentence}</Label>
          <View style={styles.quote}>
            <Text variant="reading">{keySentence}</Text>
            {!!keySource && (
              <Text variant="caption" tone="dim">
                {t.source(keySource)}
              </Text>
            )}
          </View>
        </Ruled>
      )}
      {topics.length > 0 && (
        <Ruled>
          <Label>{t.topics}</Label>
          <ChipRow>
            {topics.map((topic) => (
              <Tag key={topic} label={topic} />
            ))}
          </ChipRow>
        </Ruled>
      )}
      <NextSteps attendees={attendees} />
    </>
  )
}

const styles = StyleSheet.create({
  attendee: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingLeft: 6,
    paddingRight: 14,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: MARITIME.line,
  },
  quote: { gap: 4, paddingLeft: 10, borderLeftWidth: 2, borderLeftColor: MARITIME.brass },
})
