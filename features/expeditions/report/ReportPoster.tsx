/*
 * Shows the report's poster with its buttons and the notes about its invitation code.
 * useReportPoster supplies the invitation, the poster and the actions, and the component lays them
 * out and picks words by their state. In a touch browser a long-press hint stands in for the save
 * button, while sharing is offered either way.
 */
import { StyleSheet, View } from "react-native"
import { CampaignCodeNote } from "@/features/posters/CampaignCodeNote"
import { PosterActionRow } from "@/features/posters/PosterActionRow"
import { PosterPreview } from "@/features/posters/PosterPreview"
import { isTouchBrowser } from "@/platform/touchBrowser"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import type { ExpeditionReport } from "./expeditionReport"
import { REPORT_POSTER_SIZE } from "./reportScene"
import { reportTitle } from "./reportWords"
import { useReportPoster } from "./useReportPoster"

export function ReportPoster({ report }: { report: ExpeditionReport }) {
  const { invite, poster, actions } = useReportPoster(report)
  // Takes 40 off the responsive width and stops at 360: 390 gives 350, 800 gives 360.
  const width = Math.min(useResponsiveWidth() - 40, 360)
  // The loading line and the closing caption call the code the member's own, so both depend on
  // this.
  const isOwnCode = invite.kind === "owned"
  // The save button goes as soon as this is true, but the long-press hint also waits for
  // actions.isReady, so for a while neither is there.
  const savesByLongPress = isTouchBrowser()
  return (
    <View style={styles.block}>
      <PosterPreview
        poster={poster}
        label={`战报海报 · ${reportTitle(report)}`}
        size={REPORT_POSTER_SIZE}
        width={width}
        style={styles.preview}
        texts={{
          waiting: "正在确认你的专属邀请码 · 海报暂不可保存或分享",
          loading: isOwnCode ? "邀请码已确认 · 正在生成海报二维码" : undefined,
          failed: "海报二维码装载失败 · 本次不会导出无码海报",
          retry: poster.failure === "qr" ? "二维码未出现？重新生成" : "二维码装载失败 · 重新装载",
          reload: "海报二维码未出现？ · 重新装载",
        }}
      />
      {savesByLongPress && actions.isReady && (
        <View>
          <Text variant="body" bold centered>
            👆 长按图片 · 保存到相册
          </Text>
          <Text variant="caption" tone="dim" centered>
            保存后转发到群 / 朋友圈拉同校的人
          </Text>
        </View>
      )}
      <PosterActionRow
        actions={actions}
        buttons={[
          !savesByLongPress && { action: "save", label: "保存海报", icon: "download", look: "primary" },
          { action: "share", label: "分享拉人", icon: "share", look: "primary" },
        ]}
      />
      <CampaignCodeNote invite={invite} note="专属邀请码这次没能确认 · 改用官方活动码，不会记到个人引荐" />
      {isOwnCode && actions.isReady && (
        <Text variant="caption" tone="dim" centered>
          海报里嵌了你的邀请码二维码 · 别的清北人扫码进来一起玩
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ block: { gap: 12 }, preview: { borderRadius: 18 } })
