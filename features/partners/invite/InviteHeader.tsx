/*
 * Shows what is settled before the draft begins, and where the page stands among its four steps.
 * Both parts take their accent colour from the copy of the scene, and both ask whether it is a
 * group scene, because a recruit then ends in a private group chat instead of one-to-one messages.
 * Neither holds state: they render from their props alone.
 */
import { StyleSheet, View } from "react-native"
import { CAMPUS_META } from "@/core/campuses"
import type { PartnerInviteContext, PartnerScene } from "@/shell/pending/partnerInvite"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { isPartnerGroupScene, PARTNER_SCENE_COPY } from "../partnerScenes"

export function InviteHeader({ context, wide }: { context: PartnerInviteContext; wide: boolean }) {
  const { eyebrow, title, accent } = PARTNER_SCENE_COPY[context.scene]
  // The row direction and the two percentage widths hang on the same flag and belong together.
  // Side by side, 54% and 40% leave 6% between the blocks; stacked, neither block gets a width of
  // its own.
  return (
    <View style={[styles.header, wide && styles.beside]}>
      <View style={[styles.block, wide && styles.titles]}>
        <Text variant="kicker" bold style={{ color: accent }}>
          {eyebrow}
        </Text>
        <Text role="heading" variant="display">
          {title}
        </Text>
        <Text variant="small" tone="dim">
          可以直接邀请一位真实同学；没有合适人选时，也能发布 48 小时校区招募。
          {isPartnerGroupScene(context.scene)
            ? "棋牌桌游与音乐招募会先建私聊群，接住的人直接入群。"
            : "接受或认领后进入一对一私信确认。"}
        </Text>
      </View>
      <View
        style={[
          styles.block,
          styles.chosen,
          wide && styles.chosenBeside,
          { borderColor: withAlpha(accent, 0.35) },
        ]}
      >
        <Text variant="caption" bold style={{ color: accent }}>
          已选场景
        </Text>
        <Text variant="heading">
          {CAMPUS_META[context.campus].shortName} · {context.place}
        </Text>
        {!!context.detail && (
          <Text variant="caption" tone="dim">
            {context.detail}
          </Text>
        )}
      </View>
    </View>
  )
}

/**
 * Counted from zero like the map index, so 1 marks the second label, the choice of time. It is
 * fixed and does not follow the draft.
 */
const CURRENT_STEP = 1

export function InviteSteps({ scene }: { scene: PartnerScene }) {
  // Each label is also its React key, so this one must differ from the three fixed labels in both
  // wordings.
  const last = isPartnerGroupScene(scene) ? "4 · 接住后进入私聊群" : "4 · 接受后私信确认"
  const { accent } = PARTNER_SCENE_COPY[scene]
  return (
    <View style={styles.steps}>
      {["1 · 场景与场地已选", "2 · 确定时间", "3 · 直接邀请 / 校区招募", last].map((step, index) => (
        <View key={step} style={[styles.step, index === CURRENT_STEP && { borderColor: accent }]}>
          <Text
            variant="caption"
            tone="dim"
            bold={index === CURRENT_STEP}
            style={index === CURRENT_STEP && { color: accent }}
          >
            {step}
          </Text>
        </View>
      ))}
    </View>
  )
}

/**
 * The steps wrap by their basis of 150: four in a row need 4 × 150 + 3 × 8 = 624, so a narrower
 * row breaks, and flexGrow stretches the steps of each line to fill it.
 */
const styles = StyleSheet.create({
  header: { gap: 14, paddingTop: 6 },
  beside: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  block: { gap: 4 },
  titles: { width: "54%" },
  chosen: { padding: 14, borderWidth: 1, borderRadius: 8, backgroundColor: MARITIME.notice },
  chosenBeside: { width: "40%" },
  steps: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  step: { flexGrow: 1, flexBasis: 150, paddingTop: 5, borderTopWidth: 2, borderColor: MARITIME.line },
})
