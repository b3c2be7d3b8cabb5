/*
 * Builds the two paper cards that send phones from the big screen to the gala page, one to the
 * message wall and one to the auction. `MessageScanCard` and `AuctionScanCard` each fix a link, an
 * ink and a set of texts, and leave the layout to `ScanCard`, which draws the code through
 * `ScanCode`. The links are put together once, when the module loads.
 */
import { StyleSheet, View } from "react-native"
import { webOrigin } from "@/core/api/origin"
import { VectorPoster } from "@/features/posters/VectorPoster"
import { BROADCAST } from "../../../look/palette"
import { type ScreenInk, ScreenText } from "../ScreenText"
import { useBroadcastText } from "../useBroadcastText"

/**
 * The `focus` value is all that tells the two links apart.
 */
export const GALA_MESSAGE_WALL_URL = `${webOrigin()}/web/gala?focus=message`
const GALA_AUCTION_URL = `${webOrigin()}/web/gala?focus=auction`

/** The paper around it is its quiet zone. */
export function ScanCode({ link, size }: { link: string; size: number }) {
  // Starts at 0,0 and is as large as its scene, so the code has no margin of its own: whoever
  // places it must leave light space around it, as the card does with its padding of 12.
  const code = { kind: "qr", link, x: 0, y: 0, size, dark: BROADCAST.bg, light: BROADCAST.paper } as const
  return <VectorPoster width={size} scene={{ width: size, height: size, steps: [code] }} />
}

type ScanCardProps = {
  testID: string
  link: string
  compact: boolean
  ink: ScreenInk
  eyebrow: string
  title: string
  hint: string
}

/**
 * `compact` changes the code alone, 64 instead of 94; type and padding stay the same.
 */
function ScanCard({ testID, link, compact, ink, eyebrow, title, hint }: ScanCardProps) {
  return (
    <View testID={testID} style={styles.card}>
      <ScanCode link={link} size={compact ? 64 : 94} />
      <View style={styles.lines}>
        <ScreenText kind="eyebrow" ink={ink} style={styles.small}>
          {eyebrow}
        </ScreenText>
        <ScreenText kind="line" ink="dark" style={styles.title}>
          {title}
        </ScreenText>
        <ScreenText kind="note" ink="dim" style={styles.small}>
          {hint}
        </ScreenText>
      </View>
    </View>
  )
}

export function MessageScanCard({ compact = false }: { compact?: boolean }) {
  const t = useBroadcastText()
  return (
    <ScanCard
      testID="gala-message-scan-card"
      link={GALA_MESSAGE_WALL_URL}
      compact={compact}
      ink="darkRed"
      eyebrow={t("gala.broadcast.messageScanEyebrow")}
      title={t("gala.broadcast.messageScan")}
      hint={t("gala.broadcast.messageScanHint")}
    />
  )
}

export function AuctionScanCard({ compact = false }: { compact?: boolean }) {
  const t = useBroadcastText()
  return (
    <ScanCard
      testID="gala-auction-scan-card"
      link={GALA_AUCTION_URL}
      compact={compact}
      ink="blue"
      eyebrow={t("gala.broadcast.scanEyebrow")}
      title={t("gala.broadcast.scan")}
      hint={t("gala.broadcast.scanHint")}
    />
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    padding: 12,
    borderRadius: 8,
    backgroundColor: BROADCAST.paper,
  },
  lines: { flexShrink: 1 },
  title: { fontSize: 18, lineHeight: 26 },
  small: { fontSize: 12, lineHeight: 18 },
})
