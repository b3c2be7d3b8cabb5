/*
 * Shows a member's answer as a poster preview, with a button under it that exports the picture and
 * hands it on. The content becomes a model, the model and the link become a scene, and the poster
 * hook draws that and reports its status. That status, together with a local busy flag, decides
 * the button's label and whether it can be pressed. Without a link nothing is drawn, and the
 * button only says so.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { PosterPreview } from "@/features/posters/PosterPreview"
import { usePoster } from "@/features/posters/usePoster"
import { Button, type ButtonLook } from "@/ui/Button"
import { useToast } from "@/ui/ToastProvider"
import { deliverPoster, POSTER_FAILED } from "./poster/deliverPoster"
import { PROBE_POSTER } from "./poster/posterLayout"
import { buildProbePosterModel, type ProbePosterInput } from "./poster/posterModel"
import { probePosterScene } from "./poster/posterScene"

const SURFACE = "probe-share"
const NO_LINK = "真实分享链暂不可用"

const PREVIEW_TEXTS = { loading: "正在还原真实海报…", reload: "海报素材未出现？ · 重新装载" }
const QR_FAILED = { failed: "二维码装载失败", retry: "二维码未出现？重新生成" }
/**
 * Laid over the preview's texts for every state but a failed QR code, so also while nothing has
 * failed.
 */
const GROUND_FAILED = { retry: "海报底图装载失败 · 重新装载" }

type ProbeSharePosterProps = ProbePosterInput & {
  probeId: string
  /** Where the QR code leads. The service makes it, and without it there is no poster. */
  shareUrl?: string
}

/** A member's answer to the daily question as a poster, with the button that passes it on. In Chinese alone. */
export function ProbeSharePoster({ probeId, shareUrl, ...content }: ProbeSharePosterProps) {
  const { show } = useToast()
  const [isBusy, setIsBusy] = useState(false)
  // An address of blanks becomes an empty string, which counts as no link in each check below.
  const link = shareUrl?.trim()
  const model = buildProbePosterModel(content)
  const poster = usePoster({
    name: `siltpath-probe-${model.probeNo}`,
    downloadName: `今日一题-第${model.probeNo}期`,
    draw: link ? (target) => probePosterScene(model, link, target) : undefined,
    tries: 2,
    // Every failure other than "qr" is reported as "bundle".
    onRetry: (failure) =>
      track(events.posterAssetRetry, { surface: SURFACE, asset: failure === "qr" ? "qr" : "bundle" }),
  })

  // The attempt is counted at each press, but the share only inside the callback, once there is a
  // picture. An export that fails before that therefore leaves an attempt without a share.
  async function generate() {
    track(events.posterExportAttempt, { surface: SURFACE, action: "share" })
    setIsBusy(true)
    const outcome = await poster.export(async (image) => {
      track(events.probeShare, { probeId, kind: "poster" })
      const words = await deliverPoster(image)
      if (words) show(words)
    })
    // Only "failed" gets a toast here. Words about the delivery itself come from `deliverPoster`,
    // which may return none.
    if (outcome === "failed") show(POSTER_FAILED)
    setIsBusy(false)
  }

  const isReady = poster.status === "ready"
  // The order matters: a missing link outranks everything, and busy outranks ready, because the
  // poster can still be ready while its export runs. The button's description doesn't follow these
  // changes, so it keeps one name from loading to export.
  const label = !link ? NO_LINK : isBusy ? "分享图生成中…" : isReady ? "生成分享图" : "分享图准备中…"
  return (
    <View style={styles.block}>
      {!!link && (
        <PosterPreview
          poster={poster}
          label={`今日一问第${model.probeNo}期分享海报`}
          texts={{ ...PREVIEW_TEXTS, ...(poster.failure === "qr" ? QR_FAILED : GROUND_FAILED) }}
          width={360}
          style={styles.frame}
        />
      )}
      <Button
        look={NAVY}
        label={`✦ ${label}`}
        description={link ? "生成今日一题分享图" : NO_LINK}
        disabled={!isReady}
        busy={isBusy || poster.status === "loading"}
        onPress={generate}
      />
    </View>
  )
}

const { navy, gold, ivory } = PROBE_POSTER

const NAVY: ButtonLook = {
  box: { backgroundColor: navy, borderColor: gold },
  text: { color: ivory },
  disabled: { box: { opacity: 0.62 } },
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  frame: { borderWidth: 1, borderRadius: 8, borderColor: gold },
})
