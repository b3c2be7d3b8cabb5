/*
 * Offers the buttons below the report: one saves the poster, and a small link loads it again. Both
 * labels follow the poster's status and failure, which come from the poster hook whose result is
 * spread into the props.
 */
import { CampaignCodeNote } from "@/features/posters/CampaignCodeNote"
import type { Poster } from "@/features/posters/usePoster"
import { Button, type ButtonLook } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import type { useVoyagePoster } from "./useVoyagePoster"

const CAMPAIGN_NOTE = "专属邀请码这次没能确认 · 海报改用官方活动码，不会记到个人引荐"

/**
 * The order matters: waiting for the invite code comes first, and a missing QR code is reported
 * before the status is looked at.
 */
function saveLabelOf({ status, failure }: Poster): string {
  if (status === "waiting") return "正在确认专属邀请码…"
  if (failure === "qr") return "海报准备中…"
  return status === "ready" ? "保存海报到相册 · 发出去拉人上船" : "海报素材装载中…"
}

function retryLabelOf({ failure }: Poster): string {
  if (failure === "qr") return "二维码未出现？重新生成"
  return `${failure ? "海报底图装载失败" : "海报素材未出现？"} · 重新装载`
}

const filledWith = (accent: string): ButtonLook => ({
  box: { backgroundColor: accent, borderColor: accent },
  text: { color: MARITIME.onDark },
  pressed: { backgroundColor: MARITIME.paperDeep },
  disabled: { box: { opacity: 0.6 } },
})

type PosterControlsProps = ReturnType<typeof useVoyagePoster> & { accent: string }

export function PosterControls({ poster, invite, isSaving, savePoster, accent }: PosterControlsProps) {
  // The retry link appears during loading as well as after a failure, so a load that hangs can be
  // restarted. Without a recorded failure it asks "海报素材未出现？" instead of stating one.
  const { status } = poster
  return (
    <>
      <Button
        label={isSaving ? "生成中…" : saveLabelOf(poster)}
        look={filledWith(accent)}
        busy={isSaving || status === "waiting" || status === "loading"}
        disabled={status === "failed"}
        onPress={savePoster}
      />
      <CampaignCodeNote invite={invite} note={CAMPAIGN_NOTE} />
      {(status === "loading" || status === "failed") && (
        <Button label={retryLabelOf(poster)} look="link" size="small" onPress={poster.retry} />
      )}
    </>
  )
}
