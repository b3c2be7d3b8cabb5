/*
 * Shows one picture on a dark full-screen sheet, with a close button above and a pager below. It
 * keeps no index of its own: each button reports the wanted index through `onView`, and the caller
 * passes it back as `index`. Closing takes the same path, with undefined.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { MARITIME } from "@/ui/palette"
import { Sheet } from "@/ui/Sheet"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { IconButton } from "../cards/IconButton"
import { ReferralPicture } from "../cards/ReferralPicture"

const TEXTS = {
  label: ["内推图片", "The referral's pictures"],
  close: ["关闭图片查看", "Close the pictures"],
  previous: ["查看上一张", "Previous picture"],
  next: ["查看下一张", "Next picture"],
} as const

type ImageViewerProps = {
  urls: readonly string[]
  /**
   * Counted from zero and owned by the caller, who must keep it within `urls`. With three
   * pictures, index 2 reads "3 / 3" and the next button is disabled; at 0 the previous one is.
   * These two limits are all that keeps paging from leaving the list.
   */
  index: number
  fallback: ReactNode
  /** Undefined closes it. */
  onView: (index: number | undefined) => void
}

/** One picture at a time, over the whole screen. */
export function ImageViewer({ urls, index, fallback, onView }: ImageViewerProps) {
  const t = useOwnTexts(TEXTS)
  // The sheet's own closing and the close button both end here, so the caller has one case to
  // handle.
  const close = () => onView(undefined)
  return (
    <Sheet look="full" label={t.label} onClose={close}>
      <SafeAreaView style={styles.viewer}>
        <View style={styles.top}>
          <IconButton look="onDark" icon="close" label={t.close} onPress={close} />
        </View>
        <View style={styles.picture}>
          <ReferralPicture url={urls[index]} fallback={fallback} />
        </View>
        <View style={styles.pager}>
          <IconButton
            look="onDark"
            icon="chevron-back"
            label={t.previous}
            disabled={index === 0}
            takesFastTaps
            onPress={() => onView(index - 1)}
          />
          <Text aria-live="polite" variant="body" tone="onDark">{`${index + 1} / ${urls.length}`}</Text>
          <IconButton
            look="onDark"
            icon="chevron-forward"
            label={t.next}
            disabled={index >= urls.length - 1}
            takesFastTaps
            onPress={() => onView(index + 1)}
          />
        </View>
      </SafeAreaView>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: MARITIME.nearBlack },
  top: { alignItems: "flex-end", padding: 14 },
  picture: { flex: 1 },
  pager: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 24, padding: 16 },
})
