/*
 * Explains that pictures are paused and, if the draft still holds some, lets the member remove
 * them one by one or all together. It keeps no state: the list comes in as `images`, and each
 * removal hands a new list to `onChange`. With an empty list only the explanation is left.
 */
import { StyleSheet } from "react-native"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { TWO_COLUMNS_WIDTH } from "../rules/layout"
import { ReferralImagePreviewGrid } from "./ReferralImagePreviewGrid"
import type { ReferralDraft } from "./referralDraft"

const TEXTS = {
  paused: [
    "新配图暂停 · 内推文字可正常发布。图片审核与删除验证升级完成后再开放。",
    "New pictures are paused · text can be posted as usual. They return once their review and removal are improved.",
  ],
  restored: [
    (n: number) => `本机恢复了 ${n} 张旧草稿图片；请先移除后发布，草稿不会静默丢失。`,
    (n: number) =>
      `Pictures restored from an earlier draft: ${n}. Remove them before posting; nothing is dropped unasked.`,
  ],
  removeAll: ["清空全部", "Remove all"],
} as const

/**
 * Taken from the draft's own type, so a change to the stored picture format reaches this component
 * through the type checker.
 */
type Images = ReferralDraft["images"]
/**
 * `onChange` gets the complete list that should remain, not the picture removed. Removing index 1
 * of three passes on the pictures at 0 and 2; "Remove all" passes an empty list.
 */
type DraftImagesProps = { images: Images; disabled: boolean; onChange: (images: Images) => void }

/** Says that no picture can be added, and shows those that an earlier draft has brought back. */
export function DraftImages({ images, disabled, onChange }: DraftImagesProps) {
  const t = useOwnTexts(TEXTS)
  // Below the width for two columns the previews use their compact tiles.
  const isCompact = useResponsiveWidth() < TWO_COLUMNS_WIDTH
  return (
    <Notice text={t.paused}>
      {images.length > 0 && (
        <>
          <Text role="alert" variant="small" tone="danger">
            {t.restored(images.length)}
          </Text>
          <ReferralImagePreviewGrid
            images={images.map(({ mime, base64 }, index) => ({
              key: `restored-${index}`,
              uri: `data:${mime};base64,${base64}`,
            }))}
            compact={isCompact}
            disabled={disabled}
            onRemove={(removed) => onChange(images.filter((_image, index) => index !== removed))}
          />
          <Button
            look="quiet"
            size="small"
            label={t.removeAll}
            disabled={disabled}
            onPress={() => onChange([])}
            style={styles.removeAll}
          />
        </>
      )}
    </Notice>
  )
}

const styles = StyleSheet.create({ removeAll: { alignSelf: "flex-start" } })
