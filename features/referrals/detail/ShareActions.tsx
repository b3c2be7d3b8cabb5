/*
 * Offers three ways to pass a referral on: copying its link, opening its poster and sharing it
 * through the relay. Copying and sharing use the same prepared text, built from the referral's id
 * and the sender's invite data, and each reports its own `via` to telemetry. A line beneath tells
 * that the receiver has to sign in.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { useUser } from "@/core/session/InviteAuthProvider"
import { track } from "@/core/telemetry/track"
import { useShareRelay } from "@/features/posters/useShareRelay"
import { shareRelayLink } from "@/shell/links/shareLinks"
import { REFERRAL_SHARE_HEADLINE, referralShareText } from "@/shell/links/shareTexts"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { openReferralShare } from "../record/openReferral"
import { hasPoster, type Referral } from "../record/referral"

const TEXTS = {
  copy: {
    label: ["复制链接", "Copy link"],
    description: ["复制这条内推的分享链接", "Copy link to this referral"],
  },
  poster: {
    label: ["生成分享图", "Poster"],
    description: ["生成这条内推的分享图", "Poster of this referral"],
  },
  share: { label: ["分享给同学", "Share"], description: ["分享这条内推", "Share this referral"] },
  membersOnly: [
    "同学点开需要登录校友身份后才看得到这条内推",
    "Whoever opens it has to sign in as an alum to see it",
  ],
  copied: ["内推链接已复制 · 粘贴发给同学", "Link copied · paste it to a classmate"],
  copyFailed: ["复制失败", "Couldn't copy"],
  shareFailed: ["分享失败 · 稍后再试", "Couldn't share · try again later"],
} as const

/**
 * A single string, unlike the pairs in `TEXTS`: the shared title doesn't follow the sender's
 * language.
 */
const SHARE_TITLE = "清北校友内推"

/** The ways in which a post leaves the app. */
export function ShareActions({ referral }: { referral: Referral }) {
  const t = useOwnTexts(TEXTS)
  const copyToClipboard = useCopyToClipboard()
  const shareRelay = useShareRelay()
  // Until the invite data is there, or if it can't be read, `sender` is an empty object. The
  // buttons work all the same, with a link built without it.
  const { data: sender = {} } = useQuery(inviteCodeQuery(useUser().user?.id))
  const { id } = referral
  const copyText = referralShareText(id, sender)

  // Tracked before the copying, so the event counts taps and also covers a copy that fails.
  async function copy(): Promise<void> {
    track("referral_share", { referralId: id, via: "referral-detail-link" })
    await copyToClipboard(copyText, { copied: t.copied, notCopied: t.copyFailed })
  }

  // The relay gets the address and `copyText` side by side, along with a message for a copy. The
  // failure message is the one for sharing, not `copyFailed`.
  async function share(): Promise<void> {
    track("referral_share", { referralId: id, via: "referral-detail-share" })
    const url = shareRelayLink("referral", id, sender)
    const content = { title: SHARE_TITLE, text: REFERRAL_SHARE_HEADLINE, url, copyText }
    await shareRelay(content, { copied: t.copied, notCopied: t.shareFailed })
  }

  // Shared by all the buttons. `flexGrow` in the style lets them fill the line whether there are
  // two or, with a poster, three.
  const look = { look: "outline", size: "small", style: styles.button } as const
  return (
    <View style={styles.actions}>
      <View style={styles.line}>
        <Button {...look} {...t.copy} icon="link" onPress={copy} />
        {hasPoster(referral) && (
          <Button {...look} {...t.poster} icon="image" onPress={() => openReferralShare(id, "detail")} />
        )}
        <Button {...look} {...t.share} icon="share" onPress={share} />
      </View>
      <Text variant="caption" tone="dim" centered>
        {t.membersOnly}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  actions: { gap: 8 },
  line: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  button: { flexGrow: 1, paddingHorizontal: 8, backgroundColor: MARITIME.veil },
})
