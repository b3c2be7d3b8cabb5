/*
 * Links to an activity's original source, or says that there is none. The decision record supplies
 * both the address and the button's words, and a failed opening is reported in a toast.
 */
import { Button } from "@/ui/Button"
import { openOutside } from "@/ui/openOutside"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import type { DecisionRecord } from "../decision/decisionRecord"
import { BLACK_BUTTON } from "./look"

const TEXTS = {
  none: ["未提供原始来源 · 请先核对", "No original source provided · verify before acting"],
  failed: [
    "没能打开原始来源 · 可复制地址到浏览器",
    "Could not open the original source · copy the address into your browser",
  ],
} as const

export function SourceButton({ decision: { sourceUrl, sourceActionLabel } }: { decision: DecisionRecord }) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  // The record sets sourceActionLabel whenever it has a sourceUrl, so past this check the label
  // can't read "undefined".
  if (!sourceUrl) {
    return (
      <Text variant="small" tone="dim" centered>
        {t.none}
      </Text>
    )
  }
  return (
    <Button
      role="link"
      look={BLACK_BUTTON}
      label={`${sourceActionLabel} →`}
      onPress={() => openOutside(sourceUrl, () => show(t.failed))}
    />
  )
}
