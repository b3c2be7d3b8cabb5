import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { BRAND_RED } from "@/shell/links/brand"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ShareActionBtn } from "./ShareActionBtn"
import type { Poster } from "./usePoster"

const TEXTS = {
  waiting: ["海报生成中…", "Generating poster…"],
  loading: ["海报素材加载中…", "Loading the poster's pictures…"],
  failed: [
    "海报底图装载失败 · 本次不会导出缺图海报",
    "The poster's pictures did not load · nothing will be exported",
  ],
  retry: ["重新装载海报素材", "Reload the poster"],
  qrFailed: [
    "二维码生成失败 · 本次不会导出无码海报",
    "The QR code could not be made · nothing will be exported",
  ],
  qrRetry: ["重新生成二维码", "Generate the QR code again"],
} as const

type PosterPreviewProps = {
  poster: Poster
  /** What the picture shows, for screen readers. */
  label: string
  /** In place of the usual words for each status. With `reload`, a button of that name stands there while loading. */
  texts?: Partial<Record<"waiting" | "loading" | "failed" | "retry" | "reload", string>>
  /** The grid, which keeps the poster's room free while it has no scene yet. */
  size?: { width: number; height: number }
  /** The grid's own without. It shrinks where there is less room. */
  width?: number
  /** Corners and border of the frame. */
  style?: StyleProp<ViewStyle>
}

/** The poster in its frame, and until it is ready, what it waits for or what went wrong. */
export function PosterPreview({ poster, label, texts, size = USUAL_SIZE, width, style }: PosterPreviewProps) {
  const t = useOwnTexts(TEXTS)
  const { status } = poster
  const grid = poster.size ?? size
  const usual = poster.failure === "qr" ? { ...t, failed: t.qrFailed, retry: t.qrRetry } : t
  const remedy = status === "failed" ? (texts?.retry ?? usual.retry) : status === "loading" && texts?.reload
  const isReady = status === "ready"
  return (
    <View style={[styles.frame, { width: width ?? grid.width }, !isReady && styles.blank, style]}>
      <View
        role="img"
        aria-label={label}
        aria-hidden={!isReady}
        style={[{ aspectRatio: grid.width / grid.height }, !isReady && styles.faint]}
      >
        {poster.view}
      </View>
      {!isReady && (
        <View style={styles.status}>
          {status !== "failed" && <Spinner aria-hidden />}
          <Text
            aria-live="polite"
            variant="small"
            tone="soft"
            centered
            style={status === "failed" && styles.failure}
          >
            {texts?.[status] ?? usual[status]}
          </Text>
          {remedy ? <ShareActionBtn look="remedy" label={remedy} onPress={poster.retry} /> : null}
        </View>
      )}
    </View>
  )
}

const USUAL_SIZE = { width: 344, height: 516 }

const styles = StyleSheet.create({
  frame: { alignSelf: "center", maxWidth: "100%", overflow: "hidden" },
  blank: { borderRadius: 16, backgroundColor: withAlpha(MARITIME.brass, 0.1) },
  // Not 0: Android exports only what it has drawn once.
  faint: { opacity: 0.01, pointerEvents: "none" },
  status: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
    padding: 16,
  },
  failure: { color: BRAND_RED },
})
