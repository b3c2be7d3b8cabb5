/*
 * Shows how far an earlier account deletion has come, with its receipt and the actions that fit
 * its status. The progress and the check function come from the parent, which owns the hook; this
 * row turns the status into texts and buttons. Asking again goes through check, whose answer is
 * told in a toast.
 */
import { StyleSheet, View } from "react-native"
import type { AccountDeletionProgress } from "@/core/deletion/accountDeletion"
import type { useDeletionProgress } from "@/core/deletion/useDeletionProgress"
import { Button } from "@/ui/Button"
import { openServicePage } from "@/ui/openServicePage"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { ControlRow, RowTexts } from "../rows/Section"
import { deletionStatusText, formatDeletionTime } from "./deletionTexts"

/**
 * In milliseconds, so a found status stays up for eight seconds.
 */
const STATUS_SHOWN_MS = 8_000

/**
 * Each status needs two entries, its own name and the name with _detail, because the row builds
 * both keys from the status. The details are functions even where they ignore the time, so that
 * one call fits them all.
 */
const TEXTS = {
  completed: ["上一账号删除已完成", "Previous account deletion completed"],
  completed_detail: [
    (time: string) => `身份及关联媒体确认删除于 ${time}`,
    (time: string) => `Identity and linked media confirmed deleted ${time}`,
  ],
  action_required: ["上一账号删除需要支持协助", "Previous account deletion needs support"],
  action_required_detail: [() => "请携此回执联系支持", () => "Contact support with this receipt"],
  delayed: ["上一账号删除进度延迟", "Previous account deletion is delayed"],
  delayed_detail: [
    () => "删除已超过预计时间；回执仍然有效",
    () => "Deletion exceeded its estimate; the receipt remains valid",
  ],
  pending: ["上一账号删除正在处理", "Previous account deletion is processing"],
  pending_detail: [
    (time: string) => `身份或关联媒体仍在删除中 · 预计 ${time} 前完成`,
    (time: string) => `Identity or linked media is still being deleted · expected by ${time}`,
  ],
  unverified: ["正在核验上一账号的删除回执", "Verifying a previous deletion receipt"],
  unverified_detail: [
    () => "重新核验回执后才会确认完成状态",
    () => "Checking the receipt before making any completion claim",
  ],
  receipt: ["回执", "Receipt"],
  check: ["核验删除进度", "Check deletion progress"],
  checking: ["正在核验…", "Checking…"],
  unanswered: ["暂时无法核验删除进度 · 请稍后再试", "Could not verify deletion progress · try again later"],
  copy: ["复制回执", "Copy receipt"],
  copied: ["删除回执已复制", "Receipt copied"],
  support: ["联系支持", "Contact support"],
} as const

/**
 * Taken from the hook's return type, so a change to check or isChecking there shows up here as a
 * type error.
 */
type PreviousDeletionRowProps = Pick<ReturnType<typeof useDeletionProgress>, "check" | "isChecking"> & {
  progress: AccountDeletionProgress
}

/** The last account that was deleted on this device, whoever's it was. */
export function PreviousDeletionRow({ progress, check, isChecking }: PreviousDeletionRowProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const toast = useToast()
  const copyToClipboard = useCopyToClipboard()
  const { status, receipt, completedAt, estimatedCompletionAt } = progress
  // A completion time goes before an estimate: once the deletion is done, the estimate no longer
  // matters.
  const time = formatDeletionTime(completedAt ?? estimatedCompletionAt ?? "", language)
  // These two statuses add the support button. A delayed deletion thus offers check, copy and
  // support, a pending one check and copy, and a completed one copy alone.
  const needsSupport = status === "delayed" || status === "action_required"

  const checkNow = async () => {
    const found = await check()
    // The answers differ: a status is put into words, null means that no answer could be had, and
    // undefined passes without a toast.
    if (found) toast.show(deletionStatusText(found), { ms: STATUS_SHOWN_MS })
    else if (found === null) toast.show(t.unanswered)
  }

  // The receipt is cut to one line on screen, but the copy button takes the whole string. The
  // check button goes once the status is completed, as nothing is left to ask.
  return (
    <ControlRow wraps>
      <RowTexts title={t[status]} hint={t[`${status}_detail`](time)} />
      <Text numberOfLines={1} variant="meta" tone="dim">
        {`${t.receipt} · ${receipt}`}
      </Text>
      <View style={styles.actions}>
        {status !== "completed" && (
          <Button
            look="link"
            label={isChecking ? t.checking : t.check}
            busy={isChecking}
            onPress={checkNow}
          />
        )}
        <Button look="link" label={t.copy} onPress={() => copyToClipboard(receipt, { copied: t.copied })} />
        {needsSupport && <Button look="link" label={t.support} onPress={() => openServicePage("support")} />}
      </View>
    </ControlRow>
  )
}

const styles = StyleSheet.create({
  actions: { flexDirection: "row", flexWrap: "wrap", columnGap: 20 },
})
