/*
 * Puts the live poster next to its description and the buttons for link, copy and save.
 * useUndertowPoster supplies the model, the poster, the handlers and two pieces of state:
 * canExport gates whatever needs the finished picture, and busy says which export is running, so
 * that its button changes its label. The link needs no picture, so its button is not disabled
 * here. In touch browsers the long press is left to the browser, and the save button still goes
 * through onSaveImage.
 */
import { StyleSheet, View } from "react-native"
import { clamp } from "@/core/numbers"
import { PosterPreview } from "@/features/posters/PosterPreview"
import { ShareActionBtn } from "@/features/posters/ShareActionBtn"
import { isTouchBrowser } from "@/platform/touchBrowser"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import type { UndertowPosterInput, UndertowPosterModel } from "./posterModel"
import { UNDERTOW_POSTER } from "./posterTables"
import { useUndertowPoster } from "./useUndertowPoster"

/**
 * The accessibility hint speaks of more than half a second, so the two have to stay in step.
 */
const LONG_PRESS_MS = 600

const PREVIEW_TEXTS = {
  failed: "海报底图装载失败 · 请点重新装载",
  retry: "底图装载失败 · 重新装载",
  reload: "海报底图未出现？ · 重新装载",
}

/** The live preview, and beside or below it what the poster tells and the ways to pass it on. */
export function PosterStudio({ post, isWide }: { post: UndertowPosterInput; isWide: boolean }) {
  const { model, poster, busy, canExport, onCopyLink, onCopyImage, onSaveImage } = useUndertowPoster(post)
  const windowWidth = useResponsiveWidth()
  // There the browser's own menu answers a long press, which a handler of ours would suppress.
  const savesByMenu = isTouchBrowser()
  // The long press handler is undefined, not a function that does nothing, whenever no export is
  // possible or the browser's menu takes over. In the narrow layout the poster gets the window's
  // width less 48, held between 260 and 380: 390 gives 342, 300 gives 260 and 500 gives 380. The
  // visible labels of copy and save change while they work, but their descriptions do not, and the
  // tests find the buttons by those.
  return (
    <View style={[styles.studio, isWide && styles.wide]}>
      <Pressable
        role="group"
        tabIndex={-1}
        accessible={canExport}
        aria-label="潮下分享海报，长按保存到相册"
        accessibilityHint="按住海报超过半秒直接保存"
        aria-busy={!canExport}
        delayLongPress={LONG_PRESS_MS}
        onLongPress={canExport && !savesByMenu ? onSaveImage : undefined}
        style={styles.preview}
      >
        <PosterPreview
          poster={poster}
          label={`潮下第 ${model.issue} 期分享海报`}
          texts={PREVIEW_TEXTS}
          width={isWide ? 410 : clamp(windowWidth - 48, 260, 380)}
          style={styles.frame}
        />
        {savesByMenu && canExport && (
          <Text variant="caption" tone="dim" centered>
            长按海报 · 保存到相册
          </Text>
        )}
      </Pressable>
      <View style={[styles.side, isWide && styles.wideSide]}>
        <CardDna model={model} />
        <View style={styles.privacy}>
          <Icon name="lock-closed" color={MARITIME.dim} />
          <Text variant="caption" tone="dim" style={styles.shrinking}>
            只分享这句话和共鸣数，不展示发帖人的身份
          </Text>
        </View>
        <View style={styles.pills}>
          <ShareActionBtn label="复制链接" onPress={onCopyLink} />
          <ShareActionBtn
            label={busy === "copy" ? "正在复制…" : "复制图片"}
            description="复制潮下分享图片"
            disabled={!canExport}
            onPress={onCopyImage}
          />
          <ShareActionBtn
            look="primary"
            icon="download"
            label={busy === "save" ? "正在生成…" : "保存图片"}
            description={savesByMenu ? "保存潮下图片，手机也可长按海报保存" : "保存潮下图片"}
            disabled={!canExport}
            onPress={onSaveImage}
          />
        </View>
      </View>
    </View>
  )
}

/**
 * A chip's text serves as its key, so the fixed word, the topic label and the issue have to differ
 * from one another.
 */
function CardDna({ model }: { model: UndertowPosterModel }) {
  return (
    <View style={styles.dna}>
      <Text variant="kicker" bold style={styles.cobalt}>
        CARD DNA
      </Text>
      <Text variant="heading">潮下限色档案 × 匿名真话</Text>
      <View style={styles.pills}>
        {["限色版", model.topicLabel, `第 ${model.issue} 期`].map((chip) => (
          <Text key={chip} variant="meta" style={styles.chip}>
            {chip}
          </Text>
        ))}
      </View>
    </View>
  )
}

const { paper, ink, cobalt } = UNDERTOW_POSTER

/**
 * In the wide layout preview, gap and side ask for 410 + 28 + 340 = 778, against a sheet of 804 in
 * the narrowest wide window. The side may shrink where less is left.
 */
const styles = StyleSheet.create({
  studio: { gap: 10 },
  wide: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 28 },
  preview: { gap: 6, cursor: "auto" },
  frame: { borderWidth: 1, borderRadius: 2, borderColor: ink },
  side: { gap: 8 },
  wideSide: { gap: 16, width: 340, flexShrink: 1 },
  dna: {
    gap: 4,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: ink,
    backgroundColor: paper,
  },
  cobalt: { color: cobalt },
  chip: { paddingHorizontal: 8, paddingVertical: 2, borderWidth: 1, borderColor: cobalt },
  privacy: { flexDirection: "row", alignItems: "center", gap: 6 },
  shrinking: { flexShrink: 1 },
  pills: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
})
