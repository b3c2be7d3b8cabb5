import { StyleSheet, View } from "react-native"
import { ChipRow } from "@/ui/ChipRow"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { monthAndDay } from "../kit/dates"
import { Label } from "../kit/Label"
import { MemberAvatar } from "../kit/MemberAvatar"
import { Ruled } from "../kit/Ruled"
import { NextSteps } from "./NextSteps"
import type { Recap } from "./recapOf"

const SHOWN_ATTENDEES = 8

export function RecapSections({ recap }: { recap: Recap }) {
  const { at, noteCount, isLocalOnly, attendees, keySentence, keySource, topics } = recap
  return (
    <>
      <View>
        <Text variant="title">
          {`${monthAndDay(at)} · ${attendees.length} 人到场`}
          <Text tone="danger">。</Text>
        </Text>
        <Text variant="caption" tone="dim">
          {`基于最近 72h 落库的 ${noteCount} 条笔记${isLocalOnly ? " · 仅本地" : ""}`}
        </Text>
      </View>
      {attendees.length > 0 && (
        <Ruled>
          <Label>● 到场</Label>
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
          <Label>● 关键一句</Label>
          <View style={styles.quote}>
            <Text variant="reading">{keySentence}</Text>
            {!!keySource && <Text variant="caption" tone="dim">{`—— 来自关于 ${keySource} 的笔记`}</Text>}
          </View>
        </Ruled>
      )}
      {topics.length > 0 && (
        <Ruled>
          <Label>● 聊了什么</Label>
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
