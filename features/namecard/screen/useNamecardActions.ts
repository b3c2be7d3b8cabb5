/*
 * Wraps the shared poster actions for the name card, adding tracking and haptics, and adds copying
 * the invitation. Each event is sent before its action starts, so it counts attempts, also those
 * that fail.
 */
import type { InviteCodeRecord } from "@/core/queries/inviteCode"
import { events, track } from "@/core/telemetry/track"
import type { Poster } from "@/features/posters/usePoster"
import { usePosterActions } from "@/features/posters/usePosterActions"
import { haptics } from "@/platform/haptics"
import { imageDelivery } from "@/platform/imageDelivery"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { SHARE_CARD_TEXTS } from "./texts"

const trackExport = (action: string) => track(events.posterExportAttempt, { surface: "share-card", action })

/** The ways in which a card leaves the app. */
export function useNamecardActions(poster: Poster, { code, ownerId }: InviteCodeRecord) {
  const t = useOwnTexts(SHARE_CARD_TEXTS)
  const copyToClipboard = useCopyToClipboard()
  const { isReady, save, copy, share } = usePosterActions(poster, {
    shareTitle: t.shareTitle,
    toasts: imageDelivery.savesTo === "downloads" ? { ...t.toasts, copied: t.copiedInBrowser } : t.toasts,
    // The success tap is felt only when the ending is "saved". A download or a copy passes without
    // it.
    onEnd: (ending) => ending === "saved" && haptics.success(),
  })

  return {
    isReady,
    save: () => {
      trackExport("save")
      return save()
    },
    // Saves just as the button does, but is tracked under its own name and answers the finger at
    // once.
    saveByLongPress: () => {
      trackExport("long-press-save")
      haptics.mediumTap()
      return save()
    },
    copy: () => {
      trackExport("copy-image")
      return copy()
    },
    share: () => {
      track(events.inviteSend, { via: "share-card-share" })
      return share()
    },
    // Needs only the invite code, so it works while the poster is still loading or has failed.
    copyLink: async () => {
      track(events.inviteSend, { via: "share-card-link" })
      await copyToClipboard(t.invitation(code, ownerId), { copied: t.linkCopied, notCopied: t.linkNotCopied })
    },
  }
}
