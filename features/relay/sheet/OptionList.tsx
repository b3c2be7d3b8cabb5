/*
 * Lists options as cards, at first a few and then all of them after a press on the button below.
 * Each card names where its option comes from, its title, whatever facts are known, and a closing
 * line that differs by origin. The expanded state is local, while the choice itself goes to the
 * parent.
 */
import { useState } from "react"
import { joinFacts } from "@/core/textLine"
import { Button } from "@/ui/Button"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { ContextRelayOption } from "../contextRelayOption"
import { ChoiceCard } from "./ChoiceCard"

const SHOWN_AT_FIRST = 3

const TEXTS = {
  history: ["根据你的历史", "FROM YOUR HISTORY"],
  catalog: ["目录候选", "CATALOG OPTION"],
  more: [(count: number) => `再看 ${count} 条线索`, (count: number) => `Show ${count} more`],
} as const

/**
 * Meta may be missing altogether, in which case each argument is undefined. The card tests the
 * joined text and drops the whole line when it is empty.
 */
const optionMeta = ({ meta }: ContextRelayOption) =>
  joinFacts(meta?.topic, meta?.campus, meta?.location, meta?.memberBand)

type OptionListProps = {
  options: readonly ContextRelayOption[]
  /** What choosing one does. */
  action: string
  onChoose: (option: ContextRelayOption) => void
}

export function OptionList({ options, action, onChoose }: OptionListProps) {
  const t = useOwnTexts(TEXTS)
  // Goes from false to true only, so there is no way to collapse the list again while it stays
  // mounted.
  const [showsAll, setShowsAll] = useState(false)
  // With five options, three are shown and the button reads "Show 2 more"; after the press shown
  // is the full list, the lengths match and the button disappears. With three or fewer it doesn't
  // appear at all.
  const shown = showsAll ? options : options.slice(0, SHOWN_AT_FIRST)
  return (
    <>
      {shown.map((option) => {
        // A history card closes with its own reason, a catalog card with the general action. The
        // origin also indexes TEXTS directly, so a new origin needs a text under the same key.
        const isHistory = option.origin === "history"
        const meta = optionMeta(option)
        return (
          <ChoiceCard
            key={option.itemId}
            label={`${action}: ${option.title}`}
            onPress={() => onChoose(option)}
          >
            <Text variant="kicker" tone={isHistory ? "success" : "dim"}>
              {t[option.origin]}
            </Text>
            <Text variant="heading">{option.title}</Text>
            {!!meta && (
              <Text variant="caption" tone="dim">
                {meta}
              </Text>
            )}
            <Text variant="caption" tone="brass" bold>
              {isHistory ? option.why : action}
            </Text>
          </ChoiceCard>
        )
      })}
      {shown.length < options.length && (
        <Button
          look="outline"
          label={t.more(options.length - shown.length)}
          onPress={() => setShowsAll(true)}
        />
      )}
    </>
  )
}
