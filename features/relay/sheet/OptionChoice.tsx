/*
 * Draws the step in which a member with a chosen goal picks the item to connect through. The read
 * passed in as options decides what appears under the question: a list of cards, a loading line,
 * or a notice with a link out to the source. Choosing an option and going back are both handed to
 * the parent through callbacks, so this step holds no state. The wording comes from three tables:
 * its own, one indexed by goal and one indexed by source.
 */
import { StyleSheet, View } from "react-native"
import type { RelaySource } from "@/core/relaySources"
import { relaySourceDisplayName } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { LoadingLine } from "@/ui/LoadingLine"
import { Notice } from "@/ui/Notice"
import { openOutside } from "@/ui/openOutside"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { ContextRelayOption } from "../contextRelayOption"
import type { RelayGoal } from "../protocol/contracts"
import { relayFailureMessage } from "../protocol/failures"
import { relaySourceUrl } from "../protocol/links"
import { GOAL_TEXTS, RELAY_SOURCE_TEXTS } from "./contractTexts"
import { OptionList } from "./OptionList"
import { Prompt } from "./Prompt"
import type { UncachedRead } from "./useUncachedRead"

const TEXTS = {
  yourGoal: ["你的目的", "YOUR GOAL"],
  withHistory: ["优先显示你真实看过、收藏或参与过的线索。", "Your real activity is prioritized below."],
  withoutHistory: [
    "该账号还没有能与当前目录精确对应的历史线索；下面来自目录，不会被写成你的兴趣。",
    "No account history maps exactly to the current catalog. These are catalog options, not inferred interests.",
  ],
  loading: ["正在从产品矩阵里找最相关的共同线索…", "Finding the most relevant shared context…"],
  empty: [
    "当前没有可用的真实线索；这里不会生成活动或候选人。",
    "No real context is available. This screen will not invent an item or candidate.",
  ],
  toSource: [
    (name: string) => `去 ${name} 选择一条真实线索`,
    (name: string) => `Choose real context in ${name}`,
  ],
  back: ["返回重选目的", "Choose a different goal"],
} as const

type OptionChoiceProps = {
  source: RelaySource
  goal: RelayGoal
  /**
   * A read with a status: value is used only once it is "loaded", and error only when it is
   * "failed".
   */
  options: UncachedRead<ContextRelayOption[]>
  onChoose: (option: ContextRelayOption) => void
  onBack: () => void
}

export function OptionChoice({ source, goal, options, onChoose, onBack }: OptionChoiceProps) {
  const t = useOwnTexts(TEXTS)
  const { name, person } = useOwnTexts(GOAL_TEXTS)[goal]
  const { itemPrompt, itemAction } = useOwnTexts(RELAY_SOURCE_TEXTS)[source]
  // Anything but a loaded read counts as an empty list here, so the code below can test the length
  // alone and look at the status just to explain why nothing is listed.
  const listed = options.status === "loaded" ? options.value : []
  // One option from history is enough for the first note: with one history option and four from
  // the catalog, withHistory is shown. An empty list gives withoutHistory, but that text isn't
  // rendered, because Prompt gets a note only when something is listed.
  const note = listed.some(({ origin }) => origin === "history") ? t.withHistory : t.withoutHistory

  // The order of the tests matters. Options win; then "idle" is treated like "loading", so a read
  // that hasn't started doesn't flash the empty notice. What remains is either a failed read or a
  // loaded but empty one, and both end in the same button to the source, so the member has a way
  // on besides going back.
  function offer() {
    if (listed.length > 0) return <OptionList options={listed} action={itemAction} onChoose={onChoose} />
    if (options.status === "idle" || options.status === "loading") return <LoadingLine text={t.loading} />
    return (
      <>
        {options.status === "failed" ? (
          <Notice tone="danger" text={relayFailureMessage(options.error, "options")} />
        ) : (
          <Notice text={t.empty} />
        )}
        <Button
          role="link"
          look="outline"
          label={t.toSource(relaySourceDisplayName(source))}
          onPress={() => openOutside(relaySourceUrl(source))}
        />
      </>
    )
  }

  return (
    <>
      <View style={styles.goal}>
        <Text variant="kicker" tone="brass">
          {t.yourGoal}
        </Text>
        <Text variant="heading">{name}</Text>
        <Text variant="caption" tone="soft">
          {person}
        </Text>
      </View>
      {/* The note speaks of the options, so it waits for them. */}
      <Prompt question={itemPrompt} note={listed.length > 0 ? note : undefined} />
      {offer()}
      <Button look="quiet" label={t.back} onPress={onBack} />
    </>
  )
}

const styles = StyleSheet.create({
  goal: { gap: 2, padding: 14, borderRadius: 8, backgroundColor: MARITIME.paperDeep },
})
