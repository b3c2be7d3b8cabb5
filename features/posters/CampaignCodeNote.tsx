import { StyleSheet } from "react-native"
import { BRAND_RED } from "@/shell/links/brand"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { PosterInvite } from "./usePosterInvite"

const TEXTS = {
  note: [
    "专属邀请码暂时没取到 · 当前使用公共活动码，本次分享不计个人引荐",
    "Your invite code is unavailable · this share uses the public campaign code",
  ],
} as const

type CampaignCodeNoteProps = {
  invite: PosterInvite
  /** In place of the usual words. */
  note?: string
  testID?: string
}

/** Tells a member whose own code could not be read that this share won't count as theirs. */
export function CampaignCodeNote({ invite, note, testID }: CampaignCodeNoteProps) {
  const t = useOwnTexts(TEXTS)
  if (invite.kind !== "campaign-fallback") return null
  return (
    <Text testID={testID} variant="caption" centered style={styles.note}>
      {note ?? t.note}
    </Text>
  )
}

const styles = StyleSheet.create({ note: { alignSelf: "center", maxWidth: 300, color: BRAND_RED } })
