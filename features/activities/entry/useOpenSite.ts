import { openOutside } from "@/ui/openOutside"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  failed: [
    "没能打开这个站点 · 可复制地址到浏览器",
    "Could not open this site · copy the address into your browser",
  ],
} as const

/** Opens a sister product's site, and says so when the system can't. */
export function useOpenSite() {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  return (url: string) => openOutside(url, () => show(t.failed))
}
