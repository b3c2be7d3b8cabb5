/*
 * Puts the whole explanation together in a panel that scrolls when it is too tall. The merit
 * reaches the tier cards, the scale and the current state; the other sections are the same for
 * every member. The two buttons hand their presses to the callbacks, and closing the panel is left
 * to whoever passes them.
 */
import { ScrollView, StyleSheet, View } from "react-native"
import type { PortraitMerit } from "@/core/progression/merit"
import { Button } from "../../Button"
import { GradientFill } from "../../GradientFill"
import { maritimeShadow } from "../../palette"
import { Text } from "../../Text"
import { useOwnTexts } from "../../texts/locale"
import { MERIT_COLORS } from "../tierLooks"
import { CurrentState } from "./CurrentState"
import { DesignLanguage } from "./DesignLanguage"
import { FeatureBoxes } from "./FeatureBoxes"
import { FlowPreview } from "./FlowPreview"
import { EXPLANATION_SPACING, MERIT_TYPE, SectionTitle } from "./pieces"
import { ScaleRail } from "./ScaleRail"
import { TierCards } from "./TierCards"
import { MERIT_TEXTS } from "./texts"

type MeritExplanationProps = {
  merit: PortraitMerit
  /**
   * Just called here. `PortraitMeritBadge` passes both callbacks wrapped, so that they close the
   * sheet before they lead on.
   */
  onEditProfile: () => void
  onOpenAssessments: () => void
}

/** The badge system in one column, the member's own place in it in the other. */
export function MeritExplanation({ merit, onEditProfile, onOpenAssessments }: MeritExplanationProps) {
  const t = useOwnTexts(MERIT_TEXTS)
  // Tints the top of the panel in the colour of the tier held. Both stops of the gradient use this
  // one colour, from 0.24 down to nothing, so the tint fades into the panel's own ground with no
  // second hue between.
  const { bright } = merit.tier
  // The tint comes before the scroll view, so it is painted behind the text, and it stays in place
  // while the columns move over it.
  return (
    <View style={styles.panel}>
      <View style={styles.wash}>
        <GradientFill
          to={[0.3, 0.8]}
          stops={[
            [0, bright, 0.24],
            [1, bright, 0],
          ]}
        />
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.columns}>
        <View style={styles.main}>
          <SectionTitle title={t.title} />
          <Text style={MERIT_TYPE.body}>{t.introduction}</Text>
          <TierCards held={merit.tier} />
          <ScaleRail pct={merit.pct} />
          <View style={styles.divider} />
          <FeatureBoxes />
          <View style={styles.divider} />
          <SectionTitle title={t.designTitle} />
          <DesignLanguage />
        </View>
        <View style={styles.side}>
          <SectionTitle title={t.flowTitle} />
          <FlowPreview />
          <CurrentState merit={merit} />
          <View style={styles.buttons}>
            <Button label={t.reviewProfile} size="small" onPress={onEditProfile} style={styles.button} />
            <Button
              label={t.assessments}
              size="small"
              look="outline"
              onPress={onOpenAssessments}
              style={styles.button}
            />
          </View>
        </View>
      </ScrollView>
    </View>
  )
}

/**
 * The columns stand side by side from 310 + 22 + 260 = 592 within the padding; on less, the side
 * column wraps below. With 892 there are 300 to spare, of which the side column gets 1 part in
 * 1001, about 0.3, and so stays near 260. `minWidth: 0` lets the main column become narrower than
 * its content, and `maxHeight` is what makes the content scroll instead of stretching the panel.
 * `overflow` cuts the tint at the rounded corners.
 */
const styles = StyleSheet.create({
  panel: {
    width: "100%",
    maxWidth: 980,
    maxHeight: "95%",
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MERIT_COLORS.border,
    backgroundColor: MERIT_COLORS.paper,
    overflow: "hidden",
    ...maritimeShadow(),
  },
  wash: { position: "absolute", top: 0, left: 0, right: 0, height: 190 },
  columns: { flexDirection: "row", flexWrap: "wrap", gap: 22, padding: EXPLANATION_SPACING },
  // Takes nearly all spare room beside the side column, which fills a line only when it has one to itself.
  main: { flexGrow: 1000, flexShrink: 1, flexBasis: 310, minWidth: 0, gap: 14 },
  side: { flexGrow: 1, flexShrink: 1, flexBasis: 260, gap: 12 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: MERIT_COLORS.border },
  buttons: { flexDirection: "row", gap: 8 },
  button: { flex: 1 },
})
