/*
 * Shows the day's brief as a panel of numbered entries, or a sample in its place. The brief may be
 * missing, or may be in a language the member has not chosen; in both cases title and entry come
 * from the locale texts instead. Either way the entries take the same shape and go through
 * BriefItem, which hands a question back through onAsk.
 */
import { StyleSheet, View } from "react-native"
import type { BriefingPayload } from "@/core/queries/briefing"
import type { AskText } from "@/shell/handOffs"
import { MARITIME } from "@/ui/palette"
import { SectionHeader } from "@/ui/sections/SectionHeader"
import { Tag, tintedTag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts, useText } from "@/ui/texts/locale"
import { RailedPanel } from "../bridge/RailedPanel"
import { BriefItem } from "./BriefItem"

/**
 * A longer brief is cut to its first three entries, in the order in which the service sent them.
 */
const MOST_ITEMS = 3

const TEXTS = { title: ["今日航海简报", "Daily voyage brief"], sample: ["示例", "SAMPLE"] } as const

type DailyBriefProps = {
  /**
   * Undefined while there is nothing to show. The useBrief hook also turns a brief without items
   * into undefined, so one that arrives from there has at least one entry.
   */
  brief: BriefingPayload | undefined
  dateLabel: string
  onAsk: AskText
}

/** Section 06: what in the circle concerns the member today. The service writes it in Chinese only. */
export function DailyBrief({ brief, dateLabel, onAsk }: DailyBriefProps) {
  const t = useOwnTexts(TEXTS)
  const lookUp = useText()
  const [language] = useLocale()
  // Title and entries both hang on this one value, so they change language together and never mix.
  const written = language === "zh" ? brief : undefined
  // The stand-by entry has the shape of a real one, so BriefItem needs no special case; its empty
  // actions leave out the button row. The title falls back with || instead, so an empty title gets
  // the default as well.
  const items = written?.items ?? [{ tone: "yellow", html: lookUp("tabs.chat.seed_briefing"), actions: [] }]
  return (
    <View>
      <SectionHeader num="06" title={t.title} right={dateLabel} />
      <RailedPanel style={styles.content}>
        <View style={styles.topLine}>
          <Text variant="kicker" tone="brass" style={styles.brand}>
            DAILY BRIEF · {lookUp("tabs.chat.briefing_brand")}
          </Text>
          {brief ? (
            <Text variant="kicker" tone="dim">
              LIVE
            </Text>
          ) : (
            <Tag square variant="kicker" label={t.sample} tone={tintedTag(MARITIME.red)} />
          )}
        </View>
        <Text variant="title">{written?.title || lookUp("tabs.chat.briefing_title_default")}</Text>
        {items.slice(0, MOST_ITEMS).map((item, index) => (
          <BriefItem key={index} number={index + 1} item={item} onAsk={onAsk} />
        ))}
      </RailedPanel>
    </View>
  )
}

const styles = StyleSheet.create({
  content: { paddingTop: 14, paddingBottom: 4, paddingLeft: 19, paddingRight: 16 },
  topLine: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 20, marginBottom: 6 },
  brand: { flex: 1 },
})
