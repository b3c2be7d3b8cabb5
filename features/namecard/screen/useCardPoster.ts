/*
 * Turns the loaded records into the poster that the preview shows and the actions export. Content,
 * avatar, invite link and language go into the drawing, so a change in the records leads to a new
 * one.
 */
import { useState } from "react"
import { events, track } from "@/core/telemetry/track"
import { usePoster } from "@/features/posters/usePoster"
import { inviteLink } from "@/shell/links/shareLinks"
import { resolveAvatar } from "@/ui/avatarValue"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { cardContent } from "../card/cardContent"
import { cardAvatarUri, drawNameCard } from "../card/cardScene"
import { SHARE_CARD_TEXTS } from "./texts"
import type { OwnCardRecords } from "./useCardRecords"

const trackRetry = (asset: string) => track(events.posterAssetRetry, { surface: "share-card", asset })

/** The card as a poster. While it shows a picture of the member, `giveUpAvatar` puts their initial in its place. */
export function useCardPoster(records: OwnCardRecords) {
  const { me, invite } = records
  const t = useOwnTexts(SHARE_CARD_TEXTS)
  const [language] = useLocale()
  // Once, since a poster is drawn anew whenever its content changes.
  const [now] = useState(() => Date.now())
  // Keeps the address that was given up and not a mere flag, so a picture uploaded later, with
  // another address, is shown again.
  const [givenUp, setGivenUp] = useState<string>()
  const avatar = resolveAvatar(me.avatarUrl === givenUp ? "" : me.avatarUrl, me.name, me.school)

  const poster = usePoster({
    draw: drawNameCard({
      content: cardContent(records, language, now),
      avatar,
      link: inviteLink(invite.code, invite.ownerId),
      language,
    }),
    name: "siltpath-card",
    downloadName: t.fileName(me.name || "siltpath"),
    sideBySide: true,
    tries: 2,
    // A failed QR code is counted by itself, and every other retry as "bundle".
    onRetry: (failure) => trackRetry(failure === "qr" ? "qr" : "bundle"),
  })
  const giveUpAvatar = () => {
    trackRetry("avatar-fallback")
    setGivenUp(me.avatarUrl)
  }
  // Once the initial stands in, there is no picture address left and the way out disappears.
  return { poster, giveUpAvatar: cardAvatarUri(avatar) ? giveUpAvatar : undefined }
}
