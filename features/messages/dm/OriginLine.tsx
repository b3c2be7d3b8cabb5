import { StyleSheet, View } from "react-native"
import { cutText } from "@/core/cutText"
import { trackMatrixEntryStage } from "@/core/telemetry/matrixEntry"
import { safeVexoReceiptReturnUrl } from "@/core/vexoReturn"
import { openOutside } from "@/ui/openOutside"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { DmOrigin } from "./thread"

const MESSAGE_MAX_LENGTH = 28

const TEXTS = {
  started: [(kind: string) => `因「${kind}」开始`, (kind: string) => `Started from “${kind}”`],
  vexo: ["回到闸继续排课 ↗", "Return to Vexo schedule ↗"],
  vexoLabel: ["回到 Vexo 继续排课", "Return to Vexo schedule"],
} as const

/** What began the conversation, and the way back to where it began. */
export function OriginLine({ kind, message, returnUrl }: DmOrigin) {
  const t = useOwnTexts(TEXTS)
  const vexo = safeVexoReceiptReturnUrl(returnUrl)
  const opening = cutText(message, MESSAGE_MAX_LENGTH)

  function openVexo(address: string): void {
    trackMatrixEntryStage("vexo", "return", "dm")
    openOutside(address)
  }

  return (
    <View style={styles.line}>
      <Text variant="meta" tone="brass" numberOfLines={1} style={styles.pill}>
        {t.started(kind)}
        {opening !== "" && ` · ${opening}${opening.length < message.length ? "…" : ""}`}
      </Text>
      {vexo && (
        <Pressable role="link" aria-label={t.vexoLabel} hitSlop={9} onPress={() => openVexo(vexo)}>
          <Text variant="meta" tone="onDark" style={[styles.pill, styles.link]}>
            {t.vexo}
          </Text>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: 6,
    paddingTop: 10,
    paddingHorizontal: 16,
  },
  pill: {
    maxWidth: "100%",
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 11,
    backgroundColor: MARITIME.paperDeep,
  },
  link: { backgroundColor: MARITIME.ink },
})
