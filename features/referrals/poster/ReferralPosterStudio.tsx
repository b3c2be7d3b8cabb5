/*
 * Lays out the share page once the referral and the invitation are settled. The two go into
 * useReferralPoster, which returns the poster for the preview and the actions for the button row,
 * so both work on the same picture. From 900 wide the preview and the side column stand in a row;
 * below that they are stacked.
 */
import { StyleSheet, View } from "react-native"
import { ALL_REFERRALS } from "@/core/queries/referrals"
import { CampaignCodeNote } from "@/features/posters/CampaignCodeNote"
import { PosterActionRow } from "@/features/posters/PosterActionRow"
import { PosterPreview } from "@/features/posters/PosterPreview"
import type { PosterInvite } from "@/features/posters/usePosterInvite"
import type { LinkSender } from "@/shell/links/shareLinks"
import { maritimeShadow } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { useOwnPage } from "@/ui/useOwnPage"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { returnToReferrals } from "../record/openReferral"
import { PosterPromise } from "./PosterPromise"
import type { ReferralPosterInput } from "./posterModel"
import { useReferralPoster } from "./useReferralPoster"

const WIDE_WINDOW = 900
/**
 * One shared object, so the hook receives the same reference on each render where there is no
 * sender.
 */
const NO_INVITATION: LinkSender = {}

const LOADING = { loading: "正在排版 2:3 高清分享图…", reload: "海报素材未出现？ · 重新装载" }
/**
 * Also the texts while nothing has failed: the studio switches to the QR wording just for the
 * failure "qr".
 */
const WITHOUT_GROUND = { failed: "海报素材装载失败 · 请点重新装载", retry: "海报底图装载失败 · 重新装载" }
const WITHOUT_QR = { failed: "二维码装载失败", retry: "二维码未出现？重新生成" }

const BUTTONS = [
  { action: "save", label: "⬇️ 保存海报", description: "保存内推分享图", look: "primary" },
  { action: "copy", label: "⧉ 复制图片", description: "复制内推分享图" },
  { action: "share", label: "📤 分享", description: "分享内推海报" },
] as const

type ReferralPosterStudioProps = { referral: ReferralPosterInput; invite: PosterInvite }

/** The poster, and beside or below it what it shows and the ways to pass it on. */
export function ReferralPosterStudio({ referral, invite }: ReferralPosterStudioProps) {
  const page = useOwnPage()
  const isWide = useResponsiveWidth() >= WIDE_WINDOW
  // A sender without an ownerId is replaced as a whole, so none of its other fields reach the
  // poster's link.
  const { poster, actions } = useReferralPoster(
    referral,
    invite.sender?.ownerId ? invite.sender : NO_INVITATION,
  )

  // The content actions are offered on other people's posts alone. Once they are handled, the
  // return to the list goes through page.whenUncovered and does not run directly.
  return (
    <View style={[styles.studio, isWide && styles.studioWide]}>
      <PosterPreview
        poster={poster}
        label="内推分享图"
        texts={{ ...LOADING, ...(poster.failure === "qr" ? WITHOUT_QR : WITHOUT_GROUND) }}
        style={styles.preview}
      />
      <View style={[styles.side, isWide && styles.sideWide]}>
        <PosterPromise isWide={isWide} />
        {!referral.isMine && (
          <UgcContentActions
            targetType="referral"
            targetId={referral.id}
            refreshes={[ALL_REFERRALS]}
            onHandled={() => page.whenUncovered(returnToReferrals)}
            style={styles.report}
          />
        )}
        <CampaignCodeNote
          invite={invite}
          note="专属邀请码这次没能确认 · 分享图改用官方活动码，不会记到个人引荐"
        />
        <PosterActionRow actions={actions} buttons={BUTTONS} />
        <Text variant="caption" tone="dim" centered>
          在微信内也可长按左侧海报保存 · 完整机会仅对已验证校友可见
        </Text>
      </View>
    </View>
  )
}

/**
 * The negative margin of report takes back most of the column's gap: 14 less 10 leaves 4 above and
 * below.
 */
const styles = StyleSheet.create({
  studio: { alignItems: "center", gap: 20 },
  studioWide: { flexDirection: "row", justifyContent: "center", gap: 34, paddingTop: 20 },
  preview: { borderRadius: 12, ...maritimeShadow(0.18) },
  side: { width: "100%", maxWidth: 520, gap: 14 },
  sideWide: { width: 410 },
  report: { justifyContent: "flex-end", marginVertical: -10 },
})
