/*
 * Draws one item of the briefing: a coloured dot, its words with their bold runs, and a chip for
 * each action it offers. The service decides on tone, words and actions; the code here turns the
 * tone into a colour and a pressed chip into a question to the captain, a profile or the inbox.
 */
import { StyleSheet, View } from "react-native"
import type { BriefingAction, BriefingItem } from "@/core/queries/briefing"
import { askCaptain } from "@/shell/askCaptain"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { openPage, openProfile } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { boldRuns } from "./boldRuns"

const TONES = new Map([
  ["yellow", MARITIME.signal],
  ["red", "#dc2626"],
])
/**
 * A tone missing from the map is no error: "blue" in the samples gets its colour from this
 * default.
 */
const dotColor = (tone: string) => TONES.get(tone) ?? "#3b82f6"

/**
 * The last branch takes whatever is neither "ask" nor "profile", so a kind added to BriefingAction
 * would open the inbox until it gets a branch of its own.
 */
function runAction(action: BriefingAction): void {
  // The service's own question, of which the app knows no more than its words.
  if (action.kind === "ask") askCaptain(action.prompt)
  else if (action.kind === "profile") openProfile(action.userId)
  else openPage("/(tabs)/inbox")
}

/**
 * The words are never rendered as HTML. "有 <b>2 个</b>约局" is cut by boldRuns into three texts, of
 * which the middle one is bold.
 */
function HtmlText({ html }: { html: string }) {
  // The outer Text makes the runs flow and wrap as one paragraph; in a View each would be a block
  // of its own.
  return (
    <Text variant="body">
      {boldRuns(html).map(({ text, isBold }, index) => (
        <Text key={index} bold={isBold}>
          {text}
        </Text>
      ))}
    </Text>
  )
}

export function BriefingLine({ item: { tone, html, actions } }: { item: BriefingItem }) {
  return (
    <View style={styles.line}>
      <View style={[styles.dot, { backgroundColor: dotColor(tone) }]} />
      <View style={styles.words}>
        <HtmlText html={html} />
        {actions.length > 0 && (
          <ChipRow>
            {actions.map((action, index) => (
              <Chip key={index} label={action.label} onPress={() => runAction(action)} />
            ))}
          </ChipRow>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    gap: 10,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderColor: MARITIME.hairline,
  },
  dot: { width: 8, height: 8, marginTop: 7, borderRadius: 4 },
  words: { flex: 1, gap: 6 },
})
