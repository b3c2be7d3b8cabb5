/*
 * Fetches the member's data, turns it into indented JSON and offers it to the share panel first,
 * then to the clipboard. useWrite runs the sequence, supplies the identity it began with and tells
 * the row when to be disabled.
 */
import * as v from "valibot"
import { readFromService } from "@/core/queries/serverQuery"
import { shareJsonFile } from "@/platform/fileSharing"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { useWrite } from "@/ui/useWrite"
import { ActionRow } from "../rows/Section"

const TEXTS = {
  title: ["导出我的数据", "Export my data"],
  busy: ["正在导出…", "Exporting…"],
  hint: ["生成 JSON 文件并用系统面板保存或分享", "Create a JSON file to save or share with the system panel"],
  panel: ["导出我的 SilTPath.|漾 数据", "Export my SilTPath.|漾 data"],
  copied: [
    "系统文件面板不可用 · 数据已复制到剪贴板",
    "System file panel unavailable · data copied to clipboard",
  ],
  failed: ["导出失败 · 稍后再试", "Export failed · try again shortly"],
} as const

/** Hands the member's data to the system's share panel, or to the clipboard where there is none. */
export function ExportRow() {
  const t = useOwnTexts(TEXTS)
  const copyToClipboard = useCopyToClipboard()
  const { run, isRunning } = useWrite({
    async send(_input, { identity }) {
      // v.unknown() accepts whatever shape arrives, so fields this app doesn't know are exported
      // as well.
      const text = JSON.stringify(await readFromService("/api/me/export", v.unknown()), null, 2)
      // The member may have changed during the download; the data of the former one must not reach
      // a panel or clipboard now.
      if (!identity.isCurrent()) return
      // The first ten characters of an ISO time are the UTC day, so an export at half past
      // midnight in UTC+8 carries the day before.
      const name = `siltpath-data-${new Date().toISOString().slice(0, 10)}.json`
      if (await shareJsonFile({ name, text, title: t.panel })) return
      // A failed copy has to throw: returning normally would count as a successful export.
      if (!(await copyToClipboard(text, { copied: t.copied, notCopied: null })))
        throw new Error("The data went nowhere")
    },
    failed: () => t.failed,
  })
  return <ActionRow title={isRunning ? t.busy : t.title} hint={t.hint} disabled={isRunning} onPress={run} />
}
