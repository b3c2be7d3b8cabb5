/*
 * Lists what concerns the member this week under a heading that counts it, and closes with buttons
 * chosen by the member's kind. The items come from the briefing query or, where it has none, from
 * the fixed samples, which a pressable notice then points out. That notice and the closing buttons
 * hand a ready question to askCaptain along with the card that is to answer it, so this card
 * itself writes nothing.
 */
import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { StyleSheet } from "react-native"
import { slashedDayOf } from "@/core/localTime"
import { briefingQuery } from "@/core/queries/briefing"
import { useUserKind } from "@/core/queries/portraitPct"
import { DAY_MS } from "@/core/shanghaiTime"
import { askCaptain } from "@/shell/askCaptain"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { sideOf } from "@/ui/texts/pairs"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"
import { BriefingLine } from "./BriefingLine"
import { BRIEFING_KIND_ACTIONS, BRIEFING_SAMPLE_ITEMS } from "./briefingContents"

const TEXTS = {
  sample: [
    "↑ 示例内容 · 告诉 AI 你在做什么 → 看真实圈内动态 →",
    "↑ A sample · tell the AI what you do → see your own circle →",
  ],
  heading: [(count: number) => `${count} 件事和你有关`, (count: number) => `${count} for you this week`],
} as const

/** What is going on in the member's circle; sample items, named as such, where there is nothing. */
export function BriefingCardImpl() {
  const t = useOwnTexts(TEXTS)
  // The closing buttons' labels are pairs from briefingContents, which useOwnTexts doesn't cover
  // here, so sideOf needs the language to pick one.
  const [language] = useLocale()
  // As long as the kind is unknown, the buttons are those of a "builder".
  const kind = useUserKind()
  // Date.now is passed, not called: React runs it once on mount, so later renders keep the same
  // week. The label runs from that day to six days after it, seven days with both ends counted.
  const [today] = useState(Date.now)
  const { data, isPending } = useQuery(briefingQuery())
  // No answer and an empty list end alike in the samples, since undefined and 0 are both falsy. A
  // single real item is enough to replace all of them.
  const items = data?.items.length ? data.items : BRIEFING_SAMPLE_ITEMS
  // Compares by identity, which works because the line above passes the constant on uncopied; a
  // spread or a map there would hide the notice. The service can also mark its own items as a
  // fallback.
  const isSample = items === BRIEFING_SAMPLE_ITEMS || data?.isFallback

  return (
    <Card>
      <Label>{`● WEEK OF ${slashedDayOf(today)}–${slashedDayOf(today + 6 * DAY_MS)}`}</Label>
      {isSample && (
        <Pressable
          onPress={() => askCaptain("帮我完善我的档案", { card: "profile_build" })}
          style={styles.sample}
        >
          <Text variant="caption" tone="warning">
            {t.sample}
          </Text>
        </Pressable>
      )}
      <Text role="heading" variant="title">
        {t.heading(items.length)}
        <Text aria-hidden style={styles.stop}>
          。
        </Text>
      </Text>
      {isPending ? <Spinner /> : items.map((item, index) => <BriefingLine key={index} item={item} />)}
      <ButtonRow>
        {BRIEFING_KIND_ACTIONS[kind ?? "builder"].map(({ label, seed, card = "match" }, index) => (
          <Btn
            style={IN_ROW}
            key={seed}
            primary={index === 0}
            label={String(sideOf(label, language))}
            onPress={() => askCaptain(seed, { card })}
          />
        ))}
      </ButtonRow>
    </Card>
  )
}

const styles = StyleSheet.create({
  sample: {
    justifyContent: "center",
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: MARITIME.warningSoft,
  },
  stop: { color: MARITIME.signal },
})
