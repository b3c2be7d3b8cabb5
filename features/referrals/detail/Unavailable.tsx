/*
 * Fills the page when a referral can't be shown, and offers a way on: a reload if the read failed,
 * otherwise the way back to the list.
 */
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { Icon } from "@/ui/Icon"
import { useOwnTexts } from "@/ui/texts/locale"
import { returnToReferrals } from "../record/openReferral"

const TEXTS = {
  title: ["这条内推已下架或暂不可见", "This referral was taken down or can't be seen just now"],
  unread: ["这条内推没读出来 · 它可能还在", "This referral could not be loaded · it may still be there"],
  reload: ["重新加载", "Reload"],
  back: ["返回内推墙", "Back to the wall"],
} as const

/** In place of a post that is gone, or that could not be read; then there is `onReload`. */
export function Unavailable({ title, onReload }: { title?: string; onReload?: () => void }) {
  const t = useOwnTexts(TEXTS)
  // Used in one of two places: as the main action, or as a link under the reload button when there
  // is `onReload`. In that second case `title` is ignored.
  const back = { label: t.back, onPress: returnToReferrals }
  return (
    <EmptyState
      role="alert"
      picture={<Icon name={onReload ? "cloud-offline" : "briefcase"} size={32} />}
      level={1}
      title={onReload ? t.unread : (title ?? t.title)}
      action={onReload ? { label: t.reload, onPress: onReload } : back}
    >
      {onReload && <Button look="link" {...back} />}
    </EmptyState>
  )
}
