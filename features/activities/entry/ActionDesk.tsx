/*
 * Renders the lead panel: a headline in two parts, a note on how many people are reached, the loop
 * of steps and two buttons. Its wording sits in a table of Chinese and English pairs, which the
 * hook turns into plain strings before the markup reads them. The two buttons part ways: the first
 * hands control to the parent through `onStart`, while the second opens the actions page by
 * itself. The panel keeps no state.
 */
import { StyleSheet, View } from "react-native"
import { ActionPlace } from "@/ui/ActionScroll"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ArrowButton, BarredPanel, Hairline, IndexLabel, RuledBlock } from "./pieces"
import { RelayLoop } from "./RelayLoop"

/**
 * Shared by the dot in the styles and the label beside it, so that the two stay one colour.
 */
const LIVE_GREEN = "#47603b"

/**
 * Each pair is Chinese first, English second; only the order tells them apart. `start` and
 * `progress` use the names of the button's own props, `label` and `description`, so that each can
 * be spread into it whole.
 */
const TEXTS = {
  from: ["从一场真实活动，", "From a real activity,"],
  to: ["走到一次真实见面", "to a real meeting"],
  body: [
    "选择一场确切活动，系统只触达少量同样开放的人；邀请、接受、集合方案与双边回执都留在同一条行动里。",
    "Choose a specific activity. The system reaches only a few people who are also open; invitation, acceptance, plan, and both results stay in one action.",
  ],
  promise: [
    "18+ · 第一批最多触达 3 人 · 累计不超过 5 人 · 双方同意后才进入联系与计划。",
    "18+ · first reaches up to 3 people · no more than 5 total · contact and planning begin only after mutual consent.",
  ],
  loop: ["不是匹配到人就结束", "A match is only the beginning"],
  start: {
    label: ["选择活动，开启同行", "Choose an activity"],
    description: ["开始一条真实活动同行", "Start a real activity companion journey"],
  },
  progress: {
    label: ["查看邀请与进度", "Invites and progress"],
    description: ["查看邀请与进行中的行动", "View invitations and active actions"],
  },
} as const

/**
 * The headline is one heading in two parts. The line break belongs to the first part, and the
 * second is nested so that it can have its own tone and still flow as the same text.
 */
export function ActionDesk({ onStart }: { onStart: () => void }) {
  const t = useOwnTexts(TEXTS)
  return (
    <BarredPanel color={MARITIME.red}>
      <View style={styles.line}>
        <IndexLabel color={MARITIME.red} label="ACTION / 00" />
        <Hairline />
        <Text variant="kicker" tone="dim">
          SILTPATH ACTION DESK
        </Text>
      </View>
      <Text role="heading" aria-level={2} variant="display">
        {`${t.from}\n`}
        <Text tone="danger">{t.to}</Text>
      </Text>
      <Text variant="body" tone="soft">
        {t.body}
      </Text>
      <RuledBlock>
        <View style={styles.live}>
          <View style={styles.dot} />
          <IndexLabel color={LIVE_GREEN} label="TOLVA ACTIVITY RELAY · LIVE PATH" />
        </View>
        <Text variant="caption" tone="dim">
          {t.promise}
        </Text>
      </RuledBlock>
      <RuledBlock>
        <View style={styles.loopHead}>
          <View>
            <IndexLabel color={MARITIME.red} label="THE WHOLE LOOP / 07" />
            <Text variant="heading">{t.loop}</Text>
          </View>
          <Text variant="kicker" tone="dim">
            IDENTITY → OUTCOME
          </Text>
        </View>
        <RelayLoop />
      </RuledBlock>
      <ActionPlace>
        <ArrowButton {...t.start} look="ink" isMarked onPress={onStart} />
      </ActionPlace>
      <ArrowButton {...t.progress} look="outline" onPress={() => openPage("/actions")} />
    </BarredPanel>
  )
}

/**
 * A radius of 4 is more than half of the dot's 7, which makes it a full circle.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  live: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: LIVE_GREEN },
  loopHead: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    justifyContent: "space-between",
    columnGap: 8,
  },
})
