/*
 * Fetches the member's data as JSON and offers it to the system's file panel, with the clipboard
 * as the second way out.
 */
import { useState } from "react"
import { api } from "@/core/api/api"
import { holdIdentity } from "@/core/session/session"
import { clipboard } from "@/platform/clipboard"
import { shareJsonFile } from "@/platform/fileSharing"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { ActionRow } from "./Section"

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

export function ExportRow() {
  const t = useOwnTexts(TEXTS)
  const toast = useToast()
  const [isBusy, setIsBusy] = useState(false)

  const run = async () => {
    const held = holdIdentity()
    const text = JSON.stringify(await api("/api/me/export"), null, 2)
    // If the identity changed during the download, the data is dropped, so that it isn't handed to
    // the next member.
    if (!held.isCurrent()) return
    // The day is in UTC: at 07:00 in a UTC+8 zone the name still bears the day before.
    const name = `siltpath-data-${new Date().toISOString().slice(0, 10)}.json`
    if (await shareJsonFile({ name, text, title: t.panel })) return
    await clipboard.write(text)
    toast.show(t.copied)
  }

  // The catch covers the request, the panel and the clipboard alike, so the row becomes usable
  // again after any of them fails.
  const exportData = async () => {
    setIsBusy(true)
    await run().catch(() => toast.show(t.failed))
    setIsBusy(false)
  }

  return <ActionRow title={isBusy ? t.busy : t.title} hint={t.hint} disabled={isBusy} onPress={exportData} />
}
