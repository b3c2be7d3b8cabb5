/*
 * Offers the second way out of the draft, a recruit for the whole campus, and shows how it went.
 * Text and sending come from the draft's recruit side; the invitation side is read just to learn
 * whether one has gone out, since that closes this way. Once published, the button leads to the
 * page where the author follows the recruit.
 */
import { StyleSheet, View } from "react-native"
import type { PartnerScene } from "@/shell/pending/partnerInvite"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { isPartnerGroupScene, PARTNER_GROUP_MAX_MEMBERS, PARTNER_SCENE_COPY } from "../partnerScenes"
import { filledLook, InvitePanel, Preview } from "./InvitePanel"
import { recruitPage } from "./partnerWrites"
import type { InviteDraft } from "./useInviteDraft"

/**
 * Both wordings need the same three keys, because the panel picks one of them once and then reads
 * it without asking again which it has.
 */
const TEXTS = {
  group: {
    afterwards: `私聊群现在即建立；接住即实名入群，最多 ${PARTNER_GROUP_MAX_MEMBERS} 人，满员自动停止。`,
    publish: "建立私聊群并发布招募 →",
    published: "✓ 已发布 · 进入私聊群 →",
  },
  pair: {
    afterwards: "第一位真实同学接住后，双方进入一对一私信确认。",
    publish: "发布 48 小时校区招募 →",
    published: "✓ 已发布 · 查看招募进度 →",
  },
}

type PartnerRecruitPanelProps = { scene: PartnerScene; draft: InviteDraft; wide: boolean }

export function PartnerRecruitPanel({
  scene,
  draft: { recruit, invitation },
  wide,
}: PartnerRecruitPanelProps) {
  const t = TEXTS[isPartnerGroupScene(scene) ? "group" : "pair"]
  const { published, isRunning } = recruit

  function control() {
    // Asked first, so that a published recruit keeps its link whatever else the draft says. The
    // stored answer also decides which page that link opens.
    if (published) {
      return (
        <Button
          size="large"
          look={filledLook(MARITIME.success)}
          label={t.published}
          onPress={() => openPage(recruitPage(published))}
        />
      )
    }
    // A recruit still on its way keeps its busy button even if an invitation has gone out;
    // otherwise its progress would vanish behind this line.
    if (invitation.invited && !isRunning) {
      return (
        <Text variant="body" tone="soft" centered style={styles.inert}>
          已发出一对一邀请
        </Text>
      )
    }
    // The text is missing until an offered time is chosen, which disables the button. A classmate
    // is not needed here.
    return (
      <Button
        size="large"
        look={filledLook(PARTNER_SCENE_COPY[scene].accent)}
        label={isRunning ? "正在发布…" : t.publish}
        busy={isRunning}
        disabled={!recruit.text}
        onPress={recruit.send}
      />
    )
  }

  return (
    <InvitePanel
      kicker="OPEN RECRUIT · 48 HOURS"
      title="没有合适人选？发一条校区招募"
      lead={`公开内容只包含场景、场地、预约状态和时间，不公开手机号等隐私。${t.afterwards}`}
    >
      {!!recruit.text && <Preview label="公开招募预览" text={recruit.text} />}
      <View style={wide && styles.control}>{control()}</View>
      <Notice isInToast tone="danger" text={recruit.failure} />
    </InvitePanel>
  )
}

const styles = StyleSheet.create({
  control: { width: "38%", alignSelf: "flex-end" },
  inert: { padding: 14, borderRadius: 8, backgroundColor: MARITIME.disabled },
})
