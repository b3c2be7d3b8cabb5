/*
 * Lays out a row with the QR code of the link on one side, and the caller's children, a status
 * line and a retry button on the other. The code is drawn here straight from `link`, so it stays
 * usable whatever happens to the poster. The poster's status decides only the wording, its tone
 * and whether the button appears.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import type { Poster } from "@/features/posters/usePoster"
import { VectorPoster } from "@/features/posters/VectorPoster"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ENTRY_STYLES } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"

/**
 * The scene and the code in it share this size, so the code fills the scene from edge to edge.
 */
const SIZE = 120

const TEXTS = {
  code: ["我的邀请二维码", "My invite QR code"],
  failed: [
    "品牌二维码装载失败 · 本次不会导出裸二维码",
    "Branded QR failed to load · a bare QR will not be exported",
  ],
  reload: ["重新装载品牌二维码", "Reload branded QR"],
  retry: ["品牌二维码未出现？点此重试", "Branded QR missing? Tap to retry"],
} as const

/** The plain code for a classmate's camera; beside it, how the poster fares that was asked for. */
export function InviteQr({ link, poster, children }: { link: string; poster: Poster; children?: ReactNode }) {
  const t = useMeText()
  const own = useOwnTexts(TEXTS)
  // A failure gives the warning and the reload button. While loading, the usual hint stays but a
  // retry is already on offer, so a load that hangs can be restarted. In any other status there is
  // no button.
  const hasFailed = poster.status === "failed"
  return (
    <View style={ENTRY_STYLES.row}>
      <View accessible role="img" aria-label={own.code} style={styles.box}>
        <VectorPoster
          width={SIZE}
          scene={{ width: SIZE, height: SIZE, steps: [{ kind: "qr", link, x: 0, y: 0, size: SIZE }] }}
        />
      </View>
      <View style={styles.texts}>
        {children}
        <Text variant="small" tone={hasFailed ? "danger" : "soft"}>
          {hasFailed ? own.failed : t("invite_qr_hint")}
        </Text>
        {(hasFailed || poster.status === "loading") && (
          <Button
            look="link"
            size="small"
            label={hasFailed ? own.reload : own.retry}
            onPress={poster.retry}
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    padding: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  texts: { flex: 1, alignItems: "flex-start", gap: 8, paddingLeft: 4 },
})
