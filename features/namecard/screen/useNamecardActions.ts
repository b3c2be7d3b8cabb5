import { copyToClipboard } from "@/core/copyToClipboard"
import type { InviteCodeRecord } from "@/core/queries/inviteCode"
import { events, track } from "@/core/telemetry/track"
import type { Poster } from "@/features/posters/usePoster"
import { usePosterActions } from "@/features/posters/usePosterActions"
import { haptics } from "@/platform/haptics"
import { imageDelivery } from "@/platform/imageDelivery"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useIsMounted } from "@/ui/useIsMounted"
import { SHARE_CARD_TEXTS } from "./texts"

const trackExport = (action: string) => track(events.posterExportAttempt, { surface: "share-card", action })

/** The ways in which a card leaves the app. */
export function useNamecardActions(poster: Poster, { code, ownerId }: InviteCodeRecord) {
  const t = useOwnTexts(SHARE_CARD_TEXTS)
  const { show } = useToast()
  const isMounted = useIsMounted()
  const { isReady, save, copy, share } = usePosterActions(poster, {
    shareTitle: t.shareTitle,
    toasts: imageDelivery.savesTo === "downloads" ? { ...t.toasts, copied: t.copiedInBrowser } : t.toasts,
    onEnd: (ending) => ending === "saved" && haptics.success(),
  })

  return {
    isReady,
    save: () => {
      trackExport("save")
      return save()
    },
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
    copyLink: async () => {
      track(events.inviteSend, { via: "share-card-link" })
      const isCopied = await copyToClipboard(t.invitation(code, ownerId))
      if (isMounted()) show(isCopied ? t.linkCopied : t.linkNotCopied)
    },
  }
}
