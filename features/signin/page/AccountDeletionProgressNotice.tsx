/*
 * Shows the state of an account deletion from the progress that `useDeletionProgress` supplies,
 * and nothing when there is none. The status drives the whole card: it selects the title, the
 * detail text, the border colour and which actions are offered. The receipt can be copied in every
 * state, and checking again goes back through the hook, whose new progress redraws the card.
 */
import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import type { AccountDeletionProgress } from "@/core/deletion/accountDeletion"
import { useDeletionProgress } from "@/core/deletion/useDeletionProgress"
import { Button } from "@/ui/Button"
import { Column } from "@/ui/Column"
import { openServicePage } from "@/ui/openServicePage"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useToastRoom } from "@/ui/ToastProvider"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import type { Language } from "@/ui/texts/pairs"
import { dateLocaleOf } from "@/ui/texts/pairs"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"

/**
 * Each entry is a pair, Chinese first and English second. The card finds its texts by name, from
 * the status and from the status with `_detail` added, so a new status needs both entries. The
 * details are functions even where they ignore the time, because the card calls whichever one it
 * gets.
 */
const TEXTS = {
  completed: ["账号、身份及关联媒体已删除", "Account, identity and linked media deleted"],
  completed_detail: [
    (time: string) => `身份及关联媒体确认删除于 ${time}`,
    (time: string) => `Identity and linked media confirmed deleted ${time}`,
  ],
  pending: ["账号删除正在处理", "Account deletion is processing"],
  pending_detail: [
    (time: string) => `账号数据与公开引用已清除；身份或关联媒体仍在删除中。预计 ${time} 前完成`,
    (time: string) =>
      `Account data and public references are cleared; identity or linked media is still being deleted. Expected by ${time}`,
  ],
  action_required: ["账号删除需要支持协助", "Account deletion needs support"],
  action_required_detail: [
    () => "请携已保存的回执联系支持。",
    () => "Contact support with the saved receipt.",
  ],
  delayed: ["账号删除进度延迟", "Account deletion is delayed"],
  delayed_detail: [
    () => "删除已超过预计时间；已保存的回执仍然有效。",
    () => "Deletion exceeded its estimate; the saved receipt remains valid.",
  ],
  unverified: ["正在核验历史删除回执", "Verifying a previous deletion receipt"],
  unverified_detail: [
    () => "重新核验回执前，不会沿用旧版的完成结论。",
    () => "The old completion claim is not trusted until this receipt is checked again.",
  ],
  receipt: ["回执", "Receipt"],
  failed: [
    "刚才未能核验进度，已保存的回执仍然有效。",
    "Status could not be verified just now. The saved receipt remains available.",
  ],
  check: ["核验进度", "Check progress"],
  checkLabel: ["核验账号删除进度", "Check account deletion progress"],
  copy: ["复制回执", "Copy receipt"],
  copyLabel: ["复制账号删除回执", "Copy account deletion receipt"],
  support: ["联系支持", "Contact support"],
  supportLabel: ["打开 SilTPath 支持页面", "Open SilTPath support"],
} as const

/** A date and a time as the language writes them. */
function momentText(isoTime: string, language: Language): string {
  const time = new Date(isoTime)
  // An unreadable time is returned as it came instead of being shown as "Invalid Date". That also
  // covers the empty string passed when the progress holds no time.
  if (Number.isNaN(time.getTime())) return isoTime
  return time.toLocaleString(dateLocaleOf(language), {
    year: "numeric",
    month: "short",
    day: "numeric",
    hour: "numeric",
    minute: "2-digit",
  })
}

/** Tells whoever comes back to the sign-in page how far the deletion of the last account is. */
export function AccountDeletionProgressNotice() {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const copyToClipboard = useCopyToClipboard()
  const { progress, isChecking, hasFailed, check } = useDeletionProgress()
  // How a deletion ended is told by a toast that stays long, and would cover this notice.
  const clearance = Math.max(useToastRoom(), useSafeAreaInsets().bottom) + 12
  // Must stay below the hooks: React needs the same hooks to run in the same order on each render,
  // whether or not there is progress to show.
  if (!progress) return null

  const { status, receipt, completedAt, estimatedCompletionAt } = progress
  // The time of completion wins over the estimate. A pending deletion with only an estimate shows
  // that one after "Expected by". With neither, the text is empty.
  const time = momentText(completedAt ?? estimatedCompletionAt ?? "", language)
  // These are the two states in which the card adds a button that opens the support page.
  const needsSupport = status === "delayed" || status === "action_required"
  // Only the last ten characters of the receipt are shown, to recognise it by, while the copy
  // button copies it whole. A failed check adds an alert beneath the last known state rather than
  // replacing it. The button to check again is left out once the deletion is completed, as nothing
  // further is awaited.
  return (
    <Column style={{ paddingTop: 8, paddingBottom: clearance }}>
      <View role="region" aria-label={t[status]} style={[styles.card, { borderColor: BORDERS[status] }]}>
        <Text variant="reading" bold>
          {t[status]}
        </Text>
        <Text variant="small" tone="dim">
          {t[`${status}_detail`](time)}
        </Text>
        <Text variant="meta" tone="dim">{`${t.receipt} · …${receipt.slice(-10)}`}</Text>
        {hasFailed && (
          <Text role="alert" variant="small" tone="danger">
            {t.failed}
          </Text>
        )}
        <View style={styles.actions}>
          {status !== "completed" && (
            <Button
              look="link"
              description={t.checkLabel}
              label={t.check}
              onPress={check}
              busy={isChecking}
            />
          )}
          <Button
            look="link"
            description={t.copyLabel}
            label={t.copy}
            onPress={() => copyToClipboard(receipt)}
          />
          {needsSupport && (
            <Button
              look="link"
              description={t.supportLabel}
              label={t.support}
              onPress={() => openServicePage("support")}
            />
          )}
        </View>
      </View>
    </Column>
  )
}

/**
 * The `Record` over the status type makes the compiler demand a colour for each status. It may
 * stand below the component because it is read only on rendering, after the module has been
 * evaluated.
 */
const BORDERS: Record<AccountDeletionProgress["status"], string> = {
  completed: MARITIME.success,
  pending: MARITIME.brass,
  unverified: MARITIME.brass,
  action_required: MARITIME.brass,
  delayed: MARITIME.danger,
}

/**
 * The border has no colour here, since the card adds it from `BORDERS`. The left edge is 4 wide
 * against 1 elsewhere, so the colour of the status shows mainly there.
 */
const styles = StyleSheet.create({
  card: {
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: 8,
    backgroundColor: MARITIME.surface,
  },
  actions: { flexDirection: "row", flexWrap: "wrap", columnGap: 20 },
})
