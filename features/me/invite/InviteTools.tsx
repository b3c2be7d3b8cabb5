/*
 * Lays out the invite block: heading, QR code, four buttons and a footer with the number of uses.
 * The code and the owner's id make one link, which feeds the code on screen, the share and the
 * poster. Sharing and copying the link are handled here, while saving and copying the picture come
 * from `useInvitePoster`. That hook also hands back the poster for `OffScreenPoster` to mount and
 * the picture for `PictureToHold` to show.
 */
import { StyleSheet, View } from "react-native"
import type { InviteCodeRecord } from "@/core/queries/inviteCode"
import { events, track } from "@/core/telemetry/track"
import { OffScreenPoster } from "@/features/posters/OffScreenPoster"
import { PictureToHold } from "@/features/posters/PictureToHold"
import { useShareRelay } from "@/features/posters/useShareRelay"
import { BRAND } from "@/shell/links/brand"
import { inviteLink } from "@/shell/links/shareLinks"
import { inviteShareText } from "@/shell/links/shareTexts"
import { Button } from "@/ui/Button"
import { ChipRow } from "@/ui/ChipRow"
import { Text } from "@/ui/Text"
import { sizeClassFor } from "@/ui/TopBar/sizeClass"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { Entry } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import { InviteQr } from "./InviteQr"
import { useInvitePoster } from "./useInvitePoster"

const TEXTS = { picture: ["邀请二维码海报", "Invite QR poster"] } as const

/** The member's invite link as a QR code, and the four ways to pass it on. */
export function InviteTools({ invite: { code, ownerId, usedCount } }: { invite: InviteCodeRecord }) {
  const t = useMeText()
  const own = useOwnTexts(TEXTS)
  const copyToClipboard = useCopyToClipboard()
  const shareRelay = useShareRelay()
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"
  const link = inviteLink(code, ownerId)
  const text = inviteShareText(code, ownerId)
  const { poster, saveButton, copyButton, pictureToHold, closePicture } = useInvitePoster(link)

  // Tracked at the press, before the relay has an outcome, so a share that is then given up or
  // fails is counted as well.
  async function shareInvite() {
    track(events.inviteSend, { via: "me-share" })
    const toasts = { copied: t("invite_toast_copied"), notCopied: t("invite_toast_copy_fail") }
    await shareRelay({ title: BRAND, text, url: link }, toasts)
  }

  // What goes to the clipboard is `text`, the same wording that `shareInvite` passes on, rather
  // than the bare `link`.
  async function copyInviteLink() {
    track(events.inviteSend, { via: "me-link" })
    const toasts = { copied: t("invite_toast_link_copied"), notCopied: t("invite_toast_copy_fail") }
    await copyToClipboard(text, toasts)
  }

  // Built once and placed in one of two spots: beside the code in a wide window, as a child of
  // `InviteQr`, and above it in others.
  const head = (
    <View style={styles.head}>
      <Text variant="heading">{t("invite_share_title")}</Text>
      <Text variant="caption" tone="dim">
        {t("invite_share_sub")}
      </Text>
    </View>
  )
  // A basis of 40% leaves room for two buttons and their gap in a line, one of 20% for all four.
  // `quarter` comes last, so its basis wins while the rest of `button` still holds.
  const place = [styles.button, isWide && styles.quarter]
  // Spread first on each button, so that the share button's own `look` replaces the outline.
  const button = { size: "small", look: "outline", style: place } as const
  return (
    <Entry style={styles.entry}>
      <OffScreenPoster poster={poster} />
      <PictureToHold
        png={pictureToHold}
        title={t("qr_toast_long_press")}
        label={own.picture}
        onClose={closePicture}
      />
      {!isWide && head}
      <InviteQr link={link} poster={poster}>
        {isWide && head}
      </InviteQr>
      <ChipRow>
        <Button {...button} look="primary" label={t("invite_btn_share")} onPress={shareInvite} />
        <Button {...button} label={t("invite_btn_download")} {...saveButton} />
        <Button {...button} label={t("invite_btn_copy_qr")} {...copyButton} />
        <Button {...button} label={t("invite_btn_copy_link")} onPress={copyInviteLink} />
      </ChipRow>
      <Text variant="caption" tone="dim">
        {t("invite_footer")}
        {usedCount > 0 && t("invite_footer_with_count", { count: usedCount })}
      </Text>
    </Entry>
  )
}

const styles = StyleSheet.create({
  entry: { gap: 14 },
  head: { gap: 3 },
  button: { flexGrow: 1, flexBasis: "40%", alignSelf: "stretch" },
  quarter: { flexBasis: "20%" },
})
