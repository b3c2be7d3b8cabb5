import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { patchAction } from "@/core/api/actions"
import { changeAhead } from "@/core/queries/changeAhead"
import { meQuery } from "@/core/queries/me"
import { isGlowCabinHidden, setGlowCabinHidden } from "@/core/stores/glowCabin"
import { useToast } from "@/ui/ToastProvider"
import { Toggle } from "@/ui/Toggle"
import { useOwnTexts } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../rows/Section"

const TEXTS = {
  title: ["显示同频亮灯", "Show mutual signal"],
  hint: [
    "聊天首页「同频同向先亮灯 · 再换名片」那张卡 · 不感兴趣可关掉",
    "Show the “reveal first · exchange profiles after mutual interest” card on Chat · turn it off anytime",
  ],
  hidden: ["已收起 · 聊天首页不再显示", "Hidden · no longer shown on the Chat home"],
  shown: ["已打开 · 回到聊天首页查看", "Enabled · return to Chat to view it"],
} as const

export function MutualSignalRow() {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  const { show } = useToast()
  const { data: me } = useQuery(meQuery())
  const [isHiddenHere] = useState(isGlowCabinHidden)
  const [choice, setChoice] = useState<boolean>()
  // The home goes by both: the card may have been put away on another device.
  const isHidden = choice ?? (isHiddenHere || !!me?.glowCabinHidden)

  function toggleGlowCabin(isShown: boolean) {
    const glowCabinHidden = !isShown
    setGlowCabinHidden(glowCabinHidden)
    setChoice(glowCabinHidden)
    // A record of this one field would pass for an empty card.
    changeAhead(cache, meQuery(), (me) => me && { ...me, glowCabinHidden })
    // The choice holds on this device whether or not the service hears of it.
    patchAction("/api/me", { glowCabinHidden }).catch(() => {})
    show(isShown ? t.shown : t.hidden)
  }

  return (
    <ControlRow>
      <RowTexts title={t.title} hint={t.hint} />
      <Toggle aria-label={t.title} value={!isHidden} onValueChange={toggleGlowCabin} />
    </ControlRow>
  )
}
