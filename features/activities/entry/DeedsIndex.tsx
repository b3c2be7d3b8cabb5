/*
 * Presents the deeds through one featured chain, with its title, promise, stops and outcome, then
 * offers one button to the whole collection and one to that chain. The featured chain is the first
 * in the imported list, so reordering the list changes what is shown here. The wording has three
 * sources: the pairs below, the shared dictionary, and the chain's own fields, some of which pass
 * through functions in the pairs.
 */
import { StyleSheet, View } from "react-native"
import { DEED_CHAINS } from "@/core/deeds/chains"
import { BUTTON_LOOKS, Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { ArrowButton, BarredPanel, IndexLabel, RuledBlock } from "./pieces"
import { StopRail } from "./StopRail"

/**
 * Where a pair holds functions, both are called with the chain's own text: the Chinese one returns
 * or embeds it, the English one ignores it and gives a fixed sentence. For a chain titled “A” the
 * small button reads “先看「A」↗” in Chinese and “View featured line ↗” in English. The English
 * sentences therefore have to fit whichever chain comes first.
 */
const TEXTS = {
  things: ["件事，\n不是 100 个勾", "things,\nnot 100 checkboxes"],
  // The chains are written in Chinese only.
  title: [(title: string) => title, () => "A real relationship line"],
  promise: [
    (promise: string) => promise,
    () => "Complete one concrete action and leave a verifiable result.",
  ],
  outcome: [(outcome: string) => outcome, () => "A result that strengthens your next connection."],
  outcomeLabel: ["OUTCOME / 会留下", "OUTCOME / RECORDED"],
  note: [
    "自己完成可以记回执；需要同行则沿用现有“喊一声”，结果会回到今日航迹与名片。",
    "Record a receipt when you finish alone; when company is needed, use a public call. Results return to Today’s wake and your profile.",
  ],
  openAll: {
    label: ["打开 20 条关系线", "Open 20 relationship lines"],
    description: ["打开全部 20 条关系线", "Open all 20 relationship lines"],
  },
  view: [(title: string) => `先看「${title}」↗`, () => "View featured line ↗"],
  viewDescription: [(title: string) => `先看关系线：${title}`, () => "Open the featured relationship line"],
} as const

/**
 * The spread is shallow: `text` replaces that part of the link look as a whole, while the look's
 * other parts stay as they are.
 */
const PURPLE_LINK = { ...BUTTON_LOOKS.link, text: { color: MARITIME.purple } }

export function DeedsIndex() {
  const t = useOwnTexts(TEXTS)
  const text = useText(activitiesTexts)
  const [chain] = DEED_CHAINS
  // An empty list leaves nothing to feature, and reading the chain's fields below would throw. The
  // check comes after the hooks so that they run in the same order on each render.
  if (!chain) return null
  return (
    <BarredPanel color={MARITIME.purple}>
      <View style={styles.index}>
        <IndexLabel color={MARITIME.purple} label="00 / THINGS TO DO" />
        <View role="heading" aria-level={2} style={styles.headline}>
          <Text variant="display" style={styles.hundred}>
            100
          </Text>
          <Text variant="title" style={styles.things}>
            {t.things}
          </Text>
        </View>
        <Text variant="body" tone="soft">
          {text("tabs.activities.deeds_desc")}
        </Text>
        <Text variant="meta" tone="brass">
          {text("tabs.activities.deeds_tags").join(" / ")}
        </Text>
      </View>
      <RuledBlock>
        <IndexLabel color={MARITIME.red} label="FEATURED RELATIONSHIP LINE / 01" />
        <Text variant="title">{t.title(chain.title)}</Text>
        <Text variant="small" tone="soft">
          {t.promise(chain.promise)}
        </Text>
        <StopRail labels={chain.stepLabels} />
      </RuledBlock>
      <RuledBlock>
        <IndexLabel color={MARITIME.purple} label={t.outcomeLabel} />
        <Text variant="heading">{t.outcome(chain.outcome)}</Text>
        <Text variant="caption" tone="dim">
          {t.note}
        </Text>
        <ArrowButton {...t.openAll} look="ink" onPress={() => openPage("/deeds")} />
        <Button
          look={PURPLE_LINK}
          size="small"
          label={t.view(chain.title)}
          description={t.viewDescription(chain.title)}
          onPress={() => openPage({ pathname: "/deeds", params: { chain: chain.id } })}
        />
      </RuledBlock>
    </BarredPanel>
  )
}

/**
 * The number and the words beside it share a row; `things` may shrink, so that long words wrap
 * instead of running past the edge.
 */
const styles = StyleSheet.create({
  index: { gap: 8 },
  headline: { flexDirection: "row", alignItems: "center", gap: 12 },
  hundred: { color: MARITIME.purple, fontSize: 60, lineHeight: 70 },
  things: { flexShrink: 1, fontSize: 18, lineHeight: 25 },
})
