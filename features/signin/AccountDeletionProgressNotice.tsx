/*
 * Shows a card about an account deletion that `useDeletionProgress` knows of, and nothing when
 * there is none. The status steers the whole card: title, detail, border colour and which actions
 * appear. Checking again goes through the hook, whose `isChecking` and `hasFailed` come back as a
 * busy action and an alert above the actions.
 */
import { Linking, StyleSheet, View } from "react-native"
import { webOrigin } from "@/core/api/origin"
import type { AccountDeletionProgress } from "@/core/deletion/accountDeletion"
import { useDeletionProgress } from "@/core/deletion/useDeletionProgress"
import { clipboard } from "@/platform/clipboard"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TextAction } from "@/ui/TextAction"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import type { Language } from "@/ui/texts/pairs"

/**
 * The component builds its keys from the status, so each status needs an entry of its own name and
 * one ending in `_detail`. `{time}` stands in the details of `completed` and `pending`; the others
 * have no place for it and come out unchanged.
 */
const TEXTS = {
  completed: ["账号、身份及关联媒体已删除", "Account, identity and linked media deleted"],
  completed_detail: ["身份及关联媒体确认删除于 {time}", "Identity and linked media confirmed deleted {time}"],
  pending: ["账号删除正在处理", "Account deletion is processing"],
  pending_detail: [
    "账号数据与公开引用已清除；身份或关联媒体仍在删除中。预计 {time} 前完成",
    "Account data and public references are cleared; identity or linked media is still being deleted. Expected by {time}",
  ],
  action_required: ["账号删除需要支持协助", "Account deletion needs support"],
  action_required_detail: ["请携已保存的回执联系支持。", "Contact support with the saved receipt."],
  delayed: ["账号删除进度延迟", "Account deletion is delayed"],
  delayed_detail: [
    "删除已超过预计时间；已保存的回执仍然有效。",
    "Deletion exceeded its estimate; the saved receipt remains valid.",
  ],
  unverified: ["正在核验历史删除回执", "Verifying a previous deletion receipt"],
  unverified_detail: [
    "重新核验回执前，不会沿用旧版的完成结论。",
    "The old completion claim is not trusted until this receipt is checked again.",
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
  // Formatting an invalid date would print "Invalid Date", so the text is handed back as it came.
  if (Number.isNaN(time.getTime())) return isoTime
  // No time zone is given, so the moment is written in that of the device.
  return time.toLocaleString(language === "en" ? "en-US" : "zh-CN", {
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
  const { progress, isChecking, hasFailed, check } = useDeletionProgress()
  // Stands after the hooks, since React needs them called in the same order on every render.
  if (!progress) return null

  const { status, receipt, completedAt, estimatedCompletionAt } = progress
  // The actual completion goes before the estimate, so a finished deletion shows when it ended,
  // not when it was expected to.
  const time = momentText(completedAt ?? estimatedCompletionAt ?? "", language)
  // These two statuses add the support action; a pending or unverified deletion offers checking
  // and copying.
  const needsSupport = status === "delayed" || status === "action_required"
  // The card shows the last ten characters of the receipt, but copying writes it whole. A
  // completed deletion has nothing left to check, so that action goes. A failed copy or a support
  // page that won't open is swallowed, which leaves the card as it was and no rejection unhandled.
  return (
    <View role="region" aria-label={t[status]} style={[styles.card, { borderColor: BORDERS[status] }]}>
      <Text style={styles.title}>{t[status]}</Text>
      <Text style={styles.line}>{t[`${status}_detail`].replace("{time}", time)}</Text>
      <Text style={styles.receipt}>{`${t.receipt} · …${receipt.slice(-10)}`}</Text>
      {hasFailed && (
        <Text role="alert" style={[styles.line, styles.failure]}>
          {t.failed}
        </Text>
      )}
      <View style={styles.actions}>
        {status !== "completed" && (
          <TextAction label={t.checkLabel} text={t.check} onPress={check} isBusy={isChecking} />
        )}
        <TextAction
          label={t.copyLabel}
          text={t.copy}
          onPress={() => clipboard.write(receipt).catch(() => {})}
        />
        {needsSupport && (
          <TextAction
            label={t.supportLabel}
            text={t.support}
            onPress={() => Linking.openURL(`${webOrigin()}/support/`).catch(() => {})}
          />
        )}
      </View>
    </View>
  )
}

/**
 * Typed by the status union, so a new status won't compile until it has a colour here. The table
 * may stand below the component because it is read at render time, after the module has loaded.
 */
const BORDERS: Record<AccountDeletionProgress["status"], string> = {
  completed: "#1d9e75",
  pending: MARITIME.brass,
  unverified: MARITIME.brass,
  action_required: MARITIME.brass,
  delayed: MARITIME.red,
}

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
  title: { color: MARITIME.ink, fontSize: 15, lineHeight: 22, fontWeight: "700" },
  line: { color: MARITIME.dim, fontSize: 13, lineHeight: 19 },
  receipt: { color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 12, lineHeight: 18 },
  failure: { color: MARITIME.red },
  actions: { flexDirection: "row", flexWrap: "wrap", columnGap: 20 },
})
