/*
 * Draws a tag telling what started the conversation and, if the origin has a usable return
 * address, a link back there. The tag joins the meetup's name with a shortened quote of the
 * message.
 */
import { StyleSheet, View } from "react-native"
import { cutText } from "@/core/cutText"
import { meetupName } from "@/core/meetupName"
import { trackMatrixEntryStage } from "@/core/telemetry/matrixEntry"
import { safeVexoReceiptReturnUrl } from "@/core/vexoReturn"
import { openOutside } from "@/ui/openOutside"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { filledTag, Tag } from "@/ui/Tag"
import { useOwnTexts } from "@/ui/texts/locale"
import type { DmOrigin } from "./thread"

/**
 * The most that is quoted of the message, as a limit for `cutText`.
 */
const MESSAGE_MAX_LENGTH = 28

const TEXTS = {
  started: [(kind: string) => `因「${kind}」开始`, (kind: string) => `Started from “${kind}”`],
  vexo: ["回到闸继续排课 ↗", "Return to Vexo schedule ↗"],
  vexoLabel: ["回到 Vexo 继续排课", "Return to Vexo schedule"],
} as const

/** What began the conversation, and the way back to where it began. */
export function OriginLine({ kind, message, returnUrl }: DmOrigin) {
  const t = useOwnTexts(TEXTS)
  // The link is drawn, and opened, only with what this call gives back, never with the raw
  // `returnUrl`.
  const vexo = safeVexoReceiptReturnUrl(returnUrl)
  const opening = cutText(message, MESSAGE_MAX_LENGTH)

  function openVexo(address: string): void {
    // Recorded before the address is opened, as the page may lose the foreground after that.
    trackMatrixEntryStage("vexo", "return", "dm")
    openOutside(address)
  }

  // An empty opening adds neither dot nor quote. The ellipsis shows that something was cut: a
  // message of 40 characters gets it, one of 10 that comes back whole doesn't.
  const quote = opening && ` · ${opening}${opening.length < message.length ? "…" : ""}`
  return (
    <View style={styles.line}>
      <Tag
        variant="meta"
        tone="brass"
        numberOfLines={1}
        label={t.started(meetupName(kind, message)) + quote}
      />
      {vexo && (
        <Pressable role="link" aria-label={t.vexoLabel} hitSlop={9} onPress={() => openVexo(vexo)}>
          <Tag variant="meta" label={t.vexo} tone={filledTag(MARITIME.ink)} />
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
})
