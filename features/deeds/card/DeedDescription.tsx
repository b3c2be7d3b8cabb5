/*
 * Shows a deed's title and text, then chips for its time and audience, and last a tinted box with
 * the decision details. Each optional part disappears with its wrapper when the deed lacks it, so
 * that no empty row takes up a gap.
 */
import { StyleSheet, View } from "react-native"
import type { Deed, DeedAudience, DeedDecision } from "@/core/deeds/deed"
import { CATEGORY_ACCENT, DEED_MODE_LABEL, DEED_RADIUS_LABEL } from "@/core/deeds/vocabulary"
import { FONT } from "@/ui/fonts"
import { withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { CardChip, CHIP_ROW } from "./CardChip"

/**
 * The Record type demands a label for each audience, so a new audience fails the type check until
 * it is named here.
 */
const AUDIENCE_LABEL: Record<DeedAudience, string> = {
  undergrad: "本科生",
  grad: "研究生",
  mba: "MBA",
  alumni: "校友",
  visitor: "访客",
}

/** What a deed is, and how to go about it. */
export function DeedDescription({ deed }: { deed: Deed }) {
  // With an empty list as the default, the length test and the map below need no guard. Window is
  // turned into a boolean before it decides anything, since React Native does not accept a bare
  // string outside a Text. The audience serves as key, so a deed should list each one once.
  const { title, blurb, window, audience = [], decision } = deed
  return (
    <>
      <Text role="heading" aria-level={3} variant="title">
        {title}
      </Text>
      <Text variant="body" tone="soft" style={styles.prose}>
        {blurb}
      </Text>
      {(!!window || audience.length > 0) && (
        <View style={CHIP_ROW}>
          {!!window && <CardChip label={`时间 · ${window}`} />}
          {audience.map((group) => (
            <CardChip key={group} label={AUDIENCE_LABEL[group]} />
          ))}
        </View>
      )}
      {decision && <DecisionBlock deed={deed} decision={decision} />}
    </>
  )
}

/**
 * Takes the decision as its own prop because the caller has already ruled out undefined; read from
 * the deed, it would need a second check.
 */
function DecisionBlock({ deed: { id, category }, decision }: { deed: Deed; decision: DeedDecision }) {
  const accent = CATEGORY_ACCENT[category]
  // Border and fill come from the same accent, with the border at 0.16 standing out from the fill
  // at 0.05.
  const tint = { borderColor: withAlpha(accent, 0.16), backgroundColor: withAlpha(accent, 0.05) }
  return (
    <View testID={`deed-decision-${id}`} style={[styles.decision, tint]}>
      <View style={CHIP_ROW}>
        <CardChip testID={`deed-mode-${id}`} label={`方式 · ${DEED_MODE_LABEL[decision.mode]}`} />
        <CardChip testID={`deed-radius-${id}`} label={`半径 · ${DEED_RADIUS_LABEL[decision.radius]}`} />
        <CardChip label={`用时 · ${decision.time}`} />
        <CardChip label={`花费 · ${decision.cost}`} />
      </View>
      <Text variant="small" style={styles.prose}>
        <Text bold style={{ color: accent }}>
          {"第一步 · "}
        </Text>
        {decision.firstStep}
      </Text>
      <Text variant="small" tone="soft" style={styles.prose}>
        <Text bold tone="danger">
          {"边界 · "}
        </Text>
        {decision.notice}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  prose: { fontFamily: FONT.serif },
  decision: { gap: 8, padding: 10, borderWidth: 1, borderRadius: 8 },
})
