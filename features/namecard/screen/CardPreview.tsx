import { StyleSheet, View } from "react-native"
import { PosterPreview } from "@/features/posters/PosterPreview"
import { ShareActionBtn } from "@/features/posters/ShareActionBtn"
import type { Poster } from "@/features/posters/usePoster"
import { isTouchBrowser } from "@/platform/touchBrowser"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { CANVAS_WIDTH } from "../card/cardMeasures"
import { SHARE_CARD_TEXTS } from "./texts"

const LONG_PRESS_MS = 600

type CardPreviewProps = { poster: Poster; onLongPress: () => void; onGiveUpAvatar: (() => void) | undefined }

/** The card, which a long press saves, and the ways out while its pictures keep it waiting. */
export function CardPreview({ poster, onLongPress, onGiveUpAvatar }: CardPreviewProps) {
  const t = useOwnTexts(SHARE_CARD_TEXTS)
  const isReady = poster.status === "ready"
  const texts =
    poster.failure === "qr"
      ? { retry: t.qrRetry }
      : { loading: t.writing, failed: t.toasts.failed, retry: t.reload.label }
  const preview = <PosterPreview poster={poster} label={t.card} texts={texts} />
  // A failed poster holds a button of its own.
  if (poster.status === "failed") return preview

  return (
    <View style={styles.column}>
      <Pressable
        role="button"
        aria-label={t.holdLabel}
        accessibilityHint={t.holdHint}
        aria-busy={!isReady}
        disabled={!isReady}
        delayLongPress={LONG_PRESS_MS}
        // There the browser's own menu answers a long press, which a handler of ours would suppress.
        onLongPress={isTouchBrowser() ? undefined : onLongPress}
        style={styles.card}
      >
        {preview}
      </Pressable>
      {isReady ? (
        <Text variant="meta" tone="dim" style={styles.hint}>
          {t.hold}
        </Text>
      ) : (
        <View style={styles.remedies}>
          <ShareActionBtn {...t.reload} onPress={poster.retry} />
          {onGiveUpAvatar && <ShareActionBtn {...t.initials} look="remedy" onPress={onGiveUpAvatar} />}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // The picture has a margin of its own, which takes the place of most of the page's.
  column: { alignItems: "center", marginHorizontal: -14, marginTop: -22 },
  card: { width: CANVAS_WIDTH, maxWidth: "100%" },
  // Within the empty margin of the picture.
  hint: { marginTop: -6 },
  remedies: { alignItems: "center", gap: 8, marginTop: 12 },
})
