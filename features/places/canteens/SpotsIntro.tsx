/*
 * Draws the top of the canteen guide: the hero with its school tags, a panel for choosing the
 * campus, and a strip that explains the steps. The current campus and the screen's width come from
 * `useGuide`, while a new choice goes up through `onChooseCampus`, so nothing is stored here. On a
 * wide screen the campus panel becomes a row.
 */
import { Fragment } from "react"
import { StyleSheet, View } from "react-native"
import type { CampusId } from "@/core/campuses"
import { ChipRow } from "@/ui/ChipRow"
import { schoolColor } from "@/ui/schoolColor"
import { Tag, tintedTag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { CampusSelector } from "../guide/CampusSelector"
import { GuideEyebrow } from "../guide/GuideHeading"
import { GuideHero } from "../guide/GuideHero"
import { GuidePanel } from "../guide/GuidePanel"
import { PartnerSceneRail } from "../guide/PartnerSceneLinks"
import { useGuide } from "../guide/useGuide"

/**
 * Built once as the module loads. The labels double as React keys, so no two may be alike.
 */
const SCHOOL_PILLS = [
  { label: "zu · 北京 / 深圳", color: schoolColor("ZUR") },
  { label: "北大 · 6 个校区", color: schoolColor("DOD") },
]

/**
 * The numbers are part of the texts, so a step put in between means renumbering the rest by hand.
 * On a wide screen an arrow goes before each step but the first.
 */
const STEPS = ["1 · 选一个地点", "2 · 发起约饭", "3 · 等同路人回应"]

/** What stands above the map: the hero, the choice of campus, and how the guide is used. */
export function SpotsIntro({ onChooseCampus }: { onChooseCampus: (campus: CampusId) => void }) {
  const { campus, wide } = useGuide()
  return (
    <>
      <GuideHero
        scene="food"
        eyebrow="SPOTS · 清北食堂地图"
        title={`先挑食堂，${wide ? "\n" : ""}再找饭搭子`}
        lead="看地图、读点评、选地点，再发起一顿具体的饭。"
      >
        <ChipRow>
          {SCHOOL_PILLS.map(({ label, color }) => (
            <Tag key={label} bold label={label} tone={tintedTag(color)} />
          ))}
        </ChipRow>
      </GuideHero>
      <GuidePanel style={[styles.campusPanel, wide && styles.sideBySide]}>
        <View style={[styles.selector, wide && styles.share]}>
          <GuideEyebrow>去哪所 · 哪个校区</GuideEyebrow>
          <CampusSelector campus={campus} onChange={onChooseCampus} />
        </View>
        <PartnerSceneRail current="spots" campus={campus} style={wide && styles.wideRail} />
      </GuidePanel>
      <GuidePanel style={styles.howTo}>
        <GuideEyebrow>怎么用</GuideEyebrow>
        <ChipRow style={styles.steps}>
          {STEPS.map((step, index) => (
            <Fragment key={step}>
              {wide && index > 0 && (
                <Text aria-hidden variant="small" tone="brass">
                  →
                </Text>
              )}
              <Text variant="small" bold>
                {step}
              </Text>
            </Fragment>
          ))}
        </ChipRow>
        <Text variant="caption" tone="dim">
          「加入我的常去」只用于完善你的地点偏好
        </Text>
      </GuidePanel>
    </>
  )
}

/**
 * On a wide screen `share` and `wideRail` divide the row 1 to 2.3: of 990 points left after the
 * gap, the selector gets 300 and the rail 690.
 */
const styles = StyleSheet.create({
  campusPanel: { gap: 16 },
  sideBySide: { flexDirection: "row", alignItems: "center" },
  selector: { gap: 8 },
  share: { flex: 1 },
  wideRail: { flex: 2.3 },
  howTo: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: 16,
    rowGap: 4,
    paddingVertical: 12,
  },
  steps: { flexGrow: 1, flexShrink: 1, columnGap: 14, rowGap: 2 },
})
