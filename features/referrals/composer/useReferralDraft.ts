import { useEffect, useEffectEvent, useState } from "react"
import { AppState } from "react-native"
import { useUser } from "@/core/session/InviteAuthProvider"
import { useToast } from "@/ui/ToastProvider"
import { ownTexts } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { createDraftKeeper } from "./draftKeeper"
import { loadReferralDraft, type ReferralDraft } from "./referralDraft"

const TEXTS = {
  restored: ["已恢复上次未发布的内推草稿", "Your unposted referral draft is back"],
  notSaved: [
    "本机草稿保存失败 · 请释放浏览器存储空间后重试",
    "The draft could not be saved on this device · free some storage and try again",
  ],
} as const

export const EMPTY_DRAFT: ReferralDraft = { kind: "offer", company: "", note: "", images: [] }

/** The form's content, which outlasts the screen. The screen is mounted anew for each member. */
export function useReferralDraft({ onFound }: { onFound: () => void }) {
  const userId = useUser().user?.id ?? ""
  const { show } = useToast()
  const [draft, form] = useUnsent("referral", EMPTY_DRAFT, {
    keeps: (now) => (now.company || now.note ? { ...now, images: [] } : undefined),
  })
  const [isRead, setIsRead] = useState(false)
  const [keeper] = useState(() => createDraftKeeper(userId, () => show(ownTexts(TEXTS).notSaved)))

  const takeStored = useEffectEvent((stored: ReferralDraft | null, isOnItsWay: boolean) => {
    setIsRead(true)
    // Kept on the device as well, in case it fails.
    if (isOnItsWay) return onFound()
    if (!stored) return
    // What has failed is the same draft, but without its pictures.
    if (form.get() === EMPTY_DRAFT || stored.images.length > 0) form.set(stored)
    onFound()
    show(ownTexts(TEXTS).restored)
  })

  useEffect(() => {
    let isCurrent = true
    const isOnItsWay = form.writeState().getSnapshot().underWay.length > 0
    void loadReferralDraft(userId)
      .catch(() => null)
      .then((stored) => isCurrent && takeStored(stored, isOnItsWay))
    // A page that is reloaded, or an app that is closed, unmounts nothing.
    const leaving = AppState.addEventListener("change", keeper.flush)
    return () => {
      isCurrent = false
      leaving.remove()
      keeper.flush()
    }
  }, [userId, keeper, form])

  function change(changes: Partial<ReferralDraft>): void {
    form.change(changes)
    // Until then, a blank form would take the stored draft's place.
    if (isRead) keeper.keep(form.get())
  }

  return { draft, form, isRead, change, keeper }
}
