/*
 * Shows a banner for as long as the reachability watcher reports no network.
 */
import { useEffect, useState } from "react"
import { watchReachability } from "@/platform/reachability"
import { useOwnTexts } from "@/ui/texts/locale"
import { BannerBar } from "./BannerBar"

const TEXTS = {
  offline: ["当前离线 · 部分功能不可用", "You are offline · some features are unavailable"],
} as const

/** Tells the member while there is no network. */
export function NetworkBanner() {
  const t = useOwnTexts(TEXTS)
  // Online until told otherwise, so that no banner flashes up before the first report.
  const [isOnline, setIsOnline] = useState(true)
  useEffect(() => watchReachability(setIsOnline), [])
  return isOnline ? null : <BannerBar text={t.offline} />
}
