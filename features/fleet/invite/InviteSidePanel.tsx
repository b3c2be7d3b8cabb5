/*
 * Shows the class that the poster stands for and offers four ways to pass the invitation on.
 * Presses go to the actions handed in by the parent, so the panel keeps no state of its own. The
 * three buttons that need the finished picture wait for `canExport`, while the text can be copied
 * even when the poster is still loading or has failed. The closing note tells whether the card
 * carries the year's figures.
 */
import { StyleSheet, View } from "react-native"
import { ShareActionBtn } from "@/features/posters/ShareActionBtn"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { fleetInviteIdentityLine } from "./fleetInvitation"
import type { FleetInvitation } from "./useFleetInvitation"
import type { InviteActions } from "./useInviteActions"

/**
 * Each pair has the Chinese wording first and the English second. The objects with `label` and
 * `description` are spread straight onto the buttons, so their keys have to match the button's
 * props.
 */
const TEXTS = {
  kicker: ["不是名片 · 是班级召集令", "NOT A NAME CARD · A CALL TO THE CLASS"],
  title: ["分享的是“这一届”，不是“我”", "It speaks for your year, not just you"],
  lead: [
    "学校、项目、班级和真实同届聚合占据主视觉；你的名字只保留为一行发起说明。二维码只带邀请归因，不会把已登录同学送到你的个人主页。",
    "School, programme, class and your year's real figures carry the picture; your name is one line of small print. The QR code counts the invitation as yours, but leads nobody to your profile.",
  ],
  identity: ["本次卡面身份", "ON THIS CARD"],
  save: {
    label: ["⬇️ 保存图片", "⬇️ Save picture"],
    description: ["保存班级邀请海报", "Save picture of the class poster"],
  },
  busy: ["处理中…", "Working…"],
  copyImage: {
    label: ["复制图片", "Copy picture"],
    description: ["复制班级邀请海报", "Copy picture of the class poster"],
  },
  copyText: {
    label: ["🔗 复制班级邀请", "🔗 Copy link"],
    description: ["复制班级邀请文案和链接", "Copy link and invitation"],
  },
  share: { label: ["📤 分享", "📤 Share"], description: ["分享班级邀请", "Share the class invitation"] },
  figures: ["真实数据边界", "Real figures only"],
  withCohort: [
    "人数来自系统当前同届聚合，不补写门槛或虚构进度。",
    "The counts are those of your year today, with no target or progress made up.",
  ],
  withoutCohort: [
    "这次没有读到同届聚合，所以卡面不显示任何人数，只写“从你开始集合”。",
    "Your year's figures were not read this time, so the card shows no counts: the gathering starts with you.",
  ],
} as const

/**
 * The poster's long press uses the same `actions` object, so an export begun there disables the
 * buttons here as well.
 */
type InviteSidePanelProps = { invitation: FleetInvitation; actions: InviteActions; isWide: boolean }

/**
 * The names appear here without the poster's width limits: a school that the poster cuts to 16
 * units is given in full. A cohort that is null and one that is undefined both lead to the note
 * about missing figures.
 */
export function InviteSidePanel({ invitation: { identity, cohort }, actions, isWide }: InviteSidePanelProps) {
  const t = useOwnTexts(TEXTS)
  // `isBusy` covers whichever export is running, yet only the save button shows it. Its busy label
  // is spread after `t.save` and so replaces the label, while the description stays as it was.
  const { exportPoster, copyText, isBusy, canExport } = actions
  return (
    <PaperPanel texture={false} style={isWide ? styles.beside : styles.below} contentStyle={styles.panel}>
      <Text variant="kicker" tone="brass">
        {t.kicker}
      </Text>
      <Text role="heading" variant="title">
        {t.title}
      </Text>
      <Text variant="small" tone="dim">
        {t.lead}
      </Text>
      <View style={styles.plate}>
        <Text variant="kicker" tone="brass">
          {t.identity}
        </Text>
        <Text variant="heading">{identity.school}</Text>
        <Text variant="body" tone="soft">
          {fleetInviteIdentityLine(identity.program, identity.className)}
        </Text>
      </View>
      <View style={styles.actions}>
        <View style={styles.action}>
          <ShareActionBtn
            {...t.save}
            {...(isBusy && { label: t.busy })}
            look="primary"
            disabled={!canExport}
            onPress={() => exportPoster("save")}
          />
        </View>
        <View style={styles.action}>
          <ShareActionBtn
            {...t.copyImage}
            icon="copy"
            disabled={!canExport}
            onPress={() => exportPoster("copy-image")}
          />
        </View>
        <View style={styles.action}>
          <ShareActionBtn {...t.copyText} onPress={copyText} />
        </View>
        <View style={styles.action}>
          <ShareActionBtn {...t.share} disabled={!canExport} onPress={() => exportPoster("share")} />
        </View>
      </View>
      <View style={styles.note}>
        <Text variant="caption" tone="brass" bold>
          {t.figures}
        </Text>
        <Text variant="caption" tone="dim">
          {cohort ? t.withCohort : t.withoutCohort}
        </Text>
      </View>
    </PaperPanel>
  )
}

/**
 * With a basis of 45% two buttons share a row and a third wraps, since three would need 135%. In
 * the wide panel, 430 less the padding of 22 on either side leaves 386: two buttons take about 174
 * each plus the gap of 9, and growing shares out the rest.
 */
const styles = StyleSheet.create({
  beside: { width: 430, flexShrink: 1 },
  below: { width: "100%", maxWidth: 520 },
  panel: { gap: 12, padding: 22 },
  plate: {
    gap: 2,
    padding: 14,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderColor: MARITIME.line,
    borderLeftColor: MARITIME.purple,
    borderRadius: 6,
    backgroundColor: MARITIME.notice,
  },
  actions: { flexDirection: "row", flexWrap: "wrap", gap: 9 },
  action: { flexGrow: 1, flexBasis: "45%" },
  note: { gap: 2, paddingTop: 12, borderTopWidth: 1, borderColor: MARITIME.hairline },
})
