/*
 * Turns a Brinn relay's intent into the shared Receipt card, with the relay's label as the title
 * and inside the sentence for screen readers. Its one action leaves the app for the Brinn page
 * named by the intent's return path.
 */
import { settings } from "@/core/settings"
import type { BrinnRelayIntent } from "@/shell/pending/brinnRelay"
import { openOutside } from "@/ui/openOutside"
import { MARITIME } from "@/ui/palette"
import { useOwnTexts } from "@/ui/texts/locale"
import { Receipt } from "./Receipt"

const TEXTS = {
  eyebrow: ["来自 Brinn.|坞", "FROM BRINN.|坞"],
  body: [
    "不用重新介绍。漾会先复用你的画像，直接找联系路径；确实缺信息时才追问一次。",
    "No need to introduce yourself again. Dodororozaza reuses your profile and asks only when essential context is missing.",
  ],
  action: ["返回坞", "Return"],
  spokenAction: ["返回 Brinn 坞", "Return to Brinn"],
  spoken: [
    (label: string) => `来自 Brinn 坞的社群：${label}。已复用你的画像寻找联系路径。`,
    (label: string) => `From a Brinn community: ${label}. Your profile is reused to find a contact path.`,
  ],
} as const

export function BrinnRelayReceipt({ label, returnPath }: BrinnRelayIntent) {
  const t = useOwnTexts(TEXTS)
  const returnToBrinn = () => openOutside(settings.sisterOrigins.brinn + returnPath)
  return (
    <Receipt
      accent={MARITIME.brassDeep}
      spoken={t.spoken(label)}
      eyebrow={t.eyebrow}
      title={label}
      body={t.body}
      action={{ role: "link", label: t.action, spoken: t.spokenAction, onPress: returnToBrinn }}
      actionBeside="eyebrow"
    />
  )
}
